import type { PassRow } from '../doorLocks';

/** The codes, cards and fingers registered at the balcony's lock. */
export const passes: PassRow[] = [
  ['code', '全家通用', '260815'],
  ['code', '钟点工今天下午', '48291637', 0, 13, 17],
  ['code', '爸妈', '195806'],
  ['code', '快递临时存放', '70315524', -1, 9, 18],
  ['code', '物业应急备用', '902417'],
  ['card', '爸爸的门卡', '3390417682'],
  ['card', '车库备用卡', '3390417695'],
  ['finger', '妈妈 右手食指', '48103522'],
  ['finger', '儿子 左手拇指', '48103527'],
];

/** Those registered at the front door. */
export const doorPasses: PassRow[] = [
  ['code', '家人', '200618'],
  ['code', '保洁阿姨', '715130'],
];
