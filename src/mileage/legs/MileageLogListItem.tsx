/*
 * Shows one ride as a card: the person's name as its header, the start of the ride on one half,
 * and on the other either its end or the button that ends it. hasEnded decides between the two, so
 * a ride whose ending reading is missing or 0 still offers the button. Nothing is kept here; a
 * press is passed on through onEnd.
 */
import { StyleSheet, View } from 'react-native';
import { Button, colors, spacing, Text, type } from '../../core/ui';
import { TripCard } from '../components/tripParts';
import { hasEnded } from '../onBoard';
import type { Leg } from '../types';

/** One person's ride: where they got on, and where they got off. */
export const MileageLogListItem = ({ leg, onEnd }: { leg: Leg; onEnd: () => void }) => (
  <TripCard>
    <Text accessibilityRole="header" style={type.heading}>
      {leg.residentName}
    </Text>
    <View style={styles.row}>
      <View style={styles.half}>
        <Line title="Start Odometer: " value={leg.startingReading} />
        <Line title="Start Location: " value={leg.startingReadingLocation} />
      </View>
      <View style={styles.half}>
        {hasEnded(leg) ? (
          <>
            <Line title="End Odometer: " value={leg.endingReading} />
            <Line title="End Location: " value={leg.endingReadingLocation} />
          </>
        ) : (
          <Button title="End Mileage" onPress={onEnd} />
        )}
      </View>
    </View>
  </TripCard>
);

/**
 * Null or undefined leaves the title standing alone, while a reading of 0 is written out.
 */
const Line = ({ title, value }: { title: string; value?: string | number | null }) => (
  <Text style={type.body}>
    <Text style={styles.title}>{title}</Text>
    {value}
  </Text>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  half: { flexGrow: 1, flexBasis: 140, gap: spacing.xs },
  title: { color: colors.textSoft },
});
