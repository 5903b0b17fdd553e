import { StyleSheet, View } from 'react-native';
import { IconButton } from '../page/ScreenHeader';
import { colors, spacing } from '../theme/tokens';
import { Icon } from '../theme/icons';
import { TextInput } from './TextInput';

interface Props {
  value: string;
  placeholder: string;
  onChangeText: (text: string) => void;
  /** The keyboard's search key and the magnifying glass. */
  onSubmit: () => void;
  /** The keyboard's search key waits for a text, where nothing is cleared by an empty one. */
  needsText?: boolean;
}

/** A search that starts when it is asked for; `SearchBar` narrows while the user types. */
export const SearchLine = ({ value, placeholder, onChangeText, onSubmit, needsText = false }: Props) => (
  <View style={styles.line}>
    <TextInput
      value={value}
      placeholder={placeholder}
      returnKeyType="search"
      enablesReturnKeyAutomatically={needsText}
      autoCorrect={false}
      clearButtonMode="while-editing"
      onChangeText={onChangeText}
      onSubmitEditing={onSubmit}
      style={styles.input}
    />
    <IconButton label="Search" onPress={onSubmit}>
      <Icon name="search" size={26} color={colors.accent} />
    </IconButton>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', paddingLeft: spacing.lg, paddingVertical: spacing.sm },
  input: { flex: 1 },
});
