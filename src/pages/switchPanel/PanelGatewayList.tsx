import { asDevice } from '../../components/gateway/openPanelOf';
import { OwnDevicesPage } from '../../components/gateway/OwnDevicesPage';
import { Text } from '../../components/Text';
import { useNavigation } from '../../navigation/useNavigation';
import { callCloud } from '../../network/callCloud';
import { useTheme } from '../../store/hooks';

/** The panels on the bus of a gateway. */
export default function PanelGatewayList() {
  const { push } = useNavigation();
  const { tones } = useTheme();
  return (
    <OwnDevicesPage
      remove={(deviceId) => callCloud('panelDelete', { deviceId }, { spinner: true })}
      end={({ model }) => (
        <Text kind="caption" color={tones.second}>
          {model}
        </Text>
      )}
      onPress={(device) => push('PanelDetail', { title: device.name, deviceData: asDevice(device) })}
      onAdd={(getwayData) => push('PanelTypeList', { getwayData })}
    />
  );
}
