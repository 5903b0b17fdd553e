/** Who of the staff was there: chosen people, somebody unknown, or nobody. */
import { STAFF_OPTIONS, type ChosenStaff, type StaffOption } from './record';

interface StaffPresent {
  staffOptionType: StaffOption | null;
  stafPresent: ChosenStaff[];
  unknownStaffReason: string;
  numberOfStaffPresent: string | null;
}

const options = [
  { value: STAFF_OPTIONS.select, label: 'Select Staff' },
  { value: STAFF_OPTIONS.unknown, label: 'Unknown' },
  { value: STAFF_OPTIONS.none, label: 'No Staff Present' },
] as const;

/** The ways open to somebody. Whoever has only one needs no choice and gets none. */
export const staffOptions = (mayBeUnknown: boolean, mayBeNobody: boolean) =>
  mayBeUnknown || mayBeNobody
    ? options.filter(
        ({ value }) => value === STAFF_OPTIONS.select || (value === STAFF_OPTIONS.unknown ? mayBeUnknown : mayBeNobody),
      )
    : [];

/** What was entered for another way goes with it. */
export const withStaffOption = <T extends StaffPresent>(record: T, option: StaffOption | null): T => ({
  ...record,
  staffOptionType: option,
  stafPresent: [],
  unknownStaffReason: '',
  numberOfStaffPresent:
    option === STAFF_OPTIONS.none ? '0' : record.numberOfStaffPresent === '0' ? '' : record.numberOfStaffPresent,
});

export const holdsInactive = (staff: readonly ChosenStaff[]): boolean => staff.some(({ act }) => act === false);

export function staffProblem({ staffOptionType, stafPresent, unknownStaffReason }: StaffPresent): string | undefined {
  if (staffOptionType === STAFF_OPTIONS.select && stafPresent.length === 0) {
    return 'Please Select Staff Present At The Time of Incident.';
  }
  return staffOptionType === STAFF_OPTIONS.unknown && !unknownStaffReason
    ? 'Please add an explanation for unknown staff present.'
    : undefined;
}
