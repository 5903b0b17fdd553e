/*
 * Runs the three lists through buildMentionItems and compares only type and id, which shows both
 * who is left out and the order.
 */
import { buildMentionItems } from './mentionItems';

const staff = [
  { id: 1, text: 'Ann Lee', role: 3, imagePath: null },
  { id: 2, text: 'Ben Fox', act: false },
];
const roles = [
  { id: 11, text: 'Nurse', isActive: true },
  { id: 12, text: 'Driver', isActive: false },
  { id: 13, text: 'Cook', isActive: true, isArchived: true },
];
const groups = [{ groupId: 7, groupName: 'Night', staffList: [1], facilityId: 4 }];
const ids = (...lists: Parameters<typeof buildMentionItems>) =>
  buildMentionItems(...lists).map(({ type, id }) => `${type} ${id}`);

// Ann has no act field and still counts, as only false excludes. Driver is inactive and Cook is
// archived, so Nurse is the one role left.
test('only those who can be reached are suggested, colleagues first', () => {
  expect(ids(staff, roles, groups, true)).toEqual(['staff 1', 'role 11', 'group 7']);
  expect(ids(staff, roles, groups)).toEqual(['staff 1']);
});

test('a list that failed to load suggests nobody', () => {
  // 403 and false are no arrays and give empty lists; undefined falls back to the default.
  expect(ids(403, undefined, false, true)).toEqual([]);
});
