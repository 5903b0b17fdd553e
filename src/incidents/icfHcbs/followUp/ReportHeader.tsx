import { StyleSheet, View } from 'react-native';
import { colors, type HeaderAction, ScreenHeader, Text, type } from '../../../core/ui';
import { dayText } from './answers';

interface Props {
  title: string;
  /** Several people can have a report of the same incident: the header tells whose it is. */
  report: { firstName?: string; lastName?: string; incidentDate?: string };
  right?: HeaderAction | false;
  onBack: () => void;
}

export function ReportHeader({ title, report, right, onBack }: Props) {
  const { firstName, lastName, incidentDate } = report;
  const about = [[firstName, lastName].filter(Boolean).join(' '), dayText(incidentDate)].filter(Boolean).join(', ');
  return (
    <ScreenHeader
      left="back"
      onLeft={onBack}
      right={right || undefined}
      title={
        <View>
          <Text accessibilityRole="header" numberOfLines={2} maxFontSizeMultiplier={1.3} style={styles.title}>
            {title}
          </Text>
          {about !== '' && (
            <Text numberOfLines={1} style={styles.about}>
              {about}
            </Text>
          )}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  title: { ...type.heading, textAlign: 'center' },
  about: { ...type.small, textAlign: 'center', color: colors.textSoft },
});
