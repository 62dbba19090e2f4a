/*
 * Tests the house list and the form for adding or editing a house, from what the person taps to
 * what the cloud receives. The cloud, the map requests and the navigation are replaced:
 * `cloud.answers` sets what a command gets back, and `cloud.sent` records the commands in order,
 * starting with the one that loads the list when `MyHouse` opens. Overlays and toasts live outside
 * the screens, so they are cleared before each test.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, tap, told } from '../../components/testScreen';
import { NotificationKeys } from '../../config/constants';
import { keyValueStore } from '../../native/keyValueStore';
import { phoneLocation } from '../../native/nearby/phoneLocation';
import { getRequest } from '../../network/http';
import { eventBus } from '../../utils/eventBus';
import { dismissOverlays, overlayStack, Toast } from '../../utils/overlays';
import AddHouse from './AddHouse';
import MyHouse from './MyHouse';

const navigation = { pop: vi.fn(), push: vi.fn() };
// The other exports of the module stay real; only `useNavigation` is replaced, so that `pop` and
// `push` can be watched.
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  // `vi.mock` is moved above the imports, so `navigation` may not be read while the factory runs.
  // Reading it inside the function delays that until a screen renders.
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
vi.mock('../../network/http', () => ({ getRequest: vi.fn() }));

beforeEach(async () => {
  dismissOverlays();
  Toast.close();
  // An overlay may take a moment to leave the stack. Without the wait, one from the previous test
  // could still be there in the next.
  await vi.waitFor(() => expect(overlayStack.get()).toEqual([]));
  vi.clearAllMocks();
  playCloud();
  // `getLocationPermission` asks for consent under this same key, so with the stored value the
  // address tests need not answer that question first.
  await keyValueStore.setItem('kLocationPermission', '1');
});

const type = (label: string, value: string) =>
  act(async () => void fireEvent.change(screen.getByLabelText(label), { target: { value } }));

/**
 * One house for each kind of access: the owner's, and two with different values of `memberType`.
 * The counts mix strings and numbers on purpose of the checks on the card's text.
 */
const houses = [
  {
    id: 1,
    name: '湖边小屋',
    householder: true,
    deviceCount: 8,
    roomCount: '3',
    memberCount: 2,
    remark: '猫',
  },
  { id: 2, name: '爸妈家', memberType: '1', deviceCount: 4, roomCount: 2 },
  { id: 3, name: '朋友家', memberType: 2, deviceCount: 0, roomCount: 1 },
];

test('a house is switched to once, unless it is the current one or the cloud refuses', async () => {
  // The string '1' has to be recognized as the house with the numeric id 1.
  cloud.answers.houseList = { defaultHouse: '1', listhouse: houses };
  const refreshAllInfos = vi.fn();
  const text = await open(MyHouse, { refreshAllInfos });
  expect(text()).toContain('户湖边小屋设备数:8房间数:3成员数:2');
  expect(text()).toContain('管理爸妈家设备数:4房间数:2成朋友家设备数:0');

  await tap('湖边小屋');
  // The single command is the one that loaded the list: tapping the current house sent nothing.
  expect(cloud.sent).toHaveLength(1);
  cloud.answers.chooseHouse = '忙';
  await tap('爸妈家');
  expect(refreshAllInfos).not.toHaveBeenCalled();
  delete cloud.answers.chooseHouse;
  // Both clicks happen within one `act`, before the first command is answered, so the second meets
  // the `isSwitching` guard.
  await act(async () => ['爸妈家', '朋友家'].forEach((name) => screen.getByText(name).click()));
  // The first two entries are the loading of the list and the refused switch. One entry is left,
  // for the house that was clicked first.
  expect(cloud.sent.slice(2)).toEqual([{ key: 'chooseHouse', body: { id: 2 } }]);
  expect(refreshAllInfos).toHaveBeenCalledOnce();
  expect(navigation.pop).toHaveBeenCalledOnce();
  expect(told()).toBe('房屋切换成功');
});

test('after-sales staff switch between the houses that they may service, and do nothing else', async () => {
  cloud.answers.serviceHouse = { defaultHouse: 1, listhouse: houses };
  const text = await open(MyHouse, { isAfterSaleStaff: true });
  expect(text().match(/售后/g)).toHaveLength(3);
  expect(screen.queryByLabelText('添加房屋')).toBeNull();
  // This opens the actions of a row in the removal test below, so finding none here shows that
  // staff have no actions.
  fireEvent.contextMenu(screen.getByText('爸妈家'));
  expect(screen.queryByText('移除权限')).toBeNull();
  await tap('爸妈家');
  expect(lastCommand()).toEqual({ id: 2 });
});

// `closes` is how often the screen closes and the caller is refreshed: once for house 1, which is
// the current one, and not at all for house 2.
test.each([
  { name: '湖边小屋', action: '删除房屋', done: '房屋删除成功', closes: 1 },
  { name: '爸妈家', action: '移除权限', done: '房屋权限已移除', closes: 0 },
])('$action: $name', async ({ name, action, done, closes }) => {
  cloud.answers.houseList = { defaultHouse: 1, listhouse: houses };
  const refreshAllInfos = vi.fn();
  await open(MyHouse, { refreshAllInfos });
  const remove = async (answer: string) => {
    await act(async () => void fireEvent.contextMenu(screen.getByText(name)));
    await tap(action);
    await tap(answer);
  };
  await remove('取消');
  expect(cloud.sent).toHaveLength(1);
  await remove('确定');
  // The list is loaded again after the deletion, in that order.
  expect(cloud.sent.slice(1).map(({ key }) => key)).toEqual(['deleteHouse', 'houseList']);
  expect(told()).toBe(done);
  expect(refreshAllInfos).toHaveBeenCalledTimes(closes);
  expect(navigation.pop).toHaveBeenCalledTimes(closes);
});

