/*
 * Puts a bell into the shared IconButton, whose label names it because the glyph itself is hidden
 * from screen readers.
 */
import { IconFontAwesome } from '../theme/icons';
import { colors } from '../theme/tokens';
import { IconButton } from './ScreenHeader';

export const NotificationsButton = ({
  label = 'Open Notifications',
  onPress,
}: {
  label?: string;
  onPress: () => void;
}) => (
  <IconButton label={label} onPress={onPress}>
    <IconFontAwesome name="bell-o" size={24} color={colors.text} />
  </IconButton>
);
