/*
 * Lays an error card over the screen through `ModalLayer`: a picture, a title, a text and one wide
 * button below them. The component keeps no state of its own. The corner button and the layer's
 * own close request both only call `onPressClose`, so the card goes when the caller reacts to
 * that. The lower button calls the retry handler when there is one and the close handler
 * otherwise.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { isTab } from '../../device';
import { isEmpty } from '../../helpers';
import { Button } from '../basics/Button';
import { CachedImage } from '../basics/CachedImage';
import { FontSize } from '../theme/dimensions';
import { Icon } from '../theme/icons';
import { images } from '../theme/images';
import { ModalLayer } from '../over/ModalLayer';
import { IconButton } from './ScreenHeader';
import { Text } from '../basics/Text';
import { Headingstyle } from '../theme/textStyles';
import { colors, radius, spacing } from '../theme/tokens';

export interface ErrorMessageProps {
  visible: boolean;
  /**
   * Undefined and '' both give 'AN ERROR OCCURRED', on the card and for screen readers.
   */
  title?: string;
  description?: string;
  /** With it the card's button is "Retry", else "Close". */
  onRetryPress?: () => void;
  onPressClose?: () => void;
}

/** An error laid over the screen. It stays until the caller clears `visible`. */
export function ErrorMessage({ visible, title, description, onRetryPress, onPressClose }: ErrorMessageProps) {
  // The hook draws the card anew when the window changes, so its size follows a rotation.
  const window = useWindowDimensions();
  const tablet = isTab();
  const plain = isEmpty(description);
  // A phone window of 400 by 800 with a description gives a card 320 wide and at least 360 high,
  // and a picture at least 201.6 high (360 * 0.56). Without a description the minimum is 336. It
  // is only a minimum, so a long text makes the card taller.
  const size = { width: window.width * (tablet ? 0.7 : 0.8), minHeight: window.height * (plain ? 0.42 : 0.45) };
  return (
    <ModalLayer open={visible} onClose={onPressClose}>
      <View role="alertdialog" aria-label={title || 'AN ERROR OCCURRED'} style={[styles.card, size]}>
        <View style={styles.corner}>
          <IconButton label="Close" onPress={onPressClose}>
            <Icon name="close" size={tablet ? 30 : 20} color={colors.text} />
          </IconButton>
        </View>
        <CachedImage
          source={images.error}
          resizeMode="contain"
          style={[styles.picture, { minHeight: size.minHeight * 0.56 }]}
        />
        <Text style={styles.title}>{title || 'AN ERROR OCCURRED'}</Text>
        <Text style={styles.description}>{description}</Text>
        <Button
          title={onRetryPress ? 'Retry' : 'Close'}
          accessibilityLabel={onRetryPress ? 'Retry' : 'Close message'}
          onPress={onRetryPress ?? onPressClose}
          containerStyle={[styles.button, !onRetryPress && { marginTop: plain ? -4 : 8 }]}
          buttonStyle={{ height: tablet ? 50 : 40 }}
          titleStyle={{ fontSize: FontSize(14), lineHeight: undefined }}
        />
      </View>
    </ModalLayer>
  );
}

/**
 * `corner` is absolute, so `space-between` leaves it out when it spreads the rest, and its
 * `zIndex` keeps it above the picture, which is drawn later.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.sm,
    padding: spacing.lg,
    borderRadius: 24,
    backgroundColor: colors.surface,
  },
  corner: { position: 'absolute', top: spacing.xs, right: spacing.sm, zIndex: 1 },
  picture: { width: '100%', flexGrow: 1, borderRadius: radius.md },
  title: { ...Headingstyle.h3, fontSize: FontSize(14), lineHeight: 24, textAlign: 'center', color: '#F5440D' },
  description: { ...Headingstyle.h5, fontSize: FontSize(12), textAlign: 'center' },
  button: { width: '40%' },
});
