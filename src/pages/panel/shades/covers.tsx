/*
 * Draws the movable parts of the shades: drapes, slats, cloth, the sliding holder and the lower
 * bar. The parts hold no position of their own: they turn `closed` and `angle` from their props
 * into percentages of the parent's size, so they fit a window of any measure. `following` gives
 * the moving parts one shared way to animate, which is switched off during a drag. `Louver`,
 * `Leaf` and `Cloth` are all built from `Slats` and differ in count, direction, fill and colors.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useId, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Defs, LinearGradient as Gradient, Rect, Stop } from 'react-native-svg';
import { Icon } from '../../../components/art/Icon';
import { motion } from '../../../config/look';
import { ColorsLight } from '../../../config/palettes';
import { Animated } from '../../../native/screen/motion';
import { useTheme } from '../../../store/hooks';

/** While a finger holds a cover, the cover follows it without an animation. */
export interface Held {
  isHeld: boolean;
}

/**
 * The property named here has to be the one that the caller's style changes; with another name the
 * part would jump to its new place.
 */
const following = (transitionProperty: 'width' | 'height' | 'top' | 'left', isHeld: boolean) => ({
  transitionProperty,
  transitionDuration: isHeld ? 0 : motion.follow,
});

const shade = '#8A93A6';
/** How dark the folds are: between them, at the rail and at the hem. */
const folds = { light: { edge: 0.26, top: 0.16, hem: 0.1 }, dark: { edge: 0.52, top: 0.49, hem: 0.39 } };

/**
 * Draws five folds in a box 5 wide and 1 high, which is stretched to the drape without keeping its
 * proportions. As the drape gets narrower the folds get narrower with it, and their number stays
 * the same.
 */
function Folds() {
  // Each drape draws its own folds, and where ids are shared across a document, equal gradient ids
  // would clash. The prefix keeps them apart.
  const id = useId();
  const { isDark } = useTheme();
  const { edge, top, hem } = folds[isDark ? 'dark' : 'light'];
  // Each pair is an offset and an opacity. The offset is also the key, so it must not occur twice
  // in one gradient. With the light edge of 0.26, a fold runs from 0.26 over 0.065 to 0 in its
  // middle and back to 0.26.
  const stops = (opacities: number[][]) =>
    opacities.map(([offset, opacity]) => (
      <Stop key={offset} offset={offset} stopColor={shade} stopOpacity={opacity} />
    ));
  return (
    <Svg
      width="100%"
      height="100%"
      style={StyleSheet.absoluteFill}
      viewBox="0 0 5 1"
      preserveAspectRatio="none"
    >
      <Defs>
        <Gradient id={`${id}fold`} x1="0" y1="0" x2="1" y2="0">
          {stops([
            [0, edge],
            [0.25, edge / 4],
            [0.5, 0],
            [0.78, edge / 3],
            [1, edge],
          ])}
        </Gradient>
        <Gradient id={`${id}fall`} x1="0" y1="0" x2="0" y2="1">
          {stops([
            [0, top],
            [0.2, hem / 5],
            [1, hem],
          ])}
        </Gradient>
      </Defs>
      {[0, 1, 2, 3, 4].map((fold) => (
        <Rect key={fold} x={fold} width={1} height={1} fill={`url(#${id}fold)`} />
      ))}
      {[1, 2, 3, 4].map((seam) => (
        <Rect key={seam} x={seam - 0.015} width={0.03} height={1} fill={shade} fillOpacity={0.4} />
      ))}
      <Rect width={5} height={1} fill={`url(#${id}fall)`} />
    </Svg>
  );
}

/** Two curtains that meet in the middle; open, they are gathered at the sides. */
export function Drapes({ closed, isHeld }: Held & { closed: number }) {
  const { isDark } = useTheme();
  // Each drape covers half of the percentage: at 100 both are 50% wide and meet, at 60 each is 30%
  // wide and a gap of 40% stays between them. The pull sits on the inner edge, which is the side
  // opposite to the one the drape is fixed to.
  return (['left', 'right'] as const).map((side) => (
    <Animated.View
      key={side}
      style={[styles.drape, { [side]: 0, width: `${closed / 2}%` }, following('width', isHeld)]}
    >
      <Folds />
      <View
        style={[
          styles.pull,
          { [side === 'left' ? 'right' : 'left']: 6.5, backgroundColor: isDark ? shade : '#A9B4C8' },
        ]}
      />
    </Animated.View>
  ));
}

interface SlatsProps extends Held {
  count: number;
  upright?: boolean;
  /** How much of its place each slat fills, from 0 to 1. */
  fill: number;
  /**
   * Three colors, one for each of the three `locations` of the gradient.
   */
  colors?: readonly [string, string, string];
}

/**
 * Splits the room into equal places and centres one slat in each, so a change of `fill` opens or
 * closes the gaps evenly on both sides of a slat.
 */
