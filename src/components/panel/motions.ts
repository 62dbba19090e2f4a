/*
 * Holds the open, pause and close entries for both curtain types. The types differ only in their
 * icons: each action has the same command number and the same lan number in both.
 */
import type { MotionSymbol } from './MotionButtons';

/** 1 moves up and down, 2 to the sides. */
export type CurtainType = 1 | 2;

export const motions: Record<
  CurtainType,
  { icon: MotionSymbol; text: string; command: number; lan: number }[]
> = {
  1: [
    { icon: 'keyboard_arrow_up', text: '打开', command: 1, lan: 0 },
    { icon: 'pause', text: '暂停', command: 3, lan: 110 },
    { icon: 'keyboard_arrow_down', text: '关闭', command: 2, lan: 100 },
  ],
  2: [
    { icon: ['chevron_left', 'chevron_right'], text: '打开', command: 1, lan: 0 },
    { icon: 'pause', text: '暂停', command: 3, lan: 110 },
    { icon: ['chevron_right', 'chevron_left'], text: '关闭', command: 2, lan: 100 },
  ],
};
