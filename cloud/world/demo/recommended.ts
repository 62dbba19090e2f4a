/*
 * Holds the catalogue of suggested scenes and automation rules, and the icons on offer for scenes.
 * A suggestion names no device of a house: each slot has a label for a kind of device and a list
 * of alternative settings, because device types call the same attribute by different names. The
 * small helpers at the top build those lists, and both catalogues share them. Rules add a group
 * and the conditions that start them.
 */
import type { SmartCondition } from '../../../src/contract/smart/smart';
import type { Attributes } from '../kinds';
import type { Slot } from '../smart/editing';

interface Recommended {
  /**
   * Unique within one list only: the scenes and the rules both count from 1, so an id needs its
   * list to mean anything.
   */
  id: number;
  name: string;
  about: string;
  /** The picture behind the card: hills at an hour of the day. */
  picture: string;
  /**
   * The `set` of a slot is a list of alternatives, not of settings to apply together.
   */
  slots: Slot[];
}

/** The same setting under each of the names that device types give it. */
const oneOf = (names: string[], value: number): Attributes[] => names.map((name) => ({ [name]: value }));
/**
 * The outer `map` yields one list per value, in the order of the names on the left: `on` is [{
 * status: 1 }, { power: 1 }, { State: 1 }], and `off` the same with 0.
 */
const [on, off] = [1, 0].map((value) => oneOf(['status', 'power', 'State'], value));
/**
 * Here 1 opens and 2 closes, so `close` is not 0 as `off` is. The lower-case `state` is a
 * different attribute from the `State` of the switches above.
 */
const [open, close] = [1, 2].map((value) => oneOf(['number', 'state'], value));

/**
 * The brightness comes first and plain switching on after it, for lamps without a `light`
 * attribute: `dimmed(20)` is [{ light: 20 }, { status: 1 }, { power: 1 }, { State: 1 }].
 */
const dimmed = (light: number): Attributes[] => [{ light }, ...on];

export const recommendedScenes: Recommended[] = [
  {
    id: 1,
    name: '观影时光',
    picture: 'movie',
    about: '灯光渐暗，窗帘合拢，银幕亮起。',
    slots: [
      { text: '灯光', set: dimmed(20) },
      { text: '窗帘', set: close },
      { text: '影音设备', set: on },
      { text: '空调', set: [{ temperature: 26 }] },
    ],
  },
  {
    id: 2,
    name: '清晨唤醒',
    picture: 'wb_twilight',
    about: '窗帘打开，音乐轻响，新的一天开始了。',
    slots: [
      { text: '窗帘', set: open },
      { text: '灯光', set: dimmed(60) },
      { text: '音箱', set: on },
    ],
  },
  {
    id: 3,
    name: '朋友聚餐',
    picture: 'restaurant',
    about: '灯光明亮，空气清新，朋友到齐。',
    slots: [
      { text: '灯光', set: dimmed(80) },
      { text: '新风', set: on },
      { text: '音箱', set: on },
    ],
  },
  {
    id: 4,
    name: '安静阅读',
    picture: 'menu_book',
    about: '一盏灯，一本书，其余都安静下来。',
    slots: [
      { text: '阅读灯', set: dimmed(70) },
      { text: '影音设备', set: off },
    ],
  },
  {
    id: 5,
    name: '回家模式',
    picture: 'home',
    about: '推开门，灯已经亮了。',
    slots: [
      { text: '灯光', set: on },
      { text: '空调', set: on },
      { text: '窗帘', set: close },
    ],
  },
  {
    id: 6,
    name: '周末大扫除',
    picture: 'cleaning_services',
    about: '窗户打开，新风全速，音乐响起。',
    slots: [
      { text: '门窗', set: open },
      { text: '新风', set: on },
      { text: '音箱', set: on },
    ],
  },
  {
    id: 7,
    name: '晚安',
    picture: 'bedtime',
    about: '灯光熄灭，窗帘合拢，一夜好眠。',
    slots: [
      { text: '灯光', set: off },
      { text: '窗帘', set: close },
      { text: '空调', set: [{ temperature: 26 }] },
    ],
  },
  {
    id: 8,
    name: '亲子游戏',
    picture: 'child_care',
    about: '客厅亮起来，一起玩吧。',
    slots: [
      { text: '灯光', set: dimmed(100) },
      { text: '影音设备', set: off },
    ],
  },
];

