/*
 * Lists a house's cameras for one account, together with the address where that account can give
 * its trust. Until `trustOf(account).isGiven` is set, the list is empty, while the tip and the
 * address are still sent.
 */
import type { CameraApi } from '../../../src/contract/device/camera';
import { cameraRecord, place } from '../../world/records';
import { trustOf } from '../../pages/cameras';
import { handlers } from '../handler';

export const cameraHandlers = handlers<CameraApi>({
  '/account/cameraListTrust': {
    answer: ({ house, account, token, origin }) => ({
      cameraList: (trustOf(account).isGiven ? house.devices : [])
        .filter(({ type }) => type === 'camera')
        .map((device) => ({
          ...cameraRecord(device, trustOf(account).key),
          deviceId: device.id,
          isOnLine: device.online,
          ...place(device.room),
        })),
      tips: '请先点击右上角的“授权”，再扫码添加监控设备。',
      trustUrl: `${origin}/camera/trust?token=${token}`,
    }),
  },
});
