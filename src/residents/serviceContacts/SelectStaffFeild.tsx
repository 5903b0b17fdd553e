/*
 * Shows a closed field that opens a full-screen, searchable list. In single mode a tap closes the
 * list and reports the row through onClose; otherwise taps only mark rows, chips show the marks
 * and take them back, and "Done" reports them. How marks change is decided by afterTap, unmarked
 * and without, and this component stores what they return. The marks are held twice, on rows and
 * in selection, so both have to change together.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { wordStartSearch } from '../../core/search';
import {
  Button,
  Checkbox,
  colors,
  FieldRow,
  layout,
  ModalLayer,
  ScreenHeader,
  SearchBar,
  spacing,
} from '../../core/ui';
import { PickedChips } from './PickedChips';
import { afterTap, lastFirst, type PickRow, unmarked, without } from './picking';
import { RestrictiveComponent } from './RestrictiveComponent';

interface Props<T> {
  /** Read once, like `selctedData`: for another list the field is built anew. */
  data: readonly T[];
  selctedData: readonly T[];
  placeHolderText: string;
  title: string;
  /** A tap chooses and closes. Else rows are marked until "Done". */
  singleSelect?: boolean;
  /** Shows only active rows, named by last and first name once picked. */
  activeOnly?: boolean;
  /** Leaving by the back arrow hands back nothing. */
  onClose: (rows: T[]) => void;
}

/** A field that opens a full-screen list of people or roles to choose from. */
export function SelectStaffFeild<T extends PickRow>(props: Props<T>) {
  const { placeHolderText, title, singleSelect = false, activeOnly = false, onClose } = props;
  // The checkboxes read their mark, isSelecetd, from these rows, so marking a row means replacing
  // this list.
  const [rows, setRows] = useState<readonly T[]>(props.data);
  // The picks as a list of their own, for the closed field, the chips and "Done".
  const [selection, setSelection] = useState<readonly T[]>(props.selctedData);
  // Set in single mode only, where a tap leaves selection alone; it lets the closed field show the
  // text of the chosen row.
  const [chosenText, setChosenText] = useState('');
  const [search, setSearch] = useState('');
  const [isOpen, setIsOpen] = useState(false);

  const open = () => setIsOpen(true);
  // Every way out of the list ends here. The result is copied because the kept lists are readonly,
  // while onClose takes an array it may change.
  const leave = (result: readonly T[]) => {
    setIsOpen(false);
    onClose([...result]);
  };
  const tap = (row: T) => {
    const next = afterTap(rows, row);
    // Returns before the two setters below, so in single mode the rows keep the marks they had
    // before the tap.
    if (singleSelect) {
      setChosenText(next.chosen[0]?.text ?? '');
      return leave(next.chosen);
    }
    setRows(next.rows);
    setSelection(next.chosen);
  };
  // Both lists must lose the pick, or the checkbox would stay marked after its chip is gone.
  const remove = ({ id }: T) => {
    setRows(unmarked(rows, id));
    setSelection(without(selection, id));
  };

  // With activeOnly the matches are narrowed once more to rows whose isActive is exactly true, so
  // a row without that flag stays hidden. The search bar depends on rows and not on the matches,
  // so it remains when nothing is found.
  const found = wordStartSearch(rows, search, 'text', activeOnly ? 'lastName' : 'text');
  return (
    <>
      {selection.length > 0 ? (
        <RestrictiveComponent title={placeHolderText} data={selection} onAction={open} />
      ) : (
        <FieldRow label={title} text={chosenText || placeHolderText} onPress={open} />
      )}
      <ModalLayer open={isOpen} place="full" animation="slide" onClose={() => leave([])}>
        <View role="dialog" aria-label={title} style={styles.screen}>
          <ScreenHeader
            align="left"
            left="back"
            onLeft={() => leave([])}
            title={title}
            right={!singleSelect && <Button type="clear" title="Done" onPress={() => leave(selection)} />}
          />
          <View style={styles.page}>
            <PickedChips
              rows={selection}
              nameOf={activeOnly ? lastFirst : ({ text }) => text ?? ''}
              onRemove={remove}
            />
            {rows.length > 0 && <SearchBar value={search} placeholder="Search ..." onChangeText={setSearch} />}
            <FlatList
              data={activeOnly ? found.filter(({ isActive }) => isActive === true) : found}
              keyExtractor={(_row, index) => String(index)}
              initialNumToRender={20}
              keyboardShouldPersistTaps="handled"
              renderItem={({ item }) => (
                <Checkbox
                  checked={item.isSelecetd === true}
                  title={item.text}
                  checkedIcon="dot-circle-o"
                  uncheckedIcon="circle-o"
                  onPress={() => tap(item)}
                  style={styles.row}
                />
              )}
            />
          </View>
        </View>
      </ModalLayer>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  page: { flex: 1, ...layout.column, gap: spacing.md, padding: spacing.lg },
  row: { minHeight: 52, borderBottomWidth: 1, borderBottomColor: colors.border },
});
