/*
 * Lists devices that are not yet in the room, lets the user tick several and binds them to it in
 * one request. Typing changes only `text`; submitting copies it to `searched`, which drives the
 * request. The ticks are ids in `chosen`, apart from the list's rows, and `save` sends them
 * together. After that the page closes and tells the others.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { HeaderBackground, HeaderLeft, HeaderRight } from '../../components/page/header';
import { ListView } from '../../components/list/ListView';
import { useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { PICK_NAME, PickRow } from '../../components/places/PickRow';
import { SearchField } from '../../components/form/SearchField';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import { NotificationKeys } from '../../config/constants';
import type { Id } from '../../contract/call';
import type { DeviceRecord } from '../../contract/device/device';
import { useTheme } from '../../store/hooks';
import { eventBus } from '../../utils/eventBus';
import { hasId, sameId, toggleId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';
import { placeText } from '../../utils/placeText';

/** Moves devices of the house into a room. They stay chosen while the list shows other search results. */
export default function RoomSelectDevice() {
  const { tones } = useTheme();
  const { pop } = useNavigation();
  const { roomId = '', callBack } = useParams<'RoomSelectDevice'>();
  const [text, setText] = useState('');
  const [searched, setSearched] = useState('');
  // May hold devices that the current search doesn't show; they are saved as well.
  const [chosen, setChosen] = useState<Id[]>([]);
  const list = useCloudList(
    'listSecond',
    () => ({ deviceName: searched || undefined, deviceId: 0, roomid: -1 }),
    {
      idOf: ({ deviceId }) => deviceId,
      // Devices already in this room are left out here, after the answer, as the request doesn't
      // name the room. An undefined answer counts as no devices, and `pages: 1` marks the list as
      // complete.
      read: (devices: DeviceRecord[] = []) => ({
        rows: devices.filter((device) => !sameId(device.roomId, roomId)),
        pages: 1,
      }),
      name: searched,
    },
  );

  // The page closes first, then the caller refreshes: `RoomDetail` passes its `reload`. The event
  // is for pages that weren't involved, such as the list of rooms, which loads its device counts
  // again when it hears it.
  const requestUpdateRooms = useSave('bindDevicesToRoom', () => {
    Toast.show('添加成功');
    pop();
    callBack?.();
    eventBus.emit(NotificationKeys.kDeviceStatusNotification);
  });
  const save = () => {
    Keyboard.dismiss();
    // Stops an empty choice before a request is made. Otherwise the ids go as one string: 12 and
    // 15 become '12,15'.
    if (!chosen.length) return Toast.show('请选择您要添加的设备');
    void requestUpdateRooms({ roomId, deviceId: chosen.join(',') });
  };
  // A locked device can't be ticked, so it never gets into `chosen` from here; for others a second
  // tap removes the tick.
  const choose = ({ deviceId, islock }: DeviceRecord) =>
    islock ? Toast.show('锁定设备无法添加，请先解锁。') : setChosen(toggleId(chosen, deviceId));

  return (
    <Page header={false}>
      <HeaderBackground hiddenBorder>
        <HeaderLeft />
        <SearchField
          value={text}
          onChangeText={setText}
          onSubmitEditing={() => setSearched(text)}
          style={styles.field}
        />
        <HeaderRight buttonArrays={[{ text: '确定', tintColor: tones.link, onPress: save }]} />
      </HeaderBackground>
      <ListView
        list={list}
        joined={PICK_NAME}
        row={(device) => (
          <PickRow
            picture={[device.dayImg, device.nightImg]}
            name={device.deviceName}
            place={device.roomName && placeText(device.floorText, device.roomName)}
            isChosen={hasId(chosen, device.deviceId)}
            isLocked={device.islock}
            onPress={() => choose(device)}
          />
        )}
        skeleton={<ItemSkeleton columns={1} height={64} picture={40} />}
        empty={<ListNoContent picture="noDevice" text="暂无可选设备" />}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, alignSelf: 'center' },
});
