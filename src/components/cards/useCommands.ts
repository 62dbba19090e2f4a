import { useRef, useState } from 'react';
import { NotificationKeys } from '../../config/constants';
import { NetParams } from '../../config/environment';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { DeviceRecord } from '../../contract/device/device';
import { eventBus } from '../../utils/eventBus';
import type { RowStore } from '../list/rowStore';
import { reportOf } from './mergeDeviceStatus';

export type Command = { status: 0 | 1; value?: undefined } | { value: number; status?: undefined };

/** Returns whether the device did it. A `step`, such as "next song", is sent even if another command follows. */
export type Send = (command: Command, step?: boolean) => Promise<boolean>;

/**
 * Sends the commands of a card's quick control. Until the answer, the card shows the requested state. Only one command
 * is sent at a time; of those that are pressed meanwhile, only the last one is sent.
 */
export function useCommands(
  store: RowStore<DeviceRecord>,
  id: Id,
): [asked: Partial<DeviceRecord> | undefined, send: Send] {
  const [asked, setAsked] = useState<Partial<DeviceRecord>>();
  const newest = useRef<{ status?: Command; value?: Command; any?: Command }>({});
  const underWay = useRef<Promise<unknown>>(Promise.resolve());

  const run = async (command: Command, step?: boolean) => {
    const field = command.status === undefined ? 'value' : 'status';
    if (newest.current[field] !== command && !step) return false;
    const device = store.get(id);
    const options = { timeout: NetParams.networkUserReactTimeoutTime };
    let isReported = false;
    const end = eventBus.on(NotificationKeys.kWebsocketDeviceNotification, (message) => {
      isReported ||= device !== undefined && field in reportOf(device, message);
    });
    const { ok } = await callCloud('deviceUpdate', { id, ...command }, options);
    end();
    // A report that came meanwhile outweighs the command, since the device may not go as far as requested.
    store.update(id, (row) => (ok && !isReported ? { ...row, ...command } : row));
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
