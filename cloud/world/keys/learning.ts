import { send } from '../control';
import type { Device, House } from '../house';
import { part } from '../part';
import { belongings, remoteOf, type Code, type RemoteKey } from '../gateway/remotes';

/** Gateways that are learning a key, and wait for somebody to press it on an old remote. */
const listeners = part((_house: House) => new Set<(code: Code) => void>());

/** Milliseconds that the family needs to find the old remote. */
const search = 4000;

/** The keys of the old remote that this device replaces. */
function oldKeys(house: House, device: Device) {
  const { remotes } = belongings(house);
  const own = remotes.find(({ name }) => name.includes(device.name) || device.name.includes(name));
  return (own ?? remotes.at(-1)!).keys;
}

/** The key of the old remote with the same name. */
export const sameKey = (house: House, device: Device, { name }: RemoteKey) =>
  oldKeys(house, device).find((key) => name && key.name === name);

/** The old remote's key with the same name, or else the one at the same place. */
function oldKey(house: House, device: Device, key: RemoteKey) {
  const keys = oldKeys(house, device);
  const { keys: fixed, custom } = remoteOf(device);
  const place = [...fixed, ...custom].indexOf(key);
  return sameKey(house, device, key) ?? keys[place % keys.length];
}

/** A device's last attempt to learn a key. Its status is 0 when it failed, 1 when it succeeded, 2 while it listens. */
export const attemptOf = part((_device: Device) => ({ prefix: '', statusOf: () => 0 }));

/**
 * The gateway waits until somebody presses a key of an old remote, and stores its code in `key`, or until `givenUp`.
 * Returns whether the key has learned a code. Unless a test presses a key, the family does after a while.
 */
export const learn = (house: House, device: Device, key: RemoteKey, givenUp: AbortSignal) =>
  new Promise<boolean>((resolve) => {
    const end = (code?: Code) => {
      if (!listeners(house).delete(end)) return;
      if (code) key.code = code;
      press();
      resolve(code !== undefined);
    };
    listeners(house).add(end);
    const press = house.cloud.after(search, () => end(oldKey(house, device, key).code));
    givenUp.addEventListener('abort', () => end());
  });

export const remoteControls = (cloud: { houses: House[] }) => ({
  /** Somebody presses a key of an old remote, by its name or number. Only the gateway hears it if one is learning. */
  pressRemote({ remote, key }: { remote: string; key: string | number }) {
    for (const house of cloud.houses) {
      const own = belongings(house).remotes.find(({ name }) => name === remote);
      const code = own?.keys.find(({ btn, name }) => btn === key || name === key)?.code;
      if (!code) continue;
      const hear = [...listeners(house)].at(-1);
      return hear ? hear(code) : send(house, code, { name: '遥控器' });
    }
    throw new Error(`no remote ${remote} with a key ${key}`);
  },

  /** The state of an appliance that is in no network, such as a fan. */
  lookAt({ appliance }: { appliance: string }) {
    const all = cloud.houses.flatMap((house) => belongings(house).appliances);
    return all.find(({ name }) => name === appliance)?.state;
  },
});
