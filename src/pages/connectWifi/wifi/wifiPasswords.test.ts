import { beforeEach, expect, test, vi } from 'vitest';
import { rememberedPasswords, rememberPassword } from './wifiPasswords';

const stores = vi.hoisted(() => {
  const store = () => {
    const entries = new Map<string, string>();
    return {
      entries,
      getItem: async (key: string) => entries.get(key) ?? null,
      setItem: async (key: string, value: string) => void entries.set(key, value),
      removeItem: async (key: string) => void entries.delete(key),
    };
  };
  return { plain: store(), secure: store() };
});
vi.mock('../../../native/keyValueStore', () => ({ keyValueStore: stores.plain }));
vi.mock('../../../native/secureStore', () => ({ secureStore: stores.secure }));
const key = 'WifiSsidAndPassWord';

beforeEach(() => {
  stores.plain.entries.clear();
  stores.secure.entries.clear();
});

test('the plain list of earlier versions moves into the protected store', async () => {
  stores.plain.entries.set(key, '{"Home":"secret","Cafe":""}');
  expect((await rememberedPasswords()).get('Home')).toBe('secret');
  expect(stores.plain.entries.size).toBe(0);
  expect(stores.secure.entries.get(key)).toBe('{"Home":"secret","Cafe":""}');
});

test('keeps the last password of each network, whatever that is called', async () => {
  stores.secure.entries.set(key, 'broken');
  await rememberPassword('__proto__', 'a');
  await rememberPassword('"书房"🏡', 'b');
  await rememberPassword('"书房"🏡', 'c');
  expect([...(await rememberedPasswords())]).toEqual([
    ['__proto__', 'a'],
    ['"书房"🏡', 'c'],
  ]);
  expect((await rememberedPasswords()).get('constructor')).toBeUndefined();
});
