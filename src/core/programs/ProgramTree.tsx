import { type ReactNode, useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../ui/theme/icons';
import { FieldRow } from '../ui/fields/PickerField';
import { TitledField } from '../ui/fields/TitledField';
import { Sheet } from '../ui/over/Sheet';
import { Text } from '../ui/basics/Text';
import { colors, spacing, touchTarget, type } from '../ui/theme/tokens';
import { flattenTree, type ProgramTreeNode } from './tree';

export interface ProgramTreeProps {
  tree: readonly ProgramTreeNode[] | null | undefined;
  /** Every program when not given. */
  canPick?: (node: ProgramTreeNode) => boolean;
  isMarked?: (node: ProgramTreeNode) => boolean;
  rowIcon?: (node: ProgramTreeNode) => ReactNode;
  onPick: (node: ProgramTreeNode) => void;
}

/** The whole tree, unfolded. A tap hands back the program with all that is below it. */
export function ProgramTree({ tree, canPick = () => true, isMarked = () => false, rowIcon, onPick }: ProgramTreeProps) {
  return (
    <FlatList
      data={flattenTree(tree)}
      keyExtractor={(_row, index) => String(index)}
      keyboardShouldPersistTaps="handled"
      initialNumToRender={14}
      style={styles.list}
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
            {rowIcon?.(node) ?? (
              <Icon name={marked ? 'bookmark' : 'bookmark-border'} color={disabled ? colors.disabled : colors.accent} />
            )}
            <View style={styles.label}>
              <Text style={[styles.text, disabled && styles.off, marked && styles.marked]}>{node.label}</Text>
            </View>
          </Pressable>
        );
      }}
    />
  );
}

export interface ProgramSheetProps extends ProgramTreeProps {
  open: boolean;
  title?: string;
  onClose: () => void;
}

/** The tree in a sheet. Picking closes it. */
export function ProgramSheet({ open, title = 'Select Program', onClose, onPick, ...tree }: ProgramSheetProps) {
  return (
    <Sheet open={open} title={title} height="half" onClose={onClose}>
      <ProgramTree
        {...tree}
        onPick={(node) => {
          onClose();
          onPick(node);
        }}
      />
    </Sheet>
  );
}

interface ProgramFieldProps extends Omit<ProgramTreeProps, 'isMarked'> {
  title?: string;
  chosen: ProgramTreeNode;
}

/** A form's program: the field and the sheet that it opens. */
export function ProgramField({ title = 'Select Program', chosen, ...tree }: ProgramFieldProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <TitledField title={title}>
      <FieldRow label="Program" text={chosen.label} onPress={() => setOpen(true)} />
      <ProgramSheet
        {...tree}
        open={isOpen}
        title="Programs"
        isMarked={({ data }) => data.currentId === chosen.data.currentId}
        onClose={() => setOpen(false)}
      />
    </TitledField>
  );
}

const styles = StyleSheet.create({
  list: { maxHeight: 350 },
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
