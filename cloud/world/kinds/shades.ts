/*
 * Describes curtains, blinds and windows by how their position is stored and which end of the
 * scale means open. A factory builds the kinds with one motor; the variants spread such a record
 * and override single fields. Radio motors have no position, just a last motion, and a window
 * group has two positions, each tied to the id of its part.
 */
import type { Attributes, Kind } from './kind';

/**
 * `name` must be the same in the state, the level, the range and the motor, which is why it is
 * passed once. A new device starts at `open`, so fully open: 0 for `unwind`, 100 for `percent`.
 */
const position = (name: string, open: 0 | 100, command = 'number'): Kind => ({
  category: 'CURTAIN',
  state: { [name]: open },
  item: 'slider',
  level: name,
  unit: '%',
  range: { [name]: [0, 100], angle: [0, 180] },
  motor: { command, positions: [name], open },
});

/** For these motors the position counts how far they are closed. */
const closing = position('unwind', 0);
/**
 * This state replaces the one from `closing`, so a slatted blind starts 60% closed, while its
 * motor still opens towards 0.
 */
const slatted: Kind = { ...closing, state: { unwind: 60, angle: 90 } };
const bluetooth = position('percent', 100, 'state');

/** Only the last motion is known: 1 open, 3 pause, 2 close. Codes 4 (pairing) and 5 (travel) aren't motions. */
const radio: Kind = {
  category: 'CURTAIN',
  state: { status: 3 },
  item: 'label',
  // The comparison is strict: a status that arrives as the text "1" would read as paused.
  text: ({ status }) => (status === 1 ? '已打开' : status === 2 ? '已关闭' : '已暂停'),
  command: (fields): Attributes => (Number(fields.status) > 3 ? {} : fields),
  flat: true,
  extra: { direction: 1, isVibration: true },
};

export const shades = {
  curtain: closing,
  window: closing,
  shutter: closing,
  'shutter-wifi': {
    ...closing,
    item: 'label',
    // Just the exact ends have their own words; 1 and 99 both read as half open.
    text: ({ unwind }) => (unwind === 0 ? '全开' : unwind === 100 ? '全关' : '半开'),
  },
  'cupboard-updown': { ...closing, category: 'OTHER' },
  'cupboard-drawer': { ...position('unwind', 100), category: 'OTHER', state: { unwind: 0 } },
  louver: slatted,
  'dream-shutter': slatted,
  'ble-window-curtain': bluetooth,
  'ble-window-curtain-1': bluetooth,
  'rf-rf443-open': { ...radio, extra: { direction: 2, isVibration: true } },
  'rf-rf443-roller': radio,
  'RF433-window': { ...radio, extra: { direction: 2, isVibration: false } },
  // For this type the positions count how far the windows are open.
  'window-group': {
    category: 'CURTAIN',
    state: { leftUnwind: 30, rightUnwind: 30, leftId: 9001, rightId: 9002, windowIsLink: true },
    parts: { leftId: 'leftUnwind', rightId: 'rightUnwind' },
    range: { leftUnwind: [0, 100], rightUnwind: [0, 100] },
    motor: { command: 'number', positions: ['leftUnwind', 'rightUnwind'], open: 100 },
    item: 'label',
    // One open side is enough: 0 and 30 read as open, 0 and 0 as closed.
    text: ({ leftUnwind, rightUnwind }) => (leftUnwind || rightUnwind ? '已打开' : '已关闭'),
  },
} satisfies Record<string, Kind>;
