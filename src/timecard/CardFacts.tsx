/** How the time card shows its person, its place, its times and what it was for. */
import { type ComponentProps, type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LocationDefaults } from '../base/screenState';
import { UserInfoContext } from '../core/userInfo';
import {
  Avatar,
  colors,
  Fact,
  Icon,
  IconButton,
  IconFontAwesome,
  images,
  layout,
  radius,
  spacing,
  Text,
  touchTarget,
  type,
} from '../core/ui';
import { formatDateTimeToString, getDayFromDate } from './dates';
import type { TimeCardRecord } from './types';

/**
 * The person is read from UserInfoContext and not from props, so the avatar follows whatever user
 * information the nearest provider holds. An empty or absent imagePath falls back to images.blank.
 * The comma between the names is drawn whatever the two names contain.
 */
export function UserAvatar() {
  const { lastName, firstName, designation, imagePath } = useContext(UserInfoContext).loginUserInfo;
  return (
    <View style={styles.person}>
      <Avatar size={100} source={imagePath ? { uri: imagePath } : images.blank} />
      <Text style={styles.name}>
        {lastName}, {firstName}
      </Text>
      <Text style={styles.soft}>{designation}</Text>
    </View>
  );
}

interface LocationProps {
  locationDefaults: LocationDefaults;
  refreshLocation: () => void;
}

/**
 * Keeps no state of its own: pressing the button just calls refreshLocation, and a new address
 * appears once the owner passes other locationDefaults. The address has flex 1, so a long one
 * takes the free width and wraps without pushing the button off the row.
 */
export const UserLocation = ({ locationDefaults, refreshLocation }: LocationProps) => (
  <View style={styles.place}>
    <Icon name="location-on" size={22} />
    <Text style={styles.address}>{locationDefaults.currentLocation}</Text>
    <IconButton label="Refresh location" onPress={refreshLocation}>
      <Icon name="cached" size={22} />
    </IconButton>
  </View>
);

/**
 * The icon's type is taken from IconFontAwesome itself, so a name it doesn't accept fails at
 * compile time. The children are optional because CardFact drops the whole row for null,
 * undefined, an empty string or 0. An element counts as content even if it draws nothing, which is
 * how TimeFact keeps its heading without a time.
 */
type FactProps = { icon: ComponentProps<typeof IconFontAwesome>['name']; title: string; children?: ReactNode };

/** Left out when there is nothing to tell. */
export const CardFact = ({ icon, title, children }: FactProps) =>
  children ? (
    <View style={styles.fact}>
      <IconFontAwesome name={icon} size={18} color={colors.success} style={styles.icon} />
      <View style={styles.texts}>
        <Fact title={title}>{children}</Fact>
      </View>
    </View>
  ) : null;

/** A server's date and time, with its weekday below. The heading stands also without one. */
export function TimeFact({ title, time }: { title: string; time?: string | null }) {
  // Formatted once, and the weekday is then derived from this text, not from the raw time.
  // Boolean() keeps an empty string from becoming a child of the View, since React Native accepts
  // text only inside Text.
  const shown = formatDateTimeToString(time);
  return (
    <CardFact icon="calendar" title={title}>
      <View>
        {Boolean(shown) && <Text style={styles.value}>{shown}</Text>}
        {Boolean(shown) && <Text style={styles.soft}>{getDayFromDate(shown)}</Text>}
      </View>
    </CardFact>
  );
}

/** The time is not known when the answer to the clock-out got lost. */
export const ClockOutFact = ({ card }: { card?: TimeCardRecord }) =>
  formatDateTimeToString(card?.clockOutDate) ? (
    <TimeFact title="Clock Out" time={card?.clockOutDate} />
  ) : (
    <CardFact icon="calendar" title="Clock Out">
      You are clocked out
    </CardFact>
  );

/** A card of facts: the rule above the first one lies on its edge. */
export const factsCard = { ...layout.card, paddingVertical: 0, overflow: 'hidden' } as const;

/**
 * In fact, the top border of 1 and the marginTop of -1 belong together: change one and the first
 * rule no longer falls on the edge that factsCard clips. The icon's column is 22 wide for a glyph
 * of size 18, so titles line up although glyphs differ in width.
 */
const styles = StyleSheet.create({
  person: { alignItems: 'center', gap: spacing.xs, paddingVertical: 15 },
  name: { ...type.heading, fontSize: 20, color: colors.success, textAlign: 'center' },
  soft: { ...type.small, color: colors.textSoft },
  place: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingLeft: spacing.md,
    borderRadius: radius.md,
    backgroundColor: '#EEEEEE',
  },
  address: { ...type.small, flex: 1, color: '#373737' },
  fact: {
    flexDirection: 'row',
    gap: spacing.md,
    marginTop: -1,
    paddingVertical: spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.border,
  },
  icon: { width: 22, textAlign: 'center' },
  texts: { flex: 1 },
  value: type.body,
});
