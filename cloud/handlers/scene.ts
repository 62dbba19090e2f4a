/*
 * Offers devices and scenes to choose from, and puts chosen devices into an existing scene. What
 * can be chosen hangs on firstAction: the device list shows only devices for which it finds an
 * action, and chooseDevice refuses the rest and stores that same action for the others. Both
 * therefore have to keep using the one function, or the list would offer devices that are then
 * refused.
 */
import type { SceneApi } from '../../src/network/contract/scene';
import { handlers, Refusal } from '../handler';
import { areaText, find, type Device } from '../world/house';
import { kinds, type Attributes } from '../world/kinds';
import { filterDevices, filterScenes } from '../world/lists';
import { card, drawnAs, picture, place } from '../world/records';
import { hasPower } from '../world/settings';

/** What a scene does with a device until the person says otherwise; nothing with one that takes no commands. */
export function firstAction({ type, state }: Device): Attributes | undefined {
  const { motor, power = 'status', item } = kinds[type];
  // A motor comes first and is started with value 1 under its own command name, whatever its power
  // attribute is.
  if (motor) return { [motor.command]: 1 };
  // Three things must hold: the state contains the power attribute, the kind has an item, and that
  // item isn't a mere label. A state with status 0 then gives status 1, as status is the default
  // attribute.
  return power in state && item && item !== 'label' ? { [power]: 1 } : undefined;
}

export const sceneHandlers = handlers<SceneApi>({
  '/scene/siriList': {
    needs: ['type'],
    answer({ body: { type, floor, roomid }, house, origin }) {
      // Both kinds of answer need the same pair of icons, for the day and the night look.
      const pictures = (path: string) => ({
        dayIconOn: picture(origin, path, 'day'),
        nightIconOn: picture(origin, path, 'night'),
      });
      // Type 2 asks for devices, which must have a power switch; other types get scenes.
      if (Number(type) === 2) {
        return filterDevices(house, { floor, roomId: roomid })
          .filter(hasPower)
          .map((device) => {
            const { id, name, room } = device;
            return { id, name, ...place(room), ...pictures(drawnAs(device)) };
          });
      }
      // A scene may have no room, in which case the place fields are left out.
      return filterScenes(house, { floor, roomId: roomid }).map(({ id, name, room, picture: file }) => ({
        ...{ id, name, ...(room && place(room)) },
        ...pictures(`scene/${file}`),
      }));
    },
  },
  '/device/listV4': {
    answer({ body: { floor, roomid, deviceName }, house, origin }) {
      // The action itself serves as the test: devices for which it is undefined fall out.
      const devices = filterDevices(house, { floor, roomId: roomid, name: deviceName }).filter(firstAction);
      // Sorting works on the new array of rooms, so the devices keep their own order within each
      // area.
      const rooms = devices.map(({ room }) => room).sort((a, b) => a.floor - b.floor);
      // The Map leaves one entry for each area text and keeps the order of insertion, here by
      // floor. Rooms on floors 2, 1 and 1, the last two in the same area, give two groups, floor 1
      // first.
      return [...new Map(rooms.map((room) => [areaText(room), room.floor]))].map(([area, storey]) => ({
        floor: storey,
        floorText: area,
        devices: devices
          .filter(({ room }) => areaText(room) === area)
          .map((device) => ({
            deviceId: device.id,
            deviceName: device.name,
            dayImg: picture(origin, drawnAs(device), 'day'),
            nightImg: picture(origin, drawnAs(device), 'night'),
            floorText: area,
            roomName: device.room.name,
            type: kinds[device.type].motor ? 0 : 1,
            value: device.online ? card(device).status : 0,
          })),
      }));
    },
  },
  '/scene/chooseDevice': {
    needs: ['deviceIds', 'sceneId'],
    answer({ body, house }) {
      const scene = find(house.scenes, body.sceneId);
      if (!scene) throw new Refusal('场景不存在');
      // The ids come as one text with commas, such as "12,15".
      for (const id of body.deviceIds.split(',')) {
        const device = find(house.devices, id);
        // An unknown id and a device without an action both end up undefined here and get the same
        // refusal.
        const action = device && firstAction(device);
        if (!action) throw new Refusal('设备无法加入场景');
        // Each attribute is stored with its target and a delay, so status 1 becomes a target of 1
        // after 0, that is, at once.
        const set = Object.fromEntries(Object.entries(action).map(([name, to]) => [name, { to, after: 0 }]));
        scene.actions.push({ device: device.id, set });
      }
    },
  },
});
