import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { StaffPopupInfo } from '../../types/feed';
import { Avatar } from '../basics/Avatar';
import { Text } from '../basics/Text';
import { colors, spacing, type } from '../theme/tokens';
import { Sheet } from './Sheet';

interface Props {
  open: boolean;
  /** False until it has come. */
  staff: StaffPopupInfo | false | undefined;
  onClose: () => void;
}

/** Who a colleague is and how to reach them. */
export function StaffCard({ open, staff, onClose }: Props) {
  const window = useWindowDimensions();
  const picture = staff && staff.imagePath && staff.imagePath !== 'null' ? { uri: staff.imagePath } : undefined;
  const rows = [
    ['Display Name', staff && `${staff.lastName}, ${staff.firstName}`],
    ['Email', staff && staff.email],
    ['Phone', staff && staff.cellPhone],
    ['Designation', staff && staff.designation],
  ] as const;
  return (
    <Sheet open={open} title="Staff" onClose={onClose}>
      <ScrollView contentContainerStyle={styles.card}>
        <Avatar
          size={Math.min(180, window.height / 4)}
          source={picture}
          name={staff ? `${staff.lastName} ${staff.firstName}` : undefined}
        />
        {rows.map(([label, value]) => (
          <View key={label} accessible accessibilityLabel={`${label}, ${value || 'unknown'}`} style={styles.row}>
            <Text selectable style={type.bodyStrong}>
              {staff ? value || '--' : '....'}
            </Text>
            <Text style={styles.label}>{label}</Text>
          </View>
        ))}
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: spacing.md, padding: spacing.xl },
  row: { alignSelf: 'stretch', paddingBottom: spacing.sm, borderBottomWidth: 1, borderColor: colors.border },
  label: { ...type.small, color: colors.textSoft },
});
