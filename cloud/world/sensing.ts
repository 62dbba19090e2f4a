import type { InductionDetail } from '../../src/contract/device/induction';
import type { DeviceTypeName } from '../../src/navigation/deviceRouter';
import { command, report } from './control';
import type { Device, House, Room } from './house';
import { kinds, type Attributes } from './kinds';
import { sunTimes } from './measures/outdoors';
import { part } from './part';

/** The device types that notice people, with the attribute that says so. */
const presence: Partial<Record<DeviceTypeName, string>> = {
  'ble-human-exist': 'human',
  'human-induction485': 'human',
  'iot-zigbee-human-induction': 'Occupancy',
  'zigbee-human-illuminance': 'Occupancy',
  'relay-light-read': 'status',
  'ble-smartplug-card': 'state',
};

/** The settings of a presence sensor. */
export const inductionOf = part((_device: Device): InductionDetail => ({
  lightFlash: 0,
  lightOnOff: 1,
  delayTime: 90,
  sportDetection: { range: 375, sensitive: 80 },
  staticDetection: { range: 225, sensitive: 65 },
  installHeight: 260,
}));

const isLamp = ({ type, online }: Device) => online && kinds[type].category === 'LIGHT';
const within = (house: House, place?: Room) => house.devices.filter(({ room }) => room === place);

/** Reports the readings that the device has and that have changed. */
function notice(house: House, device: Device, noticed: Attributes) {
  const news = Object.entries(noticed).filter(
    ([name, value]) => name in device.state && device.state[name] !== value,
  );
  if (device.online && news.length) report(house, device, Object.fromEntries(news));
}

/** Updates light sensors to the daylight and the lamps in their room. */
export function senseLight(house: House) {
  const now = house.cloud.now();
  const { sunrise, sunset } = sunTimes(house, now);
  for (const device of house.devices) {
    if (!('MeasuredValue' in device.state || 'luxLevel' in device.state)) continue;
    const lamps = within(house, device.room).filter((each) => isLamp(each) && Number(each.state.status));
    const lux = (now > sunrise && now < sunset ? 140 : 4) + 90 * lamps.length;
    const luxLevel = [20, 100, 200].filter((limit) => lux > limit).length;
    notice(house, device, { MeasuredValue: lux, luxLevel });
  }
}

/** The room of the person who walks about in the simulated house. */
const walkerOf = part((house: House): { room?: Room } => ({
  room: house.devices.find(({ type, state }) => Number(state[presence[type] ?? '']))?.room,
}));

/** Cancel the timers that switch the light off again. */
const stays = new WeakMap<Device, () => void>();

/** Some sensors switch on the light when somebody comes, and off a while after they have left. */
function lightUp(house: House, sensor: Device, isThere: boolean) {
  stays.get(sensor)?.();
  const { lightOnOff, delayTime } = inductionOf(sensor);
  const lamp = within(house, sensor.room).find(isLamp);
  if (!lamp || !Number(lightOnOff)) return;
  const turn = (status: number) => {
    command(house, lamp, { status }, { name: '人体感应', business: sensor.name });
    senseLight(house);
  };
  if (isThere) return turn(1);
  stays.set(
    sensor,
    house.cloud.after(Number(delayTime) * 1000, () => turn(0)),
  );
}

/** The simulated person goes into a room. */
function walk(house: House, to: Room) {
  const walker = walkerOf(house);
  const from = walker.room;
  if (to === from) return;
  walker.room = to;
  for (const device of [...within(house, from), ...within(house, to)]) {
    const isThere = device.room === to;
    const attribute = presence[device.type];
    if (attribute) {
      const textValue = isThere ? `有人在${device.room.name}活动` : '当前无人';
      notice(house, device, { [attribute]: Number(isThere), textValue });
    }
    if (device.type === 'human-induction485') lightUp(house, device, isThere);
    if (device.type === 'ble-door-contact') {
      notice(house, device, { state: 1 });
      house.cloud.after(5_000, () => notice(house, device, { state: 0 }));
    }
  }
  senseLight(house);
}

/** The simulated person goes into any room with a sensor. */
export function stroll(house: House) {
  const rooms = house.devices.filter(({ type }) => type in presence).map(({ room }) => room);
  if (rooms.length) walk(house, rooms[Math.floor(Math.random() * rooms.length)]);
}

const detectors = {
  water: 'iot-zigbee-water-leaching',
  gas: 'iot-zigbee-gas-alarm',
  smoke: 'zigbee-smoke-alarm',
} satisfies Record<string, DeviceTypeName>;

/** For tests. Rooms are given by name. */
export function sensingControls(cloud: { houses: House[] }) {
  const placeOf = (name: string) => {
    for (const house of cloud.houses) {
      const room = house.rooms.find((each) => each.name === name);
      if (room) return { house, room };
    }
    throw new Error(`no room ${name}`);
  };
  return {
    /** Somebody walks into a room: sensors notice them, doors open and lamps go on. */
    walk({ to }: { to: string }) {
      const { house, room } = placeOf(to);
      walk(house, room);
    },
    /** Water, gas or smoke escapes, or has gone again with `isOver`. */
    letOut({ what, room: name, isOver }: { what: keyof typeof detectors; room: string; isOver?: boolean }) {
      const { house, room } = placeOf(name);
      const present = within(house, room).filter(({ type }) => type === detectors[what]);
      if (!present.length) throw new Error(`nothing in ${name} notices ${what}`);
      for (const device of present) notice(house, device, { Alarm: isOver ? 0 : 1 });
    },
  };
}
