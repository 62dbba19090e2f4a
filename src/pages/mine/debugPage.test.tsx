/*
 * Tests the debug page, where the servers can be replaced, and the larger-arc flag of the gauge.
 * Both are worked through their visible labels, and the addresses are then checked where the app
 * builds them.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { open, playCloud, told } from '../../components/testScreen';
import { LocalStorageKeys } from '../../config/constants';
import { keyValueStore } from '../../native/keyValueStore';
import { getFullApiUrl } from '../../network/hosts';
import DebugPage from './DebugPage';
import SVGDemo from './SVGDemo';

// The rest of the module stays real; just the environment's name is replaced.
vi.mock('../../config/environment', async (load) => ({ ...(await load<object>()), CurrentEnv: 'inner_ip' }));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
beforeEach(playCloud);

/**
 * The asynchronous `act` lets promises started by the tap settle before the next line.
 */
const tap = (words: string) => act(async () => screen.getByText(words).click());
const type = (label: string, value: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value } });

test('the app talks to the servers that were saved, once their addresses make sense', async () => {
  const text = await open(DebugPage, {});
  const usual = getFullApiUrl('/any');
  type('host:ip', '');
  await tap('保存');
  expect(told()).toBe('BaseUrl 不能为空');
  // The address is now good but the websocket's is not, and the saved servers stay as they were:
  // one bad field holds back the rest.
  type('host:ip', '10.0.0.7');
  type('host:端口号', '');
  type('wsHost:ip', 'localhost');
  await tap('保存');
  expect(text()).toContain('websocket地址不合法');
  expect(getFullApiUrl('/any')).toBe(usual);

  type('wsHost:ip', '10.0.0.7');
  await tap('保存');
  // The port was left blank, so the address has none. The 8080 of the websocket wasn't typed here;
  // the page had it already.
  expect(getFullApiUrl('/any')).toBe('http://10.0.0.7/api/any');
  expect(text()).toContain('ws://10.0.0.7:8080');
  expect(await keyValueStore.getItem(LocalStorageKeys.kCustomNetworkParamsInfo)).toContain('10.0.0.7');

  // Clearing has to undo both the address in use and the stored copy.
  await tap('清除');
  expect(getFullApiUrl('/any')).toBe(usual);
  expect(await keyValueStore.getItem(LocalStorageKeys.kCustomNetworkParamsInfo)).toBeNull();
});

test('beyond half a circle the gauge draws the larger arc', async () => {
  await open(SVGDemo, {});
  // Picks the larger-arc flag out of the green path, between the rotation of 0 and the sweep of 1.
  const flags = () =>
    document
      .querySelector('path[stroke="green"]')!
      .getAttribute('d')!
      .match(/ 0 ([01]) 1 /)![1];
  // Eleven presses lead from -14 to 140, below the limit of 150; the twelfth gives 154. Each press
  // is awaited because the button adds to the angle of the last render.
  for (let presses = 0; presses < 11; presses++) await tap('加加加');
  expect(flags()).toBe('0');
  await tap('加加加');
  screen.getByText('154');
  expect(flags()).toBe('1');
});
