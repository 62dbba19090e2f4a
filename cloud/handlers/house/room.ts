import type { RoomApi } from '../../../src/contract/house/room';
import { handlers, Refusal } from '../handler';
import { managed } from '../../accounts/membership';
import { nextId } from '../../world/demo/furnish';
import { areaText, find, type Room } from '../../world/house';
import { picture, place } from '../../world/records';
import { roomOf } from './rooms';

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
  const floor = text.replace(/^([1-9])F$/, '$1').replace(/^B([1-9])$/, '-$1');
  return /^-?[1-9](,-?[1-9])*$/.test(floor)
    ? floor.split(',').map((storey) => ({ floor: Number(storey), area: undefined }))
    : [{ floor: 0, area: text }];
}

export const roomHandlers = handlers<RoomApi>({
  '/room/addRoom': {
    needs: ['floor', 'name'],
    answer({ body: { id, imgId, floor, remark, name }, house, account }) {
      managed(house, account);
      const file = find(pictures, imgId)?.file;
      const places = placesOf(String(floor));
      if (id !== undefined) {
        const room = roomOf(house, id);
        const area = areaText(room);
        Object.assign(room, { name, remark, picture: file ?? room.picture }, places[0]);
        // Nobody loses their place for a new name.
        if (areaText(room) !== area) house.cloud.push(house, { type: 'refresh_floor' });
        return undefined;
      }
      const rooms = places.map((where): Room => {
        return { id: nextId(house, 'rooms'), name, remark, picture: file ?? 'living', ...where };
      });
      house.rooms.push(...rooms);
      house.cloud.push(house, { type: 'refresh_floor' });
      return { id: rooms[0].id, ...place(rooms[0]) };
    },
  },
  '/room/delete': {
    needs: ['id'],
    answer({ body, house, account }) {
      managed(house, account);
      const room = roomOf(house, body.id);
      const isHere = (thing: { room?: Room }) => thing.room === room;
      if (house.devices.some(isHere)) throw new Refusal('该房间下还有设备，请先将设备移至其他房间');
      if (house.automations.some(isHere)) throw new Refusal('该房间下还有智能，请先将其删除');
      house.scenes.filter(isHere).forEach((scene) => (scene.room = undefined));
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
