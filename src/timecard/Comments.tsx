import { StyleSheet, View } from 'react-native';
import { colors, Text, TextInputMultiline } from '../core/ui';

interface Props {
  value: string;
  isMissing: boolean;
  onChange: (text: string) => void;
}

export const Comments = ({ value, isMissing, onChange }: Props) => (
  <View>
    <TextInputMultiline placeholder="Comments" numberOfLines={4} value={value} onChangeText={onChange} />
    {isMissing && value.trim() === '' && <Text style={styles.required}>Required</Text>}
  </View>
);

const styles = StyleSheet.create({ required: { lineHeight: 20, color: colors.required } });
