/*
 * Drives the sheet that teaches a key its code, with answers that each test gives by hand.
 * `openSheet` mounts a screen just to get the hook's function, calls it and waits for the sheet.
 * From then on `learn` leaves its promise pending until `answer` runs, so tests can look at the
 * states in between.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import type { CallOptions, CloudAnswer } from '../../network/callCloud';
import { cloud, open, playCloud, press, told } from '../testScreen';
import { useLearnSheet } from './LearnSheet';

vi.mock('../../network/callCloud');
beforeEach(playCloud);

type Answer = CloudAnswer<unknown>;
let asked: CallOptions | undefined;
let answer: (answer: Answer) => Promise<void>;
/**
 * Each call replaces `asked` and `answer`, so after a retry both belong to the newer attempt.
 */
const learn = (options: CallOptions) =>
  new Promise<Answer>((resolve) => {
    asked = options;
    answer = (given) => act(async () => resolve(given));
  });

async function openSheet(isLearned = false) {
  let learnKey: ReturnType<typeof useLearnSheet>;
  const Screen = () => ((learnKey = useLearnSheet()), null);
  await open(Screen, {});
  // `forget` reads `cloud.msg` when it runs, so a test can change the outcome while the sheet is
  // open.
  await act(async () => learnKey({ isLearned, learn, timeout: 50, forget: async () => cloud.msg !== '' }));
  // A sheet takes touches only after it has slid in.
  await vi.waitFor(() => screen.getByText('取消'));
}
const tap = (text: string) => act(async () => screen.getByText(text).click());
/**
 * Without the button, `?.` gives `undefined`, and inside a hidden parent `closest` finds an
 * element. Only a visible button gives `null`, and so true.
 */
const isOpen = () => screen.queryByText('取消')?.closest('[aria-hidden=true]') === null;

test('a key learns a code, also at a second try', async () => {
  await openSheet();
  await press('开始绑定');
  expect(asked?.timeout).toBe(50);
  screen.getByText('该按键未绑定');
  await answer({ ok: false, msg: '' });
  screen.getByText('绑定失败!点击可重新绑定');
  expect(asked?.signal?.aborted).toBe(true);
  await press('开始绑定');
  await answer({ ok: true, result: undefined });
  expect(told()).toBe('配置成功。');
  expect(isOpen()).toBe(false);
});

test('after canceling, a late answer shows nothing', async () => {
  await openSheet();
  await press('开始绑定');
  await tap('取消');
  expect(asked?.signal?.aborted).toBe(true);
  expect(isOpen()).toBe(false);
  // A success that comes after canceling must not replace the message about the cancel.
  await answer({ ok: true, result: undefined });
  expect(told()).toBe('取消绑定');
});

test('a code counts as deleted only once the cloud has confirmed it', async () => {
  await openSheet(true);
  // The sheet and its confirmation both say 解绑, so two matches mean that the confirmation is open,
  // and the second is its button.
  const clear = async () => {
    await tap('解绑');
    await vi.waitFor(() => expect(screen.getAllByText('解绑')).toHaveLength(2));
    await act(async () => screen.getAllByText('解绑')[1].click());
  };
  await clear();
  screen.getByText('该按键已绑定');
  cloud.msg = '好';
  // Waits until the confirmation has gone; otherwise the next `clear` could count its old button.
  await vi.waitFor(() => expect(screen.getAllByText('解绑')).toHaveLength(1));
  await clear();
  screen.getByText('该按键未绑定');
});
