/*
 * Collects a drawn signature with a name and a title and hands all three to the caller on Save; it
 * stores nothing itself. The drawing stays inside the pad and is reached through a ref, while the
 * two texts are state that falls back on the signer's profile. Undo clears the pad and leaves the
 * texts alone.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { UserInfo } from '../core/userInfo';
import {
  alertDialog,
  colors,
  Field,
  FormPage,
  layout,
  radius,
  ScreenHeader,
  SignaturePad,
  type SignaturePadHandle,
  Text,
  TextInput,
  type,
} from '../core/ui';
import { BottomBar } from './BottomBar';
import type { Capture } from './records';

interface Props {
  signer: UserInfo;
  onBack: () => void;
  onSave: (capture: Capture, name: string, title: string) => void;
}

/** A pad with the name and title that go under the signature. */
export function SigningPage({ signer, onBack, onSave }: Props) {
  const pad = useRef<SignaturePadHandle>(null);
  // Until something is typed the profile tells, however late it arrives.
  const [typedName, setName] = useState<string>();
  const [typedTitle, setTitle] = useState<string>();
  // An emptied field holds '' and not undefined, so `??` leaves it empty instead of bringing the
  // profile's name back. A missing first or last name leaves no stray space.
  const name = typedName ?? [signer.lastName, signer.firstName].filter(Boolean).join(' ');
  const title = typedTitle ?? String(signer.designation ?? '');
  // A ref changes at once, without waiting for a render, so a second press during toPng is already
  // turned away.
  const isSaving = useRef(false);

  const save = async () => {
    if (isSaving.current) return;
    isSaving.current = true;
    const encoded = await pad.current?.toPng();
    isSaving.current = false;
    // Also the outcome when the pad is not mounted.
    if (encoded === undefined) alertDialog('Warning', 'Signature Not Found!');
    else onSave({ encoded }, name, title);
  };

  return (
    <View style={layout.screen}>
      <ScreenHeader title="Sign Document" left="back" onLeft={onBack} />
      <FormPage
        footer={
          <BottomBar
            other={{ title: 'Undo', onPress: () => pad.current?.clear() }}
            main={{ title: 'Save', onPress: () => void save() }}
          />
        }
      >
        <Text accessibilityRole="header" style={type.bodyStrong}>
          Sign Your Signature
        </Text>
        <SignaturePad ref={pad} style={styles.pad} />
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
  pad: { height: 260, borderWidth: 1, borderColor: colors.borderStrong, borderRadius: radius.md },
});
