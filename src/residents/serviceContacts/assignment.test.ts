/*
 * Checks which obstacle is reported first when a form has several, and how the end of an
 * assignment is put together for sending.
 */
import { assignmentBody, type AssignmentForm, assignmentProblem } from './assignment';

/**
 * Valid by default: 88 is not among the assigned ids, which are [12] below. An explicit undefined
 * in changes still overrides it.
 */
const form = (changes: Partial<AssignmentForm>): AssignmentForm => ({
  staffId: 88,
  date: null,
  time: null,
  oneToOne: false,
  ...changes,
});
const until = { date: '03/25/2024', time: '3:05 PM' };

test.each([
  [form({}), undefined],
  [form(until), undefined],
  [form({ oneToOne: true, time: '3:05 PM' }), undefined],
  [form({ staffId: undefined, ...until, oneToOne: true }), 'Staff is required'],
  [form({ staffId: 12, ...until, oneToOne: true }), "Please select 'Assigned Until' or 'One to One'"],
  [form({ staffId: 12 }), 'Staff Already Assigned!'],
  [form({ date: '03/25/2024' }), 'Please select the time until which the staff is assigned'],
])('%j', (filled, problem) => {
  // Compares the text only; the title at index 0 goes unchecked.
  expect(assignmentProblem(filled, [12])?.[1]).toBe(problem);
});

test('the end goes out as it was picked', () => {
  expect(assignmentBody(7, 12, form(until))).toEqual({
    programId: 7,
    residentId: 12,
    staffId: 88,
    assignedTill: '03/25/2024 3:05 PM',
    isOneToOne: false,
  });
  // A time without a date gives no end at all.
  expect(assignmentBody(7, 12, form({ time: '3:05 PM' })).assignedTill).toBeNull();
});
