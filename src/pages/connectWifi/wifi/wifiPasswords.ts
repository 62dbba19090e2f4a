import { LocalStorageKeys } from '../../../config/constants';
import { keyValueStore } from '../../../native/keyValueStore';
import { secureStore } from '../../../native/secureStore';
import { parseJson } from '../../../utils/json';

const key = LocalStorageKeys.kWifiSsidPassword;

/** Earlier versions kept the passwords unprotected: moves them into the protected store. */
async function takeOver(): Promise<string | null> {
  const plain = await keyValueStore.getItem(key);
  if (plain === null) return null;
  await secureStore.setItem(key, plain);
  await keyValueStore.removeItem(key);
  return plain;
}

/** Passwords by the name of their network. */
async function read(): Promise<Map<string, string>> {
  const text = (await secureStore.getItem(key)) ?? (await takeOver());
  const entries = Object.entries(Object(parseJson<unknown>(text, {})));
  return new Map(entries.filter((entry): entry is [string, string] => typeof entry[1] === 'string'));
}

export const rememberedPasswords = () => read().catch(() => new Map<string, string>());

/** Where the store cannot be read, nothing is written over it. */
export async function rememberPassword(ssid: string, password: string): Promise<void> {
  try {
    const all = (await read()).set(ssid, password);
    await secureStore.setItem(key, JSON.stringify(Object.fromEntries(all)));
  } catch {
    // The password has to be typed again next time.
  }
}
