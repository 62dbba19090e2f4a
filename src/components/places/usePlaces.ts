import { useState } from 'react';
import type { Id } from '../../contract/call';
import type { FloorChoice, RoomChoice } from '../../contract/places';
import { sameId } from '../../utils/ids';
import { numberOf } from '../../utils/json';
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

/**
 * By what name and in what part of the house a list looks; `PlaceBar` lets the person choose. `type` says of what
 * the floors and rooms are, as in `floorAndRoomList`.
 *
 *     const places = usePlaces(4, {});
 *     const list = useCloudList(key, () => ({ deviceName: places.name, floor: places.floor }), …);
 *     return <PlaceBar places={places}><ListView list={list} … /></PlaceBar>;
 */
export function usePlaces(type: number, { floor: startFloor = 0, floorText = ALL, roomId, roomName }: Start) {
  const { status, result, reload } = useAnswer('floorAndRoomList', { type });
  const floors = Array.isArray(result) ? result : [];
  const [floor, setFloor] = useState<FloorChoice>({
    floor: startFloor,
    floorText: Number(startFloor) ? floorText : ALL,
  });
  const [room, setRoom] = useState(roomId && roomName ? { roomId, roomName } : allRooms);
  const [name, search] = useState('');
  const rooms = floors.find((each) => sameId(each.floor, floor.floor))?.room ?? [];
  return {
    /** What to ask for: nothing where everything will do. */
    name: name || undefined,
    floor: numberOf(floor.floor) || undefined,
    roomId: Number(room.roomId) === 0 ? undefined : room.roomId,

    ...{ status, reload, search },
    choices: { floors, rooms, floor, room },
    chooseFloor(next: FloorChoice) {
      setFloor(next);
      setRoom(allRooms);
    },
    chooseRoom: setRoom,
  };
}

export type Places = ReturnType<typeof usePlaces>;
