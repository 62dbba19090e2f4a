/*
 * Turns one number, `share`, into two signs of progress: an arc that grows over a pale ring and a
 * symbol that fills with color. It keeps no state and is hidden from screen readers, so the words
 * that go with it have to come from the caller.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Icon, type IconName } from '../../../../components/art/Icon';
import { motion } from '../../../../config/look';
import { Animated } from '../../../../native/screen/motion';
import { airy } from '../../../../native/screen/screen';
import { useTheme } from '../../../../store/hooks';
import { useHues } from '../../../../store/hues';

const size = airy(206);
const sign = airy(110);
const line = 6;
/**
 * A stroke is drawn half inside and half outside its circle; taking off one line width keeps the
 * outer half within the SVG.
 */
const radius = (size - line) / 2;
/**
 * The circumference. A dash of `round * share` followed by a gap of a full `round` gives a single
 * arc: at 0.5 half the ring is drawn and the gap outlasts the rest.
 */
const round = 2 * Math.PI * radius;

interface Props {
  /** The symbol in the middle, which fills from below. */
  icon: IconName;
  /** How much the lock has read, from 0 to 1. */
  share: number;
}

/** Shows how far a lock is in reading a new finger. */
export function ReadingPicture({ icon, share }: Props) {
  const { colors, isDark } = useTheme();
  const { blue: hue } = useHues();
  // At 0 the arc is left out, since its round caps could still show as a dot. The colored symbol
  // is pinned to the bottom of a clipping box that grows to `sign * share`, so it stays exactly
  // over its gray twin while more of it appears.
  return (
    <View aria-hidden style={styles.picture}>
      <Svg width={size} height={size} style={styles.ring}>
        <Circle
          cx={size / 2}
          cy={size / 2}
          r={radius}
          fill={colors.themeBg}
          stroke={colors.sktBg}
          strokeWidth={line}
        />
        {share > 0 && (
          <Circle
            cx={size / 2}
            cy={size / 2}
            r={radius}
            fill="none"
            stroke={hue}
            strokeWidth={line}
            strokeLinecap="round"
            strokeDasharray={[round * share, round]}
          />
        )}
      </Svg>
      <View>
        <Icon name={icon} size={sign} color={isDark ? '#5A5A5A' : '#C3C9D4'} />
        <Animated.View
          style={[
            styles.known,
            { height: sign * share, transitionProperty: 'height', transitionDuration: motion.follow },
          ]}
        >
          <View style={styles.foot}>
            <Icon name={icon} size={sign} color={hue} />
          </View>
        </Animated.View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
  // Lets the ring start at the top.
  ring: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
  known: { position: 'absolute', left: 0, right: 0, bottom: 0, overflow: 'hidden' },
  foot: { position: 'absolute', bottom: 0 },
});
