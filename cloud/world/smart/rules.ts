import type { SmartCondition } from '../../../src/contract/smart/smart';
import { comesTrue, holds, momentOf, runsOf } from './conditions';
import { runAutomation } from '../control';
import type { Automation, House, Happening } from '../house';
import { isInForce } from '../journal';
import { weatherAt, type Weather } from '../measures/outdoors';
import { dayFrom } from '../time/periods';

/** Automations that are running, so that none triggers itself forever. */
const running = new WeakSet<Automation>();

/** Whether the event triggers the automation. A period only limits when it may run: its beginning triggers nothing. */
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

/** Runs the automations that the event triggers. */
export function happen(house: House, event: Happening) {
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
  house.happen({ weather: before });
}

export const weatherControls = (cloud: { houses: House[] }) => ({
  /** Changes the weather of all houses. */
  weather: (changes: Partial<Weather>) => cloud.houses.forEach((house) => changeWeather(house, changes)),
});

/** Lets the clock and the sun trigger the automation from now on, while it's in force. */
export function keepTime(house: House, automation: Automation) {
  const { conditions, children } = automation;
  const wait = (condition: SmartCondition) => {
    const now = house.cloud.now();
    const moments = [0, 1].flatMap((days) => momentOf(house, condition, dayFrom(now, days)) ?? []);
    const next = moments.find((moment) => moment > now);
    if (next !== undefined) house.cloud.at(next, () => come(condition));
  };
  const come = (condition: SmartCondition) => {
    if (!house.automations.includes(automation) || automation.conditions !== conditions) return;
    wait(condition);
    if (!isInForce(automation, house.cloud.now())) return;
    // A condition that happens only once is used up when its minute is over.
    const isOnce = Number(condition.conditionType) === 3 && Number(condition.type) === 1;
    if (isOnce) house.cloud.after(59_000, () => void (condition.status = 0));
    house.happen({ moment: condition });
  };
  [...conditions, ...children].forEach(wait);
}

export function addAutomation(house: House, automation: Automation) {
  house.automations.push(automation);
  keepTime(house, automation);
}
