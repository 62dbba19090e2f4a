import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Animated, useReducedMotion, type MovingStyle } from '../../native/screen/motion';
import { px2DP } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Icon, type IconName } from '../art/Icon';
import { useHues } from '../../store/hues';
import { Reported } from './Reported';

/** The opacities of the three discs, from the outer one. */
const calm = { radius: 112, discs: [0.06, 0.08, 0.12] };
const lit = { radius: 124, discs: [0.18, 0.34, 1] };
const alarmed = { ...lit, radius: 140 };

/** Milliseconds that a ring takes to spread from the inner disc. */
const round = 2400;
const ring: MovingStyle = {
  animationName: {
    '0%': { opacity: 0.4, transform: [{ scale: 0.56 }] },
    '100%': { opacity: 0, transform: [{ scale: 1 }] },
  },
  animationDuration: round,
  animationFillMode: 'both',
  animationIterationCount: 'infinite',
};

interface Props {
  /** Undefined while the state is unknown. */
  icon?: IconName;
  /** Something happened that needs attention, such as smoke. */
  alarm?: boolean;
  /** The sensor has noticed a person. */
  presence?: boolean;
  /** The state in words, shown below. */
  children: ReactNode;
}

/** The picture of a device without controls: its symbol on three discs. */
export function StatusPicture({ icon, alarm, presence, children }: Props) {
  const { isDark } = useTheme();
  const isStill = useReducedMotion();
  const { blue } = useHues();
  const { radius, discs } = alarm ? alarmed : presence ? lit : calm;
  const hue = alarm ? (isDark ? '#E8344B' : '#E02020') : presence ? '#254FD7' : blue;
  const size = px2DP(radius) * 0.74;
  const disc = (part: number) => {
    const width = px2DP(radius) * 2 * part;
    return [styles.layer, { width, height: width, borderRadius: width / 2, backgroundColor: hue }];
  };
  const color = alarm || presence ? '#FFFFFF' : hue;
  return (
    <View style={styles.page}>
      <View style={styles.above} />
      <Reported aria-hidden style={styles.picture}>
        {alarm &&
          !isStill &&
          [0, round / 2].map((animationDelay) => (
            <Animated.View key={animationDelay} style={[disc(1), ring, { animationDelay }]} />
          ))}
        {discs.map((opacity, index) => (
          <View key={index} style={[disc(1 - 0.22 * index), { opacity }]} />
        ))}
        {icon && (
          <View>
            <Icon name={icon} size={size} color={color} />
            <View style={[styles.layer, styles.tint]}>
              <Icon name={icon} size={size} color={color} filled />
            </View>
          </View>
        )}
      </Reported>
      {children}
      <View style={styles.below} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center' },
  above: { flex: 1 },
  below: { flex: 4, minHeight: 8 },
  // Always as large as the alarm's picture, so that nothing moves when there is one.
  picture: {
    flexShrink: 1,
    width: px2DP(280),
    height: px2DP(280),
    alignItems: 'center',
    justifyContent: 'center',
  },
  layer: { position: 'absolute' },
  tint: { opacity: 0.24 },
});
