/*
 * Draws the password form from props alone: the texts, the visibility flags and the notes live in
 * the parent, and each edit, toggle or blur is reported back to it. The strength and the rule
 * lines are worked out afresh from the new password on each render. They steer the bars, the
 * colours and whether Save can be pressed. The parent checks again when Save is pressed, so the
 * disabled button is a help to the user and not the only check.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import {
  Button,
  colors,
  FormPage,
  IconFontAwesome,
  radius,
  spacing,
  Text,
  TextInput,
  touchTarget,
  type,
} from '../../core/ui';
import { passwordRules, passwordStrength, type Rule } from './passwordRules';

/**
 * Applies to all three fields, and to the text as typed, before the parent strips spaces from it.
 */
const LONGEST = 30;

/**
 * These are also the keys of PasswordState, so one name serves to read the text here and to store
 * it in the parent.
 */
export type PasswordField = 'oldPassword' | 'newpassword' | 'confirmpassword';
export type VisibilityKey = 'old' | 'new' | 'confirm';

export interface PasswordState {
  isFrom: string;
  /**
   * Set for both the expired and the update entry. It hides the current password field and lifts
   * its part of the Save condition.
   */
  isFromLogin: boolean;
  oldPassword: string;
  newpassword: string;
  confirmpassword: string;
  passwordVisible: Record<VisibilityKey, boolean>;
  /**
   * Turns true when the new password first loses focus, and from then on unmet rules are drawn as
   * faults.
   */
  isFocusOut: boolean;
  invalidOldPassword: boolean;
  /**
   * Shown under the current password, and only while invalidOldPassword is true.
   */
  notes: string;
  infoNote: string;
}

/**
 * Extends the parent's state so that the parent can spread it in whole.
 */
interface PasswordFieldsProps extends PasswordState {
  /** Why the last attempt was not sent. */
  note: string;
  onChange: (field: PasswordField, text: string) => void;
  onBlurNew: () => void;
  onToggle: (key: VisibilityKey) => void;
  onCancel: () => void;
  onSave: () => void;
}

export function PasswordFields(props: PasswordFieldsProps) {
  const { isFromLogin, oldPassword, newpassword, confirmpassword, passwordVisible, isFocusOut } = props;
  const strength = passwordStrength(newpassword);
  // All of it must hold. With passed at 3 Save stays disabled even if both new passwords match,
  // and a current password made of spaces counts as empty.
  const isReady =
    strength.passed === 4 && (isFromLogin || oldPassword.trim() !== '') && newpassword === confirmpassword;
  // Builds the props that the three fields share. The two arguments must name the same field, such
  // as oldPassword with old, or the eye button would uncover another field's text.
  const field = (name: PasswordField, key: VisibilityKey) => ({
    value: props[name],
    isVisible: passwordVisible[key],
    onChange: (text: string) => props.onChange(name, text),
    onToggle: () => props.onToggle(key),
  });

  // The bars need 1, 4 and 4 passed rules: 1 to 3 light the first bar alone, and 4 lights them
  // all. The mismatch line waits for the second character of the confirmation and is always
  // judged, as it does not depend on leaving the new password field.
  return (
    <FormPage>
      {props.note !== '' && (
        <View role="alert" style={styles.note}>
          <Text style={styles.title}>Note</Text>
          <Text style={styles.error}>{props.note}</Text>
        </View>
      )}
      {!isFromLogin && (
        <Field
          title="Enter Current Password"
          placeholder="Enter your Current Password"
          {...field('oldPassword', 'old')}
        >
          {props.invalidOldPassword && props.notes !== '' && (
            <Text role="alert" style={styles.error}>
              {props.notes}
            </Text>
          )}
        </Field>
      )}
      <Field
        title="Enter New Password"
        placeholder="Enter New Password"
        onBlur={props.onBlurNew}
        {...field('newpassword', 'new')}
      />
      <Field title="Confirm New Password" placeholder="Confirm New Password" {...field('confirmpassword', 'confirm')} />
      <View accessible accessibilityLabel={`Strength: ${strength.label || 'none'}`} style={styles.strength}>
        {[1, 4, 4].map((needed, index) => (
          <View
            key={index}
            style={[styles.bar, (strength.passed ?? 0) >= needed && { backgroundColor: strength.color }]}
          />
        ))}
        <Text style={[styles.strengthLabel, { color: strength.label === 'Strong' ? colors.success : colors.danger }]}>
          {strength.label}
        </Text>
      </View>
      <View style={styles.rules}>
        <Text style={styles.title}>Your password must include:</Text>
        {passwordRules(newpassword).map((rule) => (
          <RuleLine key={rule.text} {...rule} isJudged={isFocusOut} />
        ))}
        {confirmpassword.length > 1 && confirmpassword !== newpassword && (
          <RuleLine text=" Passwords do not match" met={false} isJudged />
        )}
      </View>
      <View style={styles.buttons}>
        <Button title="Cancel" type="outline" onPress={props.onCancel} containerStyle={styles.button} />
        <Button title="Save" disabled={!isReady} onPress={props.onSave} containerStyle={styles.button} />
      </View>
    </FormPage>
  );
}

