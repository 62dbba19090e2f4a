import { useEffect, useRef } from 'react';
import { callCloud } from '../../network/callCloud';
import type { ActionOption, ExecuteAttribute } from '../../contract/smart/actions';
import type { Id } from '../../contract/call';
import { writeActions } from '../../utils/actions';
import { keyOf } from './AttributeLines';
import { chooseTimed } from './wheels';

/** An action as scenes and automations show it: `conditionValue` is the delay, `conditionTitle` what happens. */
export interface ActionWords {
  conditionValue?: string;
  conditionTitle?: string;
  conditionUnit?: string;
}

interface Edited extends ActionWords {
  title: string;
  deviceId: Id;
  /** The id of the action to edit, in a scene or in an automation. */
  sceneDetailId?: Id;
  intelligentExecuteId?: Id;
}

export interface ChosenAction extends Required<ActionWords> {
  executeJson: string;
  /** The id of the delay, which is also in `executeJson`. */
  delay: Id;
  /** The chosen key of a panel. */
  panelButtonId?: Id;
}

/** Params for the screen on which several attributes are set. */
export interface SeveralAttributes {
  list: ExecuteAttribute[];
  timeList: ActionOption[];
}

/** The texts at which the wheels start. */
export const startOf = ({ conditionValue, conditionTitle = '', conditionUnit = '' }: ActionWords) =>
  [conditionValue, conditionTitle + conditionUnit] as const;

/**
 * Changes what a device does. If it has one attribute, the person sets that on wheels, and the result is the new
 * action. Otherwise the result is what the screen for several attributes needs.
 *
 *     const edited = await edit({ title: row.name, ...row });
 *     if (!edited) return;
 *     if ('list' in edited) push('ExecuteDeviceList', { ...edited, … });
 *     else save(edited.executeJson);
 */
export function useEditAction({ keepsDelays = false } = {}) {
  const delays = useRef<ActionOption[]>([]);
  const running = useRef<AbortController>(undefined);
  useEffect(() => () => running.current?.abort(), []);

  return async ({
    title,
    deviceId,
    sceneDetailId,
    intelligentExecuteId,
    ...words
  }: Edited): Promise<ChosenAction | SeveralAttributes | undefined> => {
    running.current?.abort();
    running.current = new AbortController();
    const options = { spinner: true, whenLeft: 'end', signal: running.current.signal } as const;
    if (!keepsDelays || !delays.current.length) {
      const answer = await callCloud('getDelayDictionary', { type: 4 }, options);
      if (!answer.ok) return;
      delays.current = answer.result?.delayList ?? [];
    }
    const question = { deviceId, sceneDetailId, intelligentExecuteId };
    const answer = await callCloud('getExecuteByDeviceId', question, options);
    const list = (answer.ok && answer.result) || [];
    const timeList = delays.current;
    if (list.length > 1) return { list, timeList };
    if (!list.length) return;
    const chosen = await chooseTimed({
      title,
      delays: timeList,
      options: list[0].value ?? [],
      start: startOf(words),
    });
    if (!chosen) return;
    const { delay, option } = chosen;
    return {
      executeJson: writeActions({ [keyOf(list[0])]: { value: option.id, delay: delay.id } }),
      delay: delay.id,
      conditionValue: delay.text,
      conditionTitle: option.text,
      conditionUnit: '',
      panelButtonId: option.panelButtonId,
    };
  };
}
