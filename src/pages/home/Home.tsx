/*
 * Puts the dashboard together: title row, summary card and three lists of favorites that can be
 * swiped or chosen by tab. `useHouse` delivers the values of the house, `useAnswer` the counts
 * that tell an empty house from one without favorites, and `useCategoryFilter` the filter of the
 * device list. The shown page and the number of columns are kept here, because tabs, pager, lists
 * and the screens opened from here have to agree on them. The rest is mostly wiring: notifications
 * start the requests again, and the push connection lives exactly as long as this screen is
 * mounted.
 */
import {
  useNavigation as useLibraryNavigation,
  type NavigationProp,
  type ParamListBase,
} from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Hills } from '../../components/art/Hills';
import { FilterArea } from '../../components/cards/FilterArea';
import { useCategoryFilter } from '../../components/cards/useCategoryFilter';
import { Page } from '../../components/page/Page';
import { columnsButton, PageTabs } from '../../components/page/PageTabs';
import { Pager } from '../../components/Pager';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import { useIsJuniorUser, useTheme, useUserInfo } from '../../store/hooks';
import { roleOf } from '../../store/role';
import { updateUserInfo } from '../../store/updateUserInfo';
import { eventBus, useEvent } from '../../utils/eventBus';
import { openAddMenu } from './addMenu';
import { connectHouse } from './connectHouse';
import { FavoriteDeviceList } from './FavoriteDeviceList';
import { FavoriteSceneList } from './FavoriteSceneList';
import { FavoriteSmartList } from './FavoriteSmartList';
import { houseActions, requestHouseAddress } from './houseActions';
import { createHouseAlerts } from './houseAlerts';
import { outsideWays } from './outsideWays';
import { SummaryCard } from './SummaryCard';
import { TitleRow } from './TitleRow';
import { useHouse } from './useHouse';

/**
 * The names, the numbers below and the children of the `Pager` share one order; a change to one
 * must be made in all three.
 */
const pages = ['场景', '设备', '智能'] as const;
const [SCENES, DEVICES, SMARTS] = [0, 1, 2];

