/*
 * Plays the Wi-Fi lock screens against a simulated cloud and simulated locks on fake time. A test
 * sets what the cloud answers and how the locks behave, works the screen by its texts and labels,
 * then checks what was sent, told and shown. Waiting happens by moving the fake clock, so the
 * checks between two steps show the order in which lock and cloud are asked. Storage, recorded
 * calls, answers and locks are put back before each test, since several tests close a screen and
 * open another on what was left behind.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { travel } from '../../../../components/panel/SlideToUnlock';
import { cloud, drag, lastCommand, open, playCloud, push, told } from '../../../../components/testScreen';
import { NotificationKeys } from '../../../../config/constants';
import { TevoTTLockUtils } from '../../../../native/nearby/doorLock';
import { backButton } from '../../../../native/touch/backButton';
import { UserTokenStore } from '../../../../network/userTokenStore';
import { eventBus } from '../../../../utils/eventBus';
import WifiDoorAddPwdPage from './WifiDoorAddPwdPage';
import WifiDoorAddUnlockModePage from './WifiDoorAddUnlockModePage';
import WifiDoorLock from './WifiDoorLock';
import WifiDoorLockConfig from './WifiDoorLockConfig';
import WifiDoorLockSetting from './WifiDoorLockSetting';
import WifiDoorUnlockModePage from './WifiDoorUnlockModePage';

/**
 * Vitest moves vi.mock above the imports, so an object used in its factory has to be hoisted as
 * well.
 */
const navigation = vi.hoisted(() => ({
  pop: vi.fn(),
  closeAbove: vi.fn(),
  push: vi.fn(),
  isOpen: () => true,
}));
// The rest of the module stays real. Every call of the hook gets the same object, so the tests can
// count what the screens do with pop.
vi.mock('../../../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => navigation,
}));
vi.mock('../../../../network/callCloud');
// Fake timers come first, so that whatever the setup or a screen schedules already runs on the
// fake clock. Clearing the mocks sets their call counts back to zero, which the checks for exactly
// one call rely on.
beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  localStorage.clear();
  playCloud();
  cloud.answers.getWifiLockKey = { lockData: 'SNO_23D0117/key', lockMac: 'C8:47:8C:23:01:17' };
  phone().resetLocks();
  phone().playLocks('obeys');
});
afterEach(() => void vi.useRealTimers());

/** Sets how the simulated locks behave. */
const phone = () =>
  (globalThis as unknown as { phone: { playLocks: (mood: string) => void; resetLocks: () => void } }).phone;
/**
 * The async variant also lets promises settle between timers, and act has React apply the
 * resulting state before the next check.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
/**
 * Takes the last match in document order, because getByText would throw where a text occurs twice.
 * Each tap costs 300 ms of fake time, which counts towards the waits below.
 */
const tap = async (text: string) => {
  await act(async () => screen.getAllByText(text).at(-1)!.click());
  // A dialog takes no taps while it arrives.
  await pass(300);
};
/**
 * Replaces the whole content of the field in one change, so a second call does not append to the
 * first.
 */
const type = (field: string, value: string) =>
  act(async () => void fireEvent.change(screen.getByPlaceholderText(field), { target: { value } }));
/**
 * The sent calls with these names, in the order of sending. An empty list proves that the cloud
 * was not asked.
 */
const asked = (...keys: string[]) => cloud.sent.filter(({ key }) => keys.includes(key));

