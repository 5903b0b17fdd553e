/*
 * Offers the program tree in a sheet, marks the selected program and hands a pick to the caller,
 * who also decides whether the sheet is open.
 */
import { ProgramSheet } from '../core/programs/ProgramTree';
import type { ProgramTreeNode } from '../core/programs/tree';
import { isChoosable } from './filters';

interface Props {
  open: boolean;
  tree?: ProgramTreeNode[];
  loading: boolean;
  /** Set when the tree could not be loaded. */
  onRetry?: () => void;
  selectedProgram?: ProgramTreeNode;
  /** The caller closes the sheet. */
  onSelectedProgram: (program: ProgramTreeNode) => void;
  onClose: () => void;
}

/**
 * The test for undefined matters while nothing is selected: a node without an id would otherwise
 * equal the missing selection and be marked.
 */
export const ProgramFilter = ({ tree, selectedProgram, onSelectedProgram, ...sheet }: Props) => (
  <ProgramSheet
    {...sheet}
    tree={tree}
    keepOpen
    search={{}}
    canPick={isChoosable}
    isMarked={({ id }) => id !== undefined && id === selectedProgram?.id}
    onPick={onSelectedProgram}
  />
);
