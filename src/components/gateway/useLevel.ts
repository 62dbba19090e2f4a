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
 * How far a device in a gateway's list is on, and the way to change it: 0 or 1 from a switch, up to 100 from a slider.
 * The row shows what was asked for until the answer, then the truth. One command is under way at a time; of those that
 * were given meanwhile only the last one still counts.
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
    // What came of it counts, once the list knows it: a lamp comes back as bright as it was.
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
