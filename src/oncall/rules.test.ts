/*
 * Checks the plain rules of the on-call log without drawing a screen: the list's query, the markup
 * of mentions, the kind and name of picked files, and the bodies of follow-up tasks. The tests
 * hand in literal values and compare what comes back. The builders `role`, `staff` and `task` fill
 * in a few fields and cast the rest away, so a rule that starts to read another field needs it
 * added there.
 */
import { initialForm } from '../core/onCallLog/filters';
import { detectType, nameWithExtension } from './attachments/pickedFiles';
import {
  assignees,
  completionBody,
  followUpBody,
  followUpErrors,
  type FollowUpForm,
  staffOfRoles,
  stateOf,
  timeTaken,
} from './followups/task';
import { listQuery } from './listQuery';
import { mentionInCall, mentionInComment } from './notices';
import type { CoreTask, OnCallLogRecord } from './types';

test('the list asks for what the filter holds, of lists only the first', () => {
  // The query when nothing is chosen: empty strings for the ids, null for the two dates. No
  // filter, the initial one, and one with an empty type list and program 0 must all come to this.
  const open = {
    skip: 0,
    recordsPerPage: 10,
    DateFilterType: 1,
    ohId: '',
    typeId: '',
    subTypeId: '',
    fromDate: null,
    toDate: null,
    perSupportedIds: '',
    staffId: '',
    managerId: '',
  };
  expect([
    listQuery(0),
    listQuery(0, initialForm),
    listQuery(0, { typeOfCall: [], program: { id: 0, label: '' } }),
  ]).toEqual(Array(3).fill(open));
  const individuals = [0, 12].map((residentId) => ({ residentId, residentName: '' }));
  // Page 2 skips 20 rows, as a page has 10. The first individual has id 0, and that 0 is sent as
  // it is, while a program of id 0 counts as none. The program gives its own id 7, not the 8
  // inside its data.
  const filter = { individuals, program: { id: 7, label: '', data: { currentId: 8 } }, recordedBy: [{ id: 15 }] };
  expect(listQuery(2, filter)).toEqual({ ...open, skip: 20, ohId: 7, perSupportedIds: 0, managerId: 15 });
});

test('typed text and names stay text in what others are told', () => {
  const call = { id: 900, perSupportedNames: "Bridget O'Hara", userName: 'Nora "N" W' } as OnCallLogRecord;
  const { subject, ...rest } = mentionInCall(call, 'Night & Day', 'BP <90', [15, 16]);
  expect(subject.split('\n')).toEqual([
    'You were mentioned in a ',
    '    <a href="#/app/onCallLogs/900&fnc" style="text-decoration: none;">',
    '      Night &amp; Day (<i> Description </i>)',
    '    </a>',
    '    <b>for Bridget O&#39;Hara</b>',
    '    by Nora &quot;N&quot; W',
    '    <div class="myWorkCommentsContainer">BP &lt;90</div>',
  ]);
  // Only the subject is markup. The body keeps the raw "<", and the ids 15 and 16 are joined into
  // one string.
  expect(rest).toEqual({ body: 'BP <90', notify: '15,16' });
  expect(mentionInComment(900, 'Log', 'A & B', '<b>', [15]).subject).toBe(
    "You were mentioned in a <a href='#/app/onCallLogs/900&fncTocmts' style='text-decoration: none;'>Log (<i> in " +
      "Comment Sections </i>)</a><b></b>  by A &amp; B<div class='myWorkCommentsContainer'>&lt;b&gt;</div>",
  );
});

test.each([
  ['removal.jpg', 'image'],
  ['clip of the image.MOV', 'video'],
  ['pdf_guide.docx', 'pdf'],
  ['my video', 'video'],
  ['notes.txt', undefined],
])('%s is shown as %s', (title, kind) => expect(detectType(title)).toBe(kind));

test.each([
  ['photo', 'image/heic', 'photo.heic'],
  ['photo', 'image/x-adobe-dng', 'photo.x-adobe-dng'],
  ['clip', 'video/quicktime', 'clip.mov'],
  ['a.b', 'image/png', 'a.b'],
  ['photo', '', 'photo'],
])('%s of the type %s is called %s', (name, type, called) => expect(nameWithExtension(name, type)).toBe(called));

