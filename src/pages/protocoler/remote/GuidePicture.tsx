/*
 * Draws a fixed picture in a view box of 300 by 210 units, which `px2DP` fits to the screen. The
 * gateway stands on the left, the remote on the right, with two waves between them. The neutral
 * colors depend on dark mode and the blue comes from the theme; screen readers skip the picture.
 */
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { px2DP } from '../../../native/screen/screen';
import { useTheme } from '../../../store/hooks';

/**
 * Two columns and three rows: index 3 gives x = 196 + 28 = 224 and y = 112 + 24 = 136.
 */
const keys = [0, 1, 2, 3, 4, 5].map((index) => ({ x: 196 + (index % 2) * 28, y: 112 + (index >> 1) * 24 }));

/** An old remote that sends its signal to the gateway. */
export function GuidePicture() {
  const {
    isDark,
    tones: { link: blue },
  } = useTheme();
  const [body, edge, quiet] = isDark ? ['#2A2A2A', '#3D4048', '#484B55'] : ['#FFFFFF', '#D5DDEC', '#E3EBFA'];
  return (
    <Svg width={px2DP(300)} height={px2DP(210)} viewBox="0 0 300 210" aria-hidden>
      <Rect x={34} y={92} width={96} height={74} rx={18} fill={body} stroke={edge} strokeWidth={1.5} />
      <Circle cx={82} cy={122} r={14} fill={quiet} />
      <Circle cx={82} cy={122} r={6} fill={blue} />
      <Rect x={68} y={148} width={28} height={4} rx={2} fill="#25CAD2" />
      <G fill="none" stroke={blue} strokeWidth={4} strokeLinecap="round">
        <Path d="M162 116A24 24 0 0 0 162 144" />
        <Path d="M152 106A40 40 0 0 0 152 154" opacity={0.45} />
      </G>
      <Rect x={174} y={26} width={72} height={164} rx={26} fill={body} stroke={edge} strokeWidth={1.5} />
      <Circle cx={210} cy={62} r={18} fill={quiet} />
      <Circle cx={210} cy={62} r={8} fill={blue} />
      {keys.map(({ x, y }, index) => (
        <Circle key={index} cx={x} cy={y} r={8} fill={index ? quiet : blue} />
      ))}
    </Svg>
  );
}
