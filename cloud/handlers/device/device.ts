/*
 * Answers the requests that list, show, rename, set and command devices. A request's id is first
 * resolved by `deviceOf`, `controlled` or `managed`, depending on what it wants to do, and the
 * work is then passed to the world modules. Commands report through a boolean that `obeyed` turns
 * into a refusal. Pairing a shutter spans two requests, which share the attempt kept by
 * `attemptOf`.
 */
import { randomBytes } from 'node:crypto';
import type { DeviceTypeName } from '../../../src/navigation/deviceRouter';
import type { DeviceApi } from '../../../src/contract/device/device';
import { checkedName, handlers, Refusal } from '../handler';
import { deviceOf, controlled, managed } from '../../accounts/membership';
import { batteryChart } from '../../world/measures/battery';
import { airHistory, airStatus } from '../../world/measures/air';
import { change, command, fitted, quickControl, setDevice } from '../../world/control';
import { placeOf, placeSpeaker } from '../../world/smartSpeakers';
import { playerOf, speakersOf } from '../../world/speakers';
import { addDevice } from '../../world/inventory';
import { passesOf } from '../../world/doorLocks';
import { attemptOf } from '../../world/keys/learning';
import { keyOf } from '../../world/gateway/remotes';
import { wallKeyBy } from '../../world/gateway/wallKeys';
import { isWired, keysOf, switchKey } from '../../world/keys/wiredPanels';
import { find, floorsOf, type Device, type House } from '../../world/house';
import { kinds, type Attributes } from '../../world/kinds';
import { categoryCounts, filterDevices, pageOf } from '../../world/lists';
import { deviceRecord, drawnAs, picture } from '../../world/records';
import { byApp } from '../../world/journal';
import { trustOf } from '../../pages/cameras';
import { studyKeys } from '../protocoler/selfLearning';
import { panelKeys, press } from '../switchPanel/wallKey';

/** Converts a value to the type of the stored one, on which all members' panels rely. */
function alike(known: unknown, value: unknown) {
  // Objects are excluded first, because `Number` turns `[20]` into 20 and null into 0. Going
  // through a number also matters for booleans: the text `'0'` becomes false, while `Boolean('0')`
  // would be true.
  const number = typeof value === 'object' ? NaN : Number(value);
  if (Number.isNaN(number)) throw new Refusal('参数有误');
  return typeof known === 'number' ? number : Boolean(number);
}

/** `controlled` lets a device through that takes commands, but the command itself may find it locked. */
function obeyed(isDone: boolean) {
  if (!isDone) throw new Refusal('设备锁定，不可控制');
}

/** Further fields in the status of some device types, besides their attributes. */
const beside: Partial<Record<DeviceTypeName, (house: House, device: Device, origin: string) => object>> = {
  // Only the id, name and creation time of each code are sent, not its digits.
  door: (house, device) => ({
    pwdList: passesOf(house, device, 'code').map(({ id, name, since }) => ({ id, name, createTime: since })),
  }),
  'zigbee-air-quality': airHistory,
  'wifi-485-panel': panelKeys,
  'iot-wifi-switch-panel': (_, { id, name, state }) => ({
    wifiPanelInfo: {
      buttons: [{ deviceId: id, name, status: state.power, deviceStatus: JSON.stringify(state) }],
    },
  }),
  music: (house, player) => ({
    loudspeakers: speakersOf(house, player).map(({ id, name, state }) => ({
      deviceId: id,
      // Most loudspeakers are in the player's room, whose name is left out.
      name: name.replace(player.room.name, ''),
      status: state.status,
    })),
  }),
  loudspeaker(house) {
    const player = playerOf(house);
    // A house without a player yields undefined ids and names instead of an error.
    return { musicDeviceId: player?.id, musicDeviceName: player?.name };
  },
  box: (house, speaker, origin) => ({
    ...placeOf(house, speaker),
    multiRemark: picture(origin, drawnAs(speaker), 'both'),
  }),
  'ri-study': (_, device) => ({ deviceStatus: JSON.stringify(studyKeys(device)) }),
  coulometer: (house) => ({ coulombKGFChart: batteryChart(house) }),
};

