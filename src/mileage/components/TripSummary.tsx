/*
 * Shows the facts that identify a trip as a card of up to three SheetLines, without state of its
 * own.
 */
import { StyleSheet, View } from 'react-native';
import { layout, spacing } from '../../core/ui';
import { shownReading } from '../odometer/readings';
import type { Reading } from '../types';
import { dayAndTime, SheetLine } from './tripParts';

interface Props {
  /** Left out when it is empty. */
  vehicle: string;
  /**
   * Server text, read by dayAndTime as SERVER_TIME: a time of 14:30 shows as 02:30 PM.
   */
  date: string;
  /**
   * May be absent; the odometer line is drawn all the same, with what shownReading makes of it.
   */
  start?: Reading;
}

/** Which trip it is, above what belongs to it. */
export const TripSummary = ({ vehicle, date, start }: Props) => (
  <View style={styles.card}>
    {vehicle !== '' && <SheetLine icon="car" title="Vehicle" value={vehicle} />}
    <SheetLine icon="calendar" title="Start Date" value={dayAndTime(date)} />
    <SheetLine icon="tachometer" title="Starting Odometer" value={shownReading(start)} />
  </View>
);

/**
 * The zero has to follow the spread to win over the card's padding; each SheetLine brings its own
 * space below.
 */
const styles = StyleSheet.create({ card: { ...layout.card, margin: spacing.md, paddingBottom: 0 } });
