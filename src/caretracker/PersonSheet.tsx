/*
 * Offers a searchable list of people in a sheet and reports the one that is pressed. It neither
 * filters nor loads: the search text and the rows both belong to the owner, who may narrow the
 * rows as the text changes or wait for onSubmit.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import type { ShortRecord } from '../core/types/people';
import { colors, Icon, IconButton, ListItem, Loadercomponent, Sheet, spacing, Text, TextInput, type } from '../core/ui';

interface Props {
  open: boolean;
  title: string;
  /**
   * Shown as they are, in the given order. Each id must be unique, since it becomes the row's key.
   */
  rows: readonly ShortRecord[];
  /**
   * Matters only while there are no rows, where it puts a loader in place of 'No Individual
   * Found'. Rows already there stay visible during a load.
   */
  isLoading?: boolean;
  search: string;
  searchPlaceholder: string;
  onSearch: (text: string) => void;
  /** The keyboard's search key and the magnifying glass; not needed where the rows follow the text. */
  onSubmit?: () => void;
  /**
   * Called when the end of the list is within a tenth of its visible height. The owner has to cope
   * with calls that come during a load or after the last page.
   */
  onMore?: () => void;
  /**
   * Picking changes nothing in the sheet itself; the owner sets open to false if it should close.
   */
  onPick: (person: ShortRecord) => void;
  onClose: () => void;
}

/** Chooses one person by name. */
export function PersonSheet(props: Props) {
  const { rows, isLoading = false, onPick } = props;
  // Taps are handled while the keyboard is up, so the first tap on a row picks the person instead
  // of only hiding the keyboard. The submit handler is wrapped so that onSubmit may be missing and
  // doesn't receive the keyboard event.
  return (
    <Sheet open={props.open} title={props.title} height="half" onClose={props.onClose}>
      <View style={styles.search}>
        <TextInput
          value={props.search}
          placeholder={props.searchPlaceholder}
          accessibilityLabel={props.searchPlaceholder}
          returnKeyType="search"
          autoCorrect={false}
          onChangeText={props.onSearch}
          onSubmitEditing={() => props.onSubmit?.()}
          style={styles.input}
        />
        <IconButton label="Search" onPress={props.onSubmit}>
          <Icon name="search" size={26} color={colors.accent} />
        </IconButton>
      </View>
      <FlatList
        data={rows}
        keyExtractor={({ id }) => String(id)}
        keyboardShouldPersistTaps="handled"
        onEndReached={props.onMore}
        onEndReachedThreshold={0.1}
        renderItem={({ item }) => <ListItem title={item.text} onPress={() => onPick(item)} />}
        ListEmptyComponent={
          isLoading ? <Loadercomponent showLoaderOverall /> : <Text style={styles.empty}>No Individual Found</Text>
        }
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  search: { flexDirection: 'row', alignItems: 'center', paddingLeft: spacing.lg, paddingVertical: spacing.sm },
  input: { flex: 1 },
  empty: { ...type.body, padding: spacing.xl, textAlign: 'center', color: colors.textSoft },
});
