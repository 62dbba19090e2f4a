import type { Attribute, Attributes, Kind } from './kind';

/** A key of a remote: its name, and how it changes a television that is on. */
type Key = [name: string, effect?: (state: Attributes) => Attributes];
type Keys = Record<number, Key>;

const channels = 60;

const power: Key = ['电源'];
const mute: Key = ['静音', ({ mute }) => ({ mute: mute ? 0 : 1 })];
const volume = (name: string, step: number): Key => [
  name,
  (state) => ({ volume: Number(state.volume) + step, mute: 0 }),
];
/** After the last channel comes the first. */
const channel = (name: string, step: number): Key => [
  name,
  (state) => ({ channel: ((Number(state.channel) - 1 + step + channels) % channels) + 1 }),
];

/** The remote of a set-top box. Its arrows change the channel, since no menu is open most of the time. */
const boxKeys: Keys = {
  10: power,
  13: ['菜单'],
  15: ['确定'],
  18: mute,
  19: ['机顶盒', ({ source }) => ({ source: Number(source) === 1 ? 2 : 1 })],
  20: channel('向上', 1),
  21: volume('向右', 2),
  22: channel('向下', -1),
  23: volume('向左', -2),
};

const brandKeys: Keys = {
  ...Object.fromEntries(
    Array.from({ length: 10 }, (_, digit): [number, Key] => [
      digit,
      [`数字${digit}`, () => ({ channel: digit || 10 })],
    ]),
  ),
  10: ['信号源', ({ source }) => ({ source: (Number(source) % 3) + 1 })],
  11: power,
  12: ['主页'],
  13: ['菜单'],
  14: ['返回'],
  15: channel('频道加', 1),
  16: channel('频道减', -1),
  17: volume('音量加', 2),
  18: volume('音量减', -2),
  19: mute,
  20: ['向上'],
  21: ['向右'],
  22: ['向下'],
  23: ['向左'],
  24: ['确定'],
};

/** Keys that only the televisions of one brand have: each selects a picture mode. */
const pictures: Record<string, string[]> = {
  远山: ['影院模式', '护眼模式', '游戏模式', '运动模式', '标准模式'],
  澄光: ['星空影院', '原色', 'K歌模式', '儿童模式'],
  北屿: [],
};
const firstOwn = 30;

/** The additional keys by brand. */
export const ownKeys = new Map(
  Object.entries(pictures).map(([brand, names]) => [
    brand,
    names.map((buttonName, place) => ({ buttonName, buttonNumber: firstOwn + place })),
  ]),
);

/** `own` is the television's brand, for types that obey the remotes of several brands. */
function television(keys: Keys, own?: string): Kind {
  const keyOf = (number: Attribute, brand: Attribute): Key | undefined => {
    const picture = pictures[String(brand ?? own)]?.[Number(number) - firstOwn];
    return picture ? [picture, () => ({ picture })] : keys[Number(number)];
  };
  return {
    category: 'MEDIA',
    state: { status: 1, channel: 1, volume: 20, mute: 0, source: 1, ...(own && { picture: '标准模式' }) },
    item: 'switch',
    range: { volume: [0, 100] },
    extra: own ? { isVibration: true } : {},
    words({ number, brand, status, volume }) {
      if (number !== undefined) return `按下“${keyOf(number, brand)?.[0]}”键`;
      if (status !== undefined) return Number(status) ? '打开' : '关闭';
      return volume === undefined ? '更改设置' : `音量调到 ${Number(volume)}`;
    },
    command({ number, brand, ...fields }, { state }) {
      if (number === undefined) return fields;
      const key = keyOf(number, brand);
      if (!key) throw new Error(`no key ${number}`);
      if (own && own !== (brand ?? own)) return {};
      if (key === power) return { status: Number(state.status) ? 0 : 1 };
      return (Number(state.status) && key[1]?.(state)) || {};
    },
  };
}

export const ownBrands = { 'brand-tv': '澄光', 'ir-control-tv': '远山' };

export const televisions = {
  tv: television(boxKeys),
  'brand-tv': television(brandKeys, ownBrands['brand-tv']),
  'ir-control-tv': television(brandKeys, ownBrands['ir-control-tv']),
};
