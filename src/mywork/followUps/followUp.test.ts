/*
 * Checks which lack is reported first, the exact record that is sent, the age at which a follow-up
 * is over due and how its due date reads.
 */
import { followUpBody, followUpDue, type FollowUpForm, followUpProblem, followUpStatus } from './followUp';

/**
 * Passes each check as it stands. The description is a single blank, which counts as filled, and
 * the staff are out of number order so that sorting them would show.
 */
const form: FollowUpForm = {
  title: 'Take it again',
  description: ' ',
  dueDate: '03/08/2024',
  alertId: 510,
  assignees: [
    { userId: 15, checked: true, name: 'B' },
    { userId: 13, checked: true, name: 'A' },
  ],
};

// Each change is laid over the full form. Where two fields are empty, the one checked first gives
// the message.
test.each<[Partial<FollowUpForm>, string | undefined]>([
  [{}, undefined],
  [{ alertId: '', title: '' }, 'Something went wrong, try again later'],
  [{ title: '', description: '' }, 'Title should not be empty'],
  [{ description: '' }, 'Description Should not be empty'],
  [{ dueDate: undefined }, 'Please select due date'],
  [{ assignees: [] }, 'Please assign users'],
])('without %j', (change, problem) => expect(followUpProblem({ ...form, ...change })).toBe(problem));

// Compares the JSON text, so the order of the fields counts as well as their values.
test('the record names the alert and the staff in the order chosen', () => {
  expect(JSON.stringify(followUpBody(form))).toBe(
    '{"assignedto":[15,13],"assigntype":1,"description":" ","duedate":"03/08/2024","locIdList":[],"location_Id":0,' +
      '"pattern":5,"referenceType_Id":2,"reference_Id":510,"schedule":[{"isDueBy":false,"pattern":5}],"isDueBy":false,' +
      '"showOnCareTracker":true,"timetype":0,"title":"Take it again"}',
  );
});

// At noon the limit lies at 01:00, so 00:59 is over due and 01:01 is still new.
test('it is new for eleven hours', () => {
  jest.useFakeTimers({ now: new Date(2024, 2, 6, 12) });
  expect(['2024-03-06T00:59:00', '2024-03-06T01:01:00', 'soon', null].map(followUpStatus)).toEqual([
    'Over Due',
    'New',
    'New',
    'New',
  ]);
  jest.useRealTimers();
});

test('its due date is that of the first entry, if any', () => {
  expect(followUpDue({ serviceSchedule: [{ dueDate: '2024-03-08T23:59:00' }] })).toBe('03/08/2024 11:59 PM');
  expect([{ serviceSchedule: [] }, {}, { serviceSchedule: [{ dueDate: null }] }].map(followUpDue)).toEqual([
    '',
    '',
    '',
  ]);
});
