/*
 * Checks the channel and title that the phone's `openCameraView` hands to the native viewer,
 * including the defaults for missing or empty fields.
 */
import { NativeModules } from 'react-native';
import { expect, test, vi } from 'vitest';

/** The code for phones: a plain import would resolve to the browser's. */
const { openCameraView } = await vi.importActual<typeof import('./cameraViewer')>('./cameraViewer.tsx');

test.each([
  [{}, 1, '视频监控'],
  [{ cameraNo: 2, deviceName: '' }, 3, '视频监控'],
  [{ cameraNo: '2', deviceName: '门口' }, 3, '门口'],
])('the phone shows %j as channel %i, %s', (camera, channel, title) => {
  const viewer = { openCameraView: vi.fn() };
  // Both module names get the same viewer, so the test holds for either platform; the last
  // argument differs between them and is left open.
  Object.assign(NativeModules, { TevoCameraRNUtils: viewer, TevoCameraAndRNUtils: viewer });
  openCameraView({ serialNumber: 'C1', ysAppKey: 'key', ysAccessToken: 'token', ...camera }, true);
  const last = expect.anything();
  expect(viewer.openCameraView).toHaveBeenCalledWith('C1', 'key', 'token', channel, title, last);
});
