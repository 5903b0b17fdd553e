/** The programs a person works in, as a tree. */
import type { Id } from '../userInfo';

export interface ProgramTreeNode {
  id?: Id;
  label: string;
  data: {
    /** The program id that filters and requests send. */
    currentId: number;
    parentId?: number;
    programId?: number;
    hasResidents?: boolean;
    allowQrCodeAttendance?: boolean;
    [field: string]: unknown;
  };
  children?: ProgramTreeNode[] | null;
}

/** Stands for "no program chosen". */
export const NO_PROGRAM_NODE: ProgramTreeNode = {
  label: 'Select Program',
  data: { currentId: -1, hasResidents: false, parentId: -1, programId: -1 },
};

interface TreeRow {
  node: ProgramTreeNode;
  /** 0 for a root. */
  level: number;
}

/**
 * The rows of the unfolded tree, each program before those below it. A hidden program's children stay, on their level.
 * So do those of an entry without data, which no record could name.
 */
export const flattenTree = (
  tree: readonly ProgramTreeNode[] | null | undefined,
  isHidden: (node: ProgramTreeNode) => boolean = () => false,
  level = 0,
): TreeRow[] =>
  (tree ?? []).flatMap((node) => [
    ...(!node.data || isHidden(node) ? [] : [{ node, level }]),
    ...flattenTree(node.children, isHidden, level + 1),
  ]);

export interface SearchOptions {
  /** Whether programs below a match are searched as well. */
  intoMatches?: boolean;
  /** Brings what was found into an order of its own. */
  order?: (found: ProgramTreeNode[]) => ProgramTreeNode[];
}

/** The programs whose label contains the text, whatever its case. */
export function searchTree(
  tree: readonly ProgramTreeNode[] | null | undefined,
  text: string,
  { intoMatches = true, order = (found) => found }: SearchOptions = {},
): ProgramTreeNode[] {
  const wanted = text.trim().toLowerCase();
  const search = (nodes: readonly ProgramTreeNode[] | null | undefined): ProgramTreeNode[] =>
    (nodes ?? []).flatMap((node) => {
      const isMatch = Boolean(node.label?.toLowerCase().includes(wanted));
      return [...(isMatch ? [node] : []), ...(isMatch && !intoMatches ? [] : search(node.children))];
    });
  return order(search(tree));
}

/** The first entry with the id, in a list of its own; the empty list without one. A text is not a number here. */
export function findProgramById<Node extends { id?: Id; children?: Node[] | null }>(tree: unknown, id: Id): Node[] {
  if (!Array.isArray(tree)) return [];
  for (const node of tree as Node[]) {
    const found = node.id === id ? [node] : findProgramById<Node>(node.children, id);
    if (found.length) return found;
  }
  return [];
}
