import { cameraInfo } from './devices';
import type { HouseRows } from './furnish';

/** Where the owner's parents live. */
export const parentsHouse: Partial<HouseRows> = {
  rooms: [
    ['客厅', 1, 'living'],
    ['厨房', 1, 'kitchen'],
    ['卧室', 2, 'bedroom'],
  ],
  devices: [
    ['light', '客厅吊灯', '客厅', { state: { light: 80 }, perDay: 0.5 }],
    ['air-condition', '客厅空调', '客厅', { state: { temperature: 27 }, perDay: 3.1 }],
    ['camera', '客厅摄像头', '客厅', { extra: cameraInfo('C10000005') }],
    ['zigbee-smoke-alarm', '厨房烟雾报警器', '厨房'],
    ['light', '床头灯', '卧室', { state: { status: 0, light: 0 }, perDay: 0.1 }],
    ['curtain', '卧室窗帘', '卧室', { state: { unwind: 100 } }],
  ],
  favouriteDevices: ['客厅吊灯', '客厅空调'],
  scenes: [
    {
      name: '爸妈睡了',
      picture: 'bedtime',
      favourite: true,
      steps: [
        ['客厅吊灯', { status: 0 }],
        ['客厅空调', { status: 0 }],
        ['卧室窗帘', { number: 2 }],
      ],
    },
  ],
};

/** A friend's home. */
export const flat: Partial<HouseRows> = {
  rooms: [['起居室', 1, 'living']],
  devices: [
    ['light', '落地灯', '起居室', { perDay: 0.2 }],
    ['curtain', '纱帘', '起居室'],
  ],
  favouriteDevices: ['落地灯'],
};
