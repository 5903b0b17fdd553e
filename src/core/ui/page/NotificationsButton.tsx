import { IconFontAwesome } from '../theme/icons';
import { colors } from '../theme/tokens';
import { IconButton } from './ScreenHeader';

export const NotificationsButton = ({ onPress }: { onPress: () => void }) => (
  <IconButton label="Open Notifications" onPress={onPress}>
    <IconFontAwesome name="bell-o" size={24} color={colors.text} />
  </IconButton>
);
