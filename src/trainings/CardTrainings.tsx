/*
 * Draws one training record as a card with title, status, facts, dates and the actions open to
 * this person. What is said and offered is decided by the functions from cardRules and
 * trainingStatus; the card only arranges their results. CardTrainings passes the drawing to
 * DrawingGuard as a function, with Broken as the fallback. Presses go back to the caller together
 * with the whole record, and no state is kept.
 */
import { StyleSheet, View } from 'react-native';
import { dateText } from '../core/datetime';
import { Badge, Button, colors, DrawingGuard, Icon, layout, spacing, Text, tones, type } from '../core/ui';
import type { UserInfo } from '../core/userInfo';
import {
  canRegister,
  canTakeQuiz,
  cardColor,
  type RegisterRights,
  statusTone,
  trainingFacts,
  trainingTitle,
} from './cardRules';
import { getTrainingStatus, quizStatusText } from './trainingStatus';
import type { StaffTrainingRecord, TrainingSettings } from './types';

export interface CardTrainingsProps {
  info: StaffTrainingRecord;
  /** The agency's word for somebody it serves. */
  person: string;
  profile: UserInfo;
  /** Only one's general trainings are joined from here. */
  register?: { rights: RegisterRights; settings?: TrainingSettings; onPress: (info: StaffTrainingRecord) => void };
  onMaterial: (info: StaffTrainingRecord) => void;
  onQuiz: (info: StaffTrainingRecord) => void;
}

/** One training of one staff member: how it stands, and what can be done about it. */
export const CardTrainings = (props: CardTrainingsProps) => (
  <DrawingGuard draw={() => <Training {...props} />} fallback={<Broken />} />
);

/**
 * Takes nothing from the record, so a record that cannot be drawn has no influence on it.
 */
const Broken = () => (
  <View style={styles.card}>
    <Text style={styles.title}>Reload App</Text>
  </View>
);

/**
 * Classes whose date gives no text are dropped before they are drawn. The remaining lines use
 * their index as key, because two classes may fall on the same day.
 */
function Training({ info, person, profile, register, onMaterial, onQuiz }: CardTrainingsProps) {
  // Without a userTrainingId there is no assignment whose status could be worked out, so a fixed
  // text is shown. The colour of the badge still follows info.status.
  const status = info.userTrainingId ? getTrainingStatus(info) : 'Training not required';
  // Stays undefined when no register was passed. The button below reaches register.onPress only
  // behind this constant, and TypeScript carries the check on register through it.
  const mayRegister = register && canRegister(info, profile, register.rights, register.settings);
  // Should this text be empty, the trim below leaves just "Quiz" without a trailing space.
  const quizStatus = quizStatusText(info.examStatus?.staffExamStatus);
  return (
    <View style={[styles.card, { backgroundColor: cardColor(info) }]}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.title}>
          {trainingTitle(info, person)}
        </Text>
        <Badge label={status} {...badges[statusTone(info.status)]} style={styles.badge} />
      </View>
      {trainingFacts(info, person, profile).map((line) => (
        <Text key={line} style={styles.line}>
          {line}
        </Text>
      ))}
      {(info.registeredClasses ?? [])
        .map(({ sessionDate }) => dateText(sessionDate))
        .filter(Boolean)
        .map((day, index) => (
          <Text key={index} style={[styles.line, styles.registered]}>
            {`Registered On ${day}`}
          </Text>
        ))}
      {dateText(info.externalTrainingDate) !== '' && (
        <View style={styles.external}>
          <Icon name="event" size={20} color={colors.textSoft} />
          <Text style={styles.line}>{dateText(info.externalTrainingDate)}</Text>
        </View>
      )}
      <View style={styles.actions}>
        {mayRegister && <Button title="Register" onPress={() => register.onPress(info)} />}
        <Button type="outline" title="Material" onPress={() => onMaterial(info)} />
        {canTakeQuiz(info, profile) && (
          <>
            <Button title="Quiz" onPress={() => onQuiz(info)} buttonStyle={styles.quiz} />
            <Text style={styles.line}>{`Quiz ${quizStatus}`.trim()}</Text>
          </>
        )}
      </View>
    </View>
  );
}

/**
 * Keyed by the result of statusTone; the chosen entry is spread into the Badge as its props.
 */
const badges = { red: tones.red, green: tones.green, gray: { color: colors.textSoft, backgroundColor: colors.border } };

/**
 * In the head the title asks for a width of 180 and may grow or shrink from there. A badge that
 * doesn't fit beside it wraps onto a line of its own, where its maxWidth holds it within the card.
 */
const styles = StyleSheet.create({
  card: {
    ...layout.card,
    gap: spacing.xs,
    marginHorizontal: spacing.lg,
    marginTop: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
  },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: spacing.sm },
  title: { ...type.heading, flexGrow: 1, flexShrink: 1, flexBasis: 180 },
  badge: { maxWidth: '100%' },
  line: { ...type.small, color: colors.textSoft },
  registered: { textAlign: 'right' },
  external: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm, marginTop: spacing.sm },
  quiz: { backgroundColor: colors.success },
});
