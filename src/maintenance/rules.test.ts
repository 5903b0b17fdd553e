/*
 * Pins down the rules behind maintenance requests: status labels, menus, list queries, phone
 * formatting, program sorting, assignment and history texts. Small builders make partial records,
 * which the tables and tests pass straight to the functions under test, with no rendering and no
 * server. The fixtures are plain constants that later cases spread and override, so changing a
 * builder's defaults shifts many expectations at once.
 */
import { assigneesOf, choiceOf, formatTime, momentText, onlyPeopleNote, vendorsToCall } from './assignment';
import { noFilter, restoredFilter } from './filter';
import { getMobileNumberFormat, isValidMobileNumber, profileNumber } from './form/phone';
import { sortLocationsAlphabetically } from './form/sortedPrograms';
import { hasReassignment, told } from './history';
import { isNarrowed, listBody, mrStatusOptions } from './listRequest';
import { type Allowed, cardOptions, type Option, statusOptions } from './menu';
import { shownDay, shownMoment, shownStatus } from './status';
import type { HistoryLogEntry, MrDetails } from './types';

/**
 * The steps become the log in the order given, with their index as id. workState reads only the
 * first entry, so working(10, 11) is In-Progress and the 11 has no effect. No steps leave an empty
 * log, which reads as Assigned.
 */
const task = (...steps: number[]) => ({
  service_Id: 7,
  serviceStaff: [],
  serviceSchedule: [{ schedule_Id: 8, careTrackerLog: steps.map((statusId, id) => ({ id, statusId })) }],
});
/**
 * Overrides are spread last, so they win over the defaults. The cast goes through unknown because
 * the fixture lacks most record fields and allows a text status that MrDetails does not.
 */
const request = (status: number | string | null, fields: Partial<MrDetails> = {}) =>
  ({ id: 1, status, objService: [], isArchivedTask: false, isArchived: false, ...fields }) as unknown as MrDetails;
/**
 * Status 0 is needed here: workState looks at the task only for an approved request and would
 * answer "open" for null.
 */
const working = (...steps: number[]) => request(0, { objService: [task(...steps)] });
const archived = { isArchived: true, isArchivedTask: true };

// A null status parses to NaN and so falls to Open, while '6' parses to 6. Rejected wins over the
// archive flag. Status 1 on the request is Open, yet 1 as a work step is Completed: the two
// numberings are separate. A step without an entry in the table, such as 4, gives an empty label.
test.each([
  ['Open', request(null)],
  ['Open', request(1)],
  ['Rejected', request(6, archived)],
  ['Rejected', request('6', archived)],
  ['Approved', request('0')],
  ['Archived', request(null, archived)],
  ['Approved', request(0)],
  ['Assigned', working()],
  ['Assigned', request(0, { objService: [{ service_Id: 7, serviceStaff: [], serviceSchedule: null }] })],
  ['In-Progress', working(10, 11)],
  ['Completed', working(1, 10)],
  ['Deferred', working(11)],
  ['', working(4)],
])('shows %j', (label, one) => expect(shownStatus(one).label).toBe(label));

test.each([
  [shownMoment, '2024-05-01T12:00:00', '05/01/2024 12:00 PM'],
  [shownMoment, null, ''],
  [shownDay, undefined, ''],
  [shownDay, '2024-05-01T00:00:00', '05/01/2024'],
])('%p writes %j as %j', (write, date, text) => expect(write(date)).toBe(text));

/**
 * One code can grant two things: may(4) makes both to(4) and markDone true, as 2 does for assign
 * and 100 for delete.
 */
const may = (...codes: number[]): Allowed => ({
  to: (code) => codes.includes(code),
  assign: codes.includes(2),
  delete: codes.includes(100),
  markDone: codes.includes(4),
});
const all = may(-1, 0, 2, 3, 4, 5, 6, 100);
const none = may();
/**
 * join() puts commas between the labels, so "--,--" means two separate entries and '' means no
 * options.
 */
