/**
 * The local gateway's text protocol. A request is plain text. An answer is the hex digits of "tag:payload"; it does not
 * say which request it belongs to.
 */
export interface TCPRoom {
  roomId: string;
  name: string;
  floor: string;
}
/** Floor "0" is the whole house. */
export interface TCPFloor {
  floor: string;
  rooms: TCPRoom[];
}

/** Entries without all their fields could not be addressed: none is left of an empty text. */
const records = <Name extends string>(text: string, between: string, within: string, names: Name[]) =>
  text.split(between).flatMap((entry) => {
    const fields = entry.split(within);
    if (!fields[0] || fields.length < names.length) return [];
    return [Object.fromEntries(names.map((name, index) => [name, fields[index]])) as Record<Name, string>];
  });

function floors(payload: string): TCPFloor[] | undefined {
  if (!payload) return [];
  const entries = payload.split(',').map((entry) => entry.split('*'));
  if (entries.some(({ length }) => length < 2)) return undefined;
  return entries.map(([floor, rooms]) => ({
    floor,
    rooms: records(rooms, '_', '.', ['roomId', 'name']).map((room) => ({ ...room, floor })),
  }));
}

/** The lists by the tag of their answer; `undefined` stands for an unreadable one. */
const lists = {
  rlist: { request: 4, read: floors },
  slist: { request: 4, read: (payload: string) => records(payload, ',', '-', ['sceneId', 'name']) },
  /** `type`: 1 curtains, 2 air conditioners, 3 switches, 4 lights. */
  wlist: {
    request: 5,
    read: (payload: string) => records(payload, ',', '_', ['id', 'order', 'type', 'name']),
  },
  dlist: { request: 5, read: (payload: string) => records(payload, ',', '_', ['id', 'name']) },
};

export type ListTag = keyof typeof lists;
export type LanRow<Tag extends ListTag> = NonNullable<ReturnType<(typeof lists)[Tag]['read']>>[number];

export type LanMessage =
  | { tag: ListTag; rows: LanRow<ListTag>[] | undefined }
  | { tag: 'dstatus'; deviceKey: string; statusText: string };

/** `of`: the room of scenes, the gateway of devices, else 0. */
export const lanListRequest = (tag: ListTag, of: string) => `request-${lists[tag].request}-${of}-`;

export const lanSceneRequest = (sceneId: string) => `request-3-${sceneId}-`;

/** The key names a device: the type of its gateway, its id there and the gateway's order, as in `4-7-2`. */
export const lanStatusRequest = (deviceKey: string) => `request-2-${deviceKey}-a-a`;
export const isStatusRequest = (request: string) => request.endsWith('-a-a');

export const lanCommand = (deviceKey: string, code: number, value: number) =>
  `request-2-${deviceKey}-${code}-${value}`;

/** Throws what the person is told when the digits are no text. */
export function hexCharCodeToStr(text: string): string {
  const digits = text.replace(/\s/g, '').replace(/^0x/i, '');
  if (digits.length % 2) throw new Error('ASCII 格式错误!');
  try {
    return decodeURIComponent(digits.replace(/../g, '%$&'));
  } catch {
    throw new Error('数据解析错误');
  }
}

const isListTag = (tag: string): tag is ListTag => Object.hasOwn(lists, tag);

/** Nothing for a message that the app doesn't know. */
function parse(text: string): LanMessage | undefined {
  const [tag, payload] = text.split(':');
  if (isListTag(tag)) return { tag, rows: payload === undefined ? undefined : lists[tag].read(payload) };
  const [deviceKey, statusText] = payload?.split('*') ?? [];
  if (tag === 'dstatus' && statusText !== undefined) return { tag, deviceKey, statusText };
}

/** A lost packet is sent again after 200 ms or more. */
const PAUSE = 300;
/** For what can't be read without its rest, and for late rests. */
const LONG_PAUSE = 1500;
/** Digits. Nothing that a gateway says is as long. */
const LONGEST = 100_000;
/** A status that cannot go on, as 75 can't, while 7 may be the start of it. */
const complete = /^dstatus:(?:.*_(?:0|1[1-9]|[2-9]\d|100)|3-.*_1)$/;

const hex = (text: string) => Array.from(text, (letter) => letter.charCodeAt(0).toString(16)).join('');
/** A payload has no colon, so a tag with one can only be the start of the next message. */
const start = new RegExp(`(?=${[...Object.keys(lists), 'dstatus'].map((tag) => hex(`${tag}:`)).join('|')})`);
/** Small letters and a colon. */
const anyTag = /^(?:6[1-9a-f]|7[0-9a])+3a/;

interface Reading {
  message?: LanMessage;
  problem?: string;
  /** How long the rest may take to come. */
  wait: number;
}

function read(digits: string): Reading {
  try {
    const text = hexCharCodeToStr(digits);
    const message = parse(text);
    const isUnreadable = message && 'rows' in message && !message.rows;
    return { message, wait: isUnreadable ? LONG_PAUSE : complete.test(text) ? 0 : PAUSE };
  } catch (error) {
    return { problem: (error as Error).message, wait: LONG_PAUSE };
  }
}

/**
 * Finds the messages in the stream, which keeps no borders: parts are joined until a pause or the next message's start.
 * When the rest comes after the pause nevertheless, the whole message is taken once more. With it comes what `note`
 * said when it began.
 */
export function messageReader<Note>(
  note: () => Note,
  take: (message: LanMessage, noted: Note) => void,
  complain: (text: string) => void,
) {
  /** The latest message, as far as it has come, and as far as it was told. */
  let digits = '';
  let told = '';
  let noted: Note;
  let pause: ReturnType<typeof setTimeout> | undefined;

  function begin(part = '') {
    clearTimeout(pause);
    digits = part;
    told = '';
    noted = note();
  }

  function tell({ message, problem }: Reading) {
    told = digits;
    pause = setTimeout(begin, LONG_PAUSE);
    if (problem) complain(problem);
    else if (message) take(message, noted);
  }

  function consider(isOver: boolean) {
    if (digits === told) return;
    clearTimeout(pause);
    const reading = read(digits);
    if (isOver || !reading.wait) tell(reading);
    else pause = setTimeout(() => tell(reading), reading.wait);
  }

  return {
    add(chunk: string) {
      if (!digits) begin();
      const joined = (digits + chunk.replace(/\s/g, '').toLowerCase()).replace(/0x/g, '');
      const [rest, ...next] = joined.split(start);
      // What the app doesn't know is no part of a message that it knows.
      const isOther = digits.length % 2 === 0 && start.test(digits) && anyTag.test(rest.slice(digits.length));
      if (!isOther) digits = rest;
      consider(next.length > 0);
      next.forEach((part, index) => {
        begin(part);
        consider(index < next.length - 1);
      });
      if (digits.length > LONGEST) {
        consider(true);
        begin();
      }
    },
    reset: () => begin(),
  };
}
