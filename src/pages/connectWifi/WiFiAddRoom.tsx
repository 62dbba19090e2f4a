/*
 * Collects a name, an area and an optional picture for a room, saves them, and reports the result
 * to the screen that opened this one. The picture comes from another screen through a callback,
 * and may fill in the name as well. Saving starts from the header's button, as no `verb` is given
 * for one at the bottom. Afterwards both the opener's callback and two events tell the rest of the
 * app.
 */
import { useState } from 'react';
import { Image, Keyboard, StyleSheet } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { ConnectField } from './ConnectField';
import { ConnectPage } from './ConnectPage';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import { NotificationKeys } from '../../config/constants';
import { radius, tonesLight } from '../../config/look';
import type { Id } from '../../contract/call';
import { eventBus } from '../../utils/eventBus';
import { Toast } from '../../utils/overlays';

/** Makes the room in which the new device stands. */
export default function WiFiAddRoom() {
  const { floorText = '', callBack } = useParams<'WiFiAddRoom'>();
  const { pop, push } = useNavigation();
  const [name, setName] = useState('');
  // Undefined means untouched, which differs from emptied. With a `floorText` of "-1" the field
  // looks empty but "-1" is sent; once somebody types and clears it, the area is '' and saving
  // asks for one.
  const [typedArea, setTypedArea] = useState<string>();
  const area = typedArea ?? floorText;
  const [picture, setPicture] = useState<{ id: Id; dayImg: string }>();

  // The screen is popped before the opener's callback runs. The answer may lack a room, in which
  // case the callback gets an undefined id and has to cope with that.
  const save = useSave('addRoom', (_, room) => {
    pop();
    callBack?.(room?.id, room?.floor, room?.floorText);
    eventBus.emit(NotificationKeys.kRoomFloorChangeNotification);
    eventBus.emit(NotificationKeys.kRoomInfoNotification);
  });
  // Checks run in the order of the fields, and only the first gap is reported. The picture may be
  // missing; its id is then sent as undefined.
  const requestAddRoom = () => {
    Keyboard.dismiss();
    if (!name) Toast.show('请输入房间名称');
    else if (!area) Toast.show('请输入区域名称');
    else void save({ imgId: picture?.id, name, floor: area });
  };
  const choosePicture = () =>
    push('SelectDefaultImage', {
      callBack(chosen) {
        setPicture(chosen);
        // A name that was typed already wins over the picture's own. The updater form reads the
        // name as it is when the picture is chosen, not as it was when the other screen opened.
        setName((typed) => typed || chosen.name);
      },
    });

  return (
    <ConnectPage backTitle="添加房间" buttonArrays={[{ text: '保存', onPress: requestAddRoom }]}>
      <Touchable label="选择图片" onPress={choosePicture} style={styles.picture}>
        {picture ? (
          <Image source={{ uri: picture.dayImg }} style={StyleSheet.absoluteFill} />
        ) : (
          <>
            <Icon name="photo_camera" size={28} color={tonesLight.quiet} />
            <Text kind="extra" color={tonesLight.second}>
              选择图片
            </Text>
          </>
        )}
      </Touchable>
      <ConnectField
        label="房间名称"
        value={name}
        onChangeText={setName}
        placeholder="请输入房间名(不超过8个字)"
        returnKeyType="done"
      />
      <ConnectField
        label="区域名称"
        // An area below the ground that the screen was opened with is sent, but not shown.
        value={typedArea ?? (parseInt(floorText) <= 0 ? '' : floorText)}
        onChangeText={setTypedArea}
        placeholder="请输入区域名称"
        returnKeyType="done"
      />
    </ConnectPage>
  );
}

const styles = StyleSheet.create({
  picture: {
    width: 104,
    height: 104,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    marginTop: 16,
    borderRadius: radius.panel,
    overflow: 'hidden',
    backgroundColor: tonesLight.well,
  },
});
