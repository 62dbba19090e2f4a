/*
 * Defines how lamps and light relays start, what their cards show and how commands change them.
 * Commands to dimmable lamps pass through one function that keeps brightness and status in
 * agreement; kinds with other field names or extra rules adapt the command first. Plain relays
 * have no command function, so the fields sent are simply their new values.
 */
import type { Attributes, Kind } from './kind';

/** A lamp at 0 % is off. Switched on, it returns to its last brightness. */
const dimming: NonNullable<Kind['command']> = ({ status, light, ...fields }, device) => {
  // Must come first, so that switching off keeps the level: at 80, status 0 stores 80 and sets
  // light to 0. A later status 1 finds light 0, which doesn't overwrite the 80, and returns to it.
  device.lastLight = Number(device.state.light) || device.lastLight;
  if (status === undefined && light === undefined) return fields;
  // A given light outranks status, so status 1 with light 0 still means off. Status 1 alone gives
  // 100 if no brightness was ever stored.
  const level = light === undefined ? Number(status) && (device.lastLight ?? 100) : Number(light);
  return { ...fields, light: level, status: level > 0 ? 1 : 0 };
};

/**
 * Moves a value to another field name; if there is none, the other fields pass unchanged.
 */
const renamed = (fields: Attributes, from: string, to: string): Attributes => {
  const { [from]: value, ...others } = fields;
  return value === undefined ? others : { ...others, [to]: value };
};

const dimmer: Kind = {
  category: 'LIGHT',
  state: { status: 1, light: 80 },
  item: 'slider',
  level: 'light',
  unit: '%',
  range: { light: [0, 100], cct: [0, 100] },
  command: dimming,
  extra: { lightTime: 0, lightTimePercent: 100 },
};

/** `bleLightCode` says which controls the panel shows: 3 brightness and colour temperature, 2 brightness. */
const group: Kind = { ...dimmer, extra: { bleLightCode: 2 } };
/**
 * A status in the command overrides the added 1, so cct 60 with status 0 still switches off.
 */
const cctGroup: Kind = {
  ...dimmer,
  state: { status: 1, light: 70, cct: 40 },
  // Choosing a white also switches the lamps on.
  command: (fields, device) => dimming('cct' in fields ? { status: 1, ...fields } : fields, device),
  extra: { bleLightCode: 3 },
};

const colour: Kind = {
  ...dimmer,
  state: { status: 1, light: 60, color: '#ffb340', mode: 0 },
  // The leading mode 0 ends a running effect, unless the command names a mode itself.
  command: (fields, device) => dimming({ mode: 0, ...renamed(fields, 'color_hex', 'color') }, device),
  extra: {
    modes: ['彩虹渐变', '呼吸', '烛光', '极光', '日落'].map((name, index) => ({ name, number: index + 1 })),
  },
};

const relay: Kind = { category: 'LIGHT', state: { status: 0 }, item: 'switch' };

export const lights = {
  light: dimmer,
  'tape-light-16': dimmer,
  'CCT-light': {
    ...dimmer,
    state: { status: 1, light: 64, cct: 50 },
    // No status is added here, so a new white alone leaves a dark lamp dark.
    command: (fields, device) => dimming(renamed(fields, 'cctPersent', 'cct'), device),
    extra: { ...dimmer.extra, cctScope: '2700-6500' },
  },
  'color-light': colour,
  'multi-function-rgb-light': colour,
  'dali-group-rgb-light': colour,
  'ble-light': group,
  'comgateble-LT': group,
  'dali-group-light': group,
  'multi-function-light': group,
  'comgateble-GLT': cctGroup,
  'ble-group-light': cctGroup,
  'dali-group-cct-light': cctGroup,
  'multi-function-cct-light': cctGroup,
  'relay-light': relay,
  'ble-relay-light': relay,
  'multi-function-relay-light': relay,
  'relay-light-read': {
    ...relay,
    item: undefined,
    // Discards what is sent, so commands can't change the status.
    command: () => ({}),
  },
  /** `mode` is the speed at which it flashes; 0 doesn't flash. */
  'flash-light': { ...relay, state: { status: 0, mode: 0 }, range: { mode: [0, 3] } },
  lora: {
    category: 'LIGHT',
    state: { mode: 3, modeqty: 12, brightness: 5, speed: 40 },
    range: { mode: [0, 12], brightness: [0, 8], speed: [4, 100] },
    command: (fields) => renamed(fields, 'bright', 'brightness'),
    words: ({ mode }) => (Number(mode) ? `播放效果 ${mode}` : '循环播放效果'),
  },
} satisfies Record<string, Kind>;
