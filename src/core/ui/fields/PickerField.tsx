import { Fragment, type ReactNode, useState } from 'react';
import { ActivityIndicator, FlatList, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '../theme/icons';
import { Sheet } from '../over/Sheet';
import { Text } from '../basics/Text';
import { Loadercomponent } from '../basics/loaders';
import { LoadFailed } from '../page/LoadFailed';
import { LongWait } from '../basics/LongWait';
import { SearchBar } from './SearchBar';
import { SearchLine } from './SearchLine';
import { colors, layout, spacing, touchTarget, type } from '../theme/tokens';

interface PickerListProps<Item> {
  items: readonly Item[] | null | undefined;
  keyOf?: (item: Item, index: number) => string;
  labelOf: (item: Item) => string;
  /** A second, fainter line. */
  noteOf?: (item: Item) => string | null | undefined;
  /** Gives the list a search line; hands back the items to show. */
  search?: (items: readonly Item[], text: string) => readonly Item[];
  /** Gives the list a search line; the server searches, and `items` follow. */
  onSearch?: (text: string) => void;
  /** The search waits for the keyboard's search key or the magnifying glass, as the server's always does. */
  searchOnSubmit?: boolean;
  searchPlaceholder?: string;
  /** The items are on their way. */
  loading?: boolean;
  /** The items could not be loaded, or take long; set, it asks for them again. */
  onRetry?: () => void;
  /** The end of the list comes near. */
  onMore?: () => void;
  emptyText?: string;
  /** The text for "none" stands also below what is selected when there is nothing else. */
  saysNoOther?: boolean;
  isSelected?: (item: Item) => boolean;
  /** What is selected stands above the rest and doesn't scroll away. */
  selectedFirst?: boolean;
  /** Drawn before each row's text. */
  rowMark?: (item: Item) => ReactNode;
  onPick: (item: Item) => void;
}

interface PickerFieldProps<Item> extends PickerListProps<Item> {
  /** What the field shows: the choice or a prompt. */
  text: string;
  /** The sheet's title, and the field's name for screen readers when `label` is not given. */
  title: string;
  label?: string;
  /** Told by `isSelected` when not given. */
  isPrompt?: boolean;
  required?: boolean;
  disabled?: boolean;
  onOpen?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  fieldStyle?: StyleProp<ViewStyle>;
  sheetStyle?: StyleProp<ViewStyle>;
}

/** A field that opens a sheet with a list; a tap on a row closes it and hands the item back. */
export function PickerField<Item>({ containerStyle, fieldStyle, sheetStyle, ...props }: PickerFieldProps<Item>) {
  const { text, title, label = title, isSelected, required = false, disabled = false, onOpen, onPick } = props;
  const [open, setOpen] = useState(false);
  return (
    <View style={containerStyle}>
      <FieldRow
        text={text}
        isPrompt={props.isPrompt ?? (isSelected && !props.items?.some(isSelected))}
        label={label}
        disabled={disabled}
        style={fieldStyle}
        onPress={() => {
          onOpen?.();
          setOpen(true);
        }}
      />
      {required && <RequiredNote />}
      <PickerSheet
        {...props}
        open={open}
        onClose={() => setOpen(false)}
        style={sheetStyle}
        onPick={(item) => {
          setOpen(false);
          onPick(item);
        }}
      />
    </View>
  );
}

/** Below a field whose choice is missing. */
export const RequiredNote = () => <Text style={styles.required}>Required</Text>;

interface PickerSheetProps<Item> extends PickerListProps<Item> {
  open: boolean;
  title: string;
  /** What the button in the sheet's head says; "Close" when not given. */
  closeTitle?: string;
  /** Only its button closes it. */
  stays?: boolean;
  onClose: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The list in a sheet, for whoever has a field of their own. Each opening begins with an empty search. */
export const PickerSheet = <Item,>({
  open,
  title,
  closeTitle,
  stays,
  onClose,
  style,
  ...list
}: PickerSheetProps<Item>) => (
  <Sheet open={open} title={title} closeTitle={closeTitle} stays={stays} onClose={onClose} style={style}>
    <PickerList {...list} />
  </Sheet>
);

interface FieldRowProps {
  text: string;
  /** Nothing is chosen yet: the text only says what to do. */
  isPrompt?: boolean;
  label?: string;
  disabled?: boolean;
  /** How many lines of the text are shown; all for 0. */
  lines?: number;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** The closed field: its text and a chevron. */
export function FieldRow({ text, isPrompt, label, disabled = false, lines = 1, style, onPress }: FieldRowProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label ? `${label}, ${text}` : text}
      aria-haspopup="dialog"
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.field, disabled && styles.disabled, pressed && styles.pressed, style]}
    >
      <Text numberOfLines={lines} style={[styles.fieldText, isPrompt && styles.prompt]}>
        {text}
      </Text>
      <Icon name="expand-more" size={20} color={colors.textSoft} />
    </Pressable>
  );
}

