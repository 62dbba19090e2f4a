/*
 * Joins a big switch to a panel and hands the panel's status to the backdrop as well, so both
 * change together. The spec is chosen by the device's type name, and a press sends the opposite of
 * the current status.
 */
import { StyleSheet, View } from 'react-native';
import { BigSwitch } from '../../../components/panel/BigSwitch';
import { flag } from '../../../components/panel/fields';
import { lanValue } from '../../../components/panel/lanText';
import { Panel } from '../../../components/panel/Panel';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { useParams } from '../../../navigation/useNavigation';
import { NavigationBarHeight, StatusBarHeight } from '../../../native/screen/screen';
import { DayAndNight, NIGHT } from './DayAndNight';

/**
 * `wire` is the name read by `flag` and written by `seed`; the two must agree or the seed would
 * not be found. `relay('power')` turns `{ status: false }` into `{ power: false }`.
 */
const relay = (wire: string): PanelSpec<{ status: boolean }> => ({
  fields: { status: flag(wire) },
  seed: ({ status }) => ({ [wire]: status }),
  lan: { codes: { status: 0 }, read: lanValue('status') },
});
/**
 * Shared by all renders, so the spec keeps its identity.
 */
const plainRelay = relay('status');
const wifiPanel = relay('power');

/** Something that is on or off: day or night. */
export default function SwitchPannel() {
  const { deviceData } = useParams<'SwitchPannel'>();
  // Without `deviceData` the comparison fails and the plain relay is used.
  const panel = usePanel(deviceData?.attributeTypeName === 'iot-wifi-switch-panel' ? wifiPanel : plainRelay);
  const { status } = panel.state;
  return (
    <Panel panel={panel} color={NIGHT} backdrop={<DayAndNight on={status} />}>
      <View style={styles.center}>
        <BigSwitch on={status} onPress={() => panel.send({ status: !status })} />
      </View>
    </Panel>
  );
}

const styles = StyleSheet.create({
  // Of the whole screen, its header included.
  center: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: StatusBarHeight + NavigationBarHeight,
  },
});
