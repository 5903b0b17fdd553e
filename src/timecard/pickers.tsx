/** The fields of the clock-in forms in which a record is chosen from a list. */
import { StyleSheet, View } from 'react-native';
import { sameId } from '../core/helpers';
import { joinedName, tidyText } from '../core/names';
import { ProgramField } from '../core/programs/ProgramTree';
import type { ProgramTreeNode } from '../core/programs/tree';
import type { FundingStream } from '../core/types/agency';
import { colors, IconFontAwesome, PickerField, radius, spacing, Text, type } from '../core/ui';
import type { IndividualOption, JobCodeRecord, TrainingCodeRecord, TrainingKind } from './types';

/** A list on its way, loaded, or not to be had. */
export interface LoadedList<Row> {
  status: 'loading' | 'ready' | 'failed';
  rows: readonly Row[];
  /** Asks again for what could not be had. */
  retry?: () => void;
}

const NO_LIST: LoadedList<never> = { status: 'loading', rows: [] };

interface Picker<Row> {
  prompt: string;
  /** When it is not the prompt. */
  title?: string;
  searchPlaceholder: string;
  idOf: (row: Row) => number | undefined;
  /** What is shown and searched. */
  textsOf: (row: Row) => [text: string | undefined, note?: string];
  /** The choice as the field shows it, when it is not the row's text. */
  chosenText?: (row: Row) => string;
}

const jobCode: Picker<JobCodeRecord> = {
  prompt: 'Select Job Code',
  searchPlaceholder: 'Search Job Code',
  idOf: ({ id }) => id,
  textsOf: ({ value, description }) => [value, description],
  chosenText: ({ value, description }) => `${value} - (${description})`,
};
const individual: Picker<IndividualOption> = {
  prompt: 'Pick a Individual',
  searchPlaceholder: 'Search Individual by First Name Or Last Name',
  idOf: ({ id }) => id,
  textsOf: ({ text }) => [text],
};
const fundingStream: Picker<FundingStream> = {
  prompt: 'Select Funding Stream',
  title: 'Funding Stream',
  searchPlaceholder: 'Search Funding',
  idOf: ({ id }) => id,
  textsOf: ({ name }) => [tidyText(name)],
};

const training = {
  searchPlaceholder: 'Search Training Title',
  textsOf: ({ title }: TrainingCodeRecord): [string | undefined] => [title],
};
const trainings: Record<TrainingKind, Picker<TrainingCodeRecord> & { kind: string }> = {
  'assigned-trainings': { ...training, prompt: 'Select Assigned Training', kind: 'assigned', idOf: ({ id }) => id },
  'trainer-trainings': {
    ...training,
    prompt: 'Select Trainings',
    kind: 'general',
    idOf: ({ trainingId }) => trainingId,
  },
  inhouse: {
    ...training,
    prompt: 'Select In-House Training',
    kind: 'in-house',
    idOf: ({ residentId }) => residentId,
    textsOf: ({ lastName, firstName }) => [joinedName([lastName, firstName], ', ')],
  },
};

interface FieldProps<Row> {
  list?: LoadedList<Row>;
  chosen?: Row;
  /** It was looked for and not there. */
  isMissing?: boolean;
  onPick: (row: Row) => void;
}

const holds = (text: string | undefined, wanted: string) => Boolean(text?.toLowerCase().includes(wanted));

function ListField<Row>({
  picker,
  list = NO_LIST,
  chosen,
  isMissing,
  onPick,
}: FieldProps<Row> & { picker: Picker<Row> }) {
  const { prompt, title = prompt, searchPlaceholder, idOf, textsOf, chosenText } = picker;
  const isChosen = (row: Row) => chosen !== undefined && sameId(idOf(row), idOf(chosen));
  const labelOf = (row: Row) => textsOf(row)[0] ?? '';
  return (
    <PickerField
      items={list.rows}
      loading={list.status === 'loading'}
      keyOf={(row, index) => `${idOf(row)} ${index}`}
      labelOf={labelOf}
      noteOf={(row) => textsOf(row)[1]}
      text={chosen ? (chosenText ?? labelOf)(chosen) : prompt}
      isPrompt={!chosen}
      title={title}
      search={(rows, text) => {
        const wanted = text.trim().toLowerCase();
        return wanted ? rows.filter((row) => textsOf(row).some((one) => holds(one, wanted))) : rows;
      }}
      searchOnSubmit
      searchPlaceholder={searchPlaceholder}
      emptyText="No Record Found"
      isSelected={isChosen}
      selectedFirst
      rowMark={(row) => (
        <IconFontAwesome
          name={isChosen(row) ? 'dot-circle-o' : 'circle-o'}
          size={22}
          color={isChosen(row) ? colors.accent : colors.textFaint}
        />
      )}
      onOpen={list.retry}
      required={isMissing && !(chosen && Number(idOf(chosen)) > 0)}
      onPick={(row) => onPick(list.rows.find((one) => idOf(one) === idOf(row)) ?? row)}
    />
  );
}

export const JobCode = (props: FieldProps<JobCodeRecord>) => (
  <View style={styles.noted}>
    <ListField picker={jobCode} {...props} />
    <View style={styles.note}>
      <Text style={styles.noteText}>Note</Text>
      <Text style={styles.noteText}>Only Time based job codes are being displayed here.</Text>
    </View>
  </View>
);

/** Drawn only while there is somebody to choose. */
export const Individual = (props: FieldProps<IndividualOption>) =>
  props.list?.rows.length ? <ListField picker={individual} {...props} /> : null;

export const FundingStreamField = (props: FieldProps<FundingStream>) => <ListField picker={fundingStream} {...props} />;

/** Without trainings a text stands in the field's place, also while they are on their way. */
export function TrainingTitle({ type: wanted, ...props }: FieldProps<TrainingCodeRecord> & { type: TrainingKind }) {
  const picker = trainings[wanted];
  if (props.list?.rows.length) return <ListField picker={picker} {...props} />;
  return (
    <Text style={styles.none}>
      This user has no {picker.kind} training. Please contact your supervisor or system administrator.
    </Text>
  );
}

interface ProgramProps extends FieldProps<ProgramTreeNode> {
  /** Programs without residents can be chosen, too. */
  isParentNodeEnable?: boolean;
}

export const LocationPrograms = ({ list = NO_LIST, isParentNodeEnable, ...props }: ProgramProps) => (
  <ProgramField
    {...props}
    tree={list.rows}
    loading={list.status === 'loading'}
    search={{ intoMatches: false }}
    canPick={({ data }) => isParentNodeEnable === true || data.hasResidents !== false}
    sheetTitle="Select Program"
    onOpen={list.retry}
  />
);

const styles = StyleSheet.create({
  noted: { gap: spacing.sm },
  note: { padding: spacing.md, borderRadius: radius.md, backgroundColor: '#EEEDD2' },
  noteText: type.label,
  none: { ...type.body, padding: spacing.md, color: colors.textSoft },
});
