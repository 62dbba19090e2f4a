/*
 * Checks how devices are added by serial number: who may add them, to which house and room, and
 * what is answered when a device needs another way. Successful additions are confirmed through the
 * device list.
 */
import { expect, test } from 'vitest';
import type { DeviceRecord } from '../../../src/contract/device/device';
import { testCloud } from '../../testCloud';

const { signIn } = testCloud();

test('a new device is added to one house at a time, and to the chosen room', async () => {
  const [owner, member, father] = await Promise.all(
    ['13800138000', '13800138001', '13800138005'].map((phone) => signIn(phone)),
  );
  const seriaNo = 'SNO_24A0519';
  const found = async (): Promise<DeviceRecord[]> =>
    (await owner('/device/list_v3', { deviceName: '新空气检测仪', showRobot: 1 })).result.list;

  // The member's attempt must leave nothing behind, or the owner's request below would be refused.
  expect(await member('/device/seriaNo', { seriaNo })).toMatchObject({ code: 1 });
  expect(await owner('/device/seriaNo', { seriaNo })).toMatchObject({
    code: 0,
    result: '新空气检测仪添加成功',
  });
  // Without a room in the request the device is added with an empty room name.
  const [{ deviceId, roomName }] = await found();
  expect(roomName).toBe('');
  expect(await owner('/device/seriaNo', { seriaNo })).toMatchObject({ msg: '该设备已在您的房屋中' });
  expect(await father('/device/seriaNo', { seriaNo })).toMatchObject({ msg: '该设备已被其他房屋绑定' });

  // Unbinding frees the number; otherwise adding it again to the new room would be refused as
  // already present.
  await owner('/device/confirmUnBindDevice', { ids: [deviceId] });
  const room = (await owner('/room/addRoom', { name: '茶室', floor: '2F' })).result;
  expect(room).toMatchObject({ floor: 2, floorText: '2F' });
  await owner('/device/seriaNo', { seriaNo, roomId: room.id });
  expect(await found()).toMatchObject([{ roomName: '茶室', floor: 2 }]);
});

test('a number is found as people type it', async () => {
  const owner = await signIn();
  expect(await owner('/device/seriaNo', { seriaNo: 'SNO_ 24a0519 ' })).toMatchObject({ code: 0 });
  // The refusal shows that the number typed with spaces led to this same device.
  expect(await owner('/device/seriaNo', { seriaNo: 'SNO_24a0519' })).toMatchObject({
    msg: '该设备已在您的房屋中',
  });
});

// Code 1000 asks for the Wi-Fi setup, 1001 stands for a music box and 1 is a plain refusal. Just
// the fields given here are compared, so the guide's texts and pictures may change.
test.each([
  ['SNO_24L0117', { code: 1000, result: { code: '2', typeCode: '110' } }],
  ['SNO_24M0526', { code: 1001 }],
  // Belongs to a gateway that the house doesn't have yet.
  ['SNO_24Z0610', { code: 1 }],
])('%s needs something else first', async (seriaNo, answer) => {
  const owner = await signIn();
  expect(await owner('/device/seriaNo', { seriaNo })).toMatchObject(answer);
});
