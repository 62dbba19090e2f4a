/*
 * Draws the app's logo as an SVG, either as a single-colour outline or as a house filled with
 * gradients. `paints` feeds the definitions of the gradients, and the shapes refer to them by ids
 * that start with the same `useId` value.
 */
import { useId } from 'react';
import Svg, { ClipPath, Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { house, houseHill } from './shapes';

interface Props {
  /** The width; the height is 74 eightieths of it. */
  size: number;
  /** Draws only the outline, in this colour. */
  outline?: string;
}

/**
 * With `userSpaceOnUse` these points are viewBox units, not shares of a shape. The window's
 * gradient runs from y 36 to 50, which matches its rectangle from 35.5 to 50. Each key is also the
 * end of a gradient's id.
 */
const paints = {
  house: { x1: 12, y1: 10, x2: 64, y2: 78, colors: ['#4A84FF', '#2650D7'] },
  hill: { x1: 36, y1: 44, x2: 78, y2: 74, colors: ['#5BE7E4', '#25CAD2'] },
  window: { x1: 0, y1: 36, x2: 0, y2: 50, colors: ['#FFD66E', '#FFB020'] },
};

/** The app's logo. */
export function Mark({ size, outline }: Props) {
  // In a browser, ids belong to the whole document, so two logos with fixed ids could take each
  // other's gradients and clip.
  const id = useId();
  const paint = (part: keyof typeof paints) => `url(#${id}${part})`;
  // The stroke reaches 3 units beyond the path, so the viewBox is wider here. Its 82 x 75.85 keeps
  // the ratio of 80 x 74, so nothing is distorted.
  if (outline) {
    return (
      <Svg width={size} height={(size * 74) / 80} viewBox="-1 3 82 75.85">
        <Path d={house} fill="none" stroke={outline} strokeWidth={6} />
        <Rect x={25} y={39} width={15} height={15} rx={4} fill={outline} />
      </Svg>
    );
  }
  return (
    <Svg width={size} height={(size * 74) / 80} viewBox="0 0 80 74">
      <Defs>
        {Object.entries(paints).map(([part, { colors, ...line }]) => (
          <LinearGradient key={part} id={id + part} gradientUnits="userSpaceOnUse" {...line}>
            <Stop offset="0" stopColor={colors[0]} />
            <Stop offset="1" stopColor={colors[1]} />
          </LinearGradient>
        ))}
        <ClipPath id={`${id}cut`}>
          <Path d={house} />
        </ClipPath>
      </Defs>
      <Path d={house} fill={paint('house')} />
      <G clipPath={`url(#${id}cut)`}>
        <Path d={houseHill} fill={paint('hill')} />
      </G>
      <Rect x={21.5} y={35.5} width={14.5} height={14.5} rx={4.6} fill={paint('window')} />
    </Svg>
  );
}
