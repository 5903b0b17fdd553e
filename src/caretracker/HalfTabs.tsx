import { Pressable, StyleSheet, View } from 'react-native';
import { colors, Text, touchTarget, type } from '../core/ui';

const halves = [
  ['reading', 'Readings'],
  ['prompts', 'Prompts'],
] as const;
export type Half = (typeof halves)[number][0];

/** What was provided with a service has readings and prompts; its sheet shows one of them at a time. */
export const HalfTabs = ({ shown, onPick }: { shown: Half; onPick: (half: Half) => void }) => (
  <View accessibilityRole="tablist" style={styles.tabs}>
    {halves.map(([half, title]) => (
      <Pressable
        key={half}
        accessibilityRole="tab"
        aria-selected={half === shown}
        onPress={() => onPick(half)}
        style={[styles.tab, half === shown && styles.shown]}
      >
        <Text style={[styles.title, half === shown && styles.shownTitle]}>{title}</Text>
      </Pressable>
    ))}
  </View>
);

const darkGreen = '#225e47';

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', borderBottomWidth: 1, borderColor: colors.border },
  tab: { flex: 1, minHeight: touchTarget, alignItems: 'center', justifyContent: 'center' },
  shown: { borderBottomWidth: 3, borderColor: darkGreen },
  title: { ...type.bodyStrong, color: colors.textSoft },
  shownTitle: { color: darkGreen },
});
