/*
 * Presses the television panel's keys against a mocked cloud and compares what was sent.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, open, playCloud, press } from '../../components/panel/testPanel';
import Television from './Television';

vi.mock('../../network/callCloud');
beforeEach(playCloud);

test('every key of a television sends its own number', async () => {
  await open(Television, { title: '', deviceData: { deviceId: 12, deviceName: '电视' } });
  const numbers = {
    向上: 20,
    向右: 21,
    向下: 22,
    向左: 23,
    OK: 15,
    静音: 18,
    菜单: 13,
    机顶盒: 19,
    电源: 10,
  };
  // One press at a time, because the expectation compares the calls in the order of the keys.
  for (const key of Object.keys(numbers)) await press(key);
  expect(cloud.sent.map(({ body }) => body)).toEqual(
    Object.values(numbers).map((number) => ({ id: 12, number })),
  );
});
