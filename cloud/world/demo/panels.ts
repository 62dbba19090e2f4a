import type { KeyRows } from '../keys/wiredPanels';

/** The keys of the wired panels, by the panels' names. */
export const panels: Record<string, KeyRows> = {
  书房开关面板: {
    '': [
      {
        name: '台灯',
        symbol: 'comgateble-LT',
        presses: [1, 2, 0],
        relay: 1,
        runs: { 1: '书房蓝牙台灯', 2: '安静阅读' },
      },
      { name: '百叶帘', symbol: 'louver', runs: { 1: '书房百叶帘' } },
      { name: '阅读', symbol: 'light', presses: [2, 1], runs: { 1: '安静阅读' } },
      { name: '备用', symbol: 'panel', presses: [] },
    ],
  },
  主卧温控面板: {
    '': [
      { name: '空调', symbol: 'air-condition', drives: 'air-condition', runs: { 1: '主卧空调' } },
      { name: '新风', symbol: 'ventilation', drives: 'ventilation', runs: { 1: '全屋新风' } },
      { name: '地暖', symbol: 'underfloor-heating', drives: 'underfloor-heating' },
    ],
  },
  影音室灯光面板: {
    灯光按键: [
      { name: '射灯', symbol: 'CCT-light', runs: { 1: '负一层影音室双色温射灯' } },
      { name: '彩光灯', symbol: 'color-light', runs: { 1: '影音室彩光灯' } },
      { name: '频闪灯', symbol: 'flash-light' },
      { name: '灯带', symbol: 'tape-light-16' },
    ],
    场景按键: [
      { name: '观影', symbol: 'panel', runs: { 1: '影院开幕' } },
      { name: '散场', symbol: 'panel' },
      { name: '睡前', symbol: 'panel', runs: { 1: '晚安' } },
      { name: '阅读', symbol: 'panel', runs: { 1: '安静阅读' } },
    ],
  },
};