/** The list of a picker's sheet, with its search line. */
function PickerList<Item>(props: PickerListProps<Item>) {
  const { keyOf = (_item, index) => String(index), search, onSearch, searchOnSubmit = Boolean(onSearch) } = props;
  const { isSelected, selectedFirst = false, loading = false, emptyText, onRetry, onMore } = props;
  const [typed, setTyped] = useState('');
  const [wanted, setWanted] = useState('');
  const begin = (text: string) => {
    setWanted(text);
    onSearch?.(text);
  };
  const type = (text: string) => {
    setTyped(text);
    if (!searchOnSubmit || text === '') begin(text);
  };
  const all = props.items ?? [];
  const found = search ? search(all, wanted) : all;
  const first = selectedFirst && isSelected ? found.filter(isSelected) : [];
  const row = (item: Item) => (
    <ListItem
      title={props.labelOf(item)}
      note={props.noteOf?.(item)}
      selected={isSelected?.(item)}
      left={props.rowMark?.(item)}
      onPress={() => props.onPick(item)}
    />
  );
  const isSearched = Boolean(search || onSearch);
  const placeholder = props.searchPlaceholder ?? 'Search';
  return (
    <>
      {isSearched &&
        (searchOnSubmit ? (
          <SearchLine value={typed} placeholder={placeholder} onChangeText={type} onSubmit={() => begin(typed)} />
        ) : (
          <View style={styles.search}>
            <SearchBar value={typed} placeholder={placeholder} onChangeText={type} />
          </View>
        ))}
      {first.map((item, index) => (
        <Fragment key={keyOf(item, index)}>{row(item)}</Fragment>
      ))}
      <FlatList
        data={first.length ? found.filter((item) => !first.includes(item)) : found}
        keyExtractor={keyOf}
        keyboardShouldPersistTaps="handled"
        initialNumToRender={14}
        onEndReached={onMore}
        onEndReachedThreshold={0.1}
        style={[styles.list, isSearched && styles.steady]}
        ListEmptyComponent={
          loading ? (
            <>
              <Loadercomponent showLoaderOverall />
              {onRetry && <LongWait onRetry={onRetry} />}
            </>
          ) : onRetry ? (
            <LoadFailed onRetry={onRetry} />
          ) : emptyText && (props.saysNoOther || !first.length) ? (
            <Text style={styles.empty}>{emptyText}</Text>
          ) : null
        }
        ListFooterComponent={loading && found.length ? <ActivityIndicator color={colors.accent} /> : null}
        renderItem={({ item }) => row(item)}
      />
    </>
  );
}

interface ListItemProps {
  title: ReactNode;
  /** A second, fainter line below a text. */
  note?: string | null;
  selected?: boolean;
  left?: ReactNode;
  onPress?: () => void;
}

/** One row of a sheet's list. */
export function ListItem({ title, note, selected, left, onPress }: ListItemProps) {
  return (
    <Pressable
      accessibilityRole="button"
      aria-selected={selected}
      onPress={onPress}
      style={({ pressed }) => [styles.item, selected && styles.selected, pressed && styles.itemPressed]}
    >
      {left}
      {typeof title === 'string' || typeof title === 'number' ? (
        <View style={styles.itemTexts}>
          <Text numberOfLines={1} style={styles.itemText}>
            {title}
          </Text>
          {Boolean(note) && <Text style={styles.note}>{note}</Text>}
        </View>
      ) : (
        title
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    ...layout.field,
  },
  prompt: { color: colors.placeholder },
  fieldText: { flexShrink: 1, fontSize: 16 },
  pressed: { backgroundColor: colors.accentSoft },
  disabled: { backgroundColor: colors.disabled, opacity: 0.6 },
  required: { lineHeight: 20, color: colors.required },
  search: { paddingHorizontal: spacing.lg, paddingVertical: spacing.sm },
  list: { minHeight: 200, maxHeight: 350 },
  /** The sheet keeps its height while a search narrows the list. */
  steady: { height: 350 },
  empty: { ...type.body, padding: spacing.xl, textAlign: 'center', color: colors.textSoft },
  item: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    marginHorizontal: 10,
    marginTop: 5,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderBottomWidth: 1.5,
    borderColor: '#EEEEEE',
    borderRadius: 5,
  },
  selected: { borderColor: colors.accent, backgroundColor: colors.accentSoft },
  itemPressed: { opacity: 0.8 },
  itemTexts: { flex: 1, paddingVertical: spacing.xs },
  note: { ...type.small, color: colors.textSoft },
  itemText: { fontSize: 16, lineHeight: 21, color: '#282828' },
});
