/*
 * Exercises searching, addressing and group control of the lamps on a DALI gateway through the
 * test cloud. Bus requests answer only as the house's clock moves, so they run through done, while
 * plain requests are simply awaited. The expected levels assume a house that the tests before have
 * not changed.
 */
import { expect, test, vi } from 'vitest';
import type { DaliDeviceRecord } from '../../../src/contract/gateway/dali';
import type { GatewayRecord } from '../../../src/contract/gateway/gateway';
import { testCloud } from '../../testCloud';

const house = testCloud();

/** Runs the cloud's clock until the slow bus has answered. */
async function done<Answer>(answer: Promise<Answer>) {
  let isThere = false;
  void answer.finally(() => (isThere = true));
  // Time passes in steps of a second because a single jump could come before the request has set
  // its timer. The flag is set on failure too, so a refused request ends the waiting as well.
  await vi.waitUntil(() => {
    house.cloud.pass({ ms: 1000 });
    return isThere;
  });
  return answer;
}

async function openBus() {
  const ask = await house.signIn();
  const { result } = await ask('/controller/setmanage_v2', { key: 'DALI' });
  // Takes the first gateway of the first entry, which is enough for these tests.
  const [{ id: deviceId }]: GatewayRecord[] = result[0].devices;
  const namesOf = (lamps: DaliDeviceRecord[]) => lamps.map(({ name }) => name);
  return {
    ask,
    lists: async () => (await ask('/gateway/device/detail', { deviceId })).result,
    run: (path: string) => done(ask(path, { deviceId })),
    search: async () => namesOf((await done(ask('/gateway/gateway/scan', { deviceId }))).result),
  };
}

test('a search brings new lamps into the house, but only one of two with the same address', async () => {
  const { lists, run, search } = await openBus();
  const before = (await lists()).deviceList.length;
  const first = await search();
  expect(first).toContain('餐厅筒灯1');
  expect(first).not.toContain('餐厅筒灯2');
  expect(first, 'lamps that are offline').not.toContain('负一层影音室天花板氛围灯带');
  // The search names all lamps that answered, including those the house already had, so the growth
  // of the list tells how many are new.
  expect((await lists()).deviceList).toHaveLength(before + 2);

  await run('/gateway/address/assigned');
  // With addresses of their own, both lamps are heard. The second comes last because lamps new to
  // the house are added after the known ones.
  expect(await search()).toEqual([...first, '餐厅筒灯2']);
  await run('/device/clearDaliDeviceAddress');
  // Lamps without an address cannot be heard, even though the house still has them.
  expect(await search()).toEqual([]);
});

test('a group sets all its lamps, each within its limits', async () => {
  const { ask, lists } = await openBus();
  const group = (await lists()).groupList.find(({ name }: DaliDeviceRecord) => name === '客厅彩光灯组');
  await ask('/device/controlCommon', { id: group.deviceId, color_hex: '#00ff00', light: 30 });
  const { deviceList }: { deviceList: DaliDeviceRecord[] } = await lists();
  // The state travels as JSON text inside the record and has to be parsed.
  const stateOf = (lamp: string) =>
    JSON.parse(String(deviceList.find(({ name }) => name === lamp)!.deviceStatus));
  expect(stateOf('影音室彩光灯')).toMatchObject({ status: 1, light: 30, color: '#00ff00' });
  expect(stateOf('客厅双色温筒灯')).toMatchObject({ status: 1, light: 30 });
  expect(stateOf('客厅主灯'), 'a lamp in another group').toMatchObject({ light: 80 });
});

test('a group is on as long as one of its lamps is, whoever switches them', async () => {
  const { ask } = await openBus();
  const groups = async () =>
    (await Promise.all(['客厅色温灯组', '客厅彩光灯组'].map(ask.device))).map(({ value }) => value);
  const dim = async (name: string, light: number) =>
    ask('/device/controlCommon', { id: (await ask.device(name)).deviceId, light });
  // The two groups share 客厅双色温筒灯 at 64, and 客厅主灯 at 80 belongs to the first only. Switching off
  // the 80 leaves the first group at 64, and switching off the shared lamp takes both to 0.
  expect(await groups()).toEqual([80, 64]);
  await dim('客厅主灯', 0);
  expect(await groups()).toEqual([64, 64]);
  await dim('客厅双色温筒灯', 0);
  expect(await groups()).toEqual([0, 0]);
  await ask('/device/controlCommon', { id: (await ask.device('客厅彩光灯组')).deviceId, status: 1 });
  // Switching on the second group lights the shared lamp, which brings the first group back on as
  // well.
  expect(await groups()).toEqual([64, 64]);
  await ask('/device/confirmUnBindDevice', { ids: [(await ask.device('客厅双色温筒灯')).deviceId] });
  expect(await groups(), 'without the lamp that they shared').toEqual([0, 64]);
});
