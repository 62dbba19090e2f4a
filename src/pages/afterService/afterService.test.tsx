/*
 * Drives the after-sales screens as a person would, by taps and typing, and compares what the page
 * tells with the commands that reached the played cloud. Navigation, network, photo choice, dialer
 * and clipboard are mocks. A test steers a flow by setting `cloud.answers` under the name of a
 * command, and reads the traffic from `cloud.sent`. Overlays and recorded calls are shared between
 * tests, so they are cleared before each one.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { choosePictures } from '../../components/ask/choosePicture';
import { cloud, lastCommand, open, playCloud, press, tap, told } from '../../components/testScreen';
import { copyText } from '../../native/clipboard';
import { dial } from '../../native/dial';
import { callCloud, upload } from '../../network/callCloud';
import { updateUserInfo } from '../../store/updateUserInfo';
import { CustomPicker, dismissOverlays, overlayStack, Toast, type WheelEntry } from '../../utils/overlays';
import AfterSaleHome from './AfterSaleHome';
import AfterSaleWorkOrder from './AfterSaleWorkOrder';
import AfterService from './AfterService';
import ApplyforDebug from './ApplyforDebug';
import CompleteAfterSale from './CompleteAfterSale';
import CreatFeedBack from './CreatFeedBack';
import FeedBackHome from './FeedBackHome';
import HandleIssues from './HandleIssues';
import IssueDetail from './IssueDetail';
import MessageAfterSale from './MessageAfterSale';
import RequestForDebug from './RequestForDebug';
import UserFeedBack from './UserFeedBack';

const navigation = {
  pop: vi.fn(),
  push: vi.fn(),
  replace: vi.fn(),
  closeAbove: vi.fn(),
  isOpen: vi.fn(() => true),
};
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  // Reads `navigation` only when a screen calls the hook. Vitest lifts the mock above the imports,
  // so the factory can run before that constant has a value.
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud', () => ({ askAhead: vi.fn(), callCloud: vi.fn(), upload: vi.fn() }));
vi.mock('../../components/ask/choosePicture', () => ({ choosePictures: vi.fn() }));
vi.mock('../../native/dial', () => ({ dial: vi.fn() }));
vi.mock('../../native/clipboard', () => ({ copyText: vi.fn() }));

beforeEach(async () => {
  dismissOverlays();
  Toast.close();
  // Closing takes a while. A sheet left over from the previous test would still be found by its
  // text, so the stack has to be empty first.
  await vi.waitFor(() => expect(overlayStack.get()).toEqual([]));
  vi.clearAllMocks();
  playCloud();
});

// In the second row the dialer resolves to false, and the page answers with the number to dial by
// hand.
test.each([
  ['', true, '暂未获取到客服电话，请稍后再试'],
  ['400-1', false, '您的设备不支持该功能，请手动拨打 400-1'],
])('the hotline "%s", on a phone that dials: %s', async (servicePhone, canDial, message) => {
  vi.mocked(dial).mockResolvedValue(canDial);
  await open(AfterService, { userData: { servicePhone } });
  await tap('400热线');
  expect(screen.getByText(message)).toBeTruthy();
});

test('an error of the dialer is shown', async () => {
  // A rejection takes another path than a result of false: its own message is told after a prefix.
  vi.mocked(dial).mockRejectedValue(new Error('忙'));
  await open(AfterService, { userData: { servicePhone: '400-1' } });
  await tap('400热线');
  expect(told()).toBe('出错了：忙');
});

const device = { deviceId: 12, deviceName: '吊灯' };
const cb = vi.fn();

/** Opens the form and fills in the given values. */
async function fill(type?: string, hasDevice?: boolean, words?: string) {
  // The house must be in the store before the form opens. It comes out as `houseId: 3` in the
  // command.
  await updateUserInfo({ houseId: 3 });
  await open(UserFeedBack, { cb });
  // The device comes before the type, because its row is gone once 其他问题 is chosen.
  if (hasDevice) {
    await tap('相关设备');
    // `push` is a mock, so no other screen opens and its callback is called by hand. The form
    // ignores the second argument.
    await act(async () => navigation.push.mock.lastCall![1].callBack(device, 1));
  }
  if (type) {
    await tap('问题类型');
    await tap(type);
  }
  if (words) fireEvent.change(screen.getByLabelText('问题描述'), { target: { value: words } });
}

