/*
 * Drives the voice page through its rendered screen, with the recorder, the sound player and the
 * command upload mocked. Tests press, hold or type, then look for the result in `commands`, where
 * a command stays pending until the test calls its `answer`, and in `sounding`, which follows what
 * is playing. `cloud.answers` sets what other requests return. The store and the overlay stack
 * outlive a single test, so `open` closes any page left behind before it renders a new one.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { cloud, playCloud, press, told } from '../components/testScreen';
import { OverlayHost } from '../components/overlays/OverlayHost';
import type { SpeechReply } from '../contract/voice/speech';
import { keyValueStore } from '../native/keyValueStore';
import { playSound, useRecorder } from '../native/sound';
import { upload } from '../network/callCloud';
import { UserTokenStore } from '../network/userTokenStore';
import { store } from '../store';
import { eventBus } from '../utils/eventBus';
import { dismissOverlays, overlayStack } from '../utils/overlays';
import { VoiceAnimateView } from './VoiceAnimateView';

// Vitest hoists these calls above the imports, so the view itself receives the mocked functions.
vi.mock('../network/callCloud', () => ({ callCloud: vi.fn(), upload: vi.fn() }));
vi.mock('../native/sound', () => ({ useRecorder: vi.fn(), playSound: vi.fn() }));

const clip = { path: 'blob:clip', remove: vi.fn() };
const recorder = {
  allow: vi.fn(async () => true),
  start: vi.fn(async () => {}),
  stop: vi.fn(async () => clip),
  getLoudness: () => 0,
};
/** URLs of the sounds that are playing. */
let sounding: string[];
/** The commands, oldest first; each is answered when the test says so. */
let commands: { body: object; clip?: string; answer: (reply: SpeechReply) => Promise<void> }[];

beforeEach(async () => {
  playCloud();
  // Forgets the recorded calls but keeps implementations, so the shared `recorder` still works
  // while `toHaveBeenCalledOnce` counts from zero in each test.
  vi.clearAllMocks();
  sounding = [];
  commands = [];
  // The whole object is replaced, so an answer changed by one test can't reach the next.
  cloud.answers = {
    speechControllArea: { floorName: 2, floorText: '2F', areaIds: '7,8', areaNames: '主卧,书房' },
    getSpeechSetting: { isSpeechBroadcast: 1, isWakeUp: 1 },
    roomList: [{ floor: 2, floorText: '2F', listRoom: [{ id: 7, name: '主卧' }] }],
  };
  vi.mocked(useRecorder).mockReturnValue(recorder);
  // Playback starts at once and never ends by itself: an address leaves `sounding` only when the
  // returned stop function is called.
  vi.mocked(playSound).mockImplementation((address, { onStart }) => {
    sounding.push(address);
    onStart();
    return () => void (sounding = sounding.filter((each) => each !== address));
  });
  vi.mocked(upload).mockImplementation(
    (_, body, file, { signal } = {}) =>
      new Promise((resolve) =>
        commands.push({
          body,
          clip: file && 'path' in file ? file.path : undefined,
          // The signal is read when the test answers, not when the command is sent. A command
          // aborted in between therefore resolves as failed, even though the test supplied a
          // reply.
          answer: (result) =>
            act(async () =>
              resolve((signal?.aborted ? { ok: false, msg: '' } : { ok: true, result }) as never),
            ),
        }),
      ),
  );
  // This id comes back as `accountId: 5` in the body of a command.
  vi.spyOn(UserTokenStore, 'get').mockResolvedValue({ id: 5, token: 'key' } as never);
  // Marks the consent as already given; the test about refusing removes it again.
  await keyValueStore.setItem('kAppVoicePermission', '1');
});

// A first loading may take long.
beforeAll(() => import('../pages/voice/screens'));

async function open() {
  await leave();
  cleanup();
  const { container } = render(
    <Provider store={store}>
      <OverlayHost>{null}</OverlayHost>
    </Provider>,
  );
  // `void` keeps `act` from waiting for whatever `open` returns; the page has to be used while it
  // is still open.
  await act(async () => void VoiceAnimateView.open());
  await screen.findByText(/当前控制区域/);
  return () => container.textContent;
}

