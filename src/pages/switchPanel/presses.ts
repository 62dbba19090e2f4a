import type { PanelButtonRecord } from '../../contract/switchPanel/wiredPanel';

/** The ways of pressing a key, by their numbers. */
export const ways = ['长按', '单击', '双击', '三击'];

/** Those that are set up, in the order in which they were chosen. */
export const pressesOf = ({ pressType }: PanelButtonRecord) =>
  String(pressType ?? '')
    .split(',')
    .filter(Boolean);