// Each row leaves out one field, and the message names that field.
test.each([
  [undefined, true, '闪', '请选择问题类型'],
  ['设备问题', false, '闪', '请选择相关设备'],
  ['设备问题', true, '', '请输入问题描述'],
])(
  'an order is not sent with type %s, a device: %s, and the words "%s"',
  async (type, has, words, problem) => {
    await fill(type, has, words);
    await tap('提交');
    expect(told()).toBe(problem);
    expect(cloud.sent).toEqual([]);
  },
);

// The last row has a device chosen and still expects no items, since that type hides the device.
test.each([
  ['App问题', false, '1', []],
  ['设备问题', true, '2', [{ businessId: 12, businessType: 1, remark: '' }]],
  ['其他问题', true, '100', []],
])('an order about "%s", after a device was chosen: %s', async (name, hasDevice, type, items) => {
  // The spaces around the word must arrive in the command unchanged.
  await fill(name, hasDevice, ' 闪 ');
  // A plain text as the answer makes the command fail with that message.
  cloud.answers.applyFeedback = '忙';
  await tap('提交');
  expect(cb).not.toHaveBeenCalled();
  delete cloud.answers.applyFeedback;
  // Both clicks fall into one `act`, so the second comes before the form has rendered again. With
  // the refused attempt that makes two commands in all, and the later tap adds none.
  await act(async () => [1, 2].forEach(() => screen.getByText('提交').click()));
  await tap('提交');
  expect(cloud.sent).toHaveLength(2);
  expect(lastCommand()).toEqual({
    platform: 1,
    type,
    feedDesc: ' 闪 ',
    attachments: null,
    houseId: 3,
    items,
  });
  expect([cb, navigation.pop].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  expect(told()).toBe('提交成功');
});

test('an order is sent with all of its photos or not at all, and one can be taken out again', async () => {
  const photos = ['a', 'b', 'c'].map((path) => ({ path, type: 'image/jpeg' }));
  vi.mocked(choosePictures).mockResolvedValue(photos);
  await fill('其他问题', false, '闪');
  // Two quick clicks may open the photo choice only once.
  await act(async () => [1, 2].forEach(() => screen.getByText('上传图片').click()));
  expect(choosePictures).toHaveBeenCalledOnce();
  // Three photos fill the form, so the button goes away until one is deleted.
  expect(screen.queryByText('上传图片')).toBeNull();
  await press('图片2');
  expect(screen.getByText('确定要删除第2张图片？')).toBeTruthy();
  await tap('删除');
  expect(screen.getByText('上传图片')).toBeTruthy();

  const [a, c] = [{ url: '/a' }, { url: '/c' }];
  // Three ways for an upload to fail: it is refused, it succeeds without a result, or one of the
  // two photos comes back without a `url`. No order may be sent after any of them.
  const answers = [{ ok: false, msg: '满' }, ...[undefined, [a, {}]].map((result) => ({ ok: true, result }))];
  for (const answer of answers) {
    vi.mocked(upload).mockResolvedValueOnce(answer as never);
    await tap('提交');
    expect(told()).toBe('图片上传失败');
  }
  expect(cloud.sent).toEqual([]);
  vi.mocked(upload).mockResolvedValueOnce({ ok: true, result: [a, c] });
  await tap('提交');
  // The second of three photos was deleted, so the first and third are uploaded, in their old
  // order.
  expect(vi.mocked(upload).mock.lastCall?.[2]).toEqual([photos[0], photos[2]]);
  expect(lastCommand()).toMatchObject({
    feedDesc: '闪',
    attachments: [a, c].map((one) => ({ type: 1, ...one })),
  });
});

test('an order whose photos are still sent when the form is left is filed without covering the next screen', async () => {
  vi.mocked(choosePictures).mockResolvedValue([{ path: 'a', type: 'image/jpeg' }]);
  await fill('其他问题', false, '闪');
  await tap('上传图片');
  vi.mocked(upload).mockResolvedValueOnce({ ok: true, result: [{ url: '/a' }] });
  // Makes the form count as left once the photos are up. The order is still filed, but without a
  // spinner.
  navigation.isOpen.mockReturnValueOnce(false);
  await tap('提交');
  expect(vi.mocked(callCloud).mock.lastCall?.[2]).toMatchObject({ spinner: false });
  expect(told()).toBe('提交成功');
});

test('a new order is given to a colleague, once, and can be asked for again when it did not load', async () => {
  cloud.answers.feedbackDetail = '忙';
  const text = await open(IssueDetail, { orderCode: 'FB1', tobeHandle: true, cb });
  // The order number comes from the route parameter, so it shows even though the details failed to
  // load.
  expect(text()).toContain('工单号FB1忙');
  cloud.answers.feedbackDetail = { status: 0, apply: { applyUserPhone: '13800138000' } };
  await tap('忙');
  expect(text()).toContain('13800138000');

  // Not a list, though it has a length. The sheet must treat it as empty.
  cloud.answers.afterStaffList = { length: 2 };
  await tap('委派售后');
  expect(screen.getByText('暂无数据')).toBeTruthy();
  await act(async () => dismissOverlays());
  const staff = { id: 1, accountId: 7, userName: '郑工', phone: '13700138000' };
  // The same number in two notations: the plain one is masked in the middle, the one with +86 is
  // shown whole.
  cloud.answers.afterStaffList = [staff, { id: 2, accountId: 8, userName: '黄', phone: '+8613700138000' }];
  await tap('委派售后');
  expect(screen.getByText('137****8000')).toBeTruthy();
  expect(screen.getByText('+8613700138000')).toBeTruthy();
  // Nobody is chosen yet, so the sheet only tells its title and stays open.
  await tap('确定');
  expect(told()).toBe('请选择委派人员');
  await tap('郑工');
  vi.mocked(callCloud).mockClear();
  const answer = vi.mocked(callCloud).getMockImplementation()!;
  // From here on the order never finishes loading. The button must therefore vanish because of the
  // assignment itself and not because of a fresh answer. Other commands still reach the played
  // cloud.
  vi.mocked(callCloud).mockImplementation((key, ...rest) =>
    key === 'feedbackDetail' ? new Promise(() => {}) : answer(key, ...rest),
  );
  await tap('确定');
  // The command carries the `accountId` of the person, 7, and not the `id`, 1.
  expect(lastCommand()).toEqual({ orderCode: 'FB1', appointAccountId: 7 });
  expect(told()).toBe('委派成功');
  expect(cb).toHaveBeenCalledOnce();
  expect(screen.queryByText('委派售后')).toBeNull();
});

test('the number of a visit is copied with a tap, and begins the visit as it was typed', async () => {
  const service = { serviceCode: '2417', showServiceCode: true };
  cloud.answers.feedbackDetail = { status: 1, service, apply: { feedDesc: '闪' } };
  await open(IssueDetail, { orderCode: 'FB1', isAfterSale: true, cb });
  await press('复制服务号2417');
  expect(copyText).toHaveBeenCalledWith('2417', '服务号已复制');

  await tap('立即调试');
  fireEvent.change(screen.getByPlaceholderText('请输入服务号'), { target: { value: ' 24 ' } });
  // Set before the confirmation, because the page loads the order again right after it. State 2
  // then turns the button into 结束调试.
  cloud.answers.feedbackDetail = { status: 2, service };
  await tap('确定');
  // The last command is that reload, so the start of the visit is the one before it.
  expect(cloud.sent.at(-2)).toEqual({
    key: 'abutmentService',
    body: { orderCode: 'FB1', serviceCode: ' 24 ' },
  });
  expect(cb).toHaveBeenCalledOnce();
  expect(screen.getByText('结束调试')).toBeTruthy();
  // The later answer left the description out.
  expect(screen.getByText('闪')).toBeTruthy();
});

test('the picture that lets the staff in can be asked for again when it did not come', async () => {
  const pictures: HTMLImageElement[] = [];
  // A `function`, because it is called with `new`, which an arrow function does not allow. Each
  // picture is kept so that the test can fail it by hand.
  vi.stubGlobal('Image', function (this: HTMLImageElement) {
    pictures.push(this);
  });
  const qrUrl = 'https://cloud/code.png';
  cloud.answers.feedbackDetail = { status: 1, service: { qrUrl, showServiceCode: true } };
  await open(IssueDetail, { orderCode: 'FB1' });
  const picture = () => screen.queryByLabelText('服务二维码');
  await act(async () => pictures.at(-1)!.onerror!('not found'));
  expect(picture()).toBeNull();
  await tap('网络错误,刷新重试');
  // The retry asks for the whole order again, not just for the picture.
  expect(cloud.sent).toHaveLength(2);
  expect(picture()).not.toBeNull();
  vi.unstubAllGlobals();
});

/** Chooses these values in the next pickers, one after the other. */
const turnTo = (...choices: (string | number)[][]) => {
  // Opening the picker resolves at once with the queued values, without any wheel on the screen.
  // The reset drops what an earlier call had queued or recorded.
  const open = vi.spyOn(CustomPicker, 'open').mockReset();
  for (const values of choices) open.mockResolvedValueOnce({ values });
  return open;
};
/**
 * Looks for the accessibility label first and falls back to the placeholder, since some fields
 * have only that.
 */
const write = (words: string, label: string) =>
  fireEvent.change(screen.queryByLabelText(label) ?? screen.getByPlaceholderText(label), {
    target: { value: words },
  });
const order = { orderCode: 'FB1', cb };

// Only the first form offers a choice of results: 不予处理 is sent as `handleResult: 2`. The second
// needs no choice, so its last step does nothing.
test.each([
  [HandleIssues, '处理说明', 'handleFeedback', { handleResult: 2, handleDesc: '好' }, () => tap('不予处理')],
  [CompleteAfterSale, '情况说明', 'debugClose', { serviceDesc: '好' }, async () => {}],
])('%o says what was done about an order', async (Form, label, key, body, choose) => {
  await open(Form, order);
  await choose();
  await tap('提交');
  expect(told()).toBe('请输入处理说明');
  write('好', label);
  await tap('提交');
  // Compares the whole traffic, which also proves that the attempt without words sent nothing.
  expect(cloud.sent).toEqual([{ key, body: { orderCode: 'FB1', attachments: null, ...body } }]);
  expect(cb).toHaveBeenCalledOnce();
});

test('an engineer is sent on one of the next five days, to the address of the house or another one', async () => {
  // Two days before the new year, so that the five days cross it. Without fake timers this changes
  // only the date, and promises and timeouts run on as usual.
  vi.setSystemTime('2026-12-30T20:00+08:00');
  cloud.answers.afterStaffList = [{ id: 1, accountId: 7, userName: '郑工' }];
  const customer = { applyUserName: '林岫', houseName: '云栖花园', addressText: '湖边1号' };
  await open(RequestForDebug, { ...order, ...customer });
  // Submits and expects the first thing that is missing. The calls below follow the order of the
  // checks: person, time, address, words.
  const missing = async (text: string) => {
    await tap('提交');
    expect(told()).toBe(text);
  };
  await missing('请选择调试人员');
  await tap('调试人员');
  await tap('郑工');
  await tap('确定');
  await missing('请选择上门时间');
  // The two values are joined with a space in `serviceDate`.
  const wheels = turnTo(['1月4日', '9:00~12:00']);
  await tap('上门时间');
  const [days] = wheels.mock.lastCall![0].columns as WheelEntry[][];
  expect(days.map(({ text }) => text)).toEqual(['12月31日', '1月1日', '1月2日', '1月3日', '1月4日']);
  // The address was filled in from the order, so it has to be emptied to count as missing.
  write('', '请输入详细地址');
  await missing('请输入服务地址');
  write('湖边2号', '请输入详细地址');
  await missing('请输入问题描述');
  write('带梯子', '备注');
  await tap('提交');
  expect(lastCommand()).toEqual({
    orderCode: 'FB1',
    serviceAccountId: 7,
    serviceDate: '1月4日 9:00~12:00',
    serviceAddress: '湖边2号',
    serviceDesc: '带梯子',
    attachments: null,
  });
});

test('an order for a customer is about a house of the phone number that is sent', async () => {
  await open(CreatFeedBack, { cb });
  await tap('房屋');
  expect(told()).toBe('请先输入联系方式');
  write('林岫', '请输入客户姓名');
  write('13800138000', '请输入联系方式');
  // The played cloud has no houses for this number yet.
  await tap('房屋');
  expect(told()).toBe('该账号暂未拥有房屋');
  // Two houses with the same name.
  cloud.answers.houseByPhone = [3, 4].map((id) => ({ id, name: '老家' }));
  // The picker answers with the `id`, the only thing that tells the two houses apart.
  turnTo([4]);
  await tap('房屋');
  expect(screen.getByText('老家')).toBeTruthy();
  // Another phone number drops the house, which belonged to the former one.
  write('13800138005', '请输入联系方式');
  expect(screen.queryByText('老家')).toBeNull();
  await tap('提交');
  expect(told()).toBe('请选择房屋');

  turnTo([4], [4]);
  await tap('房屋');
  await tap('老家');
  // Four openings with a number, but three requests: none found, two found, number changed. The
  // last opening uses the list already fetched. An empty list is not kept, or the second request
  // would be absent.
  expect(cloud.sent.filter(({ key }) => key === 'houseByPhone')).toHaveLength(3);
  // Sent as `source: 2` below.
  await tap('内部反馈');
  await tap('问题类型');
  await tap('其他问题');
  write('闪', '问题描述');
  await tap('提交');
  expect(lastCommand()).toEqual({
    platform: 2,
    source: 2,
    applyUserName: '林岫',
    applyUserPhone: '13800138005',
    houseId: 4,
    type: '100',
    feedDesc: '闪',
    attachments: null,
  });
});

test('a visit is asked for at the address of the house, and leaves the form behind', async () => {
  cloud.answers.getAddress = {
    city: '浙江省杭州市滨江区',
    address: '湖边1号',
    debugUsers: [{ id: 5, realName: '郑工', mobilePhone: '13700138000' }],
  };
  await open(ApplyforDebug, { userData: { phone: '13800138000' } });
  await tap('提交申请');
  expect(told()).toBe('请选择服务日期');
  // Queued for two pickers in turn: first the date, then the region as codes of province, city and
  // district.
  const wheels = turnTo(['3月5日', '14:00'], ['440000', '440300', '440305']);
  await tap('服务日期');
  await tap('服务地址');
  // The address came as one text, 浙江省杭州市滨江区, and must be turned into codes for the picker to start
  // there.
  expect(wheels.mock.lastCall![0].selected).toEqual(['330000', '330100', '330108']);
  expect(screen.getByText('广东省,深圳市,南山区')).toBeTruthy();
  await tap('提交申请');
  expect(screen.getByText('问题描述为必填项')).toBeTruthy();
  write('窗帘', '请简单叙述遇到的问题(200字以内)');
  write('', '请输入详细地址');
  await tap('提交申请');
  expect(screen.getByText('详细地址为必填项')).toBeTruthy();
  write('科苑路1号', '请输入详细地址');
  await tap('选择调试员');
  await tap('郑工');
  // The first sheet is still closing, and has the same text.
  await act(async () => screen.getAllByText('选择调试员')[0].click());
  // Takes the chosen person back, hence `debugUserId: null` in the request.
  await tap('清除选择');
  await act(async () => [1, 2].forEach(() => screen.getByText('提交申请').click()));
  // Two clicks in one `act` may lead to one request only. The region is shown with commas but sent
  // without them, joined to the street.
  expect(cloud.sent.filter(({ key }) => key === 'debugRequest').map(({ body }) => body)).toEqual([
    {
      phone: '13800138000',
      address: '广东省深圳市南山区科苑路1号',
      time: null,
      timeString: '3月5日 14:00',
      memo: '窗帘',
      debugUserId: null,
    },
  ]);
  expect(navigation.replace).toHaveBeenCalledExactlyOnceWith('ApplyDebugRecord');
});

// The columns are the screen, its first command, a tab to tap, the command after that tap, and the
// extra parameters for opening an order.
test.each([
  [AfterSaleWorkOrder, { type: 1, platform: 1 }, undefined, undefined, {}],
  [FeedBackHome, { type: 2 }, '已反馈', { type: 1 }, { tobeHandle: true }],
  [AfterSaleHome, { status: 2 }, '全部', { status: null }, { isAfterSale: true }],
  [MessageAfterSale, {}, undefined, undefined, {}],
])(
  '%o asks for its orders, and opens them with what can be done there',
  async (List, first, tab, second, opener) => {
    const list = [{ orderCode: 'FB1', houseName: '老家', feedDesc: '闪' }];
    // Both commands get the same answer, so one test serves lists that read either.
    cloud.answers.feedbackRecord = cloud.answers.afterServiceList = { list, pageNum: 1, pages: 1 };
    await open(List, {});
    expect(lastCommand()).toEqual(first);
    // Some lists show the words of the order, others just the house.
    await act(async () => (screen.queryByText('闪') ?? screen.getByText('老家')).click());
    expect(navigation.push).toHaveBeenCalledWith('IssueDetail', {
      orderCode: 'FB1',
      cb: expect.any(Function),
      ...opener,
    });
    if (!tab) return;
    await tap(tab);
    expect(lastCommand()).toEqual(second);
  },
);
