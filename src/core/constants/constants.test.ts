/*
 * Pins the module list and the id tables to fixed counts, order and values, and checks that the
 * two case management helpers give opposite answers.
 */
import { APP, Constants, hideForCaseManagement, MODULES, showMyWorkV2 } from '.';

test('the module list keeps its order and the names that share an id', () => {
  const names = MODULES.map(([name]) => name);
  expect(new Set(names).size).toBe(493);
  expect(new Set(MODULES.map(([, id]) => id)).size).toBe(471);
  // The 22 entries with id 900 account for 21 of the 22 ids fewer than names, so at least one
  // other id is shared too.
  expect(MODULES.filter(([, id]) => id === 900)).toHaveLength(22);
  expect([names[0], names[2], names.at(-1)]).toEqual(['JSON', 'ATTENDANCE', 'OCL_ATTACHMENTS']);
});

test('a form keeps its own id beside the module of the same name', () => {
  expect([Constants.SNAPSHOT, APP.SNAPSHOT]).toEqual([22, 900]);
  expect([Constants.RESIDENT_ASSESSMENT_TOOL, Constants.CUSTSIGNFORMS.RESIDENT_ASSESSMENT_TOOL]).toEqual([1, 1014]);
});

test.each([
  [{ alfId: '438' }, true],
  [{ alfId: 355 }, true],
  [{ alfId: 12 }, false],
  [{}, false],
  [undefined, false],
])('case management for %j: %s', (profile, isCaseManagement) => {
  expect(showMyWorkV2(profile)).toBe(isCaseManagement);
  expect(hideForCaseManagement(profile)).toBe(!isCaseManagement);
});
