import { randomUUID } from 'node:crypto';
import type { TimerAxis } from '../../../src/contract/smart/timer';
import type { Repeat } from '../../../src/utils/repeat';
import { part, wholeOf } from '../part';
import { isOn } from '../time/calendar';
import { command, runScene } from '../control';
import { restartGateway } from '../gatewayCare';
import { gatewaysOf } from '../gateway/gateways';
import { areaText, find, type House } from '../house';
import { nextId } from '../ids';
import { byTimer, wordsOf } from '../journal';
import { kinds, type Attributes } from '../kinds';
import { dayFrom, timeText } from '../time/periods';

export interface Timer extends Repeat {
  id: number;
  uuid: string;
  /** 1 for a device, 2 for a scene, 4 for the restart of a gateway. */
  businessType: 1 | 2 | 4;
  businessId: number;
  /** The attributes that it sets. */
  set?: Attributes;
  hour: number;
  minute: number;
  status: 0 | 1;
  /** When the timer was made or last changed. It isn't said to have run before that. */
  since: number;
  /** The day of a timer that runs once; kept after that day. */
  date?: string;
}

const timersOf = part((_house: House): Timer[] => []);
/** Cancel the timers' next runs. */
const alarms = new WeakMap<Timer, () => void>();

/** Timers whose device, scene or gateway is in the house and visible. */
export const timersIn = (house: House) => timersOf(house).filter((timer) => taskOf(house, timer));

export const timersFor = (house: House, type: unknown, id: unknown) =>
  timersIn(house).filter(
    ({ businessType, businessId }) => businessType === Number(type) && businessId === Number(id),
  );

/** What a timer works on and does; undefined once the device, scene or gateway is gone. */
export function taskOf(
  house: House,
  {
    id,
    businessType,
    businessId,
    set = {},
  }: Partial<Pick<Timer, 'id'>> & Pick<Timer, 'businessType' | 'businessId' | 'set'>,
) {
  if (businessType === 2) {
    const scene = find(house.scenes, businessId);
    return (
      scene && {
        room: scene.room,
        name: scene.name,
        does: '执行',
        run: () => runScene(house, scene, { ...byTimer, timerId: id }),
      }
    );
  }
  if (businessType === 4) {
    const gateway = find(gatewaysOf(house), businessId);
    // Ordinary members see no gateways.
    if (!gateway || house !== wholeOf(house)) return undefined;
    const { room, name } = gateway;
    return { room, name, does: '重启', run: () => restartGateway(house, gateway) };
  }
  const device = find(house.devices, businessId);
  if (!device) return undefined;
  const { power = 'status' } = kinds[device.type];
  // A timer that switches a device off sets nothing else: the editor keeps those values for switching on.
  const fields = power in set && !Number(set[power]) ? { [power]: 0 } : set;
  return {
    room: device.room,
    name: device.name,
    does: wordsOf(device, fields),
    run: () => void command(house, device, fields, { ...byTimer, timerId: id }),
  };
}

const isDue = (timer: Timer, day: number) =>
  timer.type === 1 ? timer.date === timeText(day) : isOn(timer, day);

/** The timers' runs within the next 24 hours, the last one first. */
export function runsAhead(house: House) {
  const now = house.cloud.now();
  const runs = timersOf(house).flatMap((timer) => {
    const task = timer.status ? taskOf(house, timer) : undefined;
    const times = [0, 1].map((days) => new Date(dayFrom(now, days)).setHours(timer.hour, timer.minute));
    const at = times.find((time) => time > now)!;
    return task && isDue(timer, at) ? { timer, task, at } : [];
  });
  return runs.sort((a, b) => b.at - a.at);
}

function ring(house: House, timer: Timer) {
  const isOnce = timer.type === 1;
  if (!timer.status || !(isOnce || isOn(timer, house.cloud.now()))) return;
  if (isOnce) timer.status = 0;
  taskOf(house, timer)?.run();
}

/** Changes a timer, and schedules its next run. */
export function setTimer(house: House, timer: Timer, changes: Partial<Timer> = {}) {
  Object.assign(timer, changes);
  alarms.get(timer)?.();
  const { hour, minute, type } = timer;
  const now = house.cloud.now();
  const isOver = new Date(now).setHours(hour, minute, 0, 0) <= now;
  timer.date = type === 1 ? timeText(dayFrom(now, isOver ? 1 : 0)) : undefined;
  alarms.set(
    timer,
    house.cloud.everyDay(hour, minute, () => ring(wholeOf(house), timer)),
  );
}

export function addTimer(house: House, fields: Omit<Timer, 'id' | 'uuid'>) {
  const timer = { ...fields, id: nextId(house, 'timer'), uuid: randomUUID() };
  timersOf(house).push(timer);
  setTimer(house, timer);
}

export function removeTimer(house: House, timer: Timer) {
  alarms.get(timer)?.();
  const timers = timersOf(house);
  timers.splice(timers.indexOf(timer), 1);
}

/** The runs of three days, and later ones of timers that don't run in those. */
export function timeAxis(house: House): TimerAxis {
  const entries = timersOf(house).flatMap((timer) => {
    const task = taskOf(house, timer);
    if (!task) return [];
    const { id, hour, minute, status } = timer;
    const time = [hour, minute].map((part) => String(part).padStart(2, '0')).join(':');
    const place = task.room && { floor: areaText(task.room), room: task.room.name };
    return {
      timer,
      entry: { time, status, timerId: id, floor: '', room: '', ...place, name: `${task.name} ${task.does}` },
    };
  });
  entries.sort((a, b) => a.entry.time.localeCompare(b.entry.time));

  const now = house.cloud.now();
  const days = [0, 1, 2].map((days) => dayFrom(now, days));
  const groups = days.map((day) =>
    entries.filter(
      ({ timer }) => isDue(timer, day) && new Date(day).setHours(timer.hour, timer.minute, 59) >= timer.since,
    ),
  );
  const later = entries.filter((each) => each.timer.type !== 1 && !groups.flat().includes(each));
  const names = ['one', 'two', 'three', 'later'];
  return Object.fromEntries(
    [...groups, later].flatMap((group, index) =>
      group.length ? [[names[index], group.map(({ entry }) => entry)]] : [],
    ),
  );
}
