/** What the cards and sheets of both kinds of trip are made of. */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDateByTimeZone } from '../../core/hooks/useDateByTimeZone';
import {
  Badge,
  Button,
  colors,
  type FontAwesomeName,
  Icon,
  IconFontAwesome,
  layout,
  shadows,
  spacing,
  Text,
  touchTarget,
  type,
} from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { whichOne } from '../../core/whichOne';
import { getDateFormat, SERVER_TIME } from '../dates';
import type { AgencyTrip, PersonalTrip } from '../types';

export const dayAndTime = (text: string) => getDateFormat(text, SERVER_TIME, 'MM/DD/YYYY | hh:mm A');

/** A trip's day and purpose, for menus and questions. */
export const tripName = ({ mileageDate, purposeOfTrip }: PersonalTrip | AgencyTrip) =>
  whichOne(dayAndTime(mileageDate), purposeOfTrip);

export const TripCard = ({ children }: { children: ReactNode }) => <View style={styles.card}>{children}</View>;

/**
 * Opens the trip's details. Buttons stand beside it, never inside: in a browser a tap would do both. Only one part of a
 * card has a name; the others are there for the finger.
 */
export const Opens = ({ name, onPress, children }: { name?: string; onPress: () => void; children: ReactNode }) => (
  <Pressable
    accessibilityRole={name ? 'button' : undefined}
    accessibilityLabel={name}
    accessible={Boolean(name)}
    tabIndex={name ? 0 : -1}
    onPress={onPress}
    style={styles.opens}
  >
    {children}
  </Pressable>
);

interface HeadProps {
  date: string;
  onOpen: () => void;
  onEnd?: () => void;
  onSign?: () => void;
}

/** When it was, and what there is to do with the whole trip. */
export const TripHead = ({ date, onOpen, onEnd, onSign }: HeadProps) => (
  <View style={styles.row}>
    <Opens onPress={onOpen}>
      <View style={styles.date}>
        <IconFontAwesome name="calendar" size={18} color={colors.textSoft} />
        <Text style={type.bodyStrong}>{date}</Text>
      </View>
    </Opens>
    {onEnd && <Button type="clear" title="End Trip" onPress={onEnd} />}
    {onSign && (
      <Button
        type="clear"
        accessibilityLabel="Signature"
        onPress={onSign}
        icon={<Icon name="draw" size={26} color={colors.accent} />}
      />
    )}
  </View>
);

/** Side by side; with large letters the last ones go below, so that no word is broken. */
export function Figures({ figures }: { figures: readonly [title: string, value: string][] }) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={styles.figures}>
      {figures.map(([title, value]) => (
        <View key={title} style={[styles.figure, { flexBasis: 64 * fontScale }]}>
          <Text style={styles.caption}>{title}</Text>
          <Text style={type.bodyStrong}>{value}</Text>
        </View>
      ))}
    </View>
  );
}

interface PeopleProps {
  /** The agency's word for the people served. */
  label: string;
  count: number;
  hasEnded: boolean;
  onAdd: () => void;
  onView: () => void;
}

/** Who rode along. Nobody gets on a trip that has ended. */
export function PeopleButtons({ label, count, hasEnded, onAdd, onView }: PeopleProps) {
  if (hasEnded && count === 0) return null;
  const view = `View ${label} Transported`;
  return (
    <View style={styles.row}>
      {!hasEnded && (
        <Button title={`Add ${label}`} onPress={onAdd} containerStyle={styles.wide} buttonStyle={styles.add} />
      )}
      <View style={hasEnded && styles.wide}>
        <Button
          type="outline"
          title={hasEnded ? view : undefined}
          accessibilityLabel={`${view}, ${count}`}
          icon={hasEnded ? undefined : <Icon name="visibility" size={24} color={colors.accent} />}
          onPress={onView}
        />
        <View pointerEvents="none" style={styles.badge}>
          <Badge label={count} />
        </View>
      </View>
    </View>
  );
}

/** Who entered it, and when by their program's clock. */
export function CreatedLine({ name = '', on, loginId }: { name?: string; on?: string; loginId?: Id }) {
  const date = useDateByTimeZone({ date: on, staffId: loginId });
  return <Text style={styles.caption}>{[name, date].filter(Boolean).join(' - ')}</Text>;
}

interface LineProps {
  icon: FontAwesomeName;
  title: string;
  value: string;
  /** It goes on with the next line. */
  joined?: boolean;
}

/** One fact on a trip's sheet. */
export const SheetLine = ({ icon, title, value, joined = false }: LineProps) => (
  <View style={styles.line}>
    <View style={styles.icon}>
      <IconFontAwesome name={icon} size={20} color={colors.accent} />
      {joined && <View style={styles.connector} />}
    </View>
    <View style={styles.fact}>
      <Text style={styles.caption}>{title}</Text>
      <Text style={type.body}>{value}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...layout.card,
    gap: spacing.sm,
    marginHorizontal: spacing.md,
    marginTop: spacing.md,
    boxShadow: shadows.resting,
  },
  opens: { flexGrow: 1, flexShrink: 1, gap: spacing.md },
  row: { minHeight: touchTarget, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  date: { minHeight: touchTarget, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  figures: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  figure: { flexGrow: 1, flexShrink: 1, justifyContent: 'space-between', gap: 2 },
  caption: { ...type.small, color: colors.textSoft },
  wide: { flex: 1 },
  add: { backgroundColor: colors.success },
  badge: { position: 'absolute', top: -8, right: -4 },
  line: { flexDirection: 'row', gap: spacing.md },
  icon: { width: 28, alignItems: 'center', paddingTop: 2 },
  connector: { flex: 1, width: 2, marginTop: spacing.xs, backgroundColor: colors.border },
  fact: { flex: 1, gap: 2, paddingBottom: spacing.lg },
});
