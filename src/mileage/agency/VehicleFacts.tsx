/*
 * Lays out one vehicle as a single row without any state of its own, shared by the cards, the head
 * of the trip list and the sheet of a trip.
 */
import { StyleSheet, View } from 'react-native';
import { joinedName, tidyText } from '../../core/names';
import { colors, spacing, Text, type } from '../../core/ui';
import type { AgencyVehicleRecord } from '../types';

/**
 * Keyed by the status of the vehicle. A status other than 1, 2 or 3 finds undefined here, and the
 * dot then takes the colour of the text.
 */
const statusColors: Record<number, string | undefined> = { 1: '#27C24C', 2: '#DBD424', 3: '#F83500' };

/** Make, number and state of a vehicle. The state's colour stands beside its word: some are too pale to be read. */
export const VehicleFacts = ({ vehicle }: { vehicle: AgencyVehicleRecord }) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <Text style={type.bodyStrong}>{tidyText(joinedName([vehicle.makeTitle, vehicle.model]))}</Text>
      <Text style={styles.number}>{`Vehicle# ${tidyText(vehicle.vehicleId)}`}</Text>
    </View>
    <View style={[styles.dot, { backgroundColor: statusColors[vehicle.status] ?? colors.text }]} />
    <Text style={type.label}>{vehicle.statusName}</Text>
  </View>
);

/**
 * The texts take all the free width, which moves dot and status to the far edge. A radius of 6 is
 * half of 12 and makes the dot round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  texts: { flex: 1, gap: 2 },
  number: { ...type.body, color: colors.textSoft },
  dot: { width: 12, height: 12, borderRadius: 6 },
});
