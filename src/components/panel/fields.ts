import { plainText } from '../../utils/json';

/** A device's attributes by their names in the cloud's messages. */
export type Attributes = Record<string, unknown>;

/** One value of a panel: its attribute's name, and how to read and write it. */
export interface Field<Value> {
  wire: string;
  /** The attribute's name in commands, if it differs. */
  sentAs?: string;
  initial: Value;
  /** Returns undefined for an invalid value, so that the shown one stays. */
  read: (raw: unknown) => Value | undefined;
  write: (value: Value) => unknown;
}

export type Fields<State> = { [Name in keyof State]: Field<State[Name]> };

interface Range {
  initial?: number;
  min?: number;
  max?: number;
  /** The device sends 0 for "unknown". */
  unlessZero?: boolean;
}

/** An integer. A value outside the range becomes the nearest one inside. */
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

/** True for 1 or "1". Text that is no number is ignored. */
export const flag = (wire: string, initial = false): Field<boolean> => ({
  wire,
  initial,
  read: (raw) => (raw == null || Number.isNaN(Number(raw)) ? undefined : Number(raw) === 1),
  write: (value) => (value ? 1 : 0),
});

/** True for anything but 0, "" and false. */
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

/** A list of texts, such as names. Other entries are dropped, since they would crash the screen. */
export const texts = (wire: string): Field<string[]> => ({
  ...list<string>(wire),
  read: (raw) =>
    Array.isArray(raw)
      ? raw.filter((each) => ['string', 'number'].includes(typeof each)).map(String)
      : undefined,
});

/** A reading as it is sent. Devices send nothing or 0 without a reading, which is shown as "-". */
export const reading = (wire: string): Field<string> => ({
  ...text(wire),
  initial: '-',
  read: (raw) => (raw != null && Number(raw) === 0 ? '-' : plainText(raw)),
});

/** For `PanelSpec.without`, where each status replaces all readings: those that it leaves out are gone. */
export const gone = (readings: Record<string, Field<string>>): Attributes =>
  Object.fromEntries(Object.values(readings).map(({ wire }) => [wire, '']));

/** A list of rows, unchecked. */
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

/** Reads only the fields that the attributes contain, so that a partial status changes nothing else. */
export function readFields<State>(fields: Fields<State>, attributes: Attributes): Partial<State> {
  const known: Partial<State> = {};
  for (const name of names(fields)) {
    const value = fields[name].read(attributes[fields[name].wire]);
    if (value !== undefined) known[name] = value;
  }
  return known;
}

/** Converts values to attributes. Names that aren't fields, such as a motion, are sent unchanged. */
export function writeFields<State>(fields: Fields<State>, values: Partial<State> & Attributes): Attributes {
  return Object.fromEntries(
    Object.entries(values).map(([name, value]) => {
      const field = (fields as Record<string, Field<unknown> | undefined>)[name];
      return field ? [field.sentAs ?? field.wire, field.write(value)] : [name, value];
    }),
  );
}
