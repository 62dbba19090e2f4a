/*
 * Answers the app's requests about the rooms of a house and about which devices stand in them.
 * roomRecord builds the summary that both the list and the detail page send, out of the room's
 * devices, air and place. The order of house.rooms is the order of the list, so sorting changes
 * that array itself. Requests that change rooms or move devices call managed before they change
 * anything, and adding, re-placing or deleting a room pushes refresh_floor after the change. The
 * energy period is kept by account, apart from the house.
 */
import type { RoomApi, RoomMove, RoomRecord } from '../../../src/contract/house/room';
import type { Account } from '../../accounts/accounts';
import { checkedName, handlers, Refusal } from '../handler';
import { managed, roomOf } from '../../accounts/membership';
import { trustOf } from '../../pages/cameras';
import { part } from '../../world/part';
import { roomAir } from '../../world/measures/air';
import { presentAction } from '../../world/smart/editing';
import { energyOf } from '../../world/measures/energy';
import { areaText, find, floorsOf, type Device, type House, type Room } from '../../world/house';
import { filterDevices, pageOf } from '../../world/lists';
import { card, deviceRecord, picture, place, shareInfo } from '../../world/records';
import { nextId } from '../../world/ids';

/** The period that the account last chose for the energy use of rooms. */
const energyOfRooms = part((_account: Account) => ({ type: 0 }));

/**
 * A floor that is missing, 0 or not a number selects every room, because Number turns it into 0 or
 * NaN. "2" and 2 select the same rooms.
 */
const onFloor = (house: House, floor: unknown) =>
  house.rooms.filter((room) => !Number(floor) || room.floor === Number(floor));

/**
 * A missing value becomes NaN, which is not above 0, so a device that reports neither value counts
 * as nobody there.
 */
const isSomebodyAt = ({ online, state }: Device) =>
  online && (Number(state.human) > 0 || Number(state.Occupancy) > 0);

/** The one thing worth knowing of a room: its smoke alarm, or how warm it is. */
function wordAbout(house: House, room: Room, devices: Device[]) {
  // An offline alarm is passed over, and the room then shows its temperature instead of the
  // alarm's last state.
  const alarm = devices.find(({ type, online }) => type === 'zigbee-smoke-alarm' && online);
  if (alarm) return Number(alarm.state.Alarm) ? '烟雾报警' : '烟感正常';
  const { temperature } = roomAir(house, room);
  // Without a measured temperature there is no description at all; 22.5 is shown as "23℃".
  return temperature === undefined ? undefined : `${Math.round(Number(temperature))}℃`;
}

/**
 * Presence, description and both counts come from one list of devices, so they agree with each
 * other within a record.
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

/** Moves a room to the front of `others`, or one place up or down; the first can't go up, nor the last down. */
function move({ rooms }: House, room: Room, others: Room[], type: RoomMove) {
  // Positions are counted in `others`, the rooms of one floor, but the move happens in the house's
  // full list. With rooms A (1F), B (2F), C (1F), moving A down on floor 1 gives `to` 1, which is
  // C, at index 2 of the full list.
  const to = Number(type) === 1 ? 0 : others.indexOf(room) + (Number(type) === 2 ? -1 : 1);
  const neighbour = rooms.indexOf(others[to]);
  // Above the first or below the last there is no neighbour, so indexOf gives -1 and the order
  // stays.
  if (neighbour < 0) return;
  // The neighbour's index is taken before this removal. Going down, the neighbour then slips one
  // place forward, so inserting at its old index lands behind it: B, C, A in the example. Going
  // up, its index is unchanged and the room lands before it.
  rooms.splice(rooms.indexOf(room), 1);
  rooms.splice(neighbour, 0, room);
}

/**
 * An id is the position in this list plus one, so a new entry belongs at the end: one put in the
 * middle would shift the ids after it. Rooms store the file name, not the id, and two entries may
 * share a file, as 4 and 5 do.
 */
const pictures = [
  ['客厅', 'living'],
  ['餐厅', 'dining'],
  ['厨房', 'kitchen'],
  ['主卧', 'bedroom'],
  ['次卧', 'bedroom'],
  ['儿童房', 'children'],
  ['书房', 'study'],
  ['卫生间', 'bathroom'],
  ['阳台', 'balcony'],
  ['影音室', 'cinema'],
  ['衣帽间', 'cloakroom'],
  ['玄关', 'entrance'],
  ['楼梯间', 'stairs'],
  ['储藏室', 'cellar'],
  ['设备间', 'utility'],
  ['洗衣房', 'laundry'],
  ['花园', 'garden'],
  ['车库', 'garage'],
  ['健身房', 'gym'],
  ['会议室', 'office'],
].map(([name, file], index) => ({ id: index + 1, name, file }));

