/*
 * Shows one colleague in a sheet: a picture or initials on top, then a row for each detail. It
 * keeps no state of its own; the caller decides when it is open and hands in the record. While the
 * record is missing the rows show dots, and once it is there an empty detail shows two dashes.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { StaffPopupInfo } from '../../types/feed';
import { Avatar } from '../basics/Avatar';
import { CachedImage } from '../basics/CachedImage';
import { Text } from '../basics/Text';
import { colors, spacing, type } from '../theme/tokens';
import { Sheet } from './Sheet';

interface Props {
  open: boolean;
  /** False until it has come. */
  staff: StaffPopupInfo | false | undefined;
  /** Between last and first name. */
  between?: string;
  onClose: () => void;
}

/** Who a colleague is and how to reach them. */
export function StaffCard({ open, staff, between = ', ', onClose }: Props) {
  // An empty part is dropped before joining, so no separator is left hanging: "Lee" and "Grace"
  // give "Lee, Grace", "Lee" alone gives "Lee".
  const name = staff ? [staff.lastName, staff.firstName].filter(Boolean).join(between) : '';
  // The label doubles as the row's key, so no two may be equal.
  const rows = [
    ['Display Name', name],
    ['Email', staff && staff.email],
    ['Phone', staff && staff.cellPhone],
    ['Designation', staff && staff.designation],
  ] as const;
  // A path can also be the word 'null' as text, which would pass as a real address; it gets the
  // initials instead.
  return (
    <Sheet open={open} title="Staff" handle onClose={onClose}>
      <ScrollView>
        {staff && staff.imagePath && staff.imagePath !== 'null' ? (
          <CachedImage uri={staff.imagePath} style={styles.picture} />
        ) : (
          <View aria-hidden style={styles.initials}>
            <Avatar size={120} name={name} />
          </View>
        )}
        <View style={styles.rows}>
          {rows.map(([label, value]) => (
            <View key={label} accessible accessibilityLabel={value || undefined} style={styles.row}>
              <Text selectable style={type.bodyStrong}>
                {staff ? value || '--' : '....'}
              </Text>
              <Text style={styles.label}>{label}</Text>
            </View>
          ))}
        </View>
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 1.5, backgroundColor: colors.border },
  initials: { alignItems: 'center', paddingTop: spacing.xl },
  rows: { gap: spacing.md, padding: spacing.xl },
  row: { paddingBottom: spacing.sm, borderBottomWidth: 1, borderColor: colors.border },
  label: { ...type.small, color: colors.textSoft },
});
