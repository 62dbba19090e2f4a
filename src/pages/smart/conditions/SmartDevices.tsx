/*
 * Lists devices to pick from, asks the cloud which conditions the picked one offers, and lets the
 * user choose one. The finished condition goes to the caller's callback, after which this screen
 * and the menu before it close. Cancelling the choice, or a device without conditions, leaves the
 * list open.
 */
import { readAll } from '../../../components/list/useCloudList';
import { PickPage } from '../../../components/places/PickPage';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import type { ConditionDeviceRecord } from '../../../contract/smart/smart';
import { Toast } from '../../../utils/overlays';
import { chooseCondition } from './chooseCondition';

/** Picks a device, and the condition about it. */
export default function SmartDevices() {
  const { isOpen, pop } = useNavigation();
  const { callBack, ...start } = useParams<'SmartDevices'>();

  const pick = async ({ deviceId, deviceName, deviceIcon, ...device }: ConditionDeviceRecord) => {
    const { ok, result } = await callCloud(
      'getConditionByDeviceId',
      { deviceId },
      { spinner: true, whenLeft: 'end' },
    );
    // The user may have left during the request or the choice, so `isOpen` is asked after both
    // waits; without it, `pop` could close a screen that has nothing to do with this one.
    if (!ok || !isOpen()) return;
    if (!result?.length) return Toast.show('该设备暂无条件选择');
    const chosen = await chooseCondition(deviceName, result);
    if (!chosen || !isOpen()) return;
    const { dayIcon, nightIcon, floor, floorText, roomName } = device;
    // The chosen fields come after the name and before the icons and place, so the device's own
    // values win for those later ones.
    callBack?.({
      conditionType: 4,
      deviceId,
      name: deviceName,
      ...chosen,
      icon: deviceIcon,
      dayIcon,
      nightIcon,
      floor,
      floorText,
      roomName,
    });
    pop(2);
  };
  // The room is sent under two spellings, `roomId` and `roomid`, with the same value.
  return (
    <PickPage
      backTitle="添加设备作为条件"
      thing="设备"
      start={start}
      floorType={6}
      request="conditionDeviceList"
      question={({ name, floor, roomId }) => ({ deviceName: name, floor, roomId, roomid: roomId })}
      read={readAll<ConditionDeviceRecord>}
      look={({ deviceId, deviceName, ...icons }) => ({ id: deviceId, name: deviceName, ...icons })}
      onPick={(device) => void pick(device)}
    />
  );
}
