import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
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
  /** Read once: for another preselection the field is built anew. */
  selctedData?: readonly T[];
  placeHolderText: string;
  title: string;
  /** A tap chooses and closes. Else rows are marked until "Done". */
  singleSelect?: boolean;
  /** Shows only active rows, named by last and first name once picked. */
  activeOnly?: boolean;
  editable?: boolean;
  /** Leaving by the back arrow hands back nothing. */
  onClose: (rows: T[]) => void;
}

const lastFirst = ({ lastName, firstName }: PickRow): string => `${lastName ?? ''}, ${firstName ?? ''}`;

/** A field that opens a full-screen list of people or roles to choose from. */
export function SelectStaffFeild<T extends PickRow>(props: Props<T>) {
  const { data, placeHolderText, title, singleSelect = false, activeOnly = false, editable = true, onClose } = props;
  const [selection, setSelection] = useState<readonly T[]>(props.selctedData ?? []);
  const [chosenText, setChosenText] = useState('');
  const [isOpen, setIsOpen] = useState(false);
  const { bottom } = useSafeAreaInsets();
  const open = () => setIsOpen(true);
  const leave = (result: readonly T[]) => {
    setIsOpen(false);
    onClose([...result]);
  };
  const tap = (row: T) => {
    const marked = { ...row, isSelecetd: true };
    if (singleSelect) {
      setChosenText(row.text ?? '');
      return leave([marked]);
    }
    setSelection(inOrderOf(data, toggled(selection, marked, 'id')));
  };
  const named = selection.map((row) => ({ id: row.id, name: activeOnly || !row.text ? lastFirst(row) : row.text }));

  return (
    <>
      {selection.length > 0 ? (
        <PickedNames title={placeHolderText} names={selection.map(nameOnField)} disabled={!editable} onPress={open} />
      ) : (
        <FieldRow
          label={title}
          text={chosenText || placeHolderText}
          isPrompt={!chosenText}
          disabled={!editable}
          onPress={open}
        />
      )}
      <ModalLayer open={isOpen} place="full" animation="slide" onClose={() => leave([])}>
        <View style={[styles.page, { paddingBottom: bottom }]}>
          <SelectList
            title={title}
            rows={activeOnly ? data.filter(({ isActive }) => isActive === true) : data}
            idField="id"
            textField="text"
            sortField={activeOnly ? 'lastName' : 'text'}
            chosen={named}
            searchPlaceholder="Search ..."
            onTap={tap}
            onRemove={(id) => setSelection(selection.filter((row) => String(row.id) !== String(id)))}
            onDone={singleSelect ? undefined : () => leave(selection)}
            onBack={() => leave([])}
          />
        </View>
      </ModalLayer>
    </>
  );
}

const nameOnField = (row: PickRow) => (row.lastName ? lastFirst(row) : (row.text ?? ''));

const inOrderOf = <T extends PickRow>(rows: readonly T[], chosen: readonly T[]): T[] => {
  const place = ({ id }: T) => rows.findIndex((row) => String(row.id) === String(id));
  return [...chosen].sort((one, other) => place(one) - place(other));
};

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.surface } });
