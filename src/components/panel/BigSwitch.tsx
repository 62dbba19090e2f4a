import { StyleSheet, View } from 'react-native';
import { Icon } from '../art/Icon';
import { Touchable } from '../Touchable';

interface Props {
  on: boolean;
  onPress: () => void;
  /** Half the width of the outer disc. */
  size?: number;
  color?: string;
}

const discs = {
  on: ['rgba(255,255,255,0.16)', 'rgba(255,255,255,0.28)', '#FFFFFF'],
  off: ['rgba(255,255,255,0.03)', 'rgba(255,255,255,0.05)', '#2C2D3A'],
};
/** Of the outer one. */
const shares = [1, 78 / 94, 60 / 94];

/** One large button for the whole device. */
export function BigSwitch({ on, onPress, size = 94, color = '#0B8A80' }: Props) {
  return (
    <Touchable
      label="开关"
      accessibilityRole="switch"
      aria-checked={on}
      accessibilityState={{ checked: on }}
      onPress={onPress}
      style={{ width: size * 2, height: size * 2 }}
    >
      {shares.map((share, index) => {
        const inset = size * (1 - share);
        return (
          <View
            key={share}
            style={[
              styles.disc,
              { top: inset, bottom: inset, left: inset, right: inset, borderRadius: size, backgroundColor: discs[on ? 'on' : 'off'][index] },
            ]}
          />
        );
      })}
      <View style={styles.sign}>
        <Icon name="power_settings_new" size={size * 0.6} color={on ? color : '#9A9CA8'} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  disc: { position: 'absolute' },
  sign: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
