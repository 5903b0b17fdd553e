/*
 * Draws the foot of the sign-in page, a row of badges above the logo and name. It takes no props
 * and holds no state, so it looks the same for each organisation.
 */
import { StyleSheet, View } from 'react-native';
import { CachedImage, colors, fonts, Icon, spacing, Text, type } from '../../core/ui';

/** What the service is audited for, and the product's name. */
export function ComplianceBadges() {
  // `accessible` with a label makes logo and name one element for a screen reader, which reads the
  // name once instead of stopping at both.
  return (
    <View style={styles.foot}>
      <View style={styles.row}>
        <Badge name="HIPAA" icon="verified-user" />
        <Badge name="SOC 2" icon="lock" />
      </View>
      <View accessible accessibilityLabel="Care" style={styles.product}>
        <CachedImage source={require('../../assets/img/logo.png')} resizeMode="contain" style={styles.logo} />
        <Text style={styles.name}>Care</Text>
      </View>
    </View>
  );
}

/**
 * The icon type admits just the two names in use, so a badge with another icon needs its name
 * added here.
 */
function Badge({ name, icon }: { name: string; icon: 'verified-user' | 'lock' }) {
  return (
    <View style={styles.badge}>
      <Icon name={icon} size={22} color={colors.textFaint} />
      <Text style={styles.label}>{name}</Text>
    </View>
  );
}

/**
 * The fixed badge width of 70 keeps the columns equal, however long the names are.
 */
const styles = StyleSheet.create({
  foot: { alignItems: 'center', gap: spacing.lg },
  row: { flexDirection: 'row', gap: spacing.xl },
  badge: { width: 70, alignItems: 'center', gap: spacing.xs },
  label: { ...type.label, fontSize: 12, color: colors.textFaint },
  product: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  logo: { width: 28, height: 28 },
  name: { fontFamily: fonts.bold, fontSize: 20, color: colors.textSoft },
});
