/** The people of a report by name. */
import { idsOf } from '../reportLists';
import type { ReportForm, StaffRow } from '../types';

/** "Torres, Jasmin" the other way round. */
const firstLast = ({ firstName, lastName, text = '' }: Partial<StaffRow>): string => {
  if (firstName && lastName) return `${firstName} ${lastName}`;
  const [last, first] = text.split(', ');
  return first === undefined ? text : `${first.trim()} ${last.trim()}`;
};

/** In the order in which they were reported. Whoever is not on the list any more is left out. */
export const staffNames = (staffPresent: string | null | undefined, staff: readonly Partial<StaffRow>[]): string =>
  idsOf(staffPresent)
    .flatMap((id) => staff.find((one) => one.id === id) ?? [])
    .map(firstLast)
    .join(', ');

/** An older report may hold the text "null" in place of the list. */
export const peopleNames = (people: ReportForm['residentsArray'] | string | null | undefined): string =>
  Array.isArray(people) ? people.map(({ firstName, lastName }) => `${firstName} ${lastName}`).join(', ') : '';
