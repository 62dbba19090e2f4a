/*
 * Shows the devices of a room as cards that can be edited or swiped away. The list belongs to the
 * parent, and every edit goes back through setDevices; nothing is sent to the cloud from here. An
 * edit ends either directly in set or on a further page that calls set later.
 */
import type { Dispatch, SetStateAction } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionCard } from '../../components/actions/ActionCard';
import { useEditAction } from '../../components/actions/useEditAction';
import { SwipeRow } from '../../components/cards/SwipeRow';
import { useNavigation } from '../../navigation/useNavigation';
import { space } from '../../config/look';
import type { RoomExecuteDevice } from '../../contract/smart/templates';
import { sameId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';

interface Props {
  devices: RoomExecuteDevice[];
  setDevices: Dispatch<SetStateAction<RoomExecuteDevice[]>>;
}

/** What the devices of a room will do. A component of its own, so that typing in the form around it stays fast. */
export function RoomActions({ devices, setDevices }: Props) {
  const { push } = useNavigation();
  const edit = useEditAction({ keepsDelays: true });

  const change = async (device: RoomExecuteDevice) => {
    const { id, deviceId, name: title } = device;
    // Picks just the fields of an action out of the result. A field missing there becomes
    // undefined on the device and does not keep its earlier value, and the unit is emptied each
    // time.
    const set = ({ executeJson, conditionValue, conditionTitle }: Partial<RoomExecuteDevice>) => {
      const action = { executeJson, conditionValue, conditionTitle, conditionUnit: '' };
      // Works on the list as it is at that moment, because the editor or the other page may finish
      // long after this render. Using devices here could undo changes made in between.
      setDevices((now) =>
        now.map((each) => (sameId(each.deviceId, deviceId) ? { ...each, ...action } : each)),
      );
    };
    const edited = await edit({ ...device, title, sceneDetailId: id });
    if (!edited) return;
    // Without a list the action is complete and is taken over at once; otherwise ExecuteDeviceList
    // gets the same set as its callBack.
    if (!('list' in edited)) return set(edited);
    push('ExecuteDeviceList', { ...edited, title, deviceId, selectItem: device, callBack: set });
  };
  const remove = ({ deviceId }: RoomExecuteDevice) => {
    // Keeps the last device, since the parent refuses to save a scene without one.
    if (devices.length === 1) return Toast.show('至少保留一个设备');
    setDevices(devices.filter((each) => !sameId(each.deviceId, deviceId)));
  };

  return (
    <View style={styles.devices}>
      {devices.map((device) => (
        <SwipeRow
          key={device.deviceId}
          width={90}
          actions={[{ text: '删除', danger: true, onPress: () => remove(device) }]}
        >
          <ActionCard
            {...device}
            picture={[device.dayIcon, device.nightIcon]}
            onPress={() => void change(device)}
          />
        </SwipeRow>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ devices: { gap: space.row, marginHorizontal: space.page } });
