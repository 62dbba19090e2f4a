/*
 * Plays a meeting room panel against a mocked cloud and checks which commands go out, and in what
 * order, while keys are held, released or interrupted. The central rule is that a started camera
 * movement is followed by a stop.
 */
import { act, cleanup, screen } from '@testing-library/react';
import { AppState } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { cloud, drag, openDevice, playCloud, press, push, told } from '../../../components/testScreen';
import MettingScreen from './MettingScreen';

vi.mock('../../../network/callCloud');
beforeEach(playCloud);

const open = (status: object) => openDevice(MettingScreen, 'yea_link_zk', status);
/**
 * Blanks the id, since `toEqual` ignores undefined properties and the expectations can then name
 * just the command.
 */
const commands = () =>
  cloud.sent.filter(({ key }) => key === 'controlCommon').map(({ body }) => ({ ...body, id: undefined }));
/** Holds a key down. */
const hold = (label: string, meanwhile?: () => void) => drag(screen.getByLabelText(label), 0, meanwhile);

test('the camera moves while a finger rests on a key, also while the display is off', async () => {
  const text = await open({ status: 0, volume: '35', light: 70 });
  const whileHeld: object[] = [];
  for (const key of ['向上', '向下', '向左', '向右', '放大', '缩小'])
    await hold(key, () => whileHeld.push(commands().at(-1)!));
  expect(whileHeld).toEqual([
    ...[0, 1, 2, 3].map((cameraMove) => ({ cameraMove })),
    ...[0, 1].map((zoomMove) => ({ zoomMove })),
  ]);
  // Starts and stops alternate, so the odd places hold the stops: 4 ends a move and 2 ends a zoom.
  expect(commands().filter((_, index) => index % 2)).toEqual([
    ...Array(4).fill({ cameraMove: 4 }),
    ...Array(2).fill({ zoomMove: 2 }),
  ]);
  await press('预设 2');
  expect(commands().at(-1)).toEqual({ preSetPos: 2 });

  // Counting from here proves that the drag while the display was off sent nothing: the one
  // command after it is the volume, held at 100 although the drag went far beyond.
  const count = commands().length;
  await drag(screen.getByLabelText('音量'), 99);
  expect(told()).toBe('设备未开启');
  expect(text()).toContain('音量35%');
  push(12, { status: 1 });
  await drag(screen.getByLabelText('音量'), 9999);
  expect(commands().slice(count)).toEqual([{ volume: 100 }]);
});

test.each<[string, () => void]>([
  ['the panel', cleanup],
  [
    'the app',
    () => vi.mocked(AppState.addEventListener).mock.calls.forEach(([, tell]) => tell('background')),
  ],
])('whoever leaves %s stops a moving camera', async (_, leave) => {
  // The spy has to be in place before the panel opens, or the listeners that `leave` calls would
  // not be recorded.
  vi.spyOn(AppState, 'addEventListener');
  await open({ status: 1 });
  await hold('向左', () => {
    leave();
    expect(commands()).toEqual([{ cameraMove: 2 }, { cameraMove: 4 }]);
  });
  // Lifting the finger after leaving adds no second stop.
  expect(commands()).toHaveLength(2);
});

test('a refused stop is tried once more, unless the camera is moved again', async () => {
  await open({ status: 1 });
  cloud.answers.controlCommon = '网络超时';
  await hold('向左');
  const moves = (...codes: number[]) => codes.map((cameraMove) => ({ cameraMove }));
  // Start, refused stop, and one more try, which is refused too and not repeated.
  expect(commands()).toEqual(moves(2, 4, 4));

  // The first stop stays unanswered until the next key is held. Its refusal then comes too late
  // for a retry, which would halt the new movement; only the last stop is sent twice.
  let answer: (refusal: string) => void = () => {};
  cloud.answers.controlCommon = new Promise((resolve) => (answer = resolve));
  await hold('向上');
  await hold('向右', () => answer('网络超时'));
  await act(async () => {});
  expect(commands().slice(3)).toEqual(moves(0, 4, 3, 4, 4));
});