const known = { id: 5, name: '湖边小屋', city: '浙江省杭州市西湖区', address: '曙光路1号' };

// Blank text counts as missing, and nine characters are one more than a name may have.
test.each([
  ['房屋名称', '  ', '请输入房屋名称'],
  ['房屋名称', '一二三四五六七八九', '房屋名称最多不超过8个字符'],
  ['详细地址', ' ', '请输入详细地址'],
])('%s "%s" is not saved', async (label, value, problem) => {
  await open(AddHouse, known);
  await type(label, value);
  await tap('保存');
  expect(told()).toBe(problem);
  expect(cloud.sent).toEqual([]);
});

test('a house is saved once, without its unknown fields, and other screens are told after a moment', async () => {
  // Only `setTimeout` is faked, so that the delayed notice can be held back while promises go on
  // as usual.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const heard = vi.fn();
  const end = eventBus.on(NotificationKeys.kHouseInfoNotification, heard);
  await open(AddHouse, known);
  // Eight characters remain without the outer spaces, exactly the limit, so the name is trimmed
  // before it is measured and sent.
  await type('房屋名称', ' 一二三四五六七八 ');
  await tap('保存');
  const { address, city } = known;
  // `known` has no remark or location. `toEqual` treats a missing property and an undefined one
  // alike.
  expect(lastCommand()).toEqual({ id: 5, name: '一二三四五六七八', address, city: [city] });
  expect(told()).toBe('保存成功');
  // After the save the form must stay quiet: another press sends nothing and the region opens no
  // dialog.
  await type('房屋名称', '另一个');
  await tap('保存');
  await tap('所在区域');
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(cloud.sent).toHaveLength(1);
  // The notice is still waiting for its timer here, although the save has already been told to the
  // person.
  expect(heard).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1000);
  expect(heard).toHaveBeenCalledOnce();
  expect(navigation.pop).toHaveBeenCalledOnce();
  // The listener and the fake clock would otherwise outlast this test and disturb the following
  // ones.
  end();
  vi.useRealTimers();
});

/**
 * `address` is an empty list because that is how the map service sends an empty field.
 */
const tip = (name: string, location: unknown = '120.1,30.2') => ({
  name,
  location,
  district: '浙江省杭州市滨江区',
  address: [],
});

test('an address is found by keywords, in the city where the phone is, and the last question counts', async () => {
  // Collects one function per map request, in the order of asking, so the test decides which
  // request is answered first.
  const answers: ((answer: object) => Promise<void>)[] = [];
  vi.mocked(getRequest).mockImplementation(
    () =>
      new Promise((resolve) =>
        answers.push((answer) => act(async () => resolve({ status: '1', ...answer } as object))),
      ),
  );
  await open(AddHouse, { title: '添加房屋' });
  await tap('点击选择房屋所在地址');
  const [address, { location }] = vi.mocked(getRequest).mock.lastCall as [string, { location: string }];
  expect(address).toMatch(/\/v3\/geocode\/regeo$/);
  // Longitude comes first, with six decimals, after the shift from WGS84 to the GCJ02 coordinates
  // of Chinese maps.
  expect(location).toBe('120.211997,30.208311');
  // The empty `city` adds nothing to the region, which becomes 上海市 + 浦东新区. The `citycode` 021 is
  // what the searches below must send.
  const addressComponent = { province: '上海市', city: [], district: '浦东新区', citycode: '021' };
  await answers[0]({ regeocode: { pois: [{ name: '甲', address: [] }], addressComponent } });
  screen.getByText('上海市浦东新区');

  const search = async (words: string) => {
    const field = screen.getByPlaceholderText('请输入地址搜索');
    await act(async () => void fireEvent.change(field, { target: { value: words } }));
    await act(async () => void fireEvent.blur(field));
  };
  await search('A&B座');
  await search('3#楼');
  expect(getRequest).toHaveBeenLastCalledWith(
    expect.stringMatching(/inputtips$/),
    expect.objectContaining({ keywords: '3#楼', city: '021' }),
  );
  // The later question is answered first and the earlier one after it. The late answer must not
  // replace the newer results, or the tap on 春晓3#楼 would find nothing. 无处 has no position and is
  // left out.
  await answers[2]({ tips: [tip('无处', []), tip('春晓3#楼')] });
  await answers[1]({ tips: [tip('听涛A&B座')] });
  expect(screen.queryByText('无处')).toBeNull();
  await tap('春晓3#楼');
  await type('房屋名称', '新家');
  await tap('保存');
  // The tip has no address of its own, so its name is saved as the address, and its district as
  // the city.
  expect(lastCommand()).toEqual({
    name: '新家',
    city: ['浙江省杭州市滨江区'],
    address: '春晓3#楼',
    location: '120.1,30.2',
    remark: '',
  });
});

test('without a position the person is told why, and may still search', async () => {
  await open(AddHouse, {});
  // The permission is granted here but finding the position fails, which leads to the message for
  // a location service that is off.
  vi.spyOn(phoneLocation, 'currentPosition').mockRejectedValueOnce(new Error('off'));
  await tap('点击选择房屋所在地址');
  await screen.findByText('定位失败,请检查手机定位服务是否开启,或直接搜索地址');
  await tap('确定');

  // With 'blocked', pressing 开启 cannot ask the phone again, so a second dialog explains the way
  // through the settings and the permission is requested just once.
  const permission = vi.spyOn(phoneLocation, 'requestPermission').mockResolvedValue('blocked');
  await press('定位');
  await tap('开启');
  await screen.findByText(/不再询问，功能无法使用/);
  expect(permission).toHaveBeenCalledOnce();
  expect(getRequest).not.toHaveBeenCalled();
});
