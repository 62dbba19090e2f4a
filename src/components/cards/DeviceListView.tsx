import { View } from 'react-native';
import { NotificationKeys } from '../../config/constants';
import { ImagesDark, ImagesLight } from '../../config/images';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../network/contract/call';
import type { DeviceRecord } from '../../network/contract/device';
import { useIsJuniorUser, useTheme } from '../../store/hooks';
import { eventBus, useEvent } from '../../utils/eventBus';
import { Button } from '../Button';
import { ListView } from '../list/ListView';
import type { RowStore } from '../list/rowStore';
import { useList } from '../list/useList';
import { ListNoContent } from '../listStates';
import { Text } from '../Text';
import { useNavigation } from '../useNavigation';
import { DeviceCard, deviceCardHeight, DeviceCardSkeleton } from './DeviceCard';
import { useLiveDevices } from './mergeDeviceStatus';
import { SwipeRow } from './SwipeRow';

export interface DeviceFilters {
  typeId?: Id;
  roomId?: Id;
  deviceId?: Id;
  /** 0: the whole house. */
  floor?: number;
  deviceName?: string;
  /** Codes of `DeviceCategoryFilter`. */
  naturalClassification?: readonly string[];
}

/** The devices of the current house, narrowed by `filters`: other filters start the list anew. */
export function useDeviceList({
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
  const list = useList<DeviceRecord>({
    idOf: (device) => device.deviceId,
    filter: JSON.stringify(body),
    load: async (page, controller) => {
      const asked = { ...body, page: page > 1 ? page : undefined, showRobot: 1 } as const;
      const answer = await callCloud('deviceList', asked, { controller });
      if (!answer.ok) return answer;
      const { list: rows = [], totalPageNum, curPage } = answer.result ?? {};
      return { ...answer, result: { rows, page: curPage, pages: totalPageNum } };
    },
  });
  useLiveDevices(list);
  return list;
}

/** A row with its timers and its settings. */
function SwipedDevice({ store, id }: { store: RowStore<DeviceRecord>; id: string }) {
  const isJuniorUser = useIsJuniorUser();
  const { navigate } = useNavigation();
  const openTimers = () => {
    navigate('Setting_TimingList', { isJuniorUser, deviceData: { id: store.get(id)?.deviceId } });
  };
  const openSettings = () => navigate('DeviceSetting', { deviceData: store.get(id), isFromManager: true });
  return (
    <SwipeRow
      actions={[
        { text: '定时', icon: 'schedule', onPress: openTimers },
        { text: '设置', icon: 'settings', onPress: openSettings },
      ]}
    >
      <DeviceCard store={store} id={id} collectClick={announceStar} />
    </SwipeRow>
  );
}

/** The favourites load again; the lists that show the device know it already. */
const announceStar = () =>
  eventBus.emit(NotificationKeys.kDeviceStatusNotification, { isCollectChanged: true });

interface Props extends DeviceFilters {
  columns?: 1 | 2;
  isSearchList?: boolean;
  /** After the house's devices changed, for the categories that the list is narrowed by. */
  refreshFilter?: () => void;
}

export function DeviceListView({ columns = 1, isSearchList, refreshFilter, ...filters }: Props) {
  const list = useDeviceList(filters);
  useEvent(NotificationKeys.kDeviceStatusNotification, (change) => {
    if (change?.isCollectChanged) return;
    refreshFilter?.();
    // A filter that has just been cleared starts the list anew by itself.
    if (!refreshFilter || !filters.naturalClassification?.length) list.reload();
  });
  return (
    <ListView
      list={list}
      columns={columns}
      // A row grows by its slider.
      rowHeight={columns === 2 ? deviceCardHeight[2] : undefined}
      row={(id) =>
        columns === 2 ? (
          <DeviceCard store={list.store} id={id} columns={2} collectClick={announceStar} />
        ) : (
          <SwipedDevice store={list.store} id={id} />
        )
      }
      skeleton={<DeviceCardSkeleton columns={columns} />}
      empty={isSearchList ? <ListNoContent text="暂无搜索结果" /> : <NoDevices roomId={filters.roomId} />}
    />
  );
}

function NoDevices({ roomId }: { roomId?: Id }) {
  const { isDark, colors } = useTheme();
  const isJuniorUser = useIsJuniorUser();
  const { navigate } = useNavigation();
  const add = () => (roomId ? navigate('RoomSelectDevice', { roomId }) : navigate('AddDeviceQRCode'));
  return (
    <ListNoContent img={(isDark ? ImagesDark : ImagesLight).noDevice} text="暂无设备哦，快来添加设备体验吧">
      <View style={{ marginTop: 20 }}>
        {isJuniorUser ? (
          <Text kind="extra" color={colors.themeTextLight}>
            暂无设备
          </Text>
        ) : (
          <Button text="添加设备" onPress={add} />
        )}
      </View>
    </ListNoContent>
  );
}
