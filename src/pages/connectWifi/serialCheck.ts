import { useNavigation } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import { NetParams } from '../../config/environment';
import type { ParamsOf } from '../../navigation/routes';
import { callCloud, type CloudAnswer } from '../../network/callCloud';
import type { SerialRefusal } from '../../contract/connectWifi/newDevice';
import { eventBus } from '../../utils/eventBus';
import { Alert } from '../../utils/overlays';

interface Refused {
  /** Why, in words. */
  msg: string;
  /** It can come in, once it has the household's Wi-Fi. */
  guide?: Omit<SerialRefusal, 'code'>;
}

/** Nobody is told after a sign-out. */
const refusalOf = (answer: CloudAnswer<unknown>, guide?: Refused['guide']): Refused | undefined =>
  !answer.ok && answer.code === NetParams.networkBreak ? undefined : { msg: answer.msg ?? '', guide };

const options = { spinner: true, quiet: true };

/** The house has one device more. */
function announce() {
  eventBus.emit(NotificationKeys.kHouseInfoNotification);
  eventBus.emit(NotificationKeys.kDeviceStatusNotification);
}

/** Brings what has a serial number into the house and leaves the screen, or answers why it can't. */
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
