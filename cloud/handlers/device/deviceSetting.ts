/*
 * Gathers everything the settings page shows about a device, and takes the changes that concern
 * the device itself rather than its state. Pinning, locking, the backlight and disabled attributes
 * of a device are changed only after `managed` has passed the account. Pinned excludes locked,
 * which the two handlers for these flags enforce from both sides. Several fields are looked up in
 * other parts of the house, such as scenes, automations, timers and aliases, so they follow
 * changes made there.
 */
import type { DeviceSettingApi } from '../../../src/contract/device/deviceSetting';
import { handlers, Refusal } from '../handler';
import { managed, memberOf, deviceOf, sceneOf } from '../../accounts/membership';
import { indicatorsOf, indicatorTexts } from '../../world/measures/air';
import { change } from '../../world/control';
import { devicesUnder, gatewayOf } from '../../world/gateway/gateways';
import { bindingsFor } from '../../world/keys/wirelessSwitches';
import type { Device, House } from '../../world/house';
import { categories } from '../../world/kinds';
import { categoryOf } from '../../world/lists';
import { deviceRecord, drawnAs, picture, place, serialNumberOf } from '../../world/records';
import { hasPower, menuOf, settingsOf, sorts } from '../../world/settings';
import { timersFor } from '../../world/smart/timers';
import { trustOf } from '../../pages/cameras';
import { aliasesOf } from './alias';

/** The devices that automations control when this device triggers them. */
function related(house: House, device: Device, origin: string) {
  const own = house.automations.filter(({ conditions }) =>
    conditions.some(({ deviceId }) => Number(deviceId) === device.id),
  );
  // Undefined means that no automation tests this device; an empty list means that some do, but
  // control no device.
  if (!own.length) return undefined;
  // An action without a device yields false here, which matches no id.
  const ids = own.flatMap(({ actions }) => actions.map((action) => 'device' in action && action.device));
  // Filtering the devices, rather than looking up each id, lists a device once even if several
  // automations control it.
  return house.devices
    .filter(({ id }) => ids.includes(id))
    .map((each) => ({ img: picture(origin, drawnAs(each), 'both'), name: each.name, ...place(each.room) }));
}

