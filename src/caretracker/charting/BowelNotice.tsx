/*
 * Draws a full-page warning with two ways out. OK runs onSave, while the Close button and the
 * layer's own closing both run onClose, so leaving the page any other way than OK does not call
 * for the save. No state is held here: the parent decides through open when the page shows and
 * must change it after either answer.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, colors, fonts, ModalLayer, spacing, Text, type } from '../../core/ui';

interface BowelNoticeProps {
  open: boolean;
  /**
   * Printed as given, so 3 reads "No BMs reading found from the last 3 day(s)."
   */
  days: number;
  onSave: () => void;
  onClose: () => void;
}

/** Nobody has recorded a bowel movement for days: what to do, before another "No BM" is saved. */
export const BowelNotice = ({ open, days, onSave, onClose }: BowelNoticeProps) => {
  // The layer covers the whole screen, so the bottom inset is added to the usual padding to keep
  // the buttons above the system's own area.
  const { bottom } = useSafeAreaInsets();
  return (
    <ModalLayer open={open} place="full" onClose={onClose}>
      <View
        role="alertdialog"
        aria-label="Abnormal BM Record Reading"
        style={[styles.page, { paddingBottom: bottom + spacing.xl }]}
      >
        <ScrollView contentContainerStyle={styles.text}>
          <Text accessibilityRole="header" style={styles.title}>
            Abnormal BM Record Reading
          </Text>
          <Text style={type.body}>
            <Text style={styles.strong}>No BM:</Text>
            {` No BMs reading found from the last ${days} day(s).`}
          </Text>
          <Text style={type.heading}>Instructions</Text>
          <Text style={type.body}>1. Call/Notify RN or ALM immediately.</Text>
          <Text style={type.body}>2. Call Physician As needed.</Text>
          <Text style={styles.small}>
            Users will be informed via alert/email depneding upon the workflow rule define. Go to Workflow Manager to
            see the defined rule(s)
          </Text>
        </ScrollView>
        <View style={styles.buttons}>
          <Button type="outline" title="Close" onPress={onClose} containerStyle={styles.button} />
          <Button title="OK" onPress={onSave} containerStyle={styles.button} />
        </View>
      </View>
    </ModalLayer>
  );
};

/**
 * The text and the button row share a width limit of 640 and are both centred, so their edges line
 * up on a wide screen. The buttons stand outside the ScrollView and stay in reach however long the
 * text is.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 60, backgroundColor: colors.surface },
  text: { width: '100%', maxWidth: 640, alignSelf: 'center', gap: spacing.lg, padding: spacing.xl },
  title: { ...type.title, color: colors.danger },
  strong: { fontFamily: fonts.bold },
  small: { ...type.small, color: colors.textSoft },
  buttons: {
    width: '100%',
    maxWidth: 640,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: spacing.md,
    paddingHorizontal: spacing.xl,
  },
  button: { flex: 1 },
});
