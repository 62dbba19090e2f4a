import { useRef, useState } from 'react';
import { NotificationKeys } from '../../config/constants';
import { NetParams } from '../../config/environment';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import { eventBus } from '../../utils/eventBus';
import { sameId } from '../../utils/ids';
import { numberOf } from '../../utils/json';
import type { RowStore } from '../list/rowStore';

/**
 * The level of a device in a gateway's list, and a function that changes it: 0 or 1 from a switch, up to 100 from a
 * slider. Until the answer, the row shows the requested level. Only one command is sent at a time; of those that are
 * given meanwhile, only the last one is sent.
 */
export function useLevel<Row extends { deviceId?: Id; value?: Id }>(
  store: RowStore<Row>,
  id: Id,
  { value }: Row,
  options?: { spinner?: boolean },
): [level: number, send: (level: number) => void] {
  const [asked, setAsked] = useState<number>();
  const newest = useRef(0);
  const underWay = useRef(Promise.resolve());

  const run = async (level: number, turn: number) => {
    if (turn !== newest.current) return;
    const before = store.get(id);
    let isReported = false;
    const end = eventBus.on(NotificationKeys.kWebsocketDeviceNotification, ({ deviceId }) => {
      isReported ||= sameId(deviceId, before?.deviceId ?? id);
    });
    const timeout = NetParams.networkUserReactTimeoutTime;
    const { ok } = await callCloud('deviceUpdate', { id, status: level }, { timeout, ...options });
    end();
    // If the list has a newly reported level, that holds: a lamp that is switched on returns to its last brightness.
    const stands = (row: Row) => isReported && row.value !== before?.value;
    store.update(id, (row) => (ok && !stands(row) ? { ...row, value: level } : row));
    if (turn === newest.current) setAsked(undefined);
  };
  const send = (level: number) => {
    const turn = ++newest.current;
    setAsked(level);
    underWay.current = underWay.current.then(() => run(level, turn));
  };
  return [asked ?? numberOf(value) ?? 0, send];
}
