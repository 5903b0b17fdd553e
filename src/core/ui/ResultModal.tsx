/*
 * Shows a modal that goes from a running animation to a success or a failure with one button.
 * `ResultModal` keeps no state: each render derives the stage from `outcome` and `failed`, and
 * closing is left to the caller's callbacks. The two loader components take another set of props,
 * translate them through `settings` and hand in their own message as the outcome.
 * `Loaderwithmsgcomponent` also puts an address under a success.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from './Button';
import { CachedImage } from './CachedImage';
import { Icon } from './icons';
import { images } from './images';
import { ModalLayer } from './ModalLayer';
import { Text } from './Text';
import { colors, radius, spacing } from './tokens';

export interface ResultModalProps {
  open: boolean;
  /** What is being done, under the animation. */
  working?: string | false | null;
  /** Not set while working; a text is the message, `true` an outcome without words of its own. */
  outcome?: string | boolean | null;
  /** Set: the outcome is a failure. */
  failed?: unknown;
  /** What a failure without words says. */
  failureText?: string;
  /**
   * Called by the button of a success, while the button of a failure calls `onClose`. A callback
   * that is not given leaves its button without effect.
   */
  onDone?: () => void;
  onClose?: () => void;
  doneTitle?: string;
  /** Above the outcome, such as the person it was for. */
  header?: ReactNode;
  /** Between a success and its button. */
  extra?: ReactNode;
}

/** Progress, then its result. It stays until the screen closes it. */
export function ResultModal({
  open,
  working,
  outcome,
  failed,
  failureText = 'Something went wrong, try again.',
  onDone,
  onClose,
  doneTitle = 'Done',
  header,
  extra,
}: ResultModalProps) {
  // `outcome` is tested first, so `failed` alone still counts as working; a failure shows once
  // there is an outcome as well. For example, "Saved" without `failed` gives 'done', and `true`
  // with `failed` set gives 'failed'.
  const stage = !outcome ? 'working' : failed ? 'failed' : 'done';
  // An outcome of `true` has no words: a failure then shows `failureText`, a success just its
  // mark. The content of `failed` is not displayed, since it only picks the stage.
  const message = typeof outcome === 'string' ? outcome : stage === 'failed' ? failureText : '';
  return (
    <ModalLayer open={open} place="full">
      <View role="dialog" aria-live="polite" aria-busy={stage === 'working'} style={styles.panel}>
        <ScrollView contentContainerStyle={styles.stack}>
          {header}
          {stage === 'working' ? (
            <>
              <CachedImage
                source={images.loader}
                resizeMode="contain"
                accessibilityLabel="Working"
                style={styles.busy}
              />
              {Boolean(working) && <Text style={styles.message}>{working}</Text>}
            </>
          ) : (
            <>
              <CachedImage source={stage === 'done' ? images.success : images.failure} style={styles.mark} />
              {message !== '' && <Text style={styles.message}>{message}</Text>}
              {stage === 'done' && extra}
              <Button
                title={stage === 'done' ? doneTitle : 'Close'}
                onPress={stage === 'done' ? onDone : onClose}
                containerStyle={styles.button}
                buttonStyle={stage === 'done' ? styles.done : styles.close}
              />
            </>
          )}
        </ScrollView>
      </View>
    </ModalLayer>
  );
}

/**
 * The loosely typed flags count by their truthiness alone, so an error object or a text serves as
 * well as `true`.
 */
interface LoaderProps {
  showLoaderOverall?: unknown;
  loaderMsg?: string | false | null;
  errorMsg?: unknown;
  closeLoader?: () => void;
  closeLoaderSuccess?: () => void;
}

/**
 * The modal stays in its working stage until `showMsg` is set, even when `errorMsg` is there
 * already.
 */
export function Commonloaderwithmsgcomponent({
  showMsg,
  ...props
}: LoaderProps & { showMsg?: string | boolean | null }) {
  return <ResultModal {...settings(props)} outcome={showMsg} />;
}

/**
 * The address travels as `extra`, which the modal draws in its done stage only, so a failure
 * leaves it out even where the location is known.
 */
export function Loaderwithmsgcomponent({
  checkinMsg,
  location,
  ...props
}: LoaderProps & { checkinMsg?: string | boolean | null; location?: { currentLocation?: string | null } | null }) {
  const address = location?.currentLocation;
  return (
    <ResultModal
      {...settings(props)}
      outcome={checkinMsg}
      extra={
        address && (
          <View style={styles.place}>
            <Icon name="location-on" color="#268af2" />
            <Text adjustsFontSizeToFit numberOfLines={2} style={styles.address}>
              {address}
            </Text>
          </View>
        )
      }
    />
  );
}

/**
 * Declared below the components that call it, which works because they run at render time, after
 * the module has been evaluated. `open` is made a real boolean here because the flag may be of any
 * type.
 */
const settings = ({ showLoaderOverall, loaderMsg, errorMsg, closeLoader, closeLoaderSuccess }: LoaderProps) => ({
  open: Boolean(showLoaderOverall),
  working: loaderMsg,
  failed: errorMsg,
  onDone: closeLoaderSuccess,
  onClose: closeLoader,
});

/**
 * The panel is capped at 90% of the height and its content scrolls, so a long message does not
 * push the button out of reach. `stretch` gives the button the full width although the stack
 * centres its items.
 */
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
  done: { backgroundColor: '#639ce8' },
  close: { backgroundColor: '#931f34' },
  place: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  address: { flexShrink: 1, color: '#268af2' },
});