/** Storeys joined by ",", one as it is shown ("2F", "B1"), or the name of an area. */
function placesOf(text: string): Pick<Room, 'floor' | 'area'>[] {
  // "2F" becomes "2" and "B1" becomes "-1", so "1,2,-1" gives three storeys. Only -9 to 9 without
  // 0 pass as storeys; other text is an area on floor 0. Each storey carries an undefined area so
  // that assigning it to a room clears an earlier one.
  const floor = text.replace(/^([1-9])F$/, '$1').replace(/^B([1-9])$/, '-$1');
  return /^-?[1-9](,-?[1-9])*$/.test(floor)
    ? floor.split(',').map((storey) => ({ floor: Number(storey), area: undefined }))
    : [{ floor: 0, area: text }];
}

export const roomHandlers = handlers<RoomApi>({
  '/room/listFloorV2': { answer: ({ house }) => floorsOf(house.rooms) },
  '/room/list_v3': {
    answer({ body: { floor, page, isOrderByFloor }, house, origin }) {
      const rooms = onFloor(house, floor).map((room) => roomRecord(house, room, origin));
      // Ordered by floor, the page is as long as the whole list, so everything fits on the first;
      // the minimum of 1 keeps the page size above zero when there are no rooms.
      return pageOf(rooms, page, isOrderByFloor ? Math.max(rooms.length, 1) : 20);
    },
  },
  '/room/roomSort': {
    needs: ['floor', 'type', 'roomId'],
    // Arguments are evaluated from left to right, so managed runs before the room is looked up and
    // before anything moves.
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
      // The types 1 to 4 must stay in this order, since the results are unpacked by position into
      // day, week, month and year.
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
    // The choice is 0 until it is first set here, and roomDetail sends it back as energyType.
    // `void` drops the value of the assignment, so the answer is empty.
    answer: ({ body, account }) => void (energyOfRooms(account).type = Number(body.type)),
  },
  '/device/listSecondV2': {
    needs: ['deviceId', 'roomid'],
    answer: ({ body, house, account, origin }) =>
      filterDevices(house, { name: body.deviceName }).map((device) =>
        deviceRecord(house, device, origin, trustOf(account).key),
      ),
  },
  '/device/more': {
    needs: ['roomId', 'deviceId'],
    answer({ body, account, house }) {
      const room = roomOf(managed(house, account), body.roomId);
      // All devices are looked up before the first one moves, so a single unknown or locked id
      // refuses the whole request and leaves every device where it was.
      const devices = body.deviceId.split(',').map((id) => find(house.devices, id));
      if (devices.some((device) => !device || device.locked)) throw new Refusal('设备无法添加到房间');
      for (const device of devices) device!.room = room;
    },
  },
  '/room/addRoom': {
    needs: ['floor', 'name'],
    // Serves both adding and changing: with an id the room is changed, without one a room is made
    // for each place in `floor`.
    answer({ body: { id, imgId, floor, remark, ...body }, house, account }) {
      managed(house, account);
      const name = checkedName(body.name);
      // An unknown imgId leaves this undefined; a changed room then keeps its picture and a new
      // one gets "living".
      const file = find(pictures, imgId)?.file;
      const places = placesOf(String(floor));
      if (id !== undefined) {
        const room = roomOf(house, id);
        // Read before the assignment below, which changes this same object; afterwards there would
        // be nothing to compare with.
        const area = areaText(room);
        // A room has one place, so only the first of several storeys is used here.
        Object.assign(room, { name, remark, picture: file ?? room.picture }, places[0]);
        // Apps return to the first floor when told, so a new name alone doesn't tell them.
        if (areaText(room) !== area) house.cloud.push(house, { type: 'refresh_floor' });
        return undefined;
      }
      const rooms = places.map((where): Room => {
        return { id: nextId(house, 'room'), name, remark, picture: file ?? 'living', ...where };
      });
      house.rooms.push(...rooms);
      house.cloud.push(house, { type: 'refresh_floor' });
      // With floor "1,2" two rooms are made, but the answer describes the first. placesOf gives at
      // least one place, so it exists.
      return { id: rooms[0].id, ...place(rooms[0]) };
    },
  },
  '/room/delete': {
    needs: ['id'],
    answer({ body, house, account }) {
      managed(house, account);
      const room = roomOf(house, body.id);
      // Compares the objects themselves, so a device, automation or scene must hold the same room
      // object that roomOf returns.
      const isHere = (thing: { room?: Room }) => thing.room === room;
      // Both refusals come before the first change. Scenes don't hold up the deletion: they stay
      // and only lose their room.
      if (house.devices.some(isHere)) throw new Refusal('该房间下还有设备，请先将设备移至其他房间');
      if (house.automations.some(isHere)) throw new Refusal('该房间下还有智能，请先将其删除');
      house.scenes.filter(isHere).forEach((scene) => (scene.room = undefined));
      // Relies on the room being in this array, since an index of -1 would make splice take the
      // last room.
      house.rooms.splice(house.rooms.indexOf(room), 1);
      house.cloud.push(house, { type: 'refresh_floor' });
    },
  },
  '/content/getRoomPicture': {
    answer: ({ origin }) =>
      pictures.map(({ id, name, file }) => ({
        id,
        name,
        dayImg: picture(origin, `room/${file}`, 'day'),
        nightImg: picture(origin, `room/${file}`, 'night'),
      })),
  },
});