test('a door of unknown state is shown neither open nor locked, and a failed opening ends with the state of the lock', async () => {
  const detail = { lockState: 0, electricQuantity: 20, lockSound: 1, powerSavingMode: 2, autoLockTime: 5 };
  cloud.answers.getWifiLockDetail = '网络错误';
  const deviceData = { deviceId: 12, deviceName: '', attributeTypeName: 'iot-ttlock' };
  const text = await open(WifiDoorLock, { title: '', deviceData });
  const door = () => screen.getByRole('img').getAttribute('aria-label');
  const slide = (by: number) => drag(screen.getByRole('slider'), by);
  expect(door()).toBe('门的状态未知');
  // With no detail loaded there is no present value to switch from, so this tap must not send a
  // setting.
  await act(async () => screen.getByLabelText('开锁声音').click());
  expect(asked('wifiLockSetting')).toEqual([]);

  // The door's state is known now and the sound is still missing, so one known field must not make
  // the others count as known.
  cloud.answers.getWifiLockDetail = { ...detail, lockSound: undefined };
  await tap('状态获取失败，点击重试');
  expect(door()).toBe('门已关闭');
  // A tap on a setting whose value is unknown loads it.
  cloud.answers.getWifiLockDetail = detail;
  // This tap only loads the detail. The next one finds lockSound 1 and sends 2.
  await act(async () => screen.getByLabelText('开锁声音').click());
  expect(asked('wifiLockSetting')).toEqual([]);
  await act(async () => screen.getByLabelText('开锁声音').click());
  expect(asked('wifiLockSetting').map(({ body }) => body)).toEqual([{ deviceId: 12, type: 6, value: 2 }]);
  await pass(2000);
  // One unit short of half the way is not enough to open the door.
  await slide(travel / 2 - 1);
  expect(asked('wifiLockUnLock')).toEqual([]);

  // The opening fails by timeout although the door did open. The screen asks for the state again,
  // gets lockState 1 and shows the door as open instead of trusting the error.
  cloud.answers.wifiLockUnLock = '网络超时,请稍后重试';
  cloud.answers.getWifiLockDetail = { ...detail, lockState: 1 };
  await slide(travel);
  expect(door()).toBe('门已打开');
  // The id comes as text here and as a number further down; both have to reach device 12.
  push('12', { lockState: 0 });
  expect(door()).toBe('门已关闭');
  // Now the question after the failed opening fails, too. The door was last seen closed, but that
  // may no longer hold, so it becomes unknown.
  cloud.answers.getWifiLockDetail = '网络错误';
  await slide(travel);
  expect(door()).toBe('门的状态未知');
  // A state that is not a number must not be read as open or closed.
  push(12, { lockState: '故障' });
  expect(door()).toBe('门的状态未知');

  // With powerSavingMode 1 the slider and the sound setting disappear; the value 2 above left them
  // in place.
  push(12, { lockState: 1, powerSavingMode: 1 });
  expect(text()).not.toMatch(/滑动到右边开锁|开锁声音/);
  expect(screen.queryByRole('slider')).toBeNull();
});

// 125 seconds are 2 * 60 + 5, hence 2分5秒. Zero is a real delay and must not pass for a missing
// one. The text -1 hides the delay but is still saved, as the number -1.
test.each([
  [125, '2分5秒', 125],
  [0, '0秒', 0],
  ['-1', undefined, -1],
])('a lock that locks itself after %s seconds is saved as it is', async (time, shown, saved) => {
  cloud.answers.getWifiLockDetail = { autoLockTime: time };
  const text = await open(WifiDoorLockSetting, { deviceId: 12 });
  expect(text().includes('延迟时间')).toBe(Boolean(shown));
  if (shown) expect(text()).toContain(shown);
  await tap('保存');
  expect(lastCommand()).toEqual({ deviceId: 12, type: 12, autoLockTime: saved });
});

test('an unknown delay cannot be saved', async () => {
  cloud.answers.getWifiLockDetail = {};
  await open(WifiDoorLockSetting, { deviceId: 12 });
  await tap('保存');
  expect(asked('wifiLockSetting')).toEqual([]);
});

