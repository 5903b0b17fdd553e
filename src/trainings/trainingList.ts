/** What the lists ask for, and what they make of the answers. */
import { rowsOf } from '../base/rows';
import { addDaysToDate, addMonthsToDate, substractDaysFromDate, substractMonthsFromDate } from '../core/datetime';
import type { Id } from '../core/userInfo';
import type { PrerequisiteInfo, ResidentTrainingRow, StaffTrainingRecord, TrainingFilterRecord } from './types';

export const noFilter: TrainingFilterRecord = { type: '', durationType: '', duration: '' };

/** The five ways to narrow the list. The last three need a period. */
export const filterTypes = [
  { id: 'completed', text: 'Trained' },
  { id: 'required', text: 'Required' },
  { id: 'upcoming', text: 'Upcoming' },
  { id: 'expirSoon', text: 'Expiring Soon' },
  { id: 'expired', text: 'Expired' },
];

export const needsPeriod = ({ type }: TrainingFilterRecord): boolean =>
  !type || !['completed', 'required'].includes(type.id);

/** The day to which the chosen period leads; nothing for a number that leads to none. */
export function durationDate({ type, durationType, duration }: TrainingFilterRecord): string | undefined {
  if (Number.isNaN(parseInt(duration, 10))) return undefined;
  const isMonths = durationType === 'month';
  const move =
    type && type.id === 'expired'
      ? isMonths
        ? substractMonthsFromDate
        : substractDaysFromDate
      : isMonths
        ? addMonthsToDate
        : addDaysToDate;
  const date = move(duration);
  return /^\d{4}-\d\d-\d\d$/.test(date) ? date : undefined;
}

/** What is still open in a choice; nothing when it can be applied. */
export function filterProblem(filter: TrainingFilterRecord): string | undefined {
  if (!filter.type) return 'Please Select Type of Training';
  if (!needsPeriod(filter)) return undefined;
  if (!filter.durationType) return 'Please Select Duration Type';
  return durationDate(filter) ? undefined : `Please Enter Number of ${filter.durationType}`;
}

const isNarrowing = (filter: TrainingFilterRecord): boolean => filterProblem(filter) === undefined;

/** Whether the stored choice takes trainings away from the list. */
export const isFilterOn = (filter: TrainingFilterRecord | false | undefined): boolean =>
  !!filter && isNarrowing(filter);

export function listBody(staffId: Id | undefined, filter: TrainingFilterRecord | false | undefined) {
  const whole = { trainingSource: 1, staffId };
  if (!filter || !filter.type || !isNarrowing(filter)) return whole;
  const reportType = filter.type.id;
  return { ...whole, reportType, ...(needsPeriod(filter) && { durationDate: durationDate(filter) }) };
}

export function withPrerequisites(rows: StaffTrainingRecord[], info: PrerequisiteInfo): StaffTrainingRecord[] {
  const missing = new Set(rowsOf<{ userTrainingId: number }>(info.prerequisits)?.map((row) => row.userTrainingId));
  return rows.map((row) => ({ ...row, preReqNotCompleted: missing.has(row.userTrainingId as number) }));
}

/** Waived, optional and inactive trainings are neither done nor due. */
const NOT_COUNTED = [5, 9, 10];
const TRAINED = 7;

/** How much of what one staff member owes for a person is done, from 0 to 1. */
export function shareDone(rows: readonly ResidentTrainingRow[], staffId: Id | undefined, residentId: Id): number {
  const due = rows.filter(
    (row) =>
      Number(row.staffId) === Number(staffId) &&
      Number(row.residentId) === Number(residentId) &&
      !NOT_COUNTED.includes(Number(row.currentStatus)),
  );
  return due.length ? due.filter(({ currentStatus }) => Number(currentStatus) === TRAINED).length / due.length : 0;
}
