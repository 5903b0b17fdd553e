/** Where it happened, out of the programs of the person who reports it. */
import { ProgramField } from '../../core/programs/ProgramTree';
import type { ProgramTreeNode } from '../../core/programs/tree';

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

/** What both fields make of their settings. */
const fieldOf = <Key extends string>({ parent, selected, string, fieldName, selectWorkingLocation }: Props<Key>) => ({
  title: string,
  label: string,
  prompt: `Select ${string}`,
  sheetTitle: `Select ${string}`,
  lines: 0,
  chosen: selected,
  tree: parent.locationsDataSource as ProgramTreeNode[] | undefined,
  loading: parent.showLoaderOverall,
  onPick: (node: ProgramTreeNode) => selectWorkingLocation(fieldName, node),
});

const isPlace = ({ data }: ProgramTreeNode) => data.currentId !== 0;

/** Only programs without others below them are places where something happens. */
export function Incidentprogramcomponent<Key extends string>({
  getAddress,
  ...props
}: Props<Key> & { getAddress: (node: ProgramTreeNode) => void }) {
  const field = fieldOf(props);
  return (
    <ProgramField
      {...field}
      required="*"
      search={{ intoMatches: false }}
      canPick={(node) => isPlace(node) && !node.children?.length}
      onPick={(node) => {
        field.onPick(node);
        getAddress(node);
      }}
    />
  );
}

/** Programs of this type are houses and the like, no departments. */
const NO_DEPARTMENT_TYPE = 4;

export const Incidentdepartmentscomponent = <Key extends string>(props: Props<Key>) => (
  <ProgramField
    {...fieldOf(props)}
    search={{ placeholder: 'Search Department', intoMatches: false }}
    isHidden={({ data }) => data.typeId === NO_DEPARTMENT_TYPE}
    canPick={isPlace}
  />
);
