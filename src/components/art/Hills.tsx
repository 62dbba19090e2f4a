import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { ColorsDark, ColorsLight } from '../../config/palettes';
import { airy } from '../../native/screen/screen';
import { ridge } from './shapes';

interface Props {
  isDark: boolean;
  /** `foot`: the bottom of a sign-in screen; `top`: the sky at the top of Home, Mine and reports. */
  at?: 'foot' | 'top';
  /** Adds a pale slope in front, on which content at the bottom is readable. */
  near?: boolean;
}

const heights = { foot: 270, top: 300 };
const land = (at: keyof typeof heights, line: string) => `${ridge(line)}V${heights[at]}H0Z`;

const ridges = {
  foot: {
    far: land('foot', '0 86, 76 -6 34, 112 32 16, 146 6 20, 236 100 40, 322 18 26, 375 70'),
    middle: land('foot', '0 124, 44 90 26, 134 156 44, 238 52 34, 276 86 16, 304 66 18, 375 136'),
    near: land('foot', '0 172, 120 136 60, 250 192 60, 375 142'),
  },
  top: {
    far: land('top', '0 132, 50 104 20, 110 140 30, 214 150 30, 272 62 24, 306 100 14, 330 84 16, 375 128'),
    middle: land('top', '0 164, 120 176 40, 240 150 40, 346 82 26, 375 104'),
  },
};

/** The opacity of each ridge. At the foot they fade out downwards. */
const looks = {
  light: {
    top: { sky: '#D6E5FB', blue: '#2650D7', far: 0.09, middle: 0.11 },
    foot: { far: [0.1, 0.01], middle: [0.16, 0.02], near: 0.5 },
  },
  dark: {
    top: { sky: '#17263A', blue: '#3068FF', far: 0.16, middle: 0.12 },
    foot: { far: [0.34, 0.02], middle: [0.26, 0.02], near: 0.45 },
  },
};
const teal = ColorsLight.newTheme;

interface FadeProps {
  id: string;
  color: string;
  opacity: number[];
  /** The share of the height at which the change begins. */
  start?: number;
}

/** One colour whose opacity changes downwards. */
function Fade({ id, color, opacity, start = 0 }: FadeProps) {
  return (
    <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
      <Stop offset={start} stopColor={color} stopOpacity={opacity[0]} />
      <Stop offset={1} stopColor={color} stopOpacity={opacity[1]} />
    </LinearGradient>
  );
}

/** Far hills, the only ornament of the app's look. They lie behind the other content of their parent. */
export function Hills({ isDark, at = 'foot', near }: Props) {
  const id = useId();
  const { top, foot } = looks[isDark ? 'dark' : 'light'];
  const { themeBg, themeBaseBg } = isDark ? ColorsDark : ColorsLight;
  const paint = (name: string) => `url(#${id}${name})`;
  return (
    <View aria-hidden style={[styles.hills, at === 'top' ? styles.top : styles.foot]}>
      <Svg width="100%" height="100%" viewBox={`0 0 375 ${heights[at]}`} preserveAspectRatio="none">
        {at === 'top' ? (
          <>
            <Defs>
              <Fade id={`${id}sky`} color={themeBaseBg} opacity={[0, 1]} />
              <Fade id={`${id}haze`} color={themeBaseBg} opacity={[0, 1]} start={0.35} />
            </Defs>
            <Rect width="100%" height="100%" fill={top.sky} />
            <Rect width="100%" height="100%" fill={paint('sky')} />
            <Path d={ridges.top.far} fill={top.blue} fillOpacity={top.far} />
            <Path d={ridges.top.middle} fill={teal} fillOpacity={top.middle} />
            <Rect width="100%" height="100%" fill={paint('haze')} />
          </>
        ) : (
          <>
            <Defs>
              <Fade id={`${id}far`} color={ColorsLight.blue} opacity={foot.far} />
              <Fade id={`${id}middle`} color={teal} opacity={foot.middle} />
            </Defs>
            <Path d={ridges.foot.far} fill={paint('far')} />
            <Path d={ridges.foot.middle} fill={paint('middle')} />
            {near && (
              <Path d={ridges.foot.near} fill={isDark ? themeBaseBg : themeBg} fillOpacity={foot.near} />
            )}
          </>
        )}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  hills: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
  top: { top: 0, height: heights.top },
  // On a low phone the full height would reach behind the form.
  foot: { bottom: 0, height: airy(heights.foot) },
});
