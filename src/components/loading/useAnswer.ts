import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { NotificationKeys } from '../../config/constants';
import { callCloud } from '../../network/callCloud';
import { reasonOf } from '../../network/reasonOf';
import type { BodyOf, CloudKey, ResultOf } from '../../contract';
import { noted, retold, type News } from '../../utils/news';
import { useEventWhileOpen } from './useEventWhileOpen';
import { useRefusals } from './useRefusals';
import { useRepeat } from './useRepeat';

interface Options<Key extends CloudKey> {
  /**
   * For callers that keep a part of the answer themselves: runs with true before each request, since changes from then
   * on are newer than its answer, and with false if there will be no answer.
   */
  onAsk?: (isAsking: boolean) => void;
  /** `isUnasked`: the answer to an automatic reload, which must not reset what the person has folded or chosen. */
  onAnswer?: (result: ResultOf<Key>, isUnasked: boolean) => void;
  /** Combines the known result with a later answer to the same request, which may lack fields. */
  merge?: (known: ResultOf<Key>, later: ResultOf<Key>) => ResultOf<Key>;
  /**
   * Repeats the request this many seconds after each answer while the screen is in front, and reports a failure only
   * once. With 0, the screen calls `reload` itself.
   */
  every?: number;
  /** Doesn't reload after missed pushes, since a form holds unsaved changes of the result. */
  isEdited?: boolean;
  /** As for `callCloud`. */
  raw?: boolean;
  timeout?: number;
}

/**
 * The cloud's answer to a request, which is sent once `question` (its body) is defined, and again when that changes.
 * Late answers to earlier requests are ignored. No spinner covers the screen: it shows `status` in place of the
 * content.
 *
 *     const { status, result } = useAnswer('energy', { type });
 */
export function useAnswer<Key extends CloudKey>(
  key: Key,
  question: BodyOf<Key> | undefined,
  { onAsk, onAnswer, merge, every, isEdited, raw, timeout }: Options<Key> = {},
): Answer<Key> {
  const name = key + JSON.stringify(question);
  const [attempt, setAttempt] = useState(0);
  const turn = attempt + name;
  const [settled, setSettled] = useState<string>();
  const [reason, setReason] = useState<string>();
  /** The last result and the request that it belongs to. Kept until the next answer. */
  const [last, setLast] = useState<{ name: string; question: BodyOf<Key>; result: ResultOf<Key> }>();
  const isAsking = question !== undefined && settled !== turn;
  const isKnown = last?.name === name;
  /** The request under way, and the changes since it was sent. */
  const awaited = useRef<{ name: string; news: News<ResultOf<Key>>; end: () => void }>(undefined);
  /** The next request is an automatic reload that nobody waits for, so a failure isn't reported. */
  const isUnasked = useRef(false);

  const tell = useEffectEvent((result: ResultOf<Key>, again: boolean) => onAnswer?.(result, again));
  const ask = useEffectEvent(async (controller: AbortController) => {
    if (question === undefined) return;
    const { signal } = controller;
    awaited.current = { name, news: [], end: () => controller.abort() };
    onAsk?.(true);
    const again = isUnasked.current;
    // Repeated requests report only their first failure.
    const quiet = again || (every !== undefined && (isKnown || settled?.endsWith(name)));
    isUnasked.current = false;
    const answer = await callCloud(key, question, { signal, raw, timeout, quiet });
    if (signal.aborted) return;
    setSettled(turn);
    const { news } = awaited.current;
    awaited.current = undefined;
    setReason(reasonOf(answer));
    if (!answer.ok) return onAsk?.(false);
    const whole = merge && isKnown ? merge(last.result, answer.result) : answer.result;
    const result = retold(whole, news);
    setLast({ name, question, result });
    tell(result, again);
  });
  useEffect(() => {
    const controller = new AbortController();
    void ask(controller);
    return () => controller.abort();
  }, [turn]);

  const reload = () => setAttempt((before) => before + 1);
  useRepeat(every, settled === turn ? turn : undefined, reload);
  useEventWhileOpen(NotificationKeys.kPushMissedNotification, () => {
    if (!isEdited) reload();
  });
  useEventWhileOpen(NotificationKeys.kOtherHouseNotification, () => {
    awaited.current?.end();
    setLast(undefined);
    reload();
  });
  useRefusals(() => {
    // A repeated request is sent soon anyway.
    if (isEdited || every !== undefined || !isKnown || isAsking) return;
    isUnasked.current = true;
    reload();
  });

  /** The request whose result is shown, or else the one under way. */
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
  /** `ready` once the request was answered, and also while it is repeated. */
  status: AnswerStatus;
  /** The cloud's reason for the last failure. Undefined after a network error. */
  reason?: string;
  /** Whether a request is under way, the first or a later one. */
  isAsking: boolean;
  result?: ResultOf<Key>;
  /** The body of the request that `result` belongs to. */
  answered?: BodyOf<Key>;
  /** Applies a change that the cloud has accepted, without a new request. Also applies it to an answer under way. */
  change: (to: (result: ResultOf<Key>) => ResultOf<Key>) => void;
  /** Repeats the request and keeps the result meanwhile. If the body changes at the same time, only one is sent. */
  reload: () => void;
}
