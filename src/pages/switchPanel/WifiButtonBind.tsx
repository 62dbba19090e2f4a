/*
 * Lets the user pick one device or scene for a panel key and saves that binding. Two tabs share
 * one list, and picking an entry stores its kind and id. For devices, the action the key would
 * perform is kept in a separate map by device id, so it can be chosen before or after the device
 * itself. Saving joins the chosen id with its action, asks first if the key was already bound,
 * then tells the opening screen and closes this one.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Badge } from '../../components/Badge';
import { Icon } from '../../components/art/Icon';
import { readPage } from '../../components/list/useCloudList';
import { useSave } from '../../components/loading/useSave';
import { Page } from '../../components/page/Page';
import { PickList } from '../../components/places/PickPage';
import { useRooms } from '../../components/places/usePlaces';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import type { Id } from '../../contract/call';
import type { WifiPanelBindCandidate } from '../../contract/switchPanel/wallKey';
import type { ThingType } from '../../contract/switchPanel/wiredPanel';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useTheme } from '../../store/hooks';
import { chooseOne } from '../../utils/choose';
import { isSet } from '../../utils/json';
import { Alert, Toast } from '../../utils/overlays';

const things = ['设备', '场景'] as const;

/** What a key can do with a device. */
interface Work {
  key: string;
  text: string;
}

/**
 * Pairs two comma-separated lists by position: keys "1,0" with texts "开,关" give { key: '1', text:
 * '开' } and { key: '0', text: '关' }. A key without a matching text gets an empty one. If the
 * device names no key at all, the result is still one entry, with an empty key, because splitting
 * an empty string gives one piece. Callers rely on that when they read index 0.
 */
function worksOf({ executeKey = '', executeText = '' }: WifiPanelBindCandidate): Work[] {
  const texts = String(executeText).split(',');
  return String(executeKey)
    .split(',')
    .map((key, index) => ({ key, text: texts[index] ?? '' }));
}

