/*
 * Shows the scenes or the devices that can be added to Siri, one kind per tab, and narrows them by
 * floor and room. The chosen tab supplies the request type, the texts and the function that adds
 * an entry; the chosen place supplies the filter of the list request. The floors and rooms to
 * choose from are a separate request, which must be ready before the picker can open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ItemPicture } from '../../components/art/ItemPicture';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { ListView } from '../../components/list/ListView';
import { readAll, useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { addDeviceToSiri, useSiriOutcome } from '../../components/ask/siri';
import { HeaderTabs } from '../../components/page/PageTabs';
import { NameAndPlace } from '../../components/NameAndPlace';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { addSceneToSiriShortCut } from '../../native/siriShortcuts';
import type { Id } from '../../contract/call';
import type { ShortcutRecord } from '../../contract/smart/scene';
import { useTheme } from '../../store/hooks';
import { numberOf } from '../../utils/json';
import { CustomPicker, Toast } from '../../utils/overlays';

/**
 * `type` goes with the request for the list and `places` with the one for floors and rooms. The
 * two number their kinds differently, so they can't stand in for each other.
 */
const tabs = [
  {
    name: '场景',
    type: 1,
    places: 3,
    picture: 'noScene',
    none: '暂无可添加Siri快捷的场景',
    add: addSceneToSiriShortCut,
  },
  {
    name: '设备',
    type: 2,
    places: 7,
    picture: 'noDevice',
    none: '暂无可添加Siri快捷的设备',
    add: addDeviceToSiri,
  },
] as const;

/** The scenes and devices that Siri can be taught. */
export default function ShortCutList() {
  // Tab and place share one state, because a place belongs to the tab it was chosen on. Choosing
  // another tab sets a view without a place and so drops the filter; a tap on the present tab is
  // ignored and keeps it.
  useSiriOutcome();
  const [{ chosen, place }, setView] = useState<{ chosen: number; place?: [floor: number, roomId: Id] }>({
    chosen: 0,
  });
  const { type, places, picture, none, add } = tabs[chosen];

  const { status, result: floors = [], reload } = useAnswer('floorAndRoomList', { type: places });
  // 0 stands for all floors, or for all rooms.
  const [floor, roomid] = place?.map((each) => numberOf(each) || undefined) ?? [];
  const list = useCloudList('siriList', () => ({ type, floor, roomid }), {
    idOf: ({ id }: ShortcutRecord) => id,
    read: readAll,
  });

  // After a failed request a tap also starts it anew, so a later tap can open the picker.
  const choosePlace = async () => {
    if (status !== 'ready' || !floors.length) {
      if (status === 'failed') reload();
      return Toast.show('数据加载中，请稍后');
    }
    const tree = floors.map(({ floor: value, floorText: text = '', room = [] }) => ({
      text,
      value,
      next: room.map((each) => ({ text: each.roomName ?? '', value: each.roomId })),
    }));
    // The raw values are kept, zeros included, so that the picker opens again on the same choice.
    const choice = await CustomPicker.open<[number, Id]>({
      title: '筛选',
      columns: { tree },
      selected: place,
    });
    if (choice) setView({ chosen, place: choice.values });
  };
  return (
    <Page
      backTitle="Siri快捷指令"
      hiddenBorder
      buttonArrays={[{ text: '筛选', onPress: () => void choosePlace() }]}
    >
      <HeaderTabs
        names={tabs.map(({ name }) => name)}
        chosen={chosen}
        onChoose={(next) => next !== chosen && setView({ chosen: next })}
      />
      <ListView
        list={list}
        joined={60}
        row={(record) => <ShortcutRow record={record} onAdd={add} />}
        skeleton={<ItemSkeleton columns={1} height={76} picture={32} />}
        empty={<ListNoContent picture={picture} text={none} />}
      />
    </Page>
  );
}

/**
 * `onAdd` is the function of the present tab, so a row needn't know whether it shows a scene or a
 * device.
 */
interface RowProps {
  record: ShortcutRecord;
  onAdd: (id: Id, name: string) => void;
}

function ShortcutRow({ record, onAdd }: RowProps) {
  const { tones } = useTheme();
  // The place is written only if floor and room are both named.
  const { id, name = '', floorText, roomName } = record;
  return (
    <View style={styles.row}>
      <ItemPicture uri={[record.dayIconOn, record.nightIconOn]} size={32} />
      <NameAndPlace name={name} place={floorText && roomName && `${floorText} | ${roomName}`} />
      <Touchable
        label={`添加${name}到Siri`}
        hitSlop={6}
        onPress={() => onAdd(id, name)}
        style={[styles.add, { borderColor: tones.link }]}
      >
        <Text kind="extra" color={tones.link}>
          添加到Siri
        </Text>
      </Touchable>
    </View>
  );
}

/**
 * Padding 16, picture 32 and gap 12 add up to 60, the `joined` of the list, and the row's height
 * of 76 is also that of the skeleton. Change them together.
 */
const styles = StyleSheet.create({
  row: { minHeight: 76, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  add: { height: 32, justifyContent: 'center', borderWidth: 1, borderRadius: 16, paddingHorizontal: 12 },
});
