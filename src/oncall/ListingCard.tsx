import { Pressable, StyleSheet, View } from 'react-native';
import { Badge, colors, Icon, IconButton, layout, shadows, spacing, Text, type } from '../core/ui';
import { callTime, nameOf } from './callTime';
import type { OnCallLogRecord } from './types';

interface Props {
  data: OnCallLogRecord;
  onPress?: () => void;
  onMenu: () => void;
  /** One of several. */
  isListing?: boolean;
}

/** What a call is known by, with a way to what can be done with it. */
export function ListingCard({ data, onPress, onMenu, isListing = false }: Props) {
  const { title, type: kind, logDateTime, staffName } = data;
  return (
    <View style={isListing && styles.card}>
      <Pressable
        accessibilityRole={onPress && 'button'}
        disabled={!onPress}
        onPress={onPress}
        style={({ pressed }) => [styles.texts, isListing && styles.inner, pressed && styles.pressed]}
      >
        <View style={styles.top}>
          <Text style={styles.title}>{title}</Text>
          {Boolean(kind?.trim()) && (
            <Badge label={kind} backgroundColor={colors.successSoft} color={colors.success} style={styles.badge} />
          )}
        </View>
        <Text style={styles.time}>{callTime(logDateTime)}</Text>
        <Text style={styles.staff}>{staffName}</Text>
      </Pressable>
      <View style={[styles.more, isListing && styles.moreInner]}>
        <IconButton label={`More options, ${nameOf(data)}`} onPress={onMenu}>
          <Icon name="more-vert" size={24} color={colors.textSoft} />
        </IconButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...layout.card, padding: 0, borderWidth: 1, borderColor: colors.border, boxShadow: shadows.resting },
  inner: { padding: spacing.lg, borderRadius: layout.card.borderRadius },
  pressed: { backgroundColor: colors.accentSoft },
  texts: { gap: spacing.xs },
  /** A long kind of call goes below the program: it stands nowhere else. */
  top: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm, rowGap: spacing.xs, marginBottom: spacing.xs },
  title: { ...type.heading, flexGrow: 1, flexShrink: 1, minWidth: 0, color: colors.accentPressed },
  badge: { maxWidth: '100%', marginTop: 1 },
  time: { ...type.bodyStrong, paddingRight: 44 },
  staff: { ...type.body, paddingRight: 44, color: colors.textSoft },
  /** Beside the card, not within: a browser would open the call with the menu. */
  more: { position: 'absolute', right: 0, bottom: 0 },
  moreInner: { right: spacing.xs, bottom: spacing.sm },
});
