/*
 * Runs CameraList against played cloud answers, with navigation and the native viewer mocked, so
 * the tests can check what a tap or a button would have opened. The first test has a camera but no
 * authorisation address, the second the reverse.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, open, playCloud, press } from '../../../components/testScreen';
import { openCameraView } from '../../../native/pictures/cameraViewer';
import { eventBus } from '../../../utils/eventBus';
import CameraList from './CameraList';

/**
 * Read only when useNavigation is called, by which time it is set, although vi.mock itself is
 * hoisted above this line.
 */
const push = vi.fn();
vi.mock('../../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => ({ push }),
}));
vi.mock('../../../native/pictures/cameraViewer');
vi.mock('../../../network/callCloud');
beforeEach(playCloud);

/**
 * The name must match the event that CameraList listens to. The async act lets the reload finish
 * before the next check.
 */
const renew = () => act(async () => eventBus.emit('DeviceStatusChangeNotification'));

test('an offline camera can be opened, too, and shows no room where its floor is missing', async () => {
  const camera = { deviceId: 1, serialNumber: 'C1', ysAppKey: '', ysAccessToken: '', roomName: '车库' };
  cloud.answers.cameraList = { cameraList: [{ ...camera, isOnLine: 'false' }], tips: '请添加' };
  const text = await open(CameraList, {});
  expect(text()).toMatch(/离线/);
  expect(text()).not.toMatch(/车库|请添加/);
  await act(async () => screen.getByText('离线').parentElement!.querySelector('button')!.click());
  expect(openCameraView).toHaveBeenCalledWith(expect.objectContaining(camera), false);
  await press('授权');
  // The answer held no trustUrl, so the button must stay without effect.
  expect(push).not.toHaveBeenCalled();
  // A renewal that brings no list must leave the rows already shown in place.
  cloud.answers.cameraList = '忙';
  await renew();
  expect(text()).toMatch(/离线/);
});

test('without any camera a hint shows until it is closed', async () => {
  cloud.answers.cameraList = { tips: '请添加', trustUrl: 'https://a.b/c' };
  const text = await open(CameraList, {});
  expect(text()).toMatch(/请添加暂无监控设备/);
  await press('关闭提示');
  await renew();
  expect(text()).toMatch(/暂无监控设备/);
  expect(text()).not.toMatch(/请添加/);
  await press('授权');
  expect(push).toHaveBeenCalledWith(
    'Authorize',
    expect.objectContaining({ url: 'https://a.b/c', title: '授权' }),
  );
});
