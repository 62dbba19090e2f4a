import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { NotificationKeys } from '../../config/constants';
import { callCloud } from '../../network/callCloud';
import { reasonOf } from '../../network/reasonOf';
import type { BodyOf, CloudKey, ResultOf } from '../../contract';
import { eventBus, useEvent } from '../../utils/eventBus';
import { noted, retold, type News } from '../../utils/news';
import { useRepeat } from './useRepeat';

interface Options<Key extends CloudKey> {
  /**
   * For others that keep a part of the answer: what changes after the question is newer. False: there will be none.
   */
  onAsk?: (isAsking: boolean) => void;
  onAnswer?: (result: ResultOf<Key>) => void;
  /** Puts together what is known and what a later answer to the same question says, which may be less. */
  merge?: (known: ResultOf<Key>, later: ResultOf<Key>) => ResultOf<Key>;
  /**
   * Asks again so many seconds after each answer, while the screen is in front, and tells only once why that fails. 0:
   * the screen itself says when.
   */
  every?: number;
  /** Stays as it was loaded when pushes were missed, since a form holds changes of it. */
  isEdited?: boolean;
  /** As for `callCloud`. */
  keepsNulls?: boolean;
  timeout?: number;
}

/** A `merge` for records: fields that are left out stay as they were. */
export const keepFields = <Result extends object | undefined>(known: Result, later: Result): Result => ({
  ...known,
  ...later,
});

/**
 * What the cloud answers to the question that stands; without one, nothing is asked yet. One that says something else asks
 * anew, and late answers to earlier ones change nothing. Nothing is covered meanwhile: the screen shows in its place what
 * is awaited.
 *
 *     const { status, result } = useAnswer('energy', { type });
 */
export function useAnswer<Key extends CloudKey>(
  key: Key,
  question: BodyOf<Key> | undefined,
  { onAsk, onAnswer, merge, every, isEdited, keepsNulls, timeout }: Options<Key> = {},
): Answer<Key> {
  const name = key + JSON.stringify(question);
  const [attempt, setAttempt] = useState(0);
  const turn = attempt + name;
  const [settled, setSettled] = useState<string>();
  const [reason, setReason] = useState<string>();
  /** Stays while the next one is awaited, with the question that it belongs to. */
  const [last, setLast] = useState<{ name: string; question: BodyOf<Key>; result: ResultOf<Key> }>();
  const isAsking = question !== undefined && settled !== turn;
  const isKnown = last?.name === name;
  /** Of the answer that is on its way. */
  const awaited = useRef<{ name: string; news: News<ResultOf<Key>> }>(undefined);
  /** Nobody waits for what is asked again of its own accord. */
  const isUnasked = useRef(false);

  const tell = useEffectEvent((result: ResultOf<Key>) => onAnswer?.(result));
  const ask = useEffectEvent(async (signal: AbortSignal) => {
    if (question === undefined) return;
    awaited.current = { name, news: [] };
    onAsk?.(true);
    // What is repeated anyway need not be told with every try.
    const quiet = isUnasked.current || (every !== undefined && (isKnown || settled?.endsWith(name)));
    isUnasked.current = false;
    const answer = await callCloud(key, question, { signal, keepsNulls, timeout, quiet });
    if (signal.aborted) return;
    setSettled(turn);
    const { news } = awaited.current;
    awaited.current = undefined;
    const refusal = reasonOf(answer);
    setReason(refusal);
    // What led here may still list a thing that is gone. Once: another answer may have this one asked for again.
    if (refusal && !isKnown && !reason) eventBus.emit(NotificationKeys.kRefusedNotification);
    if (!answer.ok) return onAsk?.(false);
    const whole = merge && isKnown ? merge(last.result, answer.result) : answer.result;
    const result = retold(whole, news);
    setLast({ name, question, result });
    tell(result);
  });
  useEffect(() => {
    const controller = new AbortController();
    void ask(controller.signal);
    return () => controller.abort();
  }, [turn]);

  const reload = () => setAttempt((before) => before + 1);
  useRepeat(every, settled === turn ? turn : undefined, reload);
  useEvent(NotificationKeys.kPushMissedNotification, () => {
    if (!isEdited) reload();
  });
  useEvent(NotificationKeys.kRefusedNotification, () => {
    // What is repeated comes anyway.
    if (isEdited || every !== undefined || !isKnown) return;
    isUnasked.current = true;
    reload();
  });

  /** What the person has seen, or else still awaits. */
  const changed = last?.name ?? name;
  const change = (to: (result: ResultOf<Key>) => ResultOf<Key>) => {
    if (awaited.current?.name === changed) awaited.current.news = noted(awaited.current.news, to);
    setLast((now) => (now?.name === changed ? { ...now, result: to(now.result) } : now));
  };

  return {
    change,
    status: isKnown ? 'ready' : settled === turn ? 'failed' : 'loading',
    reason,
    isAsking,
    result: last?.result,
    answered: last?.question,
    reload,
  };
}

export type AnswerStatus = 'loading' | 'ready' | 'failed';

export interface Answer<Key extends CloudKey = CloudKey> {
  /** Once there is an answer to the question it is `ready`, also while it is asked again. */
  status: AnswerStatus;
  /** Why the last question failed, in the cloud's own words; none where it was the network. */
  reason?: string;
  /** An answer is on its way, the first one or a later one. */
  isAsking: boolean;
  result?: ResultOf<Key>;
  /** The question that the result belongs to. */
  answered?: BodyOf<Key>;
  /** What the cloud has agreed to need not be asked for again. An answer that is on its way is changed, too. */
  change: (to: (result: ResultOf<Key>) => ResultOf<Key>) => void;
  /** Asks again, and keeps what is shown. Together with another question, that one is asked once. */
  reload: () => void;
}
