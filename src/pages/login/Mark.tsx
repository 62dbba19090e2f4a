/*
 * Draws the logo as three shapes, each filled with its own gradient, and clips the hill to the
 * outline of the house.
 */
import { useId } from 'react';
import Svg, { ClipPath, Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { mark } from '../../components/art/shapes';

/** The app's logo, as wide as `size`. */
export function Mark({ size }: { size: number }) {
  // In a browser, SVG ids are shared by the whole page, so each logo prefixes its own to keep its
  // fills apart from another's.
  const id = useId();
  // The height follows the 80 by 74 view box: a `size` of 40 gives 37.
  return (
    <Svg width={size} height={(size * 74) / 80} viewBox="0 0 80 74">
      <Defs>
        {Object.entries(mark.paints).map(([part, { line, colors }]) => (
          <LinearGradient key={part} id={id + part} gradientUnits="userSpaceOnUse" {...line}>
            <Stop offset="0" stopColor={colors[0]} />
            <Stop offset="1" stopColor={colors[1]} />
          </LinearGradient>
        ))}
        <ClipPath id={`${id}cut`}>
          <Path d={mark.house} />
        </ClipPath>
      </Defs>
      <Path d={mark.house} fill={`url(#${id}house)`} />
      <Path d={mark.hill} fill={`url(#${id}hill)`} clipPath={`url(#${id}cut)`} />
      <Rect {...mark.window} fill={`url(#${id}window)`} />
    </Svg>
  );
}
