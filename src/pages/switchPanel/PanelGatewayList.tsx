import { OwnDevicesPage } from '../../components/gateway/OwnDevicesPage';
import { Text } from '../../components/Text';
import { useNavigation } from '../../navigation/useNavigation';
import { useTheme } from '../../store/hooks';
import { isSet } from '../../utils/json';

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
      onPress={({ name, islock, ...device }) =>
        push('PanelDetail', {
          title: name,
          deviceData: { ...device, deviceName: name, islock: isSet(islock) },
        })
      }
      onAdd={(getwayData) => push('PanelTypeList', { getwayData })}
    />
  );
}
