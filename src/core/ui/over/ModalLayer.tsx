import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  KeyboardAvoidingView,
  Modal,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useWindowReadOut } from '../../hooks/useReadOut';
import { colors } from '../theme/tokens';
import { AlertWindow } from './AlertWindow';
import { InLayer } from './inLayer';
import { drawSoon, ownEntrance } from './layerEntrance';
import { openLayers } from './openLayers';

export interface ModalLayerProps {
  open: boolean;
  /** A tap outside, the system's back button or the Escape key. Without it the layer stays. */
  onClose?: () => void;
  /** Only where the Escape key means something else than going back. */
  onEscape?: () => void;
  /** Only where a tap outside means something else than going back. */
  onBackdropPress?: () => void;
  /** It can come while any other layer is open, and lies above them all. */
  isAlert?: boolean;
  place?: 'center' | 'bottom' | 'full';
  animation?: 'fade' | 'slide' | 'none';
  backdropColor?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What lies over a whole screen, with the screen dimmed behind it. */
export function ModalLayer({
  open,
  onClose,
  onEscape = onClose,
  onBackdropPress = onClose,
  isAlert = false,
  place = 'center',
  animation = 'fade',
  backdropColor = colors.backdrop,
  style,
  children,
}: ModalLayerProps) {
  const latest = useRef(onClose);
  useEffect(() => {
    latest.current = onClose;
  });
  useEffect(() => (open ? openLayers.add({ close: () => latest.current?.() }) : undefined), [open]);

  // iOS shows no layer while another is still sliding away, so there a layer goes at once: also one that its screen
  // takes away without closing it.
  const [isShown, setShown] = useState(false);
  if (isShown && !open) setShown(false);
  // Nor does it take away one that is still fading in, such as the window of a save that was refused at once.
  const movesAtOnce = ownEntrance || (Platform.OS === 'ios' && (isShown || animation === 'fade'));
  const backdrop = useRef<View>(null);
  const panel = useRef<View>(null);
  useWindowReadOut(isShown, backdrop, panel);
  const { top, bottom, left, right } = useSafeAreaInsets();
  // Never only hidden: iOS would take away what lies over it in its place, and the screen would stay covered for ever.
  if (!open) return null;
  const Window = isAlert ? AlertWindow : Modal;
  return (
    <Window
      transparent
      visible
      animationType={movesAtOnce ? 'none' : animation}
      onShow={() => drawSoon(() => setShown(true))}
      onRequestClose={() => onEscape?.()}
      statusBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
    >
      <KeyboardAvoidingView
        behavior="padding"
        style={[
          styles.layer,
          styles[place],
          { paddingLeft: left, paddingRight: right },
          place === 'bottom' && { paddingTop: top },
          ownEntrance?.[animation],
          style,
        ]}
      >
        <Pressable
          ref={backdrop}
          accessible={false}
          aria-hidden
          tabIndex={-1}
          testID="backdrop"
          onPress={onBackdropPress}
          style={[StyleSheet.absoluteFill, styles.backdrop, { backgroundColor: backdropColor }]}
        />
        <View
          ref={panel}
          accessibilityViewIsModal
          pointerEvents="box-none"
          style={[
            place === 'full' ? styles.fill : styles.content,
            // Android's buttons would cover the last ones of a tall window. The layer's own padding is the keyboard's.
            place === 'center' && { marginTop: top, marginBottom: bottom },
          ]}
        >
          <InLayer value={true}>{children}</InLayer>
        </View>
      </KeyboardAvoidingView>
    </Window>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1 },
  // It can take the focus, and would draw its ring round the whole window.
  backdrop: { cursor: 'auto', outlineStyle: 'solid', outlineWidth: 0 },
  center: { alignItems: 'center', justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
  full: {},
  fill: { flex: 1 },
  content: { flexShrink: 1, maxWidth: '100%', maxHeight: '100%' },
});
