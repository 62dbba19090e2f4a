/*
 * Shows a recommended scene as a large picture with a card of editable actions, and creates a real
 * scene from them. The answer's attributes are turned into `slots`, a local list that changing,
 * removing and adding work on. The answer itself then serves only for the name and pictures.
 * Creating reads the slots as they are at that moment and sends them in one call. The scroll
 * position decides how the header and the status bar look.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import type { AttributeChoice } from '../../components/actions/ActionPage';
import { useEditAction } from '../../components/actions/useEditAction';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Button } from '../../components/Button';
import { Header } from '../../components/page/header';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import { useStatusBar } from '../../components/page/useStatusBar';
import { useWithoutVoiceButton } from '../../components/voice/voiceButton';
import { NotificationKeys } from '../../config/constants';
import { radius, space } from '../../config/look';
import { BottomSafeMargin, deviceWidth } from '../../native/screen/screen';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import { useTheme } from '../../store/hooks';
import { eventBus } from '../../utils/eventBus';
import { Alert, Toast } from '../../utils/overlays';
import { SlotRow } from './SlotRow';
import { slotOf, wordsOfChoices, type Slot, type SlotDevice } from './templateSlots';

/**
 * With a width of 400 the picture is 560 high. Half of that is also the scroll limit, so the
 * header changes its look once the page has moved more than 280.
 */
const pictureHeight = 1.4 * deviceWidth;
const background = require('../../images/scene/background.png');

