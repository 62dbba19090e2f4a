import { useState } from 'react';
import type { Id } from '../../contract/call';
import type { FloorChoice, RoomChoice } from '../../contract/places';
import { sameId } from '../../utils/ids';
import { numberOf } from '../../utils/json';
import { CustomPicker } from '../../utils/overlays';
import { useAnswer } from '../loading/useAnswer';

/** The place at which the search starts. */
export interface Start {
  floor?: number;
  floorText?: string;
  roomId?: Id;
  roomName?: string;
}

const ALL = '全部楼层';
const allRooms: RoomChoice = { roomId: 0, roomName: '全部房间' };

/** A filter button of the bar. */
export interface PlaceFilter {
  label: '楼层' | '房间';
  /** The current choice. */
  shown: string;
  /** Choices that unfold below the bar. Without them, `open` asks in another way. */
  choices?: { name: string; isChosen: boolean; choose: () => void }[];
  open?: () => void;
}

/**
 * The name, floor and room by which a list is filtered; `PlaceBar` lets the person choose them. `type` determines which
 * floors and rooms are offered, as in `floorAndRoomList`.
 *
 *     const places = usePlaces(4, {});
 *     const list = useCloudList(key, () => ({ deviceName: places.name, floor: places.floor }), …);
 *     return <PlaceBar places={places}><ListView list={list} … /></PlaceBar>;
 */
export function usePlaces(type: number, { floor: startFloor = 0, floorText, roomId, roomName }: Start) {
  const { status, reason, result: floors = [], reload } = useAnswer('floorAndRoomList', { type });
  const [floor, setFloor] = useState<FloorChoice>({
    floor: startFloor,
    floorText: (Number(startFloor) && floorText) || ALL,
  });
  const [room, setRoom] = useState(roomId && roomName ? { roomId, roomName } : allRooms);
  const [name, search] = useState('');
  const rooms = floors.find((each) => sameId(each.floor, floor.floor))?.room ?? [];
  const chooseFloor = (next: FloorChoice) => {
    setFloor(next);
    setRoom(allRooms);
  };
  const filters: PlaceFilter[] = [
    {
      label: '楼层',
      // The cloud may leave out the name of a floor or a room.
      shown: floor.floorText || '楼层',
      choices: floors.map((each) => ({
        name: each.floorText,
        isChosen: sameId(each.floor, floor.floor),
        choose: () => chooseFloor(each),
      })),
    },
    {
      label: '房间',
      shown: room.roomName || allRooms.roomName,
      choices: rooms.map((each) => ({
        name: each.roomName,
        isChosen: sameId(each.roomId, room.roomId),
        choose: () => setRoom(each),
      })),
    },
  ];
  return {
    /** The filters for a request. Undefined means all. */
    name: name || undefined,
    floor: numberOf(floor.floor) || undefined,
    roomId: Number(room.roomId) === 0 ? undefined : room.roomId,

    status,
    reason,
    reload,
    search,
    choices: { floors, rooms, floor, room },
    chooseFloor,
    chooseRoom: setRoom,
    filters,
    /** Resets the filters for another kind of things. */
    startOver: () => chooseFloor({ floor: 0, floorText: '全部房屋' }),
  };
}

export type Places = Omit<ReturnType<typeof usePlaces>, 'choices' | 'chooseFloor' | 'chooseRoom'>;

/** Like `usePlaces`, for lists that the cloud filters only by room. */
export function useRooms(start: Start = {}): Places {
  const { status, reason, result, reload } = useAnswer('roomList', { type: 2 });
  const [room, setRoom] = useState<{ roomId?: Id; roomName: string; floorText?: string }>({
    roomId: start.roomId,
    floorText: start.floorText,
    roomName: start.roomName ?? allRooms.roomName,
  });
  const [name, search] = useState('');

  const pickRoom = async () => {
    if (status === 'failed') reload();
    const all = { floorText: ALL, listRoom: [{ id: allRooms.roomId, name: allRooms.roomName }] };
    const tree = [all, ...(result ?? [])].map(({ floorText = '', listRoom = [] }) => ({
      text: floorText,
      value: floorText,
      next: listRoom.map(({ id, name }) => ({ text: name, value: id })),
    }));
    const choice = await CustomPicker.open({
      title: '房间筛选',
      columns: { tree: tree.filter(({ next }) => next.length) },
      selected: [room.floorText, room.roomId],
    });
    if (!choice) return;
    const [floorText, roomId] = choice.values;
    const floor = tree.find(({ value }) => value === floorText);
    const roomName = floor?.next.find(({ value }) => value === roomId)?.text ?? '';
    setRoom({ roomId, roomName, floorText: String(floorText) });
  };
  return {
    name: name || undefined,
    floor: undefined,
    roomId: room.roomId,
    status,
    reason,
    reload,
    search,
    filters: [{ label: '房间', shown: room.roomName, open: () => void pickRoom() }],
    // Other kinds of things are searched for in the same room.
    startOver() {},
  };
}
