/*
 * Shows the progress and the outcome of one scan through the shared result window. While no person
 * is known, the place is handed over as an extra; once there is one, it moves in among that
 * person's details, so it is not given twice. A refusal for a known person uses the same details
 * with a red icon and message. The component keeps no state: the screen drives it by props and
 * ends it in closeLoader.
 */
import { StyleSheet, View } from 'react-native';
import type { LocationDefaults } from '../../base/screenState';
import { tidyText } from '../../core/names';
import { CachedImage, colors, Icon, PlaceLine, ResultModal, spacing, Text, type } from '../../core/ui';
import type { ScanRow } from '../types';

interface Props {
  /**
   * Has to be exactly true to open; left out, the window stays shut.
   */
  showLoaderOverall?: boolean;
  loaderMsg?: string;
  /** Not set while working; true is a failure without words. */
  checkinMsg?: string | boolean;
  errorMsg?: boolean;
  /** The person was found, but nothing was recorded. */
  isRefused?: boolean;
  scannedResidentInfo?: Partial<ScanRow>;
  location?: Partial<LocationDefaults>;
  /**
   * Serves both as onDone and as onClose, so it cannot tell which of the two ended the window.
   */
  closeLoader: () => void;
}

/** One scan under way, then how it ended and for whom. It stays until the screen closes it. */
export function Loaderwithresidentimagecomponent(props: Props) {
  // isRefused affects just the icon and the message colour; whether the outcome counts as failed
  // is decided by errorMsg.
  const { checkinMsg, isRefused = false, scannedResidentInfo: person, location, closeLoader } = props;
  const address = location?.currentLocation;
  // Boolean turns an empty address into false, which renders nothing, where a bare string outside
  // a Text is an error in React Native.
  const place = Boolean(address) && <PlaceLine address={address!} />;
  return (
    <ResultModal
      open={props.showLoaderOverall === true}
      working={props.loaderMsg}
      outcome={checkinMsg}
      failed={props.errorMsg}
      onDone={closeLoader}
      onClose={closeLoader}
      extra={!person && place}
      success={
        person && (
          <>
            <CachedImage
              uri={person.imagePath || undefined}
              accessibilityLabel={person.imagePath ? tidyText(person.name) : undefined}
              style={styles.photo}
            />
            <View style={styles.lines}>
              <Line text={tidyText(person.name)} />
              {person.gender && person.age ? <Line text={`${person.gender} / ${person.age}`} /> : null}
              <Line text={person.scanInTime} />
              {place}
              <Line text={tidyText(person.checkedInFsTitle)} />
            </View>
            {isRefused && <Icon name="cancel" size={40} color={colors.danger} />}
            <Text style={[styles.message, isRefused && styles.refused]}>{checkinMsg}</Text>
          </>
        )
      }
    />
  );
}

/**
 * Renders nothing for a null or empty text, so a missing time or funding stream leaves no gap. A
 * long text shrinks to fit one line instead of wrapping.
 */
const Line = ({ text }: { text?: string | null }) =>
  text ? (
    <Text adjustsFontSizeToFit numberOfLines={1} style={styles.line}>
      {text}
    </Text>
  ) : null;

/**
 * The message is in the success colour by default; refused is listed after it in the style array
 * and so overrides the colour.
 */
const styles = StyleSheet.create({
  photo: { width: 80, height: 80, borderRadius: 40, backgroundColor: colors.accentSoft },
  lines: { alignItems: 'center', gap: spacing.xs },
  line: { ...type.body, textAlign: 'center' },
  message: { ...type.title, textAlign: 'center', color: colors.success },
  refused: { color: colors.danger },
});
