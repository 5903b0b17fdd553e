/*
 * Draws a search field that keeps no text of its own: typing and the clear button both go out
 * through `onChangeText`, and the field changes when the new `value` comes back. An empty value
 * shows a magnifying glass that lets taps through to the input.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../theme/icons';
import { IconButton } from '../page/ScreenHeader';
import { TextInput } from './TextInput';
import { colors, touchTarget } from '../theme/tokens';

interface Props {
  value: string;
  placeholder: string;
  /**
   * Called with an empty string when the text is cleared.
   */
  onChangeText: (text: string) => void;
}

/** Narrows a list while the user types. */
export function SearchBar({ value, placeholder, onChangeText }: Props) {
  return (
    <View>
      <TextInput
        role="searchbox"
        value={value}
        placeholder={placeholder}
        onChangeText={onChangeText}
        returnKeyType="search"
        autoCorrect={false}
        style={styles.input}
      />
      <View style={styles.end}>
        {value === '' ? (
          <View pointerEvents="none" style={styles.glass}>
            <Icon name="search" size={22} color={colors.textFaint} />
          </View>
        ) : (
          <IconButton label="Clear search" onPress={() => onChangeText('')}>
            <Icon name="close" size={22} color={colors.textSoft} />
          </IconButton>
        )}
      </View>
    </View>
  );
}

/**
 * The end piece lies over the input, so the padding keeps long text from running beneath it.
 */
const styles = StyleSheet.create({
  input: { paddingRight: touchTarget },
  end: { position: 'absolute', right: 0, top: 0, bottom: 0, justifyContent: 'center' },
  glass: { width: touchTarget, alignItems: 'center' },
});
