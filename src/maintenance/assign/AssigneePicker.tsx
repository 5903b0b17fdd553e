/** The three screens on which those who do the work are chosen: one look, three kinds. */
import type { LoadedList } from '../../core/loadedLists';
import { SelectList } from '../../core/ui';
import type { Id } from '../../core/userInfo';

interface Props<Row extends object, Chosen extends { name: string }> {
  title: string;
  list: LoadedList<object> | undefined;
  rows: readonly Row[];
  idField: keyof Row;
  textField: keyof Row;
  /**
   * Kept apart from the rows, since a chosen entry may be missing there, as when the user list is
   * narrowed to certain roles.
   */
  chosen: readonly Chosen[];
  idOf: (chosen: Chosen) => Id;
  none: string;
  onTap: (row: Row) => void;
  onRemove: (id: Id) => void;
  onRefresh: () => void;
  onDone: () => void;
  onBack: () => void;
}

export function AssigneePicker<Row extends object, Chosen extends { name: string }>(props: Props<Row, Chosen>) {
  // These five are reshaped for SelectList; the rest goes through under the same names.
  const { list, chosen, idOf, none, onRefresh, ...select } = props;
  // Before the first request there is no list: that is neither loading nor known to be empty.
  const isLoading = list?.status === 'loading';
  return (
    <SelectList
      {...select}
      chosen={chosen.map((one) => ({ id: idOf(one), name: one.name }))}
      loading={isLoading}
      refreshing={isLoading}
      onRefresh={onRefresh}
      empty={{ text: none, isKnown: list?.status === 'ready', onRetry: onRefresh }}
    />
  );
}
