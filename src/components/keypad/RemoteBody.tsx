/*
 * Draws a remote's case as a centred column, with a light above whatever the caller passes as
 * children. The press count serves as the light's React key, so a new count mounts a new light and
 * restarts its animation, while the children stay mounted.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Animated, type MovingStyle } from '../../native/screen/motion';
import { useTheme } from '../../store/hooks';

/**
 * Holds the light at 0.2 for the first 40% of 240 ms, which is 96 ms, then brightens it to full.
 */
const blink: MovingStyle = {
  animationName: { '0%': { opacity: 0.2 }, '40%': { opacity: 0.2 }, '100%': { opacity: 1 } },
  animationDuration: 240,
};

interface Props {
  /** The number of presses so far: the light blinks when it changes. */
  presses?: number;
  /**
   * Applied last, so it can override the case's own colours and alignment.
   */
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The drawn case of a remote, with a light at its top. */
export function RemoteBody({ presses = 0, style, children }: Props) {
  const { colors, tones } = useTheme();
  return (
    <View style={[styles.body, { backgroundColor: colors.themeBg }, tones.floating, tones.hairline, style]}>
      <Animated.View key={presses} style={[styles.glow, presses > 0 && blink]}>
        <View style={styles.lamp} />
      </Animated.View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  body: { alignSelf: 'center', alignItems: 'center' },
  glow: {
    width: 18,
    height: 18,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 7,
    backgroundColor: 'rgba(37,202,210,0.18)',
  },
  lamp: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#25CAD2' },
});
