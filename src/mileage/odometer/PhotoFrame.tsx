/*
 * Fits a photo into the room it gets and lets a finger draw a frame on it. Touches become
 * fractions of the shown photo, so a part means the same at any size on the screen. The first
 * touch sets a corner, and each move reports the rectangle from there to the finger; the parent
 * keeps that part and hands it back to be drawn.
 */
import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Part } from '../../core/files/cutPhoto';
import { CachedImage, colors, palette } from '../../core/ui';

interface Props {
  address: string;
  part: Part;
  onChange: (part: Part) => void;
}

/**
 * In fractions of the shown photo, from 0 at the left or top to 1 at the right or bottom.
 */
interface Point {
  x: number;
  y: number;
}

/** Less than this was a tap. */
const SMALLEST = 0.04;

/**
 * Works whichever way the finger goes: from (0.7, 0.6) to (0.2, 0.4) gives x 0.2, y 0.4, width 0.5
 * and height 0.2.
 */
const between = (one: Point, other: Point): Part => ({
  x: Math.min(one.x, other.x),
  y: Math.min(one.y, other.y),
  width: Math.abs(one.x - other.x),
  height: Math.abs(one.y - other.y),
});

/** A photo on which a part is framed by drawing from one corner to the other. */
export function PhotoFrame({ address, part, onChange }: Props) {
  // Until the layout is known the scale is 0, and the photo takes no space.
  const [room, setRoom] = useState({ width: 0, height: 0 });
  // Stands in as 4 to 3 until the image has loaded and tells its own size.
  const [photo, setPhoto] = useState({ width: 4, height: 3 });
  const [corner, setCorner] = useState<Point>();
  // The smaller ratio keeps the whole photo visible: 1024 by 768 in a room of 400 by 600 is scaled
  // by 0.39 to 400 by 300.
  const scale = Math.min(room.width / photo.width, room.height / photo.height);
  const size = { width: photo.width * scale, height: photo.height * scale };

  // The layers inside take no touches, so positions count from the photo's own edge. A finger that
  // slides off it is held at 0 or 1, and the part can't reach beyond the photo.
  const place = ({ nativeEvent }: GestureResponderEvent): Point => ({
    x: Math.min(1, Math.max(0, nativeEvent.locationX / size.width)),
    y: Math.min(1, Math.max(0, nativeEvent.locationY / size.height)),
  });
  const draw = (touch: GestureResponderEvent) => {
    const drawn = corner && between(corner, place(touch));
    // Both sides must be long enough; otherwise the frame from before stays.
    if (drawn && drawn.width > SMALLEST && drawn.height > SMALLEST) onChange(drawn);
  };
  return (
    <View
      style={styles.room}
      onLayout={({ nativeEvent: { layout } }) => setRoom({ width: layout.width, height: layout.height })}
    >
      <View
        accessible
        accessibilityRole="image"
        accessibilityLabel="Photo of the odometer"
        accessibilityHint="Draw a frame around the digits"
        style={[styles.photo, size]}
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={(touch) => setCorner(place(touch))}
        onResponderMove={draw}
      >
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          <CachedImage
            source={{ uri: address }}
            resizeMode="contain"
            onLoad={({ source }) => setPhoto({ width: source.width || 4, height: source.height || 3 })}
            style={size}
          />
          <View
            style={[
              styles.frame,
              {
                left: part.x * size.width,
                top: part.y * size.height,
                width: part.width * size.width,
                height: part.height * size.height,
              },
            ]}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * The photo hides what overflows it, which keeps the frame's wide shadow from darkening anything
 * around the photo.
 */
const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: palette.black },
  photo: {
    overflow: 'hidden',
    userSelect: 'none',
    // In a browser a finger would scroll the page.
    ...({ touchAction: 'none' } as ViewStyle),
  },
  frame: {
    position: 'absolute',
    borderWidth: 3,
    borderColor: palette.green,
    // The rest of the photo lies in the shade.
    boxShadow: '0px 0px 0px 2000px rgba(10, 20, 32, 0.55)',
    backgroundColor: 'transparent',
    outlineColor: colors.surface,
  },
});
