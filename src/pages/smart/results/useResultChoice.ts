import { useEffect, useEffectEvent, useRef } from 'react';
import { useNavigation } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import type { DelayDictionary } from '../../../contract/smart/actions';
import { chooseResult } from './chooseResult';

/**
 * `chooseResult` for new actions that switch an automation (`type` 2) or run a scene (3). The choices are loaded with
 * the screen; an earlier tap waits for them.
 */
export function useResultChoice(type: 2 | 3) {
  const { isOpen } = useNavigation();
  const dictionary = useRef<Promise<DelayDictionary | undefined>>(undefined);
  const load = () =>
    (dictionary.current ??= callCloud('getDelayDictionary', { type }).then((answer) => {
      if (answer.ok) return answer.result;
      dictionary.current = undefined;
    }));
  const start = useEffectEvent(load);
  useEffect(() => void start(), []);

  return async (title: string) => {
    const choices = await load();
    return isOpen() ? chooseResult(title, choices) : undefined;
  };
}
