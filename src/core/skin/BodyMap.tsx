import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { colors, radius } from '../ui/theme/tokens';
import { BodyFigure } from './BodyFigure';
import { bodyArea, type SkinPoint } from './skinPoints';

interface Props {
  points: readonly Pick<SkinPoint, 'x' | 'y'>[];
  /** Makes the map take taps; they are measured from the corner of the drawing area. */
  onMark?: (x: number, y: number) => void;
}

const markCount = (count: number) => `${count} marked ${count === 1 ? 'area' : 'areas'}`;

/** The body with the marks of a skin observation. It is never scaled: the marks are positions on this very drawing. */
export function BodyMap({ points, onMark }: Props) {
  const mark = ({ nativeEvent }: GestureResponderEvent) => onMark?.(nativeEvent.locationX, nativeEvent.locationY);
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={`Body map, ${markCount(points.length)}`}
      style={styles.area}
      onStartShouldSetResponder={() => onMark !== undefined}
      onResponderRelease={mark}
    >
      <View pointerEvents="none">
        <Svg width={bodyArea.width} height={bodyArea.height}>
          <BodyFigure x={82} />
          <BodyFigure x={238} back />
          {points.map(({ x, y }, index) => (
            <Circle key={index} cx={x} cy={y} r={4} fill="red" stroke="red" strokeWidth={4} />
          ))}
        </Svg>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { ...bodyArea, overflow: 'hidden', borderRadius: radius.md, backgroundColor: colors.surface },
});
