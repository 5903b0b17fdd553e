/** The people of a report by name. */
import { dateText } from '../../core/datetime';
import { lastFirst } from '../../core/names';
import { idsOf } from '../reportLists';
import type { IRListRow, ReportForm, StaffRow } from '../types';

/** "Torres, Jasmin" the other way round. */
const firstLast = ({ firstName, lastName, text }: Partial<StaffRow>): string => {
  if (firstName && lastName) return `${firstName} ${lastName}`;
  if (!text) return firstName || lastName || '';
  const [last, first] = text.split(', ');
  return first === undefined ? text : `${first.trim()} ${last.trim()}`;
};

/** Whose report it is: one incident with three people has three, all of the same time. */
export const reportName = ({ lastName, firstName, irDate }: Partial<IRListRow>): string =>
  [(lastName || firstName) && lastFirst({ lastName, firstName }), dateText(irDate)].filter(Boolean).join(' · ');

/** In the order in which they were reported. Whoever is not on the list any more is left out. */
export const staffNames = (staffPresent: string | null | undefined, staff: readonly Partial<StaffRow>[]): string =>
  idsOf(staffPresent)
    .flatMap((id) => staff.find((one) => one.id === id) ?? [])
    .map(firstLast)
    .filter(Boolean)
    .join(', ');

/** An older report may hold the text "null" in place of the list. */
export const peopleNames = (people: ReportForm['residentsArray'] | string | null | undefined): string =>
  Array.isArray(people) ? people.map(({ firstName, lastName }) => `${firstName} ${lastName}`).join(', ') : '';
