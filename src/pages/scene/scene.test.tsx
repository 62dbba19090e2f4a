/*
 * Tests the screens that create, set up, rename and delete a scene, by tapping on rendered pages
 * and reading what was sent. Requests end in `cloud.sent` and are answered from `cloud.answers`,
 * while `navigation` records which pages would open or close. As no page really opens, a test
 * plays the next one by calling the `callBack` it was given, or by rendering it with the recorded
 * params. Answers and answers to questions must be set before the tap that needs them.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, told } from '../../components/testScreen';
import { NotificationKeys } from '../../config/constants';
import { callCloud } from '../../network/callCloud';
import type { SceneDetail } from '../../contract/smart/scene';
import { updateUserInfo } from '../../store/updateUserInfo';
import { eventBus } from '../../utils/eventBus';
import { Alert } from '../../utils/overlays';
import { refreshAllInfos } from '../../utils/refreshAllInfos';
import AddScene from './AddScene';
import Scene from './Scene';
import SceneDelete from './SceneDelete';
import SceneSetting from './SceneSetting';
import SettingOtherName from './SettingOtherName';

/**
 * One object serves all renders, so a test can read the calls after the screen has made them.
 */
const navigation = { push: vi.fn(), replace: vi.fn(), pop: vi.fn(), closeAbove: vi.fn() };
// Vitest runs this call before the imports. The factory therefore must not read `navigation`
// directly; the inner function does so when a component renders, and by then the constant exists.
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  // The other exports, spread in above, stay the real ones.
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));

const confirm = vi.spyOn(Alert, 'confirm');
// `clearAllMocks` forgets the calls but keeps return values that were set. The two yes answers are
// therefore set anew, or a no from one test would reach the next.
beforeEach(() => {
  playCloud();
  vi.clearAllMocks();
  navigation.closeAbove.mockReturnValue(true);
  confirm.mockResolvedValue(true);
});

const tap = (words: string) => act(async () => void fireEvent.click(screen.getByText(words)));
/**
 * The arguments of the latest `push`: the name of the route at 0, its params at 1.
 */
const opened = () => navigation.push.mock.lastCall!;
const keys = () => cloud.sent.map(({ key }) => key);
/** Lets the next request be refused with `code`, and with what else would be affected. */
const refuse = (code: number, result?: unknown) =>
  vi.mocked(callCloud).mockImplementationOnce(async (key, body) => {
    // The one-time implementation replaces the usual one for this request, so it has to record the
    // request itself; `keys` would miss it otherwise.
    cloud.sent.push({ key, body });
    return { ok: false, code, msg: '', result };
  });

const [film, night] = [
  { idIconOn: 3, groupName: '观影' },
  { idIconOn: 4, groupName: '晚安' },
];

// The columns are the title, what the user entered before choosing the template, the answer to the
// question, and the name and picture that must be sent. In the last row both were entered and the
// answer is no, so '电影夜' and picture 3 stay.
test.each([
  ['fills in both', {}, true, '晚安', 4],
  ['leaves a name as it is', { name: '电影夜' }, true, '电影夜', 4],
  ['leaves a picture as it is', { icon: film }, true, '晚安', 3],
  ['replaces both when asked to', { name: '电影夜', icon: film }, true, '晚安', 4],
  ['replaces nothing otherwise', { name: '电影夜', icon: film }, false, '电影夜', 3],
])('a template %s', async (_, given: { name?: string; icon?: typeof film }, agrees, name, imgId) => {
  cloud.answers = { getScenePicture: [film, night], addScene: 21 };
  confirm.mockResolvedValue(agrees);
  await open(AddScene, { title: '添加场景', roomId: 5 });
  if (given.name) fireEvent.change(screen.getByLabelText('场景名称'), { target: { value: given.name } });
  if (given.icon) {
    await press('场景图标');
    await act(async () => opened()[1].callBack(given.icon));
  }
  await tap('晚安');
  // With one value or none entered, the template fills the gap without a question. It asks when
  // both would have to be replaced.
  expect(confirm).toHaveBeenCalledTimes(given.name && given.icon ? 1 : 0);
  await tap('下一步');
  // `replace` is a mock, so the button is still there after the scene was made. The second tap
  // must not send another `addScene`.
  await tap('下一步');
  expect(keys(), 'made once').toEqual(['getScenePicture', 'addScene']);
  expect(lastCommand()).toMatchObject({ roomId: 5, name, imgId });
  expect(navigation.replace.mock.lastCall).toEqual([
    'SceneSetting',
    { title: '场景设置', sceneId: 21, roomId: 5 },
  ]);
});

