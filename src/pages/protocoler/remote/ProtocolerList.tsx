/*
 * Lists the remotes of a gateway and decides where a tap leads. Types with a setup of their own
 * open their panel, remotes with a template open the controller, and the rest go to the settings
 * first. Adding starts with the guide while the gateway has no remotes, otherwise with the type
 * list.
 */
import { asDevice, openPanelOf } from '../../../components/gateway/openPanelOf';
import { OwnDevicesPage } from '../../../components/gateway/OwnDevicesPage';
import type { GatewayChildRow } from '../../../contract/gateway/gatewayDevices';
import { useNavigation } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import { setupOf } from './setupOf';

/** The remotes that a gateway replaces. */
export default function ProtocolerList() {
  const navigation = useNavigation();
  const { push } = navigation;
  // A result means that the type has its own setup. `open` only tests for it, while `edit` calls
  // it with the navigation.
  const setupFor = ({ attributeTypeName, name, deviceId }: GatewayChildRow) =>
    setupOf(attributeTypeName, { name, deviceId });

  const edit = (device: GatewayChildRow) => {
    const { deviceId, name: deviceName, templateId } = device;
    const setup = setupFor(device);
    if (setup) setup(navigation);
    else push('ProtocolerSetting', { deviceId, deviceName, templateId });
  };
  // Without a template there are no keys to draw, so the settings open, where the template is
  // chosen first.
  const open = (device: GatewayChildRow) => {
    const { name: title, templateId } = device;
    if (setupFor(device)) openPanelOf(device, navigation);
    else if (templateId) push('ProtocolerController', { title, templateId, deviceData: asDevice(device) });
    else edit(device);
  };
  return (
    <OwnDevicesPage
      remove={(deviceId) => callCloud('deleteRemote', { deviceId }, { spinner: true })}
      onPress={open}
      onSettings={edit}
      onAdd={(getwayData, count) =>
        count === 0 ? push('ProtocolerAddGuide', { getwayData }) : push('ProtocolerTypeList', { getwayData })
      }
    />
  );
}
