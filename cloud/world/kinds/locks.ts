import type { Attributes, Kind } from './kind';

const lock: Kind = {
  category: 'SECURITY',
  state: { status: 0, batlevel: 84 },
  item: 'label',
  text: ({ status }) => (status ? '已开锁' : '已上锁'),
};

const narrowband: Kind = {
  ...lock,
  state: { deviceStatus: 0, batteryLevel: 76 },
  text: ({ deviceStatus }) => (deviceStatus ? '已离线' : '已上锁'),
};

export const locks = {
  // Its panel takes the state in words from the same field as the cards, but not as JSON: the card does without.
  door: {
    ...lock,
    item: undefined,
    state: { status: 0, statusText: '已上锁', battlevel: 82 },
    command: ({ type, value }): Attributes => {
      const status = Number(value);
      return Number(type) === 1 ? { status, statusText: ['已上锁', '已开锁', '常开'][status] ?? '' } : {};
    },
  },
  'door-yale': { ...lock, state: { status: 0, AlarmDesc: '' } },
  // Locks itself again at once, so a command leaves no trace.
  'zigbee-door': {
    ...lock,
    state: { BatPercentage: 68 },
    text: () => '已上锁',
    command: () => ({}),
    extra: { zigbeeLockInfo: { value: ['爸爸 右手拇指', '妈妈 右手食指', '爷爷 左手拇指'] } },
  },
  'ble-door-lock': lock,
  'ble-door-contract': lock,
  'iot-ttlock': {
    ...lock,
    state: {
      lockState: 0,
      electricQuantity: 85,
      lockSound: 1,
      powerSavingMode: 2,
      autoLockTime: 5,
      onLine: 1,
    },
    range: { lockSound: [1, 2], powerSavingMode: [1, 2], autoLockTime: [-1, 899] },
    text: ({ lockState }) => (lockState ? '已开锁' : '已上锁'),
    words: (fields) => ('lockState' in fields ? (fields.lockState ? '开锁' : '上锁') : '更改设置'),
  },
  'nb-lock': narrowband,
  'iot-nb-lock': narrowband,
} satisfies Record<string, Kind>;