export const deviceHandlers = handlers<DeviceApi>({
  '/device/list_v3': {
    needs: ['showRobot'],
    answer({ body, house, account, origin }) {
      const found = filterDevices(house, {
        floor: body.floor,
        roomId: body.roomid,
        name: body.deviceName,
        codes: body.naturalClassification,
      });
      // The whole result is passed on, not a slice, since `pageOf` also has to tell the number of
      // pages.
      return pageOf(
        found.map((device) => deviceRecord(house, device, origin, trustOf(account).key)),
        body.page,
      );
    },
  },
  '/device/listFloorV2': {
    answer: ({ house }) => floorsOf(house.devices.map(({ room }) => room)),
  },
  '/device/update': {
    needs: ['id'],
    answer({ body, house, account }) {
      obeyed(quickControl(house, controlled(house, body.id), body, byApp(account)));
    },
  },
  '/device/createRIStudyDevice': {
    answer({ house, account, origin }) {
      // The new remote control is put into the first room, so a house without rooms has to be
      // refused.
      const room = managed(house, account).rooms[0];
      if (!room) throw new Refusal('请先添加房间');
      const count = house.devices.filter(({ type }) => type === 'ri-study').length;
      // With two such devices present, the next one is named 自定义遥控3.
      const device = addDevice(house, ['ri-study', `自定义遥控${count + 1}`, room.name]);
      return { ...deviceRecord(house, device, origin), name: device.name };
    },
  },

  '/device/getDeviceStatus': {
    needs: ['deviceId'],
    answer({ body, house, origin }) {
      const device = deviceOf(house, body.deviceId);
      const { id, type, state, extra } = device;
      // Later spreads win. `extra` overrides the state, and `beside` overrides both, which is how
      // an `ri-study` device replaces `deviceStatus` with its studied keys. When `flat` is not
      // set, the first spread adds nothing.
      return {
        ...(kinds[type].flat && state),
        deviceStatus: JSON.stringify(state),
        isCollect: house.favourites[1].includes(id),
        ...extra,
        ...beside[type]?.(house, device, origin),
      };
    },
  },
  '/device/getMergeDeviceStatus/v2': {
    needs: ['deviceId'],
    answer: ({ body, house }) => airStatus(house, deviceOf(house, body.deviceId)),
  },
  '/device/saveDevice': {
    needs: ['id'],
    answer({ body, house, account }) {
      const { id, ...properties } = body;
      // The id may belong to a wall key rather than a device. That case ends here, and the name is
      // the one property it takes.
      const { key } = wallKeyBy(house, id) ?? {};
      if (key) {
        managed(house, account);
        key.name = checkedName(body.name ?? key.name);
        return;
      }
      const device = deviceOf(house, id);
      for (const [property, value] of Object.entries(properties)) {
        if (device.type === 'box' && property === 'location') {
          if (placeSpeaker(managed(house, account), device, value)) continue;
          throw new Refusal('位置不存在');
        }
        // The state of a loudspeaker has a name, too: that of its song.
        const isState = property !== 'name' && Object.hasOwn(device.state, property);
        // Doors are only opened by commands, which are logged.
        if (isState && kinds[device.type].category === 'SECURITY') throw new Refusal('设备不支持该操作');
        // Each kind of property has its own condition. State needs a device that `controlled` lets
        // through, a number or boolean already in `extra` needs no more than `deviceOf`, and the
        // rest, including the name, goes through `managed`.
        if (isState) change(house, controlled(house, id), fitted(device, { [property]: value }));
        // Only numbers and booleans can be set here, not texts such as the address of a camera's pictures.
        else if (['number', 'boolean'].includes(typeof device.extra[property]))
          device.extra[property] = alike(device.extra[property], value);
        else {
          const own = managed(house, account);
          setDevice(own, device, property, property === 'name' ? checkedName(value) : value);
        }
      }
    },
  },
  '/device/temperature/offset': {
    needs: ['deviceId', 'value'],
    answer({ body, house }) {
      const { extra } = deviceOf(house, body.deviceId);
      // Written as a negated `<=`, the test also refuses values that are not numbers, since NaN
      // fails every comparison. Both -5 and 5 are accepted.
      if (!('temperatureOffset' in extra) || !(Math.abs(body.value) <= 5))
        throw new Refusal('设备不支持该操作');
      extra.temperatureOffset = body.value;
    },
  },
  '/device/shutterAddress': {
    needs: ['deviceId', 'type'],
    answer({ body, house, account }) {
      const device = controlled(house, body.deviceId);
      // Type 2 starts a pairing attempt and returns its prefix, four hex digits, with which the
      // app then asks `/device/bindingRIStudyResult` for the outcome.
      if (body.type === 2) {
        const prefix = randomBytes(2).toString('hex');
        // The counter belongs to this attempt: the first two questions get 2, and from the third
        // on the answer is 1. Another start replaces both prefix and counter.
        let asked = 0;
        // Simulates somebody who presses the motor's button after a few seconds.
        Object.assign(attemptOf(device), { prefix, statusOf: () => (++asked > 2 ? 1 : 2) });
        return prefix;
      }
      // Types outside this table give undefined, and nothing is sent to the motor.
      const motion = { 4: 1, 5: 3, 6: 2 }[body.type];
      const { motor } = kinds[device.type];
      if (motion && motor) command(house, device, { [motor.command]: motion }, byApp(account));
    },
  },
  '/device/bindingRIStudyResult': {
    needs: ['prefix', 'deviceId'],
    answer({ body, house }) {
      const { prefix, statusOf } = attemptOf(deviceOf(house, body.deviceId));
      // A prefix from an earlier attempt gets 0, and does not advance the counter of the current
      // one.
      return { status: prefix === body.prefix ? statusOf() : 0 };
    },
  },
  '/device/controlCommon': {
    answer({ body, house, account }) {
      const { id, deviceId, ...fields } = body;
      // Wall keys come first, because their ids are not those of devices, which `controlled`
      // expects.
      if (wallKeyBy(house, id)) return press(house, id);
      const device = controlled(house, id ?? deviceId);
      // This is false for devices that are not wired panels, so they skip the next line.
      const key = isWired(device) && find(keysOf(device), fields.panelButtonId);
      if (key) return obeyed(switchKey(house, device, key, Number(fields.status) === 1));
      // A wired panel is refused only if a button was named and not found; without `panelButtonId`
      // the request goes on as an ordinary command.
      if (isWired(device) && 'panelButtonId' in fields) throw new Refusal('按键不存在');
      const isLearned = device.type === 'ri-study' || 'btn' in fields;
      // A learned key can be sent only once it has a code. The key is named by `btn` or, failing
      // that, by `number`.
      if (isLearned && !keyOf(device, fields.btn ?? fields.number)?.code) throw new Refusal('该按键未配置');
      obeyed(command(house, device, fields as Attributes, byApp(account)));
    },
  },
  '/device/naturalClassification': { answer: ({ body, house }) => categoryCounts(house, body) },
});
