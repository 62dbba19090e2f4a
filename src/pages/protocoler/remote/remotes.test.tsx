/*
 * Plays whole remote screens against a pretended cloud and checks three things: the text on
 * screen, the message shown, and the requests sent. Each test puts answers into `cloud.answers`,
 * opens a screen, taps through it and reads the sent bodies back with `asked` or `lastCommand`. An
 * answer can be a value, a promise or a function of the request, and a plain string plays a
 * refusal with that message. Answers may be replaced halfway through a test, which is how retries
 * and later loads are played.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, tap, told } from '../../../components/testScreen';
import { vibrateButton } from '../../../native/touch/vibrateButton';
import { eventBus } from '../../../utils/eventBus';
import { CustomPicker } from '../../../utils/overlays';
import NewVirtualRemoteControl from './NewVirtualRemoteControl';
import PlerAirConditionSetting from './PlerAirConditionSetting';
import PlerCurtainSetting from './PlerCurtainSetting';
import ProtocolerPreSetting from './ProtocolerPreSetting';
import ProtocolerSetting from './ProtocolerSetting';
import RemoteControl from './RemoteControl';

/**
 * One object for all tests, so that they can check which screens were opened or closed.
 */
const navigation = {
  push: vi.fn(),
  pop: vi.fn(),
  closeAbove: vi.fn(),
  closeWith: vi.fn(),
  // The screen always counts as open, so work that goes on after an answer is not cut short.
  isOpen: () => true,
};
vi.mock('../../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  // Vitest lifts `vi.mock` above the constants, so `navigation` must be read inside this inner
  // function, which runs only when a screen renders.
  useNavigation: () => navigation,
}));
vi.mock('../../../network/callCloud');
vi.mock('../../../native/touch/vibrateButton');
// The mocks are shared by all tests, so calls recorded by one must not count in the next.
beforeEach(() => {
  vi.clearAllMocks();
  playCloud();
});

/**
 * The async `act` lets the updates that follow from the change settle before the test goes on.
 */
const type = (placeholder: string, text: string) =>
  act(
    async () => void fireEvent.change(screen.getByPlaceholderText(placeholder), { target: { value: text } }),
  );
const sheet = () => vi.waitFor(() => screen.getByText('取消'));
/**
 * The bodies sent under one key, in the order of sending, so `.at(-1)` is the latest.
 */
const asked = (key: string) => cloud.sent.filter((request) => request.key === key).map(({ body }) => body);

test('a template is chosen once among those that fit, and only then has keys', async () => {
  // Ids come as numbers and as strings. '23' is shown as 模板3 and '20' as 自定义模板, while 99 gets no
  // place ahead of them.
  cloud.answers.templateList = [{ id: 99 }, { id: '23' }, { id: '20' }];
  cloud.answers.remoteButtonList = { buttonList: [] };
  const text = await open(ProtocolerSetting, { deviceId: 7, deviceName: '投影仪' });
  expect(text()).toMatch(/^选择设备模板模板3自定义模板/);
  await press('ON');
  expect(told()).toBe('请先选择模板');
  await tap('自定义模板');
  for (const key of ['添加按钮', '删除按钮']) {
    // Forgets the message of the press before, so that the one checked below has to come from this
    // press.
    vi.clearAllMocks();
    await press(key);
    expect(told()).toBe('请先选择模板');
  }
  // A refused binding must leave the choice of templates open; only the accepted one below leads
  // on to the keys.
  cloud.answers.remotePanelBind = '网关离线';
  await tap('选择');
  expect(text()).toContain('选择设备模板');
  cloud.answers.remotePanelBind = undefined;
  await tap('选择');
  // The list gave '20' as a string, but the binding sends the number 20.
  expect(asked('remotePanelBind').at(-1)).toEqual({ deviceId: 7, templateId: 20 });
  expect(text()).toMatch(/^投影仪编辑完成/);
});

test('any template can be tried where nobody knows which ones fit', async () => {
  // With the list refused, a template that no answer mentioned can still be picked: 模板5 is bound
  // as 25.
  cloud.answers.templateList = '网关离线';
  await open(ProtocolerSetting, { deviceId: 7 });
  screen.getByText('网关离线');
  await tap('模板5');
  await tap('选择');
  expect(asked('remotePanelBind')).toEqual([{ deviceId: 7, templateId: 25 }]);
});

/**
 * Ids count from 100 and `btn` from 1, so the record with id 105 is button 6.
 */