const labels = (options: Option[]) => options.map(({ label }) => label).join();

// Without the right, some entries keep their place as "--", while Approve and Delete drop out. The
// step a request already stands at offers Undo in its place: with 10, "In Progress" becomes
// "Undo".
test.each([
  [request(null), all, 'Approve,Comment,Delete'],
  [request(6), all, 'Approve,Comment,Delete'],
  [request(null), none, 'Comment'],
  [request(0), all, 'Assign,Undo,Comment,Delete'],
  [request(0), none, '--,--,Comment'],
  [request(0, archived), none, 'Comment'],
  [working(), all, 'Assignment Detail,Mark Done,In Progress,Deferred,Comment,Delete'],
  [working(), none, 'Assignment Detail,--,--,--,Comment'],
  [working(10), all, 'Assignment Detail,Mark Done,Undo,Deferred,Comment,Delete'],
  [working(11), may(3), 'Assignment Detail,--,In Progress,Undo,Comment'],
  [working(1), all, 'Comment,Delete'],
  [{ ...working(1), ...archived }, all, 'Un-Archive,Comment'],
  [{ ...working(10), ...archived }, all, 'Un-Archive,Assignment Detail,Comment'],
])('a card offers by state and rights (%#): %3$j', (one, rights, offered) =>
  expect(labels(cardOptions(one, rights))).toBe(offered),
);

test.each([
  [request(null), all, 'Approve,Reject'],
  [request(6), none, '--'],
  [request(0), all, 'Undo'],
  [working(), may(4), 'Mark Done,--,--'],
  [working(10), all, 'Mark Done,Undo,Deferred'],
  [working(1), all, ''],
])('the request itself offers by state and rights (%#): %3$j', (one, rights, offered) =>
  expect(labels(statusOptions(one, rights))).toBe(offered),
);

test('what only the right to open requests makes work is listed without it, and does nothing', () => {
  // toEqual treats an undefined property like a missing one, so this passes whether the option
  // carries an undefined action or none.
  expect(statusOptions(request(null), may(6))).toEqual([{ label: 'Reject', action: undefined }]);
  expect(statusOptions(request(6), may(0))).toEqual([{ label: 'Undo', action: undefined }]);
  expect(statusOptions(request(6), all)).toEqual([{ label: 'Undo', action: 'takeBackRejection' }]);
});

test('the list asks by the stored filter', () => {
  const usual = {
    DateFilterType: 1,
    Priority: '',
    fromDate: '',
    ohId: '',
    recordsPerPage: 20,
    requestedBy: '',
    skip: 0,
    toDate: '',
    urgent: '',
    roleId: 0,
    staffId: 0,
  };
  // With no stored filter, passed as false, the query must equal that of the empty filter.
  expect(listBody(false, '', 0)).toEqual(usual);
  expect(listBody(noFilter, '', 0)).toEqual(usual);
  // Options are looked up by their text, and the assertion `!` relies on both texts being in
  // mrStatusOptions.
  const chosen = ['Approved', 'Deferred'].map((text) => mrStatusOptions.find((one) => one.text === text)!);
  const stored = {
    ...noFilter,
    selectedStatusArry: chosen,
    selectedLocation: { label: 'Maple House', data: { currentId: 7 } },
    showArchived: true,
  };
  // The chosen ids go out twice, as the text '0,5' and as the array [0, 5]. Deferred is 5 here,
  // not the work step 11. The priority '1' lands in Priority and leaves `urgent` empty.
  const asked = { ...usual, Priority: '1', skip: 20, ohId: 7, Status: '0,5', Statuses: [0, 5], showArchived: true };
  expect(listBody(stored, '1', 20)).toEqual(asked);
  // A filter holding nothing but statuses must work too, so absent fields may not break the query.
  expect(listBody({ selectedStatusArry: [mrStatusOptions[0]] }, '', 0)).toMatchObject({ Status: '-1', Statuses: [-1] });
  expect([isNarrowed(noFilter), isNarrowed(stored)]).toEqual([false, true]);
  // A null role is replaced by the empty filter's role, and showArchived comes back false even
  // though it was stored as true.
  expect(restoredFilter({ ...stored, selectedRole: null as never })).toEqual({ ...stored, showArchived: false });
});