const role = (id: number) => ({ id, text: `Role ${id}`, isActive: true, isArchived: false });
/**
 * The cast lets two fields stand for a whole staff row.
 */
const staff = (id: number, roleId: number) => ({ id, role: roleId }) as never;
const form: FollowUpForm = {
  task: ' Mat ',
  description: 'Order it',
  assignedRole: [role(11)],
  assignedUser: [],
  date: '03/08/2024',
};

test('a follow-up goes to the people chosen, else to the roles', () => {
  expect(followUpBody(812, form)).toMatchObject({
    title: ' Mat ',
    assignedto: [11],
    assigntype: 2,
    duedate: '2024-03-08',
  });
  // One person chosen outranks the role still in the form: 15 with assigntype 1 instead of 11 with
  // 2.
  expect(followUpBody(812, { ...form, assignedUser: [staff(15, 11)] })).toMatchObject({
    assignedto: [15],
    assigntype: 1,
  });
  expect(staffOfRoles([staff(15, 11), staff(16, 3)], [role(11)])).toEqual([staff(15, 11)]);
  // With no role chosen nobody is filtered out.
  expect(staffOfRoles([staff(16, 3)], [])).toHaveLength(1);
  expect(followUpErrors({ ...form, task: ' ', assignedRole: [], date: '' })).toEqual({
    task: 'Required.',
    assignedUser: 'Please pick at least one role or user',
    date: 'Required',
  });
});

/**
 * No argument gives a task without a schedule; an empty object gives one whose schedule has no
 * `cT_Id`.
 */
const task = (schedule?: object) =>
  ({
    service_Id: 5,
    serviceSchedule: schedule ? [{ schedule_Id: 50, dueDate: '2024-03-05T23:59:00', ...schedule }] : [],
  }) as CoreTask;

test('only what has a schedule can be open or done', () => {
  // Above 0 is done, 0 or absent is open. A negative id has no state, just like a task without a
  // schedule.
  expect([task({ cT_Id: 9 }), task({ cT_Id: 0 }), task({}), task({ cT_Id: -1 }), task()].map(stateOf)).toEqual([
    'Completed',
    'Incomplete',
    'Incomplete',
    undefined,
    undefined,
  ]);
  // A `userId` of 0 passes over the staff name "x" in favour of the role.
  const serviceStaff = [{ userId: 5, staffName: 'Ann' }, { userId: 0, staffName: 'x', roleName: 'Nurse' }, {}];
  expect(assignees({ serviceStaff } as CoreTask)).toBe('Ann, Nurse, Unknown Staff');
});

test.each([
  ['11:50 PM', '2024-03-06T00:10:00', '03/05/2024 11:50 PM'],
  ['12:05 AM', '2024-03-06T00:10:00', '03/06/2024 12:05 AM'],
  ['1:00 PM', '2024-03-06T12:00:00', '03/06/2024 1:00 PM'],
])('done at %s, entered at %s', (time, now, TaskTime) => {
  // 11:50 PM entered at ten past midnight is still ahead, so it falls on the evening before. 1:00
  // PM entered at noon is ahead too but stays on its day, so being later than now is not enough to
  // go back. `TaskDate` stays with the due date, 03/05, in all three rows.
  const body = completionBody(task({}), { time, note: '', hour: '', minute: '' }, new Date(now));
  expect(body).toMatchObject({ TaskTime, TaskDate: '03/05/2024', Notes: '', TimeTaken: '' });
});

// Hours count 60 minutes each and a blank counts as 0. Minutes may pass 59: 60 + 75 gives 135. A
// sum of 0 is sent as an empty string.
test.each([
  ['2', '30', 150],
  ['2', '', 120],
  ['', '45', 45],
  ['1', '75', 135],
  ['0', '0', ''],
])('%s hours and %s minutes', (hour, minute, taken) => expect(timeTaken({ hour, minute })).toBe(taken));
