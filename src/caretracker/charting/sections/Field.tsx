import { createContext, type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, radius, spacing, Text, type } from '../../../core/ui';
import type { Section } from '../required';

/** Where each section lies in the form, so that a failed save can lead to it. */
export const SectionPlaces = createContext(new Map<Section, number>());

export interface FieldProps {
  title: ReactNode;
  section?: Section;
  /** At the right end of the title. */
  hint?: string;
  /** The hint is about a value that may be wrong. */
  isAlarm?: boolean;
  action?: ReactNode;
  required?: boolean;
  /** What is missing here, once a save has failed on it. */
  error?: string;
  children: ReactNode;
}

/** One question of the form. It lies directly in the scrolled page. */
export function Field({ title, section, hint, isAlarm, action, required, error, children }: FieldProps) {
  const places = useContext(SectionPlaces);
  return (
    <View
      onLayout={({ nativeEvent }) => section && places.set(section, nativeEvent.layout.y)}
      style={[styles.field, Boolean(error) && styles.missing]}
    >
      <View style={styles.top}>
        <Text style={styles.title}>{title}</Text>
        {required && <Text style={styles.required}>Required</Text>}
        <View style={styles.gap} />
        {Boolean(hint) && <Text style={[styles.hint, isAlarm && styles.alarm]}>{hint}</Text>}
        {action}
      </View>
      {children}
      {Boolean(error) && (
        <Text accessibilityRole="alert" style={styles.error}>
          {error}
        </Text>
      )}
    </View>
  );
}

export const fieldStyles = StyleSheet.create({
  input: { minHeight: 48, fontSize: 17, borderColor: colors.borderStrong, borderRadius: radius.md },
  alarm: { borderColor: colors.danger, borderWidth: 2 },
  disabled: { backgroundColor: '#d3d3d3', opacity: 0.6 },
});

const styles = StyleSheet.create({
  field: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: spacing.md },
  missing: { backgroundColor: colors.dangerSoft },
  top: { minHeight: 22, flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: spacing.sm },
  title: { ...type.bodyStrong, color: colors.text },
  required: { ...type.small, color: colors.required },
  gap: { flex: 1 },
  hint: { ...type.label, color: colors.textSoft },
  alarm: { color: colors.danger },
  error: { ...type.label, color: colors.danger },
});
