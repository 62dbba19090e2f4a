import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { NotificationKeys, QZTips } from '../../config/constants';
import { eventBus } from '../../utils/eventBus';
import { dispatchPush } from './pushDispatch';

let seen: unknown[] = [];
const note =
  (name: string) =>
  (...values: unknown[]) =>
    void seen.push([name, ...values]);
const dashboard = {
  showNewHouseAlert: note('new house'),
  houseBeChanged: note('changed'),
  transferOwn: note('owner'),
  newMemberJoin: note('joined'),
  updateEnergyDay: note('energy'),
};
const ends = [
  NotificationKeys.kWebsocketDeviceNotification,
  NotificationKeys.kRoomFloorChangeNotification,
].map((name) => eventBus.on(name, note(name)));
// Frames that fail are reported with `console.warn`, and the second test sends some on purpose.
beforeAll(() => void vi.spyOn(console, 'warn').mockImplementation(() => {}));
afterAll(() => ends.forEach((end) => end()));

const lamp = { type: 'device_data', deviceId: '12', status: 1 };

// The text '0' must arrive as the number 0: zero is a reading, while `{ day: 3 }` is none.
// `constructor` must find no reaction, which a lookup in a plain object would.
test.each([
  [{ type: 'new_house' }, [['new house']]],
  [lamp, [[NotificationKeys.kWebsocketDeviceNotification, lamp]]],
  [{ type: 'envi_data', temperature: 20 }, []],
  [{ type: 'power_data', quantity: 3 }, []],
  [{ type: 'power_data', totalEnergyDay: '0' }, [['energy', 0]]],
  [{ type: 'power_data', totalEnergyDay: { day: 3 } }, []],
  [{ type: 'change_house' }, [['changed', QZTips.houseBeenChanged]]],
  [{ type: 'refresh_floor' }, [[NotificationKeys.kRoomFloorChangeNotification, undefined]]],
  [{ type: 'disabled_member' }, [['changed', QZTips.memberDisable]]],
  [{ type: 'transfer_ownership', houseName: '湖边小屋' }, [['owner', '湖边小屋']]],
  [{ type: 'join_house', message: '林小禾加入了房屋' }, [['joined', '林小禾加入了房屋']]],
  [{ type: 'constructor' }, []],
  [{}, []],
  [null, []],
])('%j', (message, effects) => {
  seen = [];
  dispatchPush(JSON.stringify(message), dashboard);
  expect(seen).toEqual(effects);
});

test('a frame that cannot be read, or whose listener fails, does not stop the next one', () => {
  seen = [];
  const end = eventBus.on(NotificationKeys.kRoomFloorChangeNotification, () => {
    throw new Error();
  });
  for (const frame of ['connect', undefined, '{"type":"refresh_floor"}', '{"type":"new_house"}']) {
    dispatchPush(frame, dashboard);
  }
  end();
  // Looks at the last entry alone, because the lasting listener also notes the floor change.
  expect(seen.at(-1)).toEqual(['new house']);
});
