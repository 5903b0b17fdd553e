import { type ReactNode, useState } from 'react';
import { FlatList, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '../theme/icons';
import { Sheet } from '../over/Sheet';
import { Text } from '../basics/Text';
import { TextInput } from './TextInput';
import { colors, spacing, touchTarget, type } from '../theme/tokens';

export interface PickerFieldProps<Item> {
  items: readonly Item[] | null | undefined;
  keyOf?: (item: Item, index: number) => string;
  labelOf: (item: Item) => string;
  /** What the field shows: the choice or a prompt. */
  text: string;
  /** The sheet's title, and the field's name for screen readers when `label` is not given. */
  title: string;
  label?: string;
  /** Gives the field a search line; hands back the items to show. */
  search?: (items: readonly Item[], text: string) => readonly Item[];
  searchPlaceholder?: string;
  emptyText?: string;
  isSelected?: (item: Item) => boolean;
  /** Drawn before each row's text. */
  rowMark?: (item: Item) => ReactNode;
  required?: boolean;
  disabled?: boolean;
  onOpen?: () => void;
  onPick: (item: Item) => void;
  containerStyle?: StyleProp<ViewStyle>;
  fieldStyle?: StyleProp<ViewStyle>;
  sheetStyle?: StyleProp<ViewStyle>;
}

/** A field that opens a sheet with a list; a tap on a row closes it and hands the item back. */
export function PickerField<Item>(props: PickerFieldProps<Item>) {
  const { text, title, label = title, required = false, disabled = false, onOpen, onPick } = props;
  const [open, setOpen] = useState(false);
  return (
    <View style={props.containerStyle}>
      <FieldRow
        text={text}
        label={label}
        disabled={disabled}
        style={props.fieldStyle}
        onPress={() => {
          onOpen?.();
          setOpen(true);
        }}
      />
      {required && <Text style={styles.required}>Required</Text>}
      <Sheet open={open} title={title} onClose={() => setOpen(false)} style={props.sheetStyle}>
        <PickerList
          {...props}
          onPick={(item) => {
            setOpen(false);
            onPick(item);
          }}
        />
      </Sheet>
    </View>
  );
}

interface FieldRowProps {
  text: string;
  label?: string;
  disabled?: boolean;
  /** How many lines of the text are shown; all for 0. */
  lines?: number;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** The closed field: its text and a chevron. */
export function FieldRow({ text, label, disabled = false, lines = 1, style, onPress }: FieldRowProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label ? `${label}, ${text}` : text}
      aria-haspopup="dialog"
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.field, disabled && styles.disabled, pressed && styles.pressed, style]}
    >
      <Text numberOfLines={lines} style={styles.fieldText}>
        {text}
      </Text>
      <Icon name="expand-more" size={20} color={colors.textSoft} />
    </Pressable>
  );
}

type ListSettings =
  'items' | 'keyOf' | 'labelOf' | 'search' | 'searchPlaceholder' | 'emptyText' | 'isSelected' | 'rowMark' | 'onPick';

/** The list of a picker's sheet, with its search line. */
export function PickerList<Item>(props: Pick<PickerFieldProps<Item>, ListSettings>) {
  const { items, keyOf = (_item, index) => String(index), labelOf, search, isSelected, rowMark, onPick } = props;
  const [wanted, setWanted] = useState('');
  const all = items ?? [];
  const shown = search ? search(all, wanted) : all;
  return (
    <>
      {search && (
        <TextInput
          value={wanted}
          onChangeText={setWanted}
          placeholder={props.searchPlaceholder ?? 'Search'}
          returnKeyType="search"
          autoCorrect={false}
          style={styles.search}
        />
      )}
      <FlatList
        data={shown}
        keyExtractor={keyOf}
        keyboardShouldPersistTaps="handled"
        initialNumToRender={14}
        style={styles.list}
        ListEmptyComponent={props.emptyText ? <Text style={styles.empty}>{props.emptyText}</Text> : null}
        renderItem={({ item }) => (
          <ListItem
            title={labelOf(item)}
            selected={isSelected?.(item)}
            left={rowMark?.(item)}
            onPress={() => onPick(item)}
          />
        )}
      />
    </>
  );
}

export interface ListItemProps {
  title: ReactNode;
  selected?: boolean;
  left?: ReactNode;
  rightElement?: ReactNode;
  disabled?: boolean;
  onPress?: () => void;
}

/** One row of a sheet's list. */
export function ListItem({ title, selected, left, rightElement, disabled, onPress }: ListItemProps) {
  return (
    <Pressable
      accessibilityRole="button"
      aria-selected={selected}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.item, selected && styles.selected, pressed && styles.itemPressed]}
    >
      {left}
      {typeof title === 'string' || typeof title === 'number' ? (
        <Text numberOfLines={1} style={styles.itemText}>
          {title}
        </Text>
      ) : (
        title
      )}
      {rightElement}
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
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 5,
    backgroundColor: colors.surface,
  },
  fieldText: { flexShrink: 1, fontSize: 16 },
  pressed: { backgroundColor: colors.accentSoft },
  disabled: { backgroundColor: colors.background, opacity: 0.6 },
  required: { lineHeight: 20, color: colors.required },
  search: { marginHorizontal: spacing.lg, marginVertical: spacing.md },
  list: { minHeight: 200, maxHeight: 350 },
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
  itemText: { flex: 1, fontSize: 16, lineHeight: 21, color: '#282828' },
});
