/*
 * Checks the screens that bind the keys of Wi-Fi, Zigbee and other wall panels, from the list of
 * keys to the saved command. Answers are set in `cloud.answers` before the step that asks for
 * them, and a plain string makes the command fail. Navigation merely records its calls, so a
 * screen stays rendered after `pop` and can be used further. The shared `callBack` shows whether
 * the opener was told of a change; it is expected to run after success and not after a refusal.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, tap, told } from '../../components/testScreen';
import { Alert, CustomPicker } from '../../utils/overlays';
import PanelButtonBind from './PanelButtonBind';
import WifiButtonBind from './WifiButtonBind';
import WifiPanelButtonList from './WifiPanelButtonList';
import ZigbeePanelBindDevice from './ZigbeePanelBindDevice';

const navigation = { isOpen: () => true, push: vi.fn(), pop: vi.fn(), closeAbove: vi.fn() };
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn(), heardAhead: vi.fn() }));

const confirm = vi.spyOn(Alert, 'confirm');
const callBack = vi.fn();
beforeEach(() => {
  playCloud();
  vi.clearAllMocks();
  // The answer to a question is yes unless a test overrides it for one call.
  confirm.mockResolvedValue(true);
});

/**
 * Filters by command, since a screen may send others in between and `lastCommand` would then show
 * the wrong one.
 */
const asked = (key: string) => cloud.sent.filter((each) => each.key === key);
/**
 * The label must match in full, so '灯' does not find '灯状态 打开'.
 */
const isChosen = (name: string) => screen.getByLabelText(name).getAttribute('aria-checked') === 'true';

/**
 * `executeKey` and `executeText` are parallel lists: 'b' is second in 'a,b' and so belongs to 关闭.
 * 窗帘 has a single action.
 */
const devices = [
  { id: 5, name: '灯', type: 1, executeKey: 'a,b', executeText: '打开,关闭' },
  { id: 6, name: '窗帘', executeKey: 'c', executeText: '停' },
];
/**
 * The device's id is a string here but the number 5 in `devices`; the row must be ticked all the
 * same.
 */
const bound = { bindingDeviceId: '5', bindingDeviceExcuteKey: 'b', bindingDeviceExcuteKeyText: '关闭' };

test('a key keeps the chosen action of its device during a look at the scenes, and replacing its binding needs a yes', async () => {
  cloud.answers.getPanelBindingList = { list: devices, totalPageNum: 1 };
  const text = await open(WifiButtonBind, { title: '甲', buttonId: 7, callBack, ...bound });
  expect(asked('getPanelBindingList')[0].body).toEqual({ type: 1, panelButtonId: 7, roomId: null, name: '' });
  expect([text(), isChosen('灯')]).toEqual([expect.stringContaining('灯关闭窗帘停'), true]);

  // The scene has the same id as the bound device. It must not appear chosen, since ids count only
  // within their own type, while the device stays selected.
  cloud.answers.getPanelBindingList = { list: [{ id: 5, name: '晚安' }], totalPageNum: 1 };
  await tap('场景');
  expect([isChosen('晚安'), text()]).toEqual([false, expect.stringContaining('已选1个设备')]);

  // Refuses the first question only, so nothing may be sent. The next save is confirmed but fails
  // in the cloud, and must neither call back nor close the screen.
  confirm.mockResolvedValueOnce(false);
  await tap('保存');
  expect(confirm).toHaveBeenCalledWith('此按键已绑定过，是否覆盖？', '是');
  expect(asked('bindingPanel')).toEqual([]);
  cloud.answers.bindingPanel = '网关忙';
  await tap('保存');
  // The device was never pressed again, so its id is still the string from `bound`, and 'b' with
  // 关闭 survived the visit to the scenes.
  expect(lastCommand()).toEqual({ panelButtonId: 7, deviceId: '5', key: 'b', text: '关闭' });
  expect([callBack, navigation.pop].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);

  cloud.answers.bindingPanel = undefined;
  await press('晚安');
  await tap('保存');
  // The scene replaces the device entirely: neither `deviceId` nor `key` is left in the command.
  expect(lastCommand()).toEqual({ panelButtonId: 7, sceneId: 5 });
  expect([told(), ...[callBack, navigation.pop].map(({ mock }) => mock.calls.length)]).toEqual([
    '绑定成功',
    1,
    1,
  ]);
});

test('choosing an action does not choose its device', async () => {
  cloud.answers.getPanelBindingList = { list: devices, totalPageNum: 1 };
  await open(WifiButtonBind, { title: '甲', buttonId: 7, callBack });
  // Chooses 'b' for the lamp in the picker. The lamp itself stays unticked, so the first save is
  // turned down.
  const choose = vi.spyOn(CustomPicker, 'open').mockResolvedValueOnce({ values: ['b'] } as never);
  await press('灯状态 打开');
  await tap('保存');
  expect(told()).toBe('请选择一个场景或设备');
  await press('窗帘状态 停');
  // The count stays at one because 窗帘 has nothing to choose between, so pressing its action opens
  // no picker.
  expect(choose).toHaveBeenCalledOnce();
  await press('灯');
  await tap('保存');
  // The action chosen before the device was ticked is used. As the key had no binding, no question
  // is asked.
  expect(lastCommand()).toEqual({ panelButtonId: 7, deviceId: 5, key: 'b', text: '关闭' });
  expect(confirm).not.toHaveBeenCalled();
});

