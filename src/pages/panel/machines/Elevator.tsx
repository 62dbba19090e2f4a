/*
 * Offers five buttons for a lift and sends the number of the one pressed, together with the
 * device's id. No status is read, so nothing on the screen tells whether the lift has moved. Both
 * rows are drawn by one function, which takes colour and shape from the key's description.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../../components/art/Icon';
import { Panel } from '../../../components/panel/Panel';
import { sendCommand, usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Touchable } from '../../../components/Touchable';
import { airy } from '../../../native/screen/screen';
import { useTheme } from '../../../store/hooks';
import { useHues } from '../../../store/hues';

/**
 * An empty fields object leaves nothing to load or to show from a push. The argument names the
 * property that carries the id, so a command reads { deviceId: 12, number: 2 }.
 */
const lift: PanelSpec<object> = { fields: {}, send: sendCommand('deviceId') };

interface Key {
  number: number;
  label: string;
  icon: IconName;
  /**
   * A key with a colour is drawn round with a tinted icon; one without is wide and takes the
   * theme's text colour.
   */
  color?: 'red' | 'blue';
}

const power: Key[] = [
  { number: 0, label: '关闭', icon: 'power_settings_new', color: 'red' },
  { number: 1, label: '开启', icon: 'power_settings_new', color: 'blue' },
];
const motions: Key[] = [
  { number: 2, label: '上行', icon: 'arrow_upward' },
  { number: 3, label: '暂停', icon: 'pause' },
  { number: 4, label: '下行', icon: 'arrow_downward' },
];

/** Buttons that call the lift, which doesn't report where it is. */
export default function Elevator() {
  const panel = usePanel(lift);
  const { colors, tones } = useTheme();
  const tints = { red: colors.red, blue: useHues().blue };
  // Nothing blocks a repeated press: two taps on 上行 send the number 2 twice.
  const drawKey = ({ number, label, icon, color }: Key) => (
    <Touchable
      key={number}
      label={label}
      onPress={() => void panel.send({ number })}
      style={[
        styles.key,
        !color && styles.wide,
        { backgroundColor: colors.themeBg, borderColor: colors.split },
        tones.card,
      ]}
    >
      <Icon name={icon} filled size={28} color={color ? tints[color] : colors.themeText} />
    </Touchable>
  );
  return (
    <Panel panel={panel}>
      <View style={styles.power}>{power.map(drawKey)}</View>
      <View style={styles.motions}>{motions.map(drawKey)}</View>
    </Panel>
  );
}

/**
 * Half of 70 as the radius makes a circle. The wide style follows in the list and overrides only
 * the width.
 */
const styles = StyleSheet.create({
  power: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 40, marginHorizontal: 48 },
  motions: { alignItems: 'center', gap: airy(28), marginTop: airy(64) },
  key: {
    width: 70,
    height: 70,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 35,
  },
  wide: { width: 150 },
});
