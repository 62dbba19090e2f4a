/*
 * Follows a serial number from the camera or the keyboard through the real `useSerialCheck` to the
 * next screen. `hold` feeds the camera and `answer` queues the cloud's replies in the order of the
 * requests, so a chain of two checks needs two replies. Timers are fake, because the scanner
 * pauses between readings.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { open, playCloud, tap, told } from '../../components/testScreen';
import type { QrCameraProps } from '../../native/pictures/qrCamera';
import { callCloud, type CloudAnswer } from '../../network/callCloud';
import { eventBus } from '../../utils/eventBus';
import { dismissOverlays, OVERLAY_EXIT } from '../../utils/overlays';
import AddDevice from './AddDevice';
import AddDeviceQRCode from './AddDeviceQRCode';

const camera = vi.hoisted(() => ({ see: (_text: string | undefined) => {} }));
vi.mock('../../native/pictures/qrCamera', () => ({
  QrCamera({ onRead }: QrCameraProps) {
    // Taken anew at each render. The 20 calls of `hold` run with no render between them, so the
    // screen can't rely on new state to ignore the repeats.
    camera.see = onRead;
    return null;
  },
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
/**
 * `isOpen` has to be true, or the check of a music box would end without opening its screen.
 */
const navigation = vi.hoisted(() => ({ pop: vi.fn(), push: vi.fn(), replace: vi.fn(), isOpen: () => true }));
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => navigation,
}));

const asked = () => vi.mocked(callCloud).mock.calls.map(([key, body]) => [key, body]);
const answer = (...answers: Partial<CloudAnswer<unknown>>[]) =>
  answers.forEach((each) =>
    vi.mocked(callCloud).mockResolvedValueOnce({ ok: false, msg: '', ...each } as never),
  );
/** Holds a code in view for 20 pictures of the camera. */
const hold = (text: string | undefined) =>
  act(async () => Array.from({ length: 20 }).forEach(() => camera.see(text)));
const refused = { code: 1, msg: '未找到该序列号' };

beforeEach(() => {
  vi.useFakeTimers();
  playCloud();
  vi.clearAllMocks();
  localStorage.setItem('kAppQRCodePermission', '1');
});

// Overlays outlive their screen.
afterEach(() => {
  // The fake clock must run past the exit time before real timers return, as timers set on it
  // wouldn't fire afterwards.
  dismissOverlays();
  vi.advanceTimersByTime(OVERLAY_EXIT);
  vi.useRealTimers();
});

/**
 * Both texts contain "ys", as the camera's code ' ys7C1 ' below does, and still have to open their
 * own screens.
 */
const invitation = '{"type":"ScanCodeJoinHouse","by":"ys"}';
const service = '{"type":"afterSaleScanCodeDebug","orderCode":"ys7"}';

test.each([
  [invitation, 'JoinHouse', { qrCode: invitation }],
  [service, 'IssueDetail', { orderCode: 'ys7', isAfterSale: true }],
])('the code %s opens its screen once', async (text, ...target) => {
  vi.mocked(callCloud).mockResolvedValue({ ok: true, result: undefined });
  await open(AddDeviceQRCode, {});
  await hold(text);
  expect(navigation.replace.mock.calls).toEqual([target]);
});

test.each<[string, string | undefined, Partial<CloudAnswer<unknown>>[], string]>([
  ['a refused number', 'A1', [refused], refused.msg],
  ['another reason for code 1000', 'A1', [{ code: 1000, msg: '已停用', result: { code: '3' } }], '已停用'],
  ['a refused music box', 'A1', [{ code: '1001' }, { ok: true, msg: '未就绪' }], '未就绪'],
  ['a refused service', '{"afterSaleScanCodeDebug":1}', [refused], refused.msg],
  ['a broken service code', '{afterSaleScanCodeDebug', [], '二维码解析错误，请确认后重试'],
  ['a code without a text', undefined, [], '扫描失败，请将手机对准二维码重新尝试'],
])('after %s the next code is read', async (_, text, answers, message) => {
  answer(...answers);
  await open(AddDeviceQRCode, {});
  await hold(text);
  // One reading makes as many requests as there are replies: two for the music box, as 1001 leads
  // to a second check, and none for an unreadable code.
  expect(asked()).toHaveLength(answers.length);
  expect(screen.getByText(message)).toBeTruthy();
  await tap('确定');

  // Code 1000 with an inner 2 asks for the Wi-Fi guide. The inner code is stripped, so only
  // `typeCode` and `remark` are passed on.
  answer({ code: 1000, result: { code: 2, typeCode: '110', remark: '长按' } });
  await hold('SNO_B2');
  expect(asked().at(-1)).toEqual(['checkSeriaNo', { seriaNo: 'SNO_B2' }]);
  expect(navigation.replace.mock.calls).toEqual([['WiFiGuide', { typeCode: '110', remark: '长按' }]]);
});

