/*
 * Returns a function that confirms, sends the request and then either leaves the gateway's screens
 * or, on code 1000, opens a screen with the affected devices.
 */
import { NotificationKeys } from '../../config/constants';
import type { Id } from '../../contract/call';
import type { AffectedDevice } from '../../contract/gateway/gateway';
import { useNavigation } from '../../navigation/useNavigation';
import { callCloud } from '../../network/callCloud';
import { eventBus } from '../../utils/eventBus';
import { Alert, Toast } from '../../utils/overlays';

/** Removes a gateway from the house after asking. This also closes its settings and the screen that opened them. */
export function useUnbindGateway(id: Id, onGone?: () => void) {
  const { push, pop } = useNavigation();
  return async () => {
    if (!(await Alert.confirm('确认解绑? 解绑后，该网关下的设备都会被解绑。', '解绑'))) return;
    // Kept as a function because the UnbindGateway screen receives it too and can send the same
    // request again.
    const ask = () => callCloud('delGateway', { id }, { spinner: true, expected: 1000 });
    const answer = await ask();
    if (answer.ok) {
      // Runs before the event and before pop, while the settings screen is still open.
      onGone?.();
      eventBus.emit(NotificationKeys.kDeviceStatusNotification);
      Toast.show('网关解绑成功');
      pop(2);
    } else if (Number(answer.code) === 1000) {
      const affected = answer.result as AffectedDevice[];
      push('UnbindGateway', { title: '解绑网关', type: 3, deviceData: affected, ids: [id], ask });
    }
  };
}