/** Sets what a key of a panel in the Wi-Fi does: something with a device, or a scene. */
export default function WifiButtonBind() {
  const { title, buttonId = '', callBack, ...bound } = useParams<'WifiButtonBind'>();
  const { bindingDeviceId, bindingSceneId, bindingDeviceExcuteKey, bindingDeviceExcuteKeyText } = bound;
  const { isOpen, pop } = useNavigation();
  const { tones } = useTheme();
  const places = useRooms();
  // The kind shown in the list: 1 for devices, 2 for scenes, one more than the tab's index. It
  // starts on devices even if the key is bound to a scene.
  const [type, setType] = useState<ThingType>(1);
  // Stores the kind beside the id, because the tab may change after a pick and an id alone would
  // not tell a device from a scene. A bound device takes precedence over a bound scene.
  const [chosen, setChosen] = useState<{ type: ThingType; id: Id } | undefined>(() => {
    // A device can only be saved together with what the key does to it.
    if (bindingDeviceId && bindingDeviceExcuteKey) return { type: 1, id: bindingDeviceId };
    return bindingSceneId ? { type: 2, id: bindingSceneId } : undefined;
  });
  /** What the key would do with each device, by device id. Kept while the list shows other devices. */
  const [works, setWorks] = useState<Partial<Record<Id, Work>>>(() =>
    bindingDeviceId && bindingDeviceExcuteKey
      ? { [bindingDeviceId]: { key: bindingDeviceExcuteKey, text: bindingDeviceExcuteKeyText ?? '' } }
      : {},
  );

  const bind = useSave('bindingPanel', () => {
    Toast.show('绑定成功');
    callBack?.();
    pop();
  });
  // The work is looked up for devices only, so a scene whose id equals that of a device does not
  // pick up the device's action.
  const save = async () => {
    const work = chosen?.type === 1 ? works[chosen.id] : undefined;
    if (!chosen) return Toast.show('请选择一个场景或设备');
    const isBound = bindingDeviceId || bindingSceneId;
    if (isBound && !(await Alert.confirm('此按键已绑定过，是否覆盖？', '是'))) return;
    // The question above can stay open for a while, so the screen may have been left by the time
    // it is answered; nothing is saved then.
    if (!isOpen()) return;
    // A device is sent as deviceId with the key and text of its action, a scene as sceneId alone.
    // A chosen device has an entry in `works`, since both the initial state and `pick` set the two
    // together.
    void bind({
      panelButtonId: buttonId,
      ...(work ? { deviceId: chosen.id, ...work } : { sceneId: chosen.id }),
    });
  };

  // An action chosen earlier, or the one already bound, wins over the first that the device
  // offers.
  const workOf = (device: WifiPanelBindCandidate) => works[device.id] ?? worksOf(device)[0];
  const keep = ({ id }: WifiPanelBindCandidate, work: Work) => setWorks((now) => ({ ...now, [id]: work }));
  const pick = (thing: WifiPanelBindCandidate) => {
    const work = type === 1 ? workOf(thing) : undefined;
    // Without an action the key would be bound, but do nothing.
    if (work?.key === '') return Toast.show('设备不支持该操作');
    setChosen({ type, id: thing.id });
    if (work) keep(thing, work);
  };
  // Changes what a device would do without choosing the device. If that device is already the
  // chosen one, the next save sends the new action, because `save` reads it from `works`. A result
  // that matches no offered key changes nothing.
  const chooseWork = async (device: WifiPanelBindCandidate) => {
    const offered = worksOf(device);
    const entries = offered.map(({ key, text }) => ({ text, value: key }));
    const key = await chooseOne('设备状态', entries, workOf(device).key);
    const work = offered.find((each) => each.key === key);
    if (work) keep(device, work);
  };

  // `chosen` names the kind of the picked entry, not of the open tab, so a picked device is still
  // described as a device while scenes are listed. The action button gets a handler only when
  // there is more than one action to choose from.
  return (
    <Page
      backTitle={title}
      hiddenBorder
      buttonArrays={[{ text: '保存', tintColor: tones.link, onPress: () => void save() }]}
    >
      <PickList
        thing={things[type - 1]}
        tabs={{ names: things, chosen: type - 1, onChoose: (tab) => setType(tab === 0 ? 1 : 2) }}
        places={places}
        request="getPanelBindingList"
        question={({ name = '', roomId = null }, page) => ({
          type,
          panelButtonId: buttonId,
          roomId,
          name,
          page,
        })}
        read={readPage<WifiPanelBindCandidate>}
        look={({ id, name, dayIcon, nightIcon, isBinding }) => ({
          id,
          name,
          dayIcon,
          nightIcon,
          badge: isSet(isBinding) && <Badge text="已绑定" />,
        })}
        chosen={{ thing: things[(chosen?.type ?? type) - 1], ids: chosen ? [chosen.id] : [] }}
        isOnly
        end={(thing) =>
          type === 1 ? (
            <WorkButton
              device={thing}
              text={workOf(thing).text}
              onPress={worksOf(thing).length > 1 ? () => void chooseWork(thing) : undefined}
            />
          ) : (
            <Text kind="extra" color={tones.second} style={styles.run}>
              执行
            </Text>
          )
        }
        onPick={pick}
      />
    </Page>
  );
}

interface WorkProps {
  device: WifiPanelBindCandidate;
  text: string;
  /** Undefined if the device offers no other action. */
  onPress?: () => void;
}

/**
 * Shows the current action of a device. Without a handler it is disabled and has no arrow, so a
 * single action reads as plain information.
 */
function WorkButton({ device, text, onPress }: WorkProps) {
  const { tones } = useTheme();
  return (
    <Touchable label={`${device.name}状态 ${text}`} disabled={!onPress} onPress={onPress} style={styles.work}>
      <Text
        kind="extra"
        numberOfLines={1}
        color={Number(device.type) === 1 ? undefined : tones.second}
        style={styles.text}
      >
        {text}
      </Text>
      {onPress && <Icon name="keyboard_arrow_down" size={18} color={tones.second} />}
    </Touchable>
  );
}

/**
 * The minimum and maximum width keep the action column between 64 and 110, and flexShrink lets a
 * long text give way so that the arrow still fits.
 */
const styles = StyleSheet.create({
  run: { marginRight: 16 },
  text: { flexShrink: 1 },
  work: {
    minWidth: 64,
    maxWidth: 110,
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 2,
    paddingRight: 12,
  },
});
