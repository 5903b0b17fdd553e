import { type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { Keyboard, type KeyboardEvent, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { InLayer } from '../over/inLayer';

interface Props {
  /** Off where the page makes room by itself. */
  enabled?: boolean;
  /** Gets the height that is left above the keyboard, and each new one. */
  onRoom?: (height: number) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const [SHOWN, HIDDEN] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/**
 * What it holds stays above the keyboard. React Native's own view for this knows its place only within its parent, so
 * that below a header or tabs the last lines would stay covered.
 */
export function KeyboardArea({ enabled: isWanted = true, onRoom, style, children }: Props) {
  // A second time would leave a form hardly any room.
  const enabled = !useContext(InLayer) && isWanted;
  const area = useRef<View>(null);
  const [covered, setCovered] = useState(0);
  useEffect(() => {
    if (!enabled) return;
    const makeRoom = (event: KeyboardEvent) =>
      area.current?.measureInWindow((_x, y, _width, height) => {
        Keyboard.scheduleLayoutAnimation(event);
        setCovered(Math.max(0, y + height - event.endCoordinates.screenY));
      });
    const listeners = [Keyboard.addListener(SHOWN, makeRoom), Keyboard.addListener(HIDDEN, () => setCovered(0))];
    return () => listeners.forEach((listener) => listener.remove());
  }, [enabled]);
  const [height, setHeight] = useState(0);
  const room = height - covered;
  useEffect(() => {
    if (room > 0) onRoom?.(room);
  }, [room, onRoom]);
  return (
    <View
      ref={area}
      collapsable={false}
      onLayout={onRoom && (({ nativeEvent }) => setHeight(nativeEvent.layout.height))}
      style={[styles.area, style, { paddingBottom: covered }]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
