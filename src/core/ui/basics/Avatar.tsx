/*
 * Draws a person as a circle, with a picture where there is one and letters otherwise. `Avatar`
 * settles the source, `hasPicture` chooses between the two, and `initials` works out the letters
 * when the caller gives none. The choice rests on the source alone, so a picture that fails to
 * load is not replaced by letters.
 */
import type { ImageProps } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { CachedImage } from './CachedImage';
import { Text } from './Text';
import { colors, fonts } from '../theme/tokens';

const sizes = { small: 34, medium: 50, large: 75, xlarge: 150 } as const;

export interface AvatarProps {
  size?: number | keyof typeof sizes;
  imagePath?: ImageProps['source'];
  source?: ImageProps['source'];
  /** The person's name: read out, and its initials stand in where there is no picture. */
  name?: string;
  /** Where others than those of the first and the last name stand in. */
  letters?: string;
}

/**
 * "Ana Maria Lopez" gives "AL" and "Ana" gives "A". A blank name splits into one empty word, whose
 * missing first letter becomes empty text instead of "undefined".
 */
const initials = (name: string) => {
  const words = name.trim().split(/\s+/);
  return ((words[0]?.[0] ?? '') + (words.length > 1 ? words[words.length - 1][0] : '')).toUpperCase();
};

/**
 * An object with an empty or missing `uri` is itself truthy, hence the look inside it.
 */
const hasPicture = (source: ImageProps['source']) =>
  Boolean(source) && !(typeof source === 'object' && source !== null && 'uri' in source && !source.uri);

/**
 * `imagePath` steps in only when `source` is `undefined`; a `null` source is kept and leads to the
 * letters.
 */
export function Avatar({ size = 'medium', imagePath, source = imagePath, name, letters }: AvatarProps) {
  const side = typeof size === 'number' ? size : sizes[size];
  const circle = { width: side, height: side, borderRadius: side / 2 };
  if (hasPicture(source))
    return <CachedImage source={source} accessibilityLabel={name} style={[styles.circle, circle]} />;
  return (
    <View accessible={Boolean(name)} accessibilityLabel={name} style={[styles.circle, circle]}>
      <Text style={[styles.initials, { fontSize: side * 0.38 }]}>{letters ?? initials(name ?? '')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.accentSoft },
  initials: { fontFamily: fonts.medium, color: colors.accentPressed },
});
