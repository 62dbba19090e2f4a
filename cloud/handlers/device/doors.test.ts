import { expect, test } from 'vitest';
import type { DeviceRecord } from '../../../src/contract/device/device';
import type { DoorPasswordEntry } from '../../../src/contract/device/doors';
import { testCloud } from '../../testCloud';

const own = testCloud();

test('a door opens to the codes that it was given, until they are deleted', async () => {
  const owner = await own.signIn();
  const door = '入户智能门锁';
  const { result } = await owner('/device/list_v3', { showRobot: 1, deviceName: door });
  const { deviceId }: DeviceRecord = result.list[0];
  const status = async () => (await owner('/device/getDeviceStatus', { deviceId })).result;
  const type = (code: string) => own.cloud.tryLock({ lock: door, code });

  expect(type('246810')).toBe(false);
  const code = { id: deviceId, name: '快递', password: '246810' };
  expect(await owner('/device/changeDoorPwd', { ...code, password: '2468a0' })).toMatchObject({ code: 1 });
  expect(await owner('/device/changeDoorPwd', code)).toMatchObject({ code: 0 });
  expect(await owner('/device/changeDoorPwd', { ...code, name: '又一个' })).toMatchObject({ code: 1 });
  expect(type('246810')).toBe(true);
  const { deviceStatus, pwdList } = await status();
  expect(JSON.parse(deviceStatus)).toMatchObject({ status: 1, statusText: '已开锁' });
  expect(JSON.stringify(pwdList)).not.toContain('246810');

  const { id } = pwdList.find(({ name }: DoorPasswordEntry) => name === '快递');
  expect(await owner('/device/changeDoorPwd', { id })).toMatchObject({ code: 0 });
  expect(type('246810')).toBe(false);
  expect((await status()).pwdList).toHaveLength(pwdList.length - 1);
});
