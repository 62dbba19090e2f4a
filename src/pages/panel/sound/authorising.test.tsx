/*
 * Exercises the screen that grants a music box access to a whole house or to some of its rooms.
 * The tests put answers into `cloud.answers` before the screen opens, tap by label or visible
 * words, then compare the bodies collected in `cloud.sent` and the navigation that follows. An
 * answer that is a plain text plays a refusal by the cloud, while an object or a list plays a
 * success.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, open, playCloud, told } from '../../../components/testScreen';
import { CustomPicker } from '../../../utils/overlays';
import VXMusicAuthorize from './VXMusicAuthorize';

/**
 * `vi.mock` is hoisted above ordinary declarations, so the object its factory hands out is created
 * in `vi.hoisted`.
 */
const navigation = vi.hoisted(() => ({ replace: vi.fn(), isOpen: () => true }));
vi.mock('../../../network/callCloud');
vi.mock('../../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => navigation,
}));

const box = { deviceId: 12, serialNumber: 'SNO_M' };
const tap = (words: string | RegExp) =>
  act(async () => {
    // A label wins over visible text. Without one the last match is tapped, since the same words
    // may occur earlier on the screen.
    const found = screen.queryByLabelText(words) ?? screen.getAllByText(words).at(-1)!;
    fireEvent.click(found);
  });
/**
 * The bodies keep the order of sending, so `.at(-1)` is the latest.
 */
const sent = (key: string) => cloud.sent.filter((each) => each.key === key).map(({ body }) => body);

beforeEach(() => {
  playCloud();
  // The mock outlives a single test, so its calls are cleared or one test would see the navigation
  // of another.
  navigation.replace.mockClear();
  cloud.answers.houseByPhone = [
    { id: 1, name: '云栖花园' },
    { id: 2, name: '西湖小寓' },
  ];
  // B1 has no `listRoom` at all; the second test expects no tick box for such a floor.
  cloud.answers.roomList = [
    { floorText: 'B1' },
    {
      floorText: '1F',
      listRoom: [
        { id: 11, name: '客厅' },
        { id: 12, name: '餐厅' },
      ],
    },
  ];
});

test('a box without permissions starts with the first house, and gets only rooms of that house', async () => {
  // There is neither a house nor a scope, so `isSelected` means nothing yet.
  cloud.answers.vxPermissionQuery = { floors: [{ rooms: [{ id: 11, isSelected: true }] }] };
  await open(VXMusicAuthorize, { ...box, isFromQRBind: true });
  expect(sent('roomList')).toEqual([{ type: 2, houseId: 1 }]);
  await tap('局部空间');
  await tap('授权');
  // Room 11 came as selected but was not taken over. With no room ticked nothing is sent, which
  // the single submission further down confirms.
  expect(told()).toBe('至少选择一个区域');
  await tap('整个房屋');
  await tap('授权');
  expect(sent('vxPermissionSubmit')).toEqual([
    { houseId: 1, scope: 1, scopes: null, serialNumber: 'SNO_M', type: 2 },
  ]);
  expect(navigation.replace).toHaveBeenCalledWith(
    'VXMusicAuthSuccess',
    expect.objectContaining({ ...box, isFromQRBind: true, isSuccess: true }),
  );
});

test('rooms are ticked one by one or by floors, and another house starts without ticks', async () => {
  // Room 12 has its id as text and room 99 is not in the room list. The submission keeps '12' as
  // it came, drops 99 and appends the newly ticked 11.
  const floors = [
    {
      rooms: [
        { id: '12', isSelected: true },
        { id: 99, isSelected: true },
      ],
    },
  ];
  cloud.answers.vxPermissionQuery = { houseId: '1', houseName: '旧名', scope: '2', type: 1, floors };
  cloud.answers.vxPermissionSubmit = '设备离线';
  await open(VXMusicAuthorize, box);
  const whole = () => screen.getByLabelText('1F所有房间').getAttribute('aria-checked');
  expect([screen.queryByLabelText('B1所有房间'), whole()]).toEqual([null, 'false']);
  await tap('1F');
  await tap('客厅');
  expect(whole()).toBe('true');
  await tap('授权');
  expect(sent('vxPermissionSubmit')).toEqual([
    expect.objectContaining({ scope: 2, scopes: [{ businessId: '12' }, { businessId: 11 }], type: 1 }),
  ]);
  expect(navigation.replace).toHaveBeenCalledWith(
    'VXMusicAuthSuccess',
    expect.objectContaining({ isSuccess: false, msg: '设备离线' }),
  );

  // The picker is replaced by one that answers at once with the id of the second house.
  vi.spyOn(CustomPicker, 'open').mockResolvedValue({ values: [2] } as never);
  await tap('房屋');
  expect(sent('roomList').at(-1)).toEqual({ type: 2, houseId: 2 });
  expect(whole()).toBe('false');
  // This has to be set before house 1 is picked again, because picking a house asks for its rooms.
  cloud.answers.roomList = [];
  vi.spyOn(CustomPicker, 'open').mockResolvedValue({ values: [1] } as never);
  await tap('房屋');
  await tap('局部空间');
  expect(told()).toBe('该房屋暂未创建房间');
});

test('nothing can be granted before the current permissions are known', async () => {
  cloud.answers.vxPermissionQuery = '无权限';
  await open(VXMusicAuthorize, box);
  expect(screen.queryByRole('button', { name: '授权' })).toBeNull();
  cloud.answers.vxPermissionQuery = { houseId: 1 };
  // The words of the failure are what is tapped to load again.
  await tap('无权限');
  screen.getByRole('button', { name: '授权' });
});
