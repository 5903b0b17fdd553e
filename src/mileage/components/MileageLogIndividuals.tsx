/*
 * Shows the people on a trip as chips, or a prompt while there are none, and opens a full page for
 * choosing them. That page works on its own copy of the choice, which reaches the parent when
 * “Done” is tapped; going back drops it. Names are looked up in the loaded list each time they are
 * drawn, and a person the list lacks keeps the name stored with the trip.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { sameId } from '../../core/helpers';
import type { LoadedList } from '../../core/loadedLists';
import { anywhereSearch } from '../../core/search';
import {
  Chips,
  colors,
  FieldRow,
  Icon,
  layout,
  ModalLayer,
  SelectList,
  spacing,
  toggled,
  touchTarget,
} from '../../core/ui';
import type { Id } from '../../core/userInfo';
import type { Individual } from '../types';
import { RequiredMark } from './RequiredMark';

interface Props {
  individuals: readonly Individual[];
  /** Called by "Done" only. */
  handleSelectedIndividuals: (individuals: Individual[]) => void;
  /** The agency's word for the people served. */
  individualLabel: string;
  /**
   * Left out, a tap replaces whoever was chosen.
   */
  multipleSelection?: boolean;
  disabled?: boolean;
  isRequired?: boolean;
  /**
   * Until it is there the page shows itself as loading, and the field falls back on the trip's own
   * names.
   */
  list?: LoadedList<Individual>;
}

/** Under the list's name for them where it has one, else under the trip's. */
const named = (individuals: readonly Individual[], list?: LoadedList<Individual>) =>
  individuals.map((one) => list?.rows.find(({ id }) => sameId(id, one.id)) ?? one);

/** Who rides along. Whoever is chosen stays so until taken out, also when the list doesn't have them. */
export function MileageLogIndividuals(props: Props) {
  const { individuals, individualLabel, list, disabled = false, isRequired = false } = props;
  // Choice is mounted only while this is true, so each opening starts again from the parent's
  // people.
  const [isOpen, setOpen] = useState(false);
  const title = `Select ${individualLabel}`;
  const names = named(individuals, list).map(({ text }) => text);
  return (
    <View>
      {names.length === 0 ? (
        <FieldRow label={individualLabel} text={title} isPrompt disabled={disabled} onPress={() => setOpen(true)} />
      ) : (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${individualLabel}, ${names.join('; ')}`}
          aria-haspopup="dialog"
          disabled={disabled}
          onPress={() => setOpen(true)}
          style={[styles.field, disabled && styles.disabled]}
        >
          <View style={styles.names}>
            <Chips names={names} />
          </View>
          <Icon name="expand-more" size={20} color={colors.textSoft} />
        </Pressable>
      )}
      <RequiredMark isMissing={isRequired && names.length === 0} />
      <ModalLayer open={isOpen} place="full" animation="slide" onClose={() => setOpen(false)}>
        {isOpen && <Choice {...props} title={title} onClose={() => setOpen(false)} />}
      </ModalLayer>
    </View>
  );
}

function Choice({
  individuals,
  handleSelectedIndividuals,
  individualLabel,
  multipleSelection = false,
  list,
  title,
  onClose,
}: Props & { title: string; onClose: () => void }) {
  // The prop counts for the first drawing only. A change to it while the page is open does not
  // reach this copy.
  const [chosen, setChosen] = useState(individuals);
  const { bottom } = useSafeAreaInsets();
  const toggle = (id: Id) => {
    // The chosen are searched too, because somebody who is missing from the list still has a chip
    // and must be found by id. An id found in neither is ignored.
    const one = list?.rows.find((row) => sameId(row.id, id)) ?? chosen.find((row) => sameId(row.id, id));
    // With several allowed, 12 tapped while 19 is chosen gives both, and 12 tapped again leaves
    // 19. Otherwise the tapped person becomes the whole choice.
    if (one) setChosen(multipleSelection ? toggled(chosen, one, 'id') : [one]);
  };
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <SelectList
        title={title}
        rows={list?.rows}
        idField="id"
        textField="text"
        chosen={named(chosen, list).map(({ id, text }) => ({ id, name: text }))}
        searchPlaceholder={`Search ${individualLabel}`}
        search={anywhereSearch}
        loading={!list || list.status === 'loading'}
        empty={{
          icon: 'bookmark-border',
          text: 'No Record Found',
          isKnown: list?.status === 'ready',
          // Both the list and its retry may be missing; then nothing happens.
          onRetry: () => list?.retry?.(),
        }}
        onTap={({ id }) => toggle(id)}
        onRemove={toggle}
        onDone={() => {
          onClose();
          // Hands over a new array, as the copy may still be the parent's own read-only one when
          // nothing was tapped.
          handleSelectedIndividuals([...chosen]);
        }}
        onBack={onClose}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingBottom: spacing.xs,
    ...layout.field,
  },
  names: { flex: 1 },
  disabled: { backgroundColor: colors.disabled, opacity: 0.6 },
  page: { flex: 1, backgroundColor: colors.surface },
});
