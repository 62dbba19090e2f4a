/*
 * Follows messages from their cause to a phone's notification socket, using the cloud's own clock
 * instead of waiting. `phone` signs in the owner, binds a push address, opens the socket for it
 * and sets a daily timer as a steady source of messages. Each test then changes settings, passes
 * whole days and compares what the phone heard with what the message list holds, since a muted
 * message must still be listed.
 */
import { expect, test } from 'vitest';
import { WebSocket } from 'ws';
import type { MessageConfig } from '../src/contract/message/pushSetting';
import { testCloud } from './testCloud';

const home = testCloud();
const day = 86_400_000;

/** The owner's phone with the notifications that it gets. A timer switches a lamp on every day at `hour`. */
async function phone(hour: number) {
  const owner = await home.signIn();
  // The address must be the one in the socket's path, where `phone%201` is decoded to `phone 1`;
  // this is how the cloud finds the account for the socket.
  await owner('/jpush/bind', { rid: 'phone 1' });
  const socket = new WebSocket(`${home.cloud.url.replace('http', 'ws')}/notifications/phone%201`);
  await new Promise((resolve) => socket.once('open', resolve));
  const heard: string[] = [];
  socket.on('message', (data) => heard.push(JSON.parse(String(data)).content));

  const { deviceId } = await owner.device('客厅主灯');
  const timer = { hour, minute: 0, type: 2, cyclic: '', operation: null, deviceStatus: '{"status":1}' };
  await owner('/timer/create', { businessType: 1, businessId: deviceId, ...timer });
  /** Passes a day and answers the notifications that came in it. */
  const nextDay = async () => {
    // Emptied in place, because the socket's listener keeps adding to this same array.
    heard.length = 0;
    home.cloud.pass({ ms: day });
    // Notifications are themselves sent from a `setImmediate` that is queued while the day passes.
    // Waiting for a later one lets them go out before the ping.
    await new Promise((resolve) => setImmediate(resolve));
    // The server answers the ping only after everything that it sent before.
    socket.ping();
    await new Promise((resolve) => socket.once('pong', resolve));
    // The first day of a month also brings the energy report.
    return heard.filter((content) => !content.includes('用电报告'));
  };
  return { owner, deviceId, nextDay };
}

// The quiet hours include their start but not their end, and may run past midnight: with 22 to 7,
// 23 and 6 are quiet and 7 is not. Equal hours, 12 to 12, mean no quiet time rather than a whole
// day.
test.each<[hour: number, hours: MessageConfig, isHeard: boolean]>([
  [23, { isDnd: true, dndTimeStart: 22, dndTimeEnd: 7 }, false],
  [6, { isDnd: true, dndTimeStart: 22, dndTimeEnd: 7 }, false],
  [7, { isDnd: true, dndTimeStart: 22, dndTimeEnd: 7 }, true],
  [13, { isDnd: true, dndTimeStart: 12, dndTimeEnd: 14 }, false],
  [14, { isDnd: true, dndTimeStart: 12, dndTimeEnd: 14 }, true],
  [12, { isDnd: true, dndTimeStart: 12, dndTimeEnd: 12 }, true],
  [23, { isDnd: false, dndTimeStart: 22, dndTimeEnd: 7 }, true],
])(
  'what happens at %i:00 with %o sends a notification: %s; it is listed anyway',
  async (hour, hours, isHeard) => {
    const { owner, deviceId, nextDay } = await phone(hour);
    await owner('/message/setConfig_V2', { jpushSystematic: 1, jpushAlarm: 1, ...hours });
    expect(await nextDay()).toEqual(isHeard ? ['定时打开'] : []);
    const { result } = await owner('/message/listLevel_v3', { page: 1, type: 4, deviceId });
    expect(result.list[0].data[0]).toMatchObject({ content: '定时打开' });
  },
);

test('a phone gets the notifications of the account that signed in last', async () => {
  const { owner, deviceId, nextDay } = await phone(12);
  // Expecting exactly one message after switching on again also shows that the one from the silent
  // day isn't sent late.
  const silence = async (path: string, off: object, on: object) => {
    await owner(path, off);
    expect(await nextDay(), path).toEqual([]);
    await owner(path, on);
    expect(await nextDay(), path).toEqual(['定时打开']);
  };
  // The three switches are tried one after the other, for the account's alarms, for this device
  // and for the account's notifications. Each is switched back on, so that it can't hide the
  // effect of the next.
  await silence('/message/setConfig_V2', { jpushAlarm: 0 }, { jpushAlarm: 1 });
  await silence('/device/deviceJpushStatus', { deviceId, jpushStatus: 0 }, { deviceId, jpushStatus: 1 });
  await silence('/account/jpushStatus', { status: '101' }, { status: '010' });

  const stranger = await home.signIn('13800138003');
  await stranger('/jpush/bind', { rid: 'phone 1' });
  // The owner's timer still runs and the socket is still the same, but its address now belongs to
  // the other account.
  expect(await nextDay()).toEqual([]);
});

test('an automation’s message is sent as a notification or only listed, and its run is reported', async () => {
  const { owner, nextDay } = await phone(12);
  const save = (notify: string, executeJson: string, sendJpush: 0 | 1) =>
    owner('/intelligent/save', {
      name: notify,
      conditionRelation: 1,
      childrenCondition: [],
      sendJpush,
      condition: [{ conditionType: 3, status: 1, hour: 15, minute: 0, type: 2, cyclic: '' }],
      execute: [{ executeType: 1, notify, executeJson }],
    });
  await save('给花浇水', '10', 1);
  await save('倒垃圾', '01', 0);
  // The timer from `phone` also fires at 12:00 on this day, before the automations at 15:00, and
  // is left out here.
  const heard = (await nextDay()).filter((content) => content !== '定时打开');
  expect(heard).toEqual(['给花浇水', '“给花浇水”已执行。']);
  const { result } = await owner('/message/listLevel_v3', { page: 1, type: 6 });
  const told = result.list.flatMap(({ data }: any) => data.map(({ content }: any) => content));
  // The list runs from newest to oldest, while the phone hears the oldest first. The second
  // automation leaves its message but no report of its run.
  expect(told.filter((content: string) => /水|垃圾/.test(content))).toEqual([
    '倒垃圾',
    '“给花浇水”已执行。',
    '给花浇水',
  ]);
});
