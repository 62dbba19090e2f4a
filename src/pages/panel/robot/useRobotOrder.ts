import { useRef } from 'react';
import { NotificationKeys } from '../../../config/constants';
import type { BodyOf, ResultOf } from '../../../contract';
import { callCloud } from '../../../network/callCloud';
import { eventBus } from '../../../utils/eventBus';
import { Spinner } from '../../../utils/overlays';

/** The robots' own service takes it over a moment after the cloud. */
const MOMENT = 1000;

/** Calls a robot or sends it away, once at a time: `onDone` when its lists know of it. */
export function useRobotOrder<Key extends 'createRobotTask' | 'robotTaskCancel'>(
  key: Key,
  onDone: (result: ResultOf<Key>) => void,
) {
  const isSent = useRef(false);
  return async (body: BodyOf<Key>) => {
    if (isSent.current) return;
    isSent.current = true;
    Spinner.show();
    const answer = await callCloud(key, body);
    if (answer.ok) await new Promise((resolve) => setTimeout(resolve, MOMENT));
    isSent.current = false;
    Spinner.close();
    if (!answer.ok) return;
    eventBus.emit(NotificationKeys.kRobotHomeInfoChangedNoti);
    onDone(answer.result);
  };
}
