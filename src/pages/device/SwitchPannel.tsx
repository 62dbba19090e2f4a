/*
 * Shows one big switch in front of a landscape that fades between night and day. `relay` builds
 * the panel specs, which differ in the name that the status has on the wire, and the device's
 * `attributeTypeName` decides which of them `usePanel` gets. A press sends the opposite of the
 * status in the panel's state, and that same status sets the opacity of the day layer.
 */
import { StyleSheet, View } from 'react-native';
import { PanelHills } from '../../components/art/PanelHills';
import { PanelShade } from '../../components/art/PanelShade';
import { BigSwitch } from '../../components/panel/BigSwitch';
import { flag } from '../../components/panel/fields';
import { lanValue } from '../../components/panel/lanText';
import { Panel } from '../../components/panel/Panel';
import { usePanel, type PanelSpec } from '../../components/panel/usePanel';
import { useParams } from '../../components/useNavigation';
import { motion } from '../../config/look';
import { Animated } from '../../native/motion';
import { NavigationBarHeight, StatusBarHeight } from '../../native/screen';

/**
 * Keeps the name `status` inside the panel whatever the wire calls it. With `power`, a seed of `{
 * status: true }` becomes `{ power: true }`, the name under which `flag` looks for it. The LAN
 * part uses `status` in both cases.
 */
const relay = (wire: string): PanelSpec<{ status: boolean }> => ({
  fields: { status: flag(wire) },
  seed: ({ status }) => ({ [wire]: status }),
  lan: { codes: { status: 0 }, read: lanValue('status') },
});
/**
 * Both specs are made once, outside the component, so that a render hands `usePanel` the same
 * object as the one before.
 */
const plainRelay = relay('status');
const wifiPanel = relay('power');

/** Something that is on or off: day or night. */
export default function SwitchPannel() {
  const { deviceData } = useParams<'SwitchPannel'>();
  // Anything but this exact type name, a missing `deviceData` included, gets the spec with
  // `status`.
  const panel = usePanel(deviceData?.attributeTypeName === 'iot-wifi-switch-panel' ? wifiPanel : plainRelay);
  const { status } = panel.state;
  return (
    <Panel
      panel={panel}
      color="#16161E"
      backdrop={
        <>
          <PanelHills tone="night" />
          <Animated.View
            style={[
              styles.day,
              { opacity: status ? 1 : 0, transitionProperty: 'opacity', transitionDuration: motion.switch },
            ]}
          >
            <PanelShade day={{ at: [0, 0.27], dark: [0.54, 0] }} night={{ at: [0, 0.69], dark: [0.7, 0] }} />
            <PanelHills />
          </Animated.View>
        </>
      }
    >
      <View style={styles.center}>
        <BigSwitch on={status} onPress={() => panel.send({ status: !status })} />
      </View>
    </Panel>
  );
}

/**
 * The bottom margin shortens the centred area by the height of both bars, which lifts its middle
 * by half of that.
 */
const styles = StyleSheet.create({
  day: { ...StyleSheet.absoluteFill, backgroundColor: '#17B7AC' },
  // Of the whole screen, its header included.
  center: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: StatusBarHeight + NavigationBarHeight,
  },
});
