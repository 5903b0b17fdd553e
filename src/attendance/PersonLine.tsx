/*
 * Draws one person as a row: an optional box, then the photo and name, then whatever the caller
 * puts beside or under them. The row keeps no state: ticks and texts come in as props, and taps go
 * out through the callbacks. The box and the person are separate targets, so ticking somebody
 * doesn't also set off `onPress`.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Checkbox, colors, Icon, images, CachedImage, spacing, Text, touchTarget, type } from '../core/ui';

interface Props {
  name: string;
  /**
   * Missing, null, empty or the text 'null' all lead to the blank picture.
   */
  imagePath?: string | null;
  photoSize?: number;
  /** A box at the start of the line; without `onPress` it can't be ticked. */
  box?: { label: string; isTicked?: boolean; onPress?: () => void };
  /** A tap on the person. */
  onPress?: () => void;
  /** Behind the person. */
  actions?: ReactNode;
  /** Under the whole line. */
  below?: ReactNode;
  /** Under the name. */
  children?: ReactNode;
}

/** One person in a list of attendance. */
export function PersonLine({ name, imagePath, photoSize = 50, box, onPress, actions, below, children }: Props) {
  // Half the size as radius makes a circle: 50 wide and high gives a radius of 25.
  const photo = { width: photoSize, height: photoSize, borderRadius: photoSize / 2 };
  // The word 'null' is a non-empty string and would pass as a path without the second test. The
  // `!` on `imagePath` below relies on this line.
  const hasPhoto = Boolean(imagePath) && imagePath !== 'null';
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        {box &&
          (box.onPress ? (
            <Checkbox
              checked={box.isTicked === true}
              accessibilityLabel={box.label}
              onPress={box.onPress}
              style={styles.box}
            />
          ) : (
            <View accessible accessibilityLabel={box.label} style={styles.box}>
              <Icon name="disabled-by-default" size={24} color={colors.disabled} />
            </View>
          ))}
        <Pressable
          disabled={!onPress}
          onPress={onPress}
          style={({ pressed }) => [styles.person, pressed && styles.pressed]}
        >
          <CachedImage source={hasPhoto ? { uri: imagePath! } : images.blank} style={photo} />
          <View style={styles.texts}>
            <Text style={styles.name}>{name}</Text>
            {children}
          </View>
        </Pressable>
        {actions}
      </View>
      {below}
    </View>
  );
}

/**
 * `texts` takes the width left beside the photo, so a long name wraps instead of pushing `actions`
 * out of the line.
 */
const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, borderBottomColor: colors.border, backgroundColor: colors.surface },
  line: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.sm },
  box: { minWidth: touchTarget, minHeight: touchTarget, alignItems: 'center', justifyContent: 'center' },
  person: {
    flex: 1,
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.md,
  },
  pressed: { backgroundColor: colors.accentSoft },
  texts: { flex: 1, gap: 2 },
  name: type.bodyStrong,
});
