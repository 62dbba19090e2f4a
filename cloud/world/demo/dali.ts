import type { BusRows } from '../gateway/dali';

/** Two of the lamps that no search has found yet share an address: only one of them answers. */
export const bus: BusRows = {
  groups: ['客厅色温灯组', '客厅彩光灯组', '餐厅筒灯组'],
  drivers: {
    客厅双色温筒灯: { address: 0, groups: [1, 2] },
    客厅主灯: { address: 1, groups: [1] },
    负一层影音室双色温射灯: { address: 2, groups: [4], answersIn: 4000 },
    影音室彩光灯: { address: 3, groups: [2, 4] },
    负一层影音室天花板氛围灯带: { address: 4, groups: [4] },
  },
  waiting: [
    { row: ['dali-group-light', '餐厅筒灯1', '餐厅'], address: 5, groups: [3] },
    { row: ['dali-group-light', '餐厅筒灯2', '餐厅'], address: 5, groups: [3] },
    { row: ['dali-group-cct-light', '餐厅长桌线条灯', '餐厅'], address: 6, groups: [3], answersIn: 5000 },
  ],
};
