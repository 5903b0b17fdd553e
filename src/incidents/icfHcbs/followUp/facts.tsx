/** What the details of all sections are made of. */
import { StyleSheet, View } from 'react-native';
import { isEmpty } from '../../../core/helpers';
import { colors, Fact, Icon, type IconName, spacing, Text, type } from '../../../core/ui';
import { LongText } from '../../review/LongText';
import { getStaffBySingleID } from '../../reportLists';
import type { IowaReportNotification } from '../detail';
import { dayText, type Text as Stored, timeText } from './answers';

/**
 * The text is a plain string, so a caller has to write out dates and times before they come here.
 */
export const IconText = ({ icon, children }: { icon: IconName; children: string }) => (
  <View style={styles.line}>
    <Icon name={icon} size={20} color={colors.accent} />
    <Text style={styles.text}>{children}</Text>
  </View>
);

interface DayAndTimeProps {
  date: Stored;
  time: Stored;
  /**
   * Writes the time, as "09:05 AM" unless a section brings its own form. It must return '' for a
   * time that is not there, since that is what hides the icon.
   */
  write?: (time: Stored) => string;
}
/** The day and the time, each only if there is one. */
export const DayAndTime = ({ date, time, write = timeText }: DayAndTimeProps) =>
  !dayText(date) && !write(time) ? null : (
    <View style={styles.row}>
      {dayText(date) !== '' && <IconText icon="calendar-today">{dayText(date)}</IconText>}
      {write(time) !== '' && <IconText icon="access-time">{write(time)}</IconText>}
    </View>
  );

interface NotificationFactProps {
  title: string;
  /**
   * Without an entry the title still stands, with nothing below it.
   */
  entry?: IowaReportNotification;
  /** Turns the entry's id into a name. */
  staff?: { id: number; text: string }[];
}
/** Who was told, and when. */
export function NotificationFact({ title, entry, staff }: NotificationFactProps) {
  // Worked out on each draw, so the name appears once the staff have been loaded. Without an id,
  // or with one that is not in the list, the date and time are shown alone.
  const name = entry?.staffId ? getStaffBySingleID(entry.staffId, staff)?.text : undefined;
  return (
    <Fact title={title}>
      {name && <Text style={type.body}>{name}</Text>}
      <DayAndTime date={entry?.notificationDate} time={entry?.notificationTime} />
    </Fact>
  );
}

interface LongFactProps {
  title: string;
  /** Over the whole text, where it has another one. */
  sheetTitle?: string;
  children: Stored;
}
/**
 * An empty text leaves the title standing alone, so that the reader sees the question was not
 * answered.
 */
export const LongFact = ({ title, sheetTitle = title, children }: LongFactProps) => (
  <Fact title={title}>{!isEmpty(children) && <LongText title={sheetTitle} text={String(children)} />}</Fact>
);

/**
 * The day and the time wrap onto two lines where the width runs out, and a long text shrinks
 * beside its icon.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.xl, rowGap: spacing.sm },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  text: { ...type.body, flexShrink: 1 },
});
