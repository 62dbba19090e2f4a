import { useEffect, useEffectEvent, useState } from 'react';
import { callCloud, type CloudAnswer } from '../network/callCloud';
import type { BodyOf, CloudKey, ResultOf } from '../network/contract';

/**
 * What the cloud answers to the question that stands. A new question object asks anew, also when it says the same;
 * so it belongs into a state. Late answers to earlier questions change nothing. Nothing is covered meanwhile: the
 * screen shows in its place what is awaited.
 */
export function useAnswer<Key extends CloudKey>(
  key: Key,
  question: BodyOf<Key>,
  { onAnswer }: { onAnswer?: (result: ResultOf<Key>) => void } = {},
): Answer<Key> {
  const [settled, setSettled] = useState<{ question: BodyOf<Key>; ok: boolean }>();
  /** Stays while the next one is awaited, with the question that it belongs to. */
  const [last, setLast] = useState<{ question: BodyOf<Key>; result: ResultOf<Key> }>();
  const [attempt, setAttempt] = useState(0);

  const ask = useEffectEvent((controller: AbortController) => callCloud(key, question, { controller }));
  const take = useEffectEvent((answer: CloudAnswer<ResultOf<Key>>) => {
    setSettled({ question, ok: answer.ok });
    if (!answer.ok) return;
    setLast({ question, result: answer.result });
    onAnswer?.(answer.result);
  });
  useEffect(() => {
    const controller = new AbortController();
    void ask(controller).then((answer) => {
      if (!controller.signal.aborted) take(answer);
    });
    return () => controller.abort();
  }, [question, attempt]);

  const status: AnswerStatus = settled?.question !== question ? 'loading' : settled.ok ? 'ready' : 'failed';
  return {
    status,
    result: last?.result,
    answered: last?.question,
    reload: () => {
      setSettled(undefined);
      setAttempt(attempt + 1);
    },
  };
}

export type AnswerStatus = 'loading' | 'ready' | 'failed';

export interface Answer<Key extends CloudKey = CloudKey> {
  status: AnswerStatus;
  result?: ResultOf<Key>;
  /** The question that the result belongs to. */
  answered?: BodyOf<Key>;
  reload: () => void;
}
