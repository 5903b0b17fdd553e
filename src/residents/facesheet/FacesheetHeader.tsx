/*
 * Lays out the bar above a facesheet tab, with the person's name under the title. It keeps no
 * state; both ways out are handed in.
 */
import { StyleSheet, View } from 'react-native';
import { colors, Icon, IconButton, type IconName, ScreenHeader } from '../../core/ui';

interface Props {
  title: string;
  /** Whose sheet it is: staff are called away between two people. */
  person: string;
  /**
   * Sits inside the back button, so a tap on it goes back too.
   */
  icon?: IconName;
  onBack: () => void;
  /**
   * Apart from onBack because FacesheetTab pops two screens here.
   */
  onClose: () => void;
}

export const FacesheetHeader = ({ title, person, icon, onBack, onClose }: Props) => (
  <ScreenHeader
    align="left"
    title={title}
    subtitle={person}
    left={
      <IconButton label="Back" onPress={onBack}>
        <View style={styles.back}>
          <Icon name="chevron-left" size={32} color={colors.text} />
          {icon && <Icon name={icon} size={24} color={colors.accent} />}
        </View>
      </IconButton>
    }
    onClose={onClose}
  />
);

const styles = StyleSheet.create({ back: { flexDirection: 'row', alignItems: 'center' } });
