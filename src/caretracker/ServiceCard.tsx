/*
 * Draws one service of a list as a card that can be pressed, with a chip for each time it is due.
 * The card hands its own row back through onPress, and chipLook and checkAndDisplayShift turn each
 * timing into a look and a text. Nothing is stored here, so what is shown follows from the props
 * alone.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { SCHEDULE } from '../core/constants';
import { colors, Icon, radius, spacing, Text, type } from '../core/ui';
import type { ServiceRow, ServiceTiming } from '../core/types/careTracker';
import { checkAndDisplayShift, chipLook } from './serviceRows';

interface Props {
  service: ServiceRow;
  /**
   * Receives the row, so that one function can serve all cards. memo compares props by reference:
   * a function made anew on each render of the parent would make every card render again.
   */
  onPress: (service: ServiceRow) => void;
}

/** A service with the times at which it is due. */
export const ServiceCard = memo(function ServiceCard({ service, onPress }: Props) {
  // Boolean() turns an empty type or location into false, because React Native doesn't accept a
  // bare string inside a View. The chips hold no state, so their index is enough as a key.
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onPress(service)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <Text numberOfLines={1} style={styles.title}>
        {service.title}
      </Text>
      <View style={styles.facts}>
        {Boolean(service.typeName) && (
          <Text numberOfLines={1} style={styles.fact}>
            {service.typeName}
          </Text>
        )}
        {Boolean(service.locationName) && (
          <View style={styles.place}>
            <Icon name="location-pin" size={16} color={colors.textFaint} />
            <Text numberOfLines={1} style={styles.fact}>
              {service.locationName}
            </Text>
          </View>
        )}
      </View>
      <View style={styles.chips}>
        {service.timings?.map((timing, index) => (
          <TimingChip key={index} timing={timing} />
        ))}
      </View>
    </Pressable>
  );
});

function TimingChip({ timing }: { timing: ServiceTiming }) {
  // The look is also the key into the styles below: a new look needs a style of the same name.
  const look = chipLook(timing);
  // A provided date range gets the colour but no check mark. A provided ad hoc time with isDueBy
  // set shows both the check mark and the clock.
  const isProvided = look === 'provided';
  return (
    <View style={[styles.chip, styles[look]]}>
      {isProvided && timing.scheduleType !== SCHEDULE.DATE_RANGE && (
        <Icon name="check-circle" size={16} color={colors.onAccent} accessibilityLabel="service Provided" />
      )}
      {timing.scheduleType === SCHEDULE.AD_HOC && timing.isDueBy && (
        <Icon name="access-time" size={16} color={isProvided ? colors.onAccent : colors.text} />
      )}
      <Text style={[styles.time, isProvided && styles.onProvided]}>{checkAndDisplayShift(timing)}</Text>
    </View>
  );
}

/**
 * Each chip has a border of 1, transparent by default. The closed look only colours it, so chips
 * keep the same size whatever their look.
 */
const styles = StyleSheet.create({
  card: {
    gap: spacing.xs,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.sm,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.surface,
  },
  pressed: { backgroundColor: colors.accentSoft },
  title: type.heading,
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.md },
  fact: { ...type.small, flexShrink: 1, color: colors.textSoft },
  place: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 2 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: spacing.xs },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: radius.round,
  },
  provided: { backgroundColor: colors.success },
  open: { backgroundColor: colors.border },
  closed: { borderColor: colors.borderStrong },
  time: type.label,
  onProvided: { color: colors.onAccent },
});
