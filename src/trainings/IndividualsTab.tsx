/*
 * Lists residents with their share of finished trainings and lets the person narrow the list to
 * one program. The only state here is whether the sheet with the program tree is open. A choice
 * goes out through reloadTrainingResidentsApi, and both the chosen program and the new rows come
 * back as props.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProgramTree } from '../core/programs/ProgramTree';
import type { ProgramTreeNode } from '../core/programs/tree';
import { Button, FieldRow, layout, Loader, LoadFailed, PagedList, Sheet, spacing } from '../core/ui';
import type { Id } from '../core/userInfo';
import { CardIndividual } from './CardIndividual';
import { shareDone } from './trainingList';
import type { ResidentTrainingRow } from './types';

/**
 * Stands for no filter at all. The field shows its label as a prompt only when selectedLocation is
 * this very object, so it has to be passed on as it is; a copy with the same values would look
 * like a chosen program.
 */
export const EVERY_PROGRAM: ProgramTreeNode = {
  id: 0,
  label: 'Filter By Program',
  data: { currentId: 0, parentId: 0, programId: 0, hasResidents: true },
};

interface Props {
  /** The tree, that it is on its way, or the way to ask again for one that did not come. */
  programs: { tree?: readonly ProgramTreeNode[]; loading?: boolean; onRetry?: () => void };
  selectedLocation: ProgramTreeNode;
  /** One row for each person; missing when they could not be loaded. */
  trainingResidents?: ResidentTrainingRow[];
  /**
   * The rows each share is worked out from, while the list itself is drawn from trainingResidents.
   * When missing, an empty list takes its place.
   */
  trainingResidentsSource?: ResidentTrainingRow[];
  showLoaderOverallResident?: boolean;
  staffId?: Id;
  reloadTrainingResidentsApi: (programIds: Id, program: ProgramTreeNode) => void;
  goToIndividualTrainings: (residentId: Id, imagePath: unknown, name: string) => void;
  onRetry: () => void;
}

/** The people for whom something has to be learnt, by program. */
export function IndividualsTab(props: Props) {
  const { programs, selectedLocation, trainingResidents: people, trainingResidentsSource } = props;
  const [isOpen, setOpen] = useState(false);
  // Reset and pick both come through here, so the sheet closes either way before the new list is
  // asked for. The node goes along with the id because its label has to come back as
  // selectedLocation.
  const choose = (programIds: Id, program: ProgramTreeNode) => {
    setOpen(false);
    props.reloadTrainingResidentsApi(programIds, program);
  };
  // shareDone runs for each row drawn, over the whole source. A share can thus change while the
  // people stay the same, so the source is also given as drawnFrom. In the tree, a node without
  // data or without the hasResidents flag can't be picked, as only a real true passes.
  return (
    <>
      <View style={styles.program}>
        <FieldRow
          label="Program"
          text={selectedLocation.label}
          isPrompt={selectedLocation === EVERY_PROGRAM}
          onPress={() => setOpen(true)}
        />
      </View>
      <PagedList
        rows={people}
        keyOf={({ residentId }) => String(residentId)}
        renderRow={(person) => (
          <CardIndividual
            resInfo={person}
            share={shareDone(trainingResidentsSource ?? [], props.staffId, person.residentId)}
            goToIndividualTrainings={props.goToIndividualTrainings}
          />
        )}
        drawnFrom={trainingResidentsSource}
        loading={props.showLoaderOverallResident}
        empty={{ icon: 'warning', text: 'No Individual Found', isKnown: people !== undefined, onRetry: props.onRetry }}
      />
      <Sheet open={isOpen} title="Programs" height="half" onClose={() => setOpen(false)}>
        <Button
          type="clear"
          title="Reset Filter"
          onPress={() => choose('', EVERY_PROGRAM)}
          containerStyle={styles.reset}
        />
        {programs.loading && <Loader />}
        {programs.onRetry && <LoadFailed text="The programs could not be loaded." onRetry={programs.onRetry} />}
        {Boolean(programs.tree?.length) && (
          <ProgramTree
            tree={programs.tree}
            canPick={({ data }) => data?.hasResidents === true}
            isMarked={({ id }) => id === selectedLocation.id}
            onPick={(program) => choose(program.id ?? '', program)}
          />
        )}
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  program: { ...layout.column, padding: spacing.lg, paddingBottom: spacing.xs },
  reset: { alignSelf: 'flex-end' },
});
