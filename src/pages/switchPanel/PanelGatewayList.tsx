import { asDevice } from '../../components/gateway/openPanelOf';
import { OwnDevicesPage } from '../../components/gateway/OwnDevicesPage';
import { Text } from '../../components/Text';
import { useNavigation } from '../../navigation/useNavigation';
import { useTheme } from '../../store/hooks';

/** The panels on the bus of a gateway. */
export default function PanelGatewayList() {
  const { push } = useNavigation();
  const { tones } = useTheme();
  return (
    <OwnDevicesPage
      removeBy="panelDelete"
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
