/*
 * Draws the robot as vector shapes, so it stays sharp at any height. All coordinates belong to one
 * drawing 208 units high; `height` only scales it, and `hills` widens the visible part. Later
 * shapes cover earlier ones, so the hills and the shadow must stay ahead of the body, and the face
 * ahead of the eyes.
 */
import { useId } from 'react';
import Svg, { Circle, Defs, Ellipse, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

interface Props {
  height: number;
  /** Draws hills behind the robot. */
  hills?: boolean;
}

/**
 * In units of the drawing; each drawer also gets a handle 7 below its top.
 */
const drawers = [
  { top: 81, height: 40 },
  { top: 127.5, height: 44 },
];

/** The delivery robot, with a face and two drawers. */
export function RobotPicture({ height, hills }: Props) {
  // Sets the gradient names of this picture apart from those of another one on the screen.
  const id = useId();
  // Without hills the view runs from 75 to 205, exactly the width of the shadow, which is centered
  // at 140 with a radius of 65.
  const [left, width] = hills ? [0, 286] : [75, 130];
  // With `fades` the color runs straight down and ends transparent, as for the hills; otherwise it
  // runs diagonally and stays opaque.
  const blend = (name: string, from: string, to: string, fades = false) => (
    <LinearGradient id={id + name} x1="0" y1="0" x2={fades ? '0' : '1'} y2="1">
      <Stop offset="0" stopColor={from} />
      <Stop offset="1" stopColor={to} stopOpacity={fades ? 0 : 1} />
    </LinearGradient>
  );
  // Must build the same id as `blend`, or the shape loses its fill.
  const paint = (name: string) => `url(#${id}${name})`;
  // The width follows from the height: 88 without hills gives 88 * 130 / 208 = 55.
  return (
    <Svg height={height} width={(height * width) / 208} viewBox={`${left} 0 ${width} 208`} aria-hidden>
      <Defs>
        {blend('blue', '#C6D1F8', '#E6EBFB', true)}
        {blend('teal', '#A6E5E4', '#DDF4F4', true)}
        {blend('shell', '#FFFFFF', '#DCE4F6')}
        {blend('face', '#2B409B', '#18225F')}
      </Defs>
      {hills && (
        <>
          <Path d="M2 192L57 106Q73 79 90 106L144 192V202H2Z" fill={paint('blue')} />
          <Path d="M120 202L184 128Q205 100 228 128L283 196V202Z" fill={paint('teal')} />
          <Path d="M64 198L150 132Q166 122 182 142L228 196V202H64Z" fill={paint('blue')} />
        </>
      )}
      <Ellipse cx="140" cy="199" rx="65" ry="8" fill="#1E2A50" fillOpacity="0.16" />
      <Rect x="97" y="176" width="26" height="21" rx="7" fill="#3F475E" />
      <Rect x="157" y="176" width="26" height="21" rx="7" fill="#3F475E" />
      <Rect x="88" y="58" width="104" height="130" rx="22" fill={paint('shell')} />
      <Rect x="133" y="54" width="14" height="9" fill="#C3CFE6" />
      <Rect x="92.5" y="65" width="95" height="4.6" rx="2.3" fill="#25CAD2" />
      {drawers.map((drawer) => (
        <Rect
          key={drawer.top}
          x="99.5"
          y={drawer.top}
          width="81"
          height={drawer.height}
          rx="9"
          fill="#FFFFFF"
          stroke="#C9D6EE"
          strokeWidth="1.5"
        />
      ))}
      {drawers.map(({ top }) => (
        <Rect key={top} x="127" y={top + 7} width="26" height="4.6" rx="2.3" fill="#AEBEDD" />
      ))}
      <Rect x="95" y="2" width="90" height="53" rx="26" fill={paint('shell')} />
      <Rect x="103" y="9" width="74" height="39.5" rx="18" fill={paint('face')} />
      <Circle cx="126" cy="28" r="6" fill="#5BE7E4" />
      <Circle cx="154" cy="28" r="6" fill="#5BE7E4" />
      <Path
        d="M133 37Q140 43.5 147 37"
        fill="none"
        stroke="#5BE7E4"
        strokeWidth="2.6"
        strokeLinecap="round"
      />
    </Svg>
  );
}
