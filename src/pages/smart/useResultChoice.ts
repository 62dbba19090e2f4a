import { useEffect, useEffectEvent, useRef } from 'react';
import { chooseTimed } from '../../components/actions/wheels';
import { useNavigation } from '../../components/useNavigation';
import { callCloud } from '../../network/callCloud';
import type { DelayDictionary } from '../../network/contract/actions';

/**
 * Asks on two wheels after which delay an automation is switched (`type` 2) or a scene runs (3), and answers the
 * fields of an action that say it. What there is to choose is loaded with the screen; an earlier tap waits for it.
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
    const { delayList = [], resultList = [] } = (await load()) ?? {};
    if (!isOpen()) return;
    const chosen = await chooseTimed({ title, delays: delayList, options: resultList });
    if (!chosen) return;
    const { delay, option } = chosen;
    return {
      ...{ executeJson: String(option.id), delay: delay.id },
      ...{ conditionValue: delay.text, conditionTitle: option.text },
    };
  };
}
