/*
 * Plays the cloud's answers and checks which commands the shortcut list sends when its filter is
 * confirmed and when the tab changes.
 */
import { screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, tap } from '../../components/testScreen';
import ShortCutList from './ShortCutList';

vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn() }));
beforeEach(playCloud);

test('what Siri can learn is narrowed to a room, until the other tab is chosen', async () => {
  cloud.answers.floorAndRoomList = [
    { floor: -1, floorText: 'B1', room: [{ roomId: '9', roomName: '影音室' }] },
  ];
  await open(ShortCutList, {});
  await tap('筛选');
  await tap('确定');
  // Confirming without a choice takes the one room on offer, and its text ID '9' is sent as the
  // number 9.
  expect(lastCommand()).toEqual({ type: 1, floor: -1, roomid: 9 });
  await tap('设备');
  expect(cloud.sent.slice(-2).map(({ body }) => body)).toEqual([{ type: 7 }, { type: 2 }]);
  screen.getByText('暂无可添加Siri快捷的设备');
});