export const deviceSettingHandlers = handlers<DeviceSettingApi>({
  '/device/setDevice/v2': {
    needs: ['id'],
    answer({ body, house, account, origin }) {
      const device = deviceOf(house, body.id);
      const { id, name, type, room, pinned, hidden, locked } = device;
      // The stored settings are spread last, so they win over a field of the same name above.
      return {
        id,
        name,
        attributeTypeName: type,
        roomId: room.id,
        ...place(room),
        serialNumber: serialNumberOf(device),
        controllerName: gatewayOf(house, device)?.name,
        showMenu: menuOf(device, memberOf(house, account)?.memberType === 2),
        sceneList: house.scenes
          .filter(({ actions }) => actions.some((action) => 'device' in action && action.device === id))
          .map((scene) => ({ id: scene.id, name: scene.name, ...(scene.room && place(scene.room)) })),
        relationDevices: related(house, device, origin),
        istop: Boolean(pinned),
        ishidden: hidden ? 1 : 0,
        islock: locked ? 1 : 0,
        isCollect: house.favourites[1].includes(id),
        isPower: Boolean(hasPower(device)),
        longestopen: device.longestOn,
        timerCount: timersFor(house, 1, id).length,
        labelCount: aliasesOf(house, 1, id).length,
        switchbinding: bindingsFor(house, { device: id }).length,
        naturalClassification: categoryOf(device),
        ...settingsOf(device),
      };
    },
  },
  '/device/lock': {
    needs: ['id', 'islock'],
    answer({ body, house, account }) {
      const device = deviceOf(managed(house, account), body.id);
      // Refused whichever way `islock` points, so the pin has to be removed first.
      if (device.pinned) throw new Refusal('设备被置顶,无法锁定');
      // The detour through a number makes the text `'0'` false, as `Boolean` alone would take it
      // for true.
      device.locked = Boolean(Number(body.islock));
    },
  },
  '/scene/setIstop': {
    needs: ['id', 'istop', 'type'],
    answer({ body, house, account }) {
      // Type 1 pins a scene; any other type is taken as a device.
      if (Number(body.type) === 1) {
        sceneOf(house, body.id).pinned = Boolean(Number(body.istop));
        return;
      }
      const device = deviceOf(managed(house, account), body.id);
      // The counterpart of the check in `/device/lock`. It also covers hidden devices, which the
      // device list leaves out.
      if (device.hidden || device.locked) throw new Refusal('设备被隐藏或锁定,无法置顶');
      device.pinned = Boolean(Number(body.istop));
    },
  },
  '/device/controlBackLightMode': {
    needs: ['id', 'backLightStatus'],
    answer({ body, house, account }) {
      // This writes straight into the object that `settingsOf` returns, the same one that the
      // settings page spreads into its answer.
      settingsOf(deviceOf(managed(house, account), body.id)).backLightMode = body.backLightStatus;
    },
  },
  '/cache/device/clean': {
    needs: ['deviceId'],
    // An empty change makes the device report its status again.
    answer: ({ body, house }) => change(house, deviceOf(house, body.deviceId), {}),
  },
  '/controller/details': {
    needs: ['id'],
    answer({ body, house, account, origin }) {
      const device = deviceOf(house, body.id);
      const gateway = gatewayOf(house, device);
      // A device without a gateway gets an empty result, not a refusal.
      if (!gateway) return undefined;
      const devices = devicesUnder(house, gateway);
      // `deviceOrder` counts from 1: the third device under the gateway gets 3.
      return {
        name: gateway.name,
        icon: picture(origin, `gateway/${gateway.picture}`, 'both'),
        serialNumber: gateway.serialNumber,
        deviceOrder: devices.indexOf(device) + 1,
        functionParameters: gateway.functions,
        electricalParameters: gateway.power,
        deviceList: devices.map((each) => deviceRecord(house, each, origin, trustOf(account).key)),
      };
    },
  },
  '/device/getAttributes': {
    needs: ['deviceId'],
    answer({ body, house, origin }) {
      const device = deviceOf(house, body.deviceId);
      const used = indicatorsOf(device);
      const list = Object.keys(device.state).flatMap((type, index) => {
        const name = indicatorTexts[type];
        // State keys without a text are skipped, but they still count in `index`.
        if (!name) return [];
        const drawn = ['temperature', 'humidity'].includes(type) ? type : 'air';
        // The first key of the state gets 2, whether it is in use or not. For the others, 1 means
        // reported and 0 disabled.
        const state = index ? Number(used.includes(type)) : 2;
        return { type, name, icon: picture(origin, `condition/${drawn}`, 'both'), state };
      });
      return { list };
    },
  },
  '/device/disableAttributes': {
    needs: ['deviceId', 'disabledAttributes'],
    answer({ body, house, account }) {
      const settings = settingsOf(deviceOf(managed(house, account), body.deviceId));
      // The new list replaces the old one, so attributes not named are enabled again.
      // `'noise,CO2'` gives two entries; without the filter, an empty text would leave one empty
      // entry instead of none.
      settings.disabledAttributes = body.disabledAttributes.split(',').filter(Boolean);
    },
  },
  '/category/naturalClass/list': {
    needs: ['deviceId'],
    answer: () => Object.entries(categories).map(([nameEn, name]) => ({ name, nameEn })),
  },
  '/category/subAttributeType/list': {
    needs: ['deviceId'],
    // A category without an entry in `sorts` gives undefined rather than an empty list.
    answer: ({ body, house }) =>
      sorts[categoryOf(deviceOf(house, body.deviceId))]?.map((name) => ({ name, img: name })),
  },
});
