/*
 * Draws a card that names the person, the service, its schedule, the day and the funding streams.
 * It only shows what the props hold and offers nothing to press. The wording of the schedule is
 * left to `chartingScheduleText`; the component adds an icon when an ad hoc entry is due by a
 * time. Parts without data are left blank or, for the funding streams, dropped together with their
 * caption.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SCHEDULE } from '../../../core/constants';
import type { ServiceDetail, ServiceScheduleEntry } from '../../../core/types/careTracker';
import { colors, Icon, radius, spacing, Text, type } from '../../../core/ui';
import { chartingScheduleText } from '../../scheduleText';

/**
 * The schedule may be missing: the caption "Schedule" then stays, with no text beside it.
 */
interface ServiceSummaryProps {
  service: ServiceDetail;
  schedule?: ServiceScheduleEntry;
  /** The day chosen on the lists. */
  date: string;
  name: string;
}

/** What is being charted, and for when: the first thing to check before writing. */
export const ServiceSummary = memo(function ServiceSummary({ service, schedule, date, name }: ServiceSummaryProps) {
  // The type goes through Number, so an id held as text matches too. Without a schedule that gives
  // NaN, the comparison fails and the chain stops there, which is why `schedule.isDueBy` at the
  // end can do without a question mark.
  const isDueAt = Number(schedule?.schTypeId) === SCHEDULE.AD_HOC && schedule?.adhocDate && schedule.isDueBy;
  // `accessible` joins caption and title into one element, read out as a single label. The funding
  // streams are keyed by index, which is enough for texts that are only shown and hold no state.
  return (
    <View style={styles.card}>
      <Text style={styles.name}>{name}</Text>
      <View accessible accessibilityLabel={`${service.title} Service Name`}>
        <Text style={styles.label}>Service Name</Text>
        <Text style={type.heading}>{service.title}</Text>
      </View>
      <View style={styles.when}>
        <Line title="Schedule">
          {isDueAt && <Icon name="access-time" size={18} color={colors.textSoft} />}
          <Text style={styles.value}>{schedule && chartingScheduleText(schedule)}</Text>
        </Line>
        <Line title="Date">
          <Icon name="calendar-today" size={18} color={colors.textSoft} />
          <Text style={styles.value}>{date}</Text>
        </Line>
      </View>
      {service.serviceFundingStreams?.length > 0 && (
        <View>
          <Text style={styles.label}>Funding Stream(s)</Text>
          {service.serviceFundingStreams.map(({ fStream_Title }, index) => (
            <Text key={index} style={type.body}>
              {fStream_Title}
            </Text>
          ))}
        </View>
      )}
    </View>
  );
});

/**
 * A caption above a row of content; the schedule and the date both use it, so they line up alike.
 */
const Line = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.line}>
    <Text style={styles.label}>{title}</Text>
    <View style={styles.row}>{children}</View>
  </View>
);

/**
 * Each line starts from a width of 130 and grows, so schedule and date share the row while two of
 * them and the gap fit, and wrap below each other on a narrower card. The minimum height of `name`
 * keeps its line while the name is still empty, so the card doesn't jump.
 */
const styles = StyleSheet.create({
  card: {
    gap: spacing.md,
    padding: spacing.lg,
    borderRadius: radius.lg,
    backgroundColor: colors.accentSoft,
  },
  name: { ...type.bodyStrong, minHeight: 22, color: colors.accentPressed },
  label: { ...type.small, color: colors.textSoft },
  when: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  line: { flexGrow: 1, flexBasis: 130 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  value: { ...type.bodyStrong, flexShrink: 1 },
});
