import { startOf, type ActionWords } from '../../../components/actions/useEditAction';
import { chooseTimed } from '../../../components/actions/wheels';
import type { DelayDictionary } from '../../../contract/smart/actions';

/**
 * Asks on two wheels for a delay, and for what then happens to an automation or a scene. Returns the matching fields of
 * an action; the wheels start at those of `before`.
 */
export async function chooseResult(title: string, choices: DelayDictionary = {}, before: ActionWords = {}) {
  const { delayList = [], resultList = [] } = choices;
  const start = startOf(before);
  const chosen = await chooseTimed({ title, delays: delayList, options: resultList, start });
  if (!chosen) return;
  const { delay, option } = chosen;
  return {
    executeJson: String(option.id),
    delay: delay.id,
    conditionValue: delay.text,
    conditionTitle: option.text,
  };
}
