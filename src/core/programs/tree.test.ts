/*
 * Checks the three ways of walking the program tree on one small sample: flattening, searching by
 * label and finding by id. The sample is three levels deep, with a match inside a match, so order,
 * levels and descent all show in the results.
 */
import { findProgramById, flattenTree, searchTree, type ProgramTreeNode } from './tree';

const node = (id: number, label: string, children?: ProgramTreeNode[]): ProgramTreeNode => ({
  id,
  label,
  data: { currentId: id },
  children,
});
const tree = [node(1, 'West', [node(2, 'West house', [node(3, 'Attic west')]), node(4, 'Barn')]), node(5, 'East')];
const labels = (nodes: ProgramTreeNode[]) => nodes.map(({ label }) => label);

test('every program stands before those below it', () => {
  expect(flattenTree(tree).map(({ node: { id }, level }) => [id, level])).toEqual([
    [1, 0],
    [2, 1],
    [3, 2],
    [4, 1],
    [5, 0],
  ]);
  // Hiding 2 removes only its own row; 3 below it stays in its place.
  expect(flattenTree(tree, ({ id }) => id === 2).map(({ node: { id } }) => id)).toEqual([1, 3, 4, 5]);
  expect(flattenTree(undefined)).toEqual([]);
  // The cast is needed because the type demands data. Such an entry gets no row, but its child
  // does.
  const bare = { id: 9, label: 'No data', children: [node(10, 'Below')] } as ProgramTreeNode;
  expect(flattenTree([bare]).map(({ node: { id } }) => id)).toEqual([10]);
});

test('a search goes below a match unless told not to', () => {
  expect(labels(searchTree(tree, ' WEST '))).toEqual(['West', 'West house', 'Attic west']);
  // The match on West ends the descent there, so West house and Attic west are not reached.
  expect(labels(searchTree(tree, 'west', { intoMatches: false }))).toEqual(['West']);
});

test('a program is found by its number, not by the text of it', () => {
  expect(labels(findProgramById<ProgramTreeNode>(tree, 3))).toEqual(['Attic west']);
  // The text "3" is not the number 3, and 403 is not an array; both end in an empty list.
  expect([findProgramById(tree, '3'), findProgramById(403, 3)]).toEqual([[], []]);
});
