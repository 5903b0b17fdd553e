import { StyleSheet, View } from 'react-native';
import { colors, spacing, Text, TextInputMultiline, type } from '../../core/ui';

interface Props {
  /** The board decides who may read it. */
  isPrivate?: boolean;
  text: string | undefined;
  onChangeText: (text: string) => void;
}

/** Where a message is written. */
export const MessageBox = ({ isPrivate = false, text, onChangeText }: Props) => (
  <View style={styles.field}>
    {isPrivate && <Text style={styles.note}>Not everybody may see this reply.</Text>}
    <TextInputMultiline
      placeholder="Write a message here"
      value={text}
      onChangeText={onChangeText}
      style={styles.text}
    />
  </View>
);

const styles = StyleSheet.create({
  field: { gap: spacing.sm },
  note: { ...type.small, color: colors.textSoft },
  text: {
    height: 'auto',
    minHeight: 200,
    fontSize: 16,
    lineHeight: 22,
    // In a browser the box grows with its text as on phones.
    ...({ fieldSizing: 'content' } as object),
  },
});