const scene: SceneDetail = { id: 7, name: '晚安', roomId: 5, deviceCount: 2, mistakeLock: '0', istop: 0 };

test('a setting changes once the cloud has accepted it, and the lists are told', async () => {
  // A plain text as the answer plays a refusal, as the unchanged switch below shows. `addScene`
  // also saves changes to an existing scene, which is then named by its `id`.
  cloud.answers = { sceneInfoV2: scene, addScene: '场景不存在' };
  const changed = vi.fn();
  const off = eventBus.on(NotificationKeys.kSceneInfoNotification, changed);
  const text = await open(SceneSetting, { sceneId: 7 });
  const guard = screen.getByRole('switch', { name: '防误触' });
  await act(async () => guard.click());
  expect(guard.getAttribute('aria-checked')).toBe('false');
  await tap('场景名称');
  await act(async () => opened()[1].callBack('早安'));
  expect(navigation.closeAbove, 'a refused name can be corrected').not.toHaveBeenCalled();
  expect(changed).not.toHaveBeenCalled();

  // Without the text the same request is accepted.
  delete cloud.answers.addScene;
  await act(async () => guard.click());
  expect(lastCommand()).toEqual({ id: 7, roomId: 5, mistakeLock: true });
  expect(guard.getAttribute('aria-checked')).toBe('true');
  // The name page was never closed, so the last `push` is still the one from before the refusal
  // and its `callBack` is used a second time.
  await act(async () => opened()[1].callBack('早安'));
  expect(lastCommand()).toEqual({ id: 7, roomId: 5, name: '早安' });
  expect(text()).toContain('场景名称早安');
  // One event for the switch and one for the name; the two refused attempts sent none.
  expect(changed).toHaveBeenCalledTimes(2);
  off();
});

test("leaving a scene without devices needs a yes, also by the phone's back button", async () => {
  // The count comes as text here, and '0' is a non-empty string and thus truthy, so the screen has
  // to compare it as a number.
  cloud.answers.sceneInfoV2 = { ...scene, deviceCount: '0' };
  confirm.mockResolvedValue(false);
  await open(SceneSetting, { sceneId: 7 });
  await press('返回');
  expect(navigation.pop).not.toHaveBeenCalled();
  confirm.mockResolvedValue(true);
  // The Escape key plays the phone's back button.
  await act(async () => void fireEvent.keyDown(window, { key: 'Escape' }));
  expect(confirm).toHaveBeenCalledTimes(2);
  expect(navigation.pop).toHaveBeenCalledOnce();
});

// Member type 2 is the ordinary member. The picture and the name stay visible but open nothing,
// while the devices can be opened with `isJuniorUser` set.
test('an ordinary member sees a scene, and changes only what is their own', async () => {
  await updateUserInfo({ memberType: 2 });
  cloud.answers.sceneInfoV2 = scene;
  const text = await open(SceneSetting, { sceneId: 7 });
  for (const words of ['开关绑定', '停启用智能', '场景别名', '复制场景', '删除'])
    expect(text()).not.toContain(words);
  await press('场景图标');
  await tap('场景名称');
  expect(navigation.push).not.toHaveBeenCalled();
  await tap('设备组合');
  expect(opened()).toEqual([
    'DeviceCombination',
    expect.objectContaining({ sceneId: 7, isJuniorUser: true }),
  ]);
  // The store outlives the test, so the member type is put back for the tests that follow.
  await updateUserInfo({ memberType: 1 });
});

