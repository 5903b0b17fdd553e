import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../basics/Text';
import { colors, radius, spacing, type } from '../theme/tokens';

/** Where the named fields of a form are, so that a failed save can lead to one (`FormPage`). */
export const FieldPlaces = createContext(new Map<string, View>());

export interface FieldProps {
  title?: ReactNode;
  /** What `FormPage` finds it by. */
  name?: string;
  /** At the right end of the title. */
  hint?: string;
  /** The hint is about a value that may be wrong. */
  isAlarm?: boolean;
  action?: ReactNode;
  /** A text is a mark that stands right behind the title, instead of "Required". */
  required?: boolean | string;
  /** What is missing here, once a save has failed on it. */
  error?: string | false;
  children?: ReactNode;
}

/** One question of a form under its title. */
export function Field({ title, name, hint, isAlarm, action, required, error, children }: FieldProps) {
  const places = useContext(FieldPlaces);
  const field = useRef<View>(null);
  useEffect(() => {
    if (!name || !field.current) return;
    places.set(name, field.current);
    return () => void places.delete(name);
  }, [name, places]);
  // An alarm is said once the field is left: the first figures of a reading are nearly always out of range.
  const [isLeft, setLeft] = useState(false);
  const watch = isAlarm !== undefined && { onFocus: () => setLeft(false), onBlur: () => setLeft(true) };
  const isSaid = isAlarm && isLeft;
  return (
    <View ref={field} collapsable={false} {...watch} style={[styles.field, Boolean(error) && styles.missing]}>
      {title !== undefined && (
        <View style={styles.top}>
          <Text style={styles.title}>
            {title}
            {typeof required === 'string' && <Text style={styles.required}>{`\u00a0${required}`}</Text>}
          </Text>
          {required === true && <Text style={styles.required}>Required</Text>}
          <View style={styles.gap} />
          {Boolean(hint) && (
            // Drawn anew with its role: a text that stands there already isn't read out.
            <Text
              key={String(isSaid)}
              role={isSaid ? 'alert' : undefined}
              style={[styles.hint, isAlarm && styles.alarm]}
            >
              {hint}
            </Text>
          )}
          {action}
        </View>
      )}
      {children}
      {Boolean(error) && (
        <Text accessibilityRole="alert" style={styles.error}>
          {error}
        </Text>
      )}
    </View>
  );
}

/** The look of an input in a field. */
export const fieldStyles = StyleSheet.create({
  input: { minHeight: 48, fontSize: 17 },
  alarm: { borderColor: colors.danger, borderWidth: 2 },
  disabled: { backgroundColor: colors.disabled, opacity: 0.6 },
});

const styles = StyleSheet.create({
  field: { gap: spacing.sm },
  /** Reaches beyond the column, so that the field's contents stay where they are. */
  missing: { margin: -spacing.md, padding: spacing.md, borderRadius: radius.md, backgroundColor: colors.dangerSoft },
  top: { minHeight: 22, flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', columnGap: spacing.sm },
  title: type.bodyStrong,
  required: { ...type.small, color: colors.required },
  gap: { flex: 1 },
  hint: { ...type.label, color: colors.textSoft },
  alarm: { color: colors.danger },
  error: { ...type.label, color: colors.danger },
});
