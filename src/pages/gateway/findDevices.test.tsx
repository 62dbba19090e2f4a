/*
 * Checks which ids FindDevices sends for binding and in what order, with a mocked cloud.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, told } from '../../components/testScreen';
import FindDevices from './FindDevices';

vi.mock('../../network/callCloud');
beforeEach(playCloud);
const tap = (words: string) => act(async () => screen.getByText(words).click());

test('devices are bound with their gateway, in the order in which they were chosen', async () => {
  cloud.answers.discoverDevice = [
    {
      id: 1,
      name: '网关1',
      list: [
        { id: 11, name: '灯' },
        { id: 12, name: '插座' },
      ],
    },
    { id: 2, name: '网关2' },
  ];
  // The refusal keeps the screen and its choice, so chosen can press 添加 again and again to read
  // what is selected.
  cloud.answers.discoverDeviceBind = '请稍后再试';
  await open(FindDevices, {});
  const chosen = async () => {
    await tap('添加');
    return (lastCommand() as { idList: number[] }).idList;
  };
  await tap('灯');
  expect(told()).toBe('请先选中网关');
  expect(await chosen()).toEqual([]);

  await tap('网关2');
  await tap('网关1');
  await tap('灯');
  // 网关1 brings 11 and 12 along, and the tap on 灯 takes 11 out again.
  expect(await chosen()).toEqual([2, 1, 12]);
  await tap('网关1');
  expect(await chosen()).toEqual([2]);
  await tap('全选');
  // Choosing all follows the list, each gateway before its devices, so 2 now comes last.
  expect(await chosen()).toEqual([1, 11, 12, 2]);
  await tap('全选');
  expect(await chosen()).toEqual([]);
});
