/*
 * Lists what hangs on a gateway, opens its window for new Zigbee devices, and reads or sets the
 * controllers that drive its lamps. The device list merges common fields with the result of
 * control, which tells the client which kind of control to draw. The joining window is kept per
 * gateway, and letJoin runs on the house's clock, checking that window again at each step.
 * Handlers that change something go through managed first, while the plain reads shown here look
 * things up directly.
 */
import type { GatewayChildRow, GatewayDevicesApi } from '../../../src/contract/gateway/gatewayDevices';
import { checkedName, handlers, Refusal } from '../handler';
import { managed, deviceOf } from '../../accounts/membership';
import { part } from '../../world/part';
import type { State } from '../../accounts/state';
import { change } from '../../world/control';
import {
  changeType,
  controllersOf,
  drivenBy,
  lightTypes,
  maxCurrent,
  temperatures,
} from '../../world/gateway/controllers';
import { devicesUnder, gatewaysOf, type Gateway } from '../../world/gateway/gateways';
import { wallPanelBy } from '../../world/gateway/wallKeys';
import { isWired, panelOf } from '../../world/keys/wiredPanels';
import type { Device, House } from '../../world/house';
import { kinds } from '../../world/kinds';
import { card, drawnAs, picture, place } from '../../world/records';
import { install, newThings, type NewThing } from '../../world/demo/unpacked';
import { keyRows } from '../switchPanel/wallKey';
import { gatewayById } from './gateway';

/**
 * Searches the controllers of all gateways in the house, so the caller needs no gateway id. The id
 * may be a numeric string; text that is no number becomes NaN, equals no id and ends in the
 * refusal.
 */
function controllerBy(house: House, id: unknown) {
  const controller = gatewaysOf(house)
    .flatMap(controllersOf)
    .find((each) => each.id === Number(id));
  if (!controller) throw new Refusal('控制器不存在');
  return controller;
}

/**
 * Shared by the rows of a gateway and the children of a controller, so a device looks the same in
 * both lists.
 */
const common = (device: Device, origin: string) =>
  ({
    deviceId: device.id,
    name: device.name,
    attributeTypeName: device.type,
    islock: device.locked ? 1 : 0,
    dayIcon: picture(origin, drawnAs(device), 'day'),
    nightIcon: picture(origin, drawnAs(device), 'night'),
    ...place(device.room),
  }) as const;

/** How a gateway's list controls the device, and what it shows of it. */
function control(device: Device): Pick<GatewayChildRow, 'type' | 'value' | 'statusText'> {
  const { type, state, extra, undimmed, online } = device;
  const { item, level, motor, text } = kinds[type];
  const { status, unit = '' } = card(device);
  // Comes before every other case: an offline device offers no control and no value, whatever its
  // kind.
  if (!online) return { type: 0, statusText: '离线' };
  // These types are recognised by name before their kind is considered, and carry no value; the
  // direction alone picks 5 or 4.
  if (/rf443|RF433/.test(type)) return { type: extra.direction === 2 ? 5 : 4 };
  // An undimmed device is handled as a switch even if its kind has a slider, so this must precede
  // the slider cases.
  if (item === 'switch' || undimmed) return { type: 1, value: status };
  if (item === 'slider' && motor) {
    const position = Number(state[level!]);
    // Where the motor has open set, the stored position is turned round: a stored 70 is shown as
    // 30. Other motors show it as stored.
    return { type: 3, value: motor.open ? 100 - position : position };
  }
  if (item === 'slider') return { type: 2, value: Number(state[level!]) };
  if (item === 'sensor') return { type: 0, statusText: `${state.temperature}℃ ${state.humidity}%` };
  // Prefers the kind's own text, then the level with its unit. A kind with neither leaves the
  // status text undefined.
  return { type: 0, statusText: text?.(state) ?? (level && `${state[level]}${unit}`) };
}

/** Until when new devices may join. */
const joining = part((_gateway: Gateway) => ({ until: 0 }));

/** Simulates somebody who holds the buttons of new Zigbee devices: every 15 seconds one joins. */
function letJoin(cloud: State, house: House, gateway: Gateway) {
  house.cloud.after(15_000, () => {
    // The window may have closed, or the gateway left the house, during the 15 seconds, so both
    // are checked when the timer fires. A device may still join at the very moment the window
    // ends.
    if (house.cloud.now() > joining(gateway).until || !gatewaysOf(house).includes(gateway)) return;
    // Takes the first Zigbee device that belongs to no gateway; one that already names its gateway
    // is bound together with it instead.
    const thing = newThings(cloud).find(
      (each) => 'type' in each && /zigbee/.test(each.type) && !each.gateway,
    );
    if (!thing) return;
    // Installs a copy that names this gateway, leaving the entry found in the list as it was.
    install(house, { ...thing, gateway: gateway.serialNumber } as NewThing);
    // Schedules the next attempt only after a successful join, so the chain ends once the window
    // is closed or no device is waiting.
    letJoin(cloud, house, gateway);
  });
}

