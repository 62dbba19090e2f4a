/*
 * Drives music boxes and loudspeakers through the requests an app would send, then reads their
 * state back. Two tests call `live` of the kind directly instead, because the end of a song is
 * easier to reach with a made-up state. Requests that must fail are recognised by code 1, and
 * accepted ones by code 0. The tests share one cloud, so changes to a device can outlast the test
 * that made them.
 */
import { expect, test } from 'vitest';
import type { MusicAction } from '../../../src/contract/device/music';
import { kinds, type Attributes } from '../../world/kinds';
import { testCloud } from '../../testCloud';

const cloud = testCloud();
const { signIn } = cloud;

test('a music box does what it is told, and refuses what it cannot play', async () => {
  const ask = await signIn();
  const { deviceId } = await ask.device('背景音乐');
  const order = (action: MusicAction, actionValue?: number | string) =>
    ask('/music/control', { deviceId, action, actionValue });
  const state = async (): Promise<Attributes> =>
    JSON.parse((await ask('/music/detail', { deviceId })).result.deviceStatus);
  const songs = JSON.parse(String((await state()).playSongs));
  // This song is in the list but cannot be played, so it must be refused when chosen and skipped
  // by `next`.
  const withdrawn = songs.findIndex(({ name }: { name: string }) => name === '绝版');

  expect(await order('playSongByIndex', withdrawn)).toMatchObject({ code: 1 });
  // Starting one song before the withdrawn one, `next` has to land one song after it. That is the
  // last of the list, so another `next` wraps round to the first.
  expect(await order('playSongByIndex', withdrawn - 1)).toMatchObject({ code: 0 });
  await order('next');
  expect(await state()).toMatchObject({ song: JSON.stringify(songs[withdrawn + 1]), progress: 0 });
  await order('next');
  expect(await state()).toMatchObject({ song: JSON.stringify(songs[0]) });
  // A position beyond the end is cut to the length of the song.
  await order('seekTo', 9999);
  expect((await state()).progress).toBe((await state()).duration);

  expect(await order('switchmode', 'switchmode_extsd')).toMatchObject({ code: 1 });
  await order('switchmode', 'switchmode_auxin');
  // This source has no song list, so song, list and duration are emptied. `next` must still be
  // accepted with nothing to move to.
  expect(await state()).toMatchObject({ song: '{}', playSongs: '[]', duration: 0 });
  expect(await order('next')).toMatchObject({ code: 0 });

  await order('powerOff');
  // The order itself changes just `screenOn`; that playing stops with it is up to the state rules
  // behind `command`.
  expect(await state()).toMatchObject({ screenOn: 'false', playStatus: 3 });
  expect(await order('play')).toMatchObject({ code: 1 });
  // The general switch of a device must wake the box as `powerOn` would, and playing resumes.
  await ask('/device/update', { id: deviceId, status: 1 });
  expect(await state()).toMatchObject({ screenOn: 'true', playStatus: 1 });
});

test.each([
  ['REPEAT_ALL', { song: expect.stringContaining('湖畔晨风') }],
  ['REPEAT_ONE', { song: expect.stringContaining('灯塔') }],
  ['ORDER', { playStatus: 3 }],
])('after the last song, %s', (mode, follows) => {
  const { live, state } = kinds.iot_background_music;
  const song = JSON.stringify({ name: '灯塔' });
  // Well before the end, 6 units of time do nothing but move the progress from 0 to 6, whatever
  // the mode.
  expect(live!({ ...state, mode, song, progress: 0 }, 6)).toEqual({ progress: 6 });
  // Starting 6 before the end, the same step reaches the duration exactly, and the mode decides
  // what follows: the first song, the same one, or a stop.
  expect(live!({ ...state, mode, song, progress: Number(state.duration) - 6 }, 6)).toMatchObject(follows);
});

test('senseless commands stop neither a music box nor the house', async () => {
  const ask = await signIn();
  const { deviceId } = await ask.device('背景音乐');
  // Each plain object inherits a `constructor`, so a careless lookup in a table of sources would
  // find one.
  expect(
    await ask('/music/control', { deviceId, action: 'switchmode', actionValue: 'constructor' }),
  ).toMatchObject({ code: 1 });
  // The general command stores text that is no JSON as the song. Later steps parse it and must get
  // over that.
  await ask('/device/controlCommon', { id: deviceId, song: '{' });
  expect(await ask('/music/control', { deviceId, action: 'next' })).toMatchObject({ code: 0 });
  const { live, state } = kinds.iot_background_music;
  expect(live!({ ...state, song: '{', progress: state.duration }, 6)).toMatchObject({ progress: 0 });
});

test('loudspeakers belong to the player, and show what it plays', async () => {
  const ask = await signIn();
  const { deviceId: player } = await ask.device('影音室功放与投影');
  const { deviceId: speaker } = await ask.device('影音室左前音箱');
  const statusOf = async (deviceId: number) => (await ask('/device/getDeviceStatus', { deviceId })).result;
  expect(await statusOf(speaker)).toMatchObject({ musicDeviceId: player });
  // Switching the loudspeaker itself must show in the list its player gives.
  await ask('/device/controlCommon', { id: speaker, status: 0 });
  const { loudspeakers } = await statusOf(player);
  expect(loudspeakers).toContainEqual({ deviceId: speaker, name: '左前音箱', status: 0 });
  // 2 is the number the `next` order sends, too. The song is changed at the player, and the
  // loudspeaker must report the same name.
  await ask('/device/controlCommon', { id: player, number: 2 });
  const [{ name }, { name: played }] = [await statusOf(speaker), await statusOf(player)].map(
    ({ deviceStatus }) => JSON.parse(deviceStatus),
  );
  expect(name).toBe(played);
});

test('a music box keeps the permission for the rooms of one house', async () => {
  const ask = await signIn();
  const { deviceId } = await ask.device('背景音乐');
  const { serialNumber } = (await ask('/device/setDevice/v2', { id: deviceId })).result;
  const roomsOf = async (houseId: number) =>
    (await ask('/room/listV2', { type: 2, houseId })).result.flatMap(
      ({ listRoom }: { listRoom: { id: number }[] }) => listRoom.map(({ id }) => id),
    );
  const chosen = (ids: number[]) => ids.map((businessId) => ({ businessId }));
  // `more` is spread last, so a test can replace the scope.
  const submit = (houseId: number, scopes: object[] | null, more = {}) =>
    ask('/device/permission/submit', { serialNumber, type: 1, scope: 2, houseId, scopes, ...more });
  const query = async () => (await ask('/device/permission/query', { deviceId })).result;

  expect((await query()).scope).toBeUndefined();
  const [own, other] = [await roomsOf(1), await roomsOf(2)];
  // Rooms of house 2 do not count as rooms of house 1.
  expect(await submit(1, chosen(other))).toMatchObject({ code: 1 });
  // Scope 2 means chosen rooms, so an empty choice is refused.
  expect(await submit(1, [])).toMatchObject({ code: 1 });
  // Scope 1 needs no rooms, so here the refusal can come from nothing but the house.
  expect(await submit(5, null, { scope: 1 })).toMatchObject({ code: 1 });
  expect(await submit(2, chosen(other.slice(0, 1)))).toMatchObject({ code: 0 });
  const { floors, ...about } = await query();
  expect(about).toMatchObject({ houseId: 2, scope: 2, type: 1 });
  expect(floors[0].rooms[0]).toMatchObject({ id: other[0], isSelected: true });
  // Room ids must differ between the houses, or the refusal of foreign rooms above would prove
  // nothing.
  expect(own).not.toContain(other[0]);
});
