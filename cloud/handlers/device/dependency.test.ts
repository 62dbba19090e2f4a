/*
 * Follows one dependency through its changes, using the answer codes 0 and 1 to tell accepted
 * requests from refused ones. The order matters, because each change starts from the attributes
 * that the one before left.
 */
import { expect, test } from 'vitest';
import type { DependencyRecord } from '../../../src/contract/device/dependency';
import { testCloud } from '../../testCloud';

const { signIn } = testCloud();

test('a dependency keeps each attribute once, and at least one', async () => {
  const owner = await signIn();
  const idOf = async (deviceName: string) => (await owner.device(deviceName)).deviceId;
  const deviceId = await idOf('客厅空调');
  for (const name of ['阳台门磁', '客厅主灯'])
    await owner('/device/chooseDpyDevice', { deviceId, dpyDeviceId: await idOf(name) });

  const list = async (): Promise<DependencyRecord[]> =>
    (await owner('/device/dependencyList', { deviceId: String(deviceId) })).result;
  const [door, lamp] = await list();
  expect(door).toMatchObject({
    roomName: '阳台',
    dpyAttributes: [{ keyLabel: '状态', valueLabel: '已关闭' }],
  });
  const change = async (type: number, key: string, value?: number) =>
    (await owner('/device/saveDpyAttribute', { deviceId, id: lamp.id, type, key, value })).code;
  // The lamp starts with `status` alone, so deleting it and adding it again are both refused.
  // Adding `light` makes two, and type 4 then replaces the value of `status` in its place, which
  // keeps it first.
  expect(await change(2, 'status')).toBe(1);
  expect(await change(1, 'status', 0)).toBe(1);
  expect(await change(1, 'light', 30)).toBe(0);
  expect(await change(4, 'status', 0)).toBe(0);
  const shown = (await list())[1].dpyAttributes!.map(({ valueLabel }) => valueLabel);
  expect(shown).toEqual(['关闭', '30%']);
});
