import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionCard } from '../../components/actions/ActionCard';
import { useEditAction } from '../../components/actions/useEditAction';
import { AnswerArea } from '../../components/AnswerArea';
import { Icon } from '../../components/art/Icon';
import { ItemPicture } from '../../components/cards/ItemCard';
import { SwipeRow } from '../../components/cards/SwipeRow';
import { FootButton } from '../../components/FootButton';
import { Page } from '../../components/Page';
import { FieldRow, Rows } from '../../components/Rows';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/useAnswer';
import { useNavigation, useParams } from '../../components/useNavigation';
import { useSave } from '../../components/useSave';
import { useWithoutVoiceButton } from '../../components/voiceButton';
import { NotificationKeys } from '../../config/constants';
import { radius, space } from '../../config/look';
import type { RoomExecuteDevice, SceneIconTemplate } from '../../network/contract/scene';
import { useIsJuniorUser, useTheme, useUserInfo } from '../../store/hooks';
import { eventBus } from '../../utils/eventBus';
import { sameId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';

/** Makes a scene out of a room as it is now. */
export default function AutoGenerateScene() {
  const { colors, tones, isDark } = useTheme();
  const { houseId } = useUserInfo();
  const isJuniorUser = useIsJuniorUser();
  const { push, goBack } = useNavigation();
  const { roomId = '' } = useParams<'AutoGenerateScene'>();
  const edit = useEditAction({ keepsDelays: true });
  const [isCollect, setCollect] = useState(false);
  const [typed, setTyped] = useState('');
  /** Offers its name where none is typed. */
  const [icon, setIcon] = useState<SceneIconTemplate>();
  const [iconName, setIconName] = useState('');
  const [devices, setDevices] = useState<RoomExecuteDevice[]>([]);
  const { status, reload } = useAnswer(
    'roomExeDeviceList',
    { id: roomId },
    { isEdited: true, onAnswer: (found = []) => setDevices(found) },
  );
  const name = typed || iconName;
  useWithoutVoiceButton();

  const chooseIcon = () => {
    push('SelectThumb', {
      thumbClass: 2,
      callBack(chosen) {
        setIcon(chosen);
        setIconName(chosen.groupName);
      },
    });
  };
  const change = async (device: RoomExecuteDevice) => {
    const { id, deviceId, name: title } = device;
    const set = ({ executeJson, conditionValue, conditionTitle }: Partial<RoomExecuteDevice>) => {
      const action = { executeJson, conditionValue, conditionTitle, conditionUnit: '' };
      setDevices((now) =>
        now.map((each) => (sameId(each.deviceId, deviceId) ? { ...each, ...action } : each)),
      );
    };
    const edited = await edit({ ...device, title, sceneDetailId: id });
    if (!edited) return;
    if (!('list' in edited)) return set(edited);
    push('ExecuteDeviceList', { ...edited, title, deviceId, selectItem: device, callBack: set });
  };
  const remove = ({ deviceId }: RoomExecuteDevice) => {
    if (devices.length === 1) return Toast.show('至少保留一个设备');
    setDevices(devices.filter((each) => !sameId(each.deviceId, deviceId)));
  };

  const save = useSave('generateScene', () => {
    eventBus.emit(NotificationKeys.kSceneInfoNotification);
    goBack();
  });
  const create = () => {
    if (!name) return Toast.show('场景名不能为空');
    if (!icon) return Toast.show('请选择场景图标');
    if (!devices.length) return Toast.show('至少拥有一个设备');
    void save({
      ...{ name, houseId, roomId, groupName: icon.groupName, imgId: icon.idIconOn },
      isFavorite: isCollect ? 1 : 0,
      deviceModels: devices.map(({ attrubuteName, deviceId, executeJson }) => ({
        ...{ attributeTypeName: attrubuteName, deviceId, status: executeJson },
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
          <ItemPicture uri={isDark ? icon.nightUrlIconOn : icon.dayUrlIconOn} size={56} />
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
            setTyped(text);
            setIconName(text);
          }}
        />
      </Rows>
      <Text kind="extra" color={tones.second} style={styles.title}>
        场景设备
      </Text>
      <AnswerArea status={status} isEmpty={!devices.length} height={200} onRetry={reload}>
        <View style={styles.devices}>
          {devices.map((device) => (
            <SwipeRow
              key={device.deviceId}
              width={90}
              actions={[{ text: '删除', danger: true, onPress: () => remove(device) }]}
            >
              <ActionCard
                {...device}
                picture={isDark ? device.nightIcon : device.dayIcon}
                onPress={() => void change(device)}
              />
            </SwipeRow>
          ))}
        </View>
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
  devices: { gap: space.row, marginHorizontal: space.page },
});
