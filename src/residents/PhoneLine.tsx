import type { ReactNode } from 'react';
import { Linking, StyleSheet, View } from 'react-native';
import { DIAL_SCHEME } from '../core/device/dialScheme';
import { colors, Icon, type IconName, spacing, Text, touchTarget, type } from '../core/ui';

interface ContactLineProps {
  icon: IconName;
  /** What the icon stands for. */
  label: string;
  children: ReactNode;
  onPress?: () => void;
}

/** One way to reach somebody, behind its icon. */
export const ContactLine = ({ icon, label, children, onPress }: ContactLineProps) => (
  <View style={styles.line}>
    <Icon name={icon} size={24} color={colors.textSoft} accessibilityLabel={label} />
    <Text accessibilityRole={onPress && 'link'} onPress={onPress} style={[styles.text, onPress && styles.link]}>
      {children}
    </Text>
  </View>
);

/** A tap on the number opens the dialer. The servers may send the word "null" for none. */
export const PhoneLine = ({ number, ...line }: Omit<ContactLineProps, 'children' | 'onPress'> & { number?: string | null }) =>
  number && number !== 'null' ? (
    <ContactLine {...line} onPress={() => void Linking.openURL(DIAL_SCHEME + number)}>
      {number}
    </ContactLine>
  ) : (
    <ContactLine {...line}>---</ContactLine>
  );

const styles = StyleSheet.create({
  line: { minHeight: touchTarget, flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  text: { ...type.body, flex: 1, paddingVertical: spacing.md },
  link: { color: colors.accent },
});
