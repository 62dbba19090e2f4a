/*
 * Draws two pictures from plain views and SVG shapes: a display that lights up or goes dark, and a
 * camera that looks in a direction. Both take their colours from the theme and keep no state; a
 * change of the props sets off a transition of `motion.enter`. They are hidden from screen
 * readers.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { Outlook } from '../../../components/art/Outlook';
import { Reported } from '../../../components/panel/Reported';
import { motion } from '../../../config/look';
import { Animated } from '../../../native/screen/motion';
import { px2DP } from '../../../native/screen/screen';
import { useTheme } from '../../../store/hooks';

/**
 * Scaled by `px2DP` like the frame, so the sun keeps its place in it: it ends at 150 of a width of
 * 190.
 */
const sun = { left: px2DP(132), top: px2DP(16), size: px2DP(18) };

/** The display, which shows hills while it is on. */
export function DisplayPicture({ on }: { on: boolean }) {
  // The hills stay mounted all the time, and a dark sheet over them changes its opacity between 0
  // and 1. Mounting the hills only while the display is on would lose the fade.
  const { isDark } = useTheme();
  const metal = isDark ? '#4A4F5C' : '#C3CCDE';
  return (
    <Reported aria-hidden style={styles.display}>
      <View style={[styles.frame, isDark && { borderColor: '#3A3E49' }]}>
        <Outlook sun={sun} />
        <Animated.View
          style={[
            styles.dark,
            { opacity: on ? 0 : 1, transitionProperty: 'opacity', transitionDuration: motion.enter },
          ]}
        />
      </View>
      <View style={[styles.neck, { backgroundColor: metal }]} />
      <View style={[styles.foot, { backgroundColor: metal }]} />
    </Reported>
  );
}

/**
 * Positive `x` is right and positive `y` is down; 0 and 0 look straight ahead, and a `zoom` of 1
 * leaves the lens at its own size.
 */
interface Look {
  x: number;
  y: number;
  zoom: number;
}

/** The camera, whose head turns to where it looks. */
export function CameraPicture({ x, y, zoom }: Look) {
  const { isDark } = useTheme();
  const [body, shade] = isDark ? ['#C9D0DF', '#7C869B'] : ['#FFFFFF', '#D2DAE8'];
  // Shared, so that head and lens arrive together. The lens lies inside the head and their shifts
  // add up: at `x` 1 the head moves by 5 and the lens by 5 + 7 = 12. Its scale comes last in the
  // list, so zooming does not stretch the shift.
  const moving = { transitionProperty: 'transform', transitionDuration: motion.enter } as const;
  return (
    <View aria-hidden style={styles.camera}>
      <Svg width="100%" height="100%" viewBox="0 0 120 84" style={StyleSheet.absoluteFill}>
        <Rect x={34} y={72} width={52} height={10} rx={5} fill={shade} />
        <Path d="M28 30V48A32 28 0 0 0 92 48V30H80V48A20 16 0 0 1 40 48V30Z" fill={shade} />
      </Svg>
      <Animated.View
        style={[styles.head, moving, { transform: [{ translateX: 5 * x }, { translateY: 3 * y }] }]}
      >
        <Svg width="100%" height="100%" viewBox="0 0 56 56">
          <Circle cx={28} cy={28} r={27} fill={body} stroke={shade} strokeWidth={1} />
        </Svg>
        <Animated.View
          style={[
            styles.lens,
            moving,
            { transform: [{ translateX: 7 * x }, { translateY: 7 * y }, { scale: zoom }] },
          ]}
        >
          <Svg width="100%" height="100%" viewBox="0 0 30 30">
            <Circle cx={15} cy={15} r={15} fill="#1E2A44" />
            <Circle cx={15} cy={15} r={9} fill="#2650D7" />
            <Circle cx={11} cy={11} r={3} fill="#FFFFFF" opacity={0.8} />
          </Svg>
        </Animated.View>
      </Animated.View>
    </View>
  );
}

/**
 * The head is centred in the camera, (120 - 56) / 2 = 32, and the lens in the head, (56 - 30) / 2
 * = 13. Camera and head are as large as the view boxes drawn in them, so one SVG unit is one
 * point. A new size needs new offsets.
 */
const styles = StyleSheet.create({
  display: { alignItems: 'center' },
  frame: {
    width: px2DP(190),
    height: px2DP(108),
    borderRadius: 8,
    borderWidth: 4,
    borderColor: '#1E1E1E',
    overflow: 'hidden',
  },
  dark: { ...StyleSheet.absoluteFill, backgroundColor: '#16161E' },
  neck: { width: 26, height: 8 },
  foot: { width: 80, height: 5, borderRadius: 3 },
  camera: { width: 120, height: 84, alignSelf: 'center' },
  head: { position: 'absolute', left: 32, top: 6, width: 56, height: 56 },
  lens: { position: 'absolute', left: 13, top: 13, width: 30, height: 30 },
});
