import type { IconName } from '../art/Icon';

/** Points on a phone that is 375 wide. */
type Size = readonly [width: number, height: number];

export interface Key {
  /** The key's position in the cloud's list. Keypads that the cloud doesn't know send this number itself. */
  position: number;
  /** The key's text, or the name of its symbol for screen readers. */
  text: string;
  icon?: IconName;
  /** The most important key, which is highlighted. */
  isMain?: boolean;
  /** Drawn faintly, because what the key switches is off. */
  isFaint?: boolean;
  /** The key opens a list of choices, and shows the chosen one. */
  isChoice?: boolean;
  /** People can rename the key. */
  canRename?: boolean;
  size?: Size;
}

/** Two or more keys in one piece, such as "+" and "-". */
export interface Rocker {
  rocker: Key[];
  /** What the keys change, shown between them. */
  name?: string;
  size?: Size;
}

export interface RingSign {
  text: string;
  icon: IconName;
}

/** The positions of the keys OK, up, left, down and right. */
export interface Ring {
  ring: readonly (number | undefined)[];
  /** `still`: OK is shown but can't be pressed. `none`: the middle is empty. */
  ok?: 'still' | 'none';
  /** Symbols in place of the arrows: up, left, down, right. */
  signs?: RingSign[];
  /** The ring's diameter. `centre` is the share of it that OK takes. */
  size: number;
  centre?: number;
}

/** A piece of a keypad, which can only be hidden as a whole. */
export type Part = Key | Rocker | Ring;

export interface Keypad {
  /** The body's height as a multiple of its width. Without a body, the keys lie on the page. */
  body?: 1.4 | 1.9;
  rows: Part[][];
  /** People can add keys. `named`: each shows its name; `learned`: only once it has learned a code. */
  custom?: 'named' | 'learned';
  /** How many keys people can add. */
  most?: number;
  canHide?: boolean;
}

export function positionsOf(part: Part): number[] {
  if ('ring' in part) return part.ring.filter((position) => position !== undefined);
  return 'rocker' in part ? part.rocker.map(({ position }) => position) : [part.position];
}

export const sign = (position: number, icon: IconName, text: string): Key => ({ position, icon, text });
export const power = (position: number): Key => ({
  ...sign(position, 'power_settings_new', '电源'),
  isMain: true,
});
const pause = (position: number) => sign(position, 'pause', '暂停');
export const mute = (position: number) => sign(position, 'volume_off', '静音');
const louder = (position: number) => sign(position, 'volume_up', '音量加');
const quieter = (position: number) => sign(position, 'volume_down', '音量减');
const word = (position: number, text: string): Key => ({ position, text, canRename: true });
export const steps = (name: string, plus: number, minus: number, short = name): Rocker => ({
  rocker: [sign(plus, 'add', `${name}加`), sign(minus, 'remove', `${name}减`)],
  name: short,
});

const on: Key = { position: 0, text: 'ON' };
const off: Key = { position: 1, text: 'OFF' };
const wide = { size: [144, 52] } as const;
const player: Part[][] = [
  [on, off],
  [{ ring: [4, 2, 3, 6, 5], size: 194 }],
  [quieter(8), sign(9, 'undo', '返回上级'), louder(7)],
];

const styles = {
  0: { body: 1.9, rows: [], custom: 'learned', most: 15 },
  1: { body: 1.4, rows: [[{ ...on, ...wide }], [{ ...off, ...wide }]] },
  2: { body: 1.4, rows: [[on, off], [{ rocker: [louder(2), quieter(3)] }]] },
  3: { body: 1.9, rows: player },
  4: { body: 1.9, rows: player, custom: 'named', most: 6 },
} satisfies Record<number, Keypad>;

/** Layouts of controllers, by the number of their style. */
export const ProtocolPanelLayouts: Record<number, Keypad | undefined> = styles;
export type ControllerStyle = keyof typeof styles;

const templates = {
  21: {
    body: 1.4,
    rows: [[sign(0, 'unfold_more', '伸出')], [pause(1)], [sign(2, 'unfold_less', '收回')]],
    canHide: true,
  },
  22: {
    body: 1.4,
    rows: [
      [sign(0, 'chevron_left', '向左'), pause(1), sign(2, 'chevron_right', '向右')],
      [mute(3), sign(4, 'remove', '减'), sign(5, 'add', '加')],
    ],
    canHide: true,
  },
  23: { body: 1.4, rows: [[{ rocker: [on, off], size: [130, 213] }]] },
  24: {
    body: 1.9,
    rows: [
      [mute(0), pause(1), power(2)],
      [{ ring: [5, 3, 4, 7, 6], size: 180 }],
      [steps('频道', 8, 10), steps('音量', 9, 11)],
    ],
    canHide: true,
  },
  25: { body: 1.4, rows: [[{ ...power(0), size: [94, 94] }]] },
  26: {
    body: 1.9,
    rows: [
      [power(0), steps('温度', 2, 3), sign(1, 'power_settings_new', '第二电源')],
      [word(4, '普通'), word(5, '睡眠'), word(6, '连续')],
      [word(7, '低速'), word(8, '中速'), word(9, '高速')],
    ],
    canHide: true,
  },
  20: { body: 1.9, rows: [], custom: 'learned', most: 15, canHide: true },
} satisfies Record<number, Keypad>;

/** Layouts of remotes, by the number of their template. In template 20 people add all keys themselves. */
export const RemoteTemplateTable: Record<number, Keypad | undefined> = templates;
export type RemoteTemplate = keyof typeof templates;

/** The keypad of radio remotes, whose keys send their `position`. */
export const radio: Keypad = {
  rows: [
    [
      {
        rocker: [
          { position: 10, text: '打开' },
          { position: 12, text: '暂停' },
          { position: 11, text: '关闭' },
        ],
        size: [112, 214],
      },
    ],
  ],
};
export const infrared: Keypad = {
  rows: [[{ ring: [undefined, 20, 23, 22, 21], ok: 'still', size: 225, centre: 0.5 }]],
};