/** Opens the list of fingers, and answers a function that deletes one. */
async function openFingers() {
  // The ids 1 and 2 are what the cloud deletes by, while the numbers 70 and 71 are what the lock
  // knows the fingers by.
  const list = ['爸爸', '妈妈'].map((fingerprintName, index) => ({
    fingerprintId: index + 1,
    fingerprintName,
    fingerprintNumber: `${70 + index}`,
  }));
  // Without a number the lock cannot be told which finger to delete.
  const unnumbered = { fingerprintId: 3, fingerprintName: '客人' };
  cloud.answers.getFingerprintList = { list: [...list, unnumbered], pages: 1 };
  await open(WifiDoorUnlockModePage, { deviceId: 12, unlockType: 2, title: '指纹设置' });
  return async (name: string) => {
    await tap(name);
    await tap('删除指纹');
  };
}

test('a finger is deleted by the lock first; one that it does not know leaves the list as well', async () => {
  const remove = await openFingers();
  // When the lock refuses, the cloud must not be asked. Otherwise the finger would vanish from the
  // list and still open the door.
  phone().playLocks('refuses');
  await remove('妈妈');
  await pass(1000);
  expect([told(), asked('deleteFingerprint')]).toEqual(['门锁忙，请稍后重试', []]);

  phone().playLocks('is far away');
  await remove('妈妈');
  expect(screen.getByLabelText('请稍候')).toBeTruthy();
  // Somebody who leaves the screen meanwhile still hears what came of it.
  await act(async () => backButton.press());
  await pass(300);
  expect(screen.queryByLabelText('请稍候')).toBeNull();
  // The attempt goes on after its waiting sign was dismissed, and ends with a message once the
  // lock has stayed silent for too long.
  await pass(20_000);
  expect(told()).toBe('门锁没有响应，请靠近门锁后重试');

  phone().playLocks('obeys');
  // The lock deletes the finger here, but the cloud does not.
  cloud.answers.deleteFingerprint = '服务器维护中';
  await remove('妈妈');
  // The tap alone leaves the lock no time to answer, so nothing may have gone to the cloud yet.
  expect(asked('deleteFingerprint')).toEqual([]);
  await pass(1000);
  cloud.answers.deleteFingerprint = undefined;
  // The lock no longer knows this finger. That has to count as deleted, or the entry could never
  // leave the list. The cloud is therefore asked twice in all with the same body.
  await remove('妈妈');
  await pass(1000);
  expect(asked('deleteFingerprint').map(({ body }) => body)).toEqual(
    Array(2).fill({ deviceId: 12, fingerprintId: 2 }),
  );
  expect(told()).toBe('操作成功');
});

test('a finger stays in the list while the lock may still know it', async () => {
  const remove = await openFingers();
  await remove('客人');
  expect(told()).toBe('数据异常');
  // A slow lock answers only after the app has given up waiting.
  phone().playLocks('is slow');
  await remove('妈妈');
  await pass(20_000);
  expect(told()).toBe('门锁没有响应，请靠近门锁后重试');
  // The late answer about the other finger comes first.
  phone().playLocks('refuses');
  // The lock's late answer about 妈妈 arrives while 爸爸 is being deleted. Taken for the answer to the
  // second request, it would delete 爸爸 in the cloud although the lock has refused.
  await remove('爸爸');
  await pass(2000);
  expect([told(), asked('deleteFingerprint')]).toEqual(['门锁忙，请稍后重试', []]);
});

test('a finger counts as added once the cloud has it, too', async () => {
  const _onRefresh = vi.fn();
  const lock = { lockData: 'SNO_23D0117/key', lockMac: 'C8' };
  const text = await open(WifiDoorAddUnlockModePage, {
    deviceId: 12,
    unlockType: 2,
    ...lock,
    name: '女儿',
    _onRefresh,
  });
  // The lock learns the finger, but the cloud does not accept it, so the screen must not report
  // success at the end.
  cloud.answers.addFingerprint = '服务器维护中';
  await tap('添加指纹');
  await pass(1000);
  expect(text()).toContain('请按压手指');
  await pass(1000);
  expect(text()).toContain('请再次按压手指');
  await pass(4000);
  expect(text()).not.toContain('添加成功');
  const registered = lastCommand();
  expect(registered).toMatchObject({ fingerprintName: '女儿', fingerprintType: 1, startDate: 0, endDate: 0 });

  cloud.answers.addFingerprint = undefined;
  // Trying again repeats only the registration. The equal body, with the same fingerprintNumber,
  // shows that the finger was not taught a second time.
  await tap('重新登记');
  expect(lastCommand()).toEqual(registered);
  expect(text()).toContain('添加成功');
  expect(_onRefresh).toHaveBeenCalledOnce();
});

