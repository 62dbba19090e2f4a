/*
 * Shows the device list of the house with tabs for its floors, a switch between one and two
 * columns, and a filter by kind. The chosen floor is held in place, which feeds both the category
 * filter and the list, while filterSelected narrows the list further. A floor notification counts
 * the kinds and asks for the floors again. The page also carries out shortcuts that switch a
 * device, whether they come with its params or later as an event.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../components/art/Icon';
import { DeviceListView } from '../../components/cards/DeviceListView';
import { useCategoryFilter } from '../../components/cards/useCategoryFilter';
import { CategoryFilterModal } from '../../components/CategoryFilterModal';
import { FloorTabs } from '../../components/FloorTabs';
import { Page } from '../../components/Page';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/useAnswer';
import { useNavigation, useParams } from '../../components/useNavigation';
import { NotificationKeys } from '../../config/constants';
import { Background } from '../../native/Background';
import { isIOS } from '../../native/platform';
import { callCloud } from '../../network/callCloud';
import type { FloorRecord } from '../../network/contract/places';
import { useIsJuniorUser, useTheme } from '../../store/hooks';
import { useEvent, type ShortcutEvent } from '../../utils/eventBus';
import { sameId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';
import { openAddMenu, openDeviceLog } from './addMenu';

/**
 * Floor 0 stands for the whole house. It is the only tab until the floors arrive and stays first
 * afterwards.
 */
const house = { floor: 0, floorText: '整屋' };

async function runShortcut({
  deviceId,
  deviceName,
  status,
}: Pick<ShortcutEvent, 'deviceId' | 'deviceName' | 'status'>) {
  // The normal case when the page is opened without a shortcut, since the effect below calls this
  // on every mount.
  if (!deviceId) return;
  // The status may be text: '1' becomes 1 and means on, '0' becomes 0 and means off. A missing
  // status becomes NaN and so also means off.
  const on = Boolean(Number(status));
  const answer = await callCloud('deviceUpdate', { id: deviceId, status: on ? 1 : 0 });
  if (answer.ok) Toast.show(`${deviceName ?? ''}已${on ? '打开' : '关闭'}`);
}

/** Every device of the house, by floor and kind. */
export default function Device() {
  const { colors } = useTheme();
  const isJuniorUser = useIsJuniorUser();
  const navigation = useNavigation();
  const params = useParams<'Device'>();
  // The param only sets the start; after that the button in the bar decides.
  const [numColumns, setNumColumns] = useState(params.numColumns ?? 1);
  const [filterVisible, setFilterVisible] = useState(false);
  const [place, setPlace] = useState<{ floor?: number }>({});
  const [floors, setFloors] = useState<FloorRecord[]>([house]);
  const { filters, specailFilters, filterSelected, setFilterSelected, refreshFilter, countAgain } =
    useCategoryFilter(place, { hidden: true });

  const { floor: currentFloor = 0 } = place;
  // Kinds ticked for one floor don't carry over to the next, so the ticks are cleared together
  // with the change of floor.
  const choose = (floor: number) => {
    setFilterVisible(false);
    setFilterSelected([]);
    setPlace({ floor });
  };
  const { reload: askFloors } = useAnswer(
    'deviceFloor',
    {},
    {
      // An undefined answer counts as no floors and leaves only the house. Anything else that
      // isn't a list, such as null, is ignored and the tabs stay as they are.
      onAnswer(found = []) {
        if (!Array.isArray(found)) return;
        setFloors([house, ...found]);
        // If the chosen floor no longer exists, the page returns to the whole house: on floor 3,
        // an answer with floors 1 and 2 leads to choose(0). Floor 0 needs no such check, as it is
        // always in the tabs.
        if (currentFloor && !found.some(({ floor }) => sameId(floor, currentFloor))) choose(0);
      },
    },
  );

  useEvent(NotificationKeys.kDeviceFloorNotification, () => {
    countAgain();
    askFloors();
  });
  // For shortcuts used while the page is already mounted; those that opened it come through
  // params.
  useEvent(NotificationKeys.kRNShortCutsNotification, (shortcut) => {
    if (isIOS && shortcut.type === 'excuteDevice') void runShortcut(shortcut);
  });
  // As an effect event this reads params without being a dependency, so the effect runs on mount
  // only. If it followed params, a later change of them could switch the device again.
  const runGivenShortcut = useEffectEvent(() => {
    const { shortCutsDeviceId: deviceId, shortCutsDeviceName: deviceName, shortCutsStatus: status } = params;
    void runShortcut({ deviceId, deviceName, status });
  });
  useEffect(() => runGivenShortcut(), []);

  const search = () => {
    // Closed before leaving, so that the filter isn't still open on the way back.
    setFilterVisible(false);
    navigation.navigate('SearchPage', { searchType: 'Device' });
  };
  const add = () => {
    setFilterVisible(false);
    void openAddMenu(navigation, isJuniorUser);
  };
  // An undefined color falls back to the default, which the filter button relies on while nothing
  // is ticked.
  const barButton = (icon: IconName, label: string, onPress: () => void, color = colors.themeText) => (
    <Touchable label={label} onPress={onPress} style={styles.button}>
      <Icon name={icon} size={22} color={color} />
    </Touchable>
  );
  return (
    <Page
      backTitle="全部设备"
      hiddenBorder
      buttonArrays={[
        { icon: 'search', label: '搜索', onPress: search },
        params.isJuniorUser
          ? { icon: 'history', label: '设备日志', onPress: () => openDeviceLog(navigation) }
          : { icon: 'add_circle', label: '添加', onPress: add },
      ]}
    >
      <View style={[styles.bar, { backgroundColor: colors.themeBg }]}>
        <View style={styles.floors}>
          <FloorTabs
            floors={floors}
            currentIndex={floors.findIndex(({ floor }) => sameId(floor, currentFloor))}
            onClick={choose}
          />
        </View>
        <View style={[styles.line, { backgroundColor: colors.split }]} />
        {numColumns === 1
          ? barButton('format_list_bulleted', '显示为方格', () => setNumColumns(2))
          : barButton('grid_view', '显示为列表', () => setNumColumns(1))}
        {filters.length > 0 &&
          barButton(
            'filter_alt',
            '筛选',
            () => setFilterVisible(!filterVisible),
            filterSelected.length ? colors.newTheme : undefined,
          )}
      </View>
      <View style={styles.list}>
        <Background isCovered={filterVisible}>
          <DeviceListView
            floor={currentFloor}
            columns={numColumns}
            naturalClassification={filterSelected}
            refreshFilter={refreshFilter}
          />
        </Background>
        {filterVisible && (
          <CategoryFilterModal
            filters={filters}
            specailFilters={specailFilters}
            filterSelected={filterSelected}
            specialClass="HIDDEN"
            confirmBtnClick={(selected) => {
              // Ticks reach the list only through this confirmation; dismissing the modal leaves
              // filterSelected as it was.
              setFilterVisible(false);
              setFilterSelected(selected);
            }}
            dissmissModal={() => setFilterVisible(false)}
          />
        )}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  bar: { height: 40, flexDirection: 'row', alignItems: 'center', paddingRight: 5 },
  list: { flex: 1 },
  floors: { flex: 1, height: '100%' },
  line: { width: 1, height: 16 },
  button: { width: 44, height: '100%', alignItems: 'center', justifyContent: 'center' },
});
