import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { lastFirst } from '../../names';
import { wordStartSearch } from '../../search';
import type { Id } from '../../userInfo';
import { colors } from '../theme/tokens';
import { ModalLayer } from '../over/ModalLayer';
import { SelectList, toggled } from '../lists/SelectList';
import { FieldRow } from './PickerField';
import { PickedNames } from './PickedNames';

/** A person or a role. The mark's spelling is the records' own. */
export interface PickRow {
  id: Id;
  text?: string;
  isActive?: boolean;
  firstName?: string;
  lastName?: string;
  isSelecetd?: boolean;
}

interface Props<T> {
  data: readonly T[];
  /** Whom the form holds: the field follows it. */
  selctedData?: readonly T[];
  placeHolderText: string;
  title: string;
  /** A tap chooses and closes. Else rows are marked until "Done". */
  singleSelect?: boolean;
  /** Shows only active rows, named by last and first name once picked. */
  activeOnly?: boolean;
  editable?: boolean;
  /** Finds beginnings of words unless told. */
  search?: (rows: readonly T[], wanted: string) => readonly T[];
  /** The row that is chosen with no other, such as "N/A". */
  aloneId?: Id;
  /** From how many choices on the closed field is a card, and how many names are on it. */
  card?: { from: number; names: number; hasMore?: boolean };
  /** A single choice stays marked in the list. */
  marksChoice?: boolean;
  /** The record is there already: the back arrow hands back what is marked. */
  isEdit?: boolean;
  /** Set while the rows could not be loaded: asks for them again. */
  onRetry?: () => void;
  /** Leaving by the back arrow hands back nothing, unless it is an edit. */
  onClose: (rows: T[]) => void;
}

/** A field that opens a full-screen list of people or roles to choose from. */
export function SelectStaffFeild<T extends PickRow>(props: Props<T>) {
  const { data, placeHolderText, title, singleSelect = false, activeOnly = false, editable = true, onClose } = props;
  const { aloneId, card = { from: 1, names: 2 }, marksChoice = false, isEdit = false } = props;
  const given = props.selctedData ?? [];
  const [selection, setSelection] = useState(given);
  const [followed, setFollowed] = useState(given);
  const [picked, setPicked] = useState<readonly T[]>();
  const [chosenText, setChosenText] = useState('');
  const [isOpen, setIsOpen] = useState(false);
  const { bottom } = useSafeAreaInsets();

  if (written(given) !== written(followed)) {
    setFollowed(given);
    // What was just picked here comes back from the form, and is shown already.
    if (!picked || !sameRows(given, picked)) {
      setSelection(given);
      setChosenText('');
    }
    setPicked(undefined);
  }

  const open = () => setIsOpen(true);
  const leave = (result: readonly T[]) => {
    setIsOpen(false);
    onClose([...result]);
  };
  const choose = (result: readonly T[]) => {
    setPicked(result);
    leave(result);
  };
  const goBack = () => {
    if (isEdit) return choose(selection);
    setSelection(given);
    setChosenText('');
    leave([]);
  };
  const tap = (row: T) => {
    const marked = { ...row, isSelecetd: true };
    if (singleSelect) {
      const isTaken = sameRows(selection, [row]) && String(row.id) === String(aloneId);
      if (isTaken) return setSelection([]);
      if (marksChoice) {
        setSelection([marked]);
        return choose([marked]);
      }
      setSelection([]);
      setChosenText(nameInList(row));
      return choose([marked]);
    }
    setSelection(inOrderOf(data, toggled(selection, marked, 'id', aloneId)));
  };
  const named = selection.map((row) => ({ id: row.id, name: activeOnly ? lastFirst(row) : nameInList(row) }));
  const shownText = chosenText || (selection[0] && nameInList(selection[0]));

  return (
    <>
      {!singleSelect && selection.length >= card.from ? (
        <PickedNames
          title={placeHolderText}
          names={selection.map(nameOnField)}
          shown={card.names}
          hasMore={card.hasMore}
          disabled={!editable}
          onPress={open}
        />
      ) : (
        <FieldRow
          label={title}
          text={shownText || placeHolderText}
          isPrompt={!shownText}
          disabled={!editable}
          onPress={open}
        />
      )}
      <ModalLayer open={isOpen} place="full" animation="slide" onClose={goBack}>
        <View style={[styles.page, { paddingBottom: bottom }]}>
          <SelectList
            title={title}
            rows={activeOnly ? data.filter(({ isActive }) => isActive === true) : data}
            idField="id"
            textField="text"
            search={
              props.search ??
              ((found, wanted, field) => wordStartSearch(found, wanted, field, activeOnly ? 'lastName' : field))
            }
            chosen={named}
            searchPlaceholder="Search ..."
            onTap={tap}
            onRemove={(id) => setSelection(selection.filter((row) => String(row.id) !== String(id)))}
            onDone={singleSelect ? undefined : () => choose(selection)}
            onBack={goBack}
            empty={{ text: 'No Record Found', isKnown: !props.onRetry, onRetry: () => props.onRetry?.() }}
          />
        </View>
      </ModalLayer>
    </>
  );
}

const nameInList = (row: PickRow) => row.text || (row.lastName ? lastFirst(row) : '');

const sameRows = (some: readonly PickRow[], others: readonly PickRow[]) =>
  some.map(({ id }) => id).join() === others.map(({ id }) => id).join();
/** A name can arrive after the id. */
const written = (rows: readonly PickRow[]) => rows.map((row) => `${row.id} ${nameInList(row)}`).join();

const nameOnField = (row: PickRow) => (row.lastName ? lastFirst(row) : (row.text ?? ''));

const inOrderOf = <T extends PickRow>(rows: readonly T[], chosen: readonly T[]): T[] => {
  const place = ({ id }: T) => rows.findIndex((row) => String(row.id) === String(id));
  return [...chosen].sort((one, other) => place(one) - place(other));
};

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.surface } });
