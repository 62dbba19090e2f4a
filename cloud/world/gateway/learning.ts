import { send } from '../control';
import type { Device, House } from '../house';
import { part } from '../part';
import { belongings, remoteOf, type Code, type RemoteKey } from './remotes';

/** Gateways that wait for a key to be pressed before them. */
const listeners = part((_house: House) => new Set<(code: Code) => void>());

/** Milliseconds after which somebody has found the old remote. */
const search = 4000;

/** The old remote that this one replaces, and on it the key with the same name or else at the same place. */
function oldKey(house: House, device: Device, key: RemoteKey) {
  const { remotes } = belongings(house);
  const { keys } =
    remotes.find(({ name }) => name.includes(device.name) || device.name.includes(name)) ?? remotes.at(-1)!;
  const { keys: fixed, custom } = remoteOf(device);
  const place = [...fixed, ...custom].indexOf(key);
  return keys.find(({ name }) => name && name === key.name) ?? keys[place % keys.length];
}

/**
 * The gateway listens until somebody presses a key of an old remote before it, which then is what this key sends, or
 * until it is given up. Answers whether the key has learned anything. Where no test presses one, the family does.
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
  /** Somebody presses a key of an old remote, by its name or its number. Held before a gateway, only that hears it. */
  pressRemote({ remote, key }: { remote: string; key: string | number }) {
    for (const house of cloud.houses) {
      const own = belongings(house).remotes.find(({ name }) => name === remote);
      const code = own?.keys.find(({ btn, name }) => btn === key || name === key)?.code;
      if (!code) continue;
      const [hear] = listeners(house);
      return hear ? hear(code) : send(house, code, { name: '遥控器' });
    }
    throw new Error(`no remote ${remote} with a key ${key}`);
  },

  /** What something does that is in no network, such as a fan. */
  lookAt({ appliance }: { appliance: string }) {
    const all = cloud.houses.flatMap((house) => belongings(house).appliances);
    return all.find(({ name }) => name === appliance)?.state;
  },
});
