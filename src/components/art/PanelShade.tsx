import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useTheme } from '../../store/hooks';

type Several = readonly [number, number, ...number[]];

/** How dark it is at which shares of the page's height. */
interface Shade {
  at: Several;
  dark: Several;
}

/** Behind a dial or a ring. */
const usual: Record<'day' | 'night', Shade> = {
  day: { at: [0, 0.246], dark: [0.6, 0] },
  night: { at: [0, 0.7], dark: [0.7, 0] },
};

interface Props extends Partial<typeof usual> {
  /** Red, green and blue of what deepens the page: a teal one, if nothing else is said. */
  ink?: string;
}

/** Deepens a coloured page: at its top by day, further down by night. */
export function PanelShade({ day = usual.day, night = usual.night, ink = '5,60,65' }: Props) {
  const { isDark } = useTheme();
  const { at, dark } = isDark ? night : day;
  const [first, second, ...others] = dark.map((opacity) => `rgba(${ink},${opacity})`);
  return (
    <LinearGradient
      aria-hidden
      colors={[first, second, ...others]}
      locations={at}
      style={StyleSheet.absoluteFill}
    />
  );
}
