import { expect, test } from 'vitest';
import { testCloud } from '../testCloud';

const home = testCloud();

async function visit(shareId: string, use: object = {}) {
  const response = await fetch(`${home.cloud.url}/share`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ shareId, ...use }),
  });
  return response.json();
}
const day = (days: number) =>
  new Date(Date.now() + days * 86_400_000).toLocaleDateString('sv', { timeZone: 'Asia/Shanghai' });

test('a guest uses what was shared and nothing else, from its first day on', async () => {
  const owner = await home.signIn();
  const named = async (deviceName: string) =>
    (await owner('/device/list_v3', { deviceName, showRobot: 1 })).result.list[0];
  const [inside, outside] = [await named('玄关射灯'), await named('客厅主灯')];
  const room = { deviceId: inside.roomId, type: 3 };
  await owner('/device/share/add', { ...room, uuid: 'key' });

  const { result } = await visit('key', { device: outside.deviceId, status: 0 });
  expect(result.title).toBe('玄关');
  expect(result.scenes).toContainEqual(expect.objectContaining({ name: '回家模式' }));
  expect((await named('客厅主灯')).status).toBe(1);
  await visit('key', { device: inside.deviceId, status: 1 });
  expect((await named('玄关射灯')).status).toBe(1);

  const [{ id }] = (await owner('/device/share/list', room)).result;
  await owner('/device/share/update', { id, name: '客人', startDate: day(1), endDate: day(1) });
  expect(await visit('key')).toEqual({ msg: `分享将于${day(1)} 00:00开始` });
  home.cloud.pass({ ms: 86_400_000 });
  expect((await visit('key')).result.until).toContain(`${day(1)} 23:59`);
  expect(await visit('other')).toEqual({ msg: '分享已取消' });
});

test('an ordinary member shares nothing', async () => {
  const member = await home.signIn('13800138001');
  const [device] = (await member('/device/list_v3', { showRobot: 1 })).result.list;
  expect(device.shareInfo).toBeUndefined();
  expect(
    await member('/device/share/add', { deviceId: device.deviceId, type: 1, uuid: 'key' }),
  ).toMatchObject({
    code: 1,
  });
});
