/*
 * Checks that keys of remotes and controllers reach the devices they are meant for, that a key
 * press is logged only where it should be, and that the drawn keypads agree with the number of
 * keys the cloud creates. The last check ties the client's layouts to the cloud's key counts, so a
 * change to either must be matched in the other.
 */
import { expect, test } from 'vitest';
import {
  positionsOf,
  ProtocolPanelLayouts,
  RemoteTemplateTable,
} from '../../../src/components/keypad/keypads';
import { testCloud } from '../../testCloud';
import { keyCounts } from './controllers';
import { templates } from './remoteEditor';

const { signIn } = testCloud();

test.each([
  ['影音室投影仪', 2, '影音室功放与投影', { status: 0 }],
  ['全屋新风遥控', 4, '全屋新风', { speed: 3 }],
  ['主卧机顶盒遥控', 3, '主卧网络电视', { power: 1 }],
  ['书房空调遥控', 3, '书房空调', { temperature: 27 }],
])('key %s %i reaches %s', async (remote, btn, device, state) => {
  const ask = await signIn();
  const { deviceId, templateId } = await ask.device(remote);
  // Remotes with a template are pressed through their own path by index, controllers through the
  // common one by btn.
  const [path, body] = templateId
    ? ['/device/remoteControl', { index: btn }]
    : ['/device/controlCommon', { btn }];
  expect(await ask(path, { deviceId, ...body })).toMatchObject({ code: 0 });
  expect(JSON.parse((await ask.device(device)).deviceStatus)).toMatchObject(state);
  // Both names are sent so that the same body asks for a missing key on either path.
  expect(await ask(path, { deviceId, index: 99, btn: 99 })).toMatchObject({ msg: '该按键未配置' });
});

test('a menu key adds nothing to the log of the device that it controls', async () => {
  const ask = await signIn();
  const { result } = await ask('/device/list_v3', { showRobot: 1, deviceName: '影音室' });
  const idOf = (name: string) =>
    result.list.find(({ deviceName }: { deviceName: string }) => deviceName === name).deviceId;
  // The press must appear in the controller's own log and leave that of the projector empty.
  await ask('/device/controlCommon', { deviceId: idOf('影音室投影仪'), btn: 3 });
  const logOf = (name: string) =>
    ask('/logs/list', { type: 1, page: 1, isShowTimer: false, businessId: idOf(name) });
  expect((await logOf('影音室投影仪')).result).toHaveLength(1);
  expect((await logOf('影音室功放与投影')).result).toEqual([]);
});

/**
 * Styles and templates are merged by id here, so their ids must not overlap.
 */
const counts = Object.entries({ ...keyCounts, ...templates });
test.each(counts)('keypad %s draws each key of its remote once', (id, count) => {
  const { rows } = { ...ProtocolPanelLayouts, ...RemoteTemplateTable }[Number(id)]!;
  const drawn = rows.flat().flatMap(positionsOf);
  // Positions count from 0 although buttons count from 1. A key drawn twice or not at all makes
  // the lists differ. The comparison function is needed because the default sort would put 10
  // before 2.
  expect(drawn.sort((one, other) => one - other)).toEqual(Array.from({ length: count }, (_, index) => index));
});
