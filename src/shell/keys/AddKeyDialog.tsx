/*
 * Draws a modal card for typing one registration key, and holds no state of its own. Each edit
 * runs through maskedKey before it reaches onChange, so the parent stores text that already has
 * its dash and comes back as value. The Save button and the keyboard's submit key both call
 * onSave, and checking the key is left to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Button, colors, ModalLayer, radius, spacing, Text, TextInput, type } from '../../core/ui';
import { maskedKey } from './registrationKey';

interface AddKeyDialogProps {
  open: boolean;
  value: string;
  /**
   * Gets the masked key: typing 11112 reports 1111-2.
   */
  onChange: (key: string) => void;
  onSave: () => void;
  onClose: () => void;
}

export function AddKeyDialog({ open, value, onChange, onSave, onClose }: AddKeyDialogProps) {
  return (
    <ModalLayer open={open} onClose={onClose} backdropColor="rgba(0, 0, 0, 0.7)">
      <View role="dialog" aria-label="Add Key" style={styles.card}>
        <Text accessibilityRole="header" style={styles.title}>
          Add Key
        </Text>
        <TextInput
          autoFocus
          accessibilityLabel="Registration key"
          placeholder="0000-000000"
          keyboardType="phone-pad"
          value={value}
          onChangeText={(typed) => onChange(maskedKey(typed))}
          onSubmitEditing={onSave}
          style={styles.field}
        />
        <Button title="Save" onPress={onSave} />
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  card: { width: 320, padding: spacing.xl, gap: spacing.lg, borderRadius: radius.lg, backgroundColor: colors.surface },
  title: { ...type.title, textAlign: 'center' },
  field: { fontSize: 20, textAlign: 'center', letterSpacing: 1 },
});
