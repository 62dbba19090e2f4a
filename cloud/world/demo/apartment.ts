import type { HouseRows } from './furnish';

/** The owner's second home, small enough for one floor and one page of every list. */
export const apartment: Partial<HouseRows> = {
  rooms: [
    ['客厅', 1, 'living'],
    ['卧室', 1, 'bedroom'],
  ],
  devices: [
    ['light', '客厅吸顶灯', '客厅', { state: { status: 0, light: 0 }, perDay: 0.4 }],
    ['curtain', '卧室窗帘', '卧室'],
    ['air-condition', '卧室空调', '卧室', { state: { status: 0 }, perDay: 2.2 }],
    ['nb-lock', '入户门锁', '客厅'],
  ],
  favouriteDevices: ['客厅吸顶灯'],
  scenes: [
    {
      name: '离开',
      picture: 'shield_lock',
      steps: [
        ['客厅吸顶灯', { status: 0 }],
        ['卧室空调', { status: 0 }],
      ],
    },
  ],
};
