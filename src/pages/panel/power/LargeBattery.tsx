/*
 * Draws a battery from plain views: a case with a pole beside it, a coloured layer inside, and the
 * percentage on top. The layer's width follows `percent` with a transition. The number goes into
 * the width as it is, so the caller has to keep it between 0 and 100.
 */
import { StyleSheet, View } from 'react-native';
import { Reported } from '../../../components/panel/Reported';
import { Figure } from '../../../components/Text';
import { motion } from '../../../config/look';
import { Animated } from '../../../native/screen/motion';
import { useTheme } from '../../../store/hooks';

/** A battery that is colored as far as it is charged; "-" while the charge is unknown. */
export function LargeBattery({ percent }: { percent?: number }) {
  const { isDark } = useTheme();
  const edge = isDark ? '#474747' : '#DCE1EE';
  // Used above 20 percent, and `low` from 20 down: 21 is green, 20 is red. An unknown charge also
  // picks this colour, but at a width of 0.
  const full = isDark ? '#23904C' : '#3CC774';
  const low = isDark ? '#B8283A' : '#FF8A94';
  return (
    <Reported style={styles.battery}>
      <View style={[styles.case, { borderColor: edge, backgroundColor: isDark ? '#292929' : '#F1F3F9' }]}>
        <View style={styles.inside}>
          <Animated.View
            style={[
              styles.charge,
              {
                width: `${percent ?? 0}%`,
                backgroundColor: percent === undefined || percent > 20 ? full : low,
                transitionProperty: 'width',
                transitionDuration: motion.follow,
              },
            ]}
          />
        </View>
        <Figure size={48} unit="%">
          {percent ?? '-'}
        </Figure>
      </View>
      <View style={[styles.pole, { backgroundColor: edge }]} />
    </Reported>
  );
}

/**
 * The border and margin leave 202 - 4 - 12 = 186 for the charge, so 50 percent is 93 wide.
 */
const styles = StyleSheet.create({
  battery: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 4, marginLeft: 14 },
  case: {
    width: 202,
    height: 102,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 20,
  },
  inside: { ...StyleSheet.absoluteFill, margin: 6, borderRadius: 13, overflow: 'hidden' },
  charge: { height: '100%', borderRadius: 13 },
  pole: { width: 10, height: 36, borderRadius: 4 },
});
