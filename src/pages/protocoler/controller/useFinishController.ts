import { NotificationKeys } from '../../../config/constants';
import type { Id } from '../../../contract/call';
import type { NewController } from '../../../contract/protocoler/controllers';
import { useNavigation } from '../../../navigation/useNavigation';
import { eventBus } from '../../../utils/eventBus';

/** After a controller was made or changed: a new one has keys to set up next, with the list behind them. */
export function useFinishController(editor: 'ProtocolControlSetting' | 'RIStudySetting', gatewayId: Id) {
  const { pop, replace } = useNavigation();
  return (made?: NewController) => {
    eventBus.emit(NotificationKeys.kDeviceStatusNotification);
    if (made?.id === undefined) pop();
    else replace(editor, { gatewayId, deviceId: made.id, title: made.name, brand: made.brand });
  };
}
