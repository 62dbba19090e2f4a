import { useNavigation } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import { NetParams } from '../../config/environment';
import type { ParamsOf } from '../../navigation/routes';
import { callCloud, type CloudAnswer } from '../../network/callCloud';
import type { SerialRefusal } from '../../contract/connectWifi/newDevice';
import { eventBus } from '../../utils/eventBus';
import { Alert } from '../../utils/overlays';

interface Refused {
  msg: string;
  /** Parameters of the guide for a device that needs the household's Wi-Fi first. */
  guide?: Omit<SerialRefusal, 'code'>;
}

/** A sign-out (`networkBreak`) is no refusal to tell of. */
const refusalOf = (answer: CloudAnswer<unknown>, guide?: Refused['guide']): Refused | undefined =>
  !answer.ok && answer.code === NetParams.networkBreak ? undefined : { msg: answer.msg ?? '', guide };

const options = { spinner: true, quiet: true };

/** Has open screens load the new device. */
function announce() {
  eventBus.emit(NotificationKeys.kHouseInfoNotification);
  eventBus.emit(NotificationKeys.kDeviceStatusNotification);
}

/** Adds the device with a serial number to the house and leaves the screen, or returns why it can't. */
export function useSerialCheck({ roomId, callBack }: ParamsOf<'AddDevice'>) {
  const { pop, replace, isOpen } = useNavigation();

  const nextStep = (message: string) => {
    pop();
    callBack?.();
    announce();
    void Alert.tell(message, '知道啦');
  };

  const checkForVX = async (seriaNo: string): Promise<Refused | undefined> => {
    const answer = await callCloud('vxSeriaNoCheck', { seriaNo }, options);
    if (!answer.ok || Number(answer.result?.next) !== 1) return refusalOf(answer);
    const { deviceId, serialNumber } = answer.result!;
    announce();
    if (isOpen()) replace('VXMusicBindSuccess', { deviceId, serialNumber });
  };

  return async function checkSerialNo(seriaNo: string): Promise<Refused | undefined> {
    const answer = await callCloud('checkSeriaNo', { seriaNo, roomId: roomId || undefined }, options);
    if (answer.ok) {
      const { result, msg = '' } = answer;
      nextStep(typeof result === 'string' && result ? result : msg);
      return undefined;
    }
    if (Number(answer.code) === 1001) return checkForVX(seriaNo);
    const { code, ...guide } = (answer.result ?? {}) as SerialRefusal;
    const needsWifi = Number(answer.code) === 1000 && Number(code) === 2;
    return refusalOf(answer, needsWifi ? guide : undefined);
  };
}
