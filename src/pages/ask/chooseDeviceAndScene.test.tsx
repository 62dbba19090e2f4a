/*
 * Runs the picking screen against a mocked navigation and a mocked cloud. The tests cover a choice
 * kept across tabs, an answer that arrives after the tab has changed, and the filters of the plain
 * device list. Recorded calls are cleared before each test, which the checks for exactly one call
 * depend on.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, lastCommand, open, playCloud, press, told } from '../../components/testScreen';
import { fit } from '../../network/answers';
import { callCloud } from '../../network/callCloud';
import { results } from '../../network/shapes';
import ChooseDeviceAndScene from './ChooseDeviceAndScene';

const navigation = { isOpen: () => true, pop: vi.fn() };
// Only `useNavigation` is replaced; `useParams` and the rest stay real. Vitest moves this call
// above the imports, which works because `navigation` is read only when the hook runs.
vi.mock('../../navigation/useNavigation', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => navigation,
}));
vi.mock('../../network/callCloud', () => ({ callCloud: vi.fn(), heardAhead: vi.fn() }));

const callBack = vi.fn();
beforeEach(() => {
  playCloud();
  vi.clearAllMocks();
});

const isChosen = (name: string) => screen.getByLabelText(name).getAttribute('aria-checked');
/**
 * Ids start at 5 in every list, so the first device and the first scene share an id on purpose.
 */
const list = (...names: string[]) => ({ list: names.map((name, index) => ({ id: index + 5, name })) });
const forKey = { title: '', isPanelBtn: true, buttonId: 7, pressType: '0', callBack };

test('a scene with the id of the chosen device is not shown as chosen, and the device stays chosen', async () => {
  cloud.answers.panelBindAvailable = list('灯', '窗帘');
  // The id is the text '5' here and the number 5 in the list; they have to match all the same.
  const text = await open(ChooseDeviceAndScene, { ...forKey, selectData: { id: '5' }, currentType: 1 });
  expect([isChosen('灯'), isChosen('窗帘')]).toEqual(['true', 'false']);
  cloud.answers.panelBindAvailable = list('晚安');
  await act(async () => screen.getByText('场景').click());
  const question = { type: 2, roomId: 0, name: '', panelButtonId: 7, pressType: '0' };
  expect(cloud.sent.findLast(({ key }) => key === 'panelBindAvailable')?.body).toMatchObject(question);
  expect(isChosen('晚安')).toBe('false');
  expect(text()).toContain('全部房屋全部房间已选1个设备');

  await press('确定');
  // The scenes are in view, but the choice is still device 5, as at the start, so the screen just
  // closes.
  expect(navigation.pop, 'an unchanged choice').toHaveBeenCalledOnce();
  expect(callBack).not.toHaveBeenCalled();
  await press('晚安');
  await press('确定');
  expect(callBack).toHaveBeenCalledExactlyOnceWith({ id: 5, name: '晚安' }, 2);
  // Still the one call from before: the new choice went to `callBack` and didn't close the screen.
  expect(navigation.pop).toHaveBeenCalledOnce();
});

test('a late page of devices does not come among the scenes', async () => {
  // Each call to the cloud waits here until the test answers it, which lets the test set the order
  // of the answers.
  const answers: ((name: string) => void)[] = [];
  vi.mocked(callCloud).mockImplementation(
    (key) =>
      new Promise((resolve) =>
        answers.push((name) => resolve({ ok: true, result: fit(list(name), results[key]) as never })),
      ),
  );
  await open(ChooseDeviceAndScene, forKey);
  // `splice(0)` also empties the array, so the calls made after the change of tab gather
  // separately.
  const ofDevices = answers.splice(0);
  await act(async () => screen.getByText('场景').click());
  await act(async () => answers.forEach((answer) => answer('晚安')));
  // The devices answer last, when the scenes are already listed, and must be dropped.
  await act(async () => ofDevices.forEach((answer) => answer('灯')));
  expect([screen.queryByLabelText('晚安'), screen.queryByLabelText('灯')]).toEqual([expect.anything(), null]);
});

test('the list of all devices is asked for by both names of each filter', async () => {
  cloud.answers.deviceList = { list: [{ deviceId: 9, deviceName: '灯', isBinding: true }] };
  const text = await open(ChooseDeviceAndScene, { title: '', listType: 1, callBack });
  expect(text()).not.toMatch(/场景|已绑定/);
  await press('确定');
  expect(told()).toBe('请选择设备');
  fireEvent.change(screen.getByPlaceholderText('请输入关键字'), { target: { value: '灯' } });
  await act(async () => fireEvent.blur(screen.getByPlaceholderText('请输入关键字')));
  // One typed word has to arrive as both `name` and `deviceName`.
  expect(lastCommand()).toMatchObject({ type: 1, name: '灯', deviceName: '灯', roomId: 0 });
  await press('灯');
  await press('确定');
  expect(callBack).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ deviceId: 9 }), 1);
});
