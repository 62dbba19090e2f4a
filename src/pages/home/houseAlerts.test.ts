/*
 * Drives the house alerts through the real overlay stack, with the cloud call and the actions
 * mocked. The helpers wait until the queue has settled, read the alert that is open and press its
 * buttons by their text. The tests cover order, repeated messages, failed calls, odd input and
 * sign-out.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { callCloud } from '../../network/callCloud';
import { dismissOverlays, overlayStack } from '../../utils/overlays';
import { createHouseAlerts } from './houseAlerts';

vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn(async () => ({ ok: true })) }));

const actions = { openHouses: vi.fn(), openMembers: vi.fn(), startAnew: vi.fn() };
let alerts: ReturnType<typeof createHouseAlerts>;
beforeEach(() => {
  vi.clearAllMocks();
  // A new set of alerts for each test, since the messages already known are remembered inside it.
  alerts = createHouseAlerts(actions);
});
// `end` has to come first: an alert that must be answered opens again when it is dismissed before
// that.
afterEach(() => {
  alerts.end();
  dismissOverlays();
});

/**
 * A timer runs after the promise steps already queued, so the next alert in turn has had time to
 * open.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));
async function shown() {
  await settled();
  return overlayStack.get().flatMap((each) => (each.kind === 'alert' && each.open ? [each] : []));
}
const messages = async () => (await shown()).map(({ options }) => options.message);
async function press(text: string) {
  const [{ options, close }] = await shown();
  // Closes with the button's index, which is what the alert's own handler receives.
  close(options.buttons?.findIndex((button) => button.text === text));
  await settled();
}

test('alerts come one at a time, and none is lost', async () => {
  alerts.newMemberJoin('甲加入了房屋');
  alerts.newMemberJoin('乙加入了房屋');
  alerts.houseBeChanged('房屋已切换');
  // Shares the key 'change_house' with the line before, so it is dropped while that one waits and
  // never gets its turn.
  alerts.houseBeChanged('权限已失效');
  expect(await messages()).toEqual(['甲加入了房屋']);
  await press('稍后再说');
  expect(await messages()).toEqual(['乙加入了房屋']);
  await press('去分配');
  expect(actions.openMembers).toHaveBeenCalledOnce();
  expect(await messages()).toEqual(['房屋已切换']);
  expect(actions.startAnew).not.toHaveBeenCalled();
  await press('确定');
  expect(actions.startAnew).toHaveBeenCalledOnce();
  expect(await messages()).toEqual([]);
});

test('an alert that was put off does not come back; one that was acted on may', async () => {
  alerts.transferOwn('湖边小屋');
  // Already known while the first waits, so it adds no second alert.
  alerts.transferOwn('湖边小屋');
  await press('我知道了');
  alerts.transferOwn('湖边小屋');
  expect(await messages()).toEqual([]);
  // One answer went out, with 0 for having put the matter off.
  expect(vi.mocked(callCloud).mock.calls.map(([, body]) => body)).toEqual([{ result: 0 }]);

  alerts.transferOwn('山上小屋');
  await press('立即查看');
  expect(actions.startAnew).toHaveBeenCalledOnce();
  // Acting on the alert made its message forgotten, so the same house may be announced again.
  alerts.transferOwn('山上小屋');
  expect(await messages()).toHaveLength(1);
});

test('when a house cannot be taken over, the person stays on the same screen', async () => {
  // Fails one call; after that the mock answers `ok` again.
  vi.mocked(callCloud).mockResolvedValueOnce({ ok: false, msg: '操作失败' });
  alerts.transferOwn('湖边小屋');
  await press('立即查看');
  expect(actions.startAnew).not.toHaveBeenCalled();
});

test('a message from outside that is not a text is never shown', async () => {
  alerts.newMemberJoin({ name: '甲' });
  alerts.newMemberJoin('');
  expect(await messages()).toEqual([]);
  alerts.transferOwn({});
  // The name is left out, but the alert still comes, because the change of ownership needs an
  // answer.
  expect(await messages()).toEqual(['您已成为的新户主，可切换房屋查看']);
});

test('signing out ends all alerts, open or waiting', async () => {
  alerts.houseBeChanged('房屋已切换');
  alerts.newMemberJoin('甲加入了房屋');
  // Makes sure that the first alert is open and the second still waiting before sign-out.
  await shown();
  alerts.end();
  dismissOverlays();
  expect(await messages()).toEqual([]);
  // An alert closed by sign-out must not count as answered, although its sole button would start
  // anew.
  expect(actions.startAnew).not.toHaveBeenCalled();
});
