import { useRef } from 'react';
import { NetParams } from '../../config/environment';
import { callCloud, type CallOptions } from '../../network/callCloud';
import type { BodyOf, CloudKey, ResultOf } from '../../contract';

/**
 * Sends a change once, however quick the fingers are: the screen is still there for a moment after it was saved.
 * Answers whether it was. `refused` tells why not, where a toast is too little.
 */
export function useSave<Key extends CloudKey>(
  key: Key,
  onSaved: (msg: string | undefined, result: ResultOf<Key>) => void,
  {
    refused,
    ...options
  }: Pick<CallOptions, 'timeout' | 'whenLeft'> & { refused?: (msg: string) => void } = {},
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
