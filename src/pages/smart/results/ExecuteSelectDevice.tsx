/*
 * Collects ticked devices in `chosen` and saves them in one request. `toggle` changes the
 * selection on each tap, `save` maps it through `picked` and sends it, and `callBack` receives the
 * records that the cloud answers with, not the ticked devices themselves.
 */
import { useState } from 'react';
import { PickPage } from '../../../components/places/PickPage';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { useSave } from '../../../components/loading/useSave';
import type { ExecuteDeviceRecord, PickedDevice } from '../../../contract/smart/actions';
import { useTheme } from '../../../store/hooks';
import { sameId } from '../../../utils/ids';
import { Toast } from '../../../utils/overlays';

/**
 * Reduces a listed device to the fields that the save request takes. `executeType` is fixed at 4
 * here and doesn't follow the route's `type`.
 */
const picked = (device: ExecuteDeviceRecord): PickedDevice => {
  const { deviceId, deviceName, attributeTypeName, dayIcon, nightIcon, floor, floorText, roomName } = device;
  return {
    deviceId,
    name: deviceName,
    attrubuteName: attributeTypeName,
    executeType: 4,
    dayIcon,
    nightIcon,
    floor,
    floorText,
    roomName,
  };
};

/** Picks devices that an automation sets. They stay chosen while the list shows the devices of another place. */
export default function ExecuteSelectDevice() {
  const { type = 4, floorType = 9, callBack, ...start } = useParams<'ExecuteSelectDevice'>();
  const { pop } = useNavigation();
  const { tones } = useTheme();
  // Whole records are kept, not just ids, because `save` needs names, icons and places of devices
  // that the list may no longer show.
  const [chosen, setChosen] = useState<ExecuteDeviceRecord[]>([]);

  const add = useSave(
    'executeSelectDevices',
    (_, executes = []) => {
      Toast.show('添加成功');
      callBack?.(executes);
      // Also closes the menu that led here.
      pop(2);
    },
    { raw: true },
  );
  const save = () => {
    // An empty selection ends here with a message, so no request goes out without devices.
    if (!chosen.length) return Toast.show('请选择您要添加的设备');
    void add({ deviceDetails: chosen.map(picked) });
  };
  const toggle = (device: ExecuteDeviceRecord) =>
    setChosen((now) => {
      // If the filtered list is shorter, the device was ticked and this tap removes it. Otherwise
      // it joins at the end, so devices are sent in the order of ticking: tapping 3, 1, 2 and 1
      // again leaves 3, 2.
      const others = now.filter(({ deviceId }) => !sameId(deviceId, device.deviceId));
      return others.length < now.length ? others : [...now, device];
    });
  return (
    <PickPage
      backTitle="添加设备作为执行"
      buttonArrays={[{ text: '保存', tintColor: tones.link, onPress: save }]}
      thing="设备"
      start={start}
      floorType={floorType}
      request="executeTypeV2"
      question={({ name, roomId, floor }, page) => ({
        type,
        page,
        businessName: name,
        roomid: roomId,
        roomId,
        floor,
      })}
      read={({ deviceOutList = [], totalPageNum } = {}) => ({ rows: deviceOutList, pages: totalPageNum })}
      look={({ deviceId, deviceName, dayIcon, nightIcon }) => ({
        id: deviceId,
        name: deviceName,
        dayIcon,
        nightIcon,
      })}
      chosen={{ thing: '设备', ids: chosen.map(({ deviceId }) => deviceId) }}
      onPick={toggle}
    />
  );
}
