import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, tap, told } from '../../../components/testScreen';
import { ActionSheet } from '../../../utils/overlays';
import AddMultiFunctionDevice from './AddMultiFunctionDevice';
import MultiFunctionRelay from './MultiFunctionRelay';

const navigation = { navigate: vi.fn(), pop: vi.fn(), closeAbove: vi.fn() };
vi.mock('../../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => navigation,
}));
vi.mock('../../../network/callCloud', () => ({ callCloud: vi.fn() }));
beforeEach(() => {
  playCloud();
  vi.clearAllMocks();
});

const getwayData = { id: 7, name: '继电器' };
const bodies = (key: string) => cloud.sent.filter((each) => each.key === key).map(({ body }) => body);

test('devices are added to the free places of a kind, from its own tab without asking which', async () => {
  cloud.answers.multiFunctionTypes = [
    { type: '3', value: '灯', max: '4', count: '4' },
    { type: 9, value: '窗', max: '4', count: 1 },
  ];
  const sheet = vi.spyOn(ActionSheet, 'open').mockResolvedValue(0);
  await open(MultiFunctionRelay, { getwayData });
  await tap('去添加');
  expect(sheet).toHaveBeenCalledWith({ title: '选择设备类型', items: [{ text: '灯' }, { text: '窗' }] });
  expect(told()).toBe('该设备已达最大值。');
  expect(navigation.navigate).not.toHaveBeenCalled();

  await tap('窗');
  expect(bodies('multiFunctionDevice').at(-1)).toEqual({ deviceId: 7, type: 9 });
  await tap('去添加');
  expect(sheet).toHaveBeenCalledOnce();
  expect(navigation.navigate).toHaveBeenCalledWith(
    'AddMultiFunctionDevice',
    expect.objectContaining({ title: '窗', type: 9, maxCount: 3 }),
  );
});

test('adding a device before the kinds have loaded asks for them, then offers them or tells that there are none', async () => {
  const sheet = vi.spyOn(ActionSheet, 'open').mockResolvedValue(undefined);
  cloud.answers.multiFunctionTypes = '服务器忙';
  await open(MultiFunctionRelay, { getwayData });
  await press('添加设备');
  expect(sheet).not.toHaveBeenCalled();
  cloud.answers.multiFunctionTypes = [{ type: 9, value: '窗', max: 4 }];
  await press('添加设备');
  expect(sheet).toHaveBeenCalledWith({ title: '选择设备类型', items: [{ text: '窗' }] });
  cloud.answers.multiFunctionTypes = [];
  await open(MultiFunctionRelay, { getwayData });
  await tap('去添加');
  expect(told()).toBe('暂无可添加设备');
});

test('the app itself refuses to switch a locked socket, and leaves a locked dimmer to the cloud', async () => {
  cloud.answers.multiFunctionDevice = [
    { id: 1, name: '插座', type: 1, value: '0', islock: '1' },
    { id: 2, name: '吊灯', type: '2', value: 40, islock: 1 },
    { id: 3, name: '仪表', type: 5, statusText: '正常' },
  ];
  const text = await open(MultiFunctionRelay, { getwayData });
  expect(text()).toContain('正常');
  await press('插座开启');
  expect(told()).toBe('当前设备被锁定');
  await act(async () => screen.getByRole('switch', { name: '吊灯' }).click());
  expect(bodies('deviceUpdate')).toEqual([{ id: 2, status: 0 }]);
});

test('chosen devices and remarks outlast a search, and there are never more than free places', async () => {
  const found = [1, 2, 3].map((id) => ({ id, name: `灯${id}` }));
  cloud.answers.multiFunctionList = found;
  const callBack = vi.fn();
  const text = await open(AddMultiFunctionDevice, { type: 3, getwayData, maxCount: 2, callBack });
  await tap('保存');
  expect(told()).toBe('请至少添加一个设备。');

  const note = async (name: string, words: string) => {
    await press(`${name}备注`);
    const field = screen.getByLabelText(`${name} 添加备注:`, { selector: 'input' });
    fireEvent.change(field, { target: { value: words } });
    await act(async () => void fireEvent.keyDown(field, { key: 'Enter' }));
  };
  await note('灯3', '东边');
  await note('灯1', '西边');
  for (const name of ['灯3', '灯2', '灯1']) await tap(name);
  expect(told()).toBe('添加设备已达最大值。');
  expect(text()).toContain('您还可以添加0路设备');

  cloud.answers.multiFunctionList = [];
  const search = screen.getByPlaceholderText('请输入关键字');
  fireEvent.change(search, { target: { value: '厨房' } });
  await act(async () => void fireEvent.keyDown(search, { key: 'Enter' }));
  expect(lastCommand()).toEqual({ type: 3, remark: '厨房' });
  expect(text()).toContain('暂无可添加设备');

  await tap('保存');
  const list = [{ deviceId: 3, remark: '东边' }, { deviceId: 2 }];
  expect(lastCommand()).toEqual({ gatewayId: 7, list });
  expect(callBack).toHaveBeenCalledOnce();
  expect(navigation.pop).toHaveBeenCalledOnce();
});