test('leaving a finger that the cloud refused deletes it from the lock again', async () => {
  // A spy without an implementation of its own records the call and still passes it on to the
  // simulated lock.
  const forget = vi.spyOn(TevoTTLockUtils, 'deleteFingerprint');
  const lock = { lockData: 'SNO_23D0117/key', lockMac: 'C8' };
  await open(WifiDoorAddUnlockModePage, { deviceId: 12, unlockType: 2, ...lock, name: '女儿' });
  cloud.answers.addFingerprint = '服务器维护中';
  await tap('添加指纹');
  await pass(6000);
  // The number that the lock gave the finger is read from the refused registration. It is a number
  // there, while the lock is given it as text.
  const { fingerprintNumber } = lastCommand() as { fingerprintNumber: number };
  await act(async () => screen.getByLabelText('返回').click());
  await pass(300);
  await tap('确定');
  expect(navigation.pop).toHaveBeenCalledOnce();
  expect(screen.queryByLabelText('请稍候'), 'over the next screen').toBeNull();
  expect(forget).toHaveBeenCalledWith(String(fingerprintNumber), lock.lockData, lock.lockMac);
});

describe('a finger that a lock has learned and the cloud has not', () => {
  const waits = '门锁已录入，尚未登记';
  const openList = (deviceId = 12, unlockType = 2) =>
    open(WifiDoorUnlockModePage, { deviceId, unlockType, title: '' });
  const signIn = (id: number) => UserTokenStore.save({ token: `t${id}`, id });
  /** Teaches a finger, then closes the screen as if the person had left or the app had ended. */
  async function teach(seconds = 6) {
    const key = { lockData: 'SNO_23D0117/key', lockMac: 'C8' };
    await open(WifiDoorAddUnlockModePage, { deviceId: 12, unlockType: 2, ...key, name: '女儿' });
    await tap('添加指纹');
    await pass(seconds * 1000);
    cleanup();
  }
  // Runs after the outer beforeEach, so the refusal is not overwritten when the cloud is set up
  // anew. A test that wants the finger accepted sets the answer to undefined.
  beforeEach(async () => {
    await signIn(1);
    cloud.answers.addFingerprint = '服务器维护中';
  });

  test('is listed until the cloud accepts it, and every opening of the list tries that again', async () => {
    await teach();
    const sent = lastCommand();
    // The finger belongs to one lock and one kind of unlocking: device 12 with type 2 lists it,
    // another device or the cards of the same lock do not.
    for (const [deviceId, unlockType, isThere] of [
      [12, 2, true],
      [13, 2, false],
      [12, 1, false],
    ] as const) {
      const text = await openList(deviceId, unlockType);
      expect(text().includes(`${waits}女儿`)).toBe(isThere);
      cleanup();
    }
    cloud.answers.addFingerprint = undefined;
    cloud.sent = [];
    const text = await openList();
    expect(asked('addFingerprint').map(({ body }) => body)).toEqual([sent]);
    // The list is fetched after the registration, so it can already contain the accepted finger.
    expect(cloud.sent.at(-1)?.key).toBe('getFingerprintList');
    expect(text()).not.toContain(waits);
  });

  test('is not registered again where only the answer was lost', async () => {
    await teach();
    const { fingerprintNumber } = lastCommand() as { fingerprintNumber: number };
    // The finger is on the second page, with its number as text, while it was sent as a number.
    // All pages have to be read and both forms matched before it may count as missing in the
    // cloud.
    cloud.answers.getFingerprintList = ({ pageNum }: { pageNum: number }) => ({
      list: [{ fingerprintId: pageNum, fingerprintNumber: pageNum === 2 ? `${fingerprintNumber}` : '7' }],
      pages: 2,
    });
    cloud.sent = [];
    const text = await openList();
    expect(asked('addFingerprint')).toEqual([]);
    expect(text()).not.toContain(waits);
  });

  test('is only registered by who taught it; others in the household see it, and can have the lock delete it', async () => {
    await teach();
    // The second account gets no registration sent, even though the cloud would accept it now.
    await signIn(2);
    cloud.answers.addFingerprint = undefined;
    cloud.sent = [];
    const text = await openList();
    expect(asked('addFingerprint')).toEqual([]);
    // If the lock does not answer, it may still know the finger, so the entry has to stay until a
    // deletion succeeds.
    phone().playLocks('is far away');
    await tap('女儿');
    await tap('删除指纹');
    await pass(20_000);
    expect(text()).toContain(waits);
    phone().playLocks('obeys');
    await tap('女儿');
    await tap('删除指纹');
    await pass(1000);
    expect(text()).not.toContain(waits);
  });

  test('is listed also when the lock answered after the app had stopped waiting', async () => {
    phone().playLocks('is slow');
    await teach(20);
    expect(told()).toBe('门锁没有响应，请靠近门锁后重试');
    // The screen is already closed when the late answer arrives. It still has to be recorded,
    // because the lock does know the finger from then on.
    await pass(1000);
    expect((await openList())()).toContain(`${waits}女儿`);
  });

  test('is gone with all others when the lock is reset', async () => {
    await teach();
    await open(WifiDoorLockConfig, { deviceId: 12 });
    // The deletion in the cloud fails, but the lock itself was reset and has forgotten its
    // fingers. The waiting entry must go all the same.
    cloud.answers.deleteLock = '服务器维护中';
    await tap('删除门锁');
    await tap('好的');
    await pass(1000);
    expect((await openList())()).not.toContain(waits);
  });
});

