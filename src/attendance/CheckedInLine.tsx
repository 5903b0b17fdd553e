/*
 * Draws one checked-in person: tick box, name, details, compliance bar and the buttons to edit and
 * remove. It keeps no state of its own; ticks, typed values and the right to remove come in as
 * props, and each tap goes back to the owner with the row. The box and the rest of the line are
 * barred by different checks, isBlocked and isBelowMinimum.
 */
import { StyleSheet, View } from 'react-native';
import { isEmpty } from '../core/helpers';
import { tidyText } from '../core/names';
import { colors, FontSize, Icon, IconButton, Text, touchTarget, type } from '../core/ui';
import { ComplianceBar } from './ComplianceBar';
import { isBelowMinimum, isEditable } from './compliance';
import { PersonLine } from './PersonLine';
import type { AttendanceConfiguration, AttendanceResidentRow } from './types';
import type { Entered } from './windows';

interface Props {
  row: AttendanceResidentRow;
  /** What a tick takes along. It shows without one, too: a line that came with it would move the next person. */
  entered?: Entered;
  settings: AttendanceConfiguration['facilitySettings'];
  /** Too little of the day's care was given. */
  isBlocked: boolean;
  isTicked: boolean;
  /** Set: the check-in can be taken back, though not while others are ticked. */
  removeLabel?: string;
  /**
   * Counts ticks on other lines as well as this one. While it is true the delete button gives way
   * to an empty space.
   */
  isAnyTicked: boolean;
  onTick: (row: AttendanceResidentRow) => void;
  onEdit: (row: AttendanceResidentRow) => void;
  onRemove: (row: AttendanceResidentRow) => void;
}

/**
 * Being barred means that onPress is undefined. isBlocked takes it from the box and changes the
 * spoken label too, while isBelowMinimum takes it from the line. The edit button asks neither of
 * them directly, only isEditable.
 */
export function CheckedInLine(props: Props) {
  const { row, entered, settings, isBlocked, isTicked, removeLabel, isAnyTicked, onTick, onEdit, onRemove } = props;
  const tick = () => onTick(row);
  // Only null or undefined falls back to the row. An empty string that was typed stays, so the
  // row's old number does not come back in its place.
  const people = entered?.numberofPeople ?? row.numberOfPeople;
  return (
    <PersonLine
      name={row.name}
      imagePath={row.imagePath}
      box={{
        label: `${isBlocked ? 'cannot be Selected' : 'select'} ${row.name}`,
        isTicked,
        onPress: isBlocked ? undefined : tick,
      }}
      onPress={isBelowMinimum(row, settings) ? undefined : tick}
      actions={
        <>
          {isEditable(row, settings) && (
            <IconButton label={`Edit ${row.name}`} onPress={() => onEdit(row)}>
              <Icon name="edit" size={22} color={colors.accent} />
            </IconButton>
          )}
          {/* Its room stays: a wider name would take fewer lines, and the next tap meet another person. */}
          {removeLabel && isAnyTicked && <View style={styles.room} />}
          {removeLabel && !isAnyTicked && (
            <IconButton label={removeLabel} onPress={() => onRemove(row)}>
              <Icon name="delete" size={22} color={colors.danger} />
            </IconButton>
          )}
        </>
      }
      below={<ComplianceBar row={row} settings={settings} compliance={row.compliance} />}
    >
      <Line text={tidyText(row.fsTitle)} style={styles.stream} />
      <Line text={row.geoLocation?.title} />
      {!isEmpty(people) && <Line text={`${people} Number of people living`} />}
      <Line text={entered?.note} />
      {isBlocked && (
        <Text style={styles.warning}>
          {`Check out requires minimum compliance ${settings?.minimumComplianceForAttendance}`}
        </Text>
      )}
      <Line text={row.checkInTime} />
    </PersonLine>
  );
}

/**
 * Empty, null and undefined texts draw nothing, so the callers above can pass optional fields
 * without checking them.
 */
const Line = ({ text, style }: { text?: string | null; style?: object }) =>
  text ? (
    <Text numberOfLines={1} style={[styles.line, style]}>
      {text}
    </Text>
  ) : null;

const styles = StyleSheet.create({
  room: { width: touchTarget },
  line: { ...type.small, color: colors.textSoft },
  stream: { fontSize: FontSize(11) },
  warning: { ...type.small, color: colors.danger },
});
