/*
 * Shows one class in a sheet, its days on top and a block for each part below, with a button to
 * register. SessionDays also draws the cards in the list of classes, so the days read the same in
 * both places. Nothing is kept here: the parent opens the sheet by passing a session, and closing,
 * retrying and registering are handed back to it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { dateText, formatDayDateTimeToString } from '../core/datetime';
import { isEmpty } from '../core/helpers';
import { Button, colors, Icon, Loader, LoadFailed, Sheet, spacing, Text, type } from '../core/ui';
import type { ClassSession, SessionPart } from './types';

/** When a class meets, and for how many it has room. */
export const SessionDays = ({ session }: { session: ClassSession }) => (
  <>
    {session.daysDates
      .filter(({ sessionPartDate }) => dateText(sessionPartDate))
      .map(({ sessionPartDate, duration, durationType }, index) => (
        <Text key={index} style={type.body}>
          {formatDayDateTimeToString(sessionPartDate, duration, durationType)}
        </Text>
      ))}
    <Text style={styles.soft}>{`Trainees Allowed: ${session.maximumTrainees ?? 0}`}</Text>
  </>
);

interface Props {
  /**
   * The sheet is open exactly while this is set.
   */
  session?: ClassSession;
  /** Missing when they could not be loaded. */
  parts?: SessionPart[];
  /**
   * Looked at before parts, so parts of a class opened earlier are not drawn while new ones load.
   * Once loading is over, missing parts offer the retry, and an empty array counts as loaded and
   * draws no block.
   */
  isLoading?: boolean;
  /** It isn't known yet how the last registration ended. */
  isWaiting: boolean;
  onRetry: () => void;
  onClose: () => void;
  /**
   * Gets the class on the sheet; a press while there is none does nothing.
   */
  onRegister: (session: ClassSession) => void;
}

/** One class: its days, where each takes place and who teaches, and joining it. */
export function SessionSheet({ session, parts, isLoading, isWaiting, onRetry, onClose, onRegister }: Props) {
  // The title falls back to "Class" when dateText gives an empty text for the session's date.
  return (
    <Sheet
      open={session !== undefined}
      title={dateText(session?.sessionPartDate) || 'Class'}
      height={500}
      handle
      onClose={onClose}
      action={
        <View style={styles.actions}>
          <Button type="clear" title="Close" onPress={onClose} />
          <Button
            title="Register"
            loading={isWaiting}
            icon={<Icon name="menu-book" size={20} color={colors.onAccent} />}
            onPress={() => session && onRegister(session)}
          />
        </View>
      }
    >
      <View style={styles.days}>{session && <SessionDays session={session} />}</View>
      {isLoading ? (
        <Loader />
      ) : !parts ? (
        <LoadFailed text="The days of the class could not be loaded." onRetry={onRetry} />
      ) : (
        <ScrollView contentContainerStyle={styles.parts}>
          {parts.map((part, index) => (
            <Part key={index} part={part} />
          ))}
        </ScrollView>
      )}
    </Sheet>
  );
}

/**
 * Place, trainer and duration are left out one by one when empty, so a part that has just a date
 * takes a single line.
 */
function Part({ part }: { part: SessionPart }) {
  // A durationType of 1 reads as minutes and any other value, a missing one included, as hours: a
  // duration of 90 with type 1 is written "90 Minutes", one of 3 with type 2 "3 Hours".
  const { sessionPartDate, locationName, systemTrainerName, duration, durationType } = part;
  return (
    <View style={styles.part}>
      <Text style={type.bodyStrong}>{dateText(sessionPartDate)}</Text>
      {!isEmpty(locationName) && <Text style={type.body}>{`Location: ${locationName}`}</Text>}
      {!isEmpty(systemTrainerName) && <Text style={type.body}>{`Trainer: ${systemTrainerName}`}</Text>}
      {!isEmpty(duration) && (
        <Text style={type.body}>{`Duration: ${duration} ${durationType === 1 ? 'Minutes' : 'Hours'}`}</Text>
      )}
    </View>
  );
}

/**
 * Wrapping lets Register move below Close where the two don't fit side by side.
 */
const styles = StyleSheet.create({
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', marginRight: spacing.sm },
  soft: { ...type.small, color: colors.textSoft },
  days: { gap: spacing.xs, padding: spacing.lg, backgroundColor: colors.background },
  parts: { paddingHorizontal: spacing.lg },
  part: { gap: spacing.xs, paddingVertical: spacing.md, borderBottomWidth: 1, borderColor: colors.border },
});
