/*
 * Plays the dependency page against a mocked cloud: each test sets `cloud.answers`, opens the
 * page, taps by visible words and reads the requests in `cloud.sent`. One test covers the rights
 * of members, the other adding, changing and removing attributes.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, open, playCloud } from '../../components/testScreen';
import { store, userInfoUpdated } from '../../store';
import Dependency from './Dependency';

vi.mock('../../network/callCloud');
beforeEach(playCloud);

/**
 * The value of a label is its position: for '开关', '关闭' is 0 and '打开' is 1.
 */
const attribute = (key: string, ...labels: string[]) => ({
  key,
  keyLabel: key,
  list: labels.map((valueLabel, value) => ({ value, valueLabel })),
});
const attributes = [attribute('开关', '关闭', '打开'), attribute('模式', '制冷', '制热')];
/**
 * Each key gets the label '打开', even '模式', which is why the first test expects "模式打开".
 */
const chosen = (...keys: string[]) => keys.map((key) => ({ key, keyLabel: key, valueLabel: '打开' }));
/**
 * Taps one after another, each waiting for the last to settle. The last match counts, as a word in
 * the dialog may also stand on the page behind it.
 */
const tap = (...words: string[]) =>
  words.reduce(
    (before, word) => before.then(() => act(async () => screen.getAllByText(word).at(-1)!.click())),
    Promise.resolve(),
  );

test('an ordinary member only looks, also one who was an administrator when the page opened', async () => {
  const dpyAttributes = chosen('开关', '模式');
  cloud.answers.dependencyList = [{ id: 1, dpyDeviceName: '空调', dpyAttributes, attributes }];
  const text = await open(Dependency, { deviceData: { id: 5 }, isJuniorUser: false });
  // The page was opened with `isJuniorUser: false`, so only a look at the store can take the
  // rights away.
  act(() => void store.dispatch(userInfoUpdated({ memberType: 2 })));
  expect(text()).toBe('设备依赖空调1.开关打开2.模式打开');
  expect(screen.queryByLabelText(/删除/)).toBeNull();
  await tap('开关');
  expect(screen.queryByRole('dialog')).toBeNull();
});

test('an attribute is offered once, and the last one stays', async () => {
  const dependency = { id: 1, dpyDeviceName: '空调', attributes, dpyAttributes: chosen('开关') };
  cloud.answers.dependencyList = [dependency];
  await open(Dependency, { deviceData: { id: 5 } });
  expect(screen.queryByLabelText('删除开关')).toBeNull();

  await tap('添加属性');
  expect(screen.getByRole('dialog').textContent).toBe('取消空调确定模式制冷制热');
  cloud.answers.dependencyList = [{ ...dependency, dpyAttributes: chosen('开关', '模式') }];
  await tap('制热', '确定');
  // Second to last, because the list is loaded again after the change. '制热' is the second label,
  // hence 1.
  expect(cloud.sent.at(-2)?.body).toEqual({ deviceId: 5, id: 1, type: 1, key: '模式', value: 1 });
  expect(screen.queryByText('添加属性')).toBeNull();

  await tap('开关', '确定');
  expect(cloud.sent.at(-2)?.body, 'the wheel begins where it stands').toMatchObject({ type: 4, value: 1 });
  await act(async () => screen.getByLabelText('删除开关').click());
  expect(cloud.sent.at(-2)?.body).toEqual({ deviceId: 5, id: 1, type: 2, key: '开关' });
});
