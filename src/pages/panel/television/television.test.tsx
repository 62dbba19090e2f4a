/*
 * Checks three television remotes by pressing their keys by label and comparing what reaches the
 * mocked cloud. The numbers and commands are written out in full, so a swapped or missing key
 * fails. Answers that are held back as open promises let the tests look at a screen before its
 * data arrives, and at answers that come too late.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import {
  cloud,
  lastCommand,
  open,
  openDevice,
  playCloud,
  press,
  push,
  told,
} from '../../../components/testScreen';
import { vibrateButton } from '../../../native/touch/vibrateButton';
import { CustomPicker } from '../../../utils/overlays';
import IPTVController from './IPTVController';
import Television from './Television';
import TVRemoteController from './TVRemoteController';

vi.mock('../../../network/callCloud');
vi.mock('../../../native/touch/vibrateButton');
// Some tests count vibrations, so calls left from the test before have to be cleared.
beforeEach(() => {
  playCloud();
  vi.mocked(vibrateButton).mockClear();
});

test('every key of a television sends its own number', async () => {
  await open(Television, { title: '', deviceData: { deviceId: 12, deviceName: '电视' } });
  const numbers = {
    向上: 20,
    向右: 21,
    向下: 22,
    向左: 23,
    OK: 15,
    静音: 18,
    菜单: 13,
    机顶盒: 19,
    电源: 10,
  };
  for (const key of Object.keys(numbers)) await press(key);
  // Object keys keep the order in which they are written, so the presses and the expected bodies
  // line up. Comparing the whole list also shows that this screen asks the cloud for nothing on
  // opening.
  expect(cloud.sent.map(({ body }) => body)).toEqual(
    Object.values(numbers).map((number) => ({ id: 12, number })),
  );
});

test('an IPTV box shows what it is told, and every key vibrates where that is wanted', async () => {
  const text = await openDevice(
    IPTVController,
    'thirdparty-tv-iptv',
    { mute: '1', power: 0, iptvchannel: ['浙江卫视', '湖南卫视'] },
    { isVibration: true },
  );
  expect(text()).toContain('选择频道');
  // The labels name what a press will do: a muted box offers to unmute, and one that is off offers
  // to turn on.
  const keys = ['取消静音', '打开电源', '频道加', '音量加', '频道减', '音量减'];
  for (const key of keys) await press(key);
  // Leaves out the first request, which is not a key press.
  const sent = () => cloud.sent.slice(1).map(({ body }) => ({ ...body, id: undefined }));
  expect(sent()).toEqual([
    ...[{ mute: 0 }, { power: 1 }],
    ...[{ channelAdjust: 1 }, { volumeAdjust: 1 }, { channelAdjust: -1 }, { volumeAdjust: -1 }],
  ]);
  push(12, { channel: '浙江卫视' });

  const picker = vi.spyOn(CustomPicker, 'open').mockResolvedValue({ values: ['湖南卫视'] });
  cloud.answers.controlCommon = '机顶盒未响应';
  await press('浙江卫视');
  expect(picker.mock.lastCall![0]).toMatchObject({ title: '请选择频道', selected: ['浙江卫视'] });
  expect(sent().at(-1)).toEqual({ channel: '湖南卫视' });
  // A refused choice stays, a refused switch does not.
  await press('静音');
  expect(text()).toContain('湖南卫视');
  // Finding this label a second time is the check: had the refused switch stayed, the key would
  // now offer to unmute.
  await press('静音');
  // The six keys, the choice of a channel and the two presses of mute: 9. Refused commands vibrate
  // as well.
  expect(vibrateButton).toHaveBeenCalledTimes(keys.length + 3);
});

describe('the remote that is set to a brand', () => {
  const ask = (type: string, record?: object) =>
    open(TVRemoteController, {
      title: '',
      deviceData: { deviceId: 12, deviceName: '电视', attributeTypeName: type, ...record },
    });
  // Numbers count up from 30, beyond those of the fixed keys, so a sent 31 can only be the second
  // name.
  const keysOf = (...names: string[]) =>
    names.map((buttonName, place) => ({ buttonName, buttonNumber: 30 + place }));
  /** Opens the wheels with the button `from`, and chooses `brand` there. */
  const chooseBrand = async (from: string, brand: string) => {
    vi.spyOn(CustomPicker, 'open').mockResolvedValue({ values: [brand] });
    await press(from);
  };
  const tap = (text: string) => act(async () => screen.getByText(text).click());

  test('sends its own numbers, with the brand once that is known', async () => {
    let answer: (brands: object) => void = () => {};
    // Held open, so the first presses happen while no brand is known.
    cloud.answers.getTVBrand = new Promise((resolve) => (answer = resolve));
    await ask('brand-tv', { isVibration: 1 });
    await press('电源');
    expect(lastCommand()).toEqual({ id: 12, number: 11, brand: null });
    await press('请选择');
    expect(told()).toBe('暂无更多品牌');
    // The answer names no brand, so the first of the list, 远山, is taken and its keys are asked
    // for.
    await act(async () => answer({ brandList: '远山,澄光' }));
    expect(cloud.sent.at(-1)).toEqual({ key: 'getTVButtonByBrand', body: { deviceId: 12, brand: '远山' } });

    const numbers = {
      信号源: 10,
      主页: 12,
      菜单: 13,
      返回上级: 14,
      频道加: 15,
      频道减: 16,
      音量加: 17,
      音量减: 18,
      静音: 19,
      向上: 20,
      向右: 21,
      向下: 22,
      向左: 23,
      OK: 24,
    };
    const before = cloud.sent.length;
    for (const key of Object.keys(numbers)) await press(key);
    await press('123');
    // Tries again until the sheet is there. The comparison below expects a single 0, so a press
    // that was sent twice would show.
    await vi.waitFor(async () => {
      await press('0');
      expect(lastCommand()).toMatchObject({ number: 0 });
    });
    const sent = cloud.sent.slice(before).map(({ body }) => body);
    expect(sent).toEqual([...Object.values(numbers), 0].map((number) => ({ id: 12, number, brand: '远山' })));
    // One more than the 15 commands counted here, for the power key pressed before. Opening the
    // brands or the digits does not vibrate.
    expect(vibrateButton).toHaveBeenCalledTimes(sent.length + 1);
  });

  test('has the keys of its brand, and never those of the one before', async () => {
    let answer: (keys: object) => void = () => {};
    cloud.answers.getTVBrand = { brandList: '远山,澄光,北屿', brand: '云岭' };
    // The keys of 云岭 stay unanswered until 澄光 has been chosen. When they arrive late, they must
    // not replace those of the new brand.
    cloud.answers.getTVButtonByBrand = new Promise((resolve) => (answer = resolve));
    const text = await ask('brand-tv');
    cloud.answers.getTVButtonByBrand = keysOf('影院', '护眼');
    await chooseBrand('云岭', '澄光');
    await act(async () => answer(keysOf('云游戏')));
    await press('更多按键');
    expect(text()).not.toContain('云游戏');
    await vi.waitFor(async () => {
      await tap('护眼');
      expect(lastCommand()).toEqual({ id: 12, number: 31, brand: '澄光' });
    });

    // An answer without keys must show the empty notice, not the keys of 澄光.
    cloud.answers.getTVButtonByBrand = undefined;
    await chooseBrand('澄光', '北屿');
    expect(text()).toContain('暂无按钮');
  });

  test.each([
    ['ir-control-tv', false],
    ['brand-tv', true],
  ])('of a %s can be shared: %s', async (type, isShared) => {
    await ask(type, { shareInfo: {} });
    expect(Boolean(screen.queryByLabelText('分享'))).toBe(isShared);
    expect(Boolean(screen.queryByLabelText('红外码库'))).toBe(!isShared);
  });
});

test('an IPTV box without channels has none to choose', async () => {
  const text = await openDevice(IPTVController, 'thirdparty-tv-iptv', { iptvchannel: [null, {}] });
  // Earlier tests put a spy in place of the picker; here the real one has to run.
  vi.mocked(CustomPicker.open).mockRestore();
  await press('选择频道');
  await vi.waitFor(async () => {
    // The button may not be on screen in each round, hence the optional click.
    await act(async () => screen.queryByText('确定')?.click());
    expect(text()).not.toContain('请选择频道');
  });
  // The single request is the one made on opening, so confirming without a channel sends nothing.
  expect(cloud.sent).toHaveLength(1);
});
