/*
 * Tests the inbox through the app's requests: unread marks, deletion, what each member gets to
 * see, and messages that arise from events. The helpers read all pages, so that the tests compare
 * whole lists. Time is moved by hand to let messages arise, and the tests share one home.
 */
import { expect, test } from 'vitest';
import type {
  DeviceMessageSummary,
  MessageCategory,
  MessageDay,
  MessageOverview,
} from '../../../src/contract/message/message';
import { testCloud } from '../../testCloud';

const home = testCloud();
const day = 86_400_000;

type Ask = Awaited<ReturnType<typeof home.signIn>>;

/**
 * Collects the devices of all pages; titles and counts come from the last page read. Without a
 * houseId the overview spans all houses of the account.
 */
async function overview(ask: Ask, houseId: number | null = null): Promise<MessageOverview> {
  const rows: DeviceMessageSummary[] = [];
  for (let page = 1; ; page++) {
    const { result } = await ask('/message/list_v4', { page, houseId });
    rows.push(...result.newdeviceList);
    if (page >= result.totalPageNum) return { ...result, newdeviceList: rows };
  }
}
/**
 * Ids of devices with unread messages, in the order of the overview; a count of 0 drops out.
 */
const unreadOf = ({ newdeviceList = [] }: MessageOverview) =>
  newdeviceList.flatMap(({ deviceId, msgCount }) => (msgCount ? deviceId : []));

/**
 * Flattens the days of each page into one list of messages. Leaving out deviceId asks for the
 * whole category.
 */
async function messages(ask: Ask, type: MessageCategory, deviceId?: unknown) {
  const found = [];
  for (let page = 1; ; page++) {
    const { result } = await ask('/message/listLevel_v3', { page, type, deviceId });
    found.push(...(result.list as MessageDay[]).flatMap(({ data = [] }) => data));
    if (page >= result.totalPageNum) return found;
  }
}

test('messages are marked as read by device or by category, for one account only', async () => {
  const [owner, uncle] = [await home.signIn(), await home.signIn('13800138002')];
  // Any 32 days contain the end of a month, so monthly messages arise besides those of devices.
  home.cloud.pass({ ms: 32 * day });
  const [first, ...others] = unreadOf(await overview(owner));
  await owner('/message/readMessage', { id: first, type: 4 });
  expect(unreadOf(await overview(owner))).toEqual(others);
  await owner('/message/readAllMessage', { type: 4 });
  // Reading all of type 4 leaves the system messages unread, so their latest text still shows.
  expect(await overview(owner)).toMatchObject({ systemMsgRemark: expect.stringContaining('共用电') });
  expect(unreadOf(await overview(owner))).toEqual([]);

  const unreadMessage = async () => (await owner('/account/homePage')).result.unreadMessage;
  expect(await unreadMessage()).toBeGreaterThan(0);
  const { result } = await owner('/message/readMessage', { id: null, type: 6 });
  expect([result.totalUnRead, await unreadMessage()]).toEqual([0, 0]);
  // The other account still has the full list from before, so marks aren't shared within a house.
  expect(unreadOf(await overview(uncle))).toEqual([first, ...others]);
});

test('messages go back two years, and what is deleted stays away', async () => {
  const owner = await home.signIn();
  const { newdeviceList = [] } = await overview(owner, 1);
  const door = newdeviceList.find(({ deviceName }) => deviceName === '入户智能门锁')!;
  const all = await messages(owner, 4, door.deviceId);
  const times = all.map(({ createTime }) => Number(createTime));
  // toSorted returns a copy, so `times` keeps the order in which the messages came.
  expect(times).toEqual(times.toSorted((a, b) => b - a));
  expect(Date.now() - times.at(-1)!).toBeGreaterThan(700 * day);
  expect(all[0].content).toBe(door.remark);

  // Taking the first and third but not the second shows that messages are removed one by one, not
  // up to a point in time.
  const gone = [all[0].id, all[2].id];
  await owner('/message/deleteMessage', { messageId: gone.join() });
  expect((await messages(owner, 4, door.deviceId)).map(({ id }) => id)).toEqual(
    all.map(({ id }) => id).filter((id) => !gone.includes(id)),
  );
});

test('ordinary members hear of what they may use, and of what they were granted', async () => {
  const [owner, grandmother] = [await home.signIn(), await home.signIn('13800138006')];
  const hers = (await overview(grandmother)).newdeviceList!;
  expect(hers.map(({ roomName }) => roomName)).toContain('玄关');
  expect(hers.map(({ roomName }) => roomName)).not.toContain('影音室');
  expect(await messages(grandmother, 7)).toEqual([]);
  // A device in a room that she can't see: asking for it by id gives an empty list rather than
  // messages.
  const elsewhere = (await overview(owner)).newdeviceList!.find(({ roomName }) => roomName === '影音室')!;
  expect(await messages(grandmother, 4, elsewhere.deviceId)).toEqual([]);

  const about = { id: 8, phone: '13800138006', type: 2 };
  // With the categories 1 and 3 granted, type 6 yields nothing for her.
  await owner('/account/memberPermission/createAndUpdate', { ...about, messages: '1,3' });
  expect(await messages(grandmother, 6)).toEqual([]);
  await owner('/account/memberPermission/delete', { id: 8 });
  // toMatchObject also compares the length of arrays, so there must be exactly six messages, the
  // newest about the member who left.
  expect(await messages(owner, 7)).toMatchObject([{ title: '成员离开' }, {}, {}, {}, {}, {}]);
});

test('remaining members are told that the fingerprints of a member who left are no longer valid', async () => {
  const [owner, uncle] = [await home.signIn(), await home.signIn('13800138002')];
  // Sent by a member, this makes him leave; the house stays for the owner, who reads about it
  // next.
  await uncle('/house/del', { id: 1 });
  expect((await messages(owner, 7))[0].content).toMatch(/^周远已离开.*指纹.*已失效/);
});

test('a timer sends a message about what it did', async () => {
  const owner = await home.signIn();
  const lamp = { businessType: 1, businessId: (await owner.device('客厅主灯')).deviceId };
  const timer = { hour: 8, minute: 5, type: 2, cyclic: '', operation: null, deviceStatus: '{"status":1}' };
  await owner('/timer/create', { ...lamp, ...timer });
  // Creating the timer sends nothing yet. The day that passes next contains 8:05 once, whenever
  // the test starts, hence one message.
  expect(await messages(owner, 4, lamp.businessId)).toEqual([]);
  home.cloud.pass({ ms: day });
  expect(await messages(owner, 4, lamp.businessId)).toMatchObject([{ content: '定时打开' }]);
});