/** Closes the voice page the way a tapped notification does. */
async function leave() {
  // Dismissing is followed by an empty `act` to flush remaining updates, then by a wait until the
  // stack is really empty.
  await act(async () => dismissOverlays());
  await act(async () => {});
  await vi.waitFor(() => expect(overlayStack.get()).toEqual([]));
}

const key = async (way: 'keyDown' | 'keyUp') =>
  act(async () => void fireEvent[way](screen.getByLabelText('按住说话'), { key: ' ' }));

/** Holds the microphone for as long as a short sentence takes. */
async function speak() {
  await key('keyDown');
  // Only the release sees the shifted clock, so the press lasts at least 900 ms without the test
  // having to wait.
  const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 900);
  await key('keyUp');
  clock.mockRestore();
}

async function type(words: string) {
  await press('输入文字');
  const field = screen.getByLabelText('指令');
  fireEvent.change(field, { target: { value: words } });
  await act(async () => void fireEvent.keyDown(field, { key: 'Enter' }));
}

test('closing while somebody speaks sends nothing, and frees the microphone', async () => {
  await open();
  await key('keyDown');
  expect(recorder.start).toHaveBeenCalledOnce();
  // No key is released here, so it is the closing that must stop the recorder and remove the clip.
  await leave();
  expect(recorder.stop).toHaveBeenCalledOnce();
  expect(clip.remove).toHaveBeenCalledOnce();
  expect(commands).toEqual([]);
});

test('an answer that comes after closing is neither spoken nor shown in the next conversation', async () => {
  await open();
  await speak();
  expect(commands).toMatchObject([
    { clip: 'blob:clip', body: { floor: 2, rooms: '主卧,书房', accountId: 5 } },
  ]);
  await leave();
  const text = await open();
  // This command belongs to the first conversation, but is answered while the second is on screen;
  // `text` reads the second page.
  await commands[0].answer({ say: '好的', broadcast_url: '/late' });
  expect(sounding).toEqual([]);
  expect(text()).not.toContain('好的');
  expect(clip.remove).toHaveBeenCalledOnce();
});

test('two answers never play at once, nor while the microphone records', async () => {
  await open();
  // In the second round '/first' is still sounding when the typing begins, so the empty list shows
  // that a new command silences the previous answer.
  for (const address of ['/first', '/second']) {
    await type('开灯');
    expect(sounding).toEqual([]);
    await commands.at(-1)!.answer({ say: address, broadcast_url: address });
    expect(sounding).toEqual([address]);
  }
  // With the clock held at 0 for both press and release, the recording lasts 0 ms and is rejected
  // as too short.
  const clock = vi.spyOn(Date, 'now').mockReturnValue(0);
  await key('keyDown');
  expect(sounding).toEqual([]);
  await key('keyUp');
  clock.mockRestore();
  expect(told()).toBe('录音错误，或录音时间过短');
});

test('without the microphone one can type, and speak once the phone’s settings allow it', async () => {
  // Two refusals are queued; later calls to `allow` get true again, as if the settings had been
  // changed.
  recorder.allow.mockResolvedValueOnce(false).mockResolvedValueOnce(false);
  await open();
  await speak();
  expect(told()).toBe('无法录音，请授予权限');
  expect(recorder.start).not.toHaveBeenCalled();
  await type('');
  expect(told()).toBe('指令不能为空');
  await type('开灯');
  // Exactly one command is expected, which also proves that the empty text before it was not sent.
  expect(commands).toMatchObject([{ clip: undefined, body: { text: '开灯' } }]);
  await speak();
  expect(commands[1]).toMatchObject({ clip: 'blob:clip' });
});

