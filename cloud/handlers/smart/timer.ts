/*
 * Lists, saves, switches and deletes the timers of devices, scenes and gateways. Saving checks the
 * time, the target and the device's abilities before it stores anything, then either changes an
 * existing timer or adds one that is on. Saving and deleting go through managed, while switching
 * does not, so a member can switch a timer without being able to make or delete it.
 */
import type { TimerApi, TimerRecord } from '../../../src/contract/smart/timer';
import { handlers, Refusal } from '../handler';
import { managed } from '../../accounts/membership';
import { canWait } from '../../world/attributes';
import { find, type House } from '../../world/house';
import {
  addTimer,
  removeTimer,
  setTimer,
  taskOf,
  timeAxis,
  timersFor,
  timersIn,
  type Timer,
} from '../../world/smart/timers';

/**
 * Both sides are compared as text, so an id of 7 matches '7'. The refusal means that callers
 * always get a timer back.
 */
function timerBy(house: House, key: 'id' | 'uuid', value: unknown) {
  const timer = timersIn(house).find((each) => String(each[key]) === String(value));
  if (!timer) throw new Refusal('定时器不存在');
  return timer;
}

/**
 * Owner and start time stay behind. A set of { status: 1 } goes out as the text '{"status":1}'
 * with operation null; a timer without a set has operation 1 and no deviceStatus.
 */
export const recordOf = ({ businessType, businessId, set, since, ...timer }: Timer): TimerRecord => ({
  ...timer,
  operation: set ? null : 1,
  deviceStatus: set ? JSON.stringify(set) : null,
});

const flag = (status: unknown) => (Number(status) ? 1 : 0);

export const timerHandlers = handlers<TimerApi>({
  '/timer/list': {
    needs: ['businessType', 'businessId'],
    answer: ({ body, house }) => timersFor(house, body.businessType, body.businessId).map(recordOf),
  },
  '/timer/create': {
    needs: ['businessType', 'businessId', 'type', 'hour', 'minute', 'cyclic'],
    answer({ body, house, account }) {
      managed(house, account);
      const { uuid, businessType, businessId, type, hour, minute, cyclic, deviceStatus } = body;
      const owner = { businessType, businessId: Number(businessId) };
      const set = deviceStatus ? JSON.parse(deviceStatus) : undefined;
      // Written as a negated range so that NaN or a missing value, which fails each comparison, is
      // refused too. 23:59 passes, 24:00 does not.
      if (!(hour >= 0 && hour < 24 && minute >= 0 && minute < 60)) throw new Refusal('请选择时间');
      // No status is included, so editing a timer by its uuid leaves it on or off as it was.
      const timer = { ...owner, type, hour, minute, cyclic, set, since: house.cloud.now() };
      if (!taskOf(house, timer)) throw new Refusal('设备或场景不存在');
      const device = businessType === 1 && find(house.devices, businessId);
      if (device && !canWait(device)) throw new Refusal('设备不支持该操作');
      // A gateway has only one timer, for its restart, and saving that also switches it on.
      const [restart] = businessType === 4 ? timersFor(house, 4, businessId) : [];
      // This comes before the uuid check, so saving again for the same gateway changes its timer
      // even when no uuid is sent.
      if (restart) setTimer(house, restart, { ...timer, status: 1 });
      else if (uuid) setTimer(house, timerBy(house, 'uuid', uuid), timer);
      else addTimer(house, { ...timer, status: 1 });
    },
  },
  '/timer/status/switch': {
    needs: ['uuid', 'status'],
    answer: ({ body: { uuid, status }, house }) =>
      setTimer(house, timerBy(house, 'uuid', uuid), { status: flag(status) }),
  },
  '/timer/delete': {
    needs: ['uuid'],
    answer: ({ body: { uuid }, house, account }) =>
      removeTimer(managed(house, account), timerBy(house, 'uuid', uuid)),
  },

  '/intelligent/getTimerTimeAxis': { answer: ({ house }) => timeAxis(house) },
  '/intelligent/stop_v2': {
    needs: ['id', 'status'],
    answer: ({ body: { id, status }, house }) =>
      setTimer(house, timerBy(house, 'id', id), { status: flag(status) }),
  },
  '/intelligent/updateTimerStatus': {
    needs: ['timerId', 'status'],
    // Here 2 means off and other values mean on, so flag cannot be used: it would turn 2 into 1.
    answer: ({ body: { timerId, status }, house }) =>
      setTimer(house, timerBy(house, 'id', timerId), { status: Number(status) === 2 ? 0 : 1 }),
  },
});
