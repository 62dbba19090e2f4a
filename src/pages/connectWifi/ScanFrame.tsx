/*
 * Darkens the screen around a square window and runs a glowing line down through it, pass after
 * pass. The geometry is worked out once from the device's size, when the module loads, and the
 * styles share it. The effect starts the first pass, and each finished pass reads the caller's ref
 * to decide whether another follows. Touches go through to whatever lies beneath.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState, type RefObject } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { Colors } from '../../config/palettes';
import { isBrowser } from '../../native/platform';
import { deviceHeight, deviceWidth } from '../../native/screen/screen';

const size = 200;
const top = deviceHeight * 0.34;
const left = (deviceWidth - size) / 2;

/** The frame to hold a code into. A line runs down in it for as long as a code is awaited. */
export function ScanFrame({ isArmed }: { isArmed: RefObject<boolean> }) {
  // Kept in state so that one animated value lasts for the life of the component; a new one on a
  // render would restart the effect.
  const [position] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const startAnimation = () => {
      position.setValue(0);
      const run = { toValue: 1, duration: 1500, easing: Easing.linear, useNativeDriver: !isBrowser };
      Animated.timing(position, run).start(({ finished }) => {
        // The ref is read only when a pass ends, so disarming lets the line finish its way down.
        // `finished` is false when the animation was stopped, which keeps unmounting from starting
        // another pass.
        if (finished && isArmed.current) startAnimation();
      });
    };
    startAnimation();
    return () => position.stopAnimation();
  }, [position, isArmed]);

  // The trail is as tall as the frame and rests just above it, clipped. At 0 nothing shows; at 0.5
  // it has moved 100 and its bottom line is halfway down; at 1 it fills the frame.
  const translateY = position.interpolate({ inputRange: [0, 1], outputRange: [0, size] });
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <View style={styles.mask} />
      <View style={styles.frame}>
        <Animated.View style={[styles.trail, { transform: [{ translateY }] }]}>
          <LinearGradient colors={['rgba(37,202,210,0)', 'rgba(37,202,210,0.4)']} style={styles.glow} />
          <View style={styles.line} />
        </Animated.View>
      </View>
      {[0, 90, 180, 270].map((angle) => (
        <View key={angle} style={[styles.corners, { transform: [{ rotate: `${angle}deg` }] }]}>
          <View style={styles.corner} />
        </View>
      ))}
      <Text center color={Colors.white} style={styles.hint}>
        将二维码放入框内，即可自动扫描
      </Text>
    </View>
  );
}

/**
 * The mask's border is as thick as the screen is high. With a height of 800, `top` is 272 and the
 * mask starts at -528, so its hole starts at 272 again; its width of 1800 less two borders of 800
 * leaves 200.
 */
const styles = StyleSheet.create({
  // One thick border darkens everything but its middle.
  mask: {
    position: 'absolute',
    top: top - deviceHeight,
    left: left - deviceHeight,
    width: size + 2 * deviceHeight,
    height: size + 2 * deviceHeight,
    borderWidth: deviceHeight,
    borderRadius: deviceHeight + 12,
    borderColor: 'rgba(0,0,0,0.56)',
  },
  frame: { position: 'absolute', top, left, width: size, height: size, borderRadius: 12, overflow: 'hidden' },
  trail: { position: 'absolute', top: -size, width: size, height: size },
  glow: { flex: 1, marginTop: size / 2 },
  line: { height: 2, backgroundColor: Colors.newTheme },
  corners: { position: 'absolute', top: top - 4, left: left - 4, width: size + 8, height: size + 8 },
  corner: {
    width: 28,
    height: 28,
    borderTopWidth: 4,
    borderLeftWidth: 4,
    borderTopLeftRadius: 14,
    borderColor: Colors.newTheme,
  },
  hint: { position: 'absolute', top: top + size + 24, left: 0, right: 0 },
});
