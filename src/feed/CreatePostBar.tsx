/*
 * Draws a bar with three places to press: the person's picture, the invitation and the camera. It
 * keeps no state, and a press goes straight to the matching callback from the props.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AuthorPhoto, colors, Icon, IconButton, layout, radius, spacing, Text, touchTarget, type } from '../core/ui';

/** Stands in the empty text of a post, too. */
export const INVITATION = 'We’re doing great things . . . ';

interface Props {
  /**
   * Goes unchanged to `AuthorPhoto`, which takes an empty address or "null" as no picture.
   */
  photo: string | null | undefined;
  name: string;
  onPhoto: () => void;
  /**
   * The box looks like a text field but is a button: nothing is typed here.
   */
  onWrite: () => void;
  onCamera: () => void;
}

/** Invites to write a post. */
export const CreatePostBar = ({ photo, name, onPhoto, onWrite, onCamera }: Props) => (
  <View style={styles.band}>
    <View style={styles.bar}>
      <Pressable accessibilityRole="button" accessibilityLabel="Open User peofile" onPress={onPhoto}>
        <AuthorPhoto uri={photo} name={name} />
      </Pressable>
      <Pressable accessibilityRole="button" onPress={onWrite} style={styles.box}>
        <Text numberOfLines={1} style={styles.invitation}>
          {INVITATION}
        </Text>
      </Pressable>
      <IconButton label="Touch to post Image from camera" onPress={onCamera}>
        <Icon name="photo-camera" size={28} color={colors.accent} />
      </IconButton>
    </View>
  </View>
);

/**
 * The band with its line fills the width, while the bar in it keeps to `layout.column`, centred
 * and at most 720 wide.
 */
const styles = StyleSheet.create({
  band: { borderBottomWidth: 1, borderColor: colors.border, backgroundColor: colors.surface },
  bar: { ...layout.column, flexDirection: 'row', alignItems: 'center', gap: spacing.sm, padding: spacing.md },
  box: {
    flex: 1,
    minHeight: touchTarget,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.round,
  },
  invitation: { ...type.body, color: colors.placeholder },
});
