/*
 * Draws a row of tabs and marks the one whose key equals the shown key. It keeps no state: a press
 * only reports the key through onPick, and the mark moves when the owner passes a new shown key.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '../basics/Text';
import { Icon, type IconName } from '../theme/icons';
import { colors, spacing, touchTarget, type } from '../theme/tokens';

/**
 * The key's type is carried through to onPick, so an owner with keys 'a' | 'b' gets back exactly
 * these and no plain string.
 */
export interface Tab<Key extends string = string> {
  key: Key;
  title: string;
  icon?: IconName;
}

interface Props<Key extends string> {
  tabs: readonly Tab<Key>[];
  shown: Key;
  /**
   * Called for the shown tab too, so the owner has to cope with a key it already has.
   */
  onPick: (key: Key) => void;
  /** Of the shown tab. */
  color?: string;
}

/** Tabs that share the width evenly. */
export const TabBar = <Key extends string>({ tabs, shown, onPick, color = colors.accent }: Props<Key>) => (
  <View role="tablist" style={styles.bar}>
    {tabs.map(({ key, title, icon }) => {
      // Keys must be unique, since they are also React's keys. If none matches, no tab is marked.
      const isShown = key === shown;
      const ink = isShown ? color : colors.textSoft;
      return (
        <Pressable
          key={key}
          role="tab"
          aria-label={title}
          aria-selected={isShown}
          onPress={() => onPick(key)}
          style={[styles.tab, isShown && { borderBottomColor: color }]}
        >
          {icon && <Icon name={icon} size={20} color={ink} />}
          <Text numberOfLines={1} maxFontSizeMultiplier={1.4} style={[styles.title, { color: ink }]}>
            {title}
          </Text>
        </Pressable>
      );
    })}
  </View>
);

/**
 * Each tab has its 3 point bottom border from the start, only transparent, so marking one changes
 * a colour and shifts nothing.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
    backgroundColor: colors.surface,
  },
  tab: {
    flex: 1,
    minHeight: touchTarget + 4,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.xs,
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  title: { ...type.bodyStrong, flexShrink: 1 },
});
