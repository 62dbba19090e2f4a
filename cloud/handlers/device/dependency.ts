/*
 * Records which devices a device depends on, and which attribute values of those it expects. The
 * entries store only ids, keys and values; names, labels and icons are looked up anew for each
 * listing. `askable` supplies the attributes for both the listing and the first choice made when a
 * dependency is added. Changes go through `managed`, whereas listing does not.
 */
import type { DependencyApi, DependencyAttribute } from '../../../src/contract/device/dependency';
import type { Id } from '../../../src/contract/call';
import { handlers, Refusal } from '../handler';
import { part } from '../../world/part';
import { attributesOf } from '../../world/attributes';
import { find, type Device, type House } from '../../world/house';
import { nextId } from '../../world/ids';
import { kinds } from '../../world/kinds';
import { drawnAs, picture, place } from '../../world/records';
import { deviceOf, managed } from '../../accounts/membership';

interface Dependency {
  id: number;
  device: number;
  on: number;
  chosen: { key: string; value: Id }[];
}

const dependenciesOf = part((_house: House): Dependency[] => []);

/** The attributes that a condition can test: of a sensor what it reports, of other devices what can be set. */
export function askable(device: Device): DependencyAttribute[] {
  const { text, item } = kinds[device.type];
  if (item !== 'label' || !text) {
    return attributesOf(device).map(({ text: keyLabel, executeKey = 'status', value = [] }) => ({
      key: executeKey,
      keyLabel,
      list: value.map(({ id, text }) => ({ value: id, valueLabel: text })),
    }));
  }
  // The first key of the state is taken as the one that the label depends on.
  const key = Object.keys(device.state)[0];
  // The label is rendered once with 0 and once with 1 in a copy of the state, so a door sensor
  // offers a text such as 已关闭 without a table of its own.
  const [off, on] = [0, 1].map((value) => ({ value, valueLabel: text({ ...device.state, [key]: value }) }));
  // If both values read the same, there is nothing to choose between. The empty result makes
  // `/device/chooseDpyDevice` refuse the device.
  return off.valueLabel === on.valueLabel ? [] : [{ key, keyLabel: '状态', list: [off, on] }];
}

const drawn = (device: Device, origin: string) => ({
  dayIcon: picture(origin, drawnAs(device), 'day'),
  nightIcon: picture(origin, drawnAs(device), 'night'),
  ...place(device.room),
});

export const dependencyHandlers = handlers<DependencyApi>({
  '/device/dependencyList': {
    needs: ['deviceId'],
    answer: ({ body, house, origin }) =>
      dependenciesOf(house).flatMap(({ id, device, on, chosen }) => {
        const other = find(house.devices, on);
        // An entry whose other device no longer exists is left out of the answer but stays stored.
        if (device !== Number(body.deviceId) || !other) return [];
        const attributes = askable(other);
        const dpyAttributes = chosen.flatMap(({ key, value }) => {
          // A key or value that the device no longer offers gets an empty label instead of failing
          // the whole list.
          const { keyLabel = '', list = [] } = attributes.find((each) => each.key === key) ?? {};
          const { valueLabel = '' } = list.find((each) => each.value === value) ?? {};
          return { key, keyLabel, valueLabel };
        });
        return { id, dpyDeviceName: other.name, ...drawn(other, origin), dpyAttributes, attributes };
      }),
  },
  '/device/chooseDpyDevice': {
    needs: ['deviceId', 'dpyDeviceId'],
    answer({ body, house, account }) {
      const dependencies = dependenciesOf(managed(house, account));
      const [device, other] = [deviceOf(house, body.deviceId), deviceOf(house, body.dpyDeviceId)];
      const [first] = askable(other);
      if (!first || device === other) throw new Refusal('无法依赖该设备');
      if (dependencies.some((each) => each.device === device.id && each.on === other.id))
        throw new Refusal('该设备已添加');
      const chosen = [{ key: first.key, value: first.list![0].value }];
      dependencies.push({ id: nextId(house, 'dependency'), device: device.id, on: other.id, chosen });
    },
  },
  '/device/saveDpyAttribute': {
    needs: ['deviceId', 'id', 'type'],
    answer({ body, house, account }) {
      const dependencies = dependenciesOf(managed(house, account));
      const dependency = find(dependencies, body.id);
      // An unknown id gives undefined here, which also differs from the number, so one test covers
      // both a missing dependency and one of another device.
      if (dependency?.device !== Number(body.deviceId)) throw new Refusal('依赖设备不存在');
      // Type 3 removes the whole dependency, so it is handled before the attribute key is looked
      // at.
      if (body.type === 3) return void dependencies.splice(dependencies.indexOf(dependency), 1);

      const { chosen } = dependency;
      const place = chosen.findIndex(({ key }) => key === body.key);
      // Adding needs a key that is absent, and the other types need one that is present.
      if (body.type === 1 ? place >= 0 : place < 0)
        throw new Refusal(place < 0 ? '该属性不存在' : '该属性已添加');
      if (body.type === 2) {
        if (chosen.length === 1) throw new Refusal('至少保留一个属性');
        // At the end of the list, `splice` finds nothing to remove and appends; at a found place
        // it swaps the entry and keeps the order.
        chosen.splice(place, 1);
      } else chosen.splice(place < 0 ? chosen.length : place, 1, { key: body.key, value: body.value });
    },
  },
});