interface FieldProps {
  title: string;
  placeholder: string;
  value: string;
  isVisible: boolean;
  onChange: (text: string) => void;
  onToggle: () => void;
  onBlur?: () => void;
  children?: React.ReactNode;
}

/**
 * A titled password input with a show or hide button laid over its right end. Children are drawn
 * below the input, which is where the current password's error goes.
 */
function Field({ title, placeholder, value, isVisible, onChange, onToggle, onBlur, children }: FieldProps) {
  return (
    <View style={styles.field}>
      <Text style={styles.title}>{title}</Text>
      <View>
        <TextInput
          placeholder={placeholder}
          value={value}
          onChangeText={onChange}
          onBlur={onBlur}
          maxLength={LONGEST}
          secureTextEntry={!isVisible}
          autoCapitalize="none"
          autoCorrect={false}
          style={styles.input}
        />
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${isVisible ? 'Hide' : 'Show'}: ${title}`}
          onPress={onToggle}
          style={styles.eye}
        >
          <IconFontAwesome name={isVisible ? 'eye' : 'eye-slash'} color={colors.textFaint} />
        </Pressable>
      </View>
      {children}
    </View>
  );
}

/** Until the new password has been left once, a rule that is not met yet is no fault. */
function RuleLine({ text, met, isJudged }: Rule & { isJudged: boolean }) {
  // met is tested first, so a fulfilled rule turns green at once, even before the field is left.
  // An unmet one is faint until judged and red afterwards.
  const color = met ? colors.success : isJudged ? colors.danger : colors.textFaint;
  // Without an icon the mark's box stays empty but keeps its width of 18, so the text does not
  // shift when a 16-wide icon appears.
  const icon = met ? 'check' : isJudged ? 'close' : undefined;
  return (
    <View style={styles.rule}>
      <View style={styles.mark}>{icon && <IconFontAwesome name={icon} size={16} color={color} />}</View>
      <Text style={[styles.ruleText, { color }]}>{text}</Text>
    </View>
  );
}

/**
 * The input's right padding equals the eye button's width, so text does not run beneath it; change
 * the two together. The fixed width of strengthLabel keeps the bars from resizing when the label
 * changes.
 */
const styles = StyleSheet.create({
  note: { gap: spacing.xs, padding: spacing.lg, borderRadius: radius.md, backgroundColor: colors.dangerSoft },
  title: type.bodyStrong,
  error: { ...type.body, color: colors.danger },
  field: { gap: spacing.xs },
  input: { paddingRight: touchTarget },
  eye: {
    position: 'absolute',
    right: 0,
    width: touchTarget,
    height: touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
  strength: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  bar: { flex: 1, height: 6, borderRadius: 3, backgroundColor: colors.border },
  strengthLabel: { ...type.label, width: 52 },
  rules: { gap: spacing.sm },
  rule: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  mark: { width: 18, alignItems: 'center' },
  ruleText: { ...type.body, flex: 1 },
  buttons: { flexDirection: 'row', gap: spacing.md },
  button: { flex: 1 },
});
