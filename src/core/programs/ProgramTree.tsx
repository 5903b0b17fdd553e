import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../ui/theme/icons';
import { Checkbox } from '../ui/fields/Checkbox';
import { FieldRow, RequiredNote } from '../ui/fields/PickerField';
import { SearchLine } from '../ui/fields/SearchLine';
import { Field, type FieldProps } from '../ui/fields/Field';
import { Sheet } from '../ui/over/Sheet';
import { Button } from '../ui/basics/Button';
import { Loader } from '../ui/basics/loaders';
import { Text } from '../ui/basics/Text';
import { LoadFailed } from '../ui/page/LoadFailed';
import { colors, spacing, touchTarget, type } from '../ui/theme/tokens';
import { flattenTree, NO_PROGRAM_NODE, type ProgramTreeNode, searchTree, type SearchOptions } from './tree';

export interface ProgramTreeProps {
  tree: readonly ProgramTreeNode[] | null | undefined;
  /** Its children stay, on their level. */
  isHidden?: (node: ProgramTreeNode) => boolean;
  /** Every program when not given. */
  canPick?: (node: ProgramTreeNode) => boolean;
  /** The level is 0 for a root, and for what a search found. */
  isMarked?: (node: ProgramTreeNode, level: number) => boolean;
  onPick: (node: ProgramTreeNode) => void;
  /** Several can be picked: they are check boxes, and what can't be picked is a heading. */
  several?: boolean;
}

/** The whole tree, unfolded. A tap hands back the program with all that is below it. */
export function ProgramTree(props: ProgramTreeProps) {
  const { tree, isHidden, canPick = () => true, isMarked = () => false, onPick, several = false } = props;
  return (
    <FlatList
      data={flattenTree(tree, isHidden)}
      keyExtractor={(_row, index) => String(index)}
      keyboardShouldPersistTaps="handled"
      initialNumToRender={14}
      style={styles.list}
      ListEmptyComponent={<Text style={styles.none}>No Record Found</Text>}
      renderItem={({ item: { node, level } }) => {
        const disabled = !canPick(node);
        const marked = isMarked(node, level);
        const place = [styles.row, { paddingLeft: spacing.lg + 20 * level }, level === 0 && styles.top];
        if (several && !disabled)
          return (
            <Checkbox
              checked={marked}
              title={node.label}
              checkedIcon="dot-circle-o"
              uncheckedIcon="circle-o"
              accessibilityRole="checkbox"
              onPress={() => onPick(node)}
              style={place}
            />
          );
        if (several)
          return (
            <View style={place}>
              <Icon name="bookmark-border" color={colors.textSoft} />
              <Text accessibilityRole="header" style={[styles.label, type.bodyStrong]}>
                {node.label}
              </Text>
            </View>
          );
        return (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={node.label}
            aria-selected={marked}
            disabled={disabled}
            onPress={() => onPick(node)}
            style={({ pressed }) => [place, pressed && styles.pressed]}
          >
            <Icon name={marked ? 'bookmark' : 'bookmark-border'} color={disabled ? colors.disabled : colors.accent} />
            <View style={styles.label}>
              <Text style={[styles.text, disabled && styles.off, marked && styles.marked]}>{node.label}</Text>
            </View>
          </Pressable>
        );
      }}
    />
  );
}

interface ProgramSearch extends SearchOptions {
  placeholder?: string;
  /** The text and what it found are there again at the next opening. */
  stays?: boolean;
}

/** What was typed, and what was searched for last. */
const NO_SEARCH = { typed: '', wanted: '' };

export interface ProgramSheetProps extends ProgramTreeProps {
  open: boolean;
  title?: string;
  /** The tree is on its way. */
  loading?: boolean;
  /** The tree could not be loaded; set, it asks for it again. */
  onRetry?: () => void;
  /** Gives the sheet a search, run by the keyboard's search key or the magnifying glass. */
  search?: ProgramSearch;
  /** Picking leaves the sheet to the caller, who closes it. */
  keepOpen?: boolean;
  onClose: () => void;
}

