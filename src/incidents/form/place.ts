/** Where it happened: one of the person's programs, or another place by name. */
import { NO_PROGRAM_NODE, type ProgramTreeNode } from '../../core/programs/tree';

interface Place {
  selectedLocation: ProgramTreeNode;
  otherLocation: string;
  address: string;
}

/** "Other Program" was ticked or unticked: the address belonged to what stood there before. */
export const withoutProgram = <T extends Place>(record: T): T => ({
  ...record,
  address: '',
  selectedLocation: NO_PROGRAM_NODE,
});

export const withProgram = <T extends Place>(record: T, selectedLocation: ProgramTreeNode): T => ({
  ...record,
  otherLocation: '',
  selectedLocation,
});

export const placeProblem = (isOther: boolean, { otherLocation, selectedLocation }: Place): string | undefined => {
  if (isOther) return otherLocation ? undefined : 'Please mention Other Program';
  return selectedLocation.data.currentId === -1 ? 'Please select Program' : undefined;
};
