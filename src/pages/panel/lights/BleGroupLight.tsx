/*
 * Controls a group of lamps through a single panel state. The spec says how attributes are read
 * and what one change implies for another; `usePanel` turns it into known values and `send`, and
 * `levelOf` ties the sliders to the same panel. The lamp's code decides which sliders appear above
 * the switch.
 */
import { StyleSheet, View } from 'react-native';
import { BigSwitch } from '../../../components/panel/BigSwitch';
import { flag, whole } from '../../../components/panel/fields';
import { LampPicture } from '../../../components/panel/LampPicture';
import { levelOf } from '../../../components/panel/LevelControl';
import { Panel, PanelSheet } from '../../../components/panel/Panel';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { useNavigation } from '../../../navigation/useNavigation';
import { useTheme } from '../../../store/hooks';
import { LampLevel } from './LampLevel';

/** Values of the attribute `bleLightCode`: what can be set on a lamp. */
const SWITCH_ONLY = 1;
const BRIGHTNESS = 2;
/**
 * Shows both sliders. Brightness is hidden for SWITCH_ONLY alone, so an unlisted code such as 4
 * still gets that slider.
 */
const WHITES = 3;

/**
 * A missing `status` leaves `on` unknown instead of turning it into off. Otherwise the number
 * counts: "0" is off, 1 or 2 is on.
 */
const lamp: PanelSpec<{ on: boolean; light: number; cct: number; code: number }> = {
  fields: {
    on: { ...flag('status'), read: (raw) => (raw == null ? undefined : Number(raw) !== 0) },
    light: whole('light', { min: 0, max: 100 }),
    cct: whole('cct', { initial: 10, min: 0, max: 100 }),
    code: whole('bleLightCode'),
  },
  // The device's general `value` stands for the brightness here.
  seed: ({ status, value }) => ({ status, light: value }),
  // A brightness of 40 implies that the group is on, while 0 implies nothing about the switch.
  // `cct` is compared with undefined because 0 is a real setting, the warm end.
  implies: ({ light, cct }) => (light || cct !== undefined ? { on: true } : {}),
};

/**
 * Attribute types for which the panel offers the button to the driver's settings.
 */
const onBus = ['dali-group-light', 'dali-group-cct-light'];

/** A group of lamps, switched and dimmed as one. Some single lamps have the same attributes. */
export default function BleGroupLight() {
  const panel = usePanel(lamp);
  const { navigate } = useNavigation();
  const { colors } = useTheme();
  const { known, device, isLoaded, send } = panel;
  // These defaults fill in what is not known. Before loading, the group counts as off and both
  // sliders are laid out; after loading, a lamp that reports neither attribute counts as on and
  // dimmable.
  const { on = isLoaded, code = isLoaded ? BRIGHTNESS : WHITES } = known;

  // Does nothing until the device is there. An empty `name` also falls back to `deviceName`.
  const openDriver = () =>
    device &&
    navigate('DaliCCTLightSetting', {
      deviceId: device.deviceId,
      title: String(device.name || device.deviceName),
    });

  return (
    <Panel
      panel={panel}
      hideShare
      buttons={
        onBus.includes(device?.attributeTypeName ?? '')
          ? [{ icon: 'build', label: '驱动器设置', onPress: openDriver }]
          : []
      }
    >
      <LampPicture color={on ? undefined : colors.themeInactive} />
      <PanelSheet>
        {code === WHITES && (
          <View style={styles.level}>
            <LampLevel
              label="色温"
              isWhite
              off={!on}
              quick={[
                { value: 0, text: '暖光' },
                { value: 50, text: '自然光' },
                { value: 100, text: '冷白光' },
              ]}
              {...levelOf(panel, 'cct')}
            />
          </View>
        )}
        {code !== SWITCH_ONLY && (
          <View style={styles.level}>
            <LampLevel
              label="亮度"
              figure={{ value: known.light, unit: '%' }}
              off={!on}
              quick={[0, 25, 50, 75, 100]}
              {...levelOf(panel, 'light')}
            />
          </View>
        )}
        <View style={styles.switch}>
          <BigSwitch look="blue" on={on} onPress={() => void send({ on: !on })} />
        </View>
      </PanelSheet>
    </Panel>
  );
}

const styles = StyleSheet.create({ level: { marginBottom: 12 }, switch: { alignItems: 'center' } });