const keys = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ id: 100 + index, btn: index + 1 }));

test('one arrow hides its whole ring, and a key without a record cannot be set up', async () => {
  // Eight records cover the buttons 1 to 8. The volume key finds none among them and is refused,
  // while the arrows have theirs.
  cloud.answers.remoteButtonList = { buttonList: keys(8) };
  await open(ProtocolerSetting, { deviceId: 7, templateId: '24' });
  await press('音量加');
  expect(told()).toBe('数据配置出错，请稍后再试.');
  await press('向上');
  await sheet();
  await tap('隐藏该按钮');
  // The ids stand for the buttons 6, 4, 5, 8 and 7. Their order counts, since `toEqual` compares
  // lists place by place.
  const hidden = [105, 103, 104, 107, 106].map((id) => ({ id, isHidden: 1 }));
  expect(asked('remoteButtonConfig')).toEqual([{ buttons: hidden }]);
  // The sheet is still open after the first tap, so the same entry now sends the same keys with
  // `isHidden: 0`.
  await tap('隐藏该按钮');
  expect(asked('remoteButtonConfig')[1]).toEqual({ buttons: hidden.map((key) => ({ ...key, isHidden: 0 })) });
});

test('a ring with one hidden arrow comes back from any of its keys', async () => {
  // Only id 104 is hidden, and the test presses another key of the ring. One hidden member is
  // enough for the tap to bring the ring back instead of hiding it.
  const buttonList = keys(12).map((key) => ({ ...key, isHidden: key.id === 104 ? 1 : 0 }));
  cloud.answers.remoteButtonList = { buttonList };
  await open(ProtocolerSetting, { deviceId: 7, templateId: 24 });
  await press('OK');
  await sheet();
  await tap('隐藏该按钮');
  expect(told()).toBe('取消隐藏');
});

test('a double tap deletes one key, not the one that moves to its place', async () => {
  // The pretended cloud really deletes: the list is answered by a function, so each load sees what
  // is left in `own`.
  let own = keys(3);
  cloud.answers.remoteButtonList = () => ({ buttonList: own });
  cloud.answers.customButton = (change: { delButtonId: number }) => {
    own = own.filter(({ id }) => id !== change.delButtonId);
  };
  await open(ProtocolerSetting, { deviceId: 7, templateId: 20 });
  await press('删除按钮');
  // Looks up the first key anew for each tap, so the second tap lands on whatever has moved there.
  const tapFirst = () => act(async () => screen.getAllByLabelText('未配置')[0].click());
  // Stops the clock at 0, so both taps fall in the same moment however slowly the test runs.
  const clock = vi.spyOn(Date, 'now').mockReturnValue(0);
  await tapFirst();
  await tapFirst();
  clock.mockRestore();
  // Only 100 is gone. Had the second tap counted as well, just 102 would be left.
  expect(own.map(({ id }) => id)).toEqual([101, 102]);
});

// Each row holds a template, the label of the key that has a record, and the whole text left once
// that record is gone.
test.each([
  [20, '未配置', '投影仪编辑完成-+'],
  [25, '电源', '投影仪编辑完成网络错误,刷新重试'],
])('keys of template %s that a later answer leaves out are gone', async (templateId, key, left) => {
  cloud.answers.remoteButtonList = { buttonList: keys(1) };
  const text = await open(ProtocolerSetting, { deviceId: 7, deviceName: '投影仪', templateId });
  screen.getByLabelText(key);
  // An answer without `buttonList` must clear the keys of the earlier one, not leave them
  // standing.
  cloud.answers.remoteButtonList = {};
  // Makes the open screen load again, as after pushes that did not arrive.
  await act(async () => eventBus.emit('PushMissedNotification'));
  expect([screen.queryByLabelText(key), text()]).toEqual([null, left]);
});

test('a key has a name of two characters, and keeps the old one when that is refused', async () => {
  cloud.answers.remoteButtonList = { buttonList: keys(10) };
  const text = await open(ProtocolerSetting, { deviceId: 7, templateId: 26 });
  await press('睡眠');
  await sheet();
  // Three characters are one too many, and the refusal comes before anything is sent.
  await type('修改名称', '睡眠风');
  await tap('保存');
  expect(told()).toBe('名称不能超过2个字');
  expect(asked('remoteButtonConfig')).toEqual([]);
  await type('修改名称', '除湿');
  cloud.answers.remoteButtonConfig = '网关忙';
  await tap('保存');
  expect(text()).toContain('睡眠');
  // The sheet kept the typed name after the refusal, so saving again needs no typing.
  cloud.answers.remoteButtonConfig = undefined;
  await tap('保存');
  expect(asked('remoteButtonConfig').at(-1)).toEqual({ buttons: [{ id: 105, name: '除湿' }] });
  expect(text()).toContain('除湿');
});

