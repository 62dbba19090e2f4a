/*
 * Describes remotes and panels without state, and a few devices that do have one. Key presses on
 * the former change nothing here. The lift works in two stages: a command sets only its direction,
 * and `live` then moves the floor until the direction is back at 0.
 */
import { drift, keys, type Attributes, type Kind } from './kind';

const other = keys({ category: 'OTHER', words: () => '按下遥控按键' });
const panel = keys({ category: 'SWITCH' });

const floors = ['负一楼', '一楼', '二楼'];

/** The lift's keys: 0 off, 1 on, 2 up, 3 pause, 4 down. */
const lift: Kind = {
  category: 'OTHER',
  state: { status: 1, floor: 1, moving: 0 },
  item: 'label',
  // `moving` is -1, 0 or 1, so adding 1 gives the index: at rest on floor 1, the text is 停在一楼.
  text: ({ floor, moving }) => ['下行中', `停在${floors[Number(floor)]}`, '上行中'][Number(moving) + 1],
  words: ({ number }) => ['关闭', '打开', '上行', '暂停', '下行'][Number(number)] ?? '更改设置',
  command({ number }, { state }): Attributes {
    // Switching on or off also stops the lift.
    if (Number(number) < 2) return { status: Number(number), moving: 0 };
    // Pause and unknown keys give 0, and a lift that is off doesn't start.
    return { moving: state.status ? ({ 2: 1, 4: -1 }[Number(number)] ?? 0) : 0 };
  },
  // Moves one floor at a time, until it reaches the last one.
  live({ floor, moving }): Attributes | undefined {
    // `in` tests whether the index exists. Going up from floor 1 gives floor 2 and stops, as there
    // is no 3; "up" pressed on floor 2 only clears the direction.
    const next = Number(floor) + Number(moving);
    if (next === floor) return undefined;
    return next in floors
      ? { floor: next, moving: next + Number(moving) in floors ? moving : 0 }
      : { moving: 0 };
  },
};

export const remotes = {
  rf: other,
  ri: other,
  virtual: other,
  cisco: other,
  'ble-scene-device': other,
  'instruction-protocol': other,
  'remote-controller-rf': other,
  'remote-controller-ir': other,
  'ri-study': other,
  panel,
  'zigbee-panel': panel,
  'wifi-485-panel': panel,
  led_control_panel: panel,
  temp_control_panel: panel,
  switch_control_panel: panel,
  lifter: lift,
  robot: {
    category: 'OTHER',
    state: { status: 0 },
    item: 'label',
    text: ({ status }) => (status ? '配送中' : '待命中'),
  },
  h5: {
    category: 'OTHER',
    state: { light: 1, oxygen: 1, temperature: 25.4, feedings: 1 },
    item: 'label',
    text: ({ temperature }) => `${temperature}℃`,
    words: ({ feed, light, oxygen }) => {
      if (feed) return '喂食';
      return light === undefined ? `${oxygen ? '打开' : '关闭'}增氧` : `${light ? '打开' : '关闭'}照明`;
    },
    // `feed` is no attribute: it is taken out and raises the count instead, from 1 to 2.
    command: ({ feed, ...fields }, { state }) =>
      feed ? { ...fields, feedings: Number(state.feedings) + 1 } : fields,
    live: drift({ temperature: [0.1, 24, 27] }),
    extra: { h5Type: 'fish-tank' },
  },
} satisfies Record<string, Kind>;
