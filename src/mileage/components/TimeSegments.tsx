/*
 * Offers “Today” as a button and five further time frames in a menu, and reports the picked key to
 * the parent. It keeps no state: the highlight and the menu's text both follow from the selected
 * key. The filter screen gets a higher, bordered look with the same behaviour.
 */
import { StyleSheet, View } from 'react-native';
import { Button, colors, Icon, OptionMenu, radius, spacing, Text, touchTarget, type } from '../../core/ui';
import type { Segment } from '../dates';

/**
 * Texts and actions are both made from this array, so their positions match. “Cancel” is added
 * after the texts at index 5, has no action, and is the entry that destructiveIndex points to.
 */
const menu: [key: Segment, text: string][] = [
  ['yesterday', 'Yesterday'],
  ['thisWeek', 'This Week'],
  ['lastWeek', 'Last Week'],
  ['thisMonth', 'This Month'],
  ['lastMonth', 'Last month'],
];

interface Props {
  /**
   * Missing when the dates were picked one by one; then “Today” is not pressed and the menu shows
   * its prompt.
   */
  selectedSegments?: Segment;
  dateSegment: (key: Segment) => void;
  isFilterScreen?: boolean;
}

/** "Today", and a menu of further time frames. */
export function TimeSegments({ selectedSegments, dateSegment, isFilterScreen = false }: Props) {
  const isToday = selectedSegments === 'today';
  // “lastWeek” gives “Last Week”. “today” is not in the menu, so it gives the prompt, just as no
  // selection does.
  const chosen = menu.find(([key]) => key === selectedSegments)?.[1] ?? 'Pick a Time frame';
  return (
    <View style={styles.bar}>
      <Button
        title="Today"
        aria-pressed={isToday}
        onPress={() => dateSegment('today')}
        buttonStyle={[isFilterScreen && styles.high, !isToday && styles.plain]}
        titleStyle={!isToday && styles.plainTitle}
      />
      <OptionMenu
        accessibilityLabel={`Time frame, ${chosen}`}
        options={[...menu.map(([, text]) => text), 'Cancel']}
        actions={menu.map(
          ([key]) =>
            () =>
              dateSegment(key),
        )}
        destructiveIndex={menu.length}
        customButton={
          <View style={[styles.menu, isFilterScreen && [styles.high, styles.bordered]]}>
            <Text style={styles.chosen}>{chosen}</Text>
            <Icon name="arrow-drop-down" size={24} color={colors.textSoft} />
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  high: { minHeight: 48 },
  plain: { backgroundColor: colors.border },
  plainTitle: { color: colors.text },
  menu: { minHeight: touchTarget, flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.md },
  bordered: { borderWidth: 1, borderColor: colors.borderStrong, borderRadius: radius.md },
  chosen: type.label,
});