test('nothing is recorded when the press ends before the phone gives permission', async () => {
  recorder.allow.mockResolvedValueOnce(false);
  await open();
  let agree = (_isAllowed: boolean) => {};
  // The promise stays open until `agree` is called, so `speak` presses and releases before
  // permission arrives.
  recorder.allow.mockReturnValueOnce(new Promise((resolve) => (agree = resolve)));
  await speak();
  await act(async () => agree(true));
  expect(recorder.start).not.toHaveBeenCalled();
});

test('refusing to be recorded closes the page, which asks again next time', async () => {
  await keyValueStore.removeItem('kAppVoicePermission');
  // The second round finds '取消' only if the first refusal was not remembered.
  for (let time = 0; time < 2; time++) {
    await open();
    await act(async () => screen.getByText('取消').click());
    await vi.waitFor(() => expect(overlayStack.get()).toEqual([]));
  }
  expect(recorder.allow).not.toHaveBeenCalled();
});

test('text left in the field goes out with the next clip, but not after a sign-out', async () => {
  await open();
  await press('输入文字');
  fireEvent.change(screen.getByLabelText('指令'), { target: { value: '书房' } });
  await leave();
  await open();
  // The field is folded away before speaking, yet its text, kept through the closing, must still
  // accompany the clip.
  await press('收起');
  await speak();
  expect(commands).toMatchObject([{ clip: 'blob:clip', body: { text: '书房' } }]);
  await leave();
  eventBus.emit('logoutNotification');
  await open();
  await speak();
  // The property must be absent altogether; an empty string would fail too.
  expect(commands[1].body).not.toHaveProperty('text');
});

test('a command is not sent until the controlled area is known', async () => {
  // A plain string as the answer makes the request fail with that message.
  cloud.answers.speechControllArea = '网络错误';
  await open();
  await type('关闭所有灯');
  expect(commands).toEqual([]);
  cloud.answers.speechControllArea = { floorName: 1, floorText: '1F' };
  await type('关闭所有灯');
  // A single command is expected: the one refused earlier is dropped, not queued for later.
  expect(commands).toMatchObject([{ body: { floor: 1 } }]);
});

test('after a spoken change of the area, no command is sent until the new area is known', async () => {
  const text = await open();
  await type('只控制一楼');
  // Set before the reply, because `CHANGE_ROOM` makes the page load the area again. That load
  // fails, and floor 2 from before must not be used in its place.
  cloud.answers.speechControllArea = '网络错误';
  await commands[0].answer({ say: '好的', intent: 'CHANGE_ROOM' });
  await type('关闭所有灯');
  expect(commands).toHaveLength(1);
  cloud.answers.speechControllArea = { floorName: 1, floorText: '1F' };
  await type('关闭所有灯');
  expect(commands[1]).toMatchObject({ body: { floor: 1 } });
  expect(text()).toContain('当前控制区域:  1F');
});

test('settings that never loaded are not saved, and a refused switch stays as it was', async () => {
  cloud.answers.getSpeechSetting = '网络错误';
  const text = await open();
  await press('设置');
  await act(async () => screen.getByText('保存').click());
  // Saving without loaded settings must not overwrite the stored rooms.
  expect(cloud.sent.map((each) => each.key)).not.toContain('saveVoiceRooms');
  expect(screen.queryByRole('switch')).toBeNull();

  cloud.answers.getSpeechSetting = { isSpeechBroadcast: 1, isWakeUp: 1 };
  await act(async () => screen.getByRole('button', { name: '网络错误,刷新重试' }).click());
  cloud.answers.setBroadcast = '忙';
  await press('语音答复');
  expect(screen.getByRole('switch').ariaChecked).toBe('true');
  cloud.answers.setBroadcast = undefined;
  await press('语音答复');
  // `findLast` takes the second attempt, not the refused one; the body carries the flipped switch
  // together with the unchanged `isWakeUp`.
  const saved = cloud.sent.findLast((each) => each.key === 'setBroadcast');
  expect(saved?.body).toEqual({ isSpeechBroadcast: 0, isWakeUp: 1 });
  expect(text()).not.toContain('语音唤醒功能');
});
