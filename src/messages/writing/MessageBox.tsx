import { StyleSheet } from 'react-native';
import { TextInputMultiline } from '../../core/ui';

interface Props {
  text: string | undefined;
  onChangeText: (text: string) => void;
}

/** Where a message is written. */
export const MessageBox = ({ text, onChangeText }: Props) => (
  <TextInputMultiline placeholder="Write a message here" value={text} onChangeText={onChangeText} style={styles.text} />
);

const styles = StyleSheet.create({
  text: {
    height: 'auto',
    minHeight: 200,
    fontSize: 16,
    lineHeight: 22,
    // In a browser the box grows with its text as on phones.
    ...({ fieldSizing: 'content' } as object),
  },
});
