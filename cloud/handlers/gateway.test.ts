/*
 * Follows the removal of a device through its two steps: the first request only reports which
 * scenes and automations use it, and the confirmation removes it together with its scene actions.
 * A device without uses goes at the first request.
 */
import { expect, test } from 'vitest';
import type { DeviceRecord } from '../../src/network/contract/device';
import type { AffectedDevice } from '../../src/network/contract/gateway';
import { testCloud } from '../testCloud';

const { signIn } = testCloud();

test('a device that scenes use goes only after a second word, and takes its actions along', async () => {
  const [owner, member] = [await signIn(), await signIn('13800138001')];
  const named = async (deviceName: string): Promise<DeviceRecord | undefined> =>
    (await owner('/device/list_v3', { deviceName, showRobot: 1 })).result.list[0];
  const { deviceId: id } = (await named('玄关射灯'))!;
  // A member without the right gets the plain code 1, not the 1000 that asks the owner to confirm.
  expect(await member('/device/delV2', { id, type: 1 })).toMatchObject({ code: 1 });

  const refused = await owner('/device/delV2', { id, type: 1 });
  const [{ scene, intelligent }]: AffectedDevice[] = refused.result;
  expect(refused.code).toBe(1000);
  expect(scene).toContainEqual({ name: '回家模式', floor: 1, floorText: '1F', roomName: '玄关' });
  expect(intelligent).not.toHaveLength(0);
  // The refusal must not have removed anything yet.
  expect(await named('玄关射灯')).toBeDefined();

  const countOf = async () => {
    const { list } = (await owner('/scene/list_v3', { sceneName: '回家模式' })).result;
    // The scene's own count shows whether its action went with the device.
    return list[0].deviceCount;
  };
  const before = await countOf();
  expect(await owner('/device/confirmUnBindDevice', { ids: [id] })).toMatchObject({ code: 0 });
  expect(await named('玄关射灯')).toBeUndefined();
  expect(await countOf()).toBe(before - 1);

  const { deviceId: unused } = (await named('客厅鱼缸'))!;
  expect(await owner('/device/delV2', { id: unused, type: 1 })).toMatchObject({ code: 0 });
  expect(await named('客厅鱼缸')).toBeUndefined();
});
