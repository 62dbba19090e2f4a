/*
 * Describes the keys of remotes and controllers to clients and presses them. Its helpers turn a
 * key into a record and back: idOf makes an id from a device and a button, and keyById finds the
 * key again by computing the same id for the candidates. Other handlers use these helpers too, so
 * a change to how ids are made affects every path that takes a buttonId.
 */
import type {
  ButtonSet,
  KeyRecord,
  KeysApi,
  ProtocolButtonRecord,
} from '../../../src/contract/protocoler/keys';
import { controlled, deviceOf } from '../../accounts/membership';
import { command } from '../../world/control';
import { keyOf, remoteOf, type RemoteKey } from '../../world/gateway/remotes';
import type { Device, House } from '../../world/house';
import { byApp } from '../../world/journal';
import { handlers, Refusal } from '../handler';

/**
 * Clients learn only whether a key has a code, not the code itself.
 */
const record = ({ btn, name, code }: RemoteKey): KeyRecord => ({ btn, name, isConfig: code ? 1 : 0 });

/** Key ids must differ between devices. */
export const idOf = (device: Device, { btn }: RemoteKey) => device.id * 1000 + btn;

/** Searches the devices that `isOne` accepts. */
export function keyById(house: House, id: unknown, isOne: (device: Device) => boolean) {
  // The id is compared with a computed one rather than taken apart: button 3 of device 12 has the
  // id 12003. This stays unique as long as buttons are numbered below 1000.
  for (const device of house.devices.filter(isOne)) {
    const { keys, custom } = remoteOf(device);
    const key = [...keys, ...custom].find((each) => idOf(device, each) === Number(id));
    if (key) return { device, key };
  }
  // Reached when no accepted device has the key, which includes keys that exist only on devices
  // isOne turned down.
  throw new Refusal('按键不存在');
}

export const keyRecord = (device: Device, key: RemoteKey): ProtocolButtonRecord => ({
  ...record(key),
  buttonId: idOf(device, key),
});

/**
 * Keeps the keys of the style apart from added ones, because clients get them as two lists.
 */
export function buttonSet(device: Device): ButtonSet {
  const { style, keys, custom } = remoteOf(device);
  const records = (list: RemoteKey[]) => list.map((key) => keyRecord(device, key));
  return { style, buttonList: records(keys), customButtonList: records(custom) };
}

export const keysHandlers = handlers<KeysApi>({
  '/device/instructionProtocolButton_v2': {
    needs: ['deviceId'],
    answer: ({ body, house }) => buttonSet(deviceOf(house, body.deviceId)),
  },
  '/device/commonProtocolButton': {
    needs: ['deviceId'],
    answer: ({ body, house }) => buttonSet(deviceOf(house, body.deviceId)),
  },
  '/device/remoteButtonList': {
    needs: ['deviceId'],
    answer({ body, house }) {
      const device = deviceOf(house, body.deviceId);
      // Here both kinds of keys go into one list, with those of the style first.
      const { keys, custom } = remoteOf(device);
      return {
        buttonList: [...keys, ...custom].map((key) => ({
          ...record(key),
          id: idOf(device, key),
          isHidden: key.isHidden ? 1 : 0,
        })),
        isVibration: Boolean(device.extra.isVibration),
      };
    },
  },
  '/device/remoteControl': {
    needs: ['deviceId', 'index'],
    answer({ body, house, account }) {
      const device = controlled(house, body.deviceId);
      // Covers a key without a code as well as one that doesn't exist, such as index 99, before
      // any command is sent.
      if (!keyOf(device, body.index)?.code) throw new Refusal('该按键未配置');
      command(house, device, { btn: body.index }, byApp(account));
    },
  },
});