function Slats({ count, upright, fill, colors = ['#FFFFFF', '#F1F5FC', '#C3CFE4'], isHeld }: SlatsProps) {
  // The size that changes lies across the slat: the width of an upright one, the height of a level
  // one.
  const side = upright ? 'width' : 'height';
  return (
    <View style={[styles.slats, upright && styles.row]}>
      {Array.from({ length: count }, (_, slat) => (
        <View key={slat} style={[styles.place, upright && styles.row]}>
          <Animated.View style={[styles.slat, { [side]: `${fill * 100}%` }, following(side, isHeld)]}>
            <LinearGradient
              colors={colors}
              locations={[0, 0.6, 1]}
              start={{ x: 0, y: 0 }}
              end={upright ? { x: 1, y: 0 } : { x: 0, y: 1 }}
              style={StyleSheet.absoluteFill}
            />
          </Animated.View>
        </View>
      ))}
    </View>
  );
}

/** How much of its place a slat fills at an angle: least when it lies flat, at 90 degrees. */
const turned = (angle: number, flat: number) => flat + ((1 - flat) * Math.abs(angle - 90)) / 90;

interface Turning extends Held {
  /**
   * In degrees from 0 to 180. Both ends fill the whole place, and an angle outside them would make
   * a slat larger than its place. For `Louver`, 90 gives 0.4 and 135 gives 0.4 + 0.6 × 45 / 90 =
   * 0.7.
   */
  angle: number;
}

/** Slats on two cords. */
export const Louver = ({ angle, isHeld }: Turning) => (
  <View style={styles.louver}>
    <View style={[styles.cord, { left: '16.5%' }]} />
    <View style={[styles.cord, { right: '16.5%' }]} />
    <Slats count={8} fill={turned(angle, 0.4)} isHeld={isHeld} />
  </View>
);

/** One half of a shutter. */
export const Leaf = ({ angle, isHeld }: Turning) => (
  <Slats count={5} upright fill={turned(angle, 0.3)} isHeld={isHeld} />
);

/** The cloth of a roller blind. */
export const Cloth = ({ isHeld }: Held) => (
  <View style={styles.cloth}>
    <Slats count={5} fill={0.98} colors={['#7FA4F6', '#6E97F3', '#5A86EA']} isHeld={isHeld} />
  </View>
);

/** Slides its children out of the rail, or of the window's sides, as far as `closed` says. */
export function Drawn({
  from,
  closed,
  isHeld,
  children,
}: Held & { from: 'top' | 'left' | 'right'; closed: number; children: ReactNode }) {
  // The part still missing, as a negative percentage: 0 when closed, -30 at 70 closed and -100
  // when open.
  const away = closed - 100;
  // At 70 closed, a blind has its top at -30%, the left leaf starts at -15% and the right one at
  // 65%. At 0 the leaves start at -50% and 100%, fully outside, so the parent has to clip its
  // content. The right leaf is placed by `left` as well, which lets one transition property serve
  // both.
  const place: ViewStyle =
    from === 'top'
      ? { top: `${away}%`, width: '100%' }
      : { left: from === 'left' ? `${away / 2}%` : `${50 - away / 2}%`, width: '50%' };
  return (
    <Animated.View style={[styles.drawn, place, following(from === 'top' ? 'top' : 'left', isHeld)]}>
      {children}
    </Animated.View>
  );
}

/** The lower edge of a blind, with a handle if a finger can drag it. */
export function BottomBar({
  closed,
  isHeld,
  color,
  handle,
}: Held & { closed: number; color: string; handle?: boolean }) {
  // The box has no height and centres its content, so bar and handle straddle the exact line at
  // `closed` percent, whatever their own heights are.
  return (
    <Animated.View style={[styles.bottom, { top: `${closed}%` }, following('top', isHeld)]}>
      <View style={[styles.bottomBar, { backgroundColor: color }]} />
      {handle && (
        <View style={styles.handle}>
          {(['keyboard_arrow_up', 'keyboard_arrow_down'] as const).map((name) => (
            <View key={name} style={styles.arrow}>
              <Icon name={name} size={18} color={ColorsLight.themeButton} />
            </View>
          ))}
        </View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  drape: { position: 'absolute', top: 0, bottom: 0, overflow: 'hidden', backgroundColor: '#FFFFFF' },
  pull: { position: 'absolute', top: '42.5%', width: 5, height: 40, borderRadius: 2.5 },
  slats: { flex: 1 },
  row: { flexDirection: 'row' },
  place: { flex: 1, justifyContent: 'center' },
  slat: { borderRadius: 3, overflow: 'hidden' },
  cloth: { flex: 1, backgroundColor: '#4A74D8' },
  louver: { flex: 1, marginHorizontal: 8 },
  cord: { position: 'absolute', top: 0, bottom: 0, width: 2, backgroundColor: '#9FB0CE' },
  drawn: { position: 'absolute', height: '100%' },
  bottom: {
    position: 'absolute',
    left: 6,
    right: 6,
    height: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  bottomBar: { position: 'absolute', left: 0, right: 0, height: 8, borderRadius: 4 },
  arrow: { marginVertical: -4 },
  handle: {
    position: 'absolute',
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
    boxShadow: '0 1px 2px rgba(24,39,75,.3)',
  },
});
