/*
 * Checks who may chart, edit and undo an occurrence of a service by running the access rules on
 * small hand-made records. The builders give a weekly occurrence on 7 March 2025 that is neither
 * charted nor omitted, a viewer with login 12 and role 4, and a service with one staff member.
 * Cases override just the fields they are about, so changing a default here changes what many of
 * them prove.
 */
import type { ModuleName } from '../core/constants';
import type { LogRow, Omission, ServiceDetail, ServiceScheduleEntry } from '../core/types/careTracker';
import { chartingChoice, isServiceEditAllowed, isServiceUndoAllowed, mayChart, type Viewer } from './serviceAccess';

/**
 * Updated by 12, the viewer's login, so it counts as the viewer's own log.
 */
const log = { id: 1, updatedBy: 12 } as LogRow;
const omitted = [{ id: 3 } as Omission];

const entry = (fields: Partial<ServiceScheduleEntry> = {}): ServiceScheduleEntry =>
  ({
    schTypeId: 1,
    serviceDay: [],
    adminDate: '2025-03-07T09:00:00',
    omissionsLog: [],
    careTrackerLog: [],
    ...fields,
  }) as unknown as ServiceScheduleEntry;

/**
 * Grants exactly the rights listed and refuses every other, so a case has to name each right it
 * relies on.
 */
const viewer = (inOwnPrograms: boolean, ...rights: ModuleName[]): Viewer => ({
  profile: { loginId: 12, roleId: 4 },
  inOwnPrograms,
  may: (right) => rights.includes(right),
});

const staffed = (userId: number, roleId = 0) => ({ serviceStaff: [{ userId, roleId }] }) as ServiceDetail;

// An as-needed entry can be provided again after charting, even beside an omission; an omission
// alone closes it. A date range follows its own flag and ignores the log.
test.each<[string, Partial<ServiceScheduleEntry>]>([
  ['provide', { schTypeId: 0 }],
  ['provide', { schTypeId: 0, careTrackerLog: [log], omissionsLog: omitted }],
  ['none', { schTypeId: 0, omissionsLog: omitted }],
  ['provideOrRefuse', { schTypeId: 3 }],
  ['provideOrRefuse', { schTypeId: 4 }],
  ['none', { careTrackerLog: [log] }],
  ['none', { omissionsLog: omitted }],
  ['none', { schTypeId: 5 }],
  ['provideOrRefuse', { schTypeId: 5, adhocDate: '2025-03-07 09:00:00' }],
  ['provideOrRefuse', { schTypeId: 7, isChartingAllowed: true, careTrackerLog: [log] }],
  ['none', { schTypeId: 7 }],
  ['none', { schTypeId: -1 }],
])('an entry offers "%s": %j', (choice, fields) => {
  expect(chartingChoice(entry(fields))).toBe(choice);
});

/**
 * User 99 with role 0 matches neither login 12 nor role 4, so permission can come from a right
 * alone.
 */
const someoneElse = staffed(99);
// The date column is today, while the occurrence stays on 7 March: 03/06 makes it tomorrow's. As
// plain text 12/31/2024 would sort after 03/07/2025; written year first, 2024-12-31 comes before
// 2025-03-07, and the occurrence is in the future.
test.each<[string, boolean, ServiceDetail, string, Viewer]>([
  ['assigned by name', true, staffed(12), '03/07/2025', viewer(false)],
  ['assigned by role', true, staffed(0, 4), '03/08/2025', viewer(false)],
  ['not assigned', false, someoneElse, '03/07/2025', viewer(true, 'CARETRACKER_UN_ASSIGN_PROGRAM_SERVICE_PROVIDE')],
  [
    'allowed in own programs',
    true,
    someoneElse,
    '03/07/2025',
    viewer(true, 'CARETRACKER_ASSIGN_PROGRAM_SERVICE_PROVIDE'),
  ],
  ['allowed outside', true, someoneElse, '03/07/2025', viewer(false, 'CARETRACKER_UN_ASSIGN_PROGRAM_SERVICE_PROVIDE')],
  ['tomorrow', false, staffed(12), '03/06/2025', viewer(true)],
  ['last year is earlier', false, staffed(12), '12/31/2024', viewer(true)],
  ['tomorrow, with the right', true, staffed(12), '03/06/2025', viewer(true, 'CARETRACKER_CAN_PROVIDE_FUTURE')],
])('charting: %s', (_case, allowed, service, today, who) => {
  expect(mayChart(service, entry(), today, who)).toBe(allowed);
});

// The text for year 1 isn't empty, so it passes the check for a missing date and then has to sort
// no later than today.
test('an occurrence without a date lies in no future', () =>
  expect(mayChart(staffed(12), entry({ adminDate: '0001-01-01T00:00:00' }), '03/07/2025', viewer(true))).toBe(true));

test('own logs, logs of others and people of other programs each have a right of their own', () => {
  const charted = entry({ careTrackerLog: [log] });
  const others = { ...log, updatedBy: 13 };
  const own = viewer(
    true,
    'CARETRACKER_ASSIGN_PROGRAM_SERVICE_EDIT_PROVIDE_OWN',
    'CARETRACKER_ASSIGN_PROGRAM_SERVICE_UNDO_OWN',
  );
  const outside = viewer(
    false,
    'CARETRACKER_UN_ASSIGN_PROGRAM_SERVICE_EDIT_PROVIDE',
    'CARETRACKER_UN_ASSIGN_PROGRAM_SERVICE_UNDO',
  );
  // The pair is edit first, then undo.
  const allowed = (logRow: LogRow, who: Viewer) => [
    isServiceEditAllowed(staffed(12), charted, logRow, who),
    isServiceUndoAllowed(logRow, who),
  ];
  expect(allowed(log, own)).toEqual([true, true]);
  expect(allowed(others, own)).toEqual([false, false]);
  expect(allowed(others, outside)).toEqual([true, true]);
  // Outside the viewer's programs the rights for own logs count for nothing, even on a log of
  // one's own.
  expect(allowed(log, { ...own, inOwnPrograms: false })).toEqual([false, false]);
});

// The viewer holds the right to edit, so each refusal comes from the service's assignment or from
// the omission.
test('a log can be changed while its service is assigned and nothing was omitted', () => {
  const who = viewer(true, 'CARETRACKER_ASSIGN_PROGRAM_SERVICE_EDIT_PROVIDE_OWN');
  const charted = { careTrackerLog: [log] };
  expect(isServiceEditAllowed(someoneElse, entry(charted), log, who)).toBe(false);
  expect(isServiceEditAllowed(staffed(12), entry({ ...charted, omissionsLog: omitted }), log, who)).toBe(false);
});
