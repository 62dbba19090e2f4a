/*
 * Shows a lighting gateway as two pages, its lamps and its groups, with a menu for searching,
 * grouping and blinking. One request brings both kinds, which are tagged, put into one store and
 * split again by filtering ids, so a single subscription to reports keeps both pages live. Screens
 * opened from here report changes through callbacks, which lead to a reload of this list, directly
 * or through the status event.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { IconName } from '../../components/art/Icon';
import { Button } from '../../components/Button';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { useGateway } from '../../components/gateway/useGateway';
import { ListView } from '../../components/list/ListView';
import { useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { Pager } from '../../components/Pager';
import { useNavigation } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import { NavigationBarHeight, StatusBarHeight } from '../../native/screen/screen';
import { callCloud } from '../../network/callCloud';
import type { DaliGroupRecord } from '../../contract/gateway/dali';
import { eventBus, useEvent } from '../../utils/eventBus';
import { PopMenu, Toast } from '../../utils/overlays';
import { useLiveLamps } from './bus';
import { DaliDeviceItem, LampSkeleton } from './DaliDeviceItem';
import { GROUP_HEIGHT, GroupTile, NewGroupTile } from './GroupTile';
import { Segments } from '../../components/Segments';

/** Lamps and groups are rows of one list; each page shows its own kinds. */
interface Entry extends DaliGroupRecord {
  /**
   * `add` marks the tile for a new group, which is a row without a record in the cloud.
   */
  kind: 'lamp' | 'group' | 'add';
}

/**
 * These numbers are positions: they must match the order of the names in `Segments` and of the
 * lists in `Pager`.
 */
const LAMPS = 0;
const GROUPS = 1;

/** The house's lists of devices show lamp groups, too. */
const tellLists = () => eventBus.emit(NotificationKeys.kDeviceStatusNotification);

/** The lamps on a lighting bus and their groups. */
export default function DaliHome() {
  const { gateway, openSettings } = useGateway();
  const { navigate } = useNavigation();
  const [page, setPage] = useState(LAMPS);
  const list = useCloudList('daliDeviceList', () => ({ deviceId: gateway.id }), {
    idOf: ({ deviceId }: Entry) => deviceId,
    // Two lamps and one group give four rows: lamp, lamp, group, add. A missing array counts as
    // empty, so an answer of `{}` gives no rows at all.
    read: ({ deviceList = [], groupList = [] } = {}) => {
      const lamps = deviceList.map((lamp): Entry => ({ ...lamp, kind: 'lamp' }));
      const groups = groupList.map((group): Entry => ({ ...group, kind: 'group' }));
      // Without groups there is no add row, because a single row would keep the page from being
      // empty and hide its message and button.
      const add: Entry[] = groups.length ? [{ deviceId: 'add', name: '', kind: 'add' }] : [];
      return { rows: [...lamps, ...groups, ...add], pages: 1 };
    },
  });
  const { store, ids, reload } = list;
  useLiveLamps(store);
  // `tellLists` emits this same event, so a screen that calls it back also refreshes this list.
  useEvent(NotificationKeys.kDeviceStatusNotification, reload);

  // Narrows the list to one page while sharing its store and status. `ids` stays undefined until
  // rows exist, so a page that is still loading is not mistaken for an empty one. The lookup
  // relies on each id having its row in the store.
  const part = (isOnIt: (entry: Entry) => boolean) => ({
    ...list,
    ids: ids?.filter((id) => isOnIt(store.get(id)!)),
  });
  const opened = { getwayData: gateway, callBack: tellLists };
  // `callBack` stands after the spread to replace `tellLists`: the search screen emits the status
  // event itself when it finds lamps.
  const search = () => navigate('DaliScanResult', { ...opened, callBack: reload, title: '扫描设备' });
  const addGroup = () => navigate('DaliAddGroup', { ...opened, title: '创建分组' });
  const blink = async () => {
    const answer = await callCloud(
      'daliDeviceBroadcastFlashing',
      { deviceId: gateway.id },
      { spinner: true },
    );
    if (!answer.ok) return;
    reload();
    Toast.show(answer.msg);
  };

  const openMenu = async () => {
    // Only entries that belong to a page carry `page`; the gateway settings leave the shown page
    // as it is.
    const items = [
      { icon: 'settings', title: '网关配置', run: openSettings },
      { icon: 'search', title: '扫描设备', page: LAMPS, run: search },
      { icon: 'add_circle', title: '创建分组', page: GROUPS, run: addGroup },
      { icon: 'lightbulb', title: '广播点灯', page: LAMPS, run: blink },
    ] as const;
    const frame = { top: StatusBarHeight + NavigationBarHeight - 4, right: 10, width: 140 };
    const chosen = await PopMenu.open({ frame, triangleRight: 15, items: [...items] });
    // The answer is an index, and 0 is the first entry, so it is compared with undefined and not
    // tested for truth.
    if (chosen === undefined) return;
    const item = items[chosen];
    // The page changes before the action runs, so that coming back from a new group, for example,
    // shows the groups.
    if ('page' in item) setPage(item.page);
    void item.run();
  };

  // Builds the empty state of either page, with a button for the step that would fill it.
  const nothing = (text: string, icon: IconName, button: string, onPress: () => void) => (
    <ListNoContent picture="noDevice" text={text}>
      <Button icon={icon} text={button} onPress={onPress} style={styles.button} />
    </ListNoContent>
  );
  return (
    <Page
      backTitle={gateway.name}
      hiddenBorder
      buttonArrays={[{ icon: 'add_circle', label: '更多操作', onPress: () => void openMenu() }]}
    >
      <Segments names={['设备', '设备组']} chosen={page} onChoose={setPage} />
      <View style={styles.pages}>
        <Pager page={page} onChange={setPage}>
          <ListView
            list={part(({ kind }) => kind === 'lamp')}
            row={(lamp) => <DaliDeviceItem lamp={lamp} store={store} />}
            rowHeight={70}
            skeleton={<LampSkeleton />}
            empty={nothing('暂无设备', 'search', '扫描设备', search)}
          />
          <ListView
            list={part(({ kind }) => kind !== 'lamp')}
            columns={2}
            row={(group) =>
              group.kind === 'add' ? (
                <NewGroupTile onPress={addGroup} />
              ) : (
                <GroupTile
                  group={group}
                  store={store}
                  onMore={() =>
                    navigate('DaliGroupSetting', { ...opened, groupData: group, title: group.name })
                  }
                />
              )
            }
            rowHeight={GROUP_HEIGHT}
            skeleton={<ItemSkeleton columns={2} height={GROUP_HEIGHT} picture={62} pictureTop={18} />}
            empty={nothing('暂无分组', 'add', '添加设备组', addGroup)}
          />
        </Pager>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  pages: { flex: 1 },
  button: { marginTop: 20 },
});
