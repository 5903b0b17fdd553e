/*
 * Lets the user pick one of a program's funding streams from a sheet. The parent owns loading,
 * retrying and visibility; this component holds no state and turns the props into one of four
 * views. A tap passes the whole stream on, and the parent closes the sheet by showModal.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { colors, ListItem, Loader, LoadFailed, Sheet, spacing, Text } from '../../core/ui';
import { Headingstyle } from '../textStyles';
import type { FundingStreamOption } from '../types';

interface Props {
  showModal: boolean;
  /** The program's own. */
  listFTOfItem?: FundingStreamOption[];
  /**
   * Takes precedence over onRetry, so a retry shows the spinner even if onRetry is still set.
   */
  loader?: boolean;
  /** They could not be loaded; set, it asks for them again. */
  onRetry?: () => void;
  onSuccess: (stream: FundingStreamOption) => void;
  onClose: () => void;
}

/** What pays for the time. Only a choice or "Close" ends the asking. */
export function FundingStream({ showModal, listFTOfItem = [], loader = false, onRetry, onSuccess, onClose }: Props) {
  // The order matters: the empty message comes last, so "none found" is not claimed while loading
  // or after a failure. A missing list counts as empty.
  return (
    <Sheet open={showModal} title="Select Funding Stream" height="half" stays onClose={onClose}>
      {loader ? (
        <Loader />
      ) : onRetry ? (
        <LoadFailed text="The funding streams could not be loaded." onRetry={onRetry} />
      ) : listFTOfItem.length > 0 ? (
        <ScrollView>
          {listFTOfItem.map((stream) => (
            <ListItem key={stream.fS_Id} title={stream.title} onPress={() => onSuccess(stream)} />
          ))}
        </ScrollView>
      ) : (
        <View style={styles.none}>
          <Text style={styles.noneText}>No Funding Streams Found</Text>
        </View>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  none: { flex: 1, justifyContent: 'center', padding: spacing.xl },
  noneText: { ...Headingstyle.h2, textAlign: 'center', color: colors.textSoft },
});
