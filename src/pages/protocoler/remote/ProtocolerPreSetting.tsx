/*
 * Asks for the name, number and room of a new remote, creates it and opens the screen that suits
 * its type. The free numbers are requested for this gateway and type. After creation the screens
 * of the adding process are closed before the next one opens, so going back does not lead into the
 * finished form.
 */
import { NewDevicePage } from '../../../components/gateway/NewDevicePage';
import { openPanelOf } from '../../../components/gateway/openPanelOf';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useSave } from '../../../components/loading/useSave';
import { NotificationKeys } from '../../../config/constants';
import type { NewRemote } from '../../../contract/protocoler/remoteGateway';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { eventBus } from '../../../utils/eventBus';
import { Toast } from '../../../utils/overlays';
import { setupOf } from './setupOf';

/** Adds a remote to a gateway, and opens it. */
export default function ProtocolerPreSetting() {
  const navigation = useNavigation();
  const { getwayData, typeId = '', name, isGuide } = useParams<'ProtocolerPreSetting'>();
  const gatewayId = getwayData?.id ?? '';
  const numbers = useAnswer('getRemoteDeviceSn', { gatewayId, type: typeId });
  // Without an id nothing opens. `setupOf` serves only as a test here: a type with its own setup
  // gets its panel, another one its settings.
  const open = ({ deviceId, attributeTypeName, title = '' }: NewRemote) => {
    if (deviceId === undefined) return;
    if (setupOf(attributeTypeName, {})) openPanelOf({ deviceId, attributeTypeName, name: title }, navigation);
    else navigation.push('ProtocolerSetting', { deviceId, deviceName: title });
  };
  // Someone who has already left is not moved to another screen, but the event and the message
  // still follow, because the remote exists.
  const create = useSave('addRemote', (_, made) => {
    if (navigation.isOpen()) {
      navigation.closeWith(isGuide ? 'ProtocolerAddGuide' : 'ProtocolerTypeList');
      open(made ?? {});
    }
    eventBus.emit(NotificationKeys.kDeviceStatusNotification);
    Toast.show('创建成功');
  });
  return (
    <NewDevicePage
      backTitle="设置设备参数"
      name={name}
      numbers={numbers}
      onDone={(device) =>
        void create({
          gatewayId,
          type: typeId,
          deviceName: device.name,
          sn: device.number,
          roomId: device.roomId,
        })
      }
    />
  );
}
