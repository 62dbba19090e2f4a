/*
 * Shows the devices of a house behind a floor bar and a filter by kind, and switches a device when
 * a home-screen shortcut asks for it. The chosen floor in `place` feeds the filter and the list,
 * and the filter's selection feeds the list too. Floors come from the cloud and are asked for
 * again on notifications or when the list refreshes. A shortcut arrives either in the route's
 * parameters, read once on mounting, or as an event while the screen is already there.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { DeviceListView } from '../../../components/cards/DeviceListView';
import { FilterArea } from '../../../components/cards/FilterArea';
import { useCategoryFilter } from '../../../components/cards/useCategoryFilter';
import { wholeHouse } from '../../../components/page/FloorTabs';
import { Page } from '../../../components/page/Page';
import { columnsButton, FloorBar } from '../../../components/page/PageTabs';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { NotificationKeys } from '../../../config/constants';
import { isIOS } from '../../../native/platform';
import { callCloud } from '../../../network/callCloud';
import type { FloorRecord } from '../../../contract/places';
import { useIsJuniorUser } from '../../../store/hooks';
import { useEvent, type ShortcutEvent } from '../../../utils/eventBus';
import { sameId } from '../../../utils/ids';
import { Toast } from '../../../utils/overlays';
import { openAddMenu, openDeviceLog } from './addMenu';

/**
 * Ends at once without a device id, which is what happens when the screen was opened in the
 * ordinary way.
 */
async function runShortcut({
  deviceId,
  deviceName,
  status,
}: Pick<ShortcutEvent, 'deviceId' | 'deviceName' | 'status'>) {
  if (!deviceId) return;
  // The status may be a number or a text, and `Boolean('0')` would be true, so it becomes a number
  // first: '0' gives 0 and switches off, '1' switches on. An undefined status becomes NaN and
  // counts as off.
  const on = Boolean(Number(status));
  const answer = await callCloud('deviceUpdate', { id: deviceId, status: on ? 1 : 0 });
  if (answer.ok) Toast.show(`${deviceName ?? ''}已${on ? '打开' : '关闭'}`);
}

/** Every device of the house, by floor and kind. */
export default function Device() {
  const isJuniorUser = useIsJuniorUser();
  const navigation = useNavigation();
  const params = useParams<'Device'>();
  const [numColumns, setNumColumns] = useState(params.numColumns ?? 1);
  const [place, setPlace] = useState<{ floor?: number }>({});
  const [floors, setFloors] = useState<FloorRecord[]>([wholeHouse]);
  const filter = useCategoryFilter(place, { hidden: true });

  const { floor: currentFloor = 0 } = place;
  // A change of floor drops the chosen kinds, so the list never combines the new floor with a
  // choice made on the old one.
  const choose = (floor: number) => {
    filter.choose([]);
    setPlace({ floor });
  };
  const { reload: askFloors } = useAnswer(
    'deviceFloor',
    {},
    {
      onAnswer(found = []) {
        // The whole house stays in front, so the bar has a tab even when the cloud knows no
        // floors.
        setFloors([wholeHouse, ...found]);
        // With floor 2 chosen and an answer that holds just -1, the screen falls back to 0, the
        // whole house. If floor 2 is still there, perhaps renamed, neither the floor nor the
        // filter is touched.
        if (currentFloor && !found.some(({ floor }) => sameId(floor, currentFloor))) choose(0);
      },
    },
  );

  const askAround = () => {
    filter.countAgain();
    askFloors();
  };
  useEvent(NotificationKeys.kDeviceFloorNotification, askAround);
  // Changed rooms reload the floors alone; the filter's choice survives unless the chosen floor
  // has gone.
  useEvent(NotificationKeys.kRoomFloorChangeNotification, askFloors);
  useEvent(NotificationKeys.kRNShortCutsNotification, (shortcut) => {
    if (isIOS && shortcut.type === 'excuteDevice') void runShortcut(shortcut);
  });
  // As an effect event it reads the parameters without being a dependency, so later renders do not
  // switch the device again.
  const runGivenShortcut = useEffectEvent(() => {
    const { shortCutsDeviceId: deviceId, shortCutsDeviceName: deviceName, shortCutsStatus: status } = params;
    void runShortcut({ deviceId, deviceName, status });
  });
  useEffect(() => runGivenShortcut(), []);

  const search = () => {
    filter.close();
    navigation.navigate('SearchPage', { searchType: 'Device' });
  };
  const add = () => {
    filter.close();
    void openAddMenu(navigation, isJuniorUser);
  };
  // A junior user gets the log button directly when the route says so too. Otherwise the add
  // button stands there, and its menu offers a junior user just the log.
  return (
    <Page
      backTitle="全部设备"
      hiddenBorder
      buttonArrays={[
        { icon: 'search', label: '搜索', onPress: search },
        isJuniorUser && params.isJuniorUser
          ? { icon: 'history', label: '设备日志', onPress: () => openDeviceLog(navigation) }
          : { icon: 'add_circle', label: '添加', onPress: add },
      ]}
    >
      <FloorBar
        floors={floors}
        currentIndex={floors.findIndex(({ floor }) => sameId(floor, currentFloor))}
        onClick={choose}
        buttons={[columnsButton(numColumns, setNumColumns), filter.button]}
      />
      <FilterArea filter={filter}>
        <DeviceListView
          floor={currentFloor}
          columns={numColumns}
          naturalClassification={filter.filterSelected}
          refreshFilter={filter.refreshFilter}
          onRefresh={askAround}
        />
      </FilterArea>
    </Page>
  );
}
