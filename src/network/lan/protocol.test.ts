/*
 * Feeds hex digits to messageReader in chunks and compares what comes out, messages and complaints
 * alike. Tables cover decoding, the rows of each list and texts that belong to no list; a seeded
 * random test then joins, cuts and delays whole streams. Timers are fake, so the reader's waits
 * for the rest of a cut message pass at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { messageReader, type LanMessage } from './protocol';

const digitsOf = (text: string) => Buffer.from(text).toString('hex');

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** Feeds the pieces to a reader. Returns its messages and complaints. */
function read(...pieces: string[]) {
  // Messages and complaints share one array, so their order is checked too.
  const heard: (LanMessage | string)[] = [];
  const { add } = messageReader(
    (message) => heard.push(message),
    (problem) => heard.push(problem),
  );
  pieces.forEach(add);
  // Lets the waits of 100 and 1400 ms run out, so that a message held back as possibly cut is
  // delivered.
  vi.runAllTimers();
  return heard;
}

/**
 * The slash and the # need decodeURIComponent: decodeURI would leave them as %2f and %23.
 */
const devices = { tag: 'dlist', rows: [{ id: '5', name: '客厅/A#1' }] };

// Unknown tags are dropped silently, while unreadable digits complain. 'constructor' would pass a
// lookup that included inherited properties. Half a character is the three bytes of 客 without the
// last: an even number of digits, but not valid UTF-8.
test.each([
  ['as it is', digitsOf('dlist:5_客厅/A#1'), [devices]],
  [
    'with a sign in front, capitals, blanks and breaks',
    `0X ${digitsOf('dlist:5_客厅/A#1').toUpperCase().replace(/../g, '$& \r\n')}`,
    [devices],
  ],
  ['an unknown tag', digitsOf('hello:5_A'), []],
  ['a tag that every object knows', digitsOf('constructor:5_A'), []],
  ['an odd number of digits', `${digitsOf('dlist:5_A')}4`, ['ASCII 格式错误!']],
  ['no digits', 'hello!', ['数据解析错误']],
  ['half a character', digitsOf('dlist:5_客').slice(0, -2), ['数据解析错误']],
  ['garbage, then a message', `zz${digitsOf('dlist:5_客厅/A#1')}`, ['数据解析错误', devices]],
])('a message %s', (_, chunk, heard) => {
  expect(read(chunk)).toEqual(heard);
});

// Without a colon the rows are undefined, with an empty payload they are an empty list. A floor
// without '*' makes the whole answer unreadable, whereas other entries that lack a field or have
// an empty first one are left out alone. Surplus fields and anything after a second colon are
// ignored.
test.each<[string, unknown]>([
  ['rlist', undefined],
  ['rlist:', []],
  [
    'rlist:0*11.A_12.B,1*13.C.D,2*',
    [
      {
        floor: '0',
        rooms: [
          { roomId: '11', name: 'A', floor: '0' },
          { roomId: '12', name: 'B', floor: '0' },
        ],
      },
      { floor: '1', rooms: [{ roomId: '13', name: 'C', floor: '1' }] },
      { floor: '2', rooms: [] },
    ],
  ],
  ['rlist:0*11.A,1', undefined],
  ['slist:', []],
  ['slist:7-晚安-2,8', [{ sceneId: '7', name: '晚安' }]],
  ['wlist:2_1_4_灯_光,3_2', [{ id: '2', order: '1', type: '4', name: '灯' }]],
  ['dlist:,_A,6_B:7_C', [{ id: '6', name: 'B' }]],
])('the rows of %s', (text, rows) => {
  expect(read(digitsOf(text))).toEqual([{ tag: text.slice(0, 5), rows }]);
});

// The number is the length of the list. With 200 rows it exceeds 500 digits, so the reader still
// holds it when the other text arrives and must not append that text to it.
test.each([
  ['ok', 1],
  ['OK', 200],
  ['beat:1', 200],
  ['正常 1', 1],
])('%s is no part of the list before it', (other, length) => {
  const rows = Array.from({ length }, (_, index) => ({ id: String(index), name: '离开' }));
  // The template turns the array into text, which joins the entries with commas.
  const list = digitsOf(`dlist:${rows.map(({ id, name }) => `${id}_${name}`)}`);
  expect(read(list, digitsOf(other), digitsOf(other))).toEqual([{ tag: 'dlist', rows }]);
});

test('a status names its device', () => {
  // What follows a second '*' is dropped, and a status without any '*' yields no message.
  expect(read(digitsOf('dstatus:4-7-2*x_80*y'), digitsOf('dstatus:4-7-2'))).toEqual([
    { tag: 'dstatus', deviceKey: '4-7-2', statusText: 'x_80' },
  ]);
});

/** The same numbers on every run. */
function numbers(seed: number) {
  return (below: number) => {
    // Math.imul returns a signed 32-bit number; >>> 0 makes it non-negative, so the result lies
    // between 0 and below - 1.
    seed = (Math.imul(seed, 48271) >>> 0) % 2147483647;
    return seed % below;
  };
}

test('messages come out whole, however the network joined, cut and held them up', () => {
  for (let seed = 1; seed <= 300; seed += 1) {
    const next = numbers(seed);
    const pick = <Value>(values: readonly Value[]) => values[next(values.length)];
    // Spreading splits by code point, so the emoji stays whole. The digits and signs resemble
    // prefixes and escapes, but none separates fields or entries.
    const name = () => Array.from({ length: 1 + next(6) }, () => pick([...'灯帘 é😀0x/%#d'])).join('');
    const sent = Array.from({ length: 1 + next(5) }, (): LanMessage =>
      next(2)
        ? {
            tag: 'dlist',
            rows: Array.from({ length: next(80) }, () => ({ id: String(next(100)), name: name() })),
          }
        : { tag: 'dstatus', deviceKey: `4-${next(9)}-1`, statusText: `light_${next(101)}` },
    );
    const texts = sent.map((message) => {
      const text =
        message.tag === 'dstatus'
          ? `dstatus:${message.deviceKey}*${message.statusText}`
          : `dlist:${message.rows!.map((row) => Object.values(row).join('_')).join(',')}`;
      const digits = next(2) ? digitsOf(text) : digitsOf(text).toUpperCase();
      return pick(['', '0x', '0X', ' ']) + digits.replace(/../g, pick(['$&', '$& ']));
    });
    // All exceed the reader's limit of 500 characters, below which it takes a chunk as ending with
    // a whole message.
    const packet = pick([536, 1448, 1460]);
    const heard: (LanMessage | string)[] = [];
    const { add } = messageReader(
      (message, isLonger) => heard.splice(isLonger ? -1 : heard.length, 1, message),
      (problem) => heard.push(problem),
    );
    for (const stream of next(2) ? texts : [texts.join('')]) {
      for (let at = 0; at < stream.length;) {
        // The start is evaluated before `at` advances, so each chunk begins where the last one
        // ended.
        add(stream.slice(at, (at += packet * (1 + next(2)))));
        // 100 ms is enough to show a cut message early; 1400 stays below the 1500 after which the
        // reader stops waiting for the rest.
        vi.advanceTimersByTime(pick([0, 0, 100, 1400]));
      }
    }
    vi.runAllTimers();
    expect(heard, `seed ${seed}`).toEqual(sent);
  }
});
