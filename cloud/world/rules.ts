import { wholeOf } from '../part';
import { comesTrue, holds, runsOf, type Happening } from './conditions';
import { runAutomation } from './control';
import type { Automation, House } from './house';
import { isInForce } from './journal';
import { weatherAt, type Weather } from './outdoors';

/** One that sets itself off would never end. */
const running = new WeakSet<Automation>();

/** Whether it has to run now. A period only narrows when: its beginning sets nothing off. */
function isSetOff(house: House, { relation, conditions, children }: Automation, event: Happening) {
  const isPeriod = (type: unknown) => Number(type) === 1;
  return (
    conditions.some((condition) => comesTrue(house, condition, event)) &&
    conditions.every(
      (each) => (Number(relation) === 2 && !isPeriod(each.conditionType)) || holds(house, each),
    ) &&
    (!children.length || children.some((child) => holds(house, child)))
  );
}

/** Everything that automations wait for comes by here. */
export function happen(seen: House, event: Happening) {
  const house = wholeOf(seen);
  const now = house.cloud.now();
  if ('scene' in event) runsOf(house).set(event.scene, now);
  const due = house.automations.filter(
    (each) => isInForce(each, now) && !running.has(each) && isSetOff(house, each, event),
  );
  for (const automation of due) {
    running.add(automation);
    try {
      runAutomation(house, automation);
    } finally {
      running.delete(automation);
    }
  }
}

export function changeWeather(house: House, changes: Partial<Weather>) {
  const weather = weatherAt(house);
  const before = { ...weather };
  Object.assign(weather, changes);
  happen(house, { weather: before });
}

/** What was to happen once is over when its minute is. */
function endOnce({ conditions, children }: Automation, house: House) {
  for (const point of [...conditions, ...children]) {
    const isOnce = Number(point.conditionType) === 3 && Number(point.type) === 1;
    if (isOnce && holds(house, point)) house.cloud.after(59_000, () => void (point.status = 0));
  }
}

/** From now on the clock sets automations off, too. */
export function keepTime(house: House) {
  const minute = 60_000;
  const wait = () =>
    house.cloud.at((Math.floor(house.cloud.now() / minute) + 1) * minute, () => {
      wait();
      for (const automation of house.automations) {
        if (isInForce(automation, house.cloud.now())) endOnce(automation, house);
      }
      happen(house, { minute: true });
    });
  wait();
}
