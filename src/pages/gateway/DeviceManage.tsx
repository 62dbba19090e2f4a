/*
 * Lists the electricity boxes with their gateways and lets the user search them, add, rename and
 * delete boxes, and move gateways to another box. The rows and their ticks are in the store of
 * `useCloudList`, while `text` is what the field holds and `searched` is the key that the request
 * uses. Changes of boxes go through `save`, which reloads the list on success; two events on the
 * bus reload it as well. A move starts with `isMoving`, collects the ticked gateways, asks for a
 * box in a sheet and clears the ticks once the cloud has accepted it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { ListView } from '../../components/list/ListView';
import { useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { SearchField } from '../../components/form/SearchField';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation, type Navigation } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import { space } from '../../config/look';
import { NavigationBarHeight, StatusBarHeight } from '../../native/screen/screen';
import { callCloud } from '../../network/callCloud';
import type { BodyOf, CloudKey } from '../../contract';
import type { Id } from '../../contract/call';
import { useTheme } from '../../store/hooks';
import { eventBus, useEvent } from '../../utils/eventBus';
import { Alert, InputDialog, openView, PopMenu, Toast } from '../../utils/overlays';
import { asBefore, BoxCard, tickBox, type Box } from './BoxCard';
import { BoxSheet } from './BoxSheet';
import { openGateway } from './openGateway';

const { kDeviceStatusNotification, kDeviceManageListNotification } = NotificationKeys;

/** Callback for opened screens. A `reload` handed to them would search for what was in the field at that time. */
const tellList = () => eventBus.emit(kDeviceManageListNotification);

/** The cloud may send an empty box with one gateway without any fields. */
const withoutEmpty = (box: Box): Box => ({ ...box, devices: box.devices?.filter(({ id }) => id) });

/**
 * The menu answers with an index into `ways`. It is compared with undefined, not tested for truth,
 * because 0 is a valid choice and opens 'WiFiDeviceCategory'.
 */
async function openAddMenu({ push }: Navigation) {
  // `as const` keeps each route as a literal type, which `push` can check. It also makes the array
  // readonly, so the menu is given a copy.
  const ways = [
    { icon: 'wifi', title: 'WIFI配网', route: 'WiFiDeviceCategory' },
    { icon: 'qr_code_scanner', title: '扫码添加', route: 'AddDeviceQRCode' },
    { icon: 'radar', title: '发现设备', route: 'FindDevices' },
  ] as const;
  // The menu starts 4 above the lower edge of the navigation bar.
  const frame = { top: StatusBarHeight + NavigationBarHeight - 4, right: 10, width: 140 };
  const chosen = await PopMenu.open({ frame, triangleRight: 15, items: [...ways] });
  if (chosen !== undefined) push(ways[chosen].route);
}

