/*
 * Lets the user pick one device or one scene from a list filtered by place and name, and gives it
 * to `callBack` on confirmation. The type, 1 for devices and 2 for scenes, decides the tab, the
 * floors and the question to the cloud. A pick is stored together with its type, so it survives a
 * change of tab and can be compared with the choice the screen was opened with.
 */
import { useState } from 'react';
import { Badge } from '../../components/Badge';
import { readPage } from '../../components/list/useCloudList';
import { PickPage } from '../../components/places/PickPage';
import type { PanelBindCandidate, ThingType } from '../../contract/switchPanel/wiredPanel';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useTheme, useUserInfo } from '../../store/hooks';
import { isSet } from '../../utils/json';
import { sameId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';

const things = ['设备', '场景'] as const;
/**
 * Types count from 1 and `things` from 0: type 2 reads `things[1]`, '场景'.
 */
const thingOf = (type: ThingType) => things[type - 1];

/**
 * The marks in the list and the comparison in `confirm` both use this id, so they agree on what
 * counts as the same thing.
 */
const idOf = ({ deviceId, id }: PanelBindCandidate) => deviceId ?? id;

function look(thing: PanelBindCandidate, isPanelBtn?: boolean) {
  const { deviceName, name, dayImg, dayIcon, nightImg, nightIcon, isBinding, bindWay } = thing;
  // Only a panel button cares about earlier bindings: in the plain list the badge stays away even
  // when `isBinding` is set.
  const isBound = isPanelBtn && isSet(isBinding);
  // `Number` lets 2 and '2' both match; an undefined `bindWay` becomes NaN and doesn't.
  const isInCloud = Number(bindWay) === 2;
  return {
    id: idOf(thing)!,
    name: deviceName ?? name ?? '',
    dayIcon: dayImg ?? dayIcon,
    nightIcon: nightImg ?? nightIcon,
    badge: (isBound || isInCloud) && (
      <>
        {isBound && <Badge text="已绑定" />}
        {isInCloud && <Badge icon="cloud" text="云端" />}
      </>
    ),
  };
}

/** Picks one device or one scene, and hands it back. */
export default function ChooseDeviceAndScene() {
  const {
    title,
    listType,
    currentType = 1,
    selectData,
    callBack,
    ...params
  } = useParams<'ChooseDeviceAndScene'>();
  const { isPanelBtn, buttonId, pressType, naturalClassification, floor, floorText } = params;
  const { isOpen, pop } = useNavigation();
  const { tones } = useTheme();
  const { houseId } = useUserInfo();
  const [type, setType] = useState(currentType);
  const before = selectData && { thing: selectData, type: currentType };
  const [chosen, setChosen] = useState<{ thing: PanelBindCandidate; type: ThingType } | undefined>(before);

  const confirm = () => {
    if (!isOpen()) return;
    if (!chosen) return Toast.show(`请选择${thingOf(type)}`);
    // The types are compared first because a device and a scene can share an id: going from device
    // 5 to scene 5 is a change. Equal types also prove that `before` exists, so `before.thing` can
    // be read.
    const isSame = chosen.type === before?.type && sameId(idOf(chosen.thing), idOf(before.thing));
    // Only an unchanged choice closes the screen here; after a new one, closing is left to
    // `callBack`.
    if (isSame) pop();
    else callBack?.(chosen.thing, chosen.type);
  };
  return (
    <PickPage
      title={title}
      buttonArrays={[{ text: '确定', tintColor: tones.link, onPress: confirm }]}
      thing={thingOf(type)}
      tabs={
        listType
          ? undefined
          : { names: things, chosen: type - 1, onChoose: (tab) => setType(tab === 0 ? 1 : 2) }
      }
      start={{ floor, floorText }}
      floorType={type === 1 ? 4 : 3}
      request={isPanelBtn ? 'panelBindAvailable' : 'deviceList'}
      question={({ name, floor, roomId }, page) => ({
        type,
        page,
        name: name ?? '',
        floor,
        roomId: roomId ?? 0,
        houseId,
        naturalClassification,
        ...(buttonId !== undefined && { panelButtonId: buttonId, pressType }),
        // `deviceList` has other names for its filters.
        ...(!isPanelBtn && { deviceName: name, roomid: roomId, showRobot: 1 }),
      })}
      read={readPage<PanelBindCandidate>}
      look={(thing) => look(thing, isPanelBtn)}
      chosen={{ thing: thingOf(chosen?.type ?? type), ids: chosen ? [idOf(chosen.thing)!] : [] }}
      isOnly
      onPick={(thing) => setChosen({ thing, type })}
    />
  );
}
