import { useState } from 'react';
import type { Id } from '../../contract/call';
import type { FloorChoice, RoomChoice } from '../../contract/places';
import { sameId } from '../../utils/ids';
import { numberOf } from '../../utils/json';
import { CustomPicker } from '../../utils/overlays';
import { useAnswer } from '../loading/useAnswer';

/** Where to look first. */
export interface Start {
  floor?: number;
  floorText?: string;
  roomId?: Id;
  roomName?: string;
}

const ALL = '全部楼层';
const allRooms: RoomChoice = { roomId: 0, roomName: '全部房间' };

/** By what a list is narrowed. */
export interface PlaceFilter {
  label: '楼层' | '房间';
  /** What is chosen. */
  shown: string;
  /** What unfolds below the bar, or else `open` asks in its own way. */
  choices?: { name: string; isChosen: boolean; choose: () => void }[];
  open?: () => void;
}

/**
 * By what name and in what part of the house a list looks; `PlaceBar` lets the person choose. `type` says of what
 * the floors and rooms are, as in `floorAndRoomList`.
 *
 *     const places = usePlaces(4, {});
 *     const list = useCloudList(key, () => ({ deviceName: places.name, floor: places.floor }), …);
 *     return <PlaceBar places={places}><ListView list={list} … /></PlaceBar>;
 */
export function usePlaces(type: number, { floor: startFloor = 0, floorText = ALL, roomId, roomName }: Start) {
  const { status, reason, result: floors = [], reload } = useAnswer('floorAndRoomList', { type });
  const [floor, setFloor] = useState<FloorChoice>({
    floor: startFloor,
    floorText: Number(startFloor) ? floorText : ALL,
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
      shown: floor.floorText,
      choices: floors.map((each) => ({
        name: each.floorText,
        isChosen: sameId(each.floor, floor.floor),
        choose: () => chooseFloor(each),
      })),
    },
    {
      label: '房间',
      shown: room.roomName,
      choices: rooms.map((each) => ({
        name: each.roomName,
        isChosen: sameId(each.roomId, room.roomId),
        choose: () => setRoom(each),
      })),
    },
  ];
  return {
    /** What to ask for: nothing where everything will do. */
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
    /** For things of another kind. */
    startOver: () => chooseFloor({ floor: 0, floorText: '全部房屋' }),
  };
}

export type Places = Omit<ReturnType<typeof usePlaces>, 'choices' | 'chooseFloor' | 'chooseRoom'>;

/** The same for lists that the cloud narrows by a room alone, and not by a floor. */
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
    // They are looked for in the same room.
    startOver() {},
  };
}