// Each row holds the type that the cloud gives the new device, the screen that must follow, and
// whether the guide is running.
test.each([
  ['ir-control-air', 'AirConditioner', false],
  ['remote-controller-ir', 'ProtocolerSetting', true],
])('a new %s opens in %s', async (attributeTypeName, route, isGuide) => {
  // Of the two numbers offered, the first one is expected in the request.
  cloud.answers.getRemoteDeviceSn = ['2', '3'];
  cloud.answers.addRemote = { deviceId: 9, attributeTypeName, title: '新的' };
  await open(ProtocolerPreSetting, { getwayData: { id: 1 }, typeId: 4, name: '空调', isGuide });
  await tap('完成');
  expect(lastCommand()).toEqual({ gatewayId: 1, type: 4, deviceName: '空调', sn: '2', roomId: '' });
  // In the guide, the guide itself has to close too; otherwise closing starts at the list of
  // types.
  expect(navigation.closeWith).toHaveBeenCalledWith(isGuide ? 'ProtocolerAddGuide' : 'ProtocolerTypeList');
  expect(navigation.push.mock.lastCall?.[0]).toBe(route);
});

/** A code library that answers the choices for the next field to be filled. */
const library = (question: object) => {
  // Each call answers the first thing still missing: brand, protocol, remote, then the code. Brand
  // 1 has two protocols and leaves a choice, while brand 2 has one option at every step, ending in
  // id 70 with '20400'.
  const { brandId, protocol, remote } = question as Record<string, unknown>;
  if (!brandId) return [1, 2].map((id) => ({ brandId: id, brandName: `牌${id}` }));
  if (!protocol) return brandId === 1 ? [{ protocol: 'P1' }, { protocol: 'P2' }] : [{ protocol: 'Q' }];
  return remote ? [{ id: 70, remoteMap: '20400' }] : [{ remote: `${protocol as string}-1` }];
};
/**
 * Answers only the next opening of the picker. Positions count from 0, so 1 under 品牌 is 牌2.
 */
const choose = async (row: string, position: number) => {
  vi.spyOn(CustomPicker, 'open').mockResolvedValueOnce({ values: [position] } as never);
  await tap(row);
};

test('codes are found by brand, and never saved with those of another remote', async () => {
  cloud.answers.queryRemoteCommand = library;
  cloud.answers.queryControlConfig = {
    brandId: 1,
    brandName: '牌1',
    protocol: 'P2',
    remote: 'P2-1',
    remoteMap: '111',
    id: 5,
  };
  const text = await open(PlerAirConditionSetting, { deviceId: 7, categoryId: 1, categoryName: '空调' });
  expect(text()).toContain('品牌牌1协议P2遥控P2-1指令值111确定');
  // Picking the same brand again still drops the protocol, remote and code, because brand 1 offers
  // two protocols and none is taken for granted.
  await choose('品牌', 0);
  expect(text()).toContain('品牌牌1协议请选择遥控请选择指令值确定');
  await tap('遥控');
  expect(told()).toBe('请先选择协议');
  // The choice is incomplete now, so nothing may be sent, least of all the old code 111.
  await tap('确定');
  expect(asked('ifControlConfig')).toEqual([]);

  // Brand 2 has a single option at each step, so one pick fills every row below it.
  await choose('品牌', 1);
  expect(text()).toContain('品牌牌2协议Q遥控Q-1指令值20400确定');
  await tap('确定');
  expect(asked('ifControlConfig')).toEqual([
    {
      deviceId: 7,
      categoryId: 1,
      brandId: 2,
      protocol: 'Q',
      remote: 'Q-1',
      remoteMap: '20400',
      remoteId: 70,
    },
  ]);
  expect(navigation.pop).toHaveBeenCalled();
});

