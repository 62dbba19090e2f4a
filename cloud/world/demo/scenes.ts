/*
 * Lists the scenes and automations of the first demo house as rows that `furnish` turns into
 * records with ids. Everything is linked by name: steps and conditions name devices or scenes, and
 * a scene can name automations to switch on or off. `furnish` therefore adds devices first, then
 * scenes, then automations, and connects scenes to automations last. Renaming a device, a scene or
 * an automation means changing every row that mentions it.
 */
import type { AutomationRow, SceneRow } from './furnish';
import type { Attributes } from '../kinds';

/**
 * Fits devices that switch by `status`. Others need their own attribute written out, such as
 * `State` for the kitchen socket or `power` for the dining room's panel. Many steps share this
 * object, but `furnish` builds a new one for each action, so the delay of one step does not reach
 * another.
 */
const off: Attributes = { status: 0 };
/**
 * For curtains and windows that move by `number`; the balcony's sheer curtain takes `state: 2`
 * instead.
 */
const close: Attributes = { number: 2 };
const open: Attributes = { number: 1 };

/**
 * A third element delays a step by seconds: ['客厅电视', { status: 1 }, 3] becomes the television's id
 * with `status` set to { to: 1, after: 3 }, and without it `after` is 0. `automations` tells what
 * running the scene does to a rule: coming home turns the intruder rule off, and leaving turns it
 * on. A scene without `room` belongs to the whole house, and an empty `steps` gives a scene
 * without actions.
 */
export const scenes: SceneRow[] = [
  {
    name: '回家模式',
    picture: 'home',
    hour: 18,
    room: '玄关',
    steps: [
      ['玄关射灯', { status: 1 }],
      ['客厅主灯', { light: 80 }],
      ['客厅空调', { status: 1 }],
      ['落地窗帘', open],
      ['背景音乐', { status: 1 }, 5],
    ],
    automations: { 有人闯入时开灯并通知: false },
    favourite: true,
  },
  {
    name: '离家布防',
    picture: 'shield_lock',
    hour: 8,
    steps: [
      ['客厅主灯', off],
      ['客厅双色温筒灯', off],
      ['客厅电视墙灯带', off],
      ['餐厅吊灯', off],
      ['玄关射灯', off, 30],
      ['客厅空调', off],
      ['主卧空调', off],
      ['背景音乐', off],
      ['厨房五孔插座', { State: 0 }],
      ['落地窗帘', close],
    ],
    automations: { 有人闯入时开灯并通知: true },
    mistakeLock: true,
    favourite: true,
  },
  {
    name: '观影时光',
    picture: 'movie',
    hour: 20,
    room: '客厅',
    steps: [
      ['客厅主灯', { light: 30 }],
      ['落地窗帘', close],
      ['客厅电视', { status: 1 }, 3],
      ['负一层影音室双色温射灯', { light: 20 }, 5],
      ['背景音乐', off, 10],
      ['客厅空调', { temperature: 26 }, 15],
      ['玄关射灯', off, 30],
      ['厨房开窗器', close, 60],
    ],
    automations: { 日落后亮灯: false },
    favourite: true,
  },
  {
    name: '晚安',
    picture: 'bedtime',
    hour: 22,
    room: '主卧',
    steps: [
      ['主卧灯组', off],
      ['主卧床头左侧阅读灯', off, 60],
      ['主卧遮光帘', close],
      ['主卧空调', { temperature: 27 }],
      ['客厅主灯', off],
      ['客厅双色温筒灯', off],
      ['客厅电视墙灯带', off],
      ['儿童房小夜灯', { light: 5 }],
    ],
    favourite: true,
  },
  {
    name: '清晨唤醒与窗帘慢开',
    picture: 'wb_twilight',
    hour: 7,
    room: '主卧',
    steps: [
      ['主卧遮光帘', open],
      ['主卧灯组', { light: 20 }],
      ['背景音乐', { status: 1 }, 10],
    ],
    favourite: true,
  },
  {
    name: '朋友聚餐',
    picture: 'restaurant',
    hour: 17,
    room: '餐厅',
    steps: [
      ['餐厅吊灯', { status: 1 }],
      ['餐厅筒灯组', { light: 70 }],
      ['餐厅吊顶灯带', { status: 1 }],
      ['餐厅空调面板', { power: 1 }],
      ['餐厅吸顶音箱', { status: 1 }],
    ],
    favourite: true,
  },
  {
    name: '安静阅读',
    picture: 'menu_book',
    hour: 21,
    room: '书房',
    steps: [
      ['书房阅读灯组', { light: 75 }],
      ['书房蓝牙台灯', { light: 60 }],
      ['书房百叶帘', { angle: 45 }],
    ],
    favourite: true,
  },
  {
    name: '瑜伽冥想',
    picture: 'self_improvement',
    room: '阳台',
    steps: [
      ['阳台花园彩灯', { light: 25 }],
      ['阳台落地纱帘', { state: 2 }],
      ['背景音乐', { status: 1 }],
    ],
    favourite: true,
  },
  {
    name: '全屋开灯',
    picture: 'lightbulb',
    hour: 19,
    steps: [
      ['客厅主灯', { light: 100 }],
      ['餐厅吊灯', { status: 1 }],
      ['主卧灯组', { light: 100 }],
    ],
  },
  {
    name: '小朋友睡了',
    picture: 'child_care',
    hour: 21,
    room: '儿童房',
    steps: [
      ['儿童房星空顶磁吸灯带', off],
      ['儿童房小夜灯', { light: 5 }],
      ['儿童房梦幻帘', close],
    ],
  },
  {
    name: '影院开幕',
    picture: 'theaters',
    room: '影音室',
    steps: [
      ['影音室彩光灯', { light: 15, color: '#5c3dff' }],
      ['影音室功放与投影', { status: 1 }],
      ['影音室空调', { status: 1, temperature: 25 }],
    ],
  },
  {
    name: '下厨',
    picture: 'cooking',
    hour: 11,
    room: '厨房',
    steps: [
      ['厨房操作台灯', { light: 100 }],
      ['厨房开窗器', open],
      ['全屋新风', { speed: 3 }],
    ],
  },
  { name: '周末大扫除', picture: 'cleaning_services', room: '客厅', steps: [] },
];

