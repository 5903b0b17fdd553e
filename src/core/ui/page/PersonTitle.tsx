/*
 * Sets a picture and a name side by side as a heading. The picture is hidden from screen readers,
 * since the name beside it already says who is meant.
 */
import { StyleSheet, View } from 'react-native';
import { Avatar } from '../basics/Avatar';
import { Text } from '../basics/Text';
import { spacing, type } from '../theme/tokens';

/** Whom a screen is about, in its header. */
export function PersonTitle({ name, imagePath }: { name: string; imagePath: string | null }) {
  return (
    <View style={styles.row}>
      <View aria-hidden>
        <Avatar size={40} imagePath={imagePath} name={name} />
      </View>
      <Text accessibilityRole="header" style={styles.name}>
        {name}
      </Text>
    </View>
  );
}

/**
 * A long name shrinks and wraps beside the picture instead of pushing past the end of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  name: { ...type.heading, flexShrink: 1 },
});
