/*
 * Drives the pages that bind a wireless switch, from the list with its function picker through the
 * timed wait to the result, against a mocked cloud and a mocked navigation. `start` opens the
 * waiting page, makes time fake and taps to begin. After that `pass` moves the clock, while
 * `status` or `cloud.answers` sets what later questions about the binding are told. The navigation
 * mock and the event listener are shared by the tests, so their recorded calls are cleared before
 * each one.
 */
import { act, cleanup } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, tap, told } from '../../components/testScreen';
import { callCloud, type CallOptions } from '../../network/callCloud';
import { eventBus } from '../../utils/eventBus';
import { CustomPicker } from '../../utils/overlays';
import SwitchBinding from './SwitchBinding';
import SwitchBindingResult from './SwitchBindingResult';
import SwitchList from './SwitchList';

/**
 * One shared object, so the pages and the tests see the same mocks. Vitest hoists `vi.mock` above
 * this line, which is why the factory may name `navigation` only inside the function that a page
 * calls later, when it is set.
 */
const navigation = { isOpen: () => true, push: vi.fn(), replace: vi.fn(), pop: vi.fn() };
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn(), heardAhead: vi.fn() }));

const heard = vi.fn();
eventBus.on('SwitchSuccessBidingNotification', heard);
// Clearing drops the recorded calls but keeps the implementations, so it may come after
// `playCloud`.
beforeEach(() => {
  playCloud();
  vi.clearAllMocks();
});
afterEach(() => void vi.useRealTimers());

/**
 * The async form also lets promises settle between timers, so an answer can lead to the next step
 * within one call. `pass(19.5)` moves the clock by 19500 ms.
 */
const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));
const polls = () => cloud.sent.filter(({ key }) => key === 'bindingResult').length;
const light = { deviceId: 3, id: 8, text: '切换', key: 'onoff' };

/** Opens the screen, and starts the 20 seconds for pressing a switch. */
async function start(target: object) {
  cloud.answers.switchBiding = '0107serial';
  vi.mocked(callCloud).mockImplementation(async (key, body, { signal }: CallOptions = {}) => {
    cloud.sent.push({ key, body });
    if (key === 'switchBiding') return { ok: true, result: '0107serial' } as never;
    // Without a set answer, a question stays open until its signal is aborted, and then fails with
    // code -1010. The answer is read at the moment of asking, so setting one later affects only
    // later questions.
    const given = new Promise((resolve) =>
      signal?.addEventListener('abort', () => resolve({ ok: false, code: -1010 })),
    );
    return (await Promise.race([given, cloud.answers.bindingResult ?? given])) as never;
  });
  const text = await open(SwitchBinding, target);
  // Must come before the tap: the countdown and the questions it starts have to run on the fake
  // clock that `pass` moves.
  vi.useFakeTimers();
  await tap('点击开始');
  return text;
}
const status = (result: object) => (cloud.answers.bindingResult = { ok: true, result });

test('unanswered questions do not end the 20 seconds for pressing a switch, in which a second tap does nothing', async () => {
  const text = await start({ deviceParams: light });
  expect(lastCommand()).toEqual({ must: 1, ...light });
  await press(/^20s/);
  await pass(19.5);
  // Nine questions by 19.5 s fit one every two seconds, at 2, 4 and so on up to 18, although none
  // was answered. The last half second still reads as 1s.
  expect([polls(), text()]).toEqual([9, expect.stringContaining('1s')]);
  expect(cloud.sent.filter(({ key }) => key === 'switchBiding')).toHaveLength(1);
  expect(navigation.replace).not.toHaveBeenCalled();
  await pass(0.5);
  const failed = { statusCode: 0, deviceParams: light };
  expect(navigation.replace).toHaveBeenCalledExactlyOnceWith('SwitchBindingResult', failed);
  expect(told()).toBeUndefined();
});

test.each([
  ['bound', { ok: true, result: { status: '1' } }, { statusCode: 1 }],
  [
    'already in use',
    { ok: true, result: { status: 3, info: '已绑定台灯' } },
    { statusCode: 3, sceneId: 5, suspendingText: '已绑定台灯', bindSeriaNO: '0107serial' },
  ],
  ['refused', { ok: false, code: 500, msg: '绑定已失效' }, { statusCode: 0, sceneId: 5 }],
])('a switch that is %s ends the waiting at once', async (_, answer, outcome) => {
  await start({ sceneId: 5 });
  // Status 2 keeps the page waiting, so the outcome checked below can only come from the answer
  // set after these four seconds.
  status({ status: 2 });
  await pass(4);
  cloud.answers.bindingResult = answer;
  await pass(2);
  expect(navigation.replace).toHaveBeenCalledExactlyOnceWith('SwitchBindingResult', outcome);
  expect([heard.mock.calls.length, told()]).toEqual([
    outcome.statusCode === 1 ? 1 : 0,
    answer.ok ? undefined : '绑定已失效',
  ]);
});

test('no result page opens after the person has left', async () => {
  await start({ sceneId: 5 });
  await pass(2);
  // Unmounts the page after its first question. The success set next would open the result page if
  // anything still asked, so the count of questions has to stay at one.
  cleanup();
  status({ status: 1 });
  await pass(30);
  expect([polls(), navigation.replace.mock.calls, heard.mock.calls]).toEqual([1, [], []]);
});

test('a switch in use is bound once the person agrees, on the same page', async () => {
  const conflict = { statusCode: 3, suspendingText: '已绑定台灯', bindSeriaNO: 's', sceneId: 5 };
  const text = await open(SwitchBindingResult, conflict);
  // A refusal must leave the conflict on screen and announce nothing, so that the person can agree
  // a second time.
  cloud.answers.switchBiding = '绑定已失效';
  await tap('确定');
  expect([text(), heard.mock.calls]).toEqual([expect.stringContaining('已绑定台灯'), []]);
  cloud.answers.switchBiding = undefined;
  await tap('确定');
  expect(lastCommand()).toEqual({ sceneId: 5, mustPrefix: 's', must: 0 });
  expect([text(), heard.mock.calls.length]).toEqual(['配对状态开关绑定成功返回', 1]);
});

test('a new switch gets the chosen function of its device, even if two functions have the same name', async () => {
  // The digits of `prefix` are shown as a moment: 20261107093015 reads 11-07 and 09:30:15. The
  // second entry lacks these fields and shows its name alone.
  cloud.answers.bindingList = [
    { id: 1, name: '书桌', pressType: '0', prefix: '20261107093015ab', floorText: '2F', roomName: '书房' },
    { id: 2, name: '床头' },
  ];
  const text = await open(SwitchList, { deviceData: { id: 3 } });
  expect(text()).toContain('书桌长按2F书房11-0709:30:15床头没有更多了');
  const options = [1, 2].map((id) => ({ id, text: '切换', key: `way${id}` }));
  cloud.answers.bindingOptions = options;
  // The picker answers with a position, not an id: 1 means `options[1]`, whose id is 2. With equal
  // names, the text could not tell the two apart.
  vi.spyOn(CustomPicker, 'open').mockResolvedValueOnce({ values: [1] } as never);
  await tap('添加功能');
  expect(navigation.push).toHaveBeenCalledExactlyOnceWith('SwitchBinding', {
    deviceParams: { deviceId: 3, ...options[1] },
  });
});
