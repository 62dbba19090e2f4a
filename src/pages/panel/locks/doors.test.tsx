/*
 * Runs the lock screens against a mocked cloud and checks what they send and show. `playCloud`
 * runs before each test; a test then puts replies into `cloud.answers`, acts on the screen, and
 * reads the sent commands and the visible text. A reply held back as a pending promise lets a test
 * look at the screen between a tap and the cloud's answer, while `push` brings in new state on its
 * own. The two sliding tests switch to fake timers and restore the real ones as their last step.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { travel } from '../../../components/panel/SlideToUnlock';
import {
  cloud,
  drag,
  lastCommand,
  open,
  openDevice,
  playCloud,
  press,
  push,
  told,
} from '../../../components/testScreen';
import { useNavigation } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import { Alert } from '../../../utils/overlays';
import DoorLock from './DoorLock';
import DoorLockAddPassWord from './DoorLockAddPassWord';
import DoorYale from './DoorYale';
import ZigbeeDoorLock from './ZigbeeDoorLock';

vi.mock('../../../network/callCloud');
beforeEach(playCloud);

/**
 * The async `act` lets promise work set off by the click settle before the next check. `getByText`
 * throws unless exactly one element matches, so a tap also proves that the text is there once.
 */
const tap = (text: string | RegExp) => act(async () => screen.getByText(text).click());
const mode = () => screen.queryByRole('radio', { checked: true })?.textContent;

test('a door is shown as open only once the cloud has accepted that, and keeps what a push leaves out', async () => {
  // Holds the resolver of the newest pending promise. Each `new Promise` below replaces it, so
  // `answer` settles only the latest one.
  let answer = (_status: unknown) => {};
  cloud.answers.getDeviceStatus = new Promise((resolve) => (answer = resolve));
  const text = await open(DoorLock, { deviceData: { deviceId: 12, attributeTypeName: 'door' } });
  expect(text()).toMatch(/^门状态:-电池状态:0%.*密码管理（0个）$/);
  expect(mode()).toBeUndefined();
  // The state comes as JSON text with the status as a string: "2" must select the same mode as the
  // number 2 does further down.
  await act(async () => answer({ deviceStatus: '{"status":"2","statusText":"常开","battlevel":82}' }));
  expect(mode()).toBe('锁常开');

  cloud.answers.controlCommon = new Promise((resolve) => (answer = resolve));
  await tap('关锁');
  expect(lastCommand()).toEqual({ id: 12, type: 1, value: 0 });
  expect(mode()).toBe('锁常开');
  // A text as the answer stands for a refusal, so the mode stays; `undefined` stands for success.
  await act(async () => answer('设备忙'));
  expect(mode()).toBe('锁常开');
  cloud.answers.controlCommon = new Promise((resolve) => (answer = resolve));
  await tap('关锁');
  // The id is a text here and a number in the next line, and both mean door 12. The second push is
  // newer than the tap, so the accepted 关锁 must not overwrite it.
  push('12', { status: 0 });
  push(12, { status: 1, statusText: '已开锁' });
  await act(async () => answer(undefined));
  expect(mode(), 'somebody opened it before the answer came').toBe('开锁');

  push('12', { battlevel: 20 });
  // A push for another door: if it were taken for door 12, the next check would no longer find
  // 已开锁.
  push(13, { status: 0 });
  expect(text()).toMatch(/^门状态:已开锁电池状态:20%/);
  cloud.answers.getDeviceStatus = { deviceStatus: '{"status":0}', pwdList: [{ id: 1, name: '家人' }] };
  // The pushed status 2 does not win. This push makes the screen ask the cloud again, and the
  // stored status 0 and the single code from there are shown.
  push(12, { status: 2, isRecovery: '1' });
  await act(async () => {});
  expect(mode()).toBe('关锁');
  expect(text()).toContain('密码管理（1个）');
});

test('a door that is held open by mistake can be locked at once', async () => {
  await openDevice(DoorLock, 'door', { status: 0 });
  const answers: (() => void)[] = [];
  // Every command gets its own promise and the resolvers are kept in order, so the two taps can be
  // answered one after the other.
  cloud.answers.controlCommon = () => new Promise<void>((resolve) => answers.push(resolve));
  await tap('锁常开');
  await tap('关锁');
  const commands = vi.mocked(callCloud).mock.calls.slice(-2);
  expect(commands.map(([, body]) => body)).toEqual([2, 0].map((value) => ({ id: 12, type: 1, value })));
  expect(
    commands.some(([, , options]) => options?.spinner),
    'nothing covers the panel',
  ).toBe(false);
  // The first answer confirms value 2 although 0 has been sent since, so the screen passes through
  // 锁常开 before it reaches 关锁.
  await act(async () => answers[0]());
  expect(mode()).toBe('锁常开');
  await act(async () => answers[1]());
  expect(mode()).toBe('关锁');
});

