/*
 * Draws alerts, menus and toasts with the app's own components, for platforms and cases where the
 * system's dialogs aren't used. Each `draw` function puts a node in the overlay list and gets back
 * the function that removes it. The cards call that function first and then tell the caller what
 * was chosen. Alerts and menus also say what happens at the session's end; a toast only has its
 * timer.
 */
import { Platform, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AlertButton, AlertRequest, MenuRequest } from './dialogRequests';
import { ModalLayer } from './ModalLayer';
import { openOverlay } from './overlays';
import { Text } from '../basics/Text';
import { colors, palette, radius, spacing, touchTarget, type } from '../theme/tokens';

const toastTime = 3000;

/**
 * Lays an alert over the app. It goes by a button, by being dismissed where that is allowed, when
 * `until` is fulfilled, or at the session's end unless it outlives that.
 */
export function drawAlert(alert: AlertRequest): void {
  // The last argument decides by its mere presence whether the session's end removes the alert. So
  // it is a function even when there is no `onDismiss` to call.
  const close = openOverlay(
    'screen',
    (close) => <AlertCard alert={alert} close={close} />,
    alert.outlivesSession ? undefined : () => alert.onDismiss?.(),
  );
  // The value isn't used here: `confirm` listens to the same promise and takes its answer from
  // there.
  void alert.until?.then(() => {
    close();
    alert.onDismiss?.();
  });
}

/**
 * At the session's end the owner hears `undefined`, the same as for a menu closed without a
 * choice, so a promise waiting on it settles.
 */
export const drawMenu = (menu: MenuRequest): void =>
  void openOverlay(
    'screen',
    (close) => <MenuCard menu={menu} close={close} />,
    () => menu.onClose(undefined),
  );

let closeLastToast = () => {};

/**
 * Only one toast is in sight at a time, and it lets touches through to what lies below.
 */
export function drawToast(text: string): void {
  closeLastToast();
  const close = openOverlay('notice', () => (
    <View pointerEvents="none" role="status" style={styles.toast}>
      <Text style={styles.toastText}>{text}</Text>
    </View>
  ));
  closeLastToast = close;
  // The timer of a replaced toast isn't stopped. It holds the `close` of its own toast, so when it
  // fires late it finds nothing to remove and leaves the newer one alone.
  setTimeout(close, toastTime);
}

function AlertCard({ alert, close }: { alert: AlertRequest; close: () => void }) {
  const { title, message, about, buttons, cancelable, onDismiss } = alert;
  // Side by side there is room for two short texts: "Cancel" and "Yes" share a row, while three
  // buttons, or one text of 15 characters, put them under each other.
  const stacked = buttons.length > 2 || buttons.some(({ text }) => text.length > 14);
  const dismiss = () => {
    close();
    onDismiss?.();
  };
  // Makes the handler for one button. The card goes first, so it is gone even if the button's
  // operation throws, and what that operation opens comes after it.
  const press = (button: AlertButton) => () => {
    close();
    button.onPress?.();
  };
  // By keyboard a message is closed as it is read: without looking for its one button.
  const onlyButton = Platform.OS === 'web' && !cancelable && buttons.length === 1 ? buttons[0] : undefined;
  // Without `cancelable` the layer gets no `onClose`, and the buttons are the way out. An alert
  // may have an empty title; then the message names it for screen readers. Buttons are keyed by
  // their place, as two may bear the same text.
  return (
    <ModalLayer open isAlert onClose={cancelable ? dismiss : undefined} onEscape={onlyButton && press(onlyButton)}>
      <View role="alertdialog" aria-label={title || message} style={styles.alert}>
        <ScrollView style={styles.alertTexts} contentContainerStyle={styles.alertText}>
          {title !== '' && (
            <Text accessibilityRole="header" style={styles.alertTitle}>
              {title}
            </Text>
          )}
          {Boolean(message) && <Text style={styles.alertMessage}>{message}</Text>}
          {Boolean(about) && <Text style={styles.alertAbout}>{about}</Text>}
        </ScrollView>
        <View style={stacked ? styles.stacked : styles.inRow}>
          {buttons.map((button, index) => (
            <Pressable
              key={index}
              accessibilityRole="button"
              onPress={press(button)}
              style={({ pressed }) => [
                styles.choice,
                !stacked && styles.half,
                index > 0 && (stacked ? styles.under : styles.beside),
                pressed && styles.pressed,
              ]}
            >
              <Text style={[styles.choiceText, styles[button.style ?? 'default']]}>{button.text}</Text>
            </Pressable>
          ))}
        </View>
      </View>
    </ModalLayer>
  );
}

