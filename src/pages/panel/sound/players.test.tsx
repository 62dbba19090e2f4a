/*
 * Runs the panels of the player, the loudspeaker and the music box against a fake cloud. Status
 * reaches a panel in two ways, as the answer to its first query and through `push`, and commands
 * leave it to be read with `lastCommand`. Many cases turn on the order in which taps, answers and
 * pushes arrive, so some answers are promises that a test resolves by hand. Timers are faked
 * before each test and restored after it, which keeps the song clocks from changing the text under
 * test.
 */
import { act, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  cloud,
  lastCommand,
  open,
  openDevice,
  playCloud,
  press,
  push,
  tap,
  told,
} from '../../../components/testScreen';
import { eventBus } from '../../../utils/eventBus';
import Music from './Music';
import { clockText } from './SongProgress';
import VoiceBox from './VoiceBox';
import VXMusicBox from './VXMusicBox';

vi.mock('../../../network/callCloud');
beforeEach(() => {
  playCloud();
  // The clocks of songs stand still, unless a test moves them.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
});
afterEach(() => void vi.useRealTimers());

test('a player is told what to do, within its limits', async () => {
  const text = await openDevice(Music, 'music', { runningStatus: 1, volume: 95, mode: 3, source: 2 });
  const orders = {
    升高音量: { volume: 100 },
    '播放模式 随机': { mode: 0 },
    上一首: { number: 1 },
    暂停: { runningStatus: 2 },
    播放: { runningStatus: 1 },
  };
  // The orders run one after another in the same open panel. The player starts with
  // `runningStatus` 1, so the pause key is there first, and the play key only appears after it was
  // pressed. A volume of 95 rises to the limit of 100.
  for (const [label, order] of Object.entries(orders)) {
    await press(label);
    expect(lastCommand(), label).toEqual({ id: 12, ...order });
  }
  await tap('蓝牙');
  expect(lastCommand()).toEqual({ id: 12, source: 1 });
  push(12, { name: '灯塔' });
  expect(text(), 'a push says nothing about what it leaves out').toMatch(/灯塔.*顺序.*本地/);
  expect(screen.getByRole('slider').getAttribute('aria-valuenow')).toBe('100');
});

test('a loudspeaker hears that it was switched in the panel of its player, others do not', async () => {
  const loudspeakers = [
    { deviceId: 7, name: '左前', status: 1 },
    { deviceId: 8, name: '右前', status: 0 },
  ];
  const statusCallBack = vi.fn();
  cloud.answers.getDeviceStatus = { deviceStatus: '{}', loudspeakers };
  await open(Music, { deviceData: { deviceId: 12 }, speakerId: '7', statusCallBack });
  // Loudspeaker 8 is not the one named by `speakerId`, so switching it must not reach the
  // callback. Loudspeaker 7 is, although its id is the text '7' there, and going from 1 to 0
  // reports 0.
  await tap('右前');
  await tap('左前');
  expect(lastCommand()).toEqual({ id: 7, status: 0 });
  // From here the cloud refuses. The third tap causes no second callback, and the switch of 左前
  // returns to off.
  cloud.answers.controlCommon = '设备离线';
  await tap('左前');
  expect(statusCallBack.mock.calls).toEqual([[0]]);
  expect(screen.getAllByRole('switch').map((chip) => chip.getAttribute('aria-checked'))).toEqual([
    'false',
    'true',
  ]);
});

test('a loudspeaker that was just switched ignores an older status, which still updates the others', async () => {
  const said = (left: number, right: number) => ({
    deviceStatus: '{}',
    loudspeakers: [
      { deviceId: 7, name: '左前', status: left },
      { deviceId: 8, name: '右前', status: right },
    ],
  });
  cloud.answers.getDeviceStatus = said(0, 0);
  await open(Music, { deviceData: { deviceId: 12 } });
  // The executor of the promise below runs at once and replaces this empty function, so `answer`
  // is the real resolver when it is called.
  let answer: (status: object) => void = () => {};
  cloud.answers.getDeviceStatus = new Promise((resolve) => (answer = resolve));
  // Makes the panel ask for the status again; that query hangs until `answer` is called, so the
  // tap falls in between.
  act(() => eventBus.emit('PushMissedNotification'));
  await tap('左前');
  // The late status says 0 for the left one, which was switched on meanwhile, and 1 for the right
  // one. Keeping the first and taking the second gives two that are on.
  await act(async () => answer(said(0, 1)));
  expect(screen.getAllByRole('switch', { checked: true })).toHaveLength(2);
});

test('a loudspeaker at its loudest is told so once more', async () => {
  await openDevice(VoiceBox, 'loudspeaker', { status: 0, volume: '15' });
  await press('升高音量');
  // The volume arrived as the text '15' and goes out as the number 15: neither raised to 16 nor
  // left unsent.
  expect(lastCommand()).toEqual({ id: 12, volume: 15 });
});

const songs = [
  { name: '灯塔', singer: '顾北辰' },
  { name: '旧书店', singer: '陆秋' },
];
/**
 * Progress and duration come as texts. 3597 seconds read 59:57, three seconds before the end at
 * 1:00:00, which the test of the clock relies on.
 */
const playing = {
  screenOn: 'true',
  playStatus: 1,
  progress: '3597',
  duration: '3600',
  volume: 35,
  mode: 'SHUFFLE',
  musicSource: 'switchmode_online',
  song: JSON.stringify(songs[0]),
  playSongs: JSON.stringify(songs),
};

/**
 * `song` and `playSongs` are JSON texts inside the JSON text of the status, so they are encoded
 * twice. The name of the box stands outside the status.
 */
