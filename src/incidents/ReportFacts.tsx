/** What is known of a report without opening it. Card, sheet and detail are made of these. */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, fonts, palette, radius, spacing, Text, type } from '../core/ui';
import { transformString } from './helpers';
import { getStatusName, incidentDate, stageColor, statusColor } from './reportStatus';
import type { IRListRow } from './types';

/**
 * The date comes in as finished text and is shown unchanged. The mark is added only for a private
 * report, so otherwise the date stands alone in its line.
 */
export const DateAndPrivacy = ({ date, isPrivate }: { date: string; isPrivate: boolean }) => (
  <View style={styles.line}>
    <Text style={styles.soft}>{date}</Text>
    {isPrivate && <Text style={styles.private}>Private</Text>}
  </View>
);
/**
 * Asks for just the two fields it reads, so anything that carries them will do, not only a full
 * list row. The raw date is turned into text here, because DateAndPrivacy does no formatting.
 */
export const IncidentDate = ({ report }: { report: Pick<IRListRow, 'irDate' | 'isPrivate'> }) => (
  <DateAndPrivacy date={incidentDate(report.irDate)} isPrivate={report.isPrivate} />
);

/** Nothing where the agency has no word for it. */
export function ClassificationBadge({ text, isIndiana }: { text?: string | null; isIndiana?: boolean }) {
  // The wording depends on isIndiana as well as on the text, so the raw classification is not fit
  // to be shown directly. An empty label gives null instead of an empty Text, which would still
  // take up its place in the layout.
  const label = transformString(text, isIndiana);
  return label ? <Text style={styles.badge}>{label}</Text> : null;
}

/**
 * Each raw value is used twice, once for the colour of the dot and once for the words, so the two
 * can't disagree. A reportStage of 2 reads "Step 2 of 5". The 5 is fixed text and has to be
 * changed by hand if the number of stages changes.
 */
export const StepAndStatus = ({ report }: { report: Pick<IRListRow, 'reportStage' | 'reportStatus'> }) => (
  <View style={[styles.line, styles.wide]}>
    <Marked color={stageColor(report.reportStage)}>{`Step ${report.reportStage} of 5`}</Marked>
    <Marked color={statusColor(report.reportStatus)}>{getStatusName(report.reportStatus)}</Marked>
  </View>
);
/** How far it has come, behind a dot in the stage's colour. */
export const Marked = ({ color, children }: { color: string; children: ReactNode }) => (
  <View style={styles.line}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text style={styles.soft}>{children}</Text>
  </View>
);

/** Each group with its types behind it. */
export const IncidentTypes = ({ groups }: { groups: IRListRow['irType'] | undefined }) =>
  groups?.length ? (
    <View style={styles.types}>
      {groups.flatMap(({ group, types }, at) => [
        <Text key={at} style={[styles.type, styles.group]}>
          {group}
        </Text>,
        ...(types ?? []).map((one, index) => (
          <Text key={`${at} ${index}`} style={styles.type}>
            {one.type}
          </Text>
        )),
      ])}
    </View>
  ) : null;

/** Who changed the report last, and when. */
export const LastChange = ({ name, date }: { name?: string | null; date: string | false }) => (
  <View style={styles.footer}>
    <Text style={styles.soft}>{name}</Text>
    {Boolean(date) && <Text style={[styles.soft, styles.date]}>{date}</Text>}
  </View>
);

/**
 * The shared text style is spread first in each entry, so what follows it wins. In the same way
 * `group` is laid over `type` and changes only the font and its size. The dot's radius is half its
 * width, which makes it a circle, and its fill is given where it is drawn.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  // Narrow beside a button: the status then goes below the step.
  wide: { flexWrap: 'wrap', columnGap: spacing.lg, rowGap: spacing.xs },
  soft: { ...type.small, color: colors.textSoft },
  private: {
    ...type.small,
    paddingHorizontal: spacing.sm,
    borderRadius: radius.round,
    overflow: 'hidden',
    fontFamily: fonts.medium,
    color: palette.white,
    backgroundColor: colors.danger,
  },
  badge: { ...type.label, color: colors.success },
  // The ring keeps the pale ones visible.
  dot: { width: 14, height: 14, borderRadius: 7, borderWidth: 1, borderColor: colors.borderStrong },
  types: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.xs,
    padding: spacing.sm,
    backgroundColor: colors.background,
  },
  type: {
    ...type.small,
    maxWidth: '100%',
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
    borderRadius: radius.sm,
    backgroundColor: colors.surface,
  },
  group: { fontFamily: fonts.bold, fontSize: 16 },
  footer: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: spacing.md,
    padding: spacing.md,
    backgroundColor: colors.background,
  },
  date: { flexShrink: 1, fontStyle: 'italic', textAlign: 'right' },
});
