/*
 * Checks which days can be picked for a punch, whether its time is fixed, and why a chosen time is
 * refused. Each row changes a few values of one common set of rules, in which no right is held and
 * no job code is chosen. Rows combine several changes by spreading them into one object.
 */
import { writeDate } from '../core/datetime';
import { dateBounds, isTimeFixed, timeProblem, type TimeRules } from './timeRules';

/**
 * Months count from 0, so this is 7 March 2025. The 40 seconds matter: they put the start of the
 * running minute before `now`.
 */
const rules = (changes: Partial<TimeRules> = {}): TimeRules => ({
  now: new Date(2025, 2, 7, 14, 5, 40),
  rightsLoaded: true,
  dateRight: false,
  futureRight: false,
  isOwner: false,
  isTimeSheetOpen: false,
  payPeriod: { startDate: '2025-03-02T00:00:00', endDate: '2025-03-15T23:59:59' },
  ...changes,
});
const code = (past: boolean, future: boolean) => ({ isPastTimeAllow: past, isFutureTimeAllow: future });
const [date, future, sheets, owner] = [
  { dateRight: true },
  { futureRight: true },
  { isTimeSheetOpen: true },
  { isOwner: true },
];

test.each([
  ['nothing allowed', {}, 'closed'],
  ['only the future right', future, 'closed'],
  ['a code for the past', { jobCode: code(true, false) }, '… 03/07'],
  ['a code for the future', { jobCode: code(false, true) }, '03/07 …'],
  ['a code for both', { jobCode: code(true, true) }, '…'],
  ['the date right', date, '… 03/07'],
  ['the date right and a code for the future', { ...date, jobCode: code(false, true) }, '…'],
  ['both rights', { ...date, ...future }, '…'],
  ['time sheets without the right', { ...sheets, jobCode: code(true, true) }, 'closed'],
  ['time sheets', { ...sheets, ...date, ...future }, '03/02 … 03/15'],
  ['time sheets and a code for the past', { ...sheets, ...date, jobCode: code(true, false) }, '… 03/15'],
  ['time sheets and a code for the future', { ...sheets, ...date, jobCode: code(false, true) }, '03/02 …'],
  ['time sheets without a pay period', { ...sheets, ...date, payPeriod: {} }, '…'],
  ['rights on their way', { ...date, rightsLoaded: false }, 'closed'],
  ['an owner', { ...owner, ...sheets, rightsLoaded: false }, '…'],
])('days: %s', (_, changes, expected) => {
  const { disabled, min, max } = dateBounds(rules(changes));
  const day = (one: Date | null) => one && writeDate(one, 'MM/DD');
  // Writes the bounds as one short text, leaving out a missing end. "… 03/07" has no first day and
  // ends today, "03/07 …" begins today, and a lone "…" is unbounded.
  expect(disabled ? 'closed' : [day(min), '…', day(max)].filter(Boolean).join(' ')).toBe(expected);
});

test.each([
  [{}, true],
  [{ jobCode: code(true, true) }, true],
  [date, false],
  [{ ...date, rightsLoaded: false }, true],
  [{ ...date, ...sheets }, false],
  [owner, false],
  [{ ...owner, ...sheets }, true],
])('the time is fixed with %j: %s', (changes, expected) => {
  // A job code that allows past and future times does not free the time field. An owner is free
  // only while time sheets are closed, unless the date right is held too.
  expect(isTimeFixed(rules(changes))).toBe(expected);
});

const LATER = 'Future Time Not Allowed.';
const EARLIER = 'Past Time Not Allowed.';

test.each([
  [{ ...date, ...future }, null, null],
  [{ ...date, jobCode: code(false, true) }, null, null],
  [date, LATER, null],
  [{ jobCode: code(true, true) }, null, null],
  [{ jobCode: code(true, false) }, LATER, null],
  [{ jobCode: code(false, true) }, null, EARLIER],
  [future, LATER, EARLIER],
])('with %j a later time gives %s, an earlier one %s, the running minute nothing', (changes, later, earlier) => {
  // The minutes are later, earlier and running, in that order. 14:05:00 lies before 14:05:40 and
  // passes only because the rule cuts `now` to the minute. The future right alone changes nothing,
  // as it counts only together with the date right.
  const problems = [6, 4, 5].map((minute) => timeProblem(new Date(2025, 2, 7, 14, minute), rules(changes)));
  expect(problems).toEqual([later, earlier, null]);
});