/** All gateways of the house, by the electricity box that they are in. */
export default function DeviceManage() {
  const { colors } = useTheme();
  const navigation = useNavigation();
  const [text, setText] = useState('');
  // Trimmed, and set apart from `text` so that typing alone doesn't change the request.
  const [searched, setSearched] = useState('');
  // While this is on, the search field can't be edited and the bar offers cancel and move in place
  // of its icons.
  const [isMoving, setMoving] = useState(false);
  // The box last picked in the sheet. It outlives a sheet that is closed without a result, so the
  // next one starts with it; `stopMoving` clears it.
  const [target, setTarget] = useState<Id>();
  const list = useCloudList('setmanage_v2', () => ({ key: searched }), {
    idOf: ({ id }) => id,
    // The answer is taken as the whole list, one page. Gateways without an id are dropped here,
    // before they reach the store.
    read: (boxes: Box[] = []) => ({ rows: boxes.map(withoutEmpty), pages: 1 }),
    keep: asBefore,
    stays: true,
  });
  /** The boxes with their current ticks. They are read from the store, where a tick redraws only its own card. */
  const boxesNow = () => (list.ids ?? []).flatMap((id) => list.store.get(id) ?? []);

  /** Every reload searches for the text that is in the field now. */
  const key = text.trim();
  // Setting `searched` to the value it already has would change nothing in React, so an unchanged
  // key needs `list.reload()`. With ' ab ' in the field and `searched` '', the key 'ab' differs
  // and is set instead.
  const reload = () => (key === searched ? list.reload() : setSearched(key));
  useEvent(kDeviceStatusNotification, reload);
  useEvent(kDeviceManageListNotification, reload);

  // `Key` ties the change to the body of the named request. The result tells callers whether they
  // may go on; after a failure nothing is reloaded.
  const save = async <Key extends CloudKey>(request: Key, change: BodyOf<Key>) => {
    const { ok } = await callCloud(request, change, { spinner: true });
    if (ok) reload();
    return ok;
  };
  const askName = (value?: string) => InputDialog.open({ title: '请输入电箱名称', value });
  const addBox = async () => {
    const name = await askName();
    if (name !== undefined) void save('saveElectricityBox', { name });
  };
  const renameBox = async (box: Box) => {
    const name = await askName(box.name);
    if (name !== undefined) void save('electricEdit', { boxId: box.id, name });
  };
  // `&&` keeps the order: no request without the confirmation, and no success message unless the
  // cloud has accepted it.
  const deleteBox = async ({ id }: Box) => {
    const isSure = await Alert.confirm('是否确认删除?删除后该电箱所有网关将移入默认电箱');
    if (isSure && (await save('deleteElectricityBox', { id }))) Toast.show('已删除');
  };

  // Ends choosing, both on cancel and after a move. The ticks are in the list's store, not in this
  // component, so they would still be there the next time if they weren't cleared one by one.
  const stopMoving = () => {
    list.ids?.forEach((id) => list.store.update(id, (box) => tickBox(box, false)));
    setTarget(undefined);
    setMoving(false);
  };
  // Moves the gateways ticked in the boxes now listed. The ticks are read when the button is
  // pressed, since ticking doesn't redraw this page.
  const move = async () => {
    const boxes = boxesNow();
    const ids = boxes
      .flatMap(({ devices = [] }) => devices.filter((each) => each.isSelected))
      .map(({ id }) => id);
    if (!ids.length) return Toast.show('请选择需要移动的网关');
    // Gateways can be moved into any box, but a search shows only some.
    const all = searched
      ? await callCloud('setmanage_v2', { key: '' }, { spinner: true, whenLeft: 'end' })
      : undefined;
    // `all` is undefined when there was no search and nothing had to be asked; only a request that
    // failed stops the move.
    if (all && !all.ok) return;
    // Resolves with what `onDone` hands to `close`. Without a search the boxes already listed are
    // offered; otherwise the full answer is.
    const boxId = await openView<Id>({
      from: 'bottom',
      render: (close) => (
        <BoxSheet boxes={all?.result ?? boxes} start={target} onChoose={setTarget} onDone={close} />
      ),
    });
    // The ids go out as one text: 4, 7 and 9 become '4,7,9'. If the request fails, the ticks and
    // the moving mode stay, so that the user can try again.
    if (boxId !== undefined && (await save('moveElectricityBox', { boxId, ids: ids.join() }))) stopMoving();
  };

  // A box of type 1 can be renamed but offers no deletion. `Number` lets the type be a number or a
  // text.
  const actionsOf = (box: Box) => [
    { text: '重命名', onPress: () => void renameBox(box) },
    ...(Number(box.type) === 1 ? [] : [{ text: '删除', danger: true, onPress: () => void deleteBox(box) }]),
  ];
  return (
    <Page
      backTitle="设备管理"
      hiddenBorder
      buttonArrays={[{ icon: 'add_circle', label: '添加', onPress: () => void openAddMenu(navigation) }]}
    >
      <View style={[styles.bar, { backgroundColor: colors.themeBg }]}>
        <SearchField
          value={text}
          onChangeText={setText}
          onSubmitEditing={reload}
          editable={!isMoving}
          placeholder="请输入网关/设备"
          maxLength={20}
          style={styles.field}
        />
        {isMoving ? (
          <>
            <BarWord text="取消" onPress={stopMoving} />
            <BarWord text="移动至" acts onPress={() => void move()} />
          </>
        ) : (
          <>
            <BarIcon icon="create_new_folder" label="添加电箱" onPress={() => void addBox()} />
            {Boolean(list.ids?.length) && (
              <BarIcon icon="checklist" label="选择网关" onPress={() => setMoving(true)} />
            )}
          </>
        )}
      </View>
      <ListView
        list={list}
        onRefresh={() => setSearched(key)}
        gap={space.group}
        row={(box) => (
          <BoxCard
            box={box}
            isChoosing={isMoving}
            actions={actionsOf(box)}
            change={(to) => list.store.update(box.id, to)}
            open={(gateway) => openGateway(navigation, gateway, tellList)}
          />
        )}
        skeletons={1}
        skeleton={<BoxSkeleton />}
        empty={<ListNoContent picture="noController" text="暂无控制器" />}
      />
    </Page>
  );
}

function BarIcon({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Touchable label={label} onPress={onPress} style={styles.button}>
      <Icon name={icon} size={24} color={colors.themeText} />
    </Touchable>
  );
}

/**
 * `acts` sets the word that carries out the move apart from the plain one, by weight and colour.
 */
function BarWord({ text, acts, onPress }: { text: string; acts?: boolean; onPress: () => void }) {
  const { tones } = useTheme();
  return (
    <Touchable onPress={onPress} style={styles.button}>
      <Text bold={acts} color={acts ? tones.link : undefined}>
        {text}
      </Text>
    </Touchable>
  );
}

function BoxSkeleton() {
  const { colors } = useTheme();
  return (
    <Card style={styles.skeleton}>
      <View style={[styles.bone, { backgroundColor: colors.sktBg }]} />
      {Array.from({ length: 10 }, (_, index) => (
        <ItemSkeleton key={index} columns={1} height={64} picture={40} />
      ))}
    </Card>
  );
}

/**
 * The `bone` stands for a box's heading: 18 high with 19 above and below, 56 in all. Its
 * `marginLeft` overrides `margin` on that side.
 */
const styles = StyleSheet.create({
  bar: { height: 56, flexDirection: 'row', alignItems: 'center', paddingLeft: space.page, paddingRight: 8 },
  field: { flex: 1, marginRight: 8 },
  button: { height: 44, minWidth: 44, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  skeleton: { padding: 0 },
  bone: { width: '30%', height: 18, borderRadius: 4, margin: 19, marginLeft: 16 },
});
