import type { ReactNode } from 'react';
import { Linking, Pressable, StyleSheet, View } from 'react-native';
import { dialAddress } from '../core/device/dialAddress';
import { alertDialog, colors, Icon, type IconName, spacing, Text, touchTarget, type } from '../core/ui';

interface LineProps {
  icon: IconName;
  /** What the icon stands for. */
  label: string;
}

/** One way to reach somebody, behind its icon. */
export const ContactLine = ({ icon, label, children }: LineProps & { children: ReactNode }) => (
  <View style={styles.line}>
    <Icon name={icon} size={24} color={colors.textSoft} accessibilityLabel={label} />
    <Text style={styles.text}>{children}</Text>
  </View>
);

/** Tablets may have nothing to call with. */
const call = (number: string) =>
  Linking.openURL(dialAddress(number)).catch(() => alertDialog('Warning', `This device can’t call ${number}.`));

/** A tap on the number opens the dialer. The servers may send the word "null" for none. */
export const PhoneLine = ({ number, ...line }: LineProps & { number?: string | null }) =>
  number && number !== 'null' ? (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel={`${line.label}: ${number}`}
      onPress={() => void call(number)}
    >
      <ContactLine {...line}>
        <Text style={styles.link}>{number}</Text>
      </ContactLine>
    </Pressable>
  ) : (
    <ContactLine {...line}>---</ContactLine>
  );

const styles = StyleSheet.create({
  line: { minHeight: touchTarget, flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  text: { ...type.body, flex: 1, paddingVertical: spacing.md },
  link: { color: colors.accent },
});
