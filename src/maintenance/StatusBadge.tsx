/*
 * Turns the label and colour that shownStatus finds for a list row or a full record into a small
 * badge.
 */
import { StyleSheet } from 'react-native';
import { Badge, fonts } from '../core/ui';
import { shownStatus } from './status';
import type { MrDetails, MrRow } from './types';

/** How a request stands, at a glance. */
export function StatusBadge({ request }: { request: MrRow | MrDetails }) {
  const { label, color } = shownStatus(request);
  // Without a label nothing is drawn, not an empty pill.
  return label ? <Badge label={label} backgroundColor={color} style={styles.badge} textStyle={styles.text} /> : null;
}

const styles = StyleSheet.create({ badge: { maxWidth: 130, alignSelf: 'center' }, text: { fontFamily: fonts.bold } });
