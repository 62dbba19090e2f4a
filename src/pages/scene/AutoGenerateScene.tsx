/*
 * Turns the present state of a room's devices into a new scene. The cloud's answer fills a local
 * list, RoomActions lets the person change or remove entries in it, and create sends what is left
 * together with the name, the picture and the favorite mark. Nothing is stored before that: edits
 * live in this page's state, and a later answer is merged into them. After saving, listeners are
 * told and the page closes.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Icon } from '../../components/art/Icon';
import { ItemPicture } from '../../components/art/ItemPicture';
import { FootButton } from '../../components/FootButton';
import { Page } from '../../components/page/Page';
import { FieldRow, Rows } from '../../components/form/Rows';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import { useWithoutVoiceButton } from '../../components/voice/voiceButton';
import { NotificationKeys } from '../../config/constants';
import { radius, space } from '../../config/look';
import type { SceneIconTemplate } from '../../contract/smart/scene';
import type { RoomExecuteDevice } from '../../contract/smart/templates';
import { useIsJuniorUser, useTheme, useUserInfo } from '../../store/hooks';
import { readActions } from '../../utils/actions';
import { eventBus } from '../../utils/eventBus';
import { sameId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';
import { RoomActions } from './RoomActions';

/** Whether the device has a known state; one that only takes key presses has none. */
function hasState({ executeJson }: RoomExecuteDevice) {
  // Values become text so that one test finds those that are missing: a missing value reads
  // 'undefined', while 0 and false read '0' and 'false' and count as known.
  const values = Object.values(readActions(executeJson)).map(({ value }) => String(value));
  // A device without any action is left out too, and a single missing value among several is
  // enough to leave it out.
  return values.length > 0 && !values.includes('undefined');
}

/** Makes a scene out of a room as it is now. */
export default function AutoGenerateScene() {
  const { colors, tones } = useTheme();
  const { houseId } = useUserInfo();
  const isJuniorUser = useIsJuniorUser();
  const { push, pop } = useNavigation();
  const { roomId = '' } = useParams<'AutoGenerateScene'>();
  const [isCollect, setCollect] = useState(false);
  const [typed, setTyped] = useState('');
  /** The chosen picture, whose name is suggested for the scene. */
  const [icon, setIcon] = useState<SceneIconTemplate>();
  // Kept apart from the typed name, so that another picture changes the suggestion but never
  // overwrites what the person typed.
  const [iconName, setIconName] = useState('');
  // Holds the list as edited here, not as last answered; its entries are what create sends.
  const [devices, setDevices] = useState<RoomExecuteDevice[]>([]);
  // The first answer fills the list with the devices that have a state. While the list has
  // entries, later answers add nothing: with 1 and 2 listed and an answer of 2 and 3, only 2
  // remains, with its edits. An empty list is filled anew from the next answer.
  const { status, reason, reload } = useAnswer(
    'roomExeDeviceList',
    { id: roomId },
    {
      // A later answer only removes devices that are gone, since the others may have been changed here.
      onAnswer: (found = []) =>
        setDevices((now) =>
          now.length
            ? now.filter(({ deviceId }) => found.some((each) => sameId(each.deviceId, deviceId)))
            : found.filter(hasState),
        ),
    },
  );
  // The typed name wins; the suggestion shows only while nothing is typed.
  const name = typed || iconName;
  useWithoutVoiceButton();

  const chooseIcon = () => {
    push('SelectThumb', {
      thumbClass: 2,
      callBack(chosen) {
        setIcon(chosen);
        setIconName(chosen.groupName ?? '');
      },
    });
  };
  // Runs after the scene has been made, so a list of scenes that listens can load it.
  const save = useSave('generateScene', () => {
    eventBus.emit(NotificationKeys.kSceneInfoNotification);
    pop();
  });
  const create = () => {
    if (!name.trim()) return Toast.show('场景名不能为空');
    if (!icon) return Toast.show('请选择场景图标');
    // The list can be empty even when the room has devices, since those without a known state are
    // not taken in.
    if (!devices.length) return Toast.show('至少拥有一个设备');
    // The edited executeJson of each device goes out as its status, and the favorite mark as 1 or
    // 0.
    void save({
      name,
      houseId,
      roomId,
      groupName: icon.groupName,
      imgId: icon.idIconOn,
      isFavorite: isCollect ? 1 : 0,
      deviceModels: devices.map(({ attrubuteName, deviceId, executeJson }) => ({
        attributeTypeName: attrubuteName,
        deviceId,
        status: executeJson,
      })),
    });
  };

  return (
    <Page
      backTitle="快捷生成场景"
      scroll
      buttonArrays={[
        {
          icon: 'star',
          filled: isCollect,
          label: isCollect ? '取消收藏' : '收藏',
          tintColor: isCollect ? tones.link : undefined,
          onPress: () => setCollect(!isCollect),
        },
      ]}
      footer={<FootButton isFooter text="保存" onPress={create} />}
    >
      <Touchable
        label="选择图标"
        disabled={isJuniorUser}
        onPress={chooseIcon}
        style={[styles.icon, tones.card, { backgroundColor: colors.themeBg }]}
      >
        {icon ? (
          <ItemPicture uri={[icon.dayUrlIconOn, icon.nightUrlIconOn]} size={56} />
        ) : (
          <Icon name="add" size={32} color={tones.quiet} />
        )}
      </Touchable>
      <Rows>
        <FieldRow
          label="场景名称"
          value={name}
          placeholder="请输入场景名称(不超过8个字)"
          returnKeyType="done"
          onChangeText={(text) => {
            // Typing sets both values. If only typed were set, clearing the field would bring the
            // suggestion back at once and the person could not empty it. A picture chosen after
            // clearing suggests its name again.
            setTyped(text);
            setIconName(text);
          }}
        />
      </Rows>
      <Text kind="extra" color={tones.second} style={styles.title}>
        场景设备
      </Text>
      <AnswerArea status={status} reason={reason} isEmpty={!devices.length} height={200} onRetry={reload}>
        <RoomActions devices={devices} setDevices={setDevices} />
      </AnswerArea>
    </Page>
  );
}

const styles = StyleSheet.create({
  icon: {
    width: 84,
    height: 84,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.card,
    marginTop: space.group,
  },
  title: { marginHorizontal: 32, marginTop: 20, marginBottom: 8 },
});
