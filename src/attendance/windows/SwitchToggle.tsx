/*
 * Draws a platform switch in the app's track colours, with an accessibility label that speaks the
 * current position; the parent passes the value and receives each change.
 */
import { Switch } from 'react-native';
import { colors } from '../../core/ui';

interface Props {
  switch1Value: boolean;
  toggleSwitch1: (value: boolean) => void;
}

/** Its position is the screen's to keep. */
export const SwitchToggle = ({ switch1Value, toggleSwitch1 }: Props) => (
  <Switch
    value={switch1Value}
    onValueChange={toggleSwitch1}
    accessibilityLabel={`Quick scan ${switch1Value ? 'active' : 'in-active'} tap to change`}
    trackColor={{ true: colors.accent, false: colors.borderStrong }}
  />
);
