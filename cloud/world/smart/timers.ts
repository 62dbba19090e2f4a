import { randomUUID } from 'node:crypto';
import type { TimerAxis } from '../../../src/contract/smart/timer';
import type { Repeat } from '../../../src/utils/repeat';
import { part, wholeOf } from '../part';
import { isOn } from '../time/calendar';
import { command, runScene } from '../control';
import { restartGateway } from '../gateway/care';
import { gatewaysOf } from '../gateway/gateways';
import { areaText, find, type House } from '../house';
import { nextId } from '../ids';
import { byTimer, wordsOf } from '../journal';
import { kinds, type Attributes } from '../kinds';
import { dayFrom, timeText } from '../time/periods';

export interface Timer extends Repeat {
  id: number;
  uuid: string;
  /** 1 a device, 2 a scene, 4 the restart of a gateway. */
  businessType: 1 | 2 | 4;
  businessId: number;
  /** What it sets of a device. */
  set?: Attributes;
  hour: number;
  minute: number;
  status: 0 | 1;
  /** When it was made or changed: it did nothing before. */
  since: number;
  /** The day of one that runs once: it stays when that is over. */
  date?: string;
}

const timersOf = part((_house: House): Timer[] => []);
/** Take the timers off the clock. */
const alarms = new WeakMap<Timer, () => void>();

/** Those of what is there, and seen. */
export const timersIn = (house: House) => timersOf(house).filter((timer) => taskOf(house, timer));

export const timersFor = (house: House, type: unknown, id: unknown) =>
  timersIn(house).filter(
    ({ businessType, businessId }) => businessType === Number(type) && businessId === Number(id),
  );

/** What a timer works on and what it does there; nothing when that is gone. */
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
    // Ordinary members know of none.
    if (!gateway || house !== wholeOf(house)) return undefined;
    const { room, name } = gateway;
    return { room, name, does: '重启', run: () => restartGateway(house, gateway) };
  }
  const device = find(house.devices, businessId);
  if (!device) return undefined;
  const { power = 'status' } = kinds[device.type];
  // What else is set waits for the day when the timer switches on.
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

/** What timers will do within a day, the last of it first. */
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

/** Puts a new or changed timer on the clock. */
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

/** Three days, and what comes next after them of timers that rest until then. */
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
