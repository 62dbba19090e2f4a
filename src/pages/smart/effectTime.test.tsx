/*
 * Sets the two dates of an automation through queued wheel answers and checks what save hands to
 * `callBack`: both days as padded text, and the switch. A refused choice shows a toast and leaves
 * the earlier day in place.
 */
import { act, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { open, press, told } from '../../components/testScreen';
import { CustomPicker, Toast } from '../../utils/overlays';
import EffectTime from './EffectTime';

const pop = vi.fn();
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => ({ pop }),
}));
vi.spyOn(Toast, 'show');
afterEach(() => void vi.useRealTimers());

const tap = (words: string) => act(async () => screen.getByText(words).click());
/**
 * `2024-5-21` answers the wheels as the numbers 2024, 5 and 21. The answer must be queued before
 * the tap that opens them.
 */
async function choose(row: string, date: string) {
  vi.spyOn(CustomPicker, 'open').mockResolvedValueOnce({ values: date.split('-').map(Number) });
  await tap(row);
}
/**
 * Only `Date` is faked, so the timers that rendering may wait for still run.
 */
const at = (time: string) => vi.useFakeTimers({ now: new Date(time), toFake: ['Date'] });

// Equal days are allowed, and a cleared day is handed back as an empty string.
test('the two days never cross, and each can be taken away', async () => {
  const callBack = vi.fn();
  await open(EffectTime, { beginDate: '2024-05-10', endDate: '2024-05-20', callBack });
  await choose('开始日期', '2024-5-21');
  expect(told()).toBe('开始时间不能大于结束时间');
  await choose('开始日期', '2024-5-20');
  await choose('结束日期', '2024-5-19');
  expect(told()).toBe('结束时间不能小于开始时间');
  await tap('保存');
  expect(callBack).toHaveBeenLastCalledWith('2024-05-20', '2024-05-20', undefined);

  await press('清空开始日期');
  await choose('结束日期', '2024-5-1');
  await tap('保存');
  expect(callBack).toHaveBeenLastCalledWith('', '2024-05-01', undefined);
});

// 08:01 at +08:00 is 00:01 UTC on the 12th, one minute after the 11th has ended there.
test('without dates it begins today, and a member cannot end before', async () => {
  at('2024-05-11T09:00+08:00');
  const callBack = vi.fn();
  const text = await open(EffectTime, { isShowEffectSwitch: true, isEnabled: true, callBack });
  await choose('结束日期', '2024-5-11');
  await tap('保存');
  expect(callBack).toHaveBeenLastCalledWith('2024-05-11', '2024-05-11', true);

  // The day ends at midnight UTC, whether or not its row is shown.
  at('2024-05-12T08:01+08:00');
  await press('是否生效');
  expect(text()).not.toContain('结束日期');
  await tap('保存');
  expect(told()).toBe('结束时间不能小于当前时间');
  expect(callBack).toHaveBeenCalledOnce();
});