// The closing bracket comes only with the fourth digit, so '603' stays '(603'. Digits after the
// tenth are dropped: the last case types eleven and loses its 9.
test.each([
  ['', ''],
  ['603', '(603'],
  ['6035', '(603)5'],
  ['603555', '(603)555'],
  ['(603)555-01129', '(603)555-0112'],
])('a number typed as %j reads %j', (typed, shown) => expect(getMobileNumberFormat(typed)).toBe(shown));

test('the country’s 1 of a profile is no part of the number, and seven digits are no number', () => {
  expect(['+1 603-555-0112', '603.555.0112', '555-0113', null].map(profileNumber)).toEqual([
    '(603)555-0112',
    '(603)555-0112',
    '(555)011-3',
    '',
  ]);
  // An empty or undefined number counts as valid, so the field may be left blank; a partly filled
  // one is not.
  expect(['', '(555)011-3', '(603)555-0112', undefined].map(isValidMobileNumber)).toEqual([true, false, true, true]);
});

test('programs stand by their names, two levels deep', () => {
  const node = (label: string, ...children: object[]) => ({ label, data: { currentId: 1 }, children }) as never;
  const tree = [node('b', node('z', node('2'), node('1')), node('Y')), node('A'), node('c')];
  // The pattern takes one character after each "label", so the fixture's labels must be single
  // characters. Labels are serialized before children, which gives parents first. '2' stays ahead
  // of '1' because the third level keeps its order.
  expect(JSON.stringify(sortLocationsAlphabetically(tree)).match(/(?<="label":")\w/g)).toEqual([
    'A',
    'b',
    'Y',
    'z',
    '2',
    '1',
    'c',
  ]);
  expect(sortLocationsAlphabetically(null)).toEqual([]);
});

const nobody = choiceOf(undefined);
/**
 * `as const` keeps `checked` as the literal true that SelectedUser demands; otherwise it would
 * widen to boolean.
 */
const nora = { userId: 12, checked: true as const, name: 'Whitfield, Nora' };
const nurses = { roleId: 11, checked: true as const, name: 'Nurse' };
const plumber = { vendorId: 71, checked: true as const, name: 'Plumbing', vendorTypeId: 4 };

test('staff count before the roles that they were found by; vendors get their address from the list', () => {
  // All three kinds are filled in at once, so the results show which one is used: staff, then
  // roles, and vendors only when the type is external.
  const both = { ...nobody, selectedRoles: [nurses], selectedUsers: [nora], selectedVendors: [plumber] };
  expect(assigneesOf(both)).toMatchObject({
    assigntype: 1,
    ids: [12],
    entries: [{ staffName: nora.name, roleId: null }],
  });
  expect(assigneesOf({ ...both, selectedUsers: [] })).toMatchObject({ assigntype: 2, ids: [11] });
  const known = [{ id: 71, vendorName: 'Plumbing', vendorTypeId: 4, vendorEmail: 'a@b.example' }];
  const external = { ...both, type: 'external' as const };
  expect(assigneesOf(external, known)).toMatchObject({ assigntype: 3, entries: [{ vendorEmail: 'a@b.example' }] });
  expect(assigneesOf(external)).toMatchObject({ entries: [{ vendorEmail: null }] });
  // With nothing chosen, the result is a message text instead of an assignment, so callers must
  // tell the two apart.
  expect([assigneesOf(nobody), assigneesOf({ ...nobody, type: 'external' })]).toEqual([
    'Please select Roles',
    'Please select vendor',
  ]);
});

test('the form says who won’t get a request, or won’t hear of it', () => {
  const tobias = { userId: 13, checked: true as const, name: 'Kern, Tobias' };
  const noteOf = (selectedUsers: (typeof nora)[], selectedRoles = [nurses]) =>
    onlyPeopleNote({ ...nobody, selectedUsers, selectedRoles });
  // The note needs both a role and a named person; if either is missing, the list is empty. Names
  // stored as "Last, First" are turned round for the sentence.
  expect([noteOf([nora]), noteOf([nora, tobias]), noteOf([]), noteOf([nora], [])]).toEqual([
    ['Only Nora Whitfield gets it. To give it to every Nurse, take out the name.'],
    ['Only Nora Whitfield and Tobias Kern get it. To give it to every Nurse, take out the names.'],
    [],
    [],
  ]);
  const external = { ...nobody, type: 'external' as const, selectedVendors: [plumber] };
  const picked = (vendorEmail: string | null) => ({ ...external, selectedVendors: [{ ...plumber, vendorEmail }] });
  // An undefined vendorEmail means not looked up yet, and null means there is none. Without a list
  // the first gives no warning, but a loaded list lacking the vendor does.
  const call = ['Plumbing has no e-mail address: please call.'];
  // A stored vendor comes without an address: until the list is there, nobody knows.
  expect([vendorsToCall(external), vendorsToCall(external, [])]).toEqual([[], call]);
  expect([vendorsToCall(picked(null)), vendorsToCall(picked('a@b.example'))]).toEqual([call, []]);
});

// A time already written as text passes through unpadded, whereas a moment or a Date gets a
// two-digit hour. The month 2 in the Date is March, and its day has no effect on the text.
test.each([
  ['9:05 AM', '9:05 AM'],
  ['2024-03-01T17:00:00', '05:00 PM'],
  [new Date(2024, 2, 6, 9, 5), '09:05 AM'],
  ['', ''],
])('the time %p goes out as %j', (time, text) => {
  expect(formatTime(time)).toBe(text);
  // Without a date the result is null even when a time is given; with a date, an empty time still
  // leaves the joining space.
  expect([momentText('03/01/2024', time), momentText('', time)]).toEqual([`03/01/2024 ${text}`, null]);
});

const entry = (actionType: string, integrationEvent: HistoryLogEntry['integrationEvent'] = {}) => ({
  actionType: `MaintenanceRequest${actionType}`,
  createdByName: 'Ann',
  createdOn: '',
  integrationEvent,
});
const given = entry('TaskAssignmentEvent', {
  assignments: [
    { roleId: 3, roleName: 'Staff' },
    { roleId: 11, roleName: 'Nurse' },
  ],
});

test('the first assignment reads as such once there was another', () => {
  // A fixed answer for the due date keeps the expected sentences independent of date formatting.
  const due = () => 'Monday';
  expect(told(given, hasReassignment([given]), due)).toEqual({
    status: 'Request Assignment',
    details: 'Request  Assigned to Staff, Nurse with a Due Date of Monday',
  });
  // A single undo entry with statusId 2 is enough to count as a reassignment, which turns the same
  // assignment entry into the "Initial" one.
  const undone = entry('TaskStatusUndoEvent', { statusId: 2 });
  expect(told(given, hasReassignment([undone, given]), due)).toEqual({
    status: 'Initial Assignment',
    details: 'Request Initial Assigned to Staff, Nurse with a Due Date of Monday',
  });
  expect(told(entry('StatusChangeEvent', { statusId: 5 }), false, due)).toEqual({ status: '' });
  expect(told(entry('Unheard'), false, due)).toEqual({ status: '' });
  // Null documents and a null name must not throw: the name becomes empty, leaving the leading
  // space, and the titles become an empty pair of quotes.
  const unnamed = { ...entry('OnDocumentsDeleteEvent', { documents: null }), createdByName: null };
  expect(told(unnamed, false, due).details).toBe(' removed attachment, ""');
});
