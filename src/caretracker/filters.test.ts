/*
 * Checks that stored filters of any shape are filled up to a full record, and that the agency
 * setting yields an assignee only for a known id.
 */
import { defaultAssignee, noFilters, restoreFilters } from './filters';

const program = { label: 'Maple House', data: { currentId: 7 } };
const toMe = { id: 1, title: 'Assigned to Me' };

test.each([
  ['nothing stored', false, {}],
  ['a search that was reset', [], {}],
  ['only an assignee', { selectedAssignedto: toMe }, { selectedAssignedto: toMe }],
  ['empty fields', { selectedLocation: program, selectedIndividual: {} }, { selectedLocation: program }],
])('filters after %s', (_case, stored, chosen) => {
  expect(restoreFilters(stored, 'Person')).toEqual({ ...noFilters('Person'), ...chosen });
});

// The match is strict, so the string '1' finds nobody although 1 does.
test.each([
  [1, toMe],
  ['1', undefined],
  [0, undefined],
  [4, undefined],
  [undefined, undefined],
])('the agency setting %j as an assignee', (assignedTo, assignee) => {
  expect(defaultAssignee(assignedTo)).toEqual(assignee);
});
