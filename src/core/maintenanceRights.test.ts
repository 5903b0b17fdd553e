/*
 * Checks both decisions on maintenance requests with tables of cases, using the real Constants so
 * that module ids, kinds and role numbers match those the code compares. Each row passes rights
 * built by one helper, which grants edit flags only. The first table covers single actions, the
 * second who may mark a request done.
 */
import { Constants } from './constants';
import { havePermission, showMarkDone } from './maintenanceRights';

const { APP } = Constants;
/**
 * With no ids this gives rights that have loaded but hold nothing, which differs from
 * permissionsPassed being false.
 */
const rights = (...edits: number[]) => ({
  permissionsPassed: true,
  permArrInfo: Object.fromEntries(edits.map((id) => [id, { edit: true }])),
});
const changer = rights(APP.MAINTENANCE_REQUEST_CHANGE_STATUS);

// Action 6 is STEP.reject, which enters the map only with canReject; left out here, it counts as
// unknown. The '0' given as text must work like 0, since the action goes through Number first.
test.each([
  ['assigning needs its own right only', 2, 'edit', rights(APP.MAINTENANCE_REQUEST_ASSIGN), true],
  ['approving needs two', 0, 'edit', rights(APP.MAINTENANCE_REQUEST_APPROVE), false],
  [
    'approving with both',
    '0',
    'edit',
    rights(APP.MAINTENANCE_REQUEST_APPROVE, APP.MAINTENANCE_REQUEST_CHANGE_STATUS),
    true,
  ],
  ['seeing is another kind', 2, 'view', rights(APP.MAINTENANCE_REQUEST_ASSIGN), false],
  ['an unknown action', 6, 'edit', changer, false],
  ['rights not loaded', 2, 'edit', { ...rights(APP.MAINTENANCE_REQUEST_ASSIGN), permissionsPassed: false }, false],
])('%s', (_, action, mode, held, expected) => {
  expect(havePermission(action, mode, held, Constants)).toBe(expected);
});

// The first assignee decides what is compared. With userId 6 it is people, so the matching roleId
// 3 doesn't help; with userId 0 it is roles, and 3 matches 3.
test.each([
  ['the assignee', [{ userId: 5 }], changer, { loginId: 5, roleId: 3 }, true],
  ['somebody else', [{ userId: 6, roleId: 3 }], changer, { loginId: 5, roleId: 3 }, false],
  ['the role', [{ userId: 0, roleId: 3 }], changer, { loginId: 5, roleId: 3 }, true],
  ['without the right', [{ userId: 5 }], rights(), { loginId: 5, roleId: 3 }, false],
  ['an owner needs no right', [{ userId: 5 }], rights(), { loginId: 5, roleId: 2 }, true],
  ['an owner who is not assigned', [{ userId: 6 }], rights(), { loginId: 5, roleId: 2 }, false],
  ['nobody assigned', [], changer, { loginId: 5, roleId: 3 }, false],
])('marking done: %s', (_, assignees, held, profile, expected) => {
  expect(showMarkDone(assignees, held, Constants, profile)).toBe(expected);
});
