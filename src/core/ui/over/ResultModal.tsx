import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLate } from '../../hooks/useLate';
import { Button } from '../basics/Button';
import { CachedImage } from '../basics/CachedImage';
import { Icon } from '../theme/icons';
import { images } from '../theme/images';
import { ModalLayer } from './ModalLayer';
import { Text } from '../basics/Text';
import { colors, radius, spacing } from '../theme/tokens';

export interface ResultModalProps {
  open: boolean;
  /** What is being done, under the animation. */
  working?: string | false | null;
  /** Not set while working; a text is the message, `true` an outcome without words of its own. */
  outcome?: string | boolean | null;
  /** Set: the outcome is a failure. */
  failed?: unknown;
  /** Without it a success shows no button: the screen leads on by itself. */
  onDone?: () => void;
  onClose?: () => void;
  doneTitle?: string;
  /** Files are under way, which may take long: no way out is offered meanwhile. */
  sendsFiles?: boolean;
  /** A success that shows more than its mark and words. */
  success?: ReactNode;
  /** Between a success and its button. */
  extra?: ReactNode;
}

const NO_ANSWER = 'No answer yet. It may have been saved: look before you send it again.';

/** Progress, then its result. It stays until the screen closes it. */
export function ResultModal({
  open,
  working,
  outcome,
  failed,
  onDone,
  onClose,
  doneTitle = 'Done',
  sendsFiles = false,
  success,
  extra,
}: ResultModalProps) {
  const stage = !outcome ? 'working' : failed ? 'failed' : 'done';
  // Nobody should have to stay before a window that hides what they typed.
  const isLate = useLate(open && stage === 'working' && !sendsFiles && onClose !== undefined);
  const message = typeof outcome === 'string' ? outcome : stage === 'failed' ? 'Something went wrong, try again.' : '';
  return (
    <ModalLayer open={open} place="full">
      <View role="dialog" aria-live="polite" aria-busy={stage === 'working'} style={styles.panel}>
        <ScrollView contentContainerStyle={styles.stack}>
          {stage === 'working' ? (
            <>
              <CachedImage
                source={images.loader}
                resizeMode="contain"
                accessibilityLabel="Working"
                style={styles.busy}
              />
              {(isLate || Boolean(working)) && <Text style={styles.message}>{isLate ? NO_ANSWER : working}</Text>}
              {isLate && (
                <Button title="Close" onPress={onClose} containerStyle={styles.button} buttonStyle={styles.close} />
              )}
            </>
          ) : (
            <>
              {stage === 'done' && success ? (
                success
              ) : (
                <>
                  <CachedImage source={stage === 'done' ? images.success : images.failure} style={styles.mark} />
                  {message !== '' && <Text style={styles.message}>{message}</Text>}
                </>
              )}
              {stage === 'done' && extra}
              {(stage === 'failed' || onDone) && (
                <Button
                  title={stage === 'done' ? doneTitle : 'Close'}
                  onPress={stage === 'done' ? onDone : onClose}
                  containerStyle={styles.button}
                  buttonStyle={stage === 'failed' && styles.close}
                />
              )}
            </>
          )}
        </ScrollView>
      </View>
    </ModalLayer>
  );
}

interface LoaderProps {
  showLoaderOverall?: unknown;
  loaderMsg?: string | false | null;
  errorMsg?: unknown;
  sendsFiles?: boolean;
  doneTitle?: string;
  extra?: ReactNode;
  closeLoader?: () => void;
  closeLoaderSuccess?: () => void;
}

export function Commonloaderwithmsgcomponent({
  showMsg,
  ...props
}: LoaderProps & { showMsg?: string | boolean | null }) {
  return <ResultModal {...settings(props)} outcome={showMsg} />;
}

/** The window of a save; screens have it drawn by their `saveWindow`. */
export function Loaderircomponent({ successMsg, ...props }: LoaderProps & { successMsg?: string | boolean | null }) {
  return <ResultModal {...settings(props)} outcome={successMsg} />;
}

/** Where something was recorded. */
export const PlaceLine = ({ address }: { address: string }) => (
  <View style={styles.place}>
    <Icon name="location-on" color={colors.accent} />
    <Text adjustsFontSizeToFit numberOfLines={2} style={styles.address}>
      {address}
    </Text>
  </View>
);

export function Loaderwithmsgcomponent({
  checkinMsg,
  location,
  ...props
}: LoaderProps & { checkinMsg?: string | boolean | null; location?: { currentLocation?: string | null } | null }) {
  const address = location?.currentLocation;
  return <ResultModal {...settings(props)} outcome={checkinMsg} extra={address && <PlaceLine address={address} />} />;
}

const settings = ({
  showLoaderOverall,
  loaderMsg,
  errorMsg,
  sendsFiles,
  doneTitle,
  extra,
  closeLoader,
  closeLoaderSuccess,
}: LoaderProps) => ({
  sendsFiles,
  doneTitle,
  extra,
  open: Boolean(showLoaderOverall),
  working: loaderMsg,
  failed: errorMsg,
  onDone: closeLoaderSuccess,
  onClose: closeLoader,
});

const styles = StyleSheet.create({
  panel: {
    width: '100%',
    maxWidth: 480,
    maxHeight: '90%',
    marginTop: 50,
    paddingHorizontal: 30,
    alignSelf: 'center',
  },
  stack: {
    alignItems: 'center',
    gap: spacing.lg,
    padding: spacing.xl,
    borderRadius: radius.md,
    backgroundColor: colors.surface,
  },
  busy: { width: 100, height: 70 },
  mark: { width: 80, height: 80 },
  message: { fontSize: 17, lineHeight: 24, textAlign: 'center' },
  button: { alignSelf: 'stretch' },
  close: { backgroundColor: '#931f34' },
  place: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  address: { flexShrink: 1, color: colors.accent },
});
