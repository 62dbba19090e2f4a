/*
 * Lists the virtual keys of a device and lets people give them other names. The keys come from the
 * custom keys of the device's remote, while the given names are kept apart in aliases under the
 * button number. Reading joins the two, so the original name is never overwritten.
 */
import type { VirtualApi } from '../../../src/contract/protocoler/virtual';
import { deviceOf, managed } from '../../accounts/membership';
import { remoteOf } from '../../world/gateway/remotes';
import { part } from '../../world/part';
import type { Device } from '../../world/house';
import { handlers, Refusal } from '../handler';
import { idOf, keyById } from './keys';

/**
 * Used both to refuse other devices when listing and to limit which devices keyById may find a key
 * on.
 */
const isVirtual = ({ type }: Device) => ['virtual', 'cisco', 'ble-scene-device'].includes(type);

/** The names that people gave the keys, by the keys' numbers. */
const aliases = part((_device: Device): Record<number, string> => ({}));

/**
 * Assigned by position and repeated after six keys: the seventh key, at index 6, gets the first
 * colour again.
 */
const colors = ['#2650D7', '#157F69', '#9A6200', '#5A4FB8', '#0B7C84', '#B3263A'];

export const virtualHandlers = handlers<VirtualApi>({
  '/device/getVirtualButton': {
    needs: ['deviceId'],
    answer({ body, house }) {
      const device = deviceOf(house, body.deviceId);
      if (!isVirtual(device)) throw new Refusal('该设备没有虚拟按键');
      // Three numbers go out for each key: id is merely its place in the list, buttonId is what
      // renaming expects, and number is the key's own button number. An empty given name falls
      // back to the original, which is also sent as primitiveName.
      return remoteOf(device).custom.map((key, index) => ({
        id: index + 1,
        buttonId: idOf(device, key),
        number: key.btn,
        name: aliases(device)[key.btn] || key.name,
        primitiveName: key.name,
        bgcolor: colors[index % colors.length],
        color: '#FFFFFF',
      }));
    },
  },
  '/device/virtualButtonName': {
    needs: ['buttonId', 'name'],
    answer({ body, house, account }) {
      const { device, key } = keyById(managed(house, account), body.buttonId, isVirtual);
      // Cut to 12 characters and stored by button number, the same key under which the list looks
      // it up.
      aliases(device)[key.btn] = String(body.name).slice(0, 12);
    },
  },
});
