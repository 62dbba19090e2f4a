import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useTheme } from '../../store/hooks';

type Several = readonly [number, number, ...number[]];

/** The opacities `dark` at the shares `at` of the page's height. */
interface Shade {
  at: Several;
  dark: Several;
}

/** For panels with a dial or a ring. */
const usual: Record<'day' | 'night', Shade> = {
  day: { at: [0, 0.246], dark: [0.6, 0] },
  night: { at: [0, 0.7], dark: [0.7, 0] },
};

interface Props extends Partial<typeof usual> {
  /** The shade's color as red, green and blue. Teal by default. */
  ink?: string;
}

/** Darkens a colored page: at the top in the light look, further down in the dark one. */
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
