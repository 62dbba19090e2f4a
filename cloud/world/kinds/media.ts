/*
 * Describes the devices of the media category: start values, bounds and how commands become
 * changes. The camera works in two stages: a command stores a direction, and repeated calls of
 * `step` turn it into new positions until nothing changes. Relative channel and volume keys are
 * instead resolved at once against the current state.
 */
import type { Attributes, Kind } from './kind';
import { televisions } from './televisions';

const channels = ['CCTV-1 综合', 'CCTV-6 电影', '浙江卫视', '湖南卫视', '东方卫视', '杭州综合'];

const screen = (state: Attributes, range: Kind['range']): Kind => ({
  category: 'MEDIA',
  state: { status: 1, ...state },
  item: 'switch',
  range,
});

/**
 * Change of pan and tilt per step, indexed by `cameraMove`. Its value 4 has no entry and so stands
 * still, as does `zoomMove` 2.
 */
const cameraTurns = [
  [0, 5],
  [0, -5],
  [-5, 0],
  [5, 0],
];
const presets: Attributes[] = [
  { pan: 0, tilt: 0, zoom: 1 },
  { pan: 40, tilt: -10, zoom: 4 },
];
const cameraRange = { pan: [-170, 170], tilt: [-30, 90], zoom: [1, 12] } as const;
const within = (value: number, [min, max]: readonly [number, number]) => Math.min(Math.max(value, min), max);

export const media = {
  yea_link_zk: {
    ...screen(
      { volume: 45, light: 70, cameraMove: 4, zoomMove: 2, ...presets[0] },
      { volume: [0, 100], light: [0, 100], cameraMove: [0, 4], zoomMove: [0, 2] },
    ),
    // Presets count from 1: `preSetPos` 2 gives pan 40, tilt -10, zoom 4. An unknown or absent
    // number adds nothing.
    command: ({ preSetPos, ...fields }) => ({ ...fields, ...presets[Number(preSetPos) - 1] }),
    // The camera turns until it's told to stop or reaches the end.
    step(state) {
      const [pan, tilt] = cameraTurns[Number(state.cameraMove)] ?? [0, 0];
      const zoom = [1, -1][Number(state.zoomMove)] ?? 0;
      const next = {
        pan: within(Number(state.pan) + pan, cameraRange.pan),
        tilt: within(Number(state.tilt) + tilt, cameraRange.tilt),
        zoom: within(Number(state.zoom) + zoom, cameraRange.zoom),
      };
      // At the end of the range the limited value equals the old one, which ends the movement:
      // turning by 5 from pan 168 gives 170, then no change.
      const moves = next.pan !== state.pan || next.tilt !== state.tilt || next.zoom !== state.zoom;
      return moves ? next : undefined;
    },
  },
  'thirdparty-tv-iptv': {
    ...screen({}, {}),
    state: { mute: 0, power: 1, channel: '浙江卫视', volume: 20 },
    power: 'power',
    // A volume step is handled alone; other fields sent with it are dropped.
    command: ({ channelAdjust, volumeAdjust, ...fields }, { state }) => {
      if (volumeAdjust) return { volume: within(Number(state.volume) + Number(volumeAdjust), [0, 100]) };
      // Keeps unlisted names out of the state, since the search for the next channel needs the
      // current one in the list.
      if (fields.channel && !channels.includes(String(fields.channel))) throw new Error('no such channel');
      if (!channelAdjust) return fields;
      // Adding the length lets a step back wrap around: from the first channel, 0 - 1 + 6 = 5, the
      // last.
      const next = channels.indexOf(String(state.channel)) + Number(channelAdjust) + channels.length;
      return { channel: channels[next % channels.length] };
    },
    extra: { iptvchannel: channels, isVibration: true },
  },
  ...televisions,
  box: {
    category: 'MEDIA',
    state: {},
    extra: {
      code: '小岫小岫',
      commonStatement: ['打开客厅主灯', '把主卧空调调到26度', '关闭所有窗帘', '执行晚安场景'],
    },
  },
} satisfies Record<string, Kind>;
