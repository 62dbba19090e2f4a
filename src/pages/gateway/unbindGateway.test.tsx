import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, told } from '../../components/testScreen';
import UnbindGateway from './UnbindGateway';

const pop = vi.fn();
// The other exports of the module stay real; only `useNavigation` is replaced, so that `pop` can
// be watched.
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => ({ pop }),
}));
vi.mock('../../network/callCloud');
beforeEach(playCloud);

const lamp = { deviceId: 1, deviceName: '吊灯', floorText: '2F', roomName: '主卧' };
/**
 * Both devices carry the same name, so a test has to pick one of them by its index.
 */
const deviceData = [
  { ...lamp, scene: [{ name: '晚安' }], intelligent: [] },
  { ...lamp, deviceId: 2 },
];
const ask = vi.fn();
// Wrapped in a function because `affects` is declared one line further down: naming it directly
// here would throw while the file loads.
beforeEach(() => affects(deviceData));
const affects = (result: object[]) => ask.mockResolvedValue({ ok: false, code: '1000', msg: '', result });
/**
 * The async `act` lets the promises that a tap starts settle before the next expectation.
 */
const tap = (words: string) => act(async () => screen.getByText(words).click());

test('affected scenes and automations are shown first, and only a tick allows the removal', async () => {
  const text = await open(UnbindGateway, { title: '解绑网关', type: 3, ids: [7], deviceData, ask });
  expect(text()).toContain('警告:该网关下有2个设备关联有场景或智能');
  expect(text()).toContain('所在场景:晚安');
  expect(text()).not.toContain('所在智能:');
  // A tap on the name folds the device, which takes its scenes out of the text.
  await act(async () => screen.getAllByLabelText('吊灯')[0].click());
  expect(text()).not.toContain('晚安');

  await tap('解绑');
  expect(cloud.sent).toEqual([]);
  await tap('已确认上述操作');
  // The addresses of pictures are signed anew for each answer.
  affects([{ ...deviceData[0], scene: [{ name: '晚安', icon: 'moon.png?signed=2' }] }, deviceData[1]]);
  // With this answer no screen may close. The tick outlives the failure, as the next tap sends the
  // command without another one.
  cloud.answers.confirmUnBindDevice = '服务器忙';
  await tap('解绑');
  expect(pop).not.toHaveBeenCalled();
  cloud.answers.confirmUnBindDevice = undefined;
  await tap('解绑');
  expect(lastCommand()).toEqual({ ids: [7] });
});

test('scenes and automations that were added meanwhile must be confirmed, too', async () => {
  const text = await open(UnbindGateway, { type: 1, ids: [1], deviceData: [deviceData[0]], ask });
  await tap('已确认上述操作');
  // The list now holds an automation that the tick didn't cover, so the next tap shows it and a
  // second tap still sends nothing.
  affects([{ ...deviceData[0], intelligent: [{ name: '晚安' }] }]);
  await tap('停用');
  expect(text()).toContain('所在智能:晚安');
  await tap('停用');
  expect(cloud.sent, 'the new automation is not confirmed yet').toEqual([]);
  await tap('已确认上述操作');
  // The ids of this answer replace the `[1]` that the screen was opened with. A list that got
  // shorter needs no new tick.
  ask.mockResolvedValue({ ok: false, code: 1000, result: [deviceData[0]], ids: [2] });
  await tap('停用');
  expect(lastCommand(), 'somebody else has disabled the other one').toEqual({ ids: [2] });
  cloud.sent.length = 0;
  ask.mockResolvedValue({ ok: true });
  await tap('停用');
  expect([cloud.sent, told()], 'nothing uses it any more').toEqual([[], '设备已停用']);
});

// For type 1, `isFromManager` makes the difference between closing two screens and three.
test.each([
  [{ type: 1, isFromManager: true }, 2, '设备已停用'],
  [{ type: 1 }, 3, '设备已停用'],
  [{ type: 2 }, 2, '所选设备已停用'],
  [{ type: 3 }, 3, '网关解绑成功'],
])('%o closes %i screens', async (params, screens, words) => {
  const callBack = vi.fn();
  await open(UnbindGateway, { ...params, ids: [7], deviceData, ask, callBack });
  await tap('已确认上述操作');
  await tap(params.type === 3 ? '解绑' : '停用');
  expect(pop).toHaveBeenLastCalledWith(screens);
  expect(told()).toBe(words);
  expect(callBack).toHaveBeenCalledOnce();
});
