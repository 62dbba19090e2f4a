/** Sizes, durations, text styles, and the colors that the palettes don't have. */

export const radius = { card: 12, alert: 16, wheel: 20, panel: 24, round: 999 } as const;

/** Points at the edges of a page, and between tiles, rows and groups. */
export const space = { page: 16, signIn: 32, tile: 12, row: 8, group: 12 } as const;

export const motion = {
  press: 80,
  fade: 150,
  switch: 200,
  follow: 240,
  enter: 280,
  leave: 200,
  /** The time in which a screen slides in or out. */
  slide: 200,
  /** After this time a new screen takes touches. */
  steady: 240,
} as const;

/** Font size and line height. */
export const type = {
  readingLarge: { fontSize: 56, lineHeight: 64 },
  reading: { fontSize: 48, lineHeight: 56 },
  readingSmall: { fontSize: 40, lineHeight: 48 },
  page: { fontSize: 24, lineHeight: 32 },
  title: { fontSize: 20, lineHeight: 28 },
  dialog: { fontSize: 18, lineHeight: 26 },
  row: { fontSize: 16, lineHeight: 22 },
  body: { fontSize: 15, lineHeight: 20 },
  extra: { fontSize: 14, lineHeight: 20 },
  caption: { fontSize: 12, lineHeight: 16 },
} as const;

export type TextKind = keyof typeof type;

const shadows = {
  card: { boxShadow: '0 1px 2px rgba(24,39,75,.04), 0 6px 20px rgba(24,39,75,.05)' },
  floating: { boxShadow: '0 8px 24px rgba(24,39,75,.18)' },
  raised: { boxShadow: '0 -6px 24px rgba(24,39,75,.06)' },
};

export interface Tones {
  /** For the second line of a card, and the value of a row. */
  second: string;
  /** For the same texts on the card of an offline device. */
  offline: string;
  link: string;
  /** For texts about danger. */
  alarm: string;
  /** For texts about what works. */
  good: string;
  /** Fill of quiet buttons and of the picker's band. */
  well: string;
  /** Lines between rows and parts. The palette's `split` is for outlines, which must stand out more in the dark. */
  line: string;
  /** For icons that only decorate, such as chevrons and those of fields. */
  quiet: string;
  switchOff: string;
  /** The background and the text of a notice above a page. */
  notice: string;
  noticeText: string;
  /** In the dark look lighter than any key or card below it. */
  toast: string;
  card: { boxShadow?: string };
  floating: { boxShadow?: string };
  /** The shadow of a panel's sheet on its page. */
  raised: { boxShadow?: string };
  /** The outline of overlays, in the look in which they have no shadow. */
  hairline: { borderWidth?: number; borderColor?: string };
}

export const tonesLight: Tones = {
  second: '#666666',
  offline: '#555555',
  link: '#2650D7',
  alarm: '#D8152A',
  good: '#157F69',
  well: '#F6F6F6',
  line: '#EEEEEE',
  quiet: '#8A8F99',
  switchOff: '#DDDDDD',
  notice: '#FFFBE8',
  noticeText: '#B45309',
  toast: 'rgba(30,30,30,0.92)',
  ...shadows,
  hairline: {},
};

export const tonesDark: Tones = {
  second: 'rgba(255,255,255,0.5)',
  offline: 'rgba(255,255,255,0.5)',
  link: '#6C93FF',
  alarm: '#FF6B7A',
  good: '#46BDA5',
  well: '#292929',
  line: 'rgba(229,229,229,0.1)',
  quiet: '#8E8E8E',
  switchOff: '#474747',
  notice: '#2B2412',
  noticeText: '#FFAE2B',
  toast: '#545454',
  card: {},
  floating: {},
  raised: {},
  hairline: { borderWidth: 1, borderColor: 'rgba(229,229,229,0.2)' },
};

/** For each mark color the shade that is readable as text. In the dark look most colors need no other shade. */
const inks: Record<'light' | 'dark', Record<string, string | undefined>> = {
  light: {
    '#46BDA5': '#157F69',
    '#20B759': '#157F69',
    '#FFAE2B': '#9A6200',
    '#F7B500': '#9A6200',
    '#FD364B': '#D8152A',
    '#E02020': '#D8152A',
    '#5584FF': '#2F62DE',
    // Modes of air conditioners.
    '#39E1E7': '#0B97A0',
    '#1DCAD3': '#0B97A0',
    '#FA6400': '#C24A00',
    '#6DD400': '#157F69',
    '#2CC7BC': '#0B97A0',
    // Levels of air quality.
    '#80DDD7': '#0B97A0',
    '#E4A87A': '#9A6200',
    '#3FCD8C': '#157F69',
    '#2398FE': '#2F62DE',
    // Roles in a house.
    '#E79437': '#9A6200',
    '#3ACC9B': '#157F69',
    '#2490FE': '#2F62DE',
  },
  dark: { '#FD364B': '#FF6B7A', '#E02020': '#FF6B7A', '#244FD6': '#6C93FF', '#2650D7': '#6C93FF' },
};

/** Some colors come from devices, so `color` may not be a string. */
export const inkOf = (color: string, isDark: boolean) =>
  inks[isDark ? 'dark' : 'light'][String(color).toUpperCase()] ?? color;

/** Text colours for fills that are too bright for white text: a deep tone of the same hue. */
const deep: Record<string, string | undefined> = {
  '#1DCAD3': '#04343A',
  '#25CAD2': '#04343A',
  '#2CC7BC': '#04343A',
  '#FF9F23': '#4A2A00',
};

/** The colour of a text on a filled mark, the same in both looks. */
export const textOn = (fill: string) => deep[fill.toUpperCase()] ?? '#FFFFFF';