test('a door reads a card, and its last code is deleted by its own id', async () => {
  vi.spyOn(Alert, 'confirm').mockResolvedValue(true);
  const pwdList = [{ id: 7, name: '保洁阿姨', createTime: '1772323200000' }];
  await openDevice(DoorLock, 'door', { status: 0, pwdList });
  await tap('刷卡');
  expect([lastCommand(), told()]).toEqual([{ id: 12, type: 3 }, '命令已发送，请及时刷卡!']);
  await tap(/密码管理/);
  await press('删除 保洁阿姨');
  // `at(-2)`, because one more request follows the deletion. The cloud still answers with the old
  // list, which is why the same row can be deleted again below.
  expect(cloud.sent.at(-2)).toEqual({ key: 'changeDoorPwd', body: { id: 7 } });
  // An answer without `pwdList` means that no codes are left, unlike a push, where a missing field
  // means no change.
  cloud.answers.getDeviceStatus = { deviceStatus: '{"status":0}' };
  await press('删除 保洁阿姨');
  screen.getByText('暂无密码');
  screen.getByText('密码管理（0个）');
});

test('a new code has six digits, twice, and a name', async () => {
  const callBack = vi.fn();
  await open(DoorLockAddPassWord, { deviceId: 12, callBack });
  const save = async (password: string, repeated: string, name: string) => {
    const typed = { 请输入密码: password, 请确认密码: repeated, 请输入名称: name };
    for (const [field, value] of Object.entries(typed))
      fireEvent.change(screen.getByPlaceholderText(field), { target: { value } });
    await tap('保存');
    return told();
  };
  // Each try mends just the problem named before while the name stays blank, which pins the order
  // of the checks: six digits, equal entries, name. `12345a` has the right length but is not all
  // digits.
  expect(await save('12345', '12345', '')).toBe('请输入6位数密码');
  expect(await save('12345a', '12345a', '')).toBe('请输入6位数密码');
  expect(await save('123456', '123457', '')).toBe('请确认两次输入的密码一致');
  expect(await save('123456', '123456', ' ')).toBe('请输入名称');
  expect(cloud.sent).toEqual([]);
  cloud.answers.changeDoorPwd = '该密码已存在';
  await save('123456', '123456', '快递');
  expect(callBack).not.toHaveBeenCalled();
  cloud.answers.changeDoorPwd = undefined;
  // Nothing is typed again: after a refusal the form must still hold what was entered.
  await tap('保存');
  expect(lastCommand()).toEqual({ id: 12, name: '快递', password: '123456' });
  expect(callBack).toHaveBeenCalledOnce();
});

test('a lock that reports alarms says itself whether it is open', async () => {
  const text = await openDevice(DoorYale, 'door-yale', {});
  expect(text()).toMatch(/^门状态:-报警信息:关锁开锁/);
  await tap('开锁');
  expect(lastCommand()).toEqual({ id: 12, status: 1 });
  // The accepted command alone does not change the state shown; that takes the push below.
  expect(text()).toMatch(/^门状态:-/);
  push(12, { status: '1', AlarmDesc: '撬锁报警' });
  push(12, { OnLine: 1 });
  expect(text()).toMatch(/^门状态:开报警信息:撬锁报警关锁/);
  // A push with a status but no alarm clears the old alarm, while the one with neither left both
  // as they were.
  push(12, { status: 0 });
  expect(text()).toMatch(/^门状态:关报警信息:关锁/);
});

test('sliding opens a lock, which is shown as open until it has locked itself', async () => {
  vi.useFakeTimers();
  const text = await openDevice(ZigbeeDoorLock, 'zigbee-door', {
    BatPercentage: '20',
    zigbeeLockInfo: { value: ['爸爸', { name: '客人' }, '妈妈'] },
  });
  // The list has three entries but the count is 2: the entry that is an object is not counted as a
  // finger.
  expect(text()).toMatch(/^20%滑动到右边开锁指纹管理共有2个指纹/);
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  const slider = screen.getByRole('slider');
  await drag(slider, travel);
  // The command leaves 300 ms after the slide. At 299 ms the single request is still the one from
  // opening the screen.
  await pass(299);
  expect(cloud.sent).toHaveLength(1);
  await pass(1);
  expect(lastCommand()).toEqual({ id: 12, key: 'status', value: 1 });
  expect(told()).toBe('开锁成功');
  await drag(slider, -travel);
  await pass(2499);
  expect(text()).not.toContain('滑动到右边开锁');
  await pass(1);
  expect(text()).toContain('滑动到右边开锁');
  // Still two requests, so neither sliding back nor the return to the locked look has sent
  // anything.
  expect(cloud.sent).toHaveLength(2);
  vi.useRealTimers();
});

test('leaving the screen right after sliding does not open the lock', async () => {
  vi.useFakeTimers();
  let leave = () => {};
  await open(
    function Lock() {
      const { replace } = useNavigation();
      leave = () => replace('Screen' as 'Home');
      return <ZigbeeDoorLock />;
    },
    { deviceData: { deviceId: 12 } },
  );
  await drag(screen.getByRole('slider'), travel);
  act(leave);
  // 5000 ms is well past the 300 ms after which a slide sends its command, so a timer that
  // outlived the screen would be noticed here.
  await act(() => vi.advanceTimersByTimeAsync(5000));
  expect(cloud.sent.map(({ key }) => key)).not.toContain('controlCommon');
  vi.useRealTimers();
});
