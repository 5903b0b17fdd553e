import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  PixelRatio,
  Platform,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { colors } from '../theme/tokens';
import { onPaper, shrunk, type Size } from './signaturePaper';

export interface SignaturePadHandle {
  clear: () => void;
  /** Base64 text of a PNG. Nothing while nothing is drawn; an empty text when the image could not be made. */
  toPng: () => Promise<string | undefined>;
}

interface Props {
  ref?: Ref<SignaturePadHandle>;
  style?: StyleProp<ViewStyle>;
}

/** Of the stored image, in pixels. */
const LONGER_SIDE = 200;
const pixelsPerPoint = Platform.OS === 'web' ? 1 : PixelRatio.get();

interface Drawing {
  paper: Size;
  strokes: string[];
}

/** Takes a signature by finger, pen or mouse. */
export function SignaturePad({ ref, style }: Props) {
  const [pad, setPad] = useState<Size>({ width: 0, height: 0 });
  const [drawing, setDrawing] = useState<Drawing>();
  const image = useRef<Svg>(null);
  const paper = drawing?.paper ?? pad;
  const stored = shrunk(paper, LONGER_SIDE / pixelsPerPoint);

  useImperativeHandle(ref, () => ({
    clear: () => setDrawing(undefined),
    toPng: async () =>
      drawing && new Promise<string>((done) => image.current?.toDataURL((base64?: string) => done(base64 ?? ''))),
  }));

  const place = ({ nativeEvent }: GestureResponderEvent) => {
    const { x, y } = onPaper({ x: nativeEvent.locationX, y: nativeEvent.locationY }, pad, paper);
    return `${x},${y}`;
  };
  const begin = (touch: GestureResponderEvent) => {
    // A line of no length: a dot is part of many names.
    const stroke = `M${place(touch)} l0.1,0`;
    // In a browser a mouse would drag what a double click has marked, and the stroke would end.
    if (Platform.OS === 'web') window.getSelection()?.removeAllRanges();
    setDrawing((drawn) => ({ paper, strokes: [...(drawn?.strokes ?? []), stroke] }));
    // Or a list around the pad would scroll under the finger.
    return true;
  };
  const draw = (touch: GestureResponderEvent) => {
    const line = ` L${place(touch)}`;
    setDrawing((drawn) => drawn && { ...drawn, strokes: [...drawn.strokes.slice(0, -1), drawn.strokes.at(-1) + line] });
  };

  const viewBox = `0 0 ${paper.width} ${paper.height}`;
  const ink = drawing?.strokes.map((stroke, index) => (
    <Path
      key={index}
      d={stroke}
      fill="none"
      stroke={colors.text}
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  ));
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={drawing ? 'Signature pad, signed' : 'Signature pad, empty'}
      style={[styles.pad, style]}
      onLayout={({ nativeEvent: { layout } }) => setPad({ width: layout.width, height: layout.height })}
      onStartShouldSetResponder={() => pad.width > 0}
      onResponderTerminationRequest={() => false}
      onResponderGrant={begin}
      onResponderMove={draw}
    >
      {pad.width > 0 && (
        <View pointerEvents="none">
          {/* The image to store lies under the sheet: it is made as large as it is drawn, on iPhones whatever is asked. */}
          <Svg ref={image} {...stored} viewBox={viewBox} style={[styles.stored]}>
            <Rect {...paper} fill={colors.surface} />
            {ink}
          </Svg>
          <View style={styles.sheet}>
            <Svg {...pad} viewBox={viewBox}>
              {ink}
            </Svg>
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pad: {
    overflow: 'hidden',
    backgroundColor: colors.surface,
    userSelect: 'none',
    // In a browser a finger would scroll the page.
    ...({ touchAction: 'none' } as ViewStyle),
  },
  stored: { position: 'absolute' },
  sheet: { backgroundColor: colors.surface },
});
