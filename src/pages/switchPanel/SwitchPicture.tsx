/*
 * Draws a wall switch with two keys as a vector picture, scaled from a single height. The body
 * colours follow dark or light mode and the accents come from the current hues. The pressed state
 * lays a tint and a finger mark over the right key and puts two signal arcs beside the switch. The
 * component keeps no state of its own.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { Colors } from '../../config/palettes';
import { useTheme } from '../../store/hooks';
import { useHues } from '../../store/hues';

interface Props {
  /** Height of the switch; the picture is wider. */
  size: number;
  /** Draws a finger on the switch, and its signal. */
  isPressed?: boolean;
}

/** A switch with two keys for the wall. */
export function SwitchPicture({ size, isPressed }: Props) {
  const { isDark } = useTheme();
  const { teal, blue } = useHues();
  const look = isDark
    ? { glass: '#2C2F36', edge: '#3A3E47', key: '#3A3E47', off: '#4B515E' }
    : { glass: Colors.white, edge: '#DDE3F5', key: '#F1F4FD', off: '#C9CFDC' };
  // The viewBox is 180 by 120 units, the same 1.5 ratio as width to height, so nothing is
  // stretched. The switch spans x 0 to 120. The 30 units to its right hold the arcs, which start
  // at x 130 and 140, and the 30 to its left keep the switch centred. Later shapes cover earlier
  // ones, so the pressed layer must stay last.
  return (
    <Svg aria-hidden width={size * 1.5} height={size} viewBox="-30 0 180 120">
      <Rect x={0.5} y={0.5} width={119} height={119} rx={22} fill={look.glass} stroke={look.edge} />
      <Rect x={12} y={12} width={46} height={96} rx={9} fill={look.key} />
      <Rect x={62} y={12} width={46} height={96} rx={9} fill={look.key} />
      <Path d="M28 93.5h14" stroke={look.off} strokeWidth={3} strokeLinecap="round" />
      <Path d="M78 93.5h14" stroke={teal} strokeWidth={3} strokeLinecap="round" />
      {isPressed && (
        <>
          <Rect x={62} y={12} width={46} height={96} rx={9} fill={blue} opacity={0.12} />
          <Circle cx={85} cy={54} r={17} fill="none" stroke={blue} strokeOpacity={0.45} strokeWidth={2} />
          <Circle cx={85} cy={54} r={10} fill={blue} />
          <Path
            d="M130 40a22 22 0 0 1 0 28"
            fill="none"
            stroke={blue}
            strokeOpacity={0.8}
            strokeWidth={4}
            strokeLinecap="round"
          />
          <Path
            d="M140 30a38 38 0 0 1 0 48"
            fill="none"
            stroke={blue}
            strokeOpacity={0.35}
            strokeWidth={4}
            strokeLinecap="round"
          />
        </>
      )}
    </Svg>
  );
}
