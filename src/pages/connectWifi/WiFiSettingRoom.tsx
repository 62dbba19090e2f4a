/*
 * Lists the house's floors as tabs with their rooms below, and stores the chosen room for the
 * device before going on to its name. The floor list comes from one cloud call and is reloaded
 * after a room is added. The selected floor is kept as a description, not as an index, and is
 * looked up again on each render, so it survives a reload that moves or adds floors. The switch
 * for the home page saves at once, apart from the room. Both the page's back button and the way
 * back leave the whole setup.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Icon } from '../../components/art/Icon';
import { ConnectPage } from './ConnectPage';
import { ConnectTitle } from './ConnectTitle';
import { SwitchButton } from '../../components/SwitchButton';
import { Tabs } from '../../components/Tabs';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useWayBack } from '../../navigation/useWayBack';
import { NotificationKeys } from '../../config/constants';
import { radius, space, tonesLight } from '../../config/look';
import { Colors, ColorsLight } from '../../config/palettes';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { FloorRooms } from '../../contract/places';
import { eventBus } from '../../utils/eventBus';
import { sameId } from '../../utils/ids';

/**
 * A floor without its rooms is enough to compare by, and it's what the screen for adding a room
 * can report before the new list has arrived.
 */
type Floor = Omit<FloorRooms, 'listRoom'>;

/** Areas that have a name, such as a garden, have no number. */
const isSame = (a: Floor, b: Floor) =>
  a.floor || b.floor ? sameId(a.floor, b.floor) : a.floorText === b.floorText;

/** Asks in which room the new device stands. */
export default function WiFiSettingRoom() {
  const params = useParams<'WiFiSettingRoom'>();
  const { deviceId = '' } = params.deviceData ?? {};
  const { push, closeWith } = useNavigation();
  // Until the first answer arrives `floors` is an empty list, so `shown` is undefined and the code
  // below has to allow for that.
  const { status, reason, result: floors = [], reload } = useAnswer('roomList', { type: 2 });
  // Stays undefined until a tab is chosen or a room is added; the first floor is shown meanwhile.
  const [selected, setSelected] = useState<Floor>();
  const [roomId, setRoomId] = useState<Id>();
  // The room last stored by this screen, kept apart from the one that is ticked, so that `next`
  // can tell whether there is anything to save.
  const [savedRoom, setSavedRoom] = useState<Id>();
  const [isFavourite, setFavourite] = useState(false);
  // The device is in the house: the steps before this one have nothing left to do.
  const leave = () => closeWith('WiFiGuide');
  useWayBack(leave);

  // With floors 1 and 2 loaded and a room just added on floor 3, the search gives -1 and the first
  // floor is shown. Once the reload brings floor 3, the same selection gives 2 and its tab opens
  // by itself.
  const position = selected ? floors.findIndex((floor) => isSame(floor, selected)) : 0;
  const shown = floors[position] ?? floors[0];

  // The new room starts out with the area now in view. A selection that isn't in the list yet goes
  // first, since `shown` would then be the first floor instead.
  const addRoom = () =>
    push('WiFiAddRoom', {
      floorText: (selected ?? shown)?.floorText,
      callBack(id, floor, floorText) {
        // The list is reloaded even without an id, as a room may have been made although the
        // answer didn't name it. Only a known id moves the selection, so otherwise the earlier
        // choice stays.
        reload();
        if (id === undefined) return;
        setSelected({ floor, floorText });
        setRoomId(id);
      },
    });
  // The switch follows the cloud: its state changes only after a successful call, and a failure
  // leaves it where it was. It starts as off, so the first press sends `isAdd: true`.
  const requestCollect = async () => {
    const change = { ids: deviceId, type: 1, isAdd: !isFavourite } as const;
    if (!(await callCloud('collect', change, { spinner: true })).ok) return;
    setFavourite(!isFavourite);
    eventBus.emit(NotificationKeys.kDeviceStatusNotification);
  };
  const next = async () => {
    // Nothing ticked means undefined on both sides, so the step can be skipped without a call.
    // With room 7 ticked and nothing saved the call is made; coming back and going on with 7 still
    // ticked makes none, while ticking 8 makes another.
    if (roomId !== savedRoom) {
      if (!(await callCloud('saveDevice', { id: deviceId, roomId }, { spinner: true })).ok) return;
      // Set only after success, so that a failed save is tried again on the next press.
      setSavedRoom(roomId);
      eventBus.emit(NotificationKeys.kDeviceFloorNotification);
      eventBus.emit(NotificationKeys.kDeviceStatusNotification);
    }
    // The parameters go on unchanged, since the naming step needs the same device data and icon.
    push('WiFiSettingName', params);
  };

  const favourite = (
    <View style={styles.favourite}>
      <Text kind="row">设为首页常用设备</Text>
      <SwitchButton
        label="设为首页常用设备"
        value={isFavourite}
        onPress={() => void requestCollect()}
        bgColorOn={Colors.newBtnBlueBg}
        style={styles.switch}
      />
    </View>
  );

  return (
    <ConnectPage verb="下一步" onPress={() => void next()} foot={favourite} onBack={leave}>
      <ConnectTitle uri={params.deviceIcon} title="选择房间" line="管理设备更方便" />
      <AnswerArea status={status} reason={reason} height={240} onRetry={reload}>
        <Tabs
          mark="stroke"
          names={floors.map(({ floorText = '' }) => floorText)}
          chosen={position}
          onChoose={(index) => setSelected(floors[index])}
          style={styles.floors}
        />
        {!shown?.listRoom && (
          <Text center color={tonesLight.second} style={styles.none}>
            暂无房屋，去添加
          </Text>
        )}
        <View style={[styles.rooms, !shown?.listRoom && styles.alone]}>
          {shown?.listRoom?.map(({ id, name }) => {
            // At most one id is ticked across all floors, because `roomId` doesn't depend on the
            // tab. A room ticked on one floor stays chosen while another floor is in view.
            const isChosen = sameId(id, roomId);
            return (
              <View key={id} style={styles.cell}>
                <Touchable
                  accessibilityRole="radio"
                  accessibilityState={{ checked: isChosen }}
                  onPress={() => setRoomId(id)}
                  style={[styles.room, isChosen && styles.chosen]}
                >
                  <Text
                    center
                    numberOfLines={2}
                    bold={isChosen}
                    color={isChosen ? Colors.newBtnBlueBg : undefined}
                  >
                    {name}
                  </Text>
                </Touchable>
              </View>
            );
          })}
          <View style={styles.cell}>
            <Touchable label="添加房间" onPress={addRoom} style={[styles.room, styles.more]}>
              <Icon name="add" size={22} color={tonesLight.second} />
            </Touchable>
          </View>
        </View>
      </AnswerArea>
    </ConnectPage>
  );
}

const styles = StyleSheet.create({
  // The tabs bring their own distance from the edge.
  floors: { flexGrow: 0, height: 44, marginTop: 20, marginHorizontal: -space.page },
  none: { marginTop: 24 },
  rooms: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -space.tile / 2, marginTop: 8 },
  alone: { justifyContent: 'center' },
  cell: { width: '33.333%', padding: space.tile / 2 },
  room: {
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: radius.card,
    backgroundColor: tonesLight.well,
  },
  chosen: { backgroundColor: '#E0F1FF' },
  more: {
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: ColorsLight.themeInactive,
    backgroundColor: ColorsLight.themeBg,
  },
  favourite: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
  },
  switch: { height: 44, justifyContent: 'center' },
});
