/*
 * Lists the panels that belong to a gateway and leads on to a panel's page or to the types of
 * panel that can be added. `OwnDevicesPage` does the listing; this page supplies what is special
 * to panels: how one is removed, opened and added, and its model at the end of the row.
 */
import { StyleSheet } from 'react-native';
import { asDevice } from '../../components/gateway/openPanelOf';
import { OwnDevicesPage } from '../../components/gateway/OwnDevicesPage';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import type { GatewayChildRow } from '../../contract/gateway/gatewayDevices';
import { useNavigation } from '../../navigation/useNavigation';
import { callCloud } from '../../network/callCloud';
import { useTheme } from '../../store/hooks';

/** The panels on the bus of a gateway. */
export default function PanelGatewayList() {
  const { push } = useNavigation();
  const { tones } = useTheme();
  // Shared by the row and the model, so both lead to the same page. `asDevice` turns the row into
  // the device record that the page expects.
  const open = (device: GatewayChildRow) =>
    push('PanelDetail', { title: device.name, deviceData: asDevice(device) });
  return (
    <OwnDevicesPage
      remove={(deviceId) => callCloud('panelDelete', { deviceId }, { spinner: true })}
      end={(device) => (
        // A tap on the model opens the panel, just like one on its row.
        <Touchable onPress={() => open(device)} style={styles.model}>
          <Text kind="caption" color={tones.second}>
            {device.model}
          </Text>
        </Touchable>
      )}
      onPress={open}
      onAdd={(getwayData) => push('PanelTypeList', { getwayData })}
    />
  );
}

/**
 * Stretched over the height of the row, so the model can be tapped above and below its text too.
 */
const styles = StyleSheet.create({ model: { alignSelf: 'stretch', justifyContent: 'center' } });
