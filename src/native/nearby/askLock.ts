import { TevoTTLockUtils, type LockOrder, type LockOutcome } from './doorLock';
import { Spinner } from '../../utils/overlays';
import { holdBluetooth } from './useBluetooth';

/**
 * Milliseconds of silence after which a lock counts as out of reach. `lock`: while the lock resets itself, or waits
 * for a card or a finger; `person`: while a person only waits for the lock.
 */
const patience = { lock: 60_000, person: 20_000 };

export interface LockAnswer extends Pick<LockOutcome, 'result'> {
  ok: boolean;
  /** The reason of a failure. */
  msg?: string;
}

/**
 * How to give up each order that is under way. The kit's answers name only the sort of order, so an answer is taken for
 * the latest order of its sort.
 */
const waiting = new Map<LockOrder, () => void>();

/** For each sort of order, the `about` of the latest one that the lock has not answered yet. */
const unanswered = new Map<LockOrder, string | undefined>();

interface Options {
  /** What the order is about, to tell it from others of its sort. Only for orders that may safely be given twice. */
  about?: string;
  /** Shows a spinner until the lock reports anything. Leaving the spinner doesn't end the order. */
  spinner?: boolean;
  /** Runs at each step that the lock reports. */
  onProgress?: (outcome: LockOutcome) => void;
}

/** Gives a lock an order and waits for the outcome, even after the screen was left. */
export function askLock(
  name: LockOrder,
  order: () => void,
  { about, spinner, onProgress }: Options = {},
): Promise<LockAnswer> {
  waiting.get(name)?.();
  const before = unanswered.get(name);
  // The next answer may belong to the earlier order. Then this one is repeated, and only the answer after that counts.
  let isDoubtful = before !== undefined && before !== about;
  unanswered.set(name, about);
  const release = holdBluetooth();
  const uncover = spinner ? Spinner.show(undefined, () => {}) : () => {};
  return new Promise((resolve) => {
    const end = ({ state, result, error }: LockOutcome) => {
      clearTimeout(timer);
      stop();
      release();
      uncover();
      waiting.delete(name);
      resolve({ ok: String(state) === '1', result, msg: result?.errorMsg ?? error });
    };
    const giveUp = () => end({ error: '门锁没有响应，请靠近门锁后重试' });
    const wait = (ms: number) => setTimeout(giveUp, TevoTTLockUtils.isAvailable ? ms : 0);
    let timer = wait(spinner ? patience.person : patience.lock);
    waiting.set(name, giveUp);
    const stop = TevoTTLockUtils.on(name, (outcome) => {
      if (String(outcome.state) !== '3') {
        if (!isDoubtful) {
          unanswered.delete(name);
          return end(outcome);
        }
        isDoubtful = false;
        return order();
      }
      clearTimeout(timer);
      timer = wait(patience.lock);
      uncover();
      onProgress?.(outcome);
    });
    order();
  });
}
