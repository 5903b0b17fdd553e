/*
 * Puts a card with a title, a text and its buttons side by side into a `ModalLayer`. It holds no
 * state: `isVisible` alone decides whether the card is drawn, and the buttons, a tap outside and
 * the back button each go to a callback of their own. The owner has to turn `isVisible` off in
 * those callbacks that should end the question.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../basics/Button';
import { ModalLayer } from './ModalLayer';
import { Text } from '../basics/Text';
import { colors, fonts, palette, radius, spacing } from '../theme/tokens';

export interface ModalProps {
  isVisible: boolean;
  title?: string;
  description?: string;
  cancelButtonTitle: string;
  cancelButtonPress?: () => void;
  successButtonTitle?: string;
  successButtonPress?: () => void;
  /**
   * Has to be true for the second button to be drawn; its title and callback alone don't bring it
   * up.
   */
  isSubmitVisible?: boolean;
  /**
   * Without it a tap outside does nothing. An empty function is passed on then, because
   * `ModalLayer` would otherwise fall back to `onClose` and treat the tap like the back button.
   */
  onBackdropPress?: () => void;
  /**
   * Reaches the layer as `onClose`, and so serves the Escape key too. Without it both leave the
   * question open.
   */
  onBackButtonPress?: () => void;
}

/** A question with one or two answers. It never closes itself. */
export function Modal(props: ModalProps) {
  return (
    <ModalLayer
      open={props.isVisible}
      onClose={props.onBackButtonPress}
      onBackdropPress={props.onBackdropPress ?? (() => {})}
      backdropColor="rgba(0, 0, 0, 0.7)"
    >
      <View role="dialog" aria-label={props.title} style={styles.card}>
        <Text accessibilityRole="header" style={styles.title}>
          {props.title}
        </Text>
        <Text style={styles.description}>{props.description}</Text>
        <View style={styles.buttons}>
          <Button
            title={props.cancelButtonTitle}
            onPress={props.cancelButtonPress}
            containerStyle={styles.button}
            buttonStyle={styles.cancel}
            titleStyle={styles.cancelTitle}
          />
          {props.isSubmitVisible && (
            <Button
              title={props.successButtonTitle}
              onPress={props.successButtonPress}
              containerStyle={styles.button}
              buttonStyle={styles.success}
            />
          )}
        </View>
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  card: { width: 300, padding: spacing.xl, gap: spacing.md, borderRadius: radius.lg, backgroundColor: palette.white },
  title: { fontFamily: fonts.bold, fontSize: 20, textAlign: 'center', color: palette.black },
  description: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: '#555' },
  buttons: { flexDirection: 'row', gap: spacing.md, marginTop: spacing.sm },
  button: { flex: 1 },
  cancel: { flexGrow: 1, backgroundColor: '#ddd' },
  cancelTitle: { color: colors.textSoft },
  success: { flexGrow: 1, backgroundColor: colors.success },
});
