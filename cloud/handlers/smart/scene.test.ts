/*
 * Plays through scenes by way of the cloud's requests, as an app would send them. Most tests begin
 * with stage, which signs in and creates an empty scene, and then change devices, run the scene
 * and read the state back. Covered are delays, links to automations in both directions, saving a
 * room's present state, recommendations and spoken names. Delays are tested by moving the cloud's
 * clock, not by waiting.
 */
import { expect, test } from 'vitest';
import type { FloorDeviceGroup } from '../../../src/contract/smart/scene';
import { testCloud } from '../../testCloud';

const home = testCloud();

/**
 * Creates a fresh scene on each call and returns helpers bound to its id. The helper ask unwraps
 * the result, so tests that look at a code or message use owner instead.
 */
async function stage() {
  const owner = await home.signIn();
  const ask = async (path: string, body?: object) => (await owner(path, body)).result;
  // Takes the first match of a search by name, so the names in the tests have to be distinctive.
  const deviceBy = async (deviceName: string) =>
    (await ask('/device/list_v3', { showRobot: 1, deviceName })).list[0];
  // A new scene needs a picture and a group, so the first one offered supplies both.
  const [{ idIconOn: imgId, groupName }] = await ask('/content/getScenePicture');
  const id: number = await ask('/scene/addScene', { name: '电影之夜', groupName, imgId });
  const details = () => ask('/scene/getSceneDetail', { id });
  const run = () => ask('/scene/updateStatus', { id, status: 1 });
  const automation = async (name: string) =>
    (await ask('/intelligent/list')).find((each: any) => each.intelligentName === name);
  return { owner, ask, deviceBy, id, details, run, automation };
}

test('a new scene sets each device after its delay, and enables or disables its automations', async () => {
  const { ask, deviceBy, id, details, run, automation } = await stage();
  const [lamp, curtain] = [await deviceBy('影音室彩光灯'), await deviceBy('落地窗帘')];
  await ask('/scene/chooseDevice', { sceneId: id, deviceIds: `${lamp.deviceId},${curtain.deviceId}` });
  const [detail] = await details();
  // Each value is followed by its delay in seconds: "15,5" sets the light to 15 after 5 seconds.
  const status = '{"light":"15,5","color":"#123456,5"}';
  await ask('/scene/addSceneDetail', { id: detail.id, sceneId: id, deviceId: lamp.deviceId, status });
  // The edited detail keeps its id and shows the delay, while the curtain still has the default
  // action, to open at once.
  expect(await details()).toMatchObject([
    { id: detail.id, executeJson: status, conditionValue: '延迟5秒', conditionTitle: '15%' },
    { deviceName: '落地窗帘', conditionValue: '立即', conditionTitle: '打开' },
  ]);
  const { intelligentId } = await automation('日落后亮灯');
  await ask('/scene/create', { id, intelligentId: [intelligentId] });
  const [link] = await ask('/scene/getIntelligentList', { id });
  // Status 0 on the link means that running the scene switches the automation off, which is
  // checked right after the run.
  await ask('/scene/updateSceneIntelligent', { id: link.id, status: 0 });

  await run();
  expect(await automation('日落后亮灯')).toMatchObject({ activited: 0 });
  const shown = async () => JSON.parse((await deviceBy('影音室彩光灯')).deviceStatus);
  // Checked before the clock moves, to prove that the lamp really waits for its delay.
  expect(await shown()).not.toMatchObject({ light: 15 });
  // Moves the cloud's clock by exactly the 5 seconds of the delay.
  home.cloud.pass({ ms: 5000 });
  expect(await shown()).toMatchObject({ light: 15, color: '#123456' });
});

// Two automations refer to the scene in opposite ways: one runs it as an action, the other is
// triggered by it. Only the second loses its meaning without the scene, so only that one is named
// in the refusal and deleted.
test('deleting a scene needs a confirmation if it triggers automations; automations that run it stay', async () => {
  const { owner, ask, id, automation } = await stage();
  const rule = { conditionRelation: 1, childrenCondition: [], sendJpush: 0 };
  const dawn = { conditionType: 3, status: 1, hour: 7, minute: 0, type: 2, cyclic: '' };
  // Execute type 3 runs the scene whose id is given.
  const run = { executeType: 3, sceneId: id, executeJson: '1', delay: 0 };
  const notify = { executeType: 1, notify: '开演', executeJson: '01' };
  await ask('/intelligent/save', { ...rule, name: '天亮', condition: [dawn], execute: [run] });
  // Condition type 5 makes the scene the trigger.
  const after = [{ conditionType: 5, businessId: id }];
  await ask('/intelligent/save', { ...rule, name: '随后', condition: after, execute: [notify] });
  const refusal = await owner('/scene/delSceneCheck', { id });
  expect(refusal).toMatchObject({ code: 1000, result: [{ intelligentName: '随后' }] });
  expect(refusal.result).toHaveLength(1);
  // The check by itself must delete nothing.
  expect(await automation('随后')).toBeDefined();
  await ask('/scene/delScene', { id });
  expect(await automation('随后')).toBeUndefined();
  const { intelligentId } = await automation('天亮');
  const { execute } = await ask('/intelligent/detail', { intelligentId, isRecommand: 0 });
  // The action survives with the scene's name, but without an id that could lead to it.
  expect(execute).toEqual([expect.objectContaining({ executeType: 3, name: '电影之夜' })]);
  expect(execute[0].sceneId).toBeUndefined();
  expect((await owner('/scene/getScene/v2', { id })).msg).toBe('场景不存在');
});