describe('a lock that is deleted', () => {
  const deleted = vi.fn();
  // The arrow passes on what the subscription returns, and Vitest runs a function returned by
  // beforeEach after the test.
  beforeEach(() => eventBus.on(NotificationKeys.kLockDeletedNotification, deleted));
  async function remove(seconds: number) {
    await tap('删除门锁');
    await tap('好的');
    await pass(seconds * 1000);
  }

  test('is not reset again when only its deletion in the cloud has failed', async () => {
    await open(WifiDoorLockConfig, { deviceId: 12 });
    // A refused reset ends the attempt before the cloud is asked, so the lock stays in the
    // account.
    phone().playLocks('refuses');
    await remove(5);
    expect(screen.getByText('重置锁失败')).toBeTruthy();
    await tap('好的');
    expect(asked('deleteLock')).toEqual([]);

    phone().playLocks('obeys');
    cloud.answers.deleteLock = '服务器维护中';
    await remove(1);
    expect([asked('deleteLock').length, deleted.mock.calls]).toEqual([1, []]);
    // The lock would refuse a second reset. That the deletion succeeds nevertheless shows that
    // only the step in the cloud is repeated.
    phone().playLocks('refuses');
    cloud.answers.deleteLock = undefined;
    await remove(0);
    expect(deleted).toHaveBeenCalledExactlyOnceWith(12);
  });

  test('leaves the cloud however late it answers, also when its page was left', async () => {
    // Taken before the spy is set, so this name still reaches the real function of the simulated
    // lock.
    const { resetLock } = TevoTTLockUtils;
    const order = vi.spyOn(TevoTTLockUtils, 'resetLock');
    // Only the first order is held back, by 70 seconds, which is longer than the app waits before
    // it tells of a timeout.
    order.mockImplementationOnce((key) => void setTimeout(() => resetLock(key), 70_000));
    await open(WifiDoorLockConfig, { deviceId: 12 });
    await remove(1);
    cleanup();
    await pass(66_000);
    expect(told()).toBe('门锁没有响应，请靠近门锁后重试');
    // Another lock's reset succeeds in the meantime. It must not be taken for the answer of the
    // lock that was to be deleted.
    resetLock('SNO_24D0413/another lock');
    await pass(4000);
    expect(asked('deleteLock')).toEqual([]);
    await pass(5000);
    expect(deleted).toHaveBeenCalledExactlyOnceWith(12);
  });

  test('says nothing to somebody who has signed out meanwhile', async () => {
    await open(WifiDoorLockConfig, { deviceId: 12 });
    phone().playLocks('refuses');
    await remove(1);
    // Signing out while the order is pending must keep the failure dialog from opening over
    // whatever comes next.
    eventBus.emit(NotificationKeys.kLogoutNotification);
    await pass(5000);
    expect(screen.queryByText('重置锁失败')).toBeNull();
  });

  test('leaves the cloud although it was reset before, and the app ended before it heard that', async () => {
    // The lock is reset outside the screen, so the order from the page meets a lock that has
    // already lost its key. This counts as done and the cloud is asked to delete it.
    TevoTTLockUtils.resetLock('SNO_23D0117/key');
    await pass(1000);
    await open(WifiDoorLockConfig, { deviceId: 12 });
    await remove(5);
    expect(deleted).toHaveBeenCalledExactlyOnceWith(12);
    expect(screen.queryByText('重置锁失败')).toBeNull();
  });
});

