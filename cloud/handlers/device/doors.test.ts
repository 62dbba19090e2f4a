/*
 * Checks door locks from both sides: `tryLock` plays somebody typing a code at the door, while the
 * requests play the app. The first test follows one code from creation to deletion, and the second
 * compares commands with the log entries they leave. Both use the same cloud, so the first test
 * also removes the code it added.
 */
import { expect, test } from 'vitest';
import type { DoorPasswordEntry } from '../../../src/contract/device/doors';
import type { LogEntry } from '../../../src/contract/message/logs';
import { testCloud } from '../../testCloud';

const own = testCloud();

test('a door opens to its codes until they are deleted', async () => {
  const owner = await own.signIn();
  const door = '入户智能门锁';
  const { deviceId } = await owner.device(door);
  const status = async () => (await owner('/device/getDeviceStatus', { deviceId })).result;
  const type = (code: string) => own.cloud.tryLock({ lock: door, code });

  // The code has to fail beforehand, or its success later would prove nothing.
  expect(type('246810')).toBe(false);
  const code = { id: deviceId, name: '快递', password: '246810' };
  // A letter among the digits is refused, and so is a second entry with the same digits under
  // another name.
  expect(await owner('/device/changeDoorPwd', { ...code, password: '2468a0' })).toMatchObject({ code: 1 });
  expect(await owner('/device/changeDoorPwd', code)).toMatchObject({ code: 0 });
  expect(await owner('/device/changeDoorPwd', { ...code, name: '又一个' })).toMatchObject({ code: 1 });
  expect(type('246810')).toBe(true);
  const { deviceStatus, pwdList } = await status();
  expect(JSON.parse(deviceStatus)).toMatchObject({ status: 1, statusText: '已开锁' });
  // The whole list is searched as text, so the digits must not appear under any field.
  expect(JSON.stringify(pwdList)).not.toContain('246810');

  const { id } = pwdList.find(({ name }: DoorPasswordEntry) => name === '快递');
  // The same request with nothing but an id deletes the code.
  expect(await owner('/device/changeDoorPwd', { id })).toMatchObject({ code: 0 });
  expect(type('246810')).toBe(false);
  expect((await status()).pwdList).toHaveLength(pwdList.length - 1);
});

test('a door refuses unknown commands, and logs the others', async () => {
  const owner = await own.signIn();
  const idOf = async (deviceName: string) => (await owner.device(deviceName)).deviceId;
  const log = async (businessId: number, count: number) => {
    const { result } = await owner('/logs/list', { businessId, type: 1, page: 1, isShowTimer: false });
    return result.slice(0, count).map(({ memo }: LogEntry) => memo);
  };
  const [door, cellar, lamp] = await Promise.all(['入户智能门锁', '酒窖门锁', '客厅主灯'].map(idOf));
  const commands = [{ type: 1, value: 2 }, { type: 1, value: 1 }, { type: 1, value: 0 }, { type: 3 }];
  // The commands are awaited one by one, because the log is compared in their order.
  for (const command of commands) await owner('/device/controlCommon', { id: door, ...command });
  await owner('/device/controlCommon', { id: cellar, key: 'status', value: 1 });
  // The newest entry comes first, so this reads backwards: value 2 was logged as 锁常开, 1 as 开锁, 0
  // as 上锁, and type 3 as 刷卡.
  expect(await log(door, 4)).toEqual(['刷卡', '上锁', '开锁', '锁常开']);
  expect(await log(cellar, 1)).toEqual(['开锁']);

  expect((await owner('/device/controlCommon', { id: door, type: 1, value: 7 })).code).not.toBe(0);
  const code = { name: '快递', password: '246810' };
  // The cellar's lock takes commands but no codes, a lamp is no door at all, and a name of spaces
  // counts as missing.
  for (const refused of [
    { ...code, id: cellar },
    { ...code, id: lamp },
    { ...code, id: door, name: ' ' },
  ])
    expect((await owner('/device/changeDoorPwd', refused)).code).toBe(1);
});
