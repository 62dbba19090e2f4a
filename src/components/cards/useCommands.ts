import { useRef, useState } from 'react';
import { NotificationKeys } from '../../config/constants';
import { NetParams } from '../../config/environment';
import { callCloud } from '../../network/callCloud';
import type { BodyOf } from '../../contract';
import type { Id } from '../../contract/call';
import type { DeviceMessage } from '../../contract/device/device';
import { eventBus } from '../../utils/eventBus';
import type { RowStore } from '../list/rowStore';

export type Command = { status: 0 | 1; value?: undefined } | { value: number; status?: undefined };

/** Returns whether the device did it. A `step`, such as "next song", is sent even if another command follows. */
export type Send = (command: Command, step?: boolean) => Promise<boolean>;

interface Options<Row> {
  /** What the cloud is sent for a command. */
  bodyOf?: (id: Id, command: Command) => BodyOf<'deviceUpdate'>;
  /** Whether a message says anew what a command changes: `status` or `value`. */
  isReport: (message: DeviceMessage, before: Row | undefined, field: 'status' | 'value') => boolean;
  /** The row shows a report only once the list has been loaded anew. */
  reloads?: boolean;
  spinner?: boolean;
}

/**
 * Sends the commands that are given in a list's row. Until the answer, the row shows the requested state. Only one
 * command is sent at a time; of those that are given meanwhile, only the last one is sent.
 */
export function useCommands<Row extends { status?: Id; value?: Id | null }>(
  store: RowStore<Row>,
  id: Id,
  { bodyOf = (id, command) => ({ id, ...command }), isReport, reloads, spinner }: Options<Row>,
): [asked: { status?: number; value?: number } | undefined, send: Send] {
  const [asked, setAsked] = useState<{ status?: number; value?: number }>();
  const newest = useRef<{ status?: Command; value?: Command; any?: Command }>({});
  const underWay = useRef<Promise<unknown>>(Promise.resolve());

  const run = async (command: Command, step?: boolean) => {
    const field = command.status === undefined ? 'value' : 'status';
    if (newest.current[field] !== command && !step) return false;
    const before = store.get(id);
    let isReported = false;
    const end = eventBus.on(NotificationKeys.kWebsocketDeviceNotification, (message) => {
      isReported ||= isReport(message, before, field);
    });
    const timeout = NetParams.networkUserReactTimeoutTime;
    const { ok } = await callCloud('deviceUpdate', bodyOf(id, command), { timeout, spinner });
    end();
    // A report that came meanwhile outweighs the command, since the device may not go as far as requested.
    const hasReport = (row: Row) => isReported && (!reloads || row[field] !== before?.[field]);
    store.update(id, (row) => (ok && !hasReport(row) ? { ...row, ...command } : row));
    if (newest.current.any === command) setAsked(undefined);
    return ok;
  };

  const send: Send = (command, step) => {
    const field = command.status === undefined ? 'value' : 'status';
    newest.current = { ...newest.current, [field]: command, any: command };
    setAsked((others) => ({ ...others, ...command }));
    const done = underWay.current.then(() => run(command, step));
    underWay.current = done;
    return done;
  };
  return [asked, send];
}
