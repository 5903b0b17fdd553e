import { G, Path, Text as Label } from 'react-native-svg';
import { colors, fonts } from '../ui/theme/tokens';

/** The left half of the outline, from the crown down; the other half is its mirror image. */
const half =
  'M0,0 C12,0 18,9 18,21 C18,33 13,40 10,45 L10,54 C13,60 23,62 32,65 C43,68 47,77 48,90 C49,105 52,118 54,132 ' +
  'C57,149 60,163 62,177 C67,184 69,194 66,205 C64,211 58,212 56,204 C54,195 53,187 53,180 C50,164 45,149 43,134 ' +
  'C41,118 38,105 34,93 C33,108 29,120 28,133 C28,147 35,155 36,171 C38,196 34,222 31,244 C33,263 29,286 23,308 ' +
  'C24,317 29,323 28,328 C23,332 11,332 9,326 C10,320 11,314 11,307 C7,285 5,265 7,244 C7,220 5,196 0,177';

const frontLines = 'M0,72 C9,70 18,70 27,72 M6,104 C13,108 21,107 27,102 M0,136 L0,139 M13,244 C17,248 22,248 26,245';
const backLines = 'M0,60 L0,158 M10,82 C17,84 22,92 20,103 M0,178 C8,186 22,186 31,179 M11,243 C16,240 22,240 27,243';

function Half({ lines }: { lines: string }) {
  return (
    <>
      <Path d={`${half} Z`} fill={colors.border} />
      <Path d={half} fill="none" stroke={colors.textFaint} strokeWidth={1.2} strokeLinejoin="round" />
      <Path d={lines} fill="none" stroke={colors.borderStrong} strokeWidth={1.2} strokeLinecap="round" />
    </>
  );
}

interface Props {
  /** The middle of the figure in the drawing area. */
  x: number;
  back?: boolean;
}

/** One view of a neutral figure, with the person's own left and right written beside it. */
export function BodyFigure({ x, back = false }: Props) {
  const lines = back ? backLines : frontLines;
  const word = { fontFamily: fonts.medium, fontSize: 12, fill: colors.textSoft, textAnchor: 'middle' } as const;
  return (
    <G x={x} y={28}>
      <Half lines={lines} />
      <G scaleX={-1}>
        <Half lines={lines} />
      </G>
      <Label {...word} y={-12}>
        {back ? 'Back' : 'Front'}
      </Label>
      <Label {...word} x={-62} y={40}>
        {back ? 'L' : 'R'}
      </Label>
      <Label {...word} x={62} y={40}>
        {back ? 'R' : 'L'}
      </Label>
    </G>
  );
}