test('a saved choice of codes that failed to load can be loaded again, and is not taken for none', async () => {
  cloud.answers.queryRemoteCommand = library;
  cloud.answers.queryControlConfig = '网关离线';
  const text = await open(PlerAirConditionSetting, { deviceId: 7, categoryId: 1 });
  // A failed load must not look like an empty choice, which would show 请选择.
  expect(text()).not.toContain('请选择');
  cloud.answers.queryControlConfig = { brandId: 1, brandName: '牌1', protocol: 'P2', remote: 'P2-1' };
  await tap('加载失败，点击重试');
  expect(text()).toContain('品牌牌1协议P2遥控P2-1');
});

test('a remote whose codes are refused cannot be saved with the old ones, and can be asked for again', async () => {
  // Only the question that already names a remote is refused, so the remotes can still be listed
  // but the code of the chosen one cannot be had.
  cloud.answers.queryRemoteCommand = (question: { remote?: string }) =>
    question.remote ? '网关离线' : library(question);
  cloud.answers.queryControlConfig = {
    brandId: 1,
    brandName: '牌1',
    protocol: 'P2',
    remote: 'P2-0',
    remoteMap: '111',
    id: 5,
  };
  const text = await open(PlerAirConditionSetting, { deviceId: 7, categoryId: 1 });
  await choose('遥控', 0);
  // The code 111 belongs to P2-0. After P2-1 was picked without getting its own code, saving must
  // send nothing.
  await tap('确定');
  expect(asked('ifControlConfig')).toEqual([]);
  cloud.answers.queryRemoteCommand = library;
  // Picking the same remote once more asks again, and this time brings its code.
  await choose('遥控', 0);
  expect(text()).toContain('遥控P2-1指令值20400');
});

test('every operation carries the code of the curtain, and a late first reading does not overwrite what was typed', async () => {
  // Keeps the resolver of the first reading, so the test decides when that answer arrives.
  let read = (_: number) => {};
  cloud.answers.rfWindowConfig = new Promise((resolve) => (read = resolve));
  await open(PlerCurtainSetting, { deviceId: 7, name: '纱帘' });
  const field = () => screen.getByPlaceholderText<HTMLInputElement>('请输入控制码');
  const send = () => act(async () => void fireEvent.keyDown(field(), { key: 'Enter' }));
  await send();
  expect(told()).toBe('控制码不能为空');
  await type('请输入控制码', 'B7');
  // The reading arrives after B7 was typed, and the typed code has to win.
  await act(async () => read(17));
  expect(field().value).toBe('B7');
  cloud.answers.rfWindowConfig = {};
  await send();
  await tap('绑定');
  // The first request is the reading at the opening and is skipped. Just two follow, so the
  // earlier attempt with an empty field sent nothing.
  expect(asked('rfWindowConfig').slice(1)).toEqual([
    { deviceId: 7, operationType: 6, matchCode: 'B7' },
    { deviceId: 7, operationType: 4, matchCode: 'B7' },
  ]);
});

// When the operation brings no code, the late 17 fills the empty field; when it brings 18, the
// older reading must not replace that.
test.each([
  ['answered none', undefined, '17'],
  ['answered a newer one', 18, '18'],
])(
  'the code of a curtain that is read late fills an empty field, where an operation meanwhile %s',
  async (_, told, shown) => {
    let read = (_: number) => {};
    const first = new Promise((resolve) => (read = resolve));
    // Operation 1 is the reading, held back until `read` is called; every other operation gets the
    // answer of the row at once.
    cloud.answers.rfWindowConfig = ({ operationType }: { operationType: number }) =>
      operationType === 1 ? first : told;
    await open(PlerCurtainSetting, { deviceId: 7 });
    await tap('解绑');
    await act(async () => read(17));
    expect(screen.getByPlaceholderText<HTMLInputElement>('请输入控制码').value).toBe(shown);
  },
);

// Both screens send the key's `number`, 4, and not its `id` or `buttonId`, but under different
// field names. Only the second one vibrates, though both are given `isVibration`.
test.each([
  ['number', RemoteControl, 0],
  ['status', NewVirtualRemoteControl, 1],
])('a virtual remote sends its key as %s', async (field, Screen, shakes) => {
  cloud.answers.getVirtualButton = [{ id: 1, buttonId: 31, number: 4, name: '开机' }];
  await open(Screen, { title: '', deviceData: { deviceId: 7, isVibration: true } });
  await tap('开机');
  expect(lastCommand()).toEqual({ id: 7, [field]: 4 });
  expect(vibrateButton).toHaveBeenCalledTimes(shakes);
});
