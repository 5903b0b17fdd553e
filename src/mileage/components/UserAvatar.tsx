/*
 * Draws a card with the user's picture, name and designation, taking everything from the one
 * loginUserInfo prop.
 */
import { StyleSheet, View } from 'react-native';
import { lastFirst } from '../../core/names';
import { CachedImage, colors, images, layout, radius, spacing, Text, type } from '../../core/ui';
import type { UserInfo } from '../../core/userInfo';

/** Who is signed in. */
export const UserAvatar = ({ loginUserInfo = {} }: { loginUserInfo?: UserInfo }) => {
  // The default covers a user that is still undefined, not null, which can't be destructured.
  const { imagePath, designation } = loginUserInfo;
  // An empty imagePath counts as none and gives the blank picture, so no image is requested from
  // an empty address.
  return (
    <View style={styles.card}>
      <CachedImage source={imagePath ? { uri: imagePath } : images.blank} style={styles.picture} />
      <View style={styles.texts}>
        <Text style={type.heading}>{lastFirst(loginUserInfo)}</Text>
        <Text style={styles.designation}>{designation}</Text>
      </View>
    </View>
  );
};

/**
 * The texts take the width that the fixed 72 by 72 picture leaves.
 */
const styles = StyleSheet.create({
  card: { ...layout.card, flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  picture: { width: 72, height: 72, borderRadius: radius.round, backgroundColor: colors.background },
  texts: { flex: 1, gap: spacing.xs },
  designation: { ...type.body, color: colors.textSoft },
});
