/*
 * Lets lamps follow a daily curve of colour and brightness. The curve and the function that ends
 * its timer are kept per lamp by `rhythmOf`; a set `stop` is what marks the rhythm as running.
 * Starting it applies the light at once and then each minute through `follow`, which asks
 * `lightAt` for the values of the moment. The curve can be read whether or not the rhythm runs.
 */
import type { RhythmApi } from '../../../src/contract/device/rhythm';
import { handlers, Refusal } from '../handler';
import { managed, deviceOf } from '../../accounts/membership';
import { part } from '../../world/part';
import { change, fitted, followLamps } from '../../world/control';
import { membersOf } from '../../world/gateway/dali';
import { gatewayOf } from '../../world/gateway/gateways';
import { noteDevice, wordsOf } from '../../world/journal';
import type { Device, House } from '../../world/house';

interface Point {
  /** Minutes from midnight. */
  at: number;
  cct: number;
  light: number;
}

const day = 24 * 60;

const rhythmOf = part((_lamp: Device) => ({
  points: [
    { at: 7 * 60, cct: 20, light: 45 },
    { at: 12 * 60, cct: 80, light: 90 },
    { at: 18 * 60, cct: 45, light: 60 },
    { at: 21 * 60, cct: 10, light: 25 },
  ] as Point[],
  /** Ends the rhythm; only set while the lamp follows it. */
  stop: undefined as (() => void) | undefined,
}));

/** Between two points the light goes steadily from one to the other, through the night, too. */
function lightAt(points: Point[], minute: number) {
  // Needs at least one point, in ascending order of time. Before the first point of the day, the
  // last one counts as yesterday's: at 2:00 the default point of 21:00 stands at 1260 - 1440 =
  // -180.
  const before = points.findLast(({ at }) => at <= minute) ?? {
    ...points.at(-1)!,
    at: points.at(-1)!.at - day,
  };
  const after = points.find(({ at }) => at > minute) ?? { ...points[0], at: points[0].at + day };
  // At 2:00 with the default points this is (120 + 180) / (420 + 180) = 0.5, giving cct 15 and
  // light 35. `after.at` is greater than `before.at` even with a single point, which is then a day
  // away from itself.
  const part = (minute - before.at) / (after.at - before.at);
  const between = (from: number, to: number) => Math.round(from + (to - from) * part);
  // The light is kept at 1 or more, so that the curve never dims a lamp to 0.
  return { cct: between(before.cct, after.cct), light: Math.max(1, between(before.light, after.light)) };
}

const isOn = ({ online, state }: Device) => online && Number(state.status) > 0;

/** Gives a lamp that is on the light of the hour; the rhythm never switches lamps on or off, nor those of a group. */
function follow(house: House, lamp: Device) {
  const now = new Date(house.cloud.now());
  const minute = now.getHours() * 60 + now.getMinutes();
  const { points } = rhythmOf(lamp);
  const { cct, light } = lightAt(points, minute);
  // A lamp that is off or gone from the house is passed over, but its timer runs on, so one
  // switched on again gets its light within a minute.
  if (!house.devices.includes(lamp) || !isOn(lamp)) return;
  // The steps between two points would fill the lamp's log.
  if (points.some(({ at }) => at === minute))
    noteDevice(house, lamp, wordsOf(lamp, { cct, light }), { name: '节律照明' });
  else if (cct === lamp.state.cct && light === lamp.state.light) return;
  // The lamp may be a group, so its members are changed as well, except those that are off or
  // offline. Those without `cct` get just the brightness.
  for (const each of [lamp, ...membersOf(house, lamp)].filter(isOn))
    change(house, each, fitted(each, 'cct' in each.state ? { cct, light } : { light }));
  // Comes after the changes, so that groups containing these lamps show the new light.
  followLamps(house, gatewayOf(house, lamp));
}

/**
 * The curve sets `cct`, so devices without it in their state are refused.
 */
function lampOf(house: House, id: unknown) {
  const lamp = deviceOf(house, id);
  if (!('cct' in lamp.state)) throw new Refusal('设备不支持节律照明');
  return lamp;
}

export const rhythmHandlers = handlers<RhythmApi>({
  '/circadian/curve/point': {
    needs: ['deviceId'],
    answer({ body, house }) {
      const lamp = lampOf(house, body.deviceId);
      const { points, stop } = rhythmOf(lamp);
      return {
        status: stop ? 1 : 0,
        cctScope: String(lamp.extra.cctScope ?? '3000-5700'),
        items: points.map(({ at, cct, light }) => ({
          hour: Math.floor(at / 60),
          minute: at % 60,
          executeJson: JSON.stringify({ cct, light }),
        })),
      };
    },
  },
  '/circadian/lighting/setting': {
    needs: ['deviceId', 'status'],
    answer({ body: { deviceId, status, executeJsons }, house, account }) {
      const lamp = lampOf(managed(house, account), deviceId);
      const rhythm = rhythmOf(lamp);
      // Checked before the old rhythm ends, so this refusal leaves a running one alone.
      if (Number(status) && !executeJsons?.length) throw new Refusal('请先设置照明方案');
      // Without this, the old timer would go on beside the new one, and nothing could end it any
      // more.
      rhythm.stop?.();
      rhythm.stop = undefined;
      // Switching off keeps the stored points for the next query.
      if (!Number(status)) return;
      rhythm.points = executeJsons!.map(({ hour, minute, executeJson = '' }) => ({
        at: Number(hour) * 60 + Number(minute),
        ...(JSON.parse(executeJson) as Pick<Point, 'cct' | 'light'>),
      }));
      follow(house, lamp);
      // `follow` reads the points afresh on each run; the returned function is kept as the mark of
      // a running rhythm and as the way to end it.
      rhythm.stop = house.cloud.every(60_000, () => follow(house, lamp));
    },
  },
});
