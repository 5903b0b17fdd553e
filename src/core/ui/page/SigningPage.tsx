import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useKeyboardListener } from '../../hooks/useKeyboard';
import { useSideSwipesHeld } from '../../navigation/sideSwipes';
import { Text } from '../basics/Text';
import { Field } from '../fields/Field';
import type { SignaturePadHandle } from '../fields/SignaturePad';
import { TextInput } from '../fields/TextInput';
import { SignaturePad } from '../onDemandWidgets';
import { alertDialog } from '../over/dialogs';
import { colors, layout, radius, spacing, type } from '../theme/tokens';
import { BottomBar } from './BottomBar';
import { FormPage } from './FormPage';
import { ScreenHeader } from './ScreenHeader';

interface Props {
  /** Stand under the signature until something else is typed, however late they arrive. */
  name: string;
  title: string;
  /** What screen readers call a cross that takes the back arrow's place. */
  cross?: string;
  /** Says what is wrong with the name or the title. */
  check?: (name: string, title: string) => string | undefined;
  /** The signature is on its way. */
  busy?: boolean;
  onLeave: () => void;
  /** The image is the base64 text of a PNG, empty when it could not be made. */
  onSave: (image: string, name: string, title: string) => void;
}

/** A pad with the name and title that go under the signature. */
export function SigningPage({ cross, check, busy = false, onLeave, onSave, ...signer }: Props) {
  const pad = useRef<SignaturePadHandle>(null);
  const [typedName, setName] = useState<string>();
  const [typedTitle, setTitle] = useState<string>();
  const { name, title } = { name: typedName ?? signer.name, title: typedTitle ?? signer.title };
  const isSaving = useRef(false);
  const isTyping = useKeyboardListener();
  // A signature begun at the pad's end would lead away.
  useSideSwipesHeld();

  const save = async () => {
    if (isSaving.current) return;
    const wrong = check?.(name, title);
    if (wrong) return alertDialog('Warning', wrong);
    isSaving.current = true;
    const image = await pad.current?.toPng();
    isSaving.current = false;
    if (image === undefined) alertDialog('Warning', 'Signature Not Found!');
    else onSave(image, name, title);
  };

  return (
    <View style={layout.screen}>
      <ScreenHeader
        title="Sign Document"
        {...(cross ? { onClose: onLeave, closeLabel: cross } : { left: 'back', onLeft: onLeave })}
      />
      <FormPage
        footer={
          !isTyping && (
            <BottomBar
              other={{ title: 'Undo', disabled: busy, onPress: () => pad.current?.clear() }}
              main={{ title: 'Save', loading: busy, onPress: () => void save() }}
            />
          )
        }
      >
        {/* It only steps aside for the keyboard: taken out, it would forget the signature. */}
        <View style={[styles.signature, isTyping && styles.aside]}>
          <Text accessibilityRole="header" style={type.bodyStrong}>
            Sign Your Signature
          </Text>
          <SignaturePad ref={pad} style={styles.pad} />
        </View>
        <Field title="Name">
          <TextInput placeholder="Name" value={name} onChangeText={setName} />
        </Field>
        <Field title="Title">
          <TextInput placeholder="Title" value={title} onChangeText={setTitle} />
        </Field>
      </FormPage>
    </View>
  );
}

const styles = StyleSheet.create({
  signature: { gap: spacing.xl },
  aside: { display: 'none' },
  pad: { height: 260, borderWidth: 1, borderColor: colors.borderStrong, borderRadius: radius.md },
});
