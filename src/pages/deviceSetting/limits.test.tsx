/*
 * Opens the pages for a device's longest on-time, time without motion, overcurrent and voltage,
 * and uses them as a person would. Each test gives a page some deviceData, taps or types, and then
 * checks the ticked row or field and the command that reached the fake cloud. Answers of the cloud
 * are set before a page is opened, because the page takes its limits from them.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, told } from '../../components/testScreen';
import MaxOpening from './MaxOpening';
import NobodyTime from './NobodyTime';
import Overelectric from './Overelectric';
import Voltage from './Voltage';

vi.mock('../../network/callCloud');
beforeEach(playCloud);

/**
 * With several matches the last one in the document is clicked; with none, getAllByText throws.
 * The async act lets the updates that follow the click settle before the test goes on.
 */
const tap = async (words: string) =>
  act(async () => void fireEvent.click(screen.getAllByText(words).at(-1)!));
/**
 * Throws if nothing is ticked, so a test that expects no tick has to use queryAllByRole instead.
 */
const ticked = () => screen.getAllByRole('radio', { checked: true }).map(({ textContent }) => textContent);

// Undefined and 0 both mean no limit and are saved as 0. The text '5' is saved as a number, and 90
// has no row of its own, so it shows as a custom 1 hour 30 minutes.
test.each([
  [undefined, '永久开启', 0],
  [0, '永久开启', 0],
  ['5', '5分钟', 5],
  [90, '自定义时间1小时30分钟', 90],
])(
  'a device that may stay on for %s minutes shows so, and saves the same',
  async (longestopen, row, saved) => {
    await open(MaxOpening, { deviceData: { id: 5, longestopen } });
    expect(ticked()).toEqual([row]);
    await tap('保存');
    expect(lastCommand()).toEqual({ id: 5, longestopen: saved });
  },
);

test('a custom time is never zero', async () => {
  await open(MaxOpening, { deviceData: { id: 5, longestopen: 10 } });
  await tap('自定义时间');
  // While the hours are 0, no 0 minutes is offered, and confirming at once gives 1 minute. With 2
  // hours it is offered, and 2 × 60 + 0 = 120 is saved.
  expect(screen.queryByText('0分钟')).toBeNull();
  await tap('确定');
  expect(ticked()).toEqual(['自定义时间1分钟']);
  await tap('自定义时间');
  await tap('2小时');
  await tap('0分钟');
  await tap('确定');
  expect(ticked()).toEqual(['自定义时间2小时']);
  await tap('保存');
  expect(lastCommand()).toEqual({ id: 5, longestopen: 120 });
});

test('a time without motion is typed digit by digit and saved within its limits', async () => {
  // One limit comes as text and one as a number, and both must work: 900 is lowered to 600, and 0
  // is raised to 10.
  cloud.answers.getHumanTime = { minTime: '10', maxTime: 600 };
  await open(NobodyTime, { deviceData: { id: 5 } });
  const field = screen.getByLabelText<HTMLInputElement>('无人移动时间');
  const type = (value: string) => act(async () => void fireEvent.change(field, { target: { value } }));
  expect(field.value).toBe('3');

  await type('');
  await tap('保存');
  expect(told()).toBe('时间不能为空');
  await type('5');
  await type('50s');
  expect(field.value).toBe('50');
  await type('900');
  fireEvent.blur(field);
  expect(field.value).toBe('600');
  await press('增加');
  expect(field.value).toBe('600');
  // There is no blur here, so saving itself has to apply the lower limit.
  await type('0');
  await tap('保存');
  expect(lastCommand()).toEqual({ id: 5, noHumanTimeout: 10 });
});

test('without limits from the cloud the default limits apply', async () => {
  cloud.answers.getHumanTime = '服务器忙';
  await open(NobodyTime, { deviceData: { id: 5, noHumanTimeout: 300 } });
  await tap('最大值');
  await tap('保存');
  expect(lastCommand()).toEqual({ id: 5, noHumanTimeout: 3600 });
});

test('an unchanged value is saved as it was, and an unknown one is not saved', async () => {
  await open(Overelectric, { deviceData: { id: 5, overcurrent: 7 } });
  // No row stands for 7, so none is ticked, yet saving sends the 7 back unchanged.
  expect(screen.queryAllByRole('radio', { checked: true })).toEqual([]);
  await tap('保存');
  expect(lastCommand()).toEqual({ id: 5, overcurrent: 7 });

  // Both pages must refuse without sending, so this count may not grow in the loop.
  const changes = cloud.sent.length;
  for (const Page of [Overelectric, Voltage]) {
    await open(Page, { deviceData: { id: 5, voltageStatus: 1 } });
    await tap('保存');
    expect(told()).toMatch('请选择');
  }
  expect(cloud.sent).toHaveLength(changes);

  await open(Voltage, { deviceData: { id: 6, minvoltage: '180', maxvoltage: 250 } });
  await tap('保存');
  expect(lastCommand()).toEqual({ deviceid: 6, minvoltage: 180, maxvoltage: 250 });
});
