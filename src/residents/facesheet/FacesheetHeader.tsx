import { StyleSheet, View } from 'react-native';
import { colors, Icon, IconButton, type IconName, ScreenHeader, Text, type } from '../../core/ui';

interface Props {
  title: string;
  /** Whose sheet it is: staff are called away between two people. */
  person: string;
  icon?: IconName;
  onBack: () => void;
  onClose: () => void;
}

export const FacesheetHeader = ({ title, person, icon, onBack, onClose }: Props) => (
  <ScreenHeader
    align="left"
    title={
      <>
        <Text accessibilityRole="header" numberOfLines={1} style={type.heading}>
          {title}
        </Text>
        {person !== '' && (
          <Text numberOfLines={1} style={styles.person}>
            {person}
          </Text>
        )}
      </>
    }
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

const styles = StyleSheet.create({
  back: { flexDirection: 'row', alignItems: 'center' },
  person: { ...type.label, color: colors.textSoft },
});
