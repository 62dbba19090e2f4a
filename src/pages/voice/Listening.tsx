/*
 * Draws a moving wave of the speaker's loudness on a dark veil. A timer samples the loudness and
 * puts it at the front of a short history, newest first. Each bar reads the history at its
 * distance from the middle, so a sound appears in the middle and travels outwards as newer samples
 * push it back.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { deviceWidth } from '../../native/screen/screen';
import { Animated } from '../../native/screen/motion';
import { nightVeil } from './NightPage';

/**
 * Must be even, as each sample serves one bar on either side: 14 bars need a history of 7. An odd
 * number would give Array a fraction, which throws.
 */
const BARS = 14;
/**
 * In milliseconds, for both the sampling and the height transition, so a bar reaches one height
 * about when the next is set.
 */
const PACE = 80;
const HEIGHT = 118;

/** The color of a bar, from teal on the left to blue on the right. */
const colorOf = (bar: number) => {
  // Runs from 0 to 1: bar 0 gets rgb(92,224,230) and bar 13 gets rgb(108,147,255).
  const part = bar / (BARS - 1);
  const mix = (from: number, to: number) => Math.round(from + (to - from) * part);
  return `rgb(${mix(92, 108)},${mix(224, 147)},${mix(230, 255)})`;
};

/** Covers everything but the microphone while somebody speaks. The loudness runs from the middle to both ends. */
export function Listening({ getLoudness }: { getLoudness: () => number }) {
  const [heard, setHeard] = useState<number[]>(() => Array(BARS / 2).fill(0));
  useEffect(() => {
    // Dropping the oldest sample keeps the length at 7, which the bars' indexes rely on.
    const timer = setInterval(() => setHeard((before) => [getLoudness(), ...before.slice(0, -1)]), PACE);
    return () => clearInterval(timer);
  }, [getLoudness]);
  return (
    <View style={styles.veil}>
      <View aria-hidden style={styles.wave}>
        {Array.from({ length: BARS }, (_, bar) => {
          // Bars 6 and 7 are both half a step from the middle and get 0; bars 0 and 13 get 6.
          const way = Math.floor(Math.abs(bar - (BARS - 1) / 2));
          // Bars fade towards the ends, and even ones are lower, for a livelier outline. At a
          // loudness of 1, bar 0 gets 1 * (1 - 6/9) * 0.66 = 0.22, so it is about 34 high, while
          // bar 7 reaches the full 126.
          const share = heard[way] * (1 - way / 9) * (bar % 2 ? 1 : 0.66);
          return (
            <Animated.View
              key={bar}
              style={[
                styles.bar,
                {
                  height: 8 + share * HEIGHT,
                  backgroundColor: colorOf(bar),
                  transitionProperty: 'height',
                  transitionDuration: PACE,
                },
              ]}
            />
          );
        })}
      </View>
      <Text kind="title" bold center color="#FFFFFF" accessibilityLiveRegion="polite">
        正在聆听...
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 28,
    paddingBottom: 64,
    backgroundColor: nightVeil,
  },
  wave: {
    width: deviceWidth / 2,
    height: HEIGHT + 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  bar: { width: 6, borderRadius: 3 },
});
