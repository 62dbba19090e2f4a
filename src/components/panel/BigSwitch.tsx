import { StyleSheet, View } from 'react-native';
import { ColorsLight } from '../../config/palettes';
import { px2DP } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Icon, type IconName } from '../art/Icon';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

/** For a page that shows only this switch and changes its color with it. */
const teal = {
  radii: [94, 78, 60],
  on: ['rgba(255,255,255,0.16)', 'rgba(255,255,255,0.28)', '#FFFFFF'],
  off: ['rgba(255,255,255,0.03)', 'rgba(255,255,255,0.05)', '#2C2D3A'],
  size: 56,
  signs: ['#0B8A80', '#9A9CA8'],
};

/** Colors of the discs from the outer to the inner one, and of the symbol: on and off. */
const looks = {
  teal,
  violet: { ...teal, signs: ['#4443C4', '#9A9CA8'] },
  /** For a page that keeps its color. */
  small: {
    radii: [48, 38],
    on: ['rgba(255,255,255,0.2)', '#FFFFFF'],
    off: ['rgba(255,255,255,0.08)', 'rgba(255,255,255,0.16)'],
    size: 32,
    signs: ['#0B8A80', '#FFFFFF'],
  },
  /** For a place beside other round buttons. */
  blue: {
    radii: [35],
    on: [ColorsLight.themeButton],
    off: ['rgba(138,143,153,0.2)'],
    size: 34,
    signs: ['#FFFFFF', '#8A8F99'],
  },
  /** For a sheet. When off, there is no disc behind the symbol. */
  red: {
    radii: [34],
    on: [ColorsLight.red],
    off: [],
    size: 30,
    signs: ['#FFFFFF', '#8A8F99'],
  },
};

const grey = '#666666';

interface Props {
  on: boolean;
  /** The switch can't be changed now. `onPress` must say so. */
  locked?: boolean;
  onPress: () => void;
  look?: keyof typeof looks;
  icon?: IconName;
}

/** The large power button of a panel. */
export function BigSwitch({ on, locked, onPress, look = 'teal', icon = 'power_settings_new' }: Props) {
  const { tones } = useTheme();
  const { radii, size, signs, ...discs } = looks[look];
  const isLit = on || locked;
  return (
    <Touchable
      label={locked ? '开关 锁定' : '开关'}
      accessibilityRole="switch"
      accessibilityState={{ checked: on }}
      onPress={onPress}
      style={[styles.button, round(radii[0]), on && look === 'red' && styles.glow]}
    >
      {radii.map((radius, index) => (
        <View
          key={radius}
          style={[
            styles.disc,
            round(radius),
            { backgroundColor: discs[isLit ? 'on' : 'off'][index] ?? tones.well },
          ]}
        />
      ))}
      <View style={styles.sign}>
        <Icon
          name={locked ? 'lock' : icon}
          thin={size === teal.size}
          size={px2DP(size)}
          color={locked ? grey : signs[on ? 0 : 1]}
        />
        {locked && (
          <Text bold color={grey}>
            锁定
          </Text>
        )}
      </View>
    </Touchable>
  );
}

function round(radius: number) {
  const width = px2DP(radius) * 2;
  return { width, height: width, borderRadius: width / 2 };
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  disc: { position: 'absolute' },
  sign: { alignItems: 'center' },
  glow: { boxShadow: '0 8px 24px rgba(253,54,75,0.3)' },
});
