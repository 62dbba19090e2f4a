import { useEffect, useEffectEvent, useState, type ReactElement } from 'react';
import { ListView } from '../../components/list/ListView';
import { readPage, useCloudList, type List } from '../../components/list/useCloudList';
import { useRepeat } from '../../components/loading/useRepeat';
import { NotificationKeys } from '../../config/constants';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { RoomMove, RoomRecord } from '../../contract/house/room';
import { eventBus, useEvent } from '../../utils/eventBus';
import { sameId } from '../../utils/ids';
import { Spinner } from '../../utils/overlays';
import { RoomCard, roomCardHeight, RoomCardSkeleton } from './RoomCard';

/** So many seconds after the first change that is not shown yet. */
const PACE = 2;

/** Only the cloud knows what a device's news mean for its room. It is asked once for all that comes in quick succession. */
function useLiveRooms({ ids, renew }: List<RoomRecord>, isShown: boolean) {
  /** The first change that was not asked about. Each is another one, for it may follow before the last is forgotten. */
  const [change, setChange] = useState<object>();
  const note = () => setChange((first) => first ?? {});
  useEvent(NotificationKeys.kWebsocketDeviceNotification, note);
  useEvent(NotificationKeys.kDeviceStatusNotification, note);
  useRepeat(PACE, isShown && ids ? change : undefined, () => {
    setChange(undefined);
    void renew(true);
  });
}

interface Props {
  /** 0: the whole house. */
  currentFloor: number;
  numColumns: 1 | 2;
  isShown: boolean;
  /** The rooms are being put into another order. */
  isOrderEdit: boolean;
  onRefresh: () => void;
  empty: ReactElement;
}

export function RoomListView({ currentFloor, numColumns, isShown, isOrderEdit, onRefresh, empty }: Props) {
  /** The room that was moved last. */
  const [orderingId, setOrderingId] = useState<Id>();
  if (!isOrderEdit && orderingId !== undefined) setOrderingId(undefined);
  /** From the first sorting on all rooms come in one page. */
  const [isWhole, setWhole] = useState(isOrderEdit);
  if (isOrderEdit && !isWhole) setWhole(true);

  const floor = currentFloor || undefined;
  const list = useCloudList(
    'roomlistDetails',
    // Sorting begins with the list as it is.
    (page, again) =>
      again && isWhole ? { floor, isOrderByFloor: 1, page: 1 } : { floor, page: page > 1 ? page : undefined },
    {
      idOf: ({ id }: RoomRecord) => id,
      read: (result) => ({ ...readPage(result), ...(isWhole && { pages: 1 }) }),
    },
  );
  useEvent(NotificationKeys.kRoomInfoNotification, () => {
    // Whoever sorts waits for the answer.
    if (!isOrderEdit) list.reload();
  });
  useLiveRooms(list, isShown);

  const isLoaded = Boolean(list.ids);
  const loadAll = useEffectEvent(async () => {
    Spinner.show();
    await list.renew();
    Spinner.close();
  });
  useEffect(() => {
    if (isOrderEdit && isLoaded) void loadAll();
  }, [isOrderEdit, isLoaded]);

  const requestRoomSort = async (roomId: Id, type: RoomMove) => {
    Spinner.show();
    const answer = await callCloud('roomSort', { floor: currentFloor, type, roomId });
    if (answer.ok) {
      setOrderingId(roomId);
      eventBus.emit(NotificationKeys.kRoomInfoNotification);
      await list.renew();
    }
    Spinner.close();
  };

  const row = (room: RoomRecord) => <RoomCard room={room} columns={numColumns} />;
  const rowToSort = (room: RoomRecord) => (
    <RoomCard
      room={room}
      columns={numColumns}
      isMoved={sameId(room.id, orderingId)}
      move={(type) => void requestRoomSort(room.id, type)}
    />
  );
  return (
    <ListView
      list={list}
      columns={numColumns}
      rowHeight={roomCardHeight[numColumns]}
      row={isOrderEdit ? rowToSort : row}
      skeleton={<RoomCardSkeleton columns={numColumns} />}
      skeletons={8}
      empty={empty}
      onRefresh={onRefresh}
    />
  );
}