// The lamp is set to 37, the room's state saved as a scene, the lamp switched off and the scene
// run. Only a scene that stored both values can bring back status 1 and value 37.
test('the present state of a room becomes a scene that restores it', async () => {
  const { ask, deviceBy } = await stage();
  const lamp = await deviceBy('书房蓝牙台灯');
  const setLamp = (change: object) => ask('/device/update', { id: lamp.deviceId, ...change });
  await setLamp({ value: 37 });
  const rows: any[] = await ask('/room/execute/device/list', { id: lamp.roomId });
  // The rows call the values executeJson, whereas the request expects them as status.
  const deviceModels = rows.map(({ deviceId, executeJson: status }) => ({ deviceId, status }));
  const scene = {
    name: '此刻',
    groupName: '阅读',
    imgId: 7,
    roomId: lamp.roomId,
    isFavorite: 1,
    deviceModels,
  };
  await ask('/scene/generate/auto', scene);
  await setLamp({ status: 0 });
  const { roomId } = await deviceBy('客厅智能音箱');
  const there: any[] = await ask('/room/execute/device/list', { id: roomId });
  // The speaker is in the room, yet it is not among the devices offered for such a scene.
  expect(there.map(({ name }) => name)).not.toContain('客厅智能音箱');
  const [{ id }] = (await ask('/scene/list_v3', { sceneName: '此刻' })).list;
  await ask('/scene/updateStatus', { id, status: 1 });
  expect(await deviceBy('书房蓝牙台灯')).toMatchObject({ status: 1, value: 37 });
});

test('recommendations take devices of the kind that they name, or none', async () => {
  const { ask, deviceBy, owner } = await stage();
  const doersOf = async (intelligentId: number) =>
    (await ask('/intelligent/detail', { intelligentId, isRecommand: 1 })).execute.map(
      ({ name }: any) => name,
    );
  expect(await doersOf(1)).toEqual(['厨房开窗器']);
  expect(await doersOf(2)).toEqual(['全屋新风']);
  const { deviceId } = await deviceBy('全屋新风');
  // With the only matching device gone, the recommendation must come out empty instead of taking
  // another kind.
  await owner('/device/confirmUnBindDevice', { ids: [deviceId] });
  expect(await doersOf(2)).toEqual([]);
});

test('a name belongs to a single thing, and can be taken from it', async () => {
  const { owner, ask, deviceBy, id } = await stage();
  const { deviceId } = await deviceBy('客厅主灯');
  const namesOf = async (iid: number, type: number) =>
    (await ask('/scene/labelList', { iid, type })).map(({ name }: { name: string }) => name);
  await ask('/scene/addLabels', { type: 2, iid: id, remarks: '大灯' });
  const again = { type: 1, iid: deviceId, remarks: '大灯' };
  // The name already belongs to the scene, so giving it to the lamp is refused at first with code
  // 1000.
  expect(await owner('/scene/addLabels', again)).toMatchObject({ code: 1000 });
  // Type 4 takes the name over: the lamp then has it and the scene has none left.
  await ask('/scene/addLabels', { ...again, type: 4 });
  expect([await namesOf(deviceId, 1), await namesOf(id, 2)]).toEqual([['大灯'], []]);
});

test('a scene also sets the devices that were added later', async () => {
  const owner = await home.signIn();
  const empty = async () => (await owner('/scene/list_v3', { sceneName: '周末大扫除' })).result.list[0];
  const floors: FloorDeviceGroup[] = (await owner('/device/listV4', { deviceName: '新风' })).result;
  const [{ deviceId }] = floors[0]!.devices!;
  // Switched off first, so that the value 1 at the end can come only from running the scene.
  await owner('/device/update', { id: deviceId, status: 0 });
  // Goes through chooseDevice, which stores the default action, so no status has to be sent.
  await owner('/scene/chooseDevice', { deviceIds: String(deviceId), sceneId: (await empty()).id });
  expect(await empty()).toMatchObject({ deviceCount: 1 });
  await owner('/scene/updateStatus', { id: (await empty()).id, status: 1 });
  expect((await owner('/device/listV4', { deviceName: '新风' })).result[0].devices[0]).toMatchObject({
    value: 1,
  });
});