/** A recommended scene, whose actions can be changed first. Nothing is saved until the scene is made. */
export default function SceneRecommendDetail() {
  const { colors, tones, isDark } = useTheme();
  const { push, pop } = useNavigation();
  const { id = '', title } = useParams<'SceneRecommendDetail'>();
  const edit = useEditAction();
  // Slots have no id of their own, so the functions below recognise one by object identity. Code
  // that copies slots without need would break that match.
  const [slots, setSlots] = useState<Slot[]>([]);
  const [isPast, setPast] = useState(false);
  // Dark status bar text is used only when the page has scrolled past the limit in the light
  // theme. Over the picture, and in the dark theme throughout, it stays light.
  useStatusBar(isPast && !isDark ? 'dark' : 'light');
  useWithoutVoiceButton();
  // An answer replaces the whole list of slots, including changes made to it by hand. A template
  // without attributes gives an empty list, to which devices can still be added.
  const { status, reason, result, reload } = useAnswer(
    'rmdSceneDetail',
    { id },
    { isEdited: true, onAnswer: (template) => setSlots(template?.attributes?.map(slotOf) ?? []) },
  );
  const { name = '', bigImg, bigImgText, icon } = result ?? {};

  // The device is passed besides the slot because a slot may have none, and a row without a device
  // gets no press handler.
  const change = async (slot: Slot, device: SlotDevice) => {
    const { deviceId, name: title, executeJson } = device;
    // Merges the new fields over the device and leaves the other slots as the same objects. It
    // works on the latest list, since the user's choice arrives after a wait. If the slot has been
    // removed by then, nothing matches and the list keeps its contents.
    const set = (action: Partial<SlotDevice>) =>
      setSlots((now) =>
        now.map((each) => (each === slot ? { ...slot, device: { ...device, ...action } } : each)),
      );
    const edited = await edit({ ...device, title });
    if (!edited) return;
    // A result without `list` already holds the changed fields of the device and is applied at
    // once. One with `list` needs a further screen, which starts from the current `executeJson`
    // and hands its choices back through `rmdSceneCallBack`.
    if (!('list' in edited)) return set(edited);
    push('SenceDeviceList', {
      ...edited,
      title,
      deviceId,
      selectItem: { executeJson },
      rmdSceneCallBack: (choices: AttributeChoice[], json: string) =>
        set({ ...wordsOfChoices(choices), executeJson: json }),
    });
  };
  // Filtering by identity removes just the tapped slot, even if another slot holds the same
  // device.
  const remove = async (slot: Slot) => {
    if (await Alert.confirm('确认删除?', '删除')) setSlots((now) => now.filter((each) => each !== slot));
  };
  // The ids travel as one string, so 3 and 7 become "3,7". The devices that come back are appended
  // behind the existing slots, and a failed call leaves the list as it was.
  const add = async (deviceIds: Id[]) => {
    const body = { deviceIds: deviceIds.join(',') };
    const answer = await callCloud('rmdSceneAddDevice', body, { spinner: true });
    if (answer.ok) setSlots((now) => [...now, ...(answer.result ?? []).map(slotOf)]);
  };
  // Both events go out before the page closes, so that listeners for scene and house information
  // hear of the new scene. `pop(2)` also leaves the screen below, which is the list of
  // recommendations when the user came from there.
  const save = useSave('addRmdSceneDetail', () => {
    eventBus.emit(NotificationKeys.kSceneInfoNotification);
    eventBus.emit(NotificationKeys.kHouseInfoNotification);
    pop(2);
  });
  // Slots without a device are dropped: three slots of which one is empty send two devices. Each
  // device's `executeJson` goes out under the name `deviceStatus`. If no device is left, a message
  // appears and nothing is sent.
  const create = () => {
    const devices = slots.flatMap(({ device }) =>
      device ? [{ deviceId: device.deviceId, deviceStatus: device.executeJson }] : [],
    );
    if (!devices.length) return Toast.show('至少选择一个设备');
    void save({ name, devices });
  };

  // The header comes after the scroll view and is placed absolutely, so it floats over the
  // picture. It is transparent with white text until the scroll limit is passed.
  return (
    <Page header={false} background={colors.themeBg}>
      <ScrollView
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setPast(nativeEvent.contentOffset.y > pictureHeight / 2)}
      >
        <View style={styles.picture}>
          <Image source={bigImg ? { uri: bigImg } : background} style={styles.sky} />
          {name ? (
            <Text style={styles.name} bold color={colors.white}>
              {name}启动
            </Text>
          ) : null}
          <Text color={colors.white}>{bigImgText}</Text>
        </View>
        <View style={[styles.card, { backgroundColor: colors.themeBg }]}>
          <AnswerArea status={status} reason={reason} isEmpty={!name} height={240} onRetry={reload}>
            <View style={styles.title}>
              {icon && <Image source={{ uri: icon }} style={styles.icon} />}
              <Text kind="dialog" bold numberOfLines={1} style={styles.fill}>
                {name}
              </Text>
              <Text kind="extra" color={tones.second}>
                全屋
              </Text>
            </View>
            {slots.map((slot, place) => (
              <SlotRow
                key={place}
                slot={slot}
                onPress={slot.device && (() => void change(slot, slot.device!))}
                onRemove={() => void remove(slot)}
              />
            ))}
            <Touchable
              onPress={() => push('SelectDevice', { rmdSceneCallBack: (ids) => void add(ids) })}
              style={styles.add}
            >
              <Text bold color={tones.link}>
                +添加设备
              </Text>
            </Touchable>
            <Button large text="创建场景" onPress={create} style={styles.create} />
          </AnswerArea>
        </View>
      </ScrollView>
      <View style={styles.header}>
        <Header backTitle={title} transparent={!isPast} tint={isPast ? undefined : colors.white} />
      </View>
    </Page>
  );
}

/**
 * The card is pulled up by 20 so that its rounded top corners lie over the picture. Of the
 * picture's bottom padding of 50, 30 therefore stay visible below its text.
 */
const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  picture: {
    height: pictureHeight,
    justifyContent: 'flex-end',
    gap: 8,
    paddingHorizontal: 24,
    paddingBottom: 50,
  },
  // `width` and `height` are needed, since a bundled picture would otherwise have its own size.
  sky: { position: 'absolute', top: 0, left: 0, width: deviceWidth, height: pictureHeight },
  name: { fontSize: 28, lineHeight: 36 },
  card: {
    marginTop: -20,
    borderTopLeftRadius: radius.wheel,
    borderTopRightRadius: radius.wheel,
    paddingBottom: BottomSafeMargin + 24,
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: space.page, paddingTop: 22 },
  icon: { width: 28, height: 28 },
  fill: { flex: 1 },
  add: { height: 52, alignItems: 'center', justifyContent: 'center' },
  create: { margin: space.page, marginTop: 20 },
});
