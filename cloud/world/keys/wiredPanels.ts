import { randomBytes } from 'node:crypto';
import type { ThingType } from '../../../src/contract/switchPanel/wiredPanel';
import type { DeviceTypeName } from '../../../src/navigation/deviceRouter';
import { attributesOf } from '../attributes';
import { command, runScene } from '../control';
import { find, named, type Device, type House } from '../house';
import type { Origin } from '../journal';
import { kinds } from '../kinds';
import { part, wholeOf } from '../part';
import { devicesUnder, gatewayOf, type Gateway } from '../gateway/gateways';

/** How a key is pressed: 0 long, otherwise the number of presses. */
export type Press = 0 | 1 | 2 | 3;

interface Binding {
  id: string;
  press: Press;
  type: ThingType;
  thing: number;
  /** The attribute of the device that the key switches. */
  attribute?: string;
}

export interface KeyRow {
  name: string;
  /** The type of device that its symbol shows. */
  symbol: DeviceTypeName;
  /** The ways of pressing that are set up, in the order in which they were chosen; by default a single press. */
  presses?: Press[];
  /** The key can only drive devices whose type contains this. */
  drives?: DeviceTypeName;
  /** The panel's relay that the key also switches, 1 to 4. */
  relay?: number;
  /** The names of the devices and scenes that the key runs, by the way of pressing. */
  runs?: Partial<Record<Press, string>>;
}

export interface PanelKey extends Omit<KeyRow, 'runs'> {
  id: number;
  presses: Press[];
  bindings: Binding[];
  /** What kind of light an LED panel's key is for. */
  lightType: number;
  /** The state of a key that is bound to no device. */
  isOn: boolean;
}

/** By the names of the panel's groups of keys; a panel without groups has a single one called ''. */
export type KeyRows = Record<string, KeyRow[]>;

const numbered = (count: number) =>
  Array.from({ length: count }, (_, index): KeyRow => ({ name: `按键${index + 1}`, symbol: 'panel' }));
const climate: KeyRow[] = [
  { name: '空调', symbol: 'air-condition', drives: 'air-condition' },
  { name: '新风', symbol: 'ventilation', drives: 'ventilation' },
  { name: '地暖', symbol: 'underfloor-heating', drives: 'underfloor-heating' },
];

/** The types of panels that can be connected to a bus. */
export const panelTypes = [
  {
    name: '开关面板',
    type: 'switch_control_panel' as const,
    models: [
      { name: '四键开关面板', code: 'switch-4', keys: { '': numbered(4) } },
      { name: '双键开关面板', code: 'switch-2', keys: { '': numbered(2) } },
    ],
  },
  {
    name: '温控面板',
    type: 'temp_control_panel' as const,
    models: [
      { name: '三合一温控面板', code: 'climate-3', keys: { '': climate } },
      { name: '空调温控面板', code: 'climate-1', keys: { '': climate.slice(0, 1) } },
    ],
  },
  {
    name: 'LED面板',
    type: 'led_control_panel' as const,
    models: [{ name: '八键LED面板', code: 'led-8', keys: { 灯光按键: numbered(4), 场景按键: numbered(4) } }],
  },
];

type Model = (typeof panelTypes)[number]['models'][number];

const asDelivered = (index: number) => ({
  address: index,
  /** Seconds. */
  standby: 30,
  noticesPeople: true,
  /** The key toggles with each press; otherwise it is on only for a moment. */
  toggles: true,
});

const typeOf = (device: Device) => panelTypes.find(({ type }) => type === device.type);

export const isWired = (device: Device) => typeOf(device) !== undefined;

/** `index` is the panel's number on the bus; `circuit` is 2 for mains and 1 for low voltage. */
function laidOut(device: Device, index: number, model: Model, rows: KeyRows = model.keys, circuit = 2) {
  let last = device.id * 100;
  const keyFrom = ({ runs, ...row }: KeyRow): PanelKey => ({
    presses: [1],
    ...row,
    id: ++last,
    bindings: [],
    lightType: 0,
    isOn: false,
  });
  const groups = Object.entries(rows).map(([name, keys]) => ({ name, keys: keys.map(keyFrom) }));
  return { index, model, circuit, groups, settings: asDelivered(index) };
}

export const panelOf = part((device: Device) => laidOut(device, 1, typeOf(device)!.models[0]));

export const keysOf = (device: Device) => panelOf(device).groups.flatMap(({ keys }) => keys);

export const layOut = (device: Device, index: number, model: Model, circuit: number) =>
  void Object.assign(panelOf(device), laidOut(device, index, model, model.keys, circuit));

