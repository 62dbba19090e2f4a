import { useRef } from 'react';
import { NetParams } from '../../config/environment';
import { callCloud, type CallOptions } from '../../network/callCloud';
import type { BodyOf, CloudKey, ResultOf } from '../../contract';

/**
 * Sends a change only once, since the screen still takes taps for a moment after it was saved. Returns whether it was
 * saved. `refused` gets the reason of a refusal, if a toast isn't enough.
 */
export function useSave<Key extends CloudKey>(
  key: Key,
  onSaved: (msg: string | undefined, result: ResultOf<Key>) => void,
  {
    refused,
    ...options
  }: Pick<CallOptions, 'timeout' | 'whenLeft' | 'raw'> & { refused?: (msg: string) => void } = {},
) {
  const sent = useRef<string>(undefined);
  return async (change: BodyOf<Key>) => {
    const text = JSON.stringify(change);
    if (text === sent.current) return false;
    sent.current = text;
    const answer = await callCloud(key, change, { spinner: true, quiet: refused !== undefined, ...options });
    if (answer.ok) onSaved(answer.msg, answer.result);
    else {
      sent.current = undefined;
      if (answer.code !== NetParams.networkBreak) refused?.(answer.msg);
    }
    return answer.ok;
  };
}
