/*
 * Takes an odometer reading by two ways that both end in acceptedReading and onChangeText, while
 * the parent holds the value. Typed text goes there directly. A photo's address in the state opens
 * the crop page; the part framed there is cut out, recognised and checked before its digits are
 * passed on and the page closes. A counter shared by closing and reading makes sure that only the
 * latest read may still change anything.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { cutPhoto, type Part } from '../../core/files/cutPhoto';
import { pickPhoto } from '../../core/files/picking';
import { transfer } from '../../core/files/transfer';
import { getTextFromImage } from '../../core/textRecognition';
import { alertDialog, colors, Icon, IconButton, layout, spacing, Text, TextInput, type } from '../../core/ui';
import { RequiredMark } from '../components/RequiredMark';
import type { Reading } from '../types';
import { CropPage } from './CropPage';
import { acceptedReading, processText, shownReading } from './readings';

interface Props {
  /**
   * Also names the camera button, and stands in small type above the value once there is one.
   */
  placeholder?: string;
  value: Reading | undefined;
  /** An empty text empties the field. */
  onChangeText: (text: string) => void;
  /** Says "Required" while there is no reading above 0. */
  isRequired?: boolean;
  /**
   * Runs when the text field loses focus; a reading taken from a photo does not call it.
   */
  onBlur?: () => void;
}

const warningAlert = (text: string) => alertDialog('Warning', text);
const failed = (error: unknown) => console.log('Error in getOpticalCharacterRecognition:', error);

/** An odometer reading, typed or read from a photo. */
export function InputWithOCR({ placeholder = 'Text Input', value, onChangeText, isRequired = false, onBlur }: Props) {
  const [photo, setPhoto] = useState<string>();
  const [isReading, setReading] = useState(false);
  // A ref, since a read that is still waiting must see the present number and not the one from its
  // own render.
  const latest = useRef(0);
  // Empty for a missing or negative value. A 0 is shown, yet still counts as missing for the
  // required mark.
  const shown = shownReading(value);

  const getOpticalCharacterRecognition = async () => {
    const taken = await pickPhoto({ from: 'camera', maxWidth: 1024, maxHeight: 1024, format: 'jpeg', quality: 0.9 });
    if (taken) setPhoto(taken.uri);
  };
  const close = () => {
    // A read still under way finds another number when it comes back, and drops its result.
    latest.current += 1;
    if (photo) transfer.remove(photo);
    setPhoto(undefined);
    // The dropped read returns before it could clear this itself.
    setReading(false);
  };
  const read = async (part: Part) => {
    // The first read takes 1; closing the page makes it 2, so that read no longer matches and
    // stops.
    const own = (latest.current += 1);
    setReading(true);
    // There is a photo here, because the crop page has its "Read" button only while it is given an
    // address.
    const image = await cutPhoto(photo!, part);
    const found = image ? processText(await getTextFromImage(image)) : { warning: 'No image found' };
    // The page was closed meanwhile, or the photo is being read again.
    if (latest.current !== own) return;
    setReading(false);
    // The page stays open with the same photo, so another frame can be tried.
    if ('warning' in found) return warningAlert(found.warning);
    // Digits that passed processText come through unchanged: "48 213" has become "48213" by now.
    onChangeText(acceptedReading(found.reading));
    close();
  };
  // The width to start from grows with the name: "Starting" has 8 letters, which gives 148, so the
  // minimum of 150 holds.
  return (
    <View style={[styles.field, { flexBasis: Math.max(150, 80 + placeholder.length * 8.5) }]}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <TextInput
            placeholder={placeholder}
            value={shown}
            keyboardType="numeric"
            returnKeyType="done"
            maxLength={9}
            onChangeText={(text) => onChangeText(acceptedReading(text))}
            onBlur={onBlur}
            style={[styles.input, shown !== '' && styles.named]}
          />
          {shown !== '' && (
            <Text aria-hidden numberOfLines={1} style={styles.name}>
              {placeholder}
            </Text>
          )}
        </View>
        <IconButton
          label={`Read ${placeholder} from a photo`}
          onPress={() => void getOpticalCharacterRecognition().catch(failed)}
        >
          <Icon name="photo-camera" size={24} color={colors.accent} />
        </IconButton>
      </View>
      <RequiredMark isMissing={isRequired && !(Number(shown) > 0)} />
      <CropPage
        address={photo}
        busy={isReading}
        onClose={close}
        onRead={(part) =>
          void read(part).catch((error: unknown) => {
            failed(error);
            // A read that throws never reaches its own reset, and the page would stay busy.
            setReading(false);
          })
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // Two stand side by side where both can be read whole, also while they are empty.
  field: { flexGrow: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    ...layout.field,
  },
  named: { paddingTop: 24, paddingBottom: spacing.xs },
  texts: { flex: 1, minWidth: 0 },
  name: {
    ...type.small,
    position: 'absolute',
    top: 5,
    left: spacing.md,
    right: 0,
    pointerEvents: 'none',
    color: colors.textSoft,
  },
  /** As high as with its name, so that nothing moves under the finger. */
  input: { width: '100%', minHeight: 54, paddingRight: 0, borderWidth: 0, backgroundColor: 'transparent' },
});
