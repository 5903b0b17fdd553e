/*
 * Asks for the code of a two-step sign-in. The field is kept to six characters without blanks,
 * which are sent together with the user token from the route's data. An accepted code goes on to
 * the function from useSignInEnd, and whatever goes wrong ends up as text below the button.
 */
import { useState } from 'react';
import { Keyboard, KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { Button, colors, layout, ScreenHeader, spacing, Text, TextInput, Field, type } from '../../core/ui';
import type { ShellScreenProps } from '../navigation';
import { MFALogin } from './grants';
import { useSignInEnd } from './useSignInEnd';

/**
 * Used for the cut in changeCode and for the check before sending. The message in MFAloginFunc has
 * the number in its own text and must be changed along with it.
 */
const LENGTH = 6;

export function MFAScreen({ navigation, route }: ShellScreenProps<{ data?: { userToken?: string } }>) {
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const [busy, setBusy] = useState(false);
  const endSignIn = useSignInEnd(navigation);

  /** Authenticators show, and some copy, "123 456". A `maxLength` would cut that before the blank is out. */
  function changeCode(text: string) {
    // Blanks go before the cut: "123 456" becomes "123456", while cutting first would leave
    // "12345".
    const typed = text.replace(/\s/g, '').slice(0, LENGTH);
    setCode(typed);
    // An error stays while the code is retyped and goes once all six characters are there.
    if (typed.length === LENGTH) setError('');
  }

  async function MFAloginFunc() {
    // Ignores a press while the last code is still being checked.
    if (busy) return;
    Keyboard.dismiss();
    if (code !== '' && code.length < LENGTH) {
      setError('Verification code must be at least 6 characters long.');
      return;
    }
    setBusy(true);
    try {
      const result = await MFALogin(code, route.params?.data?.userToken ?? '');
      // A refused code shows the message of the result, an accepted one whatever endSignIn
      // returns; with neither the error is cleared.
      setError((result.status ? await endSignIn(result, 'code') : result.message) ?? '');
    } catch {
      setError('Your verification code has expired.');
    } finally {
      // Runs after success, refusal and a throw alike, so the button doesn't stay in its loading
      // state.
      setBusy(false);
    }
  }

  // With "handled" taps, Verify reacts while the keyboard is open; otherwise the first tap would
  // only close it. The one-time-code hints let the platform offer a code it has received.
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.page}>
      <ScreenHeader left="back" onLeft={navigation.goBack} title="2-Step Verification" />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.column}>
          <Text style={styles.hint}>
            Get a verification code from the authenticator App (Google, Microsoft, Facebook etc..)
          </Text>
          <Field title="Enter Verification Code">
            <TextInput
              autoFocus
              placeholder="Code"
              accessibilityLabel="Verification code"
              value={code}
              onChangeText={changeCode}
              keyboardType="number-pad"
              autoComplete="one-time-code"
              textContentType="oneTimeCode"
              style={styles.code}
            />
          </Field>
          <Button title="Verify" loading={busy} onPress={MFAloginFunc} />
          {error.trim() !== '' && (
            <Text role="alert" style={styles.error}>
              {error}
            </Text>
          )}
        </View>
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  page: layout.screen,
  content: { alignItems: 'center', padding: spacing.xl },
  column: { width: '100%', maxWidth: 420, gap: spacing.xl },
  hint: { ...type.body, color: colors.textSoft },
  code: { fontSize: 22, letterSpacing: 6, textAlign: 'center' },
  error: { ...type.body, color: colors.danger },
});