/**
 * A list of options rising from the bottom edge, with the closing entry as its last row. The
 * bottom inset is added to its padding, so that entry stays clear of the system's bar.
 */
function MenuCard({ menu, close }: { menu: MenuRequest; close: () => void }) {
  const { title, about, options, destructive, cancel = 'Cancel', onClose } = menu;
  const { bottom } = useSafeAreaInsets();
  // Called without a place, as for a press outside, it makes a handler that reports `undefined`.
  const pick = (index?: number) => () => {
    close();
    onClose(index);
  };
  // The closing entry sits at `options.length` and must not be reported as a choice: with "Edit"
  // and "Delete" the rows are 0, 1 and 2, and row 2 gives `undefined`. The same count picks out
  // its softer colour.
  return (
    <ModalLayer open place="bottom" animation="slide" onClose={pick()}>
      <View
        role="menu"
        aria-label={title || about || 'Options'}
        style={[styles.menu, { paddingBottom: bottom + spacing.lg }]}
      >
        {Boolean(title || about) && (
          <View style={styles.menuHead}>
            {Boolean(title) && <Text style={styles.menuTitle}>{title}</Text>}
            {Boolean(about) && <Text style={styles.menuAbout}>{about}</Text>}
          </View>
        )}
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.options}>
          {[...options, cancel].map((text, index) => (
            <Pressable
              key={index}
              accessibilityRole="menuitem"
              onPress={pick(index < options.length ? index : undefined)}
              style={({ pressed }) => [styles.option, index > 0 && styles.under, pressed && styles.pressed]}
            >
              <Text
                style={[
                  styles.optionText,
                  index === options.length && styles.cancel,
                  index === destructive && styles.destructive,
                ]}
              >
                {text}
              </Text>
            </Pressable>
          ))}
        </ScrollView>
      </View>
    </ModalLayer>
  );
}

/**
 * `default`, `cancel` and `destructive` are looked up by a button's `style`, so their names must
 * match those values. `default` is empty but has to exist for the lookup.
 */
const styles = StyleSheet.create({
  alert: {
    width: 300,
    maxWidth: '100%',
    flexShrink: 1,
    borderRadius: radius.lg,
    backgroundColor: colors.surface,
    overflow: 'hidden',
  },
  // What somebody wrote can be long: the buttons stay in sight.
  alertTexts: { flexGrow: 0 },
  alertText: { padding: spacing.xl, gap: spacing.sm },
  alertTitle: { ...type.heading, textAlign: 'center' },
  alertMessage: { ...type.body, textAlign: 'center', color: colors.textSoft },
  alertAbout: { ...type.bodyStrong, textAlign: 'center' },
  stacked: { borderTopWidth: 1, borderColor: colors.border },
  inRow: { flexDirection: 'row', borderTopWidth: 1, borderColor: colors.border },
  choice: { minHeight: touchTarget + 4, alignItems: 'center', justifyContent: 'center', padding: spacing.md },
  half: { flex: 1 },
  beside: { borderLeftWidth: 1, borderColor: colors.border },
  under: { borderTopWidth: 1, borderColor: colors.border },
  pressed: { backgroundColor: colors.accentSoft },
  choiceText: { ...type.bodyStrong, color: colors.accent, textAlign: 'center' },
  default: {},
  cancel: { color: colors.textSoft },
  destructive: { color: colors.danger },
  menu: {
    flexShrink: 1,
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    borderTopLeftRadius: radius.lg,
    borderTopRightRadius: radius.lg,
    backgroundColor: colors.surface,
  },
  menuHead: { padding: spacing.lg, gap: spacing.xs },
  menuTitle: { ...type.label, color: colors.textSoft, textAlign: 'center' },
  menuAbout: { ...type.bodyStrong, textAlign: 'center' },
  options: { flexGrow: 0 },
  option: { minHeight: 52, justifyContent: 'center', paddingHorizontal: spacing.xl, paddingVertical: spacing.md },
  optionText: type.body,
  toast: {
    marginTop: 'auto',
    maxWidth: 420,
    paddingHorizontal: spacing.xl,
    paddingVertical: spacing.md,
    borderRadius: radius.round,
    backgroundColor: palette.gray1,
  },
  toastText: { ...type.body, color: palette.white, textAlign: 'center' },
});
