import type { Attributes, Kind } from './kind';

const lock: Kind = {
  category: 'SECURITY',
  state: { status: 0, batlevel: 84 },
  item: 'label',
  text: ({ status }) => (status ? '已开锁' : '已上锁'),
  words: ({ value, status = value }) => (Number(status) ? '开锁' : '上锁'),
};

/** Modes of a door that can stay open: as a command, and as a state. */
const modes = [
  ['上锁', '已上锁'],
  ['开锁', '已开锁'],
  ['锁常开', '常开'],
];

const narrowband: Kind = {
  ...lock,
  state: { deviceStatus: 0, batteryLevel: 76 },
  text: ({ deviceStatus }) => (deviceStatus ? '已离线' : '已上锁'),
};

export const locks = {
  // No quick control: cards would read `statusText` as JSON, but the panel needs it as plain text.
  door: {
    ...lock,
    item: undefined,
    state: { status: 0, statusText: '已上锁', battlevel: 82 },
    command({ type, value, status = value }): Attributes {
      if (Number(type) === 3) return {};
      const mode = modes[Number(status)];
      if (!mode) throw new Error(`a door cannot be ${status}`);
      return { status: Number(status), statusText: mode[1] };
    },
    words: ({ type, value, status = value }) => (Number(type) === 3 ? '刷卡' : modes[Number(status)][0]),
  },
  'door-yale': { ...lock, state: { status: 0, AlarmDesc: '' } },
  // The lock closes again at once, so a command doesn't change its state.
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
