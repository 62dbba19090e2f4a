import { NotificationKeys } from '../../../config/constants';
import type { Id } from '../../../contract/call';
import type { NewController } from '../../../contract/protocoler/controllers';
import { useNavigation } from '../../../navigation/useNavigation';
import { eventBus } from '../../../utils/eventBus';

/** Runs after a controller was saved: goes back, or on to the keys of a new one, with the list of controllers below. */
export function useFinishController(editor: 'ProtocolControlSetting' | 'RIStudySetting', gatewayId: Id) {
  const { pop, replace } = useNavigation();
  return (made?: NewController) => {
    eventBus.emit(NotificationKeys.kDeviceStatusNotification);
    if (made?.id === undefined) pop();
    else replace(editor, { gatewayId, deviceId: made.id, title: made.name, brand: made.brand });
  };
}
