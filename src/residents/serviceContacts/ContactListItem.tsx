/*
 * Draws one service contact as a card with two separate touch targets. A Pressable stretched over
 * the whole card opens the contact, and the Primary badge on top of it marks or unmarks. The cover
 * is rendered first, so the texts lie above it; their pointerEvents settings let touches fall
 * through to it, and without them a tap on the name would do nothing. The card changes no data
 * itself: it reports taps to its parent and redraws from item.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { writeKnownDate } from '../../core/datetime';
import { useDateByTimeZone } from '../../core/hooks/useDateByTimeZone';
import { joinedName } from '../../core/names';
import type { ServiceContact } from '../../core/types/facesheet';
import type { Id } from '../../core/userInfo';
import { colors, Icon, layout, palette, radius, spacing, Text, touchTarget, type } from '../../core/ui';

interface Props {
  item: ServiceContact;
  onAction: () => void;
  /** The badge marks and unmarks. */
  allowComplete: boolean;
  /**
   * The badge calls this while item.isPrimary is falsy and onReopenAction once it is set, so one
   * press never fires both.
   */
  onCompleted: () => void;
  onReopenAction: () => void;
  /** Its time zone is the one of the dates. */
  programId: Id;
}

/** One staff member who stands by a resident. */
export function ContactListItem({ item, onAction, allowComplete, onCompleted, onReopenAction, programId }: Props) {
  // Only assignedOn goes through the hook with the program's id; assignedTill is written without
  // it. In the footer an empty creator or date is filtered out, so no stray ' - ' remains.
  const assignedOn = useDateByTimeZone({ date: item.assignedOn, ohId: programId });
  const name = joinedName([item.firstName, item.lastName]);
  return (
    <View style={styles.card}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Show ${name}`}
        onPress={onAction}
        style={styles.cover}
      />
      <View pointerEvents="box-none" style={styles.top}>
        <View pointerEvents="none" style={styles.texts}>
          <Text style={type.heading}>{name}</Text>
          <Text numberOfLines={1} style={styles.soft}>
            {item.roleName}
          </Text>
        </View>
        <View pointerEvents="box-none" style={styles.marks}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Primary"
            // Phones read "selected", browsers "pressed".
            aria-selected={item.isPrimary}
            aria-pressed={item.isPrimary}
            disabled={!allowComplete}
            onPress={item.isPrimary ? onReopenAction : onCompleted}
            style={styles.badgeArea}
          >
            <View style={[styles.badge, item.isPrimary && styles.isPrimary]}>
              <Text style={[styles.badgeText, item.isPrimary && styles.isPrimaryText]}>Primary</Text>
            </View>
          </Pressable>
          {item.isOneToOne && (
            <View pointerEvents="none" style={styles.oneToOne}>
              <Icon name="check-circle" size={14} color={colors.success} />
              <Text style={type.small}>One To One</Text>
            </View>
          )}
        </View>
      </View>
      <View pointerEvents="none">
        <Text style={styles.soft}>
          {`Assigned Until: ${writeKnownDate(item.assignedTill, 'MM/DD/YYYY h:mm A') || 'XX - XX - XXXX'}`}
        </Text>
        <Text style={styles.footer}>{[item.createdByName, assignedOn].filter(Boolean).join(' - ')}</Text>
      </View>
    </View>
  );
}

/**
 * The negative bottom margin of top cancels the card's gap of the same size, so the lines below
 * follow without extra space. badgeArea is at least touchTarget high although the drawn badge is
 * 30, which keeps it easy to hit. In card, layout.card is spread last, so its values win over the
 * ones above it.
 */
const styles = StyleSheet.create({
  card: {
    gap: spacing.sm,
    marginVertical: 6,
    marginHorizontal: spacing.lg,
    ...layout.card,
  },
  cover: { ...StyleSheet.absoluteFill, borderRadius: radius.lg },
  top: { flexDirection: 'row', gap: spacing.sm, marginBottom: -spacing.sm },
  texts: { flex: 1, gap: 2 },
  soft: { ...type.small, color: colors.textSoft },
  marks: { alignItems: 'flex-end' },
  badgeArea: { minHeight: touchTarget, justifyContent: 'flex-start' },
  badge: {
    width: 92,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.sm,
    backgroundColor: palette.yellow,
  },
  isPrimary: { backgroundColor: colors.success },
  badgeText: { ...type.label, color: colors.text },
  isPrimaryText: { color: colors.onAccent },
  oneToOne: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  footer: { ...type.small, fontStyle: 'italic', color: colors.textSoft },
});
