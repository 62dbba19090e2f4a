/*
 * Tests how groups and lamp settings are changed: what is sent, when nothing may be sent, and what
 * happens after a failure. Navigation is replaced by spies and the cloud by set answers, so the
 * checks read the last command or the count of requests. Ids are mixed on purpose between numbers
 * and texts, since the screens must match both.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, tap, told } from '../../components/testScreen';
import { eventBus } from '../../utils/eventBus';
import DaliCCTLightSetting from './DaliCCTLightSetting';
import DaliDeviceGroup from './DaliDeviceGroup';
import DaliGroupAddDevice from './DaliGroupAddDevice';
import DaliGroupSetting from './DaliGroupSetting';

const push = vi.fn();
const pop = vi.fn();
/**
 * Follows from `pop`: the screen counts as open until the first call, and clearing the mocks
 * before each test opens it again.
 */
const isOpen = () => !pop.mock.calls.length;
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => ({ push, pop, isOpen }),
}));
vi.mock('../../network/callCloud');
beforeEach(() => {
  playCloud();
  vi.clearAllMocks();
});

/**
 * Also stands in for a group, which needs the same fields here.
 */
const lamp = (deviceId: number | string, name: string) => ({ deviceId, name, attributeTypeName: 'light' });

// The lamp starts in 5 and 2. Adding 9 and leaving 5 gives 2 and 9, and the failed save must not
// move the starting point: the second try still sends 5 and 2 as the original. After it succeeds,
// 2 and 9 are the original for the next change.
test('each change of the groups of a lamp starts from the groups saved last', async () => {
  cloud.answers.getDaliDeviceExistGroup = ['5', 2];
  await open(DaliDeviceGroup, { deviceId: 7 });
  await press('分组9');
  await press('分组5');
  cloud.answers.setDeliGroup = '设备忙';
  await tap('更新分组');
  delete cloud.answers.setDeliGroup;
  await tap('更新分组');
  expect(lastCommand()).toEqual({ deviceId: 7, groupIndexList: [2, 9], originalIndexList: ['5', 2] });
  await press('分组2');
  await press('分组9');
  await tap('更新分组');
  expect(lastCommand()).toEqual({ deviceId: 7, groupIndexList: [], originalIndexList: [2, 9] });
});

test('groups that never loaded are not changed', async () => {
  cloud.answers.getDaliDeviceExistGroup = '网络错误';
  await open(DaliDeviceGroup, { deviceId: 7 });
  expect(screen.queryByText('更新分组')).toBeNull();

  cloud.answers.daliGroupDetail = '网络错误';
  await open(DaliGroupSetting, { groupData: lamp(3, '灯组'), title: '灯组' });
  await tap('添加设备');
  // Opening the choice without the current lamps would let a save remove them.
  expect(push).not.toHaveBeenCalled();
});

// Lamps 2 and 3 start chosen, and 'gone' is dropped because it is not in the list. Deselecting
// both is refused; choosing 3 and then 1 sends 1 before 3, as the list has them.
test('a group is saved whole, in the order of the list, and never empty', async () => {
  cloud.answers.daliDeviceList = { deviceList: [lamp(1, '筒灯'), lamp('2', '射灯'), lamp(3, '灯带')] };
  const callBack = vi.fn();
  await open(DaliGroupAddDevice, {
    getwayData: { id: 9, name: '' },
    groupData: { deviceId: 4 },
    deviceIds: ['3', 2, 'gone'],
    callBack,
  });
  await press('选择射灯');
  await press('选择灯带');
  await tap('确定');
  expect(told()).toBe('至少选择一个设备');
  await press('选择灯带');
  await press('选择筒灯');
  const asked = cloud.sent.length;
  // The second tap must send nothing, so the count grows by one only.
  await tap('确定');
  await tap('确定');
  expect(cloud.sent).toHaveLength(asked + 1);
  expect(lastCommand()).toEqual({
    groupId: 4,
    devices: [1, 3].map((deviceId) => ({ deviceId, attributeTypeName: 'light' })),
  });
  expect(callBack).toHaveBeenCalledOnce();
  expect(pop).toHaveBeenCalledOnce();
});

test('a chosen address is sent by its buttons alone, and a level only within its limits', async () => {
  cloud.answers.getDaliDeviceConfig = { powerOn: 0, address: '1' };
  cloud.answers.daliLoadByType = [1, 2].map((value) => ({ name: `短地址 ${value}`, value }));
  const text = await open(DaliCCTLightSetting, { deviceId: 7, title: '筒灯' });
  expect(text()).toContain('设备地址短地址1上电亮度0最大亮度时间等级分组查询');
  const asked = cloud.sent.length;
  await tap('设备地址');
  await tap('短地址 2');
  await tap('确定');
  expect(text()).toContain('设备地址短地址2');
  // Choosing an address changes the row alone; the check for conflicts below is what sends the 2.
  expect(cloud.sent).toHaveLength(asked);
  cloud.answers.detectingDaliAddressConflict = '地址冲突';
  await tap('查重地址');
  expect(cloud.sent.at(-1)).toEqual({
    key: 'detectingDaliAddressConflict',
    body: { deviceId: 7, address: 2 },
  });

  await tap('最大亮度');
  // The refused entries leave the dialog open for the next one. The last, 0, is the lower limit
  // and must pass, though it is falsy.
  for (const [typed, answer] of [
    ['x', '请输入正确的数字'],
    ['101', '请输入0-100区间数值'],
    ['-5', '请输入0-100区间数值'],
    ['0', ''],
  ]) {
    const field = screen.getByPlaceholderText('请输入0-100区间');
    await act(async () => void fireEvent.change(field, { target: { value: typed } }));
    await tap('确定');
    expect(told() ?? '').toBe(answer);
  }
  expect(lastCommand()).toEqual({ type: 2, configValue: 0, deviceId: 7 });
  expect(text()).toContain('最大亮度0');
});

test('deleting a group does not make its closing screen ask for the group again', async () => {
  cloud.answers.daliGroupDetail = { devices: [lamp(1, '筒灯')] };
  // Acts as the opener does, emitting the event that would make the list reload if the screen
  // still counted as open.
  const callBack = () => eventBus.emit('DeviceStatusChangeNotification');
  await open(DaliGroupSetting, { groupData: lamp(3, '灯组'), title: '灯组', callBack });
  await tap('删除该分组');
  await tap('删除');
  expect(cloud.sent.at(-1)!.key).toBe('daliGroupDel');
});
