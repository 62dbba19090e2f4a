import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { messageReader, type LanMessage } from './protocol';

const digitsOf = (text: string) => Buffer.from(text).toString('hex');

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

function listen() {
  const heard: (LanMessage | string)[] = [];
  let latest: object;
  const { add } = messageReader(
    () => ({}),
    (message, beginning) => {
      if (beginning === latest) heard.pop();
      latest = beginning;
      heard.push(message);
    },
    (problem) => heard.push(problem),
  );
  return { heard, add };
}

/** What is understood of chunks that come one after the other, and what is complained about. */
function read(...chunks: string[]) {
  const { heard, add } = listen();
  chunks.forEach(add);
  vi.runAllTimers();
  return heard;
}

const devices = { tag: 'dlist', rows: [{ id: '5', name: '客厅/A#1' }] };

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

test('a message that the app does not know is no part of the one before', () => {
  expect(read(digitsOf('dlist:5_客厅/A#1'), digitsOf('beat:1'))).toEqual([devices]);
});

test('a status counts at once, unless it may go on', () => {
  const { heard, add } = listen();
  const status = (statusText: string) => ({ tag: 'dstatus', deviceKey: '4-7-2', statusText });
  add(digitsOf('dstatus:4-7-2*x_30'));
  expect(heard).toEqual([status('x_30')]);
  add(digitsOf('dstatus:4-7-2*x_7'));
  vi.advanceTimersByTime(250);
  expect(heard).toHaveLength(1);
  add(digitsOf('5'));
  expect(heard).toEqual([status('x_30'), status('x_75')]);
});

test('a status names its device', () => {
  expect(read(digitsOf('dstatus:4-7-2*x_80*y'), digitsOf('dstatus:4-7-2'))).toEqual([
    { tag: 'dstatus', deviceKey: '4-7-2', statusText: 'x_80' },
  ]);
});

/** The same numbers on every run. */
function numbers(seed: number) {
  return (below: number) => {
    seed = (Math.imul(seed, 48271) >>> 0) % 2147483647;
    return seed % below;
  };
}

test('messages come out whole, however the stream was cut, joined and held up', () => {
  for (let seed = 1; seed <= 300; seed += 1) {
    const next = numbers(seed);
    const pick = <Value>(values: readonly Value[]) => values[next(values.length)];
    const name = () => Array.from({ length: 1 + next(6) }, () => pick([...'灯帘 é😀0x/%#d'])).join('');
    const sent = Array.from({ length: 1 + next(5) }, (): LanMessage =>
      next(2)
        ? {
            tag: 'dlist',
            rows: Array.from({ length: next(4) }, () => ({ id: String(next(100)), name: name() })),
          }
        : { tag: 'dstatus', deviceKey: `4-${next(9)}-1`, statusText: `light_${next(101)}` },
    );
    const stream = sent
      .map((message) => {
        const text =
          message.tag === 'dstatus'
            ? `dstatus:${message.deviceKey}*${message.statusText}`
            : `dlist:${message.rows!.map((row) => Object.values(row).join('_')).join(',')}`;
        return pick(['', '0x', '0X', ' ']) + (next(2) ? digitsOf(text) : digitsOf(text).toUpperCase());
      })
      .join('');
    const { heard, add } = listen();
    for (let at = 0; at < stream.length;) {
      add(stream.slice(at, (at += 1 + next(60))));
      vi.advanceTimersByTime(pick([0, 0, 100, 1400]));
    }
    vi.runAllTimers();
    expect(heard, `seed ${seed}`).toEqual(sent);
  }
});
