/*
 * Controls background music boxes and keeps what each may control in turn. For a command, the
 * table `orders` turns the action and the current state into a set of changed attributes, which
 * `command` then applies to the box. A permission is kept apart from the box's state, in the part
 * made by `permissionOf`. It is replaced as a whole by a submission and checked again at each
 * query, since it can lapse in between.
 */
import type { MusicAction, MusicApi } from '../../../src/contract/device/music';
import { controlled, deviceOf, hostOf, houseOf, managed, roomOf } from '../../accounts/membership';
import { command } from '../../world/control';
import { areaText, type Device, type House, type Member } from '../../world/house';
import { byApp } from '../../world/journal';
import type { Attributes } from '../../world/kinds';
import { boxSongAt, boxSource, isMode } from '../../world/kinds/music';
import { isHost } from '../../world/members';
import { part } from '../../world/part';
import { serialNumberOf } from '../../world/records';
import { handlers, Refusal } from '../handler';

type Value = string | number | undefined;

/**
 * Turns a failed lookup into a refusal: attributes pass through, a string becomes the message, and
 * undefined gives the general message. Orders can thus spread the result without checking it.
 */
function known(found: Attributes | string | undefined): Attributes {
  if (typeof found === 'object') return found;
  throw new Refusal(found ?? '设备不支持该操作');
}

/** How each command changes the state of the music box. */
const orders: Record<MusicAction, (value: Value, state: Attributes) => Attributes> = {
  play: () => ({ playStatus: 1 }),
  pause: () => ({ playStatus: 3 }),
  // The order gives just a direction, 1 back and 2 forward; which song that means is settled
  // behind `command`.
  prev: () => ({ number: 1 }),
  next: () => ({ number: 2 }),
  // With a duration of 240, 9999 becomes 240 and -5 becomes 0.
  seekTo: (value, { duration }) => ({ progress: Math.min(Math.max(Number(value), 0), Number(duration)) }),
  volume: (volume) => ({ volume: Number(volume) }),
  switchOnePlayMode: (mode) => known(isMode(mode) ? { mode: mode! } : undefined),
  switchmode: (source) => known(boxSource(String(source)) ?? '未检测到该音源，请检查主机设备'),
  // `known` throws before `playStatus` is set, so a song that cannot be played does not start the
  // box.
  playSongByIndex: (index, state) => ({ ...known(boxSongAt(state, Number(index))), playStatus: 1 }),
  powerOn: () => ({ screenOn: 'true' }),
  powerOff: () => ({ screenOn: 'false' }),
  setChannelSync: (value) => ({ channelSync: Number(value) }),
  setChannel: (value) => ({ channel: Number(value) }),
  setChannelOneVolume: (value) => ({ channelOneVolume: Number(value) }),
  setChannelTwoVolume: (value) => ({ channelTwoVolume: Number(value) }),
};

/**
 * Also takes undefined, so callers can pass the result of a search directly and get a refusal when
 * nothing was found.
 */
function boxOnly(device?: Device) {
  if (device?.type !== 'iot_background_music') throw new Refusal('该设备不是背景音乐主机');
  return device;
}

interface Permission {
  house?: House;
  /** The member who let the box control `house`, when the box itself is in another house. */
  by?: Member;
  /**
   * 1 is the whole house, 2 the chosen `rooms`. It is undefined until the first submission.
   */
  scope?: 1 | 2;
  type?: 1 | 2;
  rooms: number[];
}

/** What a music box may control. */
const permissionOf = part((_box: Device) => ({ given: { rooms: [] } as Permission }));

export const musicHandlers = handlers<MusicApi>({
  '/music/detail': {
    needs: ['deviceId'],
    answer({ body, house }) {
      const { name, state } = boxOnly(deviceOf(house, body.deviceId));
      return { name, deviceStatus: JSON.stringify(state) };
    },
  },
  '/music/control': {
    needs: ['deviceId', 'action'],
    answer({ body: { deviceId, action, actionValue }, house, account }) {
      const box = boxOnly(controlled(house, deviceId));
      // `hasOwn` keeps out inherited names such as 'constructor', which a plain lookup would find
      // and call.
      if (!Object.hasOwn(orders, action)) throw new Refusal('设备不支持该操作');
      // While the box is off, `powerOn` and `powerOff` are the actions that still get through.
      if (box.state.screenOn !== 'true' && !action.startsWith('power')) throw new Refusal('设备已关闭');
      command(house, box, orders[action](actionValue, box.state), byApp(account));
    },
  },

  '/device/permission/query': {
    needs: ['deviceId'],
    answer({ body, house, account }) {
      const box = boxOnly(deviceOf(managed(house, account), body.deviceId));
      const { given } = permissionOf(box);
      // A permission for another house holds as long as the member who gave it is a host there. It
      // is hidden here, not deleted, so it shows again if that member becomes a host once more.
      const isOver = given.house && given.by && !isHost(given.house, given.by);
      const { house: chosen = house, scope, type, rooms }: Permission = isOver ? { rooms: [] } : given;
      const floors = [...new Set(chosen.rooms.map(areaText))];
      return {
        houseId: chosen.id,
        houseName: chosen.name,
        scope,
        type,
        floors: floors.map((floorText) => ({
          floorText,
          rooms: chosen.rooms
            .filter((room) => areaText(room) === floorText)
            .map(({ id, name }) => ({ id, name, isSelected: rooms.includes(id) })),
        })),
      };
    },
  },
  '/device/permission/submit': {
    needs: ['houseId', 'scope', 'serialNumber', 'type'],
    answer({ body: { houseId, scope, scopes, serialNumber, type }, cloud, house, account }) {
      const box = boxOnly(
        managed(house, account).devices.find((device) => serialNumberOf(device) === serialNumber),
      );
      const chosen = houseOf(cloud, account, houseId);
      // `by` stays undefined for the box's own house, which exempts that permission from the check
      // in the query.
      const by = chosen === house ? undefined : hostOf(chosen, account);
      const rooms = (scopes ?? []).map(({ businessId }) => roomOf(chosen, businessId).id);
      const isPart = Number(scope) === 2;
      // Scope and rooms must agree both ways: scope 2 with no room is refused, and so is scope 1
      // with rooms.
      if (isPart !== rooms.length > 0) throw new Refusal('至少选择一个区域');
      const about = { scope: isPart ? 2 : 1, type: Number(type) === 2 ? 2 : 1 } as const;
      permissionOf(box).given = { ...about, house: chosen, by, rooms };
    },
  },
});
