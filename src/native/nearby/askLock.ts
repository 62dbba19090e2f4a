import { TevoTTLockUtils, type LockOrder, type LockOutcome } from './doorLock';
import { Spinner } from '../../utils/overlays';
import { holdBluetooth } from './useBluetooth';

/**
 * Milliseconds without a word from the lock, after which it is taken to be out of reach: longer where it waits for a
 * person than where a person waits for it.
 */
const patience = { lock: 60_000, person: 20_000 };

export interface LockAnswer extends Pick<LockOutcome, 'result'> {
  ok: boolean;
  /** Why not. */
  msg?: string;
}

/**
 * How to give up the orders that are on their way. The kit doesn't say which one it has answered: it is taken for the last
 * of its sort.
 */
const waiting = new Map<LockOrder, () => void>();

/** What each sort of order was last about, until the lock has answered it. */
const unanswered = new Map<LockOrder, string | undefined>();

interface Options {
  /** Tells orders of one sort apart, where it does no harm to give one twice. */
  about?: string;
  /** Shows that something is being done, until the lock says anything. Who leaves meanwhile hears of it all the same. */
  spinner?: boolean;
  /** Hears of each step on the way. */
  onProgress?: (outcome: LockOutcome) => void;
}

/** Gives a lock an order and waits for what comes of it, also after the screen was left. */
export function askLock(
  name: LockOrder,
  order: () => void,
  { about, spinner, onProgress }: Options = {},
): Promise<LockAnswer> {
  waiting.get(name)?.();
  const before = unanswered.get(name);
  // The next answer may be a late one to that: only the one after it counts.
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
