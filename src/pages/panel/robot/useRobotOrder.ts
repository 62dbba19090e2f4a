import { useRef } from 'react';
import { NotificationKeys } from '../../../config/constants';
import type { BodyOf, ResultOf } from '../../../contract';
import { callCloud } from '../../../network/callCloud';
import { eventBus } from '../../../utils/eventBus';
import { Spinner } from '../../../utils/overlays';

/** Milliseconds until the robots' own service has the order, too, which the cloud accepts first. */
const MOMENT = 1000;

/** Creates or cancels an order, one request at a time. `onDone` runs when the order lists are up to date. */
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
