/*
 * Answers requests to list, sort and show rooms and to move devices into them. Handlers find the
 * room through roomOf, which refuses unknown ids, and roomRecord turns it into the summary used by
 * both list and detail. Sorting and moving devices pass through managed first and then change the
 * house's own arrays and objects in place. The energy period is the one thing stored by account.
 */
import type { RoomMove, RoomRecord, RoomsApi } from '../../../src/contract/house/rooms';
import type { Account } from '../../accounts/accounts';
import { handlers, Refusal } from '../handler';
import { managed } from '../../accounts/membership';
import { part } from '../../world/part';
import { roomAir } from '../../world/measures/air';
import { presentAction } from '../../world/smart/editing';
import { energyOf } from '../../world/measures/energy';
import { find, floorsOf, type Device, type House, type Room } from '../../world/house';
import { filterDevices, pageOf } from '../../world/lists';
import { card, deviceRecord, picture, place, shareInfo } from '../../world/records';

/** The period of energy that somebody looked at last. */
const energyOfRooms = part((_account: Account) => ({ type: 0 }));

/**
 * Callers can use the result without a check, since an unknown id ends the request with a refusal.
 */
export function roomOf(house: House, id: unknown) {
  const room = find(house.rooms, id);
  if (!room) throw new Refusal('房间不存在');
  return room;
}

/**
 * Number makes a missing or worded floor NaN and null 0; each of these means no filter, so all
 * rooms come back.
 */
const onFloor = (house: House, floor: unknown) =>
  house.rooms.filter((room) => !Number(floor) || room.floor === Number(floor));

/**
 * Either value is enough, but the device must be online: what an offline sensor last saw doesn't
 * count.
 */
const isSomebodyAt = ({ online, state }: Device) =>
  online && (Number(state.human) > 0 || Number(state.Occupancy) > 0);

/** The one thing worth knowing of a room: its smoke alarm, or how warm it is. */
function wordAbout(house: House, room: Room, devices: Device[]) {
  // The first online alarm decides the text, and the temperature is read only if there is none.
  const alarm = devices.find(({ type, online }) => type === 'zigbee-smoke-alarm' && online);
  if (alarm) return Number(alarm.state.Alarm) ? '烟雾报警' : '烟感正常';
  const { temperature } = roomAir(house, room);
  // Left undefined when the air has no temperature; 21.4 is shown as "21℃".
  return temperature === undefined ? undefined : `${Math.round(Number(temperature))}℃`;
}

/**
 * One list of devices feeds every count here. deviceCount includes offline devices, while
 * runDeviceCount takes only online ones whose card has status 1.
 */
function roomRecord(house: House, room: Room, origin: string): RoomRecord {
  const devices = filterDevices(house, { roomId: room.id });
  const { floor, floorText } = place(room);
  return {
    id: room.id,
    name: room.name,
    remark: room.remark,
    floor,
    floorText,
    dayImg: picture(origin, `room/${room.picture}`, 'day'),
    nightImg: picture(origin, `room/${room.picture}`, 'night'),
    isHuman: devices.some(isSomebodyAt) ? 1 : 0,
    roomDesc: wordAbout(house, room, devices),
    runDeviceCount: devices.filter((device) => device.online && card(device).status === 1).length,
    deviceCount: devices.length,
  };
}

/** One place up or down among `others`, or before all of them; who stands at the end stays there. */
function move({ rooms }: House, room: Room, others: Room[], type: RoomMove) {
  // Type 1 aims at the first of `others`, 2 at the one before the room, and other types at the one
  // after it.
  const to = Number(type) === 1 ? 0 : others.indexOf(room) + (Number(type) === 2 ? -1 : 1);
  // Translates the place on the floor into one in the full list, where rooms of other floors may
  // stand between.
  const neighbour = rooms.indexOf(others[to]);
  // Past either end others[to] is undefined and isn't found, so nothing moves.
  if (neighbour < 0) return;
  // The index found above stays in use after this removal. Moving A down in A, B, C gives 1;
  // without A the list is B, C, and inserting at 1 makes B, A, C.
  rooms.splice(rooms.indexOf(room), 1);
  rooms.splice(neighbour, 0, room);
}

export const roomsHandlers = handlers<RoomsApi>({
  '/room/listFloorV2': { answer: ({ house }) => floorsOf(house.rooms) },
  '/room/list_v3': {
    answer({ body: { floor, page, isOrderByFloor }, house, origin }) {
      const rooms = onFloor(house, floor).map((room) => roomRecord(house, room, origin));
      // Ordering by floor puts all rooms on one page, and an empty list still gets a page size of
      // 1; otherwise a page has 20.
      return pageOf(rooms, page, isOrderByFloor ? Math.max(rooms.length, 1) : 20);
    },
  },
  '/room/roomSort': {
    needs: ['floor', 'type', 'roomId'],
    answer({ body: { floor, type, roomId }, account, house }) {
      move(managed(house, account), roomOf(house, roomId), onFloor(house, floor), type);
    },
  },
  '/room/roomDetail': {
    needs: ['id'],
    answer({ body, account, house, origin }) {
      const room = roomOf(house, body.id);
      const record = roomRecord(house, room, origin);
      const devices = filterDevices(house, { roomId: room.id });
      // Unpacked by position, so the order of the types must match the four names.
      const [day, week, month, year] = ([1, 2, 3, 4] as const).map((type) =>
        energyOf(house, devices, { type }),
      );
      return {
        ...record,
        status: JSON.stringify(roomAir(house, room)),
        energyType: energyOfRooms(account).type,
        daytotalEnergy: day,
        weektotalEnergy: week,
        monthtotalEnergy: month,
        yeartotalEnergy: year,
        executeDeviceCount: devices.filter(presentAction).length,
        shareInfo: shareInfo(house, room.name, record.dayImg),
      };
    },
  },
  '/room/energyType': {
    needs: ['type'],
    // Stored for the account, so two members of a house can each have their own choice. `void`
    // keeps the answer empty.
    answer: ({ body, account }) => void (energyOfRooms(account).type = Number(body.type)),
  },
  '/device/listSecondV2': {
    needs: ['deviceId', 'roomid'],
    answer: ({ body, house, origin }) =>
      filterDevices(house, { name: body.deviceName }).map((device) => deviceRecord(house, device, origin)),
  },
  '/device/more': {
    needs: ['roomId', 'deviceId'],
    answer({ body, account, house }) {
      const room = roomOf(managed(house, account), body.roomId);
      const devices = body.deviceId.split(',').map((id) => find(house.devices, id));
      // Tested for the whole list before the loop starts, so either all the devices move or none.
      // This also makes the `!` below hold, which the compiler can't tell from `some`.
      if (devices.some((device) => !device || device.locked)) throw new Refusal('设备无法添加到房间');
      for (const device of devices) device!.room = room;
    },
  },
});
