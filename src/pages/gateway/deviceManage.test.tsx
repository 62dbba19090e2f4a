/*
 * Plays the screen of boxes and gateways against a mocked cloud. Each test sets what the cloud
 * answers, acts as a user would, and reads the requests from cloud.sent or lastCommand. A string
 * as an answer stands for a refusal with that message. The tests cover moving chosen gateways,
 * searching, and the menu of a box.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, tap, told } from '../../components/testScreen';
import { eventBus } from '../../utils/eventBus';
import DeviceManage from './DeviceManage';

vi.mock('../../network/callCloud');

const gateways = (...ids: number[]) => ids.map((id) => ({ id, name: `网关${id}` }));
/**
 * The type comes as a string in the first box and as a number in the others. The first holds one
 * device without any data, and no gateway.
 */
const boxes = [
  { id: 1, name: '默认电箱', type: '1', devices: [{}] },
  { id: 2, name: '一楼', type: 2, devices: gateways(21, 22) },
  { id: 3, name: '二楼', type: 2, devices: gateways(31) },
];
beforeEach(() => {
  playCloud();
  cloud.answers.setmanage_v2 = boxes;
});

/** Found by role, since a closed overlay with the same text may still be fading away. */
const isTicked = (name: string) =>
  screen.getByRole('checkbox', { name }).getAttribute('aria-checked') === 'true';
const field = () => screen.getByPlaceholderText('请输入网关/设备');
/**
 * Changes the text and nothing more; the request is left to search, which presses Enter.
 */
const type = (text: string) => act(async () => void fireEvent.change(field(), { target: { value: text } }));
const search = () => act(async () => void fireEvent.keyDown(field(), { key: 'Enter' }));

test('chosen gateways move together, and a refusal keeps them chosen', async () => {
  await open(DeviceManage, {});
  await press('选择网关');
  // Nothing is ticked yet, so this brings a message in place of the choice of boxes.
  await tap('移动至');
  expect(told()).toBe('请选择需要移动的网关');

  await press('网关31');
  await press('全选一楼');
  // 网关31 is the only gateway of 二楼, so ticking it ticks its box as well.
  expect([isTicked('网关21'), isTicked('网关22'), isTicked('全选二楼')]).toEqual([true, true, true]);
  await press('网关21');
  expect(isTicked('全选一楼')).toBe(false);

  await tap('移动至');
  await tap('完成');
  // No target was picked, so 完成 moved nothing and the last request is still one for the list.
  expect(lastCommand()).toEqual({ key: '' });
  await act(async () => screen.getByRole('radio', { name: '默认电箱' }).click());
  cloud.answers.moveElectricityBox = '服务器忙';
  await tap('完成');
  // 网关21 was unticked above; 22 and 31 are left and go out as one string.
  expect(lastCommand()).toEqual({ boxId: 1, ids: '22,31' });
  expect(isTicked('网关22')).toBe(true);
  // 一楼 now holds 网关22 alone. Since that one is still ticked after the reload, the box counts as
  // fully ticked again.
  cloud.answers.setmanage_v2 = [boxes[0], { ...boxes[1], devices: gateways(22) }, boxes[2]];
  await act(async () => eventBus.emit('RefusedNotification'));
  expect(screen.queryByText('网关21'), 'somebody has taken it away').toBeNull();
  expect([isTicked('网关22'), isTicked('全选一楼')]).toEqual([true, true]);
  expect(isTicked('全选默认电箱'), 'an empty box that nobody has ticked').toBe(false);

  cloud.answers.moveElectricityBox = undefined;
  await tap('移动至');
  await tap('完成');
  expect(screen.queryByText('移动至')).toBeNull();
  await press('选择网关');
  // A move that succeeds ends the choosing and forgets the ticks, so the next round starts empty.
  expect(isTicked('网关22')).toBe(false);
});

test('only the search key starts a search; reloads keep it, and a move still offers all boxes', async () => {
  await open(DeviceManage, {});
  cloud.answers.setmanage_v2 = boxes.slice(1, 2);
  await type(' 网关2 ');
  // The one request is that of opening the screen; Enter makes the second and the event the third.
  expect(cloud.sent).toHaveLength(1);
  await search();
  expect(cloud.sent).toHaveLength(2);
  await act(async () => eventBus.emit('DeviceStatusChangeNotification'));
  // The spaces typed around the key are gone, and the reload repeats the key that was searched
  // for.
  expect(lastCommand()).toEqual({ key: '网关2' });
  expect(cloud.sent).toHaveLength(3);

  await press('选择网关');
  await press('网关21');
  // The search shows one box, yet all three have to be offered as targets.
  cloud.answers.setmanage_v2 = boxes;
  await tap('移动至');
  expect(screen.getAllByRole('radio')).toHaveLength(3);
});

test('a search that is refused leaves what was there', async () => {
  await open(DeviceManage, {});
  cloud.answers.setmanage_v2 = '服务器忙';
  await type('网关2');
  await search();
  expect(lastCommand()).toEqual({ key: '网关2' });
  // 网关31 does not match the key, so its presence shows that the earlier list was kept.
  expect(screen.getByText('网关31')).toBeTruthy();
});

test('the first box can only be renamed, and an empty one says that it is', async () => {
  await open(DeviceManage, {});
  // Closes the menu again after reading it, so that the entries of one box are not found when the
  // next is asked about.
  const menuOf = async (name: string) => {
    await act(async () => void fireEvent.contextMenu(screen.getByLabelText(name)));
    const offered = ['重命名', '删除'].filter((words) => screen.queryByText(words));
    await tap('取消');
    return offered;
  };
  expect(await menuOf('默认电箱')).toEqual(['重命名']);
  await press('默认电箱');
  expect(told()).toBe('该控制器暂未连接任何设备');
  await press('一楼');
  expect(screen.queryByText('网关21')).toBeNull();
});
