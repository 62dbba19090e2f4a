import type { InductionDetail } from '../../src/contract/device/induction';
import type { DeviceTypeName } from '../../src/navigation/deviceRouter';
import { command, report } from './control';
import type { Device, House, Room } from './house';
import { kinds, type Attributes } from './kinds';
import { sunTimes } from './measures/outdoors';
import { part } from './part';

/** What tells that somebody is there, and how. */
const presence: Partial<Record<DeviceTypeName, string>> = {
  'ble-human-exist': 'human',
  'human-induction485': 'human',
  'iot-zigbee-human-induction': 'Occupancy',
  'zigbee-human-illuminance': 'Occupancy',
  'relay-light-read': 'status',
  'ble-smartplug-card': 'state',
};

/** A presence sensor that has settings of its own. */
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

/** What of it the device can tell, and has not told yet. */
function notice(house: House, device: Device, noticed: Attributes) {
  const news = Object.entries(noticed).filter(
    ([name, value]) => name in device.state && device.state[name] !== value,
  );
  if (device.online && news.length) report(house, device, Object.fromEntries(news));
}

/** Daylight and lamps, as the sensors see them. */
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

/** Where the one is who walks about in the house. */
const walkerOf = part((house: House): { room?: Room } => ({
  room: house.devices.find(({ type, state }) => Number(state[presence[type] ?? '']))?.room,
}));

/** Take the end of a room's light off the clock. */
const stays = new WeakMap<Device, () => void>();

/** Some sensors light the room for whoever comes, and for a while after they went. */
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

/** Somebody goes into a room. */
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

/** To any room that notices it. */
export function stroll(house: House) {
  const rooms = house.devices.filter(({ type }) => type in presence).map(({ room }) => room);
  if (rooms.length) walk(house, rooms[Math.floor(Math.random() * rooms.length)]);
}

const detectors = {
  water: 'iot-zigbee-water-leaching',
  gas: 'iot-zigbee-gas-alarm',
  smoke: 'zigbee-smoke-alarm',
} satisfies Record<string, DeviceTypeName>;

/** For tests, with the names of rooms. */
export function sensingControls(cloud: { houses: House[] }) {
  const placeOf = (name: string) => {
    for (const house of cloud.houses) {
      const room = house.rooms.find((each) => each.name === name);
      if (room) return { house, room };
    }
    throw new Error(`no room ${name}`);
  };
  return {
    /** Sensors notice who comes and who has gone, doors open for them, and lamps go on. */
    walk({ to }: { to: string }) {
      const { house, room } = placeOf(to);
      walk(house, room);
    },
    /** `isOver`: it has gone again. */
    letOut({ what, room: name, isOver }: { what: keyof typeof detectors; room: string; isOver?: boolean }) {
      const { house, room } = placeOf(name);
      const present = within(house, room).filter(({ type }) => type === detectors[what]);
      if (!present.length) throw new Error(`nothing in ${name} notices ${what}`);
      for (const device of present) notice(house, device, { Alarm: isOver ? 0 : 1 });
    },
  };
}
