/*
 * Feeds the pickers with which people build the actions of scenes and automations. It lists the
 * devices, scenes and automations that can be chosen, and gives the attributes of a device, with
 * the values of a saved action if there is one. Saved actions are found by the id that idOf gives
 * them. Everything here only reads the house; the records it builds are answers.
 */
import type { ActionsApi, ExecuteDeviceRecord } from '../../../src/contract/smart/actions';
import { handlers, Refusal } from '../handler';
import { attributesOf } from '../../world/attributes';
import { channels, delays, executeRecord, firstAction, idOf, results } from '../../world/smart/editing';
import type { Device } from '../../world/house';
import { filterDevices, filterScenes, pageOf } from '../../world/lists';
import { drawnAs, picture, place, smartRecord } from '../../world/records';
import { askable } from '../device/dependency';
import { deviceOf } from '../../accounts/membership';

/** A device as the pickers of conditions and actions show it. */
export function offered(device: Device, origin: string): ExecuteDeviceRecord {
  // Kept in a variable because deviceIcon and dayIcon show the same picture.
  const dayIcon = picture(origin, drawnAs(device), 'day');
  return {
    deviceId: device.id,
    deviceName: device.name,
    attributeTypeName: device.type,
    ...place(device.room),
    deviceIcon: dayIcon,
    dayIcon,
    nightIcon: picture(origin, drawnAs(device), 'night'),
  };
}

export const actionsHandlers = handlers<ActionsApi>({
  '/intelligent/getExecuteByDeviceId': {
    needs: ['deviceId'],
    answer({ body, house }) {
      const device = deviceOf(house, body.deviceId);
      // With a type the plain attributes are enough, and no saved action is looked up.
      if (body.type) return attributesOf(device);
      // A scene's detail id takes precedence over an automation's. If neither is given the result
      // is NaN, which equals no id, so the attributes come without saved values.
      const id = Number(body.sceneDetailId ?? body.intelligentExecuteId);
      // The search covers actions of scenes and automations together, since the id alone doesn't
      // tell which it belongs to.
      const action = [...house.scenes, ...house.automations]
        .flatMap(({ actions }) => actions)
        .find((each) => idOf(each) === id);
      // Actions such as notifications have no device and so no set; they count as having no saved
      // values.
      const set = Object.entries(action && 'device' in action ? action.set : {});
      // Only the targets are passed on: a light with target 15 and delay 5 becomes light 15.
      return attributesOf(device, device.state, Object.fromEntries(set.map(([name, { to }]) => [name, to])));
    },
  },
  '/intelligent/getDelayDictionary': {
    needs: ['type'],
    answer: ({ body }) => ({ delayList: delays, resultList: results[Number(body.type)] }),
  },
  '/intelligent/executeTypeV2': {
    needs: ['type'],
    answer({ body, house, origin }) {
      const { type, intelligentId, page, businessName: name, roomId, floor } = body;
      const asked = { name, roomId, floor };
      // Type 3 asks for scenes; the other types get devices, with the test in isOffered choosing
      // between them.
      if (Number(type) === 3) {
        // A page that is absent or not numeric means the first one, and a missing list counts as
        // empty.
        const { list = [], ...pages } = pageOf(filterScenes(house, asked), Number(page) || 1);
        const sceneOutList = list.map((scene) => {
          // The constant tuple keeps the two looks as literal types, which picture needs to accept
          // them.
          const [dayIconOn, nightIconOn] = (['day', 'night'] as const).map((look) =>
            picture(origin, `scene/${scene.picture}`, look),
          );
          const { id: sceneId, name: sceneName, room } = scene;
          return { sceneId, sceneName, dayIconOn, nightIconOn, iconOff: dayIconOn, ...(room && place(room)) };
        });
        return { ...pages, sceneOutList };
      }
      // For type 4 a device needs at least one attribute to set. For other types it needs
      // something that can be asked of it, and the device whose own id was sent is left out.
      const isOffered = (device: Device) =>
        Number(type) === 4
          ? attributesOf(device).length > 0
          : device.id !== Number(intelligentId) && askable(device).length > 0;
      const { list = [], ...pages } = pageOf(
        filterDevices(house, asked).filter(isOffered),
        Number(page) || 1,
      );
      return { ...pages, deviceOutList: list.map((device) => offered(device, origin)) };
    },
  },
  '/intelligent/executeType': {
    needs: ['type'],
    // Leaves out the automation being edited, so it can't be chosen as its own action. Without an
    // id the comparison is with NaN and all automations remain.
    answer: ({ body, house, origin }) =>
      house.automations
        .filter(({ id }) => id !== Number(body.intelligentId))
        .map((automation) => smartRecord(house, automation, origin)),
  },
  '/intelligent/execute/config': {
    needs: ['deviceDetails'],
    answer: ({ body, house, origin }) =>
      body.deviceDetails.map(({ deviceId }) => {
        // This firstAction comes from the editing module and gives a whole action. One device
        // without an action refuses the entire request.
        const action = firstAction(deviceOf(house, deviceId));
        if (!action) throw new Refusal('设备无法作为执行');
        // The id is blanked because the action is only a proposal and isn't stored in the house
        // yet.
        return { ...executeRecord(house, action, origin), intelligentExecuteId: undefined };
      }),
  },
  '/intelligent/getMessageNotification': {
    answer({ body, house }) {
      // Only automations are searched here, not scenes.
      const actions = house.automations.flatMap((automation) => automation.actions);
      const action = actions.find((each) => idOf(each) === Number(body.id));
      // If no notification has that id, the form starts with an empty message and the ways "10".
      const { message, ways } = action && 'message' in action ? action : { message: '', ways: '10' };
      // Each character of ways belongs to the channel at the same position: "10" ticks the first
      // and not the second, "01" the reverse. A channel beyond the end of the text stays unticked.
      return {
        context: message,
        list: channels.map((channel, index) => ({ ...channel, ischecked: ways[index] === '1' ? 1 : 0 })),
      };
    },
  },
});
