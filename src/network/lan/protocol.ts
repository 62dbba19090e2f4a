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

/** Leaves out entries that lack a field, such as the single empty one that comes from an empty text. */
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

export const lanCommand = (deviceKey: string, code: number, value: number) =>
  `request-2-${deviceKey}-${code}-${value}`;

/** The text that the hex digits stand for. Throws a message for the person if they are unreadable. */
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

/** Returns undefined for a message that the app doesn't know. */
function parse(text: string): LanMessage | undefined {
  const [tag, payload] = text.split(':');
  if (isListTag(tag)) return { tag, rows: payload === undefined ? undefined : lists[tag].read(payload) };
  const [deviceKey, statusText] = payload?.split('*') ?? [];
  if (tag === 'dstatus' && statusText !== undefined) return { tag, deviceKey, statusText };
}

/** Characters. Only the network cuts messages, and its packets are longer, so a shorter chunk ends with a whole one. */
const PACKET = 500;
/** Milliseconds to wait for the rest of a cut message. A lost packet is sent again after 200 ms or more. */
const PAUSE = 1500;
/** Milliseconds until a message that may be cut is shown as it is, since most are whole. */
const GLANCE = 100;
/** Hex digits. No message of a gateway is as long. */
const LONGEST = 100_000;

const hex = (text: string) => Array.from(text, (letter) => letter.charCodeAt(0).toString(16)).join('');
/** A payload has no colon, so a tag with one can only be the start of the next message. */
const start = new RegExp(
  `0x|(?=${[...Object.keys(lists), 'dstatus'].map((tag) => hex(`${tag}:`)).join('|')})`,
);
/** Letters, alone or before a colon: a message that the app doesn't know, such as "ok". */
const otherMessage = /^(?:[46][1-9a-f]|[57][0-9a])+(?:3a|$)/;

/**
 * Splits the stream into messages: several may come in one chunk, and a long one in pieces. When a long message pauses,
 * `take` gets what there is of it, and once more with `isLonger` when the rest has come.
 */
export function messageReader(
  take: (message: LanMessage, isLonger: boolean) => void,
  complain: (text: string) => void,
) {
  /** A message whose rest may still come. */
  let begun = '';
  /** The part of `begun` that `take` got. */
  let told = '';
  let pause: ReturnType<typeof setTimeout> | undefined;

  function tell(digits: string, mayGrow = false) {
    const before = told;
    if (!mayGrow) told = '';
    if (before && before === digits) return;
    let message: LanMessage | undefined;
    try {
      message = parse(hexCharCodeToStr(digits));
    } catch (error) {
      if (!mayGrow) complain((error as Error).message);
      return;
    }
    if (!message) return;
    if (mayGrow) told = digits;
    take(message, before !== '');
  }

  function reset() {
    clearTimeout(pause);
    begun = told = '';
  }

  function wait() {
    pause = setTimeout(() => {
      tell(begun, true);
      pause = setTimeout(() => {
        const digits = begun;
        begun = '';
        tell(digits);
      }, PAUSE - GLANCE);
    }, GLANCE);
  }

  return {
    add(chunk: string) {
      clearTimeout(pause);
      const piece = chunk.replace(/\s/g, '').toLowerCase();
      const messages = (begun + (otherMessage.test(piece) ? '0x' : '') + piece).split(start);
      const isCut = chunk.length >= PACKET && messages.at(-1)!.length < LONGEST;
      begun = isCut ? messages.pop()! : '';
      if (isCut) wait();
      messages.forEach((digits) => tell(digits));
    },
    reset,
  };
}
