/*
 * Shows one button that turns a relay on or off. Two panel specs differ just in the name under
 * which the device reports its state, and the page picks one by the device's type. The hook then
 * hands back the state, and a press sends its opposite through the same spec.
 */
import { StyleSheet, View } from 'react-native';
import { BigSwitch } from '../../../components/panel/BigSwitch';
import { flag } from '../../../components/panel/fields';
import { lanValue } from '../../../components/panel/lanText';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { useParams } from '../../../navigation/useNavigation';
import { NavigationBarHeight, StatusBarHeight } from '../../../native/screen/screen';
import { PowerPanel } from '../../../components/panel/PowerPanel';

const relay = (wire: string): PanelSpec<{ status: boolean }> => ({
  fields: { status: flag(wire) },
  // The list calls the state `status` for both kinds, so it is copied to the key that the field
  // reads: `power` for the Wi-Fi switch.
  seed: ({ status }) => ({ [wire]: status }),
  lan: { codes: { status: 0 }, read: lanValue('status') },
});
/**
 * Built once, outside the component, so that every render hands the hook the same object.
 */
const plainRelay = relay('status');
const wifiPanel = relay('power');

/** A relay or Wi-Fi switch: one large button, on a page that is dark while the device is off. */
export default function SwitchPannel() {
  const { deviceData } = useParams<'SwitchPannel'>();
  // A page opened without device data falls back to the plain relay.
  const panel = usePanel(deviceData?.attributeTypeName === 'iot-wifi-switch-panel' ? wifiPanel : plainRelay);
  const { status } = panel.state;
  return (
    <PowerPanel panel={panel} status={Number(status)}>
      <View style={styles.center}>
        <BigSwitch on={status} onPress={() => panel.send({ status: !status })} />
      </View>
    </PowerPanel>
  );
}

const styles = StyleSheet.create({
  // Centers the switch on the whole screen, header included.
  center: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: StatusBarHeight + NavigationBarHeight,
  },
});
