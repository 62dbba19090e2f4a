export type Attribute = number | string | boolean | null;
export type Attributes = Record<string, Attribute>;

/** The categories by which people filter lists. */
export const categories = {
  LIGHT: '照明',
  CURTAIN: '窗帘门窗',
  CLIMATE: '空调新风',
  SWITCH: '开关插座',
  SECURITY: '安防',
  MEDIA: '影音娱乐',
  SENSOR: '环境检测',
  ENERGY: '能源',
  OTHER: '其他',
} as const;

export interface Kind {
  category: keyof typeof categories;
  /** Its attributes with their start values, named as the panels read and send them. */
  state: Attributes;
  /** The quick control on its card. */
  item?: 'switch' | 'slider' | 'number' | 'media' | 'label' | 'sensor';
  /** What the card switches on and off, if not `status`. */
  power?: string;
  /** What the card shows and sets as its value. */
  level?: string;
  unit?: string;
  /** The state in words, for a label. */
  text?(state: Attributes): string;
  /** A command in words, where the names of its fields would mislead. */
  words?(fields: Attributes): string;
  /** The device's fault in words, if it has one; its card then shows a warning. */
  fault?(state: Attributes): string | undefined;
  /** Bounds of what can be set. */
  range?: Record<string, readonly [min: number, max: number]>;
  /** Turns a command into changes of attributes, where it doesn't simply name their new values. */
  command?(fields: Attributes, device: { state: Attributes; lastLight?: number }): Attributes;
  /** Whether the device is locked against these changes. */
  locked?(state: Attributes, changes: Attributes): boolean;
  motor?: {
    /** The field that opens (1), pauses (3) and closes (2). */
    command: string;
    positions: readonly string[];
    /** The position when it is open; closed is the other end. */
    open: 0 | 100;
  };
  /** For motors with ids of their own: the attribute with the motor's id, and the one with its position. */
  parts?: Record<string, string>;
  /** The next change after a command, asked for several times a second until there is none. */
  step?(state: Attributes): Attributes | undefined;
  /** The next change without any command, asked for every few seconds. */
  live?(state: Attributes, seconds: number): Attributes | undefined;
  /** Further fields of the answer to a status request. */
  extra?: Record<string, unknown>;
  /** The answer to a status request has the attributes as fields, too, not only as JSON text. */
  flat?: boolean;
}

/** Now and then a reading moves by a step, within its bounds. */
export const drift =
  (readings: Record<string, readonly [step: number, min: number, max: number]>): Kind['live'] =>
  (state) => {
    if (Math.random() > 0.1) return undefined;
    const names = Object.keys(readings);
    const name = names[Math.floor(Math.random() * names.length)];
    const [step, min, max] = readings[name];
    const value = Number(state[name]) + (Math.random() < 0.5 ? -step : step);
    return { [name]: Number(Math.min(max, Math.max(min, value)).toFixed(2)) };
  };

/** Moves a reading one step towards its target; undefined once it is there. */
export function towards(state: Attributes, name: string, target: Attribute, step = 1) {
  const way = Number(target) - Number(state[name]);
  const value = Number(state[name]) + Math.sign(way) * Math.min(step, Math.abs(way));
  return way ? { [name]: Number(value.toFixed(2)) } : undefined;
}

/** A device that is off measures nothing. */
export const whileOn =
  (live: Kind['live']): Kind['live'] =>
  (state, seconds) =>
    Number(state.status) ? live?.(state, seconds) : undefined;

/** A remote or panel: its keys control other devices, so it has no state of its own. */
export const keys = (kind: Omit<Kind, 'state'> & Partial<Kind>): Kind => ({
  state: {},
  command: () => ({}),
  ...kind,
});