test('the code of a camera waits for the agreement, each time', async () => {
  await open(AddDeviceQRCode, { roomId: 7 });
  await hold(' ys7C1 ');
  await act(async () => screen.getByLabelText('关闭').click());
  // Within the pause the same code isn't read again.
  await hold(' ys7C1 ');
  expect(screen.queryByText('协议政策')).toBeNull();
  vi.advanceTimersByTime(1500);
  await hold(' ys7C1 ');
  expect(asked()).toEqual([]);
  answer(refused);
  await tap('确定');
  // One request, made only after consent, with the text's spaces kept.
  expect(asked()).toEqual([['checkSeriaNo', { seriaNo: ' ys7C1 ', roomId: 7 }]]);
});

test('an added device closes the scanner and tells its opener before all other lists', async () => {
  const order: string[] = [];
  const note = (name: string) => () => void order.push(name);
  navigation.pop.mockImplementationOnce(note('closed'));
  const ends = [
    eventBus.on('DeviceStatusChangeNotification', note('devices')),
    eventBus.on('HouseInfoChangeNotification', note('house')),
  ];
  // The empty result is no message, so `msg` is shown instead.
  answer({ ok: true, result: '', msg: '绑定成功' });
  await open(AddDeviceQRCode, { callBack: note('caller') });
  await hold('A1');
  ends.forEach((end) => end());
  // The scanner is closed first, then its opener is called, and only then are the two events sent
  // out.
  expect(order).toEqual(['closed', 'caller', 'house', 'devices']);
  expect(screen.getByText('绑定成功')).toBeTruthy();
  await tap('知道啦');
});

// The pairs fit one rule: each "sno" goes, in upper or lower case, then the first underscore, and
// "SNO_" is put in front. 'A1_B2_C3' thus keeps its second underscore.
test.each([
  ['SNO_A1B2', 'SNO_A1B2'],
  ['sno_a1b2', 'SNO_a1b2'],
  ['Sno-77', 'SNO_-77'],
  ['A1_B2_C3', 'SNO_A1B2_C3'],
  ['SNOsno_9', 'SNO_9'],
  ['SNO', 'SNO_'],
])('typed as %s, a number is sent as %s', async (typed, seriaNo) => {
  // A scanner would open a guide here.
  answer({ code: 1000, msg: '请扫码', result: { code: '2' } });
  await open(AddDevice, {});
  fireEvent.change(screen.getByLabelText('网关/序列号'), { target: { value: typed } });
  await tap('确定');
  expect(asked()).toEqual([['checkSeriaNo', { seriaNo }]]);
  expect(told()).toBe('请扫码');
  // The same reply opens the guide from the scanner, but here its message alone is shown.
  expect(navigation.replace).not.toHaveBeenCalled();
});

test('a music box goes on to its own screen', async () => {
  answer({ code: 1001 }, { ok: true, result: { next: '1', deviceId: 5, serialNumber: 'SNO_M' } });
  const [callBack, listReload] = [vi.fn(), vi.fn()];
  const end = eventBus.on('DeviceStatusChangeNotification', listReload);
  await open(AddDevice, { roomId: 7, callBack });
  await tap('确定');
  expect(told()).toBe('请输入网关或序列号');
  fireEvent.change(screen.getByLabelText('网关/序列号'), { target: { value: 'M' } });
  await tap('确定');
  // The tap on the empty field used up neither reply. The second check gets no `roomId`.
  expect(asked().at(-1)).toEqual(['vxSeriaNoCheck', { seriaNo: 'SNO_M' }]);
  expect(navigation.replace).toHaveBeenCalledWith('VXMusicBindSuccess', {
    deviceId: 5,
    serialNumber: 'SNO_M',
  });
  // On this path the lists are told to reload, but the opener isn't called and the screen is
  // replaced, not popped.
  expect(callBack).not.toHaveBeenCalled();
  expect(listReload).toHaveBeenCalledTimes(1);
  end();
});
