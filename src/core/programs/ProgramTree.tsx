import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../ui/theme/icons';
import { FieldRow } from '../ui/fields/PickerField';
import { SearchLine } from '../ui/fields/SearchLine';
import { Field } from '../ui/fields/Field';
import { Sheet } from '../ui/over/Sheet';
import { Button } from '../ui/basics/Button';
import { Loader } from '../ui/basics/loaders';
import { Text } from '../ui/basics/Text';
import { LoadFailed } from '../ui/page/LoadFailed';
import { colors, spacing, touchTarget, type } from '../ui/theme/tokens';
import { flattenTree, type ProgramTreeNode, searchTree, type SearchOptions } from './tree';

export interface ProgramTreeProps {
  tree: readonly ProgramTreeNode[] | null | undefined;
  /** Its children stay, on their level. */
  isHidden?: (node: ProgramTreeNode) => boolean;
  /** Every program when not given. */
  canPick?: (node: ProgramTreeNode) => boolean;
  isMarked?: (node: ProgramTreeNode) => boolean;
  onPick: (node: ProgramTreeNode) => void;
}

/** The whole tree, unfolded. A tap hands back the program with all that is below it. */
export function ProgramTree(props: ProgramTreeProps) {
  const { tree, isHidden, canPick = () => true, isMarked = () => false, onPick } = props;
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
        const marked = isMarked(node);
        return (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={node.label}
            aria-selected={marked}
            disabled={disabled}
            onPress={() => onPick(node)}
            style={({ pressed }) => [
              styles.row,
              { paddingLeft: spacing.lg + 20 * level },
              level === 0 && styles.top,
              pressed && styles.pressed,
            ]}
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
}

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

/** The tree in a sheet. Each opening begins with the whole tree. */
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
        <SearchedTree {...tree} search={search} onPick={pick} />
      ) : (
        <ProgramTree {...tree} onPick={pick} />
      )}
    </Sheet>
  );
}

/** What is found stands at the top level, each with all that is below it. */
function SearchedTree({ search, tree, ...rest }: ProgramTreeProps & { search: ProgramSearch }) {
  const [typed, setTyped] = useState('');
  const [wanted, setWanted] = useState('');
  const type = (text: string) => {
    setTyped(text);
    if (text === '') setWanted('');
  };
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
        onSubmit={() => setWanted(typed)}
      />
      <ProgramTree {...rest} tree={wanted ? searchTree(tree, wanted, search) : tree} />
    </>
  );
}

interface ProgramFieldProps extends Omit<ProgramSheetProps, 'isMarked' | 'open' | 'onClose' | 'keepOpen'> {
  chosen: ProgramTreeNode;
}

/** A form's program: the field and the sheet that it opens. */
export function ProgramField({ title = 'Select Program', chosen, ...tree }: ProgramFieldProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <Field title={title}>
      <FieldRow
        label="Program"
        text={chosen.label}
        isPrompt={!(chosen.data.currentId > 0)}
        onPress={() => setOpen(true)}
      />
      <ProgramSheet
        {...tree}
        open={isOpen}
        title="Programs"
        isMarked={({ data }) => data.currentId === chosen.data.currentId}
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
