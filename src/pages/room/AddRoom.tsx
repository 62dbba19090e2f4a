/*
 * Edits a room in local state that starts from the route's parameters, then saves it through the
 * save page or deletes it directly. A missing `roomId` means a new room, which changes the floor
 * picker, the fields shown and the messages. The place is either chosen floors or an area typed by
 * hand, and both end up in the single text `floor`. After a save or deletion the page first
 * navigates away and then announces the change to its listeners.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { ItemPicture } from '../../components/art/ItemPicture';
import { CardButton, LongFieldRow, LongRow, Rows } from '../../components/form/Rows';
import { SavePage } from '../../components/page/SavePage';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import { radius, space } from '../../config/look';
import { BottomSafeMargin } from '../../native/screen/screen';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import { useTheme } from '../../store/hooks';
import { chooseOne } from '../../utils/choose';
import { eventBus } from '../../utils/eventBus';
import { Alert, Toast } from '../../utils/overlays';
import { storeys } from './storeys';

/**
 * Room and scene listeners hear of every change; the floor event is added when the set of floors
 * in use may have changed.
 */
function announce(hasMoved: boolean) {
  if (hasMoved) eventBus.emit(NotificationKeys.kRoomFloorChangeNotification);
  eventBus.emit(NotificationKeys.kRoomInfoNotification);
  eventBus.emit(NotificationKeys.kSceneFloorNotification);
}

/** Makes a room, or changes or deletes one. */
export default function AddRoom() {
  const params = useParams<'AddRoom'>();
  const { title, roomId, floorText = '', isFromSetting, callBack } = params;
  const isNew = roomId === undefined;
  /** Undefined for a room in an area with a name of its own. */
  const storey = Number(params.currentFloor) || undefined;
  const { pop, popToTop, push } = useNavigation();
  const { colors, tones, isDark } = useTheme();
  const [name, setName] = useState(params.name ?? '');
  const [remark, setRemark] = useState(params.remark ?? '');
  // `id` is set only by a new choice, so saving with the old picture sends no `imgId`.
  const [picture, setPicture] = useState<{ id?: Id; uri?: string }>({ uri: params.roomImg });
  // A new room can be given several floors, while an existing one holds at most one.
  const [floors, setFloors] = useState(storey ? [storey] : []);
  // An existing room without a numbered floor opens with the area field; a new one starts with the
  // floor picker.
  const [isInArea, setInArea] = useState(!isNew && !storey);
  // A text such as "0" or "-1" is not an area name and leaves the field empty. For a real name
  // `parseInt` gives NaN, the comparison is false and the name is kept.
  const [area, setArea] = useState(parseInt(floorText) <= 0 ? '' : floorText);
  // Switching between the two kinds keeps both drafts, and only the visible one counts. Floors 1
  // and 2 become "1,2".
  const floor = isInArea ? area : floors.join();

  const choosePicture = () =>
    push('SelectDefaultImage', {
      callBack({ id, name: usual = '', dayImg, nightImg }) {
        setPicture({ id, uri: isDark ? nightImg : dayImg });
        // The picture's usual name fills an empty field but never replaces a typed one. The
        // updater form reads the name as it is when the picture is chosen, not as it was when the
        // picker opened.
        setName((typed) => typed || usual);
      },
    });
  const chooseFloor = async () => {
    // The floor page writes its result straight into the state, so there is nothing to await here.
    if (isNew) return push('SelectFloor', { currentFloors: floors, callBack: setFloors });
    const chosen = await chooseOne('请选择区域', storeys, floors[0]);
    // Closing the picker without a choice leaves the floor as it was.
    if (chosen) setFloors([chosen]);
  };

  // Returns the body to save, or undefined after a toast when the name or the place is blank.
  // Trimming serves the test alone; the texts are sent as typed.
  const change = () => {
    if (!name.trim()) return void Toast.show('请输入房间名称');
    if (!floor.trim()) return void Toast.show(isInArea ? '请输入区域名称' : '请选择区域');
    // A new room has an undefined `id`, and an empty remark is likewise sent as undefined.
    return { id: roomId, imgId: picture.id, floor, remark: remark || undefined, name };
  };
  const remove = async () => {
    // The question comes before the request, and declining it ends here without any change.
    if (isNew || !(await Alert.confirm('确认删除该房间?', '删除'))) return;
    // On failure the page stays open and nothing is announced, so the user can try again.
    if (!(await callCloud('deleteRoom', { id: roomId }, { spinner: true })).ok) return;
    Toast.show('成功删除房间');
    popToTop();
    // A deletion counts as a move, since it can leave a floor without rooms.
    announce(true);
  };

  return (
    <SavePage
      backTitle={title}
      saveTo="addRoom"
      change={change}
      onSaved={() => {
        Toast.show(isNew ? '添加房间成功' : '房间已更新');
        if (isFromSetting) {
          pop();
          callBack?.();
        } else popToTop();
        // Compares with the place the room had on opening: from floor 3, "3" is no move but "4" or
        // an area name is. `String` is needed because `storey` is a number and `floor` a text.
        announce(isNew || floor !== String(storey ?? floorText));
      }}
      footer={
        !isNew && (
          <View style={styles.footer}>
            <CardButton label="删除" danger onPress={() => void remove()} />
          </View>
        )
      }
    >
      <Touchable label="选择图片" onPress={choosePicture} style={styles.picture}>
        {picture.uri ? (
          <>
            <ItemPicture uri={picture.uri} size={104} />
            <View style={[styles.camera, { backgroundColor: colors.themeButton }]}>
              <Icon name="photo_camera" size={20} color="#FFFFFF" filled />
            </View>
          </>
        ) : (
          <Card style={styles.noPicture}>
            <Icon name="photo_camera" size={28} color={tones.quiet} />
            <Text kind="extra" color={tones.second}>
              选择图片
            </Text>
          </Card>
        )}
      </Touchable>
      <Rows>
        <LongFieldRow
          label="房间名称"
          value={name}
          onChangeText={setName}
          placeholder="请输入房间名(不超过8个字)"
          returnKeyType="done"
        />
        {!isNew && (
          <LongFieldRow
            label="房间备注"
            value={remark}
            onChangeText={setRemark}
            placeholder="输入备注信息(可选填)"
            multiline
          />
        )}
        {isInArea ? (
          <LongFieldRow
            label="区域名称"
            value={area}
            onChangeText={setArea}
            placeholder="请输入区域名称"
            returnKeyType="done"
          />
        ) : (
          <LongRow
            label="区域选择"
            value={floors.length ? `${floors.join()}楼` : ''}
            placeholder="请选择房间所在的区域"
            onPress={() => void chooseFloor()}
          />
        )}
      </Rows>
      <Touchable onPress={() => setInArea(!isInArea)} hitSlop={8} style={styles.other}>
        <Text color={tones.link}>{isInArea ? '选择区域' : '自定义区域'}</Text>
      </Touchable>
    </SavePage>
  );
}

/**
 * The camera badge hangs 8 points over the picture's corner, and the footer adds the safe margin
 * so the delete button stays clear of the screen's lower edge.
 */
const styles = StyleSheet.create({
  picture: { alignSelf: 'center', marginTop: 24, marginBottom: 12 },
  noPicture: {
    width: 104,
    height: 104,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 26,
  },
  camera: { position: 'absolute', right: -8, bottom: -8, padding: 8, borderRadius: radius.round },
  other: { alignSelf: 'flex-end', marginTop: space.group, marginRight: 32, paddingVertical: 4 },
  footer: { paddingBottom: BottomSafeMargin + 24 },
});
