/*
 * Draws the fields for user name and password, the error and the login button. The text belongs to
 * the caller: each change goes out through a callback and comes back as a prop. The button and the
 * keyboard's go key both end in onSubmit.
 */
import { useRef } from 'react';
import { StyleSheet, type TextInput as PlatformTextInput, View } from 'react-native';
import { Button, colors, radius, shadows, spacing, Text, TextInput, Field, type } from '../../core/ui';

interface PasswordFormProps {
  username: string;
  password: string;
  error: string;
  /**
   * Disables the button but not the keyboard's go key, so onSubmit has to ignore calls while busy.
   */
  busy: boolean;
  /**
   * Counts when the field is mounted; a later change doesn't move the focus.
   */
  autoFocus: boolean;
  onUsername: (text: string) => void;
  onPassword: (text: string) => void;
  onSubmit: () => void;
}

export function PasswordForm(props: PasswordFormProps) {
  // Null until the field is mounted, hence the `?.` where the user name field hands on the focus.
  const passwordField = useRef<PlatformTextInput>(null);
  // The "submit" behaviour keeps the first field from losing focus on the next key, so the
  // keyboard stays open while the focus moves to the password.
  return (
    <View style={styles.box}>
      <Field title="User Name">
        <TextInput
          placeholder="User Name"
          value={props.username}
          onChangeText={props.onUsername}
          autoFocus={props.autoFocus}
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="username"
          textContentType="username"
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => passwordField.current?.focus()}
        />
      </Field>
      <Field title="Password">
        <TextInput
          ref={passwordField}
          placeholder="Password"
          value={props.password}
          onChangeText={props.onPassword}
          secureTextEntry
          autoCapitalize="none"
          autoComplete="current-password"
          textContentType="password"
          returnKeyType="go"
          onSubmitEditing={props.onSubmit}
        />
      </Field>
      {props.error !== '' && (
        <Text role="alert" style={styles.error}>
          {props.error}
        </Text>
      )}
      <Button title={props.busy ? 'Processing' : 'Login'} disabled={props.busy} onPress={props.onSubmit} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: spacing.lg,
    padding: spacing.xl,
    borderRadius: radius.lg,
    backgroundColor: colors.surface,
    boxShadow: shadows.resting,
  },
  error: { ...type.body, color: colors.danger },
});
