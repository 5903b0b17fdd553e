/*
 * Shows a dialog with the facts of a finished clock-in or clock-out; the parent opens it by
 * passing `data` and closes it in `onClose`. A clock-out adds its own time and the duration to the
 * clock-in time, while a clock-in adds program, job code and address.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button, colors, ModalLayer, radius, spacing } from '../core/ui';
import { CardFact, ClockOutFact, TimeFact, UserAvatar } from './CardFacts';
import type { TimeCardRecord } from './types';

interface Props {
  /** The server's answer; the message is open while there is one. */
  data?: TimeCardRecord;
  /**
   * Left out for a clock-in; both the dialog's label and the choice of facts turn on it.
   */
  type?: 'clockOut';
  onClose: () => void;
}

/** Who clocked in or out, and when. Only "Done" leads on. */
export function SuccessMessageCIO({ data, type, onClose }: Props) {
  const { width, height } = useWindowDimensions();
  // A window 390 wide gives a card of 351, one 800 wide stops at 360. The height is only capped,
  // so a long card scrolls inside while the button stays outside the scrolling part.
  const size = { width: Math.min(360, width * 0.9), maxHeight: height * 0.9 };
  // The content is built even while the dialog is closed, hence the optional reads of `data`
  // throughout.
  return (
    <ModalLayer open={data !== undefined}>
      <View role="dialog" aria-label={type ? 'Clocked out' : 'Clocked in'} style={[styles.card, size]}>
        <ScrollView contentContainerStyle={styles.page}>
          <UserAvatar />
          <TimeFact title="Clock In" time={data?.clockInDate} />
          {type === 'clockOut' ? (
            <>
              <ClockOutFact card={data} />
              <CardFact icon="calendar" title="Duration">
                {data?.totalTime}
              </CardFact>
            </>
          ) : (
            <>
              <CardFact icon="edit" title="Program">
                {data?.programTitle}
              </CardFact>
              <CardFact icon="briefcase" title="Job Code">
                {data?.jobCodeTitle}
              </CardFact>
              <CardFact icon="location-arrow" title="Location">
                {data?.clockInAddress}
              </CardFact>
            </>
          )}
        </ScrollView>
        <Button title="Done" onPress={onClose} containerStyle={styles.done} />
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.lg, backgroundColor: colors.surface },
  page: { padding: spacing.lg },
  /** Always in view, however small the screen. */
  done: { padding: spacing.lg, paddingTop: spacing.sm },
});
