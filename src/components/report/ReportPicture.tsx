/*
 * Draws a static illustration from SVG shapes: a tilted sheet with text lines and three bars, and
 * a round badge with a lightning bolt over its lower right corner. The shapes keep their
 * coordinates in a box of 74 by 80, and only the outer size follows `width`.
 */
import { useId } from 'react';
import Svg, { Circle, Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

/** The sheet that stands for an electricity report, in both looks the same. */
export function ReportPicture({ width = 74 }: { width?: number }) {
  // In a browser, gradient ids count for the whole page. Without a prefix of its own, a picture
  // could take its fills from another one and lose them when that one is unmounted.
  const id = useId();
  // The height follows the ratio of the view box, so nothing is distorted: a width of 37 gives a
  // height of 40.
  return (
    <Svg width={width} height={(width * 80) / 74} viewBox="0 0 74 80" aria-hidden>
      <Defs>
        <LinearGradient id={`${id}sheet`} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0.1" stopColor="#FFFFFF" />
          <Stop offset="1" stopColor="#DCE5FE" />
        </LinearGradient>
        <LinearGradient id={`${id}sun`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#FFC85A" />
          <Stop offset="1" stopColor="#F2960C" />
        </LinearGradient>
      </Defs>
      <G transform="rotate(-4.5 30 37)">
        <Rect x={5} y={6.5} width={54} height={70} rx={7.5} fill="#2650D7" fillOpacity={0.16} />
        <Rect x={3} y={2} width={54} height={70} rx={7.5} fill={`url(#${id}sheet)`} />
        <Rect x={11} y={11} width={22} height={5} rx={2.5} fill="#2650D7" />
        <Rect x={11} y={20} width={34} height={4} rx={1.5} fill="#2650D7" fillOpacity={0.18} />
        <Rect x={11} y={45} width={9} height={18} rx={3} fill="#6C93FF" />
        <Rect x={25} y={37} width={9} height={26} rx={3} fill="#25CAD2" />
        <Rect x={39} y={30} width={9} height={33} rx={3} fill="#2650D7" />
      </G>
      <Circle cx={58.5} cy={63} r={14} fill={`url(#${id}sun)`} />
      <Path
        d="M61.2 53.2 52.1 64.8h5.4l-1.8 8.3 9.2-11.6h-5.4Z"
        fill="#FFFFFF"
        stroke="#FFFFFF"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