/** The tree in a sheet. Each opening begins with the whole tree, unless the search stays. */
export function ProgramSheet(props: ProgramSheetProps) {
  const {
    open,
    title = 'Select Program',
    loading,
    onRetry,
    search,
    keepOpen = false,
    onClose,
    onPick,
    ...tree
  } = props;
  const [searched, setSearched] = useState(NO_SEARCH);
  const pick = (node: ProgramTreeNode) => {
    if (!keepOpen) onClose();
    onPick(node);
  };
  return (
    <Sheet open={open} title={title} height="half" onClose={onClose}>
      {loading ? (
        <Loader />
      ) : onRetry ? (
        <LoadFailed text="The programs could not be loaded." onRetry={onRetry} />
      ) : search ? (
        <SearchedTree
          {...tree}
          search={search}
          begin={search.stays ? searched : NO_SEARCH}
          onSearch={setSearched}
          onPick={pick}
        />
      ) : (
        <ProgramTree {...tree} onPick={pick} />
      )}
    </Sheet>
  );
}

interface SearchedProps extends ProgramTreeProps {
  search: ProgramSearch;
  begin: typeof NO_SEARCH;
  onSearch: (text: typeof NO_SEARCH) => void;
}

/** What is found stands at the top level, each with all that is below it. */
function SearchedTree({ search, begin, onSearch, tree, ...rest }: SearchedProps) {
  const [{ typed, wanted }, setText] = useState(begin);
  const change = (text: typeof NO_SEARCH) => {
    setText(text);
    onSearch(text);
  };
  const type = (text: string) => change({ typed: text, wanted: text && wanted });
  return (
    <>
      {typed.trim() !== '' && (
        <Button
          type="clear"
          title="Reset"
          icon={<Icon name="refresh" size={18} color={colors.accent} />}
          onPress={() => type('')}
          containerStyle={styles.reset}
        />
      )}
      <SearchLine
        value={typed}
        placeholder={search.placeholder ?? 'Search Program'}
        onChangeText={type}
        onSubmit={() => change({ typed, wanted: typed.trim() })}
      />
      <ProgramTree {...rest} tree={wanted ? searchTree(tree, wanted, search) : tree} />
    </>
  );
}

interface ProgramFieldProps
  extends
    Omit<ProgramSheetProps, 'title' | 'open' | 'onClose' | 'keepOpen'>,
    Pick<FieldProps, 'title' | 'name' | 'required' | 'error'> {
  chosen?: ProgramTreeNode | null;
  /** What a program is called here, to screen readers. */
  label?: string;
  /** What the field says while nothing is chosen; the text of the choice that stands for "none" when not given. */
  prompt?: string;
  sheetTitle?: string;
  /** A required choice was looked for and not there. */
  isMissing?: boolean;
  /** How many lines of a long name are shown; all for 0. */
  lines?: number;
  onOpen?: () => void;
}

const idOf = (node: ProgramTreeNode | null | undefined) => Number(node?.data?.currentId ?? node?.id);

/** A form's program: the field and the sheet that it opens. A choice without a positive number stands for "none". */
export function ProgramField(props: ProgramFieldProps) {
  const { title, name, required, error, chosen, label = 'Program', prompt, lines, isMissing, onOpen, ...rest } = props;
  const { sheetTitle = 'Programs', ...tree } = rest;
  const [isOpen, setOpen] = useState(false);
  const isChosen = idOf(chosen) > 0;
  return (
    <Field title={title} name={name} required={required} error={error}>
      <FieldRow
        label={label}
        text={isChosen || !prompt ? (chosen ?? NO_PROGRAM_NODE).label : prompt}
        isPrompt={!isChosen}
        lines={lines}
        onPress={() => {
          onOpen?.();
          setOpen(true);
        }}
      />
      {isMissing && !isChosen && <RequiredNote />}
      <ProgramSheet
        isMarked={(node) => isChosen && idOf(node) === idOf(chosen)}
        {...tree}
        open={isOpen}
        title={sheetTitle}
        onClose={() => setOpen(false)}
      />
    </Field>
  );
}

const styles = StyleSheet.create({
  list: { flexShrink: 1 },
  none: { ...type.body, padding: spacing.xl, textAlign: 'center', color: colors.textSoft },
  reset: { alignSelf: 'flex-start', marginBottom: -spacing.sm },
  row: {
    minHeight: touchTarget + 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingRight: spacing.lg,
    paddingVertical: spacing.sm,
  },
  top: { borderTopWidth: 1, borderColor: colors.border },
  pressed: { backgroundColor: colors.accentSoft },
  label: { flexShrink: 1 },
  text: type.body,
  marked: { fontFamily: type.bodyStrong.fontFamily },
  off: { color: colors.textFaint },
});
