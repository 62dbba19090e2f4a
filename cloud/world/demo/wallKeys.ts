import type { WallKeyRow } from '../keys/jobs';
import type { SwitchRow } from '../keys/wirelessSwitches';

/** The keys of panels that are connected to the network themselves, by the panels' names. */
export const wallKeys: Record<string, WallKeyRow[]> = {
  玄关情景面板: [
    { name: '回家', runs: '回家模式' },
    { name: '离家', runs: '离家布防' },
    { name: '晚安', runs: '晚安' },
    { name: '射灯', load: '玄关射灯' },
  ],
  茶水间面板: [
    { name: '空调', runs: '茶水间空调' },
    { name: '下厨', runs: '下厨' },
    { name: '备用' },
    { name: '全屋开灯', runs: '全屋开灯' },
  ],
};

export const wirelessSwitches: SwitchRow[] = [
  { name: '书桌无线开关', room: '书房', runs: { 1: '书房蓝牙台灯', 2: '安静阅读' } },
  { name: '床头无线开关', room: '主卧', runs: { 1: '晚安' } },
  { name: '阳台无线开关', room: '阳台' },
];
