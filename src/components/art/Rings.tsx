/*
 * Shows a symbol on a solid disc, with two paler discs around it and two rings that grow outwards
 * and fade. Everything scales with `size`, and `disc` derives each circle from a share of it. The
 * rings are left out when `isStill` is set or reduced motion is on, while the discs stay.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from './Icon';
import { Animated, useReducedMotion, type MovingStyle } from '../../native/screen/motion';
import { airy } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';

const size = airy(208);
const round = 2400;
/**
 * A ring starts at scale 0.46, the size of the solid disc that is painted over it, so it seems to
 * emerge from the edge. The second ring waits 1200 ms, half a round. Without the fill mode `both`
 * it would stand at full size and opacity during that delay.
 */
const ring: MovingStyle = {
  animationName: {
    '0%': { opacity: 0.24, transform: [{ scale: 0.46 }] },
    '100%': { opacity: 0, transform: [{ scale: 1 }] },
  },
  animationDuration: round,
  animationFillMode: 'both',
  animationIterationCount: 'infinite',
};

/** Circles that spread from a symbol while the phone searches for a device or talks to it. */
export function Rings({ icon, isStill }: { icon: IconName; isStill?: boolean }) {
  const { themeButton } = useTheme().colors;
  const isReduced = useReducedMotion();
  const disc = (part: number) => {
    const width = size * part;
    return [styles.layer, { width, height: width, borderRadius: width / 2, backgroundColor: themeButton }];
  };
  return (
    <View aria-hidden style={styles.picture}>
      <View style={[disc(1), { opacity: 0.06 }]} />
      <View style={[disc(0.74), { opacity: 0.1 }]} />
      {!isStill &&
        !isReduced &&
        [0, round / 2].map((animationDelay) => (
          <Animated.View key={animationDelay} style={[disc(1), ring, { animationDelay }]} />
        ))}
      <View style={disc(0.46)} />
      <View>
        <Icon name={icon} size={airy(48)} color="#FFFFFF" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: size, height: size, alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  layer: { position: 'absolute' },
});
