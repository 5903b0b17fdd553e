/** Where it happened, out of the programs of the person who reports it. */
import { useState } from 'react';
import { ProgramSheet } from '../../core/programs/ProgramTree';
import type { ProgramTreeNode } from '../../core/programs/tree';
import { FieldRow } from '../../core/ui';
import { ReportField } from './ReportField';

interface Props<Key extends string> {
  /** The form's state, which holds the programs. */
  parent: { locationsDataSource?: unknown; showLoaderOverall?: boolean };
  selected?: ProgramTreeNode | null;
  /** The key of the form's record under which the choice is kept. */
  fieldName: Key;
  /** What is chosen here. */
  string: string;
  selectWorkingLocation: (fieldName: Key, node: ProgramTreeNode) => void;
}

interface Rules {
  required?: boolean;
  placeholder: string;
  isHidden?: (node: ProgramTreeNode) => boolean;
  canPick: (node: ProgramTreeNode) => boolean;
  onPicked?: (node: ProgramTreeNode) => void;
}

function TreeField<Key extends string>({
  parent,
  selected,
  fieldName,
  string,
  selectWorkingLocation,
  required,
  placeholder,
  onPicked,
  ...rules
}: Props<Key> & Rules) {
  const [isOpen, setOpen] = useState(false);
  const id = selected?.data?.currentId;
  const isChosen = Boolean(id) && id !== -1;
  return (
    <ReportField title={string} required={required}>
      <FieldRow
        label={string}
        text={isChosen ? selected!.label : `Select ${string}`}
        isPrompt={!isChosen}
        lines={0}
        onPress={() => setOpen(true)}
      />
      <ProgramSheet
        {...rules}
        open={isOpen}
        title={`Select ${string}`}
        tree={parent.locationsDataSource as ProgramTreeNode[] | undefined}
        loading={parent.showLoaderOverall}
        search={{ placeholder, intoMatches: false }}
        isMarked={({ data }) => isChosen && data?.currentId === id}
        onClose={() => setOpen(false)}
        onPick={(node) => {
          selectWorkingLocation(fieldName, node);
          onPicked?.(node);
        }}
      />
    </ReportField>
  );
}

const isPlace = ({ data }: ProgramTreeNode) => data?.currentId !== 0;

/** Only programs without others below them are places where something happens. */
export const Incidentprogramcomponent = <Key extends string>({
  getAddress,
  ...props
}: Props<Key> & { getAddress: (node: ProgramTreeNode) => void }) => (
  <TreeField
    {...props}
    required
    placeholder="Search Program"
    canPick={(node) => isPlace(node) && !node.children?.length}
    onPicked={getAddress}
  />
);

/** Programs of this type are houses and the like, no departments. */
const NO_DEPARTMENT_TYPE = 4;

export const Incidentdepartmentscomponent = <Key extends string>(props: Props<Key>) => (
  <TreeField
    {...props}
    placeholder="Search Department"
    isHidden={({ data }) => data?.typeId === NO_DEPARTMENT_TYPE}
    canPick={isPlace}
  />
);
