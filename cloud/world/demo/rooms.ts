/*
 * Lists the first house's rooms; devices, scenes and automations find them by these exact names,
 * and basements are floor -1.
 */
import type { RoomRow } from './furnish';

export const rooms: RoomRow[] = [
  ['客厅', 1, 'living'],
  ['餐厅', 1, 'dining'],
  ['厨房', 1, 'kitchen'],
  ['主卧', 2, 'bedroom'],
  ['儿童房', 2, 'children'],
  ['影音室', -1, 'cinema'],
  ['主卫', 2, 'bathroom'],
  ['书房', 2, 'study'],
  ['玄关', 1, 'entrance'],
  ['阳台', 1, 'balcony'],
  ['楼梯间', 1, 'stairs'],
  ['红酒储藏室与茶水间', -1, 'cellar'],
  ['设备间', -1, 'utility'],
];
