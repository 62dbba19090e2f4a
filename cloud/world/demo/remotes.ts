/*
 * Describes the demo remotes and what each key does to the device named in `controls`. A key is an
 * effect: a function that takes the device's state and returns only the attributes to change. The
 * helpers `set`, `by` and `flip` make such functions, and the rows combine them, either by
 * position in `keys` or by label in `named`.
 */
import type { Effect, RemoteRow } from '../gateway/remotes';
import type { Attributes } from '../kinds';

/**
 * Ignores the state and returns the same object at every press, so whoever receives it must not
 * modify it.
 */
const set =
  (fields: Attributes): Effect =>
  () =>
    fields;
/**
 * `Number` comes before the addition because + would join a text: '26' and 1 would give '261'
 * instead of 27.
 */
const by =
  (name: string, step: number): Effect =>
  (state) => ({ [name]: Number(state[name]) + step });
/**
 * Any number but 0 turns to 0. A missing attribute becomes NaN, which counts as false, so the
 * first press gives 1.
 */
const flip =
  (name: string): Effect =>
  (state) => ({ [name]: Number(state[name]) ? 0 : 1 });

const on = set({ status: 1 });
const off = set({ status: 0 });
/** Keys for menus change nothing that the house knows of. */
const sent = set({});
/**
 * Five menu keys in a row, spread into `keys` so that the keys after them keep their positions.
 */
const arrows = [sent, sent, sent, sent, sent];

/**
 * `unlearned` repeats labels from `named`. The numbers in `renamed` are positions in `keys`
 * counted from 0: for the study's air conditioner, 4 is the key that sets pattern 1.
 */
export const remotes: RemoteRow[] = [
  {
    name: '影音室投影仪',
    controls: '影音室功放与投影',
    style: 4,
    isVibration: true,
    keys: [on, off, ...arrows, by('volume', 5), by('volume', -5), sent],
    named: { 电影: set({ status: 1, volume: 60 }), 夜间模式: set({ status: 1, volume: 20 }), 画面比例: sent },
  },
  {
    name: '影音室矩阵控制器',
    controls: '影音室功放与投影',
    style: 0,
    brand: 'OTHER',
    named: { 投影: set({ source: 1 }), 电视: set({ source: 2 }), 播放器: set({ source: 3 }), 备用: sent },
    unlearned: ['备用'],
  },
  {
    name: '全屋新风遥控',
    controls: '全屋新风',
    style: 0,
    brand: 'OTHER',
    named: {
      开关: flip('status'),
      低风: set({ status: 1, speed: 1 }),
      中风: set({ status: 1, speed: 2 }),
      高风: set({ status: 1, speed: 3 }),
      定时: sent,
    },
    unlearned: ['定时'],
  },

  {
    name: '主卧机顶盒遥控',
    controls: '主卧网络电视',
    templateId: 24,
    keys: [
      ...[flip('mute'), sent, flip('power')],
      ...arrows,
      ...[set({ channelAdjust: 1 }), set({ volumeAdjust: 1 })],
      ...[set({ channelAdjust: -1 }), set({ volumeAdjust: -1 })],
    ],
  },
  {
    name: '书房空调遥控',
    controls: '书房空调',
    templateId: 26,
    keys: [
      ...[on, off, by('temperature', 1), by('temperature', -1)],
      ...[set({ pattern: 1 }), set({ pattern: 8 }), set({ pattern: 2 })],
      ...[set({ speed: 4 }), set({ speed: 2 }), set({ speed: 1 })],
    ],
    renamed: { 4: '制冷', 5: '制热', 6: '除湿' },
  },
  {
    name: '影音室卷帘遥控',
    controls: '影音室遮光卷帘',
    templateId: 21,
    keys: [set({ number: 2 }), set({ number: 3 }), set({ number: 1 })],
  },
  {
    name: '背景音乐遥控',
    controls: '背景音乐',
    templateId: 22,
    keys: [
      ...[set({ number: 1 }), flip('status'), set({ number: 2 })],
      ...[set({ volume: 0 }), by('volume', -5), by('volume', 5)],
    ],
  },
  { name: '餐厅吊灯遥控', controls: '餐厅吊灯', templateId: 25, keys: [flip('status')] },
  {
    name: '小夜灯遥控',
    controls: '儿童房小夜灯',
    templateId: 20,
    named: { 开关: flip('status'), 调亮: by('light', 10), 调暗: by('light', -10), 定时: sent },
    unlearned: ['定时'],
  },

  {
    name: '书房虚拟遥控',
    controls: '书房百叶帘',
    named: {
      全开: set({ number: 1 }),
      暂停: set({ number: 3 }),
      全关: set({ number: 2 }),
      半开: set({ unwind: 50 }),
    },
  },
  {
    name: '书房会议终端',
    controls: '书房会议屏',
    named: {
      开机: on,
      关机: off,
      音量加: by('volume', 5),
      音量减: by('volume', -5),
      静音: set({ volume: 0 }),
    },
  },
  {
    name: '床头情景键',
    controls: '主卧床头左侧阅读灯',
    named: { 阅读: set({ status: 1, light: 80 }), 起夜: set({ status: 1, light: 10 }), 睡觉: off },
  },
  {
    name: '书房风扇遥控',
    controls: '书房落地扇',
    named: {
      电源: flip('status'),
      // Cycles through 1, 2 and 3 without ever reaching 0: 1 gives 2, and 3 gives 3 % 3 + 1 = 1.
      风速: ({ speed }) => ({ speed: (Number(speed) % 3) + 1 }),
      摇头: flip('swings'),
      // Cycles from 0 to 4 and back: 4 gives 5 % 5 = 0.
      定时: ({ hours }) => ({ hours: (Number(hours) + 1) % 5 }),
    },
    unlearned: ['定时'],
  },
];

/** Appliances without a network, which only their remotes switch. */
export const appliances = { 书房落地扇: { status: 0, speed: 1, swings: 0, hours: 0 } };