test('a code needs a name and four to nine digits', async () => {
  await open(WifiDoorAddPwdPage, { deviceId: 12, isCreact: true, title: '' });
  const [name, digits] = ['请输入密码名称', '请输入4-9位数字密码'];
  // The rows build on each other: the name typed in the second row stays for the digits below, so
  // each row meets just one problem. The number with a point fails as not numeric before its
  // length matters.
  for (const [field, value, problem] of [
    [name, '  ', '请输入名称'],
    [name, '家人', '请输入密码'],
    [digits, '12.4', '密码必须为数字'],
    [digits, '123', '密码必须为4-9位数字'],
    [digits, '1234567890', '密码必须为4-9位数字'],
  ]) {
    await type(field, value);
    await tap('添加密码');
    expect(told()).toBe(problem);
  }
  expect(cloud.sent).toEqual([]);
  // The code travels as text, because as a number 0123 would lose its leading zero.
  await type(digits, '0123');
  await tap('添加密码');
  expect(lastCommand()).toEqual({ deviceId: 12, type: 3, keyboardPwdName: '家人', keyboardPwd: '0123' });
  expect(navigation.pop).toHaveBeenCalledOnce();
});

test('a timed code means the dates of when its page was opened, also after New Year', async () => {
  vi.setSystemTime('2026-12-31T23:50+08:00');
  await open(WifiDoorAddPwdPage, { deviceId: 12, isCreact: true, title: '' });
  await type('请输入密码名称', '保洁');
  await act(async () => screen.getByLabelText('是否为临时密码').click());
  const choose = async (row: string, day: string, hour: string) => {
    await tap(row);
    await tap(day);
    await tap(hour);
    await tap('确定');
  };
  // At 23:50 an end at 23:00 has already passed, so the code is refused.
  await choose('开始时间', '12月31日', '22时');
  await choose('结束时间', '12月31日', '23时');
  await tap('添加密码');
  expect(told()).toBe('结束时间不可早于当前时间');
  // The clock passes midnight while the page stays open. The 31 December chosen before must remain
  // in 2026, and 1 January must mean 2027; working out the year anew from the clock would move the
  // start by a year.
  vi.setSystemTime('2027-01-01T00:10+08:00');
  await choose('结束时间', '1月1日', '3时');
  cloud.answers.getWifiLockPwdEdit = '70315524';
  await tap('添加密码');
  expect(lastCommand()).toMatchObject({
    type: 4,
    randomPwdType: 3,
    startDate: Date.parse('2026-12-31T22:00+08:00'),
    endDate: Date.parse('2027-01-01T03:00+08:00'),
  });
});