const buses = 16;

export function freeIndexes(house: House, gateway: Gateway) {
  const taken = devicesUnder(house, gateway).map((device) => panelOf(device).index);
  return Array.from({ length: buses }, (_, index) => index + 1).filter((index) => !taken.includes(index));
}

const thingOf = (house: House, { type, thing }: Pick<Binding, 'type' | 'thing'>) =>
  find<{ id: number; name: string }>(type === 1 ? house.devices : house.scenes, thing);

/** A key's bindings with the names of what they run, without those whose device or scene has left the house. */
export const bindingsOf = (house: House, { bindings }: PanelKey) =>
  bindings.flatMap((binding) => {
    const thing = thingOf(house, binding);
    return thing ? { ...binding, name: thing.name } : [];
  });

/** A new binding replaces the one for the same way of pressing. */
export function bind(key: PanelKey, binding: Omit<Binding, 'id'>) {
  const id = randomBytes(7).toString('hex');
  key.bindings = [...key.bindings.filter(({ press }) => press !== binding.press), { id, ...binding }];
  return id;
}

/** Names and binds the keys of panels that are already in the house. */
export function labelPanels(house: House, panels: Record<string, KeyRows>) {
  for (const [index, [name, rows]] of Object.entries(panels).entries()) {
    const panel = named(house.devices, name);
    Object.assign(panelOf(panel), laidOut(panel, index + 1, panelOf(panel).model, rows));
    const labels = Object.values(rows).flat();
    for (const [place, key] of keysOf(panel).entries()) {
      for (const [press, wanted] of Object.entries(labels[place].runs ?? {})) {
        const scene = house.scenes.find((each) => each.name === wanted);
        const { id: thing } = scene ?? named(house.devices, wanted);
        bind(key, { press: Number(press) as Press, type: scene ? 2 : 1, thing });
      }
    }
  }
}

/** How a key switches a device, and whether that is on or open. */
export function switchOf(device: Device, attribute?: string) {
  const { motor } = kinds[device.type];
  const attributes = attributesOf(device);
  const { executeKey = '', value: [on, off = on] = [] } =
    attributes.find((each) => each.executeKey === attribute) ?? attributes[0] ?? {};
  const isOpen = motor?.positions.every((name) => device.state[name] === motor.open);
  const isOn = executeKey === motor?.command ? Boolean(isOpen) : Number(device.state[executeKey]) > 0;
  return { executeKey, on, off, isOn };
}

export function turn(
  house: House,
  device: Device,
  attribute: string | undefined,
  origin: Origin,
  to?: boolean,
) {
  const { executeKey, on, off, isOn } = switchOf(device, attribute);
  return on !== undefined && command(house, device, { [executeKey]: ((to ?? !isOn) ? on : off).id }, origin);
}

/** The device that a single press switches, if it switches one. */
function deviceOn(seen: House, key: PanelKey) {
  const binding = key.bindings.find(({ press, type }) => press === 1 && type === 1);
  // The key also switches a device that the person who uses it may not see.
  const device = binding && find(wholeOf(seen).devices, binding.thing);
  return device && { device, attribute: binding.attribute };
}

/** Whether the key's indicator light shows "on". */
export function isLit(house: House, key: PanelKey) {
  const bound = deviceOn(house, key);
  return bound ? switchOf(bound.device, bound.attribute).isOn : key.isOn;
}

const byPanel = ({ name }: Device): Origin => ({ name: '按键面板', business: name });

/** Sets a key from the app, which says whether it shall be on. Returns whether that worked. */
export function switchKey(house: House, panel: Device, key: PanelKey, isOn: boolean) {
  const bound = deviceOn(house, key);
  if (bound) return turn(wholeOf(house), bound.device, bound.attribute, byPanel(panel), isOn);
  key.isOn = isOn;
  return true;
}

/** Somebody presses a key on the wall. */
export function pressKey(house: House, panel: Device, key: PanelKey, press: Press) {
  if (!key.presses.includes(press) || !panel.online || !gatewayOf(house, panel)?.online) return;
  if (press === 1 && panelOf(panel).settings.toggles) key.isOn = !key.isOn;
  const binding = key.bindings.find((each) => each.press === press);
  const device = binding?.type === 1 && find(house.devices, binding.thing);
  const scene = binding?.type === 2 && find(house.scenes, binding.thing);
  if (device) turn(house, device, binding.attribute, byPanel(panel));
  if (scene) runScene(house, scene, byPanel(panel));
}
