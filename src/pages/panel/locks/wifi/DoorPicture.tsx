/*
 * Builds a door from stacked views, gradients and a small SVG, and swings its leaf when `isOpen`
 * changes. That prop has three values: true turns the leaf, while false and undefined both leave
 * it shut and differ in the gradient and the spoken label. The theme chooses between two color
 * sets with the same keys. The view behind the leaf is mounted late and then kept, which is the
 * one piece of state here.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { motion, radius } from '../../../../config/look';
import { Animated, useReducedMotion } from '../../../../native/screen/motion';
import { px2DP } from '../../../../native/screen/screen';
import { useTheme } from '../../../../store/hooks';
import { Outlook } from '../../../../components/art/Outlook';
import { Reported } from '../../../../components/panel/Reported';

/**
 * Both sets need the same keys, because `look` is picked at run time and read without checks. `as
 * const` keeps each pair of colors as a tuple of two instead of an array of unknown length.
 */
const looks = {
  day: {
    wall: ['#DCE7F7', '#EDF3FD'],
    floor: '#D2DDF1',
    mat: '#B7C7E4',
    frame: '#FFFFFF',
    door: ['#4A84FF', '#2650D7'],
    unknown: ['#B4BCCB', '#8A93A6'],
    leaves: ['#4CC7CA', '#2FA9AE'],
    pot: '#FFFFFF',
  },
  night: {
    wall: ['#1B2435', '#121A28'],
    floor: '#232D42',
    mat: '#141B29',
    frame: '#3A475A',
    door: ['#3D6BE8', '#1E3FA8'],
    unknown: ['#5A6478', '#3C4557'],
    leaves: ['#1F8D96', '#17757D'],
    pot: '#4A5670',
  },
} as const;

/** The front door from inside. An open door shows hills; the door is gray while its state is unknown. */
export function DoorPicture({ isOpen }: { isOpen?: boolean }) {
  const { isDark } = useTheme();
  // With reduced motion the transition lasts 0 ms: the leaf still changes its angle, but without a
  // visible swing.
  const isStill = useReducedMotion();
  const look = looks[isDark ? 'night' : 'day'];
  // The hills take time to draw: they are added when the door first opens, and stay while it closes.
  const [wasOpen, setWasOpen] = useState(isOpen);
  // Setting state while rendering makes React render again before it shows anything, so the view
  // is there as the leaf starts to turn. Without the `!wasOpen` check, every render of an open
  // door would set state again and never settle. When `isOpen` goes undefined, true, false,
  // `wasOpen` goes undefined, true, true.
  if (isOpen && !wasOpen) setWasOpen(true);
  // Later siblings lie on top, so the leaf covers the opening until it turns. `perspective` comes
  // before `rotateY` so that the turn has depth instead of just narrowing the leaf.
  return (
    <Reported
      accessible
      accessibilityRole="image"
      accessibilityLabel={isOpen === undefined ? '门的状态未知' : isOpen ? '门已打开' : '门已关闭'}
      style={styles.picture}
    >
      <LinearGradient colors={look.wall} style={StyleSheet.absoluteFill} />
      <View style={[styles.floor, { backgroundColor: look.floor }]} />
      <View style={[styles.mat, { backgroundColor: look.mat }]} />
      <View style={[styles.frame, { backgroundColor: look.frame }]}>
        <View style={styles.opening}>{wasOpen && <Outlook />}</View>
        <Animated.View
          style={[
            styles.leaf,
            {
              transform: [{ perspective: 700 }, { rotateY: isOpen ? '-68deg' : '0deg' }],
              transitionProperty: 'transform',
              transitionDuration: isStill ? 0 : 2 * motion.follow,
            },
          ]}
        >
          <LinearGradient
            colors={isOpen === undefined ? look.unknown : look.door}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 1 }}
            style={styles.door}
          >
            <View style={styles.panel} />
            <View style={styles.panel} />
            <View style={styles.lock}>
              <View style={styles.light} />
            </View>
            <View style={styles.handle} />
          </LinearGradient>
        </Animated.View>
      </View>
      <View style={styles.plant}>
        <Svg width="100%" height="100%" viewBox="0 0 44 70">
          <Path d="M22 48C8 46 2 34 0 24C13 26 21 34 22 48Z" fill={look.leaves[0]} />
          <Path d="M22 48C36 46 42 34 44 20C31 24 23 34 22 48Z" fill={look.leaves[0]} />
          <Path d="M22 50C13 34 14 16 22 2C30 16 31 34 22 50Z" fill={look.leaves[1]} />
          <Path d="M10 48H34V70H10Z" fill={look.pot} />
        </Svg>
      </View>
    </Reported>
  );
}

const [width, height] = [px2DP(300), px2DP(225)];

/**
 * `leaf` repeats the frame's padding of 8 in `top`, `left` and `right`, because an absolutely
 * placed view ignores its parent's padding; change them together or the leaf no longer fits the
 * opening. The floor starts at 86%, just where the frame ends (7% + 79%). Frame and mat are
 * centered by their numbers: 28 + 44 + 28 and 23.5 + 53 + 23.5 both make 100.
 */
const styles = StyleSheet.create({
  picture: { width, height, borderRadius: radius.alert, overflow: 'hidden', alignSelf: 'center' },
  floor: { position: 'absolute', left: 0, right: 0, top: '86%', bottom: 0 },
  mat: {
    position: 'absolute',
    left: '23.5%',
    width: '53%',
    top: '89%',
    height: '5.3%',
    borderRadius: 6,
  },
  frame: {
    position: 'absolute',
    left: '28%',
    width: '44%',
    top: '7%',
    height: '79%',
    paddingTop: px2DP(8),
    paddingHorizontal: px2DP(8),
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
  },
  opening: { flex: 1, overflow: 'hidden' },
  leaf: {
    position: 'absolute',
    top: px2DP(8),
    left: px2DP(8),
    right: px2DP(8),
    bottom: 0,
    transformOrigin: 'left',
  },
  door: { flex: 1, paddingLeft: '12%', paddingTop: '11%', gap: px2DP(13) },
  panel: {
    width: '63%',
    height: px2DP(58),
    borderRadius: 6,
    backgroundColor: 'rgba(255,255,255,0.13)',
  },
  lock: {
    position: 'absolute',
    right: '10%',
    top: '32%',
    width: px2DP(15),
    height: px2DP(58),
    borderRadius: 8,
    paddingTop: px2DP(6),
    alignItems: 'center',
    backgroundColor: 'rgba(16,28,74,0.62)',
  },
  light: { width: px2DP(7), height: px2DP(7), borderRadius: 4, backgroundColor: '#5BE7E4' },
  handle: {
    position: 'absolute',
    right: '12%',
    top: '53%',
    width: px2DP(28),
    height: px2DP(7),
    borderRadius: 4,
    backgroundColor: '#FFFFFF',
  },
  plant: { position: 'absolute', right: '14%', bottom: '14%', width: px2DP(44), height: px2DP(70) },
});
