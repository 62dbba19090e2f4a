import { plainText } from '../../utils/json';

/** A device's attributes as they travel: in its status, in pushes and in commands. */
export type Attributes = Record<string, unknown>;

/** One value of a panel: its name on the wire, and how it is read and written. */
export interface Field<Value> {
  wire: string;
  /** Its name in commands, where that is another. */
  sentAs?: string;
  initial: Value;
  /** Nothing when the text or number makes no sense: then the shown value stays. */
  read: (raw: unknown) => Value | undefined;
  write: (value: Value) => unknown;
}

export type Fields<State> = { [Name in keyof State]: Field<State[Name]> };

interface Range {
  initial?: number;
  min?: number;
  max?: number;
  /** The device says 0 where it does not know. */
  unlessZero?: boolean;
}

/** A whole number; what lies outside the range is drawn to its end. */
export function whole(
  wire: string,
  { initial = 0, min = -Infinity, max = Infinity, unlessZero }: Range = {},
): Field<number> {
  const read = (raw: unknown) => {
    const value = parseInt(String(raw), 10);
    return Number.isNaN(value) || (unlessZero && !value) ? undefined : Math.min(Math.max(value, min), max);
  };
  return { wire, initial, read, write: (value) => value };
}

/** On at 1, as a number or as text; another text says nothing. */
export const flag = (wire: string, initial = false): Field<boolean> => ({
  wire,
  initial,
  read: (raw) => (raw == null || Number.isNaN(Number(raw)) ? undefined : Number(raw) === 1),
  write: (value) => (value ? 1 : 0),
});

/** On at anything but 0. */
export const truth = (wire: string): Field<boolean> => ({
  ...flag(wire),
  read: (raw) => (raw == null ? undefined : !['', '0', 'false'].includes(String(raw))),
});

export const text = (wire: string): Field<string> => ({
  wire,
  initial: '',
  read: plainText,
  write: (value) => value,
});

/** Names and the like; what is none would take the screen along. */
export const texts = (wire: string): Field<string[]> => ({
  ...list<string>(wire),
  read: (raw) =>
    Array.isArray(raw)
      ? raw.filter((each) => ['string', 'number'].includes(typeof each)).map(String)
      : undefined,
});

/** What is measured, as it comes; "-" where the device says nothing or 0, which it does without a reading. */
export const reading = (wire: string): Field<string> => ({
  ...text(wire),
  initial: '-',
  read: (raw) => (raw != null && Number(raw) === 0 ? '-' : plainText(raw)),
});

/** Rows as they come. */
export const list = <Row>(wire: string): Field<Row[]> => ({
  wire,
  initial: [],
  read: (raw) => (Array.isArray(raw) ? raw : undefined),
  write: (value) => value,
});

const names = <State>(fields: Fields<State>) => Object.keys(fields) as (keyof State)[];

export function initialState<State>(fields: Fields<State>): State {
  return Object.fromEntries(names(fields).map((name) => [name, fields[name].initial])) as State;
}

/** Only what the attributes carry: a partial status changes nothing else. */
export function readFields<State>(fields: Fields<State>, attributes: Attributes): Partial<State> {
  const known: Partial<State> = {};
  for (const name of names(fields)) {
    const value = fields[name].read(attributes[fields[name].wire]);
    if (value !== undefined) known[name] = value;
  }
  return known;
}

/** Values by their names on the wire; what is no field, such as a motion, goes as it is. */
export function writeFields<State>(fields: Fields<State>, values: Partial<State> & Attributes): Attributes {
  return Object.fromEntries(
    Object.entries(values).map(([name, value]) => {
      const field = (fields as Record<string, Field<unknown> | undefined>)[name];
      return field ? [field.sentAs ?? field.wire, field.write(value)] : [name, value];
    }),
  );
}
