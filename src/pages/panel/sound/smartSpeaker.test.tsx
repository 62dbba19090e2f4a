/*
 * Checks how the place of a smart speaker is chosen and saved, and that its panel refuses to open
 * the choice while the status is unknown. Each case opens the location screen with a given place,
 * taps through floors and rooms, and saves twice, first against a refusal and then with success.
 */
import { act, cleanup, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, openDevice, playCloud, told } from '../../../components/testScreen';
import SmartVoiceBox from './SmartVoiceBox';
import SmartVoiceBoxLocation from './SmartVoiceBoxLocation';

vi.mock('../../../network/callCloud');
beforeEach(playCloud);

const floors = [
  { floor: 1, floorText: '1F', listRoom: [{ id: 11, name: '客厅' }] },
  { floor: 2, floorText: '2F', listRoom: [12, 15].map((id) => ({ id, name: `房间${id}` })) },
];

// Each row holds a title, the place at the start, the texts to tap and the expected location. Room
// ids are joined in the order of tapping, so 15 before 12 gives '15,12', and a floor that came as
// '2' stays text.
test.each([
  ['as it was', {}, [], null],
  ['on a floor', {}, ['整屋', '2F'], { floor: 2 }],
  ['in rooms as they were chosen', {}, ['整屋', '2F', '房间15', '房间12'], { floor: 2, roomIds: '15,12' }],
  [
    'with a number that came as text',
    { floor: '2', floorText: '2F' },
    ['房间12'],
    { floor: '2', roomIds: '12' },
  ],
  [
    'without a room that is gone',
    { floor: 2, floorText: '2F', roomIds: [99, 15] },
    [],
    { floor: 2, roomIds: '15' },
  ],
  ['on another floor', { floor: 2, floorText: '2F', roomIds: [15] }, ['2F', '1F'], { floor: 1 }],
  ['nowhere any more', { floor: 2, floorText: '2F', roomIds: [15] }, ['2F', '整屋'], null],
])('a speaker is saved %s', async (_, place, taps, location) => {
  cloud.answers.roomList = floors;
  const callBack = vi.fn();
  await open(SmartVoiceBoxLocation, { deviceId: 12, callBack, ...place });
  for (const text of taps) await act(async () => screen.getAllByText(text).at(-1)!.click());
  // The callback must wait for a save that succeeded; the refused one leaves the choice intact for
  // the second try.
  cloud.answers.saveDevice = '忙';
  const save = () => act(async () => screen.getByText('保存').click());
  await save();
  expect(callBack).not.toHaveBeenCalled();
  cloud.answers.saveDevice = undefined;
  await save();
  // The location travels as JSON text, while no place at all is sent as null.
  expect(lastCommand()).toEqual({ id: 12, location: location && JSON.stringify(location) });
  expect(callBack).toHaveBeenCalledOnce();
});

test('the place of a speaker cannot be changed before it is known', async () => {
  const text = await openDevice(SmartVoiceBox, 'box', {
    code: '小岫小岫',
    commonStatement: ['打开主灯', {}],
  });
  expect(text()).toContain('你可以对音箱说：小岫小岫打开主灯');
  // Removes the first panel, so that the searches below find only the second.
  cleanup();
  cloud.answers.getDeviceStatus = '忙';
  await open(SmartVoiceBox, { deviceData: { deviceId: 12 } });
  await act(async () => screen.getByText('位置管理').click());
  expect(told()).toBe('忙');
});
