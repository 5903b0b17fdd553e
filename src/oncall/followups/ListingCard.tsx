/*
 * Draws one follow-up with its title, assignees, due date and state, and opens the details on a
 * tap. What it shows is derived from the task on each draw; only the open and the deleting flags
 * and the press animation are its own. Deleting and completing are confirmed or chosen here but
 * carried out by the callbacks, and the result of onDelete decides which message appears.
 */
import { useState } from 'react';
import { ActivityIndicator, Animated, Pressable, StyleSheet, View } from 'react-native';
import { dateText } from '../../core/datetime/format';
import {
  actionSheet,
  Badge,
  colors,
  confirm,
  Fact,
  Icon,
  IconButton,
  radius,
  showMessage,
  spacing,
  Text,
  type,
} from '../../core/ui';
import { whichOne } from '../../core/whichOne';
import type { CoreTask } from '../types';
import { assignees, scheduleOf, stateOf } from './task';

interface Props {
  data: CoreTask;
  /** Says whether it is gone. */
  onDelete: () => Promise<boolean>;
  /**
   * Only says that the menu entry was chosen. The badge changes when a new task is handed in.
   */
  onComplete: () => void;
}

/** One follow-up. A tap shows the rest of it. */
export function ListingCard({ data, onDelete, onComplete }: Props) {
  const [isExpanded, setExpanded] = useState(false);
  const [isDeleting, setDeleting] = useState(false);
  const press = usePress();
  // Undefined for a task without a schedule. The state is then undefined as well, so neither badge
  // is drawn, and the card can still be opened and deleted.
  const schedule = scheduleOf(data);
  const state = stateOf(data);
  // An empty text leaves the whole "Due" line out.
  const due = dateText(schedule?.dueDate);

  const remove = async () => {
    const question = 'Are you sure you want to delete this Task permanently?';
    // The flag is tested before the question, so a press during a running deletion doesn't even
    // open the dialog. It is set only after the person agrees, so cancelling leaves the button as
    // it was.
    if (isDeleting || !(await confirm('Confirm Deletion', question, { ok: 'OK', about: whichOne(data.title) }))) return;
    setDeleting(true);
    const isGone = await onDelete();
    // Cleared after a refusal too, which makes the button usable for another try.
    setDeleting(false);
    if (isGone) {
      showMessage({ message: 'Success', description: 'Selected Task Deleted Successfully', type: 'success' });
    } else {
      showMessage({ message: 'Something went wrong', type: 'danger' });
    }
  };
  const openMenu = async () => {
    // The answer is the index of the option. With a single option, 0 means "Mark As Completed",
    // and whatever else comes back changes nothing.
    if ((await actionSheet({ title: 'Menu Title', about: whichOne(data.title), options: ['Mark As Completed'] })) === 0)
      onComplete();
  };

  // The delete button and the state menu stand beside the pressable texts, not inside them, so
  // using them doesn't open or close the card.
  return (
    <Animated.View style={[styles.card, press.style]}>
      <View style={styles.upper}>
        <Pressable
          accessibilityRole="button"
          aria-expanded={isExpanded}
          onPress={() => setExpanded(!isExpanded)}
          onPressIn={press.begin}
          onPressOut={press.end}
          style={styles.texts}
        >
          <Text style={styles.title}>{data.title}</Text>
          <Text style={styles.line}>{assignees(data)}</Text>
          {due !== '' && <Text style={styles.line}>{`Due ${due}`}</Text>}
        </Pressable>
        <View style={styles.side}>
          {state === 'Completed' && (
            <View style={styles.status}>
              <Badge label={state} backgroundColor={colors.success} />
            </View>
          )}
          {state === 'Incomplete' && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={state}
              aria-haspopup="menu"
              onPress={openMenu}
              style={styles.status}
            >
              <Badge
                label={state}
                backgroundColor={colors.warning}
                icon={<Icon name="arrow-drop-down" size={18} color={colors.onAccent} />}
                iconStyle={styles.arrow}
              />
            </Pressable>
          )}
          <IconButton label={`Delete ${data.title}`} disabled={isDeleting} onPress={remove}>
            {isDeleting ? (
              <ActivityIndicator color={colors.danger} />
            ) : (
              <Icon name="delete-outline" size={22} color={colors.danger} />
            )}
          </IconButton>
        </View>
      </View>
      {isExpanded && (
        <View style={styles.lower}>
          {state === 'Completed' && <Fact title="Updated By/On:">{schedule?.cT_StaffName ?? ''}</Fact>}
          {state === 'Completed' && <Fact title="Notes:">{data.comments ?? ''}</Fact>}
          <Fact title="Description:">{data.description}</Fact>
        </View>
      )}
    </Animated.View>
  );
}

/** The card gives way under the finger and springs back. */
function usePress() {
  // The initializer runs once per card, so the same animated value lasts through redraws. A new
  // one at each draw would cut off a running spring.
  const [scale] = useState(() => new Animated.Value(1));
  // Returns a handler for one target size: pressing in springs towards 0.95, letting go towards 1.
  // A quick tap turns round from wherever the scale is at that moment.
  const to = (toValue: number) => () =>
    Animated.spring(scale, { toValue, friction: 4, tension: 80, useNativeDriver: true }).start();
  return { style: { transform: [{ scale }] }, begin: to(0.95), end: to(1) };
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderColor: colors.border, borderRadius: radius.md, backgroundColor: colors.surface },
  upper: { flexDirection: 'row' },
  texts: { flex: 1, gap: 2, padding: spacing.md },
  title: { ...type.bodyStrong, color: colors.accentPressed },
  line: { ...type.small, color: colors.textSoft },
  side: { alignItems: 'flex-end', justifyContent: 'space-between', padding: spacing.xs },
  status: { minHeight: 44, justifyContent: 'center', marginRight: spacing.sm },
  arrow: { marginLeft: 0 },
  lower: { gap: spacing.md, padding: spacing.md, borderTopWidth: 1, borderColor: colors.border },
});
