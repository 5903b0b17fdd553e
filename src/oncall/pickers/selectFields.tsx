/** The fields of one kind that choose people and types for a call. Each hands back a list, also for a single choice. */
import type { ComponentProps } from 'react';
import { lastFirst } from '../../core/names';
import { anywhereSearch, wordStartSearch } from '../../core/search';
import { SelectStaffFeild as SelectField } from '../../core/ui';
import { getActiveStaffList, NOBODY } from '../callRules';
import type { AssignedResidentRow, CallTypeItem, StaffListRow } from '../types';

interface Props<Row> {
  data: readonly Row[];
  selctedData?: readonly Row[] | null;
  singleSelect?: boolean;
  /** A stored call is being changed: leaving by the back arrow keeps what is marked. */
  isEditableMode?: boolean;
  title: string;
  placeHolderText: string;
  onClose: (rows: Row[]) => void;
}

const look: Pick<ComponentProps<typeof SelectField>, 'card' | 'marksChoice'> = {
  card: { from: 2, names: 3 },
  marksChoice: true,
};

const staffRow = (staff: StaffListRow) => ({ ...staff, isActive: true, text: lastFirst(staff) });

/** Only active staff can be chosen; who has left since still stands on the field. */
export const SelectStaffFeild = ({ data, selctedData, isEditableMode, ...rest }: Props<StaffListRow>) => (
  <SelectField
    {...look}
    {...rest}
    isEdit={isEditableMode}
    data={getActiveStaffList(data).map(staffRow)}
    selctedData={(selctedData ?? []).map(staffRow)}
    search={(rows, wanted) => wordStartSearch(rows, wanted, 'lastName')}
  />
);

const typeRow = (type: CallTypeItem) => ({ ...type, text: type.title });

/** Leaving it by the back arrow always empties it. */
export const SelectTypeFeild = ({ data, selctedData, isEditableMode: _, ...rest }: Props<CallTypeItem>) => (
  <SelectField
    {...look}
    {...rest}
    data={data.map(typeRow)}
    selctedData={(selctedData ?? []).map(typeRow)}
    search={(rows, wanted) => wordStartSearch(rows, wanted, 'text')}
  />
);

const residentRow = ({ residentId, residentName = '' }: AssignedResidentRow) => ({
  residentId,
  residentName,
  id: residentId,
  text: residentName,
});
type ResidentRow = ReturnType<typeof residentRow>;
const nobody = residentRow(NOBODY);
const isNobody = ({ residentId, residentName }: AssignedResidentRow) =>
  residentId === NOBODY.residentId || residentName === NOBODY.residentName;

/** "N/A" stands above the people, whatever is looked for. */
const search = (rows: readonly ResidentRow[], wanted: string) => {
  const people = rows.filter((row) => !isNobody(row));
  if (!wanted) return [nobody, ...people];
  const found = anywhereSearch(people, wanted, 'text');
  return [nobody, ...found.sort((one, other) => (one.text < other.text ? -1 : one.text > other.text ? 1 : 0))];
};

/** Has "N/A" for calls that are about nobody. */
export const SelectIndividualsFeild = ({ data, selctedData, isEditableMode, ...rest }: Props<AssignedResidentRow>) => (
  <SelectField
    {...look}
    {...rest}
    card={{ from: 2, names: 3, hasMore: true }}
    isEdit={isEditableMode}
    aloneId={NOBODY.residentId}
    data={[nobody, ...data.filter((one) => !isNobody(one)).map(residentRow)]}
    selctedData={selctedData?.some(isNobody) ? [nobody] : (selctedData ?? []).map(residentRow)}
    search={search}
  />
);
