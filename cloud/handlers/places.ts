/*
 * Lists the rooms of a house grouped by floor, in two shapes: one with all rooms and, on request,
 * a member's access to them, the other with just the rooms that hold something of the requested
 * type. Both read the house and build fresh answers without changing it.
 */
import type { FloorRooms, PlacesApi } from '../../src/contract/places';
import { handlers } from './handler';
import { hosted, houseOf, seenBy } from '../accounts/membership';
import { conditionsOf } from '../world/smart/conditions';
import { firstAction } from '../world/smart/editing';
import { floorsOf, type Room } from '../world/house';
import { picture, place } from '../world/records';
import { hasPower } from '../world/settings';
import { memberById } from './house/member';

export const placesHandlers = handlers<PlacesApi>({
  '/room/listV2': {
    needs: ['type'],
    answer({ body, cloud, house: current, account, origin }) {
      // A house named in the request is looked up for the account and passed through seenBy;
      // without a houseId the current house is used as it is.
      const house = body.houseId ? seenBy(account, houseOf(cloud, account, body.houseId)) : current;
      const member = body.accountId && memberById(hosted(house, account), body.accountId);
      // Without a member this gives a falsy value, and spreading that into the room adds no
      // fields.
      const grantOf = ({ id, picture: file }: Room) =>
        member && {
          member: member.rooms?.includes(id),
          dayImg: picture(origin, `room/${file}`, 'day'),
          nightImg: picture(origin, `room/${file}`, 'night'),
        };
      // A Map keeps the order of insertion, so the floors come out in ascending order only because
      // the rooms are sorted first. The sort works on a copy and leaves the order of the house's
      // own rooms alone.
      const floors = new Map<string, FloorRooms & Required<Pick<FloorRooms, 'listRoom'>>>();
      for (const room of house.rooms.toSorted((a, b) => a.floor - b.floor)) {
        const { floor, floorText } = place(room);
        const { listRoom } = floors.get(floorText) ?? { listRoom: [] };
        listRoom.push({ id: room.id, name: room.name, ...grantOf(room) });
        floors.set(floorText, { floor, floorText, listRoom });
      }
      return [...floors.values()];
    },
  },
  '/home/floorAndRoomV2': {
    needs: ['type'],
    answer({ body, house }) {
      const { scenes, devices } = house;
      // Types outside this table fall back to all devices. Type 3 asks for the rooms of scenes,
      // the other entries for those of devices that pass a test.
      const asked: Record<number, { room?: Room }[]> = {
        3: scenes,
        4: devices.filter(firstAction),
        6: devices.filter((device) => conditionsOf(device).length),
        7: devices.filter(hasPower),
        9: devices.filter(firstAction),
      };
      const things = asked[Number(body.type)] ?? devices;
      // Rooms are compared by identity, so a thing must point at the house's own room object.
      // Rooms without a matching thing drop out, and so do floors left without rooms.
      const rooms = house.rooms.filter((room) => things.some((thing) => thing.room === room));
      return [
        { floor: 0, floorText: '全部楼层', room: [] },
        ...floorsOf(rooms).map(({ floor, floorText }) => ({
          floor,
          floorText,
          room: [
            { roomId: 0, roomName: '全部房间' },
            ...rooms
              .filter((room) => room.floor === floor)
              .map(({ id, name }) => ({ roomId: id, roomName: name })),
          ],
        })),
      ];
    },
  },
});