function openBox(status: object) {
  cloud.answers.getMusicDetail = { name: '餐厅音乐', deviceStatus: JSON.stringify(status) };
  return open(VXMusicBox, { deviceData: { deviceId: 12 } });
}

test('a music box gets its name from the cloud if it has none, and takes commands only while it is on', async () => {
  const text = await openBox(playing);
  expect(text()).toMatch(/^餐厅音乐灯塔顾北辰59:571:00:00设备开在线模式随机播放/);
  // `toEqual` ignores undefined properties, so an action without a value can be compared in the
  // same way.
  const ordered = (action: string, actionValue?: unknown) =>
    expect(lastCommand()).toEqual({ deviceId: 12, action, actionValue });
  await press('下一首');
  ordered('next');
  // Taps step through `modes` from SHUFFLE to ORDER, the last entry, and from there back to
  // REPEAT_ALL.
  await tap('随机播放');
  ordered('switchOnePlayMode', 'ORDER');
  await tap('顺序播放');
  ordered('switchOnePlayMode', 'REPEAT_ALL');
  await tap('播放歌单');
  await tap('旧书店');
  // The cloud gets only the place in the list, 1 for the second song, while the panel shows name
  // and singer at once and sets the clock to zero.
  ordered('playSongByIndex', 1);
  expect(text()).toContain('旧书店陆秋00:00');

  cloud.answers.setMusicControl = '未检测到该音源';
  await press(/^音源/);
  await tap('usb模式');
  ordered('switchmode', 'switchmode_usbhost');
  await press('暂停');
  ordered('pause');
  expect(text(), 'both were refused').toContain('在线模式');
  screen.getByLabelText('暂停');

  // Once the box is off, `refuse` answers with the message, and the unchanged length of
  // `cloud.sent` shows that no call was made.
  push(12, { screenOn: 'false' });
  const before = cloud.sent.length;
  await press('暂停');
  expect(told()).toBe('设备关闭状态不可操作');
  expect(cloud.sent).toHaveLength(before);
});

test.each([['push'], ['answer']])('the power ends as asked, even if the %s comes first', async (first) => {
  const text = await openBox(playing);
  let answer = (_result?: unknown) => {};
  cloud.answers.setMusicControl = new Promise((resolve) => (answer = resolve));
  await tap('设备开');
  expect(lastCommand()).toMatchObject({ action: 'powerOff' });
  // The report that the box is off and the answer to the command may arrive in either order.
  // Neither may switch the display back on.
  const steps = [() => push(12, { screenOn: 'false' }), () => act(async () => answer())];
  for (const step of first === 'push' ? steps : steps.reverse()) await step();
  expect(text()).toContain('设备关');
});

test('the clock of a song runs on between reports, and starts anew with each', async () => {
  // Replaces the reduced fake timers of `beforeEach`, since this test moves the time itself.
  vi.useFakeTimers();
  const text = await openBox(playing);
  // Each second gets an `act` of its own, so that React renders between two ticks.
  const wait = async (seconds: number) => {
    for (let second = 0; second < seconds; second++) await act(() => vi.advanceTimersByTimeAsync(1000));
  };
  await wait(2);
  expect(text()).toContain('59:59');
  push(12, { progress: 3597 });
  expect(text(), 'also when a report repeats the last').toContain('59:57');
  // After the report the clock starts at 3597, so four seconds take it past the duration of 3600.
  // It returns to zero and the panel offers to play.
  await wait(4);
  expect(text()).toContain('00:00');
  screen.getByLabelText('播放');
  await wait(2);
  expect(text()).toContain('00:00');

  push(12, { playStatus: 1 });
  await wait(2);
  expect(text()).toContain('00:02');
  // `heard` turns a status of 4 or more into 3, which does not count as playing, so the play key
  // is back.
  push(12, { playStatus: 5 });
  expect(told()).toBe('线上音乐播放失败,请检查主机设备!');
  screen.getByLabelText('播放');
});

test('a song list that cannot be read leaves the rest working', async () => {
  const text = await openBox({ ...playing, playSongs: '[{' });
  expect(told()).toBe('网络错误');
  expect(text()).toContain('灯塔');
  await tap('播放歌单');
  expect(text()).toContain('暂无歌曲');
  // Neither a broken song nor a list that is `null` may keep the panel from sending commands.
  push(12, { song: '{', playSongs: 'null' });
  await press('暂停');
  expect(lastCommand()).toMatchObject({ action: 'pause' });
});

test('song names that are not texts are left empty', async () => {
  // Turning these values into text carelessly would show 灯塔 or [object Object]; the last line
  // looks for both. The 7 in the list is no song at all, yet it still takes a row.
  const odd = { name: { zh: '灯塔' }, singer: ['顾北辰'] };
  const box = await openBox({ ...playing, song: JSON.stringify(odd), playSongs: JSON.stringify([odd, 7]) });
  await tap('播放歌单');
  expect(screen.getAllByRole('radio')).toHaveLength(2);
  const player = await openDevice(Music, 'music', { ...odd, loudspeakers: [{ deviceId: 7, ...odd }] });
  screen.getByRole('switch');
  expect(box() + player()).not.toMatch(/灯塔|object/);
});

// Hours appear only from 3600 seconds on and are not padded: 7500 is 2 hours and 5 minutes.
test.each([
  [65, '01:05'],
  [3599, '59:59'],
  [7500, '2:05:00'],
])('%i seconds are %s', (seconds, words) => expect(clockText(seconds)).toBe(words));
