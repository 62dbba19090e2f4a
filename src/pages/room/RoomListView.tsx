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

/** Seconds from the first change that is not shown yet until the rooms are loaded again. */
const PACE = 2;

/** Only the cloud can sum up a room's devices, so after their news it is asked again, once for several together. */
function useLiveRooms({ ids, renew }: List<RoomRecord>, isShown: boolean) {
  /** The first change since the last request. A new object each time, which starts `useRepeat` anew. */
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
  /** Once sorting has begun, all rooms load as one page. */
  const [isWhole, setWhole] = useState(isOrderEdit);
  if (isOrderEdit && !isWhole) setWhole(true);

  const floor = currentFloor || undefined;
  const list = useCloudList(
    'roomlistDetails',
    // Sorting begins with the rooms that are shown, and only a reload asks for all of them.
    (page, again) =>
      again && isWhole ? { floor, isOrderByFloor: 1, page: 1 } : { floor, page: page > 1 ? page : undefined },
    {
      idOf: ({ id }: RoomRecord) => id,
      read: (result) => ({ ...readPage(result), ...(isWhole && { pages: 1 }) }),
    },
  );
  useEvent(NotificationKeys.kRoomInfoNotification, () => {
    // While rooms are sorted, each move loads the list again itself.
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