test('a device without actions cannot be chosen', async () => {
  cloud.answers.getPanelBindingList = { list: [{ id: 4, name: '门磁' }], totalPageNum: 1 };
  await open(WifiButtonBind, { title: '甲', buttonId: 7, callBack });
  await press('门磁');
  expect([told(), isChosen('门磁')]).toEqual(['设备不支持该操作', false]);
  // Pressing the row selected nothing, so saving has nothing to send.
  await tap('保存');
  expect(asked('bindingPanel')).toEqual([]);
});

test('a Zigbee key switches what was ticked, in that order', async () => {
  cloud.answers.zigbeeBtnList = { ledList: [1, 2, 3].map((id) => ({ id, name: `灯${id}` })) };
  await open(ZigbeePanelBindDevice, { title: '甲', buttonId: 7, callBack });
  await tap('保存');
  expect(told()).toBe('请选择一个设备绑定');
  // The second press on 灯2 unticks it: 3, then 3,2, then 3,2,1, then 3,1. The ids are sent in
  // order of ticking, not of the list.
  for (const name of ['灯3', '灯2', '灯1', '灯2']) await press(name);
  await tap('保存');
  expect(lastCommand()).toEqual({ id: 7, ids: '3,1' });
  expect([callBack, navigation.pop].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

/**
 * The second key's status is not valid JSON and must not break the list. Its `bindingButtonType`
 * of '1' marks it as wired to a load.
 */
const keys = [
  { deviceId: 7, name: '甲', deviceStatus: '{"panelButtonIndex":0}', bindingMsg: '设备: 灯', ...bound },
  { deviceId: 8, name: '乙', deviceStatus: 'x', bindingButtonType: '1' },
];

// The Wi-Fi page is also given what the key does now; the Zigbee page gets just the title and the
// id.
test.each([
  ['wifi-485-panel', 'WifiButtonBind', { title: '甲', buttonId: 7, ...bound }],
  ['zigbee-panel', 'ZigbeePanelBindDevice', { title: '甲', buttonId: 7 }],
])(
  'the keys of a %s are bound on the page for its kind, except those wired to a load',
  async (attributeType, page, params) => {
    cloud.answers.setmanageSecond = keys;
    const text = await open(WifiPanelButtonList, {
      getwayData: { id: 1, name: '' },
      attributeType,
      callBack,
    });
    expect(text()).toContain('0甲设备:灯绑定1乙没有更多了');
    await press('绑定甲');
    expect(navigation.push).toHaveBeenLastCalledWith(page, { ...params, callBack: expect.any(Function) });
    expect(screen.queryByLabelText('绑定乙')).toBeNull();

    await act(async () => void fireEvent.contextMenu(screen.getByText('乙')));
    // `queryByText` returns null instead of throwing, which lets one test cover both kinds: timers
    // are offered for the Zigbee panel alone.
    const timers = screen.queryByText('定时');
    expect(Boolean(timers)).toBe(attributeType === 'zigbee-panel');
    if (timers) {
      await tap('定时');
      const key = expect.objectContaining({ deviceData: { id: 8 } });
      expect(navigation.push).toHaveBeenLastCalledWith('Setting_TimingList', key);
    }

    await press('甲');
    // Takes the callback from the screen just pushed and calls it with a new name, as that screen
    // would. The list must save the name and then tell its own opener.
    const { callBack: rename } = navigation.push.mock.lastCall![1];
    await act(() => rename('丙'));
    expect(asked('saveDevice')).toEqual([{ key: 'saveDevice', body: { id: 7, name: '丙' } }]);
    expect(callBack).toHaveBeenCalledOnce();
  },
);

test('a panel lists the scenes and devices of its room, and says that they cannot be chosen yet', async () => {
  cloud.answers.sceneList = { list: [{ id: 1, name: '晚安' }], totalPageNum: 1 };
  cloud.answers.deviceList = { list: [2, 3].map((id) => ({ deviceId: id, deviceName: `灯${id}` })) };
  const room = { roomId: 4, floorText: '1F', roomName: '书房' };
  await open(PanelButtonBind, { title: '', deviceData: { deviceId: 9, deviceName: '', ...room } });
  // The two requests spell the room differently, `roomId` for scenes and `roomid` for devices.
  expect(asked('sceneList').at(-1)?.body).toEqual({ roomId: 4, sceneName: '' });
  await tap('设备');
  expect(asked('deviceList').at(-1)?.body).toMatchObject({ roomid: 4, deviceName: '' });
  for (const name of ['灯2', '灯3']) await press(name);
  // Pressing a row brings up the message and leaves it unticked.
  expect([told(), isChosen('灯3')]).toEqual(['功能待开发，敬请期待。', false]);
});
