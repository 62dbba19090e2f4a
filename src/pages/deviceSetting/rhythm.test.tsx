/*
 * Checks the page that sets a light's colour temperature and brightness through the day. The tests
 * feed it stored points, some of them broken or incomplete, and compare the text on the screen and
 * the requests sent. Loading the points is the first request in cloud.sent, so the counts below
 * include it.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press } from '../../components/testScreen';
import { KEY_PAUSE } from '../../components/useDrag';
import Rhythm from './Rhythm';

vi.mock('../../network/callCloud');
beforeEach(playCloud);

/**
 * Builds the JSON text inside a point; the parameters are unknown so that tests can pass text,
 * null and values out of range.
 */
const light = (cct: unknown, light: unknown) => JSON.stringify({ cct, light });

test('each release of a slider saves all points, but no brightness that nobody has set', async () => {
  // Only these two are faked, so that the test can step over the pause after a key.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  cloud.answers.circadianPoint = {
    status: '1',
    items: [
      { hour: 6, minute: 30, executeJson: light(130, '45.8') },
      { hour: 12, minute: 0, executeJson: light(-5, null) },
      { hour: 18, minute: 0, executeJson: '{' },
      { hour: 21, minute: 0, executeJson: light(10, 130) },
    ],
  };
  const text = await open(Rhythm, { deviceData: { id: 5 } });
  // A cct of 130 is limited to 100 and shown as 10000K, and '45.8' is cut to 45.
  expect(text()).toContain('清晨6:00色温10000K亮度45%');

  fireEvent.keyDown(screen.getByLabelText('正午亮度'), { key: 'End' });
  expect(text()).toContain('正午12:00色温1000K亮度100%');
  // Still only the loading: a key press counts as a release once KEY_PAUSE has passed.
  expect(cloud.sent).toHaveLength(1);
  await act(async () => vi.advanceTimersByTime(KEY_PAUSE));
  vi.useRealTimers();
  // All four points are sent though one was changed. The cct of -5 becomes 0, the unreadable '{'
  // gives cct 0 and a null brightness, and the brightness of 130 goes back as it came.
  expect(cloud.sent.slice(1)).toEqual([
    {
      key: 'circadianSetting',
      body: {
        deviceId: 5,
        status: 1,
        executeJsons: [
          { hour: 6, minute: 30, executeJson: '{"cct":100,"light":45}' },
          { hour: 12, minute: 0, executeJson: '{"cct":0,"light":100}' },
          { hour: 18, minute: 0, executeJson: '{"cct":0,"light":null}' },
          { hour: 21, minute: 0, executeJson: '{"cct":10,"light":130}' },
        ],
      },
    },
  ]);
});

test('a curve without any brightness says that there is no data', async () => {
  cloud.answers.circadianPoint = { status: 1, items: [{ hour: 6, executeJson: light(10, null) }] };
  const text = await open(Rhythm, { deviceData: { id: 5 } });
  expect(text()).toContain('暂无数据清晨6:00');
});

test('without points it can be switched off, but not on', async () => {
  cloud.answers.circadianPoint = { status: 1 };
  const text = await open(Rhythm, { deviceData: { id: 5 } });
  expect(text()).toContain('暂无数据');
  await press('设备开启/关闭');
  expect(lastCommand()).toEqual({ deviceId: 5, status: 0, executeJsons: null });
  expect(text()).not.toContain('暂无数据');
  await press('设备开启/关闭');
  // The second press sends nothing, so there are still just the loading and the switching off.
  expect(cloud.sent).toHaveLength(2);
});
