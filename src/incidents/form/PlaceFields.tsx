/*
 * Asks for the place of an incident: department, program, another place in words, and the address.
 * It holds no state; what to show comes from the props, and each change goes back through the
 * callbacks gathered in "on". Picking a program first reports the node and then calls getAddress
 * with it, while the address field stays open for changes.
 */
import { StyleSheet } from 'react-native';
import type { ProgramTreeNode } from '../../core/programs/tree';
import { Checkbox, colors, LoadFailed, Text } from '../../core/ui';
import { AnswerField } from './AnswerField';
import { Incidentdepartmentscomponent, Incidentprogramcomponent } from './ProgramPickers';

interface Props {
  /** The form's state, which holds the programs. */
  parent: { locationsDataSource?: unknown[]; showLoaderOverall?: boolean };
  /** What a program is here: "Program", "Place of Incident". */
  caption?: string;
  record: { selectedLocation: ProgramTreeNode; otherLocation: string; address: string };
  /** Not every report names one. */
  department?: ProgramTreeNode;
  /**
   * Decides alone whether the other place is asked for; a text left in otherLocation doesn't open
   * the field.
   */
  isOther: boolean;
  /** The program field goes while another place is named. */
  eitherOr?: boolean;
  /** The programs could not be loaded; another place can be named all the same. */
  isLost: boolean;
  onRetry: () => void;
  onToggleOther: () => void;
  /**
   * Programs have a callback of their own with a fixed key.
   */
  onProgram: (key: 'selectedLocation', node: ProgramTreeNode) => void;
  getAddress: (node: ProgramTreeNode) => void;
  /**
   * Takes the rest, under the keys "departmentId", "otherLocation" and "address".
   */
  onChange: (key: string, value: unknown) => void;
}

/**
 * With eitherOr, ticking the box removes the program field and puts a star on the box. Without it
 * both stay, and a program and another place can be given together.
 */
export function PlaceFields({
  parent,
  caption = 'Program',
  record,
  department,
  isOther,
  eitherOr,
  isLost,
  ...on
}: Props) {
  // An empty list counts like a missing one: both pickers are left out instead of opening on
  // nothing. The box and the address don't depend on it, so a place can still be described.
  const hasPrograms = Boolean(parent.locationsDataSource?.length);
  return (
    <>
      {isLost && <LoadFailed text="The programs could not be loaded." onRetry={on.onRetry} />}
      {hasPrograms && department && (
        <Incidentdepartmentscomponent
          parent={parent}
          selected={department}
          fieldName="departmentId"
          string="Department"
          selectWorkingLocation={on.onChange}
        />
      )}
      {hasPrograms && !(eitherOr && isOther) && (
        <Incidentprogramcomponent
          parent={parent}
          selected={record.selectedLocation}
          fieldName="selectedLocation"
          string={caption}
          selectWorkingLocation={on.onProgram}
          getAddress={on.getAddress}
        />
      )}
      <Checkbox
        accessibilityLabel="Other Program"
        title={
          <>
            Other Program
            {eitherOr && isOther && <Text style={styles.star}>{'\u00a0*'}</Text>}
          </>
        }
        checked={isOther}
        onPress={on.onToggleOther}
      />
      {isOther && (
        <AnswerField
          placeholder="Other Location"
          limit={100}
          value={record.otherLocation}
          onChange={(text) => on.onChange('otherLocation', text)}
        />
      )}
      <AnswerField
        title="Address"
        placeholder="Enter Address"
        note="Add or modify address if required"
        multiline
        limit={500}
        value={record.address}
        onChange={(text) => on.onChange('address', text)}
      />
    </>
  );
}

const styles = StyleSheet.create({ star: { color: colors.required } });
