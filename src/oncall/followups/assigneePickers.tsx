/** Who is to do it: roles, people, or both. The whole choice is handed back after each tap. */
import { useEffect, useState } from 'react';
import { anywhereSearch } from '../../core/search';
import type { RoleRecord, StaffShort } from '../../core/types/people';
import { alertDialog, FieldRow, IconFontAwesome, PickerSheet, toggled } from '../../core/ui';
import { ON_CALL_LOG_API } from '../requests';
import { useApiRequest } from '../useApiRequest';
import { staffOfRoles } from './task';

/**
 * What both pickers give to their field and sheet. The choice belongs to the parent: a tap is
 * reported through onTap, and the marks change when a new chosen list comes in.
 */
interface SheetFieldProps<Item> {
  chosen: readonly Item[];
  prompt: string;
  label: string;
  title: string;
  searchPlaceholder: string;
  items: readonly Item[];
  search: (items: readonly Item[], text: string) => readonly Item[];
  loading: boolean;
  /**
   * Missing while the list loads and once it has arrived; a retry exists only after a failure.
   */
  onRetry?: () => void;
  onTap: (item: Item) => void;
}

function SheetField<Item extends { id: number; text: string }>(props: SheetFieldProps<Item>) {
  // Takes out what the field itself needs; the rest, from the title to onRetry, goes to the sheet
  // unchanged.
  const { chosen, prompt, label, onTap, ...list } = props;
  const [isOpen, setOpen] = useState(false);
  // Compared by id, because a chosen item may be another object than the row of the same person or
  // role in a freshly loaded list.
  const isChosen = ({ id }: Item) => chosen.some((one) => one.id === id);
  return (
    <>
      <FieldRow
        label={label}
        text={chosen.map(({ text }) => text).join(', ') || prompt}
        isPrompt={chosen.length === 0}
        lines={0}
        onPress={() => setOpen(true)}
      />
      <PickerSheet
        {...list}
        open={isOpen}
        closeTitle={chosen.length > 0 ? 'Confirm' : 'Close'}
        emptyText="No Record Found"
        keyOf={({ id }) => String(id)}
        labelOf={({ text }) => text}
        isSelected={isChosen}
        rowMark={(item) => (
          <IconFontAwesome
            name={isChosen(item) ? 'check-circle' : 'circle-o'}
            size={22}
            color={isChosen(item) ? '#27C24C' : undefined}
          />
        )}
        onPick={onTap}
        onClose={() => setOpen(false)}
      />
    </>
  );
}

/** Asks once, and says when the list can't be had. */
function useChoices<Row>(operation: () => Promise<{ status?: number; data: Row[] | null; statusText: string }>) {
  const { request, response, status, loading } = useApiRequest(operation);
  // Counts the retries and drives the effect: 0 asks when the field is first drawn, and each retry
  // raises it by one and so asks again.
  const [tries, setTries] = useState(0);
  useEffect(() => {
    void request().then((answer) => {
      if (answer.status !== 200) alertDialog('Warning', 'Something went wrong, Try again');
    });
    // eslint-disable-next-line react-hooks/exhaustive-deps -- asked once a try
  }, [tries]);
  // No status yet counts as loading. The effect runs only after the first draw, which would
  // otherwise show an empty list as if nothing had been found.
  const isLoading = loading || status === null;
  // After a 500, for example, rows is empty, loading is false and onRetry is there; after a 200
  // onRetry is undefined.
  return {
    rows: response ?? [],
    loading: isLoading,
    onRetry: isLoading || status === 200 ? undefined : () => setTries(tries + 1),
  };
}

/** A role with this id stands for all of them. */
const EVERY_ROLE = 0;

interface RolesProps {
  staffRoles: RoleRecord[];
  selectedStaffUpdate: (roles: RoleRecord[]) => void;
}

export function StaffRoles({ staffRoles, selectedStaffUpdate }: RolesProps) {
  const { rows, ...list } = useChoices(ON_CALL_LOG_API.getUserRoleList);
  // A role must have isActive set to exactly true to be offered. The id 0 goes along to toggled,
  // since that role can't be treated like a single one.
  return (
    <SheetField
      {...list}
      chosen={staffRoles}
      label="Assigned Role"
      prompt="Select Assigned Roles"
      title="Select Staff Roles"
      searchPlaceholder="Search Role"
      items={rows.filter(({ isActive }) => isActive === true)}
      search={(roles, text) => anywhereSearch(roles, text, 'text')}
      onTap={(role) => selectedStaffUpdate(toggled(staffRoles, role, 'id', EVERY_ROLE))}
    />
  );
}

/**
 * Both choices come from the parent, so a change of roles narrows the offered staff without this
 * picker keeping a copy.
 */
interface StaffProps {
  staff: StaffShort[];
  selectedRoles: RoleRecord[];
  selectedStaffUpdate: (staff: StaffShort[]) => void;
}

/** Offers the staff of the chosen roles; a search finds all the others, too. */
export function StaffDropDown({ staff, selectedRoles, selectedStaffUpdate }: StaffProps) {
  const { rows, ...list } = useChoices(ON_CALL_LOG_API.getAllStaffList);
  // Only an explicit false removes somebody; staff without the flag stay, unlike roles, which need
  // a true.
  const active = rows.filter(({ act }) => act !== false);
  // Spaces alone don't count as a search. With role 11 chosen, a blank text offers the staff whose
  // role is 11, while a typed name is looked for among all active staff.
  return (
    <SheetField
      {...list}
      chosen={staff}
      label="Assigned User"
      prompt="Assigned Users"
      title="Select Staff"
      searchPlaceholder="Search Staff"
      items={active}
      search={(all, text) => (text.trim() ? anywhereSearch(all, text, 'text') : staffOfRoles(all, selectedRoles))}
      onTap={(one) => selectedStaffUpdate(toggled(staff, one, 'id'))}
    />
  );
}
