import type { ProgramTreeNode } from '../../core/programs/tree';

const keyOf = ({ label }: ProgramTreeNode) => (label ?? '').toLowerCase();
const byLabel = (a: ProgramTreeNode, b: ProgramTreeNode) => (keyOf(a) < keyOf(b) ? -1 : keyOf(a) > keyOf(b) ? 1 : 0);

/** By their names, whatever the case; so are those right below them, but none deeper down. */
export const sortLocationsAlphabetically = (tree: readonly ProgramTreeNode[] | null | undefined): ProgramTreeNode[] =>
  [...(tree ?? [])]
    .sort(byLabel)
    .map((node) => (node.children?.length ? { ...node, children: [...node.children].sort(byLabel) } : node));
