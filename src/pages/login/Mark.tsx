import { useId } from 'react';
import Svg, { ClipPath, Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { mark, outlinedMark } from '../../components/art/shapes';

interface Props {
  /** The width. The height is 74/80 of it, or the same for the outline. */
  size: number;
  /** Draws only the outline, in this color. */
  outline?: string;
}

/** The app's logo. */
export function Mark({ size, outline }: Props) {
  const id = useId();
  if (outline) {
    const { viewBox, strokeWidth, window } = outlinedMark;
    return (
      <Svg width={size} height={size} viewBox={viewBox}>
        <Path d={mark.house} fill="none" stroke={outline} strokeWidth={strokeWidth} />
        <Rect {...window} fill={outline} />
      </Svg>
    );
  }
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
