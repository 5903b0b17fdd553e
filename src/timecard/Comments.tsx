/*
 * Draws a controlled comment box whose required note goes with the first non-blank character, even
 * while isMissing is still set.
 */
import { View } from 'react-native';
import { RequiredNote, TextInputMultiline } from '../core/ui';

interface Props {
  value: string;
  isMissing: boolean;
  onChange: (text: string) => void;
}

export const Comments = ({ value, isMissing, onChange }: Props) => (
  <View>
    <TextInputMultiline placeholder="Comments" numberOfLines={4} value={value} onChangeText={onChange} />
    {isMissing && value.trim() === '' && <RequiredNote />}
  </View>
);
