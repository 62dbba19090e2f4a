import type { SwitchTarget } from '../../contract/switchPanel/wirelessSwitch';
import type { ParamsOf } from '../../navigation/routes';
import { Toast } from '../../utils/overlays';

/** What a switch is to do, in the cloud's form. Shows a message if the screen was opened without that. */
export function targetOf({ sceneId, deviceParams }: ParamsOf<'SwitchBinding'>): SwitchTarget | undefined {
  if (sceneId) return { sceneId };
  if (deviceParams?.deviceId) return deviceParams;
  Toast.show('参数有误，请稍后重试');
  return undefined;
}