/**
 * Each rule has one condition and one slot, and the rules of a group stand together. For measured
 * values the comparison is the end of `conditionId` and the limit is a text: 'PM2_5>' with '75'
 * holds above 75. A condition without a value to compare, such as 'sunset+0', carries '-', the
 * same filler that `furnish` uses. The clock rule has no `conditionId` at all, but an hour, a
 * minute and a repeat.
 */
export const recommendedRules: (Recommended & { group: string; when: SmartCondition[] })[] = [
  {
    id: 1,
    group: '安心居家',
    name: '下雨自动关窗',
    picture: 'menu_book',
    about: '室外下雨时关闭窗户。',
    when: [{ conditionType: 10, conditionId: 'sky=', conditionValue: '雨天' }],
    slots: [{ text: '门窗', set: close }],
  },
  {
    id: 2,
    group: '安心居家',
    name: '雾霾天开新风',
    picture: 'cleaning_services',
    about: '室外PM2.5偏高时打开新风。',
    when: [{ conditionType: 15, conditionId: 'PM2_5>', conditionValue: '75', conditionUnit: 'μg/m³' }],
    slots: [{ text: '新风', set: on }],
  },
  {
    id: 3,
    group: '舒适生活',
    name: '日落自动开灯',
    picture: 'home',
    about: '太阳落山时点亮客厅。',
    when: [{ conditionType: 11, conditionId: 'sunset+0', conditionValue: '-' }],
    slots: [{ text: '灯光', set: on }],
  },
  {
    id: 4,
    group: '舒适生活',
    name: '清晨拉开窗帘',
    picture: 'wb_twilight',
    about: '工作日早上七点，让阳光叫醒您。',
    when: [{ conditionType: 3, status: 1, hour: 7, minute: 0, type: 3, cyclic: '' }],
    slots: [{ text: '窗帘', set: open }],
  },
  {
    id: 5,
    group: '舒适生活',
    name: '炎热时开空调',
    picture: 'restaurant',
    about: '室外温度高于32℃时打开空调。',
    when: [{ conditionType: 13, conditionId: 'temperature>', conditionValue: '32', conditionUnit: '℃' }],
    slots: [{ text: '空调', set: on }],
  },
];

/** The pictures on offer for scenes, each with its usual name. */
export const sceneIcons = [
  ['回家', 'home'],
  ['离家', 'shield_lock'],
  ['观影', 'movie'],
  ['睡眠', 'bedtime'],
  ['起床', 'wb_twilight'],
  ['聚餐', 'restaurant'],
  ['阅读', 'menu_book'],
  ['冥想', 'self_improvement'],
  ['开灯', 'lightbulb'],
  ['烹饪', 'cooking'],
  ['亲子', 'child_care'],
  ['生日', 'cake'],
  ['晴天', 'sunny'],
  ['影院', 'theaters'],
  ['音乐', 'music_note'],
  ['夜晚', 'moon_stars'],
  ['游戏', 'stadia_controller'],
  ['打扫', 'cleaning_services'],
  ['沐浴', 'shower'],
  ['健身', 'fitness_center'],
  ['洗衣', 'local_laundry_service'],
  ['办公', 'laptop_mac'],
  ['运动', 'directions_run'],
  ['旅行', 'flight'],
  ['咖啡', 'local_cafe'],
  ['宠物', 'pets'],
  ['园艺', 'potted_plant'],
] as const;
