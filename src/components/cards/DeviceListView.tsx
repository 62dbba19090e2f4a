import { NotificationKeys } from '../../config/constants';
import type { Id } from '../../contract/call';
import type { DeviceRecord } from '../../contract/device/device';
import { useIsJuniorUser } from '../../store/hooks';
import { eventBus, useEvent } from '../../utils/eventBus';
import { ListView } from '../list/ListView';
import type { RowStore } from '../list/rowStore';
import { readPage, useCloudList } from '../list/useCloudList';
import { ListNoContent } from '../loading/listStates';
import { NothingYet } from '../loading/NothingYet';
import { useNavigation } from '../../navigation/useNavigation';
import { DeviceCard, deviceCardHeight, DeviceCardSkeleton } from './DeviceCard';
import { useLiveDevices } from './mergeDeviceStatus';
import { SwipeRow } from './SwipeRow';

export interface DeviceFilters {
  typeId?: Id;
  roomId?: Id;
  deviceId?: Id;
  /** 0 is the whole house. */
  floor?: number;
  deviceName?: string;
  /** Category codes, from `DeviceCategoryFilter`. */
  naturalClassification?: readonly string[];
}

/** The devices of the current house that match `filters`. Changed filters restart the list. */
function useDeviceList({
  typeId,
  roomId,
  deviceId,
  floor,
  deviceName,
  naturalClassification = [],
}: DeviceFilters) {
  const body = {
    typeid: typeId,
    roomid: roomId,
    deviceId,
    floor: floor || undefined,
    deviceName: deviceName || undefined,
    naturalClassification: naturalClassification.join(',') || undefined,
  };
  const list = useCloudList(
    'deviceList',
    (page) => ({ ...body, page: page > 1 ? page : undefined, showRobot: 1 }),
    { idOf: ({ deviceId }) => deviceId, read: readPage<DeviceRecord> },
  );
  useLiveDevices(list);
  return list;
}

/** A device's row. A swipe shows the buttons for its timers and settings. */
function SwipedDevice({ device, store }: { device: DeviceRecord; store: RowStore<DeviceRecord> }) {
  const isJuniorUser = useIsJuniorUser();
  const { navigate } = useNavigation();
  const openTimers = () =>
    navigate('Setting_TimingList', { isJuniorUser, deviceData: { id: device.deviceId } });
  const openSettings = () => navigate('DeviceSetting', { deviceData: device, isFromManager: true });
  return (
    <SwipeRow
      actions={[
        { text: '定时', icon: 'schedule', onPress: openTimers },
        { text: '设置', icon: 'settings', onPress: openSettings },
      ]}
    >
      <DeviceCard device={device} store={store} collectClick={announceStar} />
    </SwipeRow>
  );
}

/** Reloads the favorites. Lists of devices show the new star already. */
const announceStar = () =>
  eventBus.emit(NotificationKeys.kDeviceStatusNotification, { isCollectChanged: true });

interface Props extends DeviceFilters {
  columns?: 1 | 2;
  isSearchList?: boolean;
  /** Reloads the categories in the filter after the house's devices changed. */
  refreshFilter?: () => void;
  /** Runs when the list is pulled down, to reload what is around it, too. */
  onRefresh?: () => void;
}

export function DeviceListView({ columns = 1, isSearchList, refreshFilter, onRefresh, ...filters }: Props) {
  const list = useDeviceList(filters);
  useEvent(NotificationKeys.kDeviceStatusNotification, (change) => {
    if (change?.isCollectChanged) return;
    refreshFilter?.();
    // `refreshFilter` clears the filter, and that restarts the list by itself.
    if (!refreshFilter || !filters.naturalClassification?.length) list.reload();
  });
  return (
    <ListView
      list={list}
      columns={columns}
      // Rows have no fixed height, because one grows when its slider opens.
      rowHeight={columns === 2 ? deviceCardHeight[2] : undefined}
      row={(device) =>
        columns === 2 ? (
          <DeviceCard device={device} store={list.store} columns={2} collectClick={announceStar} />
        ) : (
          <SwipedDevice device={device} store={list.store} />
        )
      }
      skeleton={<DeviceCardSkeleton columns={columns} />}
      onRefresh={onRefresh}
      empty={isSearchList ? <ListNoContent text="暂无搜索结果" /> : <NoDevices roomId={filters.roomId} />}
    />
  );
}

function NoDevices({ roomId }: { roomId?: Id }) {
  const { navigate } = useNavigation();
  return (
    <NothingYet
      picture="noDevice"
      text="暂无设备哦，快来添加设备体验吧"
      none="暂无设备"
      button="添加设备"
      onPress={() => (roomId ? navigate('RoomSelectDevice', { roomId }) : navigate('AddDeviceQRCode'))}
    />
  );
}
