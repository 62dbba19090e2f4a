/*
 * Keeps the timers of a house in one list and lets the app list, create, edit, switch and delete
 * them. A timer is addressed by its `uuid`, and its owner, a type and an id, only serves to select
 * what is listed.
 */
import { randomUUID } from 'node:crypto';
import type { BodyOf } from '../../src/network/contract';
import type { TimerApi, TimerRecord } from '../../src/network/contract/timer';
import { handlers, Refusal } from '../handler';
import { part } from '../part';
import type { House } from '../world';

type Timer = TimerRecord & Pick<BodyOf<'getTimer'>, 'businessType' | 'businessId'>;

/** They are kept, but don't run yet. */
export const timersOf = part((_house: House): Timer[] => []);

/**
 * Returns the stored object itself, so whatever a caller assigns to it changes the list.
 */
function timerOf(house: House, uuid: string) {
  const timer = timersOf(house).find((each) => each.uuid === uuid);
  if (!timer) throw new Refusal('定时器不存在');
  return timer;
}

export const timerHandlers = handlers<TimerApi>({
  '/timer/list': {
    needs: ['businessType', 'businessId'],
    // Owner ids may arrive as numbers or as text, so both sides are converted: '6' matches 6. The
    // owner's two fields are left out of the answer.
    answer: ({ body, house }) =>
      timersOf(house)
        .filter(
          ({ businessType, businessId }) =>
            businessType === Number(body.businessType) && Number(businessId) === Number(body.businessId),
        )
        .map(({ businessType, businessId, ...timer }) => timer),
  },
  '/timer/create': {
    needs: ['businessType', 'businessId', 'type', 'hour', 'minute', 'cyclic'],
    answer({ body, house }) {
      const { businessType, businessId, hour, minute, type, cyclic, operation, deviceStatus } = body;
      const timer = { businessType, businessId, hour, minute, type, cyclic, operation, deviceStatus };
      const timers = timersOf(house);
      // With a `uuid` only the fields gathered above are overwritten, so `id`, `uuid` and `status`
      // survive an edit. A new timer gets the last id plus one, 1 in an empty list, and starts
      // switched on.
      if (body.uuid) Object.assign(timerOf(house, body.uuid), timer);
      else timers.push({ ...timer, id: Number(timers.at(-1)?.id ?? 0) + 1, uuid: randomUUID(), status: 1 });
    },
  },
  '/timer/status/switch': {
    needs: ['uuid', 'status'],
    answer({ body, house }) {
      timerOf(house, body.uuid).status = Number(body.status) ? 1 : 0;
    },
  },
  '/timer/delete': {
    needs: ['uuid'],
    answer({ body, house }) {
      const timers = timersOf(house);
      // `timerOf` throws for an unknown timer before anything is cut. Otherwise `indexOf` could
      // give -1, and `splice` would remove the last timer.
      timers.splice(timers.indexOf(timerOf(house, body.uuid)), 1);
    },
  },
});
