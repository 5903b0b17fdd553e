/*
 * A bell icon button that hands its press to the caller.
 */
import { colors, IconButton, IconFontAwesome } from '../core/ui';

export const NotificationsButton = ({ onPress }: { onPress: () => void }) => (
  <IconButton label="Open Notifications" onPress={onPress}>
    <IconFontAwesome name="bell-o" size={24} color={colors.text} />
  </IconButton>
);
