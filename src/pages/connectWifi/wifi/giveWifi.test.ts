import { beforeEach, expect, test, vi } from 'vitest';
import type { UdpEvents } from '../../../native/nearby/udpSocket';
import { giveWifi } from './giveWifi';

const phone = vi.hoisted(() => ({ events: undefined! as UdpEvents, sent: [] as string[], isOpen: false }));
vi.mock('../../../native/nearby/udpSocket', () => ({
  openUdpSocket: (_port: number, events: UdpEvents) => {
    Object.assign(phone, { events, isOpen: true });
    return {
      send: (text: string, host: string, port: number) => phone.sent.push(`${host}:${port} ${text}`),
      close: () => (phone.isOpen = false),
    };
  },
}));

const device = '192.168.4.1';
let screen: AbortController;
let problems: string[];

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  phone.sent = [];
  problems = [];
  screen = new AbortController();
});

async function start(network = { ssid: 'Home', password: 'secret' }, isTrial = false) {
  const end = vi.fn();
  const onProblem = (kind: string) => problems.push(kind);
  void giveWifi(network, { signal: screen.signal, onListening: () => {}, onProblem, isTrial }).then(end);
  await vi.advanceTimersByTimeAsync(0);
  phone.events.listening();
  return end;
}

test('a device that never answers is told twenty times, and given up after 63 seconds', async () => {
  const end = await start();
  await vi.advanceTimersByTimeAsync(2999);
  expect(phone.sent).toHaveLength(0);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(phone.sent).toHaveLength(20);
  expect(end).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(end).toHaveBeenCalledWith('silent');
  await vi.advanceTimersByTimeAsync(60_000);
  expect([phone.sent.length, phone.isOpen]).toEqual([20, false]);
});

test('names of any kind arrive as they are, in the order that the firmware expects', async () => {
  await start({ ssid: '云栖"书房"🏡\\', password: "a'b" });
  await vi.advanceTimersByTimeAsync(3000);
  expect(phone.sent).toEqual([
    `${device}:8266 {"cmdType":1,"ssid":"云栖\\"书房\\"🏡\\\\","password":"a'b","token":"${'0'.repeat(32)}","topic":""}`,
  ]);
});

test.each([
  ['{"result":2,"Mac":"A1"}', device, { mac: 'A1' }],
  ['{"result":"3","Mac":"A1"}', device, { mac: 'A1' }],
  ['{"result":0}', device, 'refused'],
  // Replies that decide nothing.
  ['{"result":1,"Mac":"A1"}', device, undefined],
  ['{"result":null}', device, undefined],
  ['{"result":2}', device, undefined],
  ['{"result":0}', '192.168.4.2', undefined],
  ['hello', device, undefined],
])('%s from %s', async (text, from, outcome) => {
  const end = await start();
  phone.events.message(text, from);
  await vi.advanceTimersByTimeAsync(3000);
  if (outcome) expect(end).toHaveBeenCalledWith(outcome);
  else expect(end).not.toHaveBeenCalled();
  expect(phone.sent).toHaveLength(outcome ? 0 : 1);
  expect(problems).toEqual(text === 'hello' ? ['unreadable'] : []);
});

test('a trial accepts a reply from any address, and without a MAC address', async () => {
  const end = await start(undefined, true);
  phone.events.message('{"result":2}', '192.168.4.2');
  await vi.advanceTimersByTimeAsync(0);
  expect(end).toHaveBeenCalledWith(expect.any(Object));
});

test('a port in use ends the attempt, and leaving the screen ends it without a result', async () => {
  const end = await start();
  phone.events.error('EADDRINUSE');
  await vi.advanceTimersByTimeAsync(0);
  expect(end).toHaveBeenCalledWith('broken');

  const left = await start();
  screen.abort();
  await vi.advanceTimersByTimeAsync(100_000);
  expect(left).toHaveBeenCalledExactlyOnceWith(undefined);
  expect([phone.sent.length, phone.isOpen]).toEqual([0, false]);
});
