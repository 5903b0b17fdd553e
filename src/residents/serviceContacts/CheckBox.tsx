/*
 * Draws a labelled checkbox that keeps no state: the caller passes isChecked and has to flip it
 * when onChangeValue fires.
 */
import { StyleSheet, View } from 'react-native';
import { Checkbox, spacing, Text, type } from '../../core/ui';

/**
 * Shown as text and also read out as the accessibility label, so both stay the same.
 */
const LABEL = 'This is 1-to-1 Assignment';

export const CheckBox = ({ isChecked, onChangeValue }: { isChecked: boolean; onChangeValue: () => void }) => (
  <View style={styles.row}>
    <Checkbox
      checked={isChecked}
      accessibilityLabel={LABEL}
      hitSlop={{ left: 20, right: 40, top: 10, bottom: 20 }}
      onPress={onChangeValue}
    />
    <Text style={type.body}>{LABEL}</Text>
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm } });
