/*
 * Checks that the area set for a smart speaker limits what spoken commands can reach, and that
 * what was said can be read back page by page. The steps build on each other: the area is set to
 * an upstairs room, a command fails there, the limit is lifted, and the same command works.
 */
import { expect, test } from 'vitest';
import type { FloorRooms } from '../../../src/contract/places';
import { testCloud } from '../../testCloud';

const home = testCloud();
const speaker = '客厅智能音箱';

test('a smart speaker carries out commands in its own area, and logs them', async () => {
  const [ask, member] = [await home.signIn(), await home.signIn('13800138001')];
  const { deviceId: id } = await ask.device(speaker);
  const isOn = async (name: string) => (await ask.device(name)).status;
  // A `null` location is sent as it is and lifts the limit, while an object is sent as JSON text.
  const place = (location: object | null, by = ask) =>
    by('/device/saveDevice', { id, location: location && JSON.stringify(location) });
  const status = async () => (await ask('/device/getDeviceStatus', { deviceId: id })).result;

  const floors: FloorRooms[] = (await ask('/room/listV2', { type: 3 })).result;
  const upstairs = floors.find(({ floor }) => floor === 2)!.listRoom!;
  const study = upstairs.find(({ name }) => name === '书房')!.id;
  // The study is on floor 2, so it can't be combined with floor 1. Floor 9 and the second account
  // are refused as well.
  expect(await place({ floor: 1, roomIds: String(study) })).toMatchObject({ code: 1 });
  expect(await place({ floor: 9 })).toMatchObject({ code: 1 });
  expect(await place({ floor: 2 }, member)).toMatchObject({ code: 1 });
  expect(await place({ floor: 2, roomIds: String(study) })).toMatchObject({ code: 0 });
  expect(await status()).toMatchObject({ floor: 2, floorText: '2F', roomIds: [study] });

  const words = '关闭客厅主灯';
  // The answer is kept to be compared with the log further down.
  const say = home.cloud.tellSpeaker({ speaker, words });
  expect(await isOn('客厅主灯')).toBe(1);
  expect(await place(null)).toMatchObject({ code: 0 });
  expect((await status()).floor).toBeUndefined();
  home.cloud.tellSpeaker({ speaker, words });
  expect(await isOn('客厅主灯')).toBe(0);

  const page = async (pageNum: number) =>
    (await ask('/device/boxControlRecord', { deviceId: id, pageNum, pageSize: 10 })).result.outPageInfo;
  const { list, pages } = await page(1);
  // The newest talk comes first: index 0 is the command that worked, index 1 the one before it.
  expect(list[1]).toMatchObject({ sender: words, responder: say });
  expect(list).toHaveLength(10);
  expect((await page(pages)).list.length).toBeLessThanOrEqual(10);

  // The phrases that the speaker itself suggests must work. The second argument of `expect` names
  // the phrase that failed.
  for (const example of (await status()).commonStatement)
    expect(home.cloud.tellSpeaker({ speaker, words: example }), example).toMatch(/^好的/);
});
