/*
 * Shows the rooms of `roomList` by floor and ends in one of two ways. With `excuteNetwork` a tap
 * goes through `move`, which saves the room for the device, and `announce` runs once that has
 * succeeded. Without it nothing is saved: `callBack` gets the room and the page closes. `reload`
 * serves both the error text and the page that adds a first room.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoAddButton, ListError, ListLoading, ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import type { ChosenRoom } from '../../navigation/routes';
import { radius, space } from '../../config/look';
import { deviceWidth } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { eventBus } from '../../utils/eventBus';
import { sameId } from '../../utils/ids';
import { useSaveDevice } from './useSaveDevice';

/** Moves a device to another room, or only hands the chosen room to `callBack`. */
export default function RoomPicker() {
  const params = useParams<'Setting_Room'>();
  const { push, pop } = useNavigation();
  const { status, reason, result: floors = [], reload } = useAnswer('roomList', { type: 2 });
  // A ref and not state, because it has to change at once: two quick taps could both come before
  // the next render, and would then call `callBack` and `pop` twice.
  const isAnswered = useRef(false);

  // Tells the listeners on the bus before the opener. Here `callBack` gets no room, unlike in
  // `choose`, since the move is already saved.
  const announce = () => {
    eventBus.emit(NotificationKeys.kDeviceFloorNotification);
    eventBus.emit(NotificationKeys.kDeviceStatusNotification);
    if (params.excuteNetwork) params.callBack?.();
  };
  const move = useSaveDevice(
    { deviceData: params.excuteNetwork ? params.deviceData : undefined, callBack: announce },
    { done: '设备更换房间成功' },
  );
  // When the device is moved, `isAnswered` stays untouched, so after a refused save the same room
  // can be tapped again.
  const choose = (room: ChosenRoom) => {
    if (params.excuteNetwork) return void move({ roomId: room.id });
    if (isAnswered.current) return;
    isAnswered.current = true;
    params.callBack?.(room);
    pop();
  };
  // `reload` travels along as `callBack`, so a room added there appears in this list.
  const add = () => push('AddRoom', { title: '添加房间', isFromSetting: true, callBack: reload });

  return (
    <Page title="选择位置" scroll={floors.length > 0}>
      {status === 'loading' && <ListLoading />}
      {status === 'failed' && <ListError text={reason} onPress={reload} />}
      {status === 'ready' && !floors.length && (
        <ListNoContent text="暂无房间">
          <GoAddButton text="添加房间" onPress={add} />
        </ListNoContent>
      )}
      {floors.map(({ floor, floorText = '', listRoom }, index) =>
        listRoom?.length ? (
          <View key={index} style={styles.floor}>
            <Text kind="row" bold>
              {floorText}
            </Text>
            <View style={styles.rooms}>
              {listRoom.map((room) => (
                <RoomTile
                  key={room.id}
                  name={room.name}
                  isChosen={sameId(room.id, params.roomId)}
                  onPress={() => choose({ floor, floorText, ...room })}
                />
              ))}
            </View>
          </View>
        ) : null,
      )}
    </Page>
  );
}

/**
 * The choice is marked by colour and weight for the eye, and by `selected` for screen readers.
 */
function RoomTile({ name, isChosen, onPress }: { name: string; isChosen: boolean; onPress: () => void }) {
  const { colors, tones } = useTheme();
  return (
    <Touchable
      accessibilityState={{ selected: isChosen }}
      onPress={onPress}
      style={[styles.room, tones.card, { backgroundColor: isChosen ? colors.themeButton : colors.themeBg }]}
    >
      <Text center bold={isChosen} numberOfLines={2} color={isChosen ? colors.white : undefined}>
        {name}
      </Text>
    </Touchable>
  );
}

const gap = 8;

/**
 * Three tiles fill a row with two gaps between them. With a width of 390 and a page margin of 16,
 * a tile gets (390 - 32 - 16) / 3 = 114. Rounding down matters: tiles a fraction too wide would
 * wrap after the second.
 */
const styles = StyleSheet.create({
  floor: { gap: 12, marginTop: 20, marginHorizontal: space.page },
  rooms: { flexDirection: 'row', flexWrap: 'wrap', gap },
  room: {
    width: Math.floor((deviceWidth - 2 * space.page - 2 * gap) / 3),
    height: 56,
    justifyContent: 'center',
    borderRadius: radius.card,
    paddingHorizontal: 8,
  },
});
