/*
 * Lays out a loaded log as one card of titled sections, leaving out most sections that have
 * nothing to show. It loads and keeps nothing itself: the log, the parsed skin marks and the ready
 * texts come from the owner, and pressing an option reports only its index. The helpers that
 * format readings and numbered prompts are exported, so that the option sheet writes them in the
 * same way.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { tidyText } from '../core/names';
import type { SkinPoint } from '../core/skin/skinPoints';
import type { LogDetail, LoggedReading } from '../core/types/careTracker';
import { BodyMap, colors, Icon, layout, spacing, Text, touchTarget, type } from '../core/ui';
import { markedBowelMovements } from './bowelMovement';

interface Props {
  log: LogDetail;
  title: string;
  /**
   * Already formatted for display, and shown even if it is empty.
   */
  schedule: string;
  /**
   * Without a title for the log's status the Status section is left out. This is separate from
   * log.status, the closing line below the card.
   */
  status?: string;
  /**
   * Parsed by the owner, who must deal with unreadable marks first: an empty array here simply
   * means no Skin Observation section.
   */
  skin: readonly SkinPoint[];
  /** Opens what was read and prompted with one of the options. */
  onOption: (index: number) => void;
}

/** What was recorded when a service was charted. */
export function LogPage({ log, title, schedule, status, skin, onOption }: Props) {
  // Taken out once because both the check for an empty section and the joined text need the list.
  const bowelMovements = markedBowelMovements(log.bmLog);
  // The lists are tested with length > 0 and not with the length alone, since React Native can't
  // render a bare 0 inside a View. Time Taken is always present: 15 gives '15 Mins', while 0 or
  // nothing gives '--'. An option gets a press handler only if it has at least one reading or
  // prompt, so the sheet isn't opened for nothing.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.card}>
        <Section title="Service Name">
          <Text accessibilityLabel={`Service Name is ${title}`} style={styles.text}>
            {title}
          </Text>
        </Section>
        <TextSection title="Schedule" text={schedule} />
        {log.options?.length > 0 && (
          <Section title="Service Provided">
            {log.options.map((option, index) => (
              <OptionRow
                key={index}
                text={option.optionText}
                onPress={option.readings.length || option.prompts.length ? () => onOption(index) : undefined}
              />
            ))}
          </Section>
        )}
        {log.readings?.length > 0 && (
          <Section title="Readings">
            {log.readings.map((reading, index) => (
              <ReadingLine key={index} reading={reading} />
            ))}
          </Section>
        )}
        {log.prompts?.length > 0 && (
          <Section title="Prompts">
            <NumberedTexts texts={log.prompts} />
          </Section>
        )}
        {status && <TextSection title="Status" text={status} />}
        {Boolean(log.notes) && <TextSection title="Notes" text={log.notes} />}
        <TextSection title="Time Taken" text={log.timeTaken ? `${log.timeTaken} Mins` : '--'} />
        {log.bmLog?.bristolStoolDesc && <TextSection title="Bristol Stool Type" text={log.bmLog.bristolStoolDesc} />}
        {bowelMovements.length > 0 && <TextSection title="BM Type(s)" text={bowelMovements.join(', ')} />}
        {skin.length > 0 && (
          <Section title="Skin Observation">
            <View style={styles.map}>
              <BodyMap points={skin} />
            </View>
          </Section>
        )}
      </View>
      {Boolean(log.status) && <Text style={styles.closing}>{log.status}</Text>}
    </ScrollView>
  );
}

/**
 * The title has the header role, which lets screen reader users jump from section to section.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={styles.label}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const TextSection = ({ title, text }: { title: string; text: string }) => (
  <Section title={title}>
    <Text style={styles.text}>{text}</Text>
  </Section>
);

/**
 * The handler's presence decides everything: with one the row is a button with an arrow, without
 * one it is plain text with a check mark.
 */
function OptionRow({ text, onPress }: { text: string; onPress?: () => void }) {
  const row = (
    <>
      <Icon name="check" size={20} color={colors.success} />
      <Text style={[styles.text, styles.grow]}>{text}</Text>
      {onPress && <Icon name="expand-more" size={24} color={colors.textSoft} />}
    </>
  );
  // A row with nothing to open must not be announced as a button. Only the pressable form needs
  // the minimum touch height.
  return onPress ? (
    <Pressable accessibilityRole="button" onPress={onPress} style={[styles.option, styles.pressable]}>
      {row}
    </Pressable>
  ) : (
    <View style={styles.option}>{row}</View>
  );
}

/** With its unit, where it has one. */
export const measured = ({ value, unit }: LoggedReading) => [value, unit].map(tidyText).filter(Boolean).join(' ');

/**
 * The label is nested in the outer Text so that both flow as one line and wrap together. With the
 * label 'Pulse' and the measured text '72 bpm' it reads 'Pulse: 72 bpm'.
 */
const ReadingLine = ({ reading }: { reading: LoggedReading }) => (
  <Text style={styles.text}>
    <Text style={styles.soft}>{`${reading.readingText}:`}</Text>
    {` ${measured(reading)}`}
  </Text>
);

/**
 * Numbers start at 1 while indexes start at 0, so the first text 'Offer water' becomes '1. Offer
 * water'. The index is the key because the same text may occur twice. No wrapper is added, so the
 * spacing between lines comes from the parent.
 */
export const NumberedTexts = ({ texts }: { texts: readonly string[] }) =>
  texts.map((text, index) => <Text key={index} style={styles.text}>{`${index + 1}. ${text}`}</Text>);

const styles = StyleSheet.create({
  page: { ...layout.column, gap: spacing.md, padding: spacing.lg },
  card: { gap: spacing.lg, ...layout.card },
  section: { gap: spacing.xs },
  label: { ...type.label, color: colors.textSoft },
  text: type.body,
  soft: { color: colors.textSoft },
  grow: { flex: 1 },
  option: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  pressable: { minHeight: touchTarget },
  map: { alignSelf: 'center', marginHorizontal: -spacing.lg },
  closing: { ...type.small, fontStyle: 'italic', color: colors.textSoft },
});
