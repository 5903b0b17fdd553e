import type { ReactNode } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '../basics/Text';
import { Icon, type IconName } from '../theme/icons';
import { colors, layout, radius, shadows, spacing, tones, type } from '../theme/tokens';

/** From here on the words stand beside the icon, and a tablet shows every tile at once. */
const WIDE = 600;

/** Below it, measured in usual letters, the words of two tiles side by side would be broken. */
const PAIR = 240;

interface TileProps {
  label: string;
  icon: IconName;
  tone: keyof typeof tones;
  /** What waits behind the tile, such as "3 Requests". */
  count?: string;
  onPress: () => void;
}

/** The icon says where, the line below says whether there is something to do. */
export function Tile({ label, icon, tone, count, onPress }: TileProps) {
  const { width, fontScale } = useWindowDimensions();
  const isWide = width >= WIDE;
  const isAlone = (width - 2 * spacing.lg) / fontScale < PAIR;
  return (
    <View style={[styles.cell, isAlone && styles.wholeRow]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={[label.replace('\n', ' '), count].filter(Boolean).join(', ')}
        onPress={onPress}
        style={({ pressed }) => [styles.tile, isWide && styles.wideTile, pressed && styles.pressed]}
      >
        <View style={[styles.icon, { backgroundColor: tones[tone].backgroundColor }]}>
          <Icon name={icon} size={28} color={tones[tone].color} />
        </View>
        <View style={styles.words}>
          <Text numberOfLines={2} style={styles.label}>
            {label}
          </Text>
          {count !== undefined && (
            <Text numberOfLines={1} style={styles.count}>
              {count}
            </Text>
          )}
        </View>
      </Pressable>
    </View>
  );
}

/** Two to a row, one with large letters; a missing tile leaves no gap. */
export const TileGrid = ({ children }: { children: ReactNode }) => <View style={styles.grid}>{children}</View>;

const gap = spacing.md;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -gap / 2 },
  cell: { width: '50%', padding: gap / 2 },
  wholeRow: { width: '100%' },
  tile: {
    flexGrow: 1,
    minHeight: 128,
    gap: spacing.sm,
    ...layout.card,
    boxShadow: shadows.resting,
  },
  wideTile: { flexDirection: 'row', alignItems: 'center', minHeight: 88, gap: spacing.lg },
  words: { flexShrink: 1, gap: spacing.xs },
  pressed: { opacity: 0.6 },
  icon: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.md,
  },
  label: type.bodyStrong,
  count: { ...type.label, color: colors.textSoft },
});
