/*
 * Draws one request of the list as a card: number and priority, moment and status, requester with
 * place and type, then two lines of the description. It keeps no state: a tap, a long press and
 * the menu button only call the parent, which loads the menu and says through `isAsked` when to
 * show the spinner. The touch area and the menu button are siblings, the button lying on top of
 * the card's corner.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { joinedName, lastFirst } from '../../core/names';
import { Badge, colors, Icon, IconButton, layout, shadows, spacing, Text, touchTarget, type } from '../../core/ui';
import { priorityColor, priorityText, shownMoment } from '../status';
import { StatusBadge } from '../StatusBadge';
import type { MrRow } from '../types';

interface Props {
  request: MrRow;
  /** Its menu is on the way. */
  isAsked: boolean;
  /**
   * Opening needs only the id.
   */
  onOpen: (id: number) => void;
  /**
   * Gets the whole row, since the menu also needs the `taskArchiveScheduleId` that the list holds.
   */
  onOptions: (request: MrRow) => void;
}

/** Numbers that the agency gives itself: none, the first, any other. */
const numberColor = (value: string | number) =>
  Number(value) === 0 ? colors.warning : Number(value) === 1 ? colors.accent : colors.success;

/** One request. Its menu opens by a long press, or by the button for whoever can't hold it. */
export function CardMaintenanceRequests({ request, isAsked, onOpen, onOptions }: Props) {
  // Two numbers are shown: `id` as "MR#", and `requestNumber` in a badge, left out when it is
  // empty. The badge's colour goes by value: "1" gets the accent, "7" the colour of success.
  const { id, requestNumber, priority, requestedDate, reqFirstName, reqLastName, orgTitle } = request;
  // Joined with the place by " - " below.
  const requester = lastFirst({ lastName: reqLastName, firstName: reqFirstName });
  return (
    <View style={styles.card}>
      <Pressable
        accessibilityRole="button"
        onPress={() => onOpen(id)}
        onLongPress={() => onOptions(request)}
        style={({ pressed }) => [styles.facts, pressed && styles.pressed]}
      >
        <View style={[styles.line, styles.first]}>
          <Text style={styles.id}>{`MR# ${id}`}</Text>
          {Boolean(requestNumber) && (
            <Badge
              label={`Request# ${requestNumber}`}
              backgroundColor={numberColor(requestNumber!)}
              style={styles.number}
            />
          )}
          <View style={styles.gap} />
          <Text style={[styles.id, { color: priorityColor(priority) }]}>{priorityText(priority)}</Text>
        </View>
        <View style={styles.line}>
          <Text style={styles.soft}>{shownMoment(requestedDate)}</Text>
          <View style={styles.gap} />
          <StatusBadge request={request} />
        </View>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.place}>
            {joinedName([requester, orgTitle], ' - ')}
          </Text>
          <Text numberOfLines={1} style={styles.kind}>
            {request.requestTypeName}
          </Text>
        </View>
        <Text numberOfLines={2} style={type.body}>
          {request.description}
        </Text>
      </Pressable>
      {/* Beside the card's own touch area, not in it: else a press on it opens the request as well. */}
      <View style={styles.menu}>
        {/* The button stays while they load: the keyboard returns to it after the menu. */}
        <IconButton label={`Maintenance Request Options, MR# ${id}`} onPress={() => onOptions(request)}>
          {isAsked ? (
            <ActivityIndicator accessibilityLabel="Loading the options" color={colors.accent} />
          ) : (
            <Icon name="more-vert" size={24} color={colors.textSoft} />
          )}
        </IconButton>
      </View>
    </View>
  );
}

/**
 * `first` and `menu` belong together: the menu lies over the card's top right corner and takes no
 * room, so the first line keeps its end free for it, or the priority would run under the button.
 * In that line `id` keeps its width and the badge `number` gives way. `gap` takes what is left and
 * pushes what follows to the right. In the third line `kind` takes 45% at most, and `place` is cut
 * to the rest.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: spacing.lg,
    marginBottom: spacing.md,
    borderRadius: layout.card.borderRadius,
    backgroundColor: colors.surface,
    boxShadow: shadows.resting,
  },
  facts: { gap: spacing.sm, padding: spacing.lg, borderRadius: layout.card.borderRadius },
  pressed: { backgroundColor: colors.accentSoft },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  first: { paddingRight: touchTarget - spacing.md },
  id: { ...type.bodyStrong, flexShrink: 0 },
  number: { flexShrink: 1 },
  gap: { flex: 1 },
  soft: { ...type.label, color: colors.textSoft },
  place: { ...type.label, flex: 1 },
  kind: { ...type.label, flexShrink: 0, maxWidth: '45%', fontFamily: type.bodyStrong.fontFamily },
  menu: { position: 'absolute', top: spacing.xs, right: 0 },
});
