/*
 * Answers the requests about recommended scenes: it lists them, matches one against the house's
 * own devices, and stores a scene made from chosen devices. The requests that only read turn a
 * device action into a slot for the app through slotOf or build the entry in place. The two that
 * create a scene call managed first, turn each device and status into an action with deviceAction,
 * and hand the result to addScene. No state is kept here; the house is the only thing that
 * changes.
 */
import type { TemplatesApi, TemplateSlot } from '../../../src/contract/smart/templates';
import { handlers, Refusal } from '../handler';
import { managed, deviceOf } from '../../accounts/membership';
import { attributesOf } from '../../world/attributes';
import { recommendedScenes, sceneIcons } from '../../world/demo/recommended';
import {
  deviceAction,
  deviceWords,
  drawnThing,
  fill,
  firstAction,
  presentAction,
} from '../../world/smart/editing';
import { addScene } from '../../world/inventory';
import { find, type DeviceAction, type House } from '../../world/house';
import { categories } from '../../world/kinds';
import { categoryOf, filterDevices } from '../../world/lists';
import { drawnAs, picture, place } from '../../world/records';

/** A device with what it does, as a recommended scene shows it. */
function slotOf(house: House, action: DeviceAction, origin: string, text?: string): TemplateSlot {
  const device = deviceOf(house, action.device);
  // Only the first attribute of the action is shown, and the set must hold at least one, or this
  // destructuring throws. A set of { status: { to: 1, after: 0 } } gives executeKey 'status',
  // optionValue '1' and delay 0.
  const [[executeKey, { to, after }]] = Object.entries(action.set);
  const words = deviceWords(device, action);
  const { floor, roomName } = place(device.room);
  const icon = picture(origin, drawnAs(device), 'both');
  // A recommended slot brings its own heading; a device picked by hand comes without text and is
  // headed by its category.
  return {
    attributeTypeText: text ?? categories[categoryOf(device)],
    attributeTypeIcon: icon,
    devices: {
      deviceId: device.id,
      name: device.name,
      icon,
      floor,
      roomName,
      executeKey,
      optionValue: String(to),
      optionText: words.conditionTitle,
      delay: after,
      delayString: words.conditionValue,
    },
  };
}

export const templatesHandlers = handlers<TemplatesApi>({
  '/scene/recommand/list': {
    answer: ({ origin }) =>
      recommendedScenes.map(({ id, name, picture: file }) => ({
        id,
        name,
        img: picture(origin, `landscape/${file}`, 'day'),
        icon: picture(origin, `sign/${file}`, 'day'),
      })),
  },
  '/scene/recommand/detail': {
    needs: ['id'],
    answer({ body, house, origin }) {
      const recommended = find(recommendedScenes, body.id);
      if (!recommended) throw new Refusal('推荐场景不存在');
      const { name, about, picture: file, slots } = recommended;
      return {
        name,
        bigImg: picture(origin, `landscape/${file}`, 'day'),
        bigImgText: about,
        icon: picture(origin, `scene/${file}`, 'day'),
        attributes: slots.map((slot) => {
          // A slot for which fill finds no action still goes out, with its text and a drawing but
          // no devices, so the answer has one entry per slot.
          const action = fill(house, slot);
          if (action) return slotOf(house, action, origin, slot.text);
          const attributeTypeIcon = picture(origin, drawnThing(slot.text), 'both');
          return { attributeTypeText: slot.text, attributeTypeIcon };
        }),
      };
    },
  },
  '/scene/recommand/chooseDevice': {
    needs: ['deviceIds'],
    // The ids come as one text, so '3,8' means two lookups. A device without a first action adds
    // nothing, and the answer can then be shorter than the list of ids.
    answer: ({ body, house, origin }) =>
      body.deviceIds.split(',').flatMap((id) => {
        const action = firstAction(deviceOf(house, id));
        return action ? slotOf(house, action, origin) : [];
      }),
  },
  '/scene/recommand/create': {
    needs: ['name', 'devices'],
    answer({ body: { name, devices }, account, house }) {
      managed(house, account);
      if (!devices.length) throw new Refusal('至少选择一个设备');
      // The picture is found by the scene's name: one saved under exactly a recommended name gets
      // that picture, a renamed one gets the light bulb.
      const picture = recommendedScenes.find((each) => each.name === name)?.picture ?? 'lightbulb';
      // The actions are complete before addScene runs, so a device that is refused leaves no
      // half-made scene behind.
      const actions = devices.map(({ deviceId, deviceStatus }) =>
        deviceAction(deviceOf(house, deviceId), deviceStatus),
      );
      addScene(house, { name, picture, actions });
    },
  },
  '/room/execute/device/list': {
    needs: ['id'],
    answer: ({ body, house, origin }) =>
      filterDevices(house, { roomId: body.id }).flatMap((device) => {
        const action = presentAction(device);
        if (!action) return [];
        return {
          deviceId: device.id,
          name: device.name,
          attrubuteName: device.type,
          ...place(device.room),
          dayIcon: picture(origin, drawnAs(device), 'day'),
          nightIcon: picture(origin, drawnAs(device), 'night'),
          attributeCount: attributesOf(device).length,
          ...deviceWords(device, action),
        };
      }),
  },
  '/scene/generate/auto': {
    needs: ['name', 'imgId', 'roomId', 'deviceModels'],
    answer({ body, account, house }) {
      managed(house, account);
      const { name, imgId, roomId, deviceModels, isFavorite } = body;
      // The app counts pictures from 1: imgId '1' reads entry 0 and takes its second element. A
      // number out of range or a text that is no number gives undefined, which the next check
      // refuses.
      const picture = sceneIcons[Number(imgId) - 1]?.[1];
      if (!name || !picture || !deviceModels.length) throw new Refusal('场景信息不完整');
      const actions = deviceModels.map(({ deviceId, status }) =>
        deviceAction(deviceOf(house, deviceId), status),
      );
      const scene = addScene(house, { name, picture, room: find(house.rooms, roomId), actions });
      // Number makes the text '0' count as no, though a non-empty text is truthy by itself; a
      // missing value becomes NaN and also counts as no.
      if (Number(isFavorite)) house.favourites[2].push(scene.id);
    },
  },
});