test('automations that go with a scene are shown before it is deleted', async () => {
  cloud.answers.sceneInfoV2 = scene;
  const events: string[] = [];
  const { kSceneInfoNotification, kSceneFloorNotification, kHouseInfoNotification } = NotificationKeys;
  const all = [
    ...[kSceneInfoNotification, kSceneFloorNotification, kHouseInfoNotification],
    NotificationKeys.kSmartListChangeNotification,
  ];
  // Each listener adds its own name to `events`, so the list shows the order of the notifications
  // as well as which ones were sent.
  const ends = all.map((name) => eventBus.on(name, () => events.push(name)));
  await open(SceneSetting, { sceneId: 7 });
  const dependents = [
    { intelligentId: 1, intelligentName: '下雨关窗', floor: 2, roomName: '主卧' },
    { intelligentId: 2, intelligentName: '来人开灯', floor: -1, roomName: '车库' },
  ];
  // The check is refused with the automations that depend on the scene. Nothing may be deleted or
  // announced yet; the list travels to the next page in its params.
  refuse(1000, dependents);
  await tap('删除');
  expect(keys().at(-1)).toBe('delSceneCheck');
  expect(events).toEqual([]);
  const [route, params] = opened();
  expect(route).toBe('SceneDelete');

  // The settings page is unmounted first, so that the words looked up below are found on the page
  // for deleting alone.
  cleanup();
  const text = await open(SceneDelete, params);
  expect(text()).toContain('警告：该场景关联有2个智能场景，删除场景后关联智能将一并删除。');
  expect(text()).toContain('下雨关窗2楼主卧来人开灯B1车库');
  const remove = () => act(async () => screen.getByRole('button', { name: '删除' }).click());
  const asked = cloud.sent.length;
  await remove();
  expect(cloud.sent, 'unless that is confirmed, nothing happens').toHaveLength(asked);
  await tap('已确认上述操作');
  // A third automation appears between the first check and the confirmed deletion. The answer with
  // three entries must replace the two on the page and cancel the confirmation given for them.
  const since = [...dependents, { intelligentId: 3, intelligentName: '起风关窗' }];
  refuse(1000, since);
  await remove();
  expect(text()).toContain('有3个智能场景');
  expect(text()).toContain('起风关窗');
  await remove();
  expect(keys(), 'an automation made since must be confirmed, too').not.toContain('delScene');
  await tap('已确认上述操作');
  // This time the refusal names the same three automations that were just confirmed, so the
  // deletion goes on to `delScene`.
  refuse(1000, since);
  await remove();
  expect(cloud.sent.at(-1)).toEqual({ key: 'delScene', body: { id: 7 } });
  expect(events).toEqual(all);
  expect(navigation.pop, 'the settings of the scene close, too').toHaveBeenCalledTimes(2);
  ends.forEach((end) => end());
});

test('a name that something else has is taken over only after a yes', async () => {
  cloud.answers.labelList = [{ id: 31, name: '睡觉' }];
  const callBack = vi.fn();
  await open(SettingOtherName, { id: 7, type: 1, callBack });
  await tap('添加');
  const add = (name: string) => act(async () => opened()[1].callBack(name));
  // The refusal holds for one request, so the takeover sent after a yes is accepted.
  refuse(1000);
  confirm.mockResolvedValue(false);
  await add('关灯');
  expect(lastCommand()).toEqual({ type: 1, iid: 7, remarks: '关灯' });
  expect(callBack).not.toHaveBeenCalled();
  refuse(1000);
  confirm.mockResolvedValue(true);
  await add('关灯');
  expect(confirm).toHaveBeenLastCalledWith('‘关灯’ 该别名已存在，是否覆盖该别名？', '覆盖');
  // The list is read again after the takeover, so the request is looked up by its key and not
  // taken from the end.
  const sent = cloud.sent.filter(({ key }) => key === 'addLabels').at(-1);
  expect(sent?.body).toEqual({ type: 4, iid: 7, remarks: '关灯' });
  expect(told()).toBe('添加成功');
  // Two names were entered and two questions asked, but only the accepted change tells the opener.
  expect(callBack).toHaveBeenCalledOnce();

  const before = cloud.sent.length;
  navigation.closeAbove.mockReturnValue(false);
  await add('关灯');
  expect(cloud.sent, 'the second half of a double tap').toHaveLength(before);
  await press('删除睡觉');
  // `before` is the index of the first request sent since the count. Here `iid` is 31, the id of
  // the name, and not 7, the id of the scene.
  expect(cloud.sent[before].body).toEqual({ type: 3, iid: 31 });
});

test('floors come and go with what somebody may use', async () => {
  cloud.answers = { sceneList: { list: [] }, sceneFloor: [{ floor: 2, floorText: '2F' }] };
  const text = await open(Scene, {});
  cloud.answers.sceneFloor = [{ floor: -1, floorText: 'B1' }];
  await act(async () => refreshAllInfos());
  // 'B1' directly follows the entry for the whole house, which proves that 2F has gone.
  expect(text()).toContain('整屋B1');
});
