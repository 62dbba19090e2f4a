import { flag, whole, type Attributes } from '../../../components/panel/fields';
import type { Sign } from '../../../components/panel/SignButton';
import { sendCommand, type PanelSpec } from '../../../components/panel/usePanel';

export interface AirState {
  on: boolean;
  temperature: number;
  mode: number;
  speed: number;
  /** Known only of devices that can swing. */
  swing: number;
  room: number;
  offset: number;
}

/** A button that sends the next code with every tap. */
interface Round {
  signs: Record<number, Sign>;
  /** For each code that has no sign of its own. */
  other: Sign;
  next: (code: number) => number;
}

interface Buttons {
  mode: Round;
  speed: Round;
  swing: Round;
}

export const coldest = 16;
export const hottest = 30;

const cool: Sign = { text: '制冷', icon: 'ac_unit' };
const heat: Sign = { text: '制热', icon: 'sunny' };
const dry: Sign = { text: '除湿', icon: 'water_drop' };
const blow: Sign = { text: '送风', icon: 'air' };

const byItself: Sign = { text: '自动', icon: 'mode_fan' };
const fan = (text: string, ...level: [number, number]): Sign => ({ text, icon: 'mode_fan', level });

const upAndDown: Sign = { text: '上下', icon: 'swap_vert' };
const flap = (step: number): Sign => ({
  text: `角度${step}`,
  icon: 'arrow_right_alt',
  angle: 18 * step - 18,
});

/** Steps through `codes`; an unknown code is followed by the first. */
const inTurn =
  (...codes: number[]) =>
  (code: number) =>
    codes[(codes.indexOf(code) + 1) % codes.length];
const countTo = (count: number) => (code: number) => (code + 1) % count;

/** The names of the attributes on the wire. */
const usualWire = {
  on: 'status',
  temperature: 'temperature',
  mode: 'pattern',
  speed: 'speed',
  swing: 'direction',
  room: 'RoomTemperature',
};
const iotWire: typeof usualWire = {
  on: 'power',
  temperature: 'set_temp',
  mode: 'mode',
  speed: 'fan_speed',
  swing: 'direction',
  room: 'room_temp',
};

/** The local gateway's short names for the attributes. */
const lanNames: Record<string, string> = {
  s: usualWire.on,
  ptn: usualWire.mode,
  spd: usualWire.speed,
  dir: usualWire.swing,
  temp: usualWire.temperature,
};

function readLan(statusText: string): Attributes {
  const items = statusText.split(',').map((item) => item.split('_'));
  // Where the gateway knows no mode, speed or temperature, it says 0.
  const told = items.filter(([name, value]) => Number(value) || name === 's' || name === 'dir');
  return Object.fromEntries(told.map(([name, value]) => [lanNames[name], value]));
}

const panel = (wire: typeof usualWire, spinner = false): PanelSpec<AirState> => ({
  fields: {
    on: flag(wire.on),
    // While the temperature is unknown, the step buttons start from the middle.
    temperature: whole(wire.temperature, { initial: (coldest + hottest) / 2 }),
    mode: whole(wire.mode, { initial: 1 }),
    speed: whole(wire.speed, { initial: 4 }),
    swing: whole(wire.swing),
    room: whole(wire.room),
    offset: whole('temperatureOffset'),
  },
  seed: ({ status, value }) => ({ [wire.on]: status, [wire.temperature]: value }),
  send: sendCommand('id', { spinner }),
  lan: { codes: { temperature: 1, pattern: 2, speed: 3, direction: 4, status: 0 }, read: readLan },
});

interface Variant extends Buttons {
  panel: PanelSpec<AirState>;
}

const usual: Variant = {
  panel: panel(usualWire),
  mode: { signs: { 1: cool, 2: dry, 8: heat, 9: blow }, other: cool, next: inTurn(1, 8, 2, 9) },
  speed: {
    signs: { 1: fan('高风', 3, 3), 2: fan('中风', 2, 3), 4: fan('低风', 1, 3), 6: byItself },
    other: fan('高风', 3, 3),
    next: inTurn(6, 4, 2, 1),
  },
  swing: {
    signs: {
      0: { text: '停止', icon: 'pause' },
      1: upAndDown,
      2: { text: '左右', icon: 'swap_horiz' },
    },
    other: upAndDown,
    next: countTo(3),
  },
};

const variants: Record<string, Variant> = {
  'midea-air-condition': {
    panel: panel(usualWire, true),
    mode: { signs: { 1: dry, 2: cool, 3: blow }, other: heat, next: (code) => (code % 4) + 1 },
    speed: {
      signs: {
        1: fan('睡眠风', 1, 7),
        2: fan('微风', 2, 7),
        3: fan('低风', 3, 7),
        4: fan('中风', 4, 7),
        5: fan('高风', 5, 7),
        6: fan('强风', 6, 7),
        7: fan('超强风', 7, 7),
      },
      other: byItself,
      next: countTo(8),
    },
    swing: {
      signs: { 1: flap(1), 2: flap(2), 3: flap(3), 4: flap(4), 5: flap(5) },
      other: { text: '自动', icon: 'swap_vert' },
      next: countTo(6),
    },
  },
  'iot-air-condition-panel': {
    panel: panel(iotWire),
    mode: { signs: { 1: heat, 2: blow }, other: cool, next: countTo(3) },
    speed: {
      signs: { 1: fan('低风', 1, 3), 2: fan('中风', 2, 3), 3: fan('高风', 3, 3) },
      other: byItself,
      next: countTo(4),
    },
    swing: { signs: {}, other: upAndDown, next: countTo(3) },
  },
};

/** The panel spec and the buttons of a type of air conditioner. */
export const variantOf = (type: string | undefined) => variants[type ?? ''] ?? usual;

/** What a button shows for a code; while the code is unknown, its icon and "-". */
export const signOf = ({ signs, other }: Round, code: number | undefined): Sign =>
  code === undefined ? { icon: other.icon, text: '-' } : (signs[code] ?? other);
