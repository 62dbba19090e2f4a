/*
 * Plays a remote whose keys learn infrared signals against a mocked cloud, and checks both the
 * texts on screen and the requests that leave. openRemote sets the answer for the key list and
 * opens the page, after which a test changes cloud.answers to steer the next reply. Requests
 * gather in cloud.sent in the order they were made, so counts and positions in that list are part
 * of what is checked.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, tap, told } from '../../../components/testScreen';
import RISelfLearn from './RISelfLearn';

vi.mock('../../../network/callCloud');
beforeEach(playCloud);
// Runs after a failed test too, so the fake clock of one test cannot stop the timers of the next.
afterEach(() => void vi.useRealTimers());

const keys = [
  { id: 1, name: '电源', study: 1 },
  { id: 2, name: '摇头', study: 0 },
];
/**
 * The key list travels as JSON text inside the answer, so a test can also pass null or broken
 * text.
 */
async function openRemote(deviceStatus: unknown = JSON.stringify(keys)) {
  cloud.answers.getDeviceStatus = { deviceStatus };
  await open(RISelfLearn, { title: '', deviceData: { deviceId: 12 } });
}
const asked = (key: string) => cloud.sent.filter((each) => each.key === key).length;

test('only what a key has learned is sent', async () => {
  await openRemote();
  await tap('摇头');
  expect(told()).toBe('该按钮暂未绑定功能');
  // The one request is from opening the page: the tap on a key with study 0 sent nothing.
  expect(cloud.sent).toHaveLength(1);
  await tap('电源');
  expect(lastCommand()).toEqual({ deviceId: 12, number: 1 });
  expect(told()).toBe('控制成功');
});

// In the last row, null, an empty string and a key whose name is an object are survived, and the
// numeric name 5 is shown as text.
test.each([
  [null, '暂无按键，请在编辑中添加'],
  ['[{', '网络错误,刷新重试'],
  ['[null,"",{"id":1,"name":{}},{"id":2,"name":5}]', '5'],
])('a status that says %j', async (status, text) => {
  await openRemote(status);
  screen.getByText(text);
});

test('a key that heard nothing for fifteen seconds may try again', async () => {
  await openRemote();
  await tap('学习');
  await tap('摇头');
  // The clock is faked before the start is pressed, so that the timers of the learning window obey
  // pass().
  vi.useFakeTimers();
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  await press('点击开始');
  expect(screen.queryByText('快速学习')).toBeNull();
  await pass(14_000);
  expect(screen.queryByText('绑定失败!')).toBeNull();
  await pass(1000);
  screen.getByText('绑定失败!');
  expect(asked('bindingRIStudyResult')).toBe(7);

  // The string '0' ends the attempt as failed within a second, without waiting out the fifteen.
  cloud.answers.bindingRIStudyResult = { status: '0' };
  await tap('再试一次');
  await pass(1000);
  screen.getByText('绑定失败!');

  cloud.answers.bindingRIStudyResult = { status: 1 };
  await tap('再试一次');
  await pass(1000);
  expect(told()).toBe('摇头绑定成功');
  expect(asked('getDeviceStatus')).toBe(2);
  // The window fades away.
  await pass(1000);
});

test('a learning window that the cloud refuses to start stays as it was', async () => {
  await openRemote();
  await tap('学习');
  await tap('摇头');
  // A plain string as the answer plays a refusal with that message.
  cloud.answers.bindingRIStudy = '设备已离线';
  await press('点击开始');
  await tap('快速学习');
  expect(lastCommand()).toEqual({ deviceId: 12 });
  expect(told()).toBe('绑定成功');
});

test('keys are named, and gone only when that is agreed to', async () => {
  await openRemote();
  await tap('编辑');
  await tap('电源');
  const name = (text: string) =>
    act(async () => fireEvent.change(screen.getByRole('textbox'), { target: { value: text } }));
  const finish = () => act(async () => fireEvent.keyDown(screen.getByRole('textbox'), { key: 'Enter' }));
  await name('一二三四五六七');
  await tap('确定');
  await finish();
  // Seven characters are too many for both the button and the Enter key, so the count stays at the
  // opening request. Six pass.
  expect(cloud.sent).toHaveLength(1);
  await name('一二三四五六');
  await finish();
  expect(cloud.sent[1].body).toEqual({ deviceId: 12, buttonId: 1, name: '一二三四五六' });

  await tap('摇头');
  await name('转头');
  await tap('确定');
  // The request after the rename is the last one, so the rename itself is second to last.
  expect(cloud.sent.at(-2)?.body).toEqual({ deviceId: 12, buttonId: 2, name: '转头' });

  // The answers from here on leave the keys out.
  cloud.answers.getDeviceStatus = {};
  await press('删除摇头');
  expect(cloud.sent.at(-2)?.body).toEqual({ deviceId: 12, buttonId: 2 });
  expect(screen.queryByLabelText('删除摇头')).toBeNull();
  await press('删除电源');
  screen.getByText('电源已被绑定功能，确定要删除？');
  // Still one deletion: the key with study 1 only raised the question, while the one with study 0
  // went at once.
  expect(asked('deleteRIStudyButton')).toBe(1);
});
