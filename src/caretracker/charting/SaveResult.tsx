/*
 * Shows the outcome of a save in a small box, driven entirely by the result prop. The parent opens
 * it by setting a result and must set null again to close it, since onClose merely reports the
 * wish.
 */
import { StyleSheet, View } from 'react-native';
import { Button, CachedImage, colors, images, ModalLayer, radius, spacing, Text, type } from '../../core/ui';

interface SaveResultProps {
  /**
   * Null keeps the layer closed. A success has no button of its own, while a failure adds Close,
   * which calls the same onClose as the layer.
   */
  result: 'success' | 'failure' | null;
  onClose: () => void;
}

/** How a save ended, laid over the filled form. */
export const SaveResult = ({ result, onClose }: SaveResultProps) => (
  <ModalLayer open={result !== null} onClose={onClose}>
    <View role="alertdialog" aria-live="assertive" style={styles.box}>
      <CachedImage source={result === 'success' ? images.success : images.failure} style={styles.mark} />
      <Text style={type.heading}>{result === 'success' ? 'Success' : 'Something Went Wrong'}</Text>
      {result === 'failure' && (
        <Button title="Close" onPress={onClose} containerStyle={styles.button} buttonStyle={styles.close} />
      )}
    </View>
  </ModalLayer>
);

const styles = StyleSheet.create({
  box: {
    width: 280,
    alignItems: 'center',
    gap: spacing.lg,
    padding: spacing.xl,
    borderRadius: radius.lg,
    backgroundColor: colors.surface,
  },
  mark: { width: 72, height: 72 },
  button: { alignSelf: 'stretch' },
  close: { backgroundColor: colors.danger },
});