export const gatewayDevicesHandlers = handlers<GatewayDevicesApi>({
  '/controller/setmanageSecond_v2': {
    needs: ['deviceId'],
    answer({ body, house, origin }) {
      const panel = wallPanelBy(house, body.deviceId);
      // A wall panel answers with rows for its keys, and must be tried first because gatewayById
      // refuses ids that are not gateways.
      if (panel) return keyRows(house, panel);
      return devicesUnder(house, gatewayById(house, body.deviceId)).map((device) => ({
        ...common(device, origin),
        ...control(device),
        deviceStatus: JSON.stringify(device.state),
        model: isWired(device) ? panelOf(device).model.name : undefined,
        brand: device.extra.brand as string | undefined,
        isVibration: Boolean(device.extra.isVibration),
        templateId: device.extra.templateId as number | undefined,
      }));
    },
  },
  '/controller/zigBeeDuration': {
    needs: ['id', 'time'],
    answer({ body, cloud, house, account }) {
      const gateway = gatewayById(managed(house, account), body.id);
      if (!gateway.online) throw new Refusal('网关已离线');
      const now = house.cloud.now();
      // Has to be read before until is overwritten, or the window would already count as open and
      // letJoin would not start. A request during an open window just moves its end.
      const isOpen = joining(gateway).until > now;
      // The time comes in seconds and the clock counts milliseconds, so 20 sets the end 20,000
      // after now.
      joining(gateway).until = now + body.time * 1000;
      if (!isOpen) letJoin(cloud, house, gateway);
    },
  },

  '/device/list/children': {
    needs: ['deviceId'],
    answer({ body, house, origin }) {
      const gateway = gatewayById(house, body.deviceId);
      // Nests the driven devices under their controller, whose serial number the client needs for
      // a type change. A child's status is a number, and its text follows from whether that state
      // is truthy.
      return controllersOf(gateway).map((controller) => ({
        deviceId: controller.id,
        name: controller.name,
        controllerSerialNumber: controller.serialNumber,
        attributeTypeName: controller.type,
        children: drivenBy(house, gateway, controller).map((device) => ({
          ...common(device, origin),
          status: Number(device.state.status),
          onLine: device.online ? 1 : 0,
          statusText: device.state.status ? '闭合' : '断开',
        })),
      }));
    },
  },
  '/device/edit': {
    needs: ['deviceId', 'name'],
    answer({ body, house, account }) {
      controllerBy(managed(house, account), body.deviceId).name = checkedName(body.name);
    },
  },
  '/device/category/list': {
    needs: ['deviceId'],
    answer({ body, house }) {
      const { id } = deviceOf(house, body.deviceId);
      // The choice of types is the same for any device; its id is merely added to each entry.
      return lightTypes.map((each) => ({ ...each, deviceId: id }));
    },
  },
  '/device/type/change': {
    needs: ['controllerSerialNum', 'deviceId', 'targetDeviceId', 'newAttributeTypeName'],
    answer({ body, house, account }) {
      const device = deviceOf(managed(house, account), body.deviceId);
      // Accepts only types from the offered list, and refuses others before the device is touched.
      const type = lightTypes.find((each) => each.attributeTypeName === body.newAttributeTypeName);
      if (!type) throw new Refusal('控制器不支持该设备类型');
      changeType(device, type.attributeTypeName);
      change(house, device, {});
    },
  },

  '/device/contron/info': {
    needs: ['deviceId'],
    answer({ body, house }) {
      const { id, name, serialNumber, protection } = controllerBy(house, body.deviceId);
      // The index is the last two digits of the id, so 1205 gives 5. A limit is filled in only for
      // the matching protection: 1 gives the temperature range joined by a dash, 2 the highest
      // current.
      return {
        controllerSerialNumber: serialNumber,
        controllerName: name,
        controllerVersion: 'V1.4.2',
        index: id % 100,
        type: protection,
        temperatureLimit: protection === 1 ? temperatures.join('-') : undefined,
        currentLimit: protection === 2 ? String(maxCurrent) : undefined,
      };
    },
  },
  '/config/ctro/query': {
    needs: ['deviceId', 'type'],
    answer({ body, house }) {
      const { protection, temperature, current, resets } = controllerBy(house, body.deviceId);
      // The controller's own protection selects the answer: 1 gives temperatures, 3 the resets,
      // anything else the currents.
      if (protection === 1) return { temperature, sidesTemperature: 41.5 };
      if (protection === 3) return { checkList: resets.map((index) => ({ index })) };
      return {
        overloadCurrent: current,
        overloadCurrentOne: '第一路: 3.2A',
        overloadCurrentTwo: '第二路: 0.8A',
      };
    },
  },
  '/config/ctro/distribute': {
    needs: ['deviceId', 'type'],
    answer({ body, house, account }) {
      const controller = controllerBy(managed(house, account), body.deviceId);
      const isWithin = (value: number, min: number, max: number) => {
        // The negated form also refuses NaN, for which both comparisons are false, so text that is
        // no number cannot become a limit. The bounds themselves are allowed.
        if (!(value >= min && value <= max)) throw new Refusal('参数超出范围');
        return value;
      };
      // The property present in the body decides what is set. Spreading temperatures supplies the
      // lowest and highest value.
      if ('temperature' in body) controller.temperature = isWithin(Number(body.temperature), ...temperatures);
      if ('overloadCurrent' in body)
        controller.current = isWithin(Number(body.overloadCurrent), 0.1, maxCurrent);
      // Stores bare numbers; the query above wraps them in objects again.
      if ('checkList' in body) controller.resets = body.checkList.map(({ index }) => Number(index));
    },
  },
});
