/** The fields of the clock-in forms in which a record is chosen from a list. */
import { StyleSheet, View } from 'react-native';
import { joinedName, tidyText } from '../core/names';
import { ProgramField } from '../core/programs/ProgramTree';
import type { ProgramTreeNode } from '../core/programs/tree';
import type { FundingStream } from '../core/types/agency';
import { colors, ListField, type ListFieldProps, type ListKind, radius, spacing, Text, type } from '../core/ui';
import type { IndividualOption, JobCodeRecord, TrainingCodeRecord, TrainingKind } from './types';

const jobCode: ListKind<JobCodeRecord> = {
  prompt: 'Select Job Code',
  searchPlaceholder: 'Search Job Code',
  idOf: ({ id }) => id,
  textsOf: ({ value, description }) => [value, description],
  // A code DSP described as Direct Support reads "DSP - (Direct Support)" once it is chosen.
  chosenText: ({ value, description }) => `${value} - (${description})`,
};
const individual: ListKind<IndividualOption> = {
  prompt: 'Pick a Individual',
  searchPlaceholder: 'Search Individual by First Name Or Last Name',
  idOf: ({ id }) => id,
  textsOf: ({ text }) => [text],
};
const fundingStream: ListKind<FundingStream> = {
  prompt: 'Select Funding Stream',
  title: 'Funding Stream',
  searchPlaceholder: 'Search Funding',
  idOf: ({ id }) => id,
  textsOf: ({ name }) => [tidyText(name)],
};

/**
 * What the three kinds of training share. It is spread first in each of them, so that a kind can
 * put its own function in place of `textsOf`.
 */
const training = {
  searchPlaceholder: 'Search Training Title',
  textsOf: ({ title }: TrainingCodeRecord): [string | undefined] => [title],
};
/**
 * The record type demands an entry for each training kind, so a new kind does not compile until it
 * is described here. `named` is the word that `TrainingTitle` puts into its sentence when there is
 * nothing to choose.
 */
const trainings: Record<TrainingKind, ListKind<TrainingCodeRecord> & { named: string }> = {
  'assigned-trainings': { ...training, prompt: 'Select Assigned Training', named: 'assigned', idOf: ({ id }) => id },
  'trainer-trainings': {
    ...training,
    prompt: 'Select Trainings',
    named: 'general',
    // The id differs by kind, and the record declares all three as optional. Whoever takes a
    // chosen id has to know the kind to tell what it identifies.
    idOf: ({ trainingId }) => trainingId,
  },
  inhouse: {
    ...training,
    prompt: 'Select In-House Training',
    named: 'in-house',
    idOf: ({ residentId }) => residentId,
    // Takes the place of the shared `textsOf`, because an in-house row is shown by the
    // individual's name, last name first, and not by a title.
    textsOf: ({ lastName, firstName }) => [joinedName([lastName, firstName], ', ')],
  },
};

/**
 * The note stands below the field whatever the list holds, also while it is loading or empty.
 */
export const JobCode = (props: ListFieldProps<JobCodeRecord>) => (
  <View style={styles.noted}>
    <ListField kind={jobCode} {...props} />
    <View style={styles.note}>
      <Text style={styles.noteText}>Note</Text>
      <Text style={styles.noteText}>Only Time based job codes are being displayed here.</Text>
    </View>
  </View>
);

/** Drawn only while there is somebody to choose. */
export const Individual = (props: ListFieldProps<IndividualOption>) =>
  props.list?.rows.length ? <ListField kind={individual} {...props} /> : null;

export const FundingStreamField = (props: ListFieldProps<FundingStream>) => (
  <ListField kind={fundingStream} {...props} />
);

/** Without trainings a text stands in the field's place, also while they are on their way. */
export function TrainingTitle({ type: wanted, ...props }: ListFieldProps<TrainingCodeRecord> & { type: TrainingKind }) {
  // The `type` prop is renamed on the way in, because `type` in this module is the set of text
  // styles used below.
  const kind = trainings[wanted];
  if (props.list?.rows.length) return <ListField kind={kind} {...props} />;
  return (
    <Text style={styles.none}>
      This user has no {kind.named} training. Please contact your supervisor or system administrator.
    </Text>
  );
}

interface ProgramProps extends ListFieldProps<ProgramTreeNode> {
  /** Programs without residents can be chosen, too. */
  isParentNodeEnable?: boolean;
}

/**
 * A list that is not there yet counts as loading, and one that failed is requested again when the
 * field is opened. Only a program whose `hasResidents` is exactly false is barred, so one without
 * that value can be picked; `isParentNodeEnable` lifts the bar altogether. The props set here
 * follow the spread and win over the caller's.
 */
export const LocationPrograms = ({ list, isParentNodeEnable, ...props }: ProgramProps) => (
  <ProgramField
    {...props}
    tree={list?.rows ?? []}
    loading={!list || list.status === 'loading'}
    search={{ intoMatches: false }}
    canPick={({ data }) => isParentNodeEnable === true || data.hasResidents !== false}
    sheetTitle="Select Program"
    onOpen={list?.status === 'failed' ? list.retry : undefined}
  />
);

const styles = StyleSheet.create({
  noted: { gap: spacing.sm },
  note: { padding: spacing.md, borderRadius: radius.md, backgroundColor: '#EEEDD2' },
  noteText: type.label,
  none: { ...type.body, padding: spacing.md, color: colors.textSoft },
});
