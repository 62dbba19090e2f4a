import { PanelHills } from '../../components/art/PanelHills';
import { BigSwitch } from '../../components/panel/BigSwitch';
import { flag } from '../../components/panel/fields';
import { lanValue } from '../../components/panel/lanText';
import { Panel, PanelStage } from '../../components/panel/Panel';
import { usePanel, type PanelRouteParams, type PanelSpec } from '../../components/panel/usePanel';
import { useRoute } from '@react-navigation/native';

const relay = (wire: string): PanelSpec<{ status: boolean }> => ({
  fields: { status: flag(wire) },
  seed: ({ status }) => ({ [wire]: status }),
  lan: { codes: { status: 0 }, read: lanValue('status') },
});
const plainRelay = relay('status');
const wifiPanel = relay('power');

/** Something that is on or off: day or night. */
export default function SwitchPannel() {
  const { deviceData } = (useRoute().params ?? {}) as PanelRouteParams;
  const panel = usePanel(deviceData?.attributeTypeName === 'iot-wifi-switch-panel' ? wifiPanel : plainRelay);
  const { status } = panel.state;
  return (
    <Panel
      panel={panel}
      color={status ? '#17B7AC' : '#16161E'}
      backdrop={<PanelHills tone={status ? 'pale' : 'night'} />}
    >
      <PanelStage>
        <BigSwitch on={status} onPress={() => panel.send({ status: !status })} />
      </PanelStage>
    </Panel>
  );
}