/** The dashboard of the current house. It stays, under all other screens, as long as somebody is signed in. */
export default function Home() {
  const { isDark } = useTheme();
  const navigation = useNavigation();
  const home = useLibraryNavigation<NavigationProp<ParamListBase>>();
  const isJuniorUser = useIsJuniorUser();
  const role = roleOf(useUserInfo());

  // Built in state initializers, so that one set serves for the life of the screen, however often
  // it renders. Each needs the one before it, which fixes the order.
  const [ways] = useState(() => outsideWays(home));
  const [actions] = useState(() => houseActions(ways));
  const [alerts] = useState(() => createHouseAlerts(actions));
  // `updateEnergyDay` goes on to the push connection below, so that pushed energy values reach the
  // same house data.
  const { house, name, isLoading, updateEnergyDay } = useHouse(alerts, ways);
  const filter = useCategoryFilter({ type: 1 });
  // Once the counts are ready, a missing one becomes NaN, which isn't above 0: undefined and 0
  // both mean that the house has none, 3 means that it has some.
  const { status: counting, result: counts, reload: count } = useAnswer('homeExtend', {});
  /** True until the counts have come, so that no page claims too early that the house has nothing. */
  const hasSome = (number?: number) => counting !== 'ready' || Number(number) > 0;
  // What the house contains may have changed, and with it both the counts and the choices of the
  // filter.
  useEvent(NotificationKeys.kHouseInfoNotification, () => {
    count();
    filter.countAgain();
  });
  useEvent(NotificationKeys.kOtherHouseNotification, filter.close);

  // An effect event, so that the effect below can use these values without listing them as
  // dependencies, which would open the connection again whenever one of them changes.
  const connect = useEffectEvent(() => connectHouse(ways, { ...alerts, updateEnergyDay }));
  // Runs once. What `connectHouse` returns is handed to React as the cleanup, so it is called when
  // the screen unmounts.
  useEffect(() => {
    void updateUserInfo();
    return connect();
  }, []);
  useEvent(NotificationKeys.kPushMissedNotification, () => void updateUserInfo());
  // The reason may be that the person has another role in the house by now.
  useEvent(NotificationKeys.kRefusedNotification, () => void updateUserInfo());
  // With an expired sign-in the push connection only fails to open: this request finds out why.
  useEvent(NotificationKeys.kWebsocketReconnectNotification, () => void updateUserInfo());
  useEvent(NotificationKeys.kLogoutNotification, alerts.end);

  const [page, setPage] = useState(SCENES);
  const [numColumns, setNumColumns] = useState<1 | 2>(2);

  // Serves taps on the tabs as well as swipes. The filter closes because its button is offered on
  // the device page only: left open, it would stay without the button that belongs to it.
  const changePage = (next: number) => {
    setPage(next);
    filter.close();
    eventBus.emit(NotificationKeys.ChangeTabs, next);
  };
  // The full lists of scenes and devices take over the number of columns. The automations have a
  // tab of their own and no choice of columns.
  const openAll = () => {
    if (page === SCENES) navigation.navigate('Scene', { title: '全部场景', numColumns });
    if (page === DEVICES) navigation.navigate('Device', { title: '全部设备', numColumns });
    if (page === SMARTS) navigation.switchTab('Smart');
  };

  // Returns a handler and runs nothing yet. Home stays mounted below the screen that opens, so a
  // filter left open would still be there on the way back.
  const leaveTo = (open: () => void) => () => {
    filter.close();
    open();
  };

  // The name has three states: undefined while loading, empty without a house, otherwise the real
  // one. A role that isn't known yet hides the entry of the address and is reported to the title
  // row. Of the tab buttons, the scene page gets columns and "all", the device page the filter
  // too, and the automation page "all" alone.
  return (
    <Page header={false} backdrop={<Hills isDark={isDark} at="top" />}>
      <TitleRow
        name={name ?? (isLoading ? undefined : '')}
        openHouses={leaveTo(actions.openHouses)}
        openLogs={leaveTo(() => navigation.push('LogsHub'))}
        openAddMenu={isJuniorUser ? undefined : leaveTo(() => void openAddMenu(navigation, numColumns))}
        isRoleKnown={role !== undefined}
      />
      <SummaryCard
        house={house}
        isLoading={isLoading}
        addLocation={role === 'owner' ? () => void requestHouseAddress(navigation) : undefined}
        openEnergy={() =>
          house && navigation.push('ElectricityRank', { houseId: house.id, title: '用电排行' })
        }
        openCameras={leaveTo(() => navigation.push('CameraList'))}
        openAir={() =>
          house &&
          navigation.push('EnvironmentObservation', {
            houseId: house.id,
            title: '环境监测',
            monitorList: house.monitorList,
          })
        }
      />
      <PageTabs
        names={pages}
        page={page}
        onChange={changePage}
        buttons={[
          page === DEVICES && filter.button,
          page !== SMARTS && columnsButton(numColumns, setNumColumns),
          { icon: 'chevron_right', label: `全部${pages[page]}`, onPress: leaveTo(openAll) },
        ]}
      />
      <View style={styles.lists}>
        <FilterArea filter={filter}>
          <Pager page={page} onChange={changePage}>
            <FavoriteSceneList
              numColumns={numColumns}
              existScene={hasSome(counts?.sceneCount)}
              isHouseAwaited={isLoading}
            />
            <FavoriteDeviceList
              numColumns={numColumns}
              naturalClassification={filter.filterSelected}
              refreshFilter={filter.refreshFilter}
            />
            <FavoriteSmartList existIntelligent={hasSome(counts?.intelligentCount)} />
          </Pager>
        </FilterArea>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  // The lists begin with a gap of their own.
  lists: { flex: 1, marginTop: -4 },
});