/**
 * A step without a setting runs a scene, so ['晚安', undefined, 60] needs the `undefined` to keep 60
 * in third place. A device condition of two elements, such as 'Occupancy=1', gets '-' as its
 * value. Months 3 to 5 run from 1 March to 31 May of this year; -1 to 2 counted from now, in June,
 * run from 1 May to 31 August. A `message` becomes one more action after the steps. The intruder
 * rule starts `off` and waits for the leaving scene to enable it.
 */
export const automations: AutomationRow[] = [
  {
    name: '有人经过时楼梯踏步灯慢慢亮起',
    room: '楼梯间',
    when: [
      ['楼梯间人体感应', 'Occupancy=1'],
      { conditionType: 1, type: 2, startTime: '22:30', endTime: '23:00' },
    ],
    steps: [
      ['楼梯踏步感应灯带', { status: 1 }],
      ['楼梯间壁灯', { status: 1 }, 3],
      ['餐厅吸顶音箱', off],
      ['晚安'],
      ['玄关射灯', off, 60],
      ['楼梯间壁灯', off, 120],
    ],
    favourite: true,
  },
  {
    name: '春季加湿',
    room: '儿童房',
    when: [['阳台温湿度', 'humidity<', '40']],
    steps: [
      ['酒窖除湿机', off],
      ['全屋新风', { speed: 1 }],
    ],
    months: { from: 3, to: 5 },
    favourite: true,
  },
  {
    name: '起风关窗',
    room: '主卧',
    when: [{ conditionType: 10, conditionId: 'sky=', conditionValue: '大风' }],
    steps: [
      ['主卧双开窗', close],
      ['落地窗帘', close],
    ],
    off: true,
    favourite: true,
  },
  {
    name: '日落后亮灯',
    room: '客厅',
    when: [{ conditionType: 11, conditionId: 'sunset+0', conditionValue: '-' }],
    hour: 18,
    steps: [
      ['客厅主灯', { light: 60 }],
      ['客厅电视墙灯带', { light: 45 }],
      ['玄关射灯', { status: 1 }],
    ],
    months: { from: -1, to: 2, counted: 'from now' },
    favourite: true,
  },
  {
    name: '夜里下雨自动关窗',
    room: '主卧',
    when: [
      { conditionType: 10, conditionId: 'sky=', conditionValue: '雨天' },
      { conditionType: 1, type: 2, startTime: '21:00', endTime: '07:00' },
    ],
    isTold: true,
    hour: 2,
    steps: [
      ['主卧双开窗', close],
      ['阳台落地纱帘', { state: 2 }, 10],
      ['晚安', undefined, 60],
    ],
    favourite: true,
  },
  {
    name: '睡前关好厨房窗',
    room: '厨房',
    when: [{ scene: '晚安' }],
    steps: [['厨房开窗器', close]],
  },
  {
    name: '燃气报警时开窗通风',
    room: '厨房',
    when: [['厨房燃气报警器', 'Alarm=1']],
    steps: [
      ['厨房开窗器', open],
      ['全屋新风', { speed: 3 }],
    ],
  },
  {
    name: '有人闯入时开灯并通知',
    room: '玄关',
    when: [['客厅人体感应', 'Occupancy=1']],
    message: '家里有人活动，请留意。',
    steps: [
      ['客厅主灯', { light: 100 }],
      ['玄关射灯', { status: 1 }],
    ],
    off: true,
  },
];
