/*
 * Loads the favorite devices that match the chosen filter and shows them as cards in one or two
 * columns. Live updates and the cards work on the same `list`, so a change made by either is seen
 * by both. The filter itself belongs to the parent: this list only reads the codes and asks for a
 * reset.
 */
import { DeviceCard, deviceCardHeight, DeviceCardSkeleton } from '../../components/cards/DeviceCard';
import { useLiveDevices } from '../../components/cards/mergeDeviceStatus';
import { ListView } from '../../components/list/ListView';
import { useCloudList } from '../../components/list/useCloudList';
import { useNavigation } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import type { DeviceRecord } from '../../contract/device/device';
import { useIsJuniorUser } from '../../store/hooks';
import { useEvent } from '../../utils/eventBus';
import { NoFavourites, readFavourites, refreshHouse } from './favourites';

interface Props {
  numColumns: 1 | 2;
  /** The chosen filter codes. */
  naturalClassification: readonly string[];
  /** Clears the filter and counts its choices again. */
  refreshFilter: () => void;
}

export function FavoriteDeviceList({ numColumns, naturalClassification, refreshFilter }: Props) {
  const { navigate } = useNavigation();
  const isJuniorUser = useIsJuniorUser();
  // One string, so that equal choices compare as equal: `['3', '5']` becomes `'3,5'`. No choice
  // gives an empty string, which the request leaves out as undefined.
  const filter = naturalClassification.join(',');
  // Type 1 asks for devices; the lists beside this one use the same request with 2 for scenes and
  // 3 for automations.
  const list = useCloudList(
    'homeCustomerList',
    () => ({ type: 1, isSort: 1, showRobot: 1, naturalClassification: filter || undefined }),
    { idOf: ({ deviceId }) => deviceId, read: readFavourites<DeviceRecord> },
  );
  useLiveDevices(list);
  // With `'3,5'` chosen, the reset changes the request and that loads the list. With nothing
  // chosen the reset changes nothing here, so the list has to be reloaded by hand.
  useEvent(NotificationKeys.kDeviceStatusNotification, () => {
    refreshFilter();
    // Clearing a filter reloads the list already.
    if (!filter) list.reload();
  });
  return (
    <ListView
      list={list}
      columns={numColumns}
      // A row of one column grows when its slider opens.
      rowHeight={numColumns === 2 ? deviceCardHeight[2] : undefined}
      row={(device) => <DeviceCard device={device} store={list.store} columns={numColumns} />}
      skeleton={<DeviceCardSkeleton columns={numColumns} />}
      skeletons={6}
      empty={
        <NoFavourites
          picture="noDevice"
          text="设置收藏您的设备，这样就可以通过首页快捷操作啦"
          button="去设置"
          onPress={() => navigate('Device', { title: '全部设备', isJuniorUser })}
        />
      }
      onRefresh={refreshHouse}
    />
  );
}
