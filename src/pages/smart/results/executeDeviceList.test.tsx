/*
 * Opens `ExecuteDeviceList` with a made-up device, sets its brightness and checks the action
 * handed back. The same taps run once with a stored action to edit and once without, which differ
 * in the attributes kept and in the number of screens closed.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { open } from '../../../components/testScreen';
import { CustomPicker } from '../../../utils/overlays';
import ExecuteDeviceList from './ExecuteDeviceList';

const pop = vi.fn();
vi.mock('../../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  // Reads `pop` when a component calls the hook, not when the hoisted mock is set up, so the
  // constant above exists by then.
  useNavigation: () => ({ pop }),
}));

/**
 * Ids count from 0, so '60%' and '延迟5秒' both have the id 1.
 */
const options = (...texts: string[]) => texts.map((text, id) => ({ id, text }));
const device = {
  title: '筒灯',
  deviceId: 12,
  type: 4,
  floorText: '1F',
  roomName: '客厅',
  deviceIcon: 'x',
  timeList: options('立即', '延迟5秒'),
  list: [
    { text: '开关', executeKey: 'status', value: options('关闭', '打开') },
    { text: '亮度', executeKey: 'light', value: options('10%', '60%') },
    { text: '颜色', executeKey: 'color', attrubuteName: 'color-light', value: [] },
  ],
};
const tap = (words: string) => act(async () => void fireEvent.click(screen.getByText(words)));

test.each([
  {
    // An attribute that the device no longer has is dropped, and a color with commas stays whole.
    selectItem: { executeJson: '{"gone":"1,1","color":"rgb(1,2,3),1","light":"1,0"}' },
    action: {
      executeJson: '{"light":"1,1","color":"rgb(1,2,3),1"}',
      conditionValue: '延迟5秒',
      conditionTitle: '60%',
    },
    closed: 1,
  },
  {
    selectItem: undefined,
    action: { executeJson: '{"light":"1,1"}', conditionValue: '延迟5秒', conditionTitle: '60%' },
    closed: 3,
  },
])('an action is handed back with its words and `executeJson`, and $closed screens close', async (each) => {
  const callBack = vi.fn();
  await open(ExecuteDeviceList, { ...device, selectItem: each.selectItem, callBack });
  // The first value is the delay and the second the option. For `light` that makes "1,1", which
  // replaces the stored "1,0" in the first case.
  vi.spyOn(CustomPicker, 'open').mockResolvedValue({ values: [1, 1] } as never);
  await tap('亮度');
  await tap('确定');
  expect(callBack).toHaveBeenCalledExactlyOnceWith({
    name: '筒灯',
    deviceId: 12,
    executeType: 4,
    floorText: '1F',
    roomName: '客厅',
    ...each.action,
  });
  expect(pop).toHaveBeenLastCalledWith(each.closed);
});
