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

/** Answers whether the device did it. A `step` says where to go from here: each one counts. */
export type Send = (command: Command, step?: boolean) => Promise<boolean>;

/**
 * What a card's quick control asks of its device. The card shows what was asked for until the answer, then the truth.
 * One command is under way at a time; of several that were pressed meanwhile only the last one still counts.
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
    const device = store.get(id);
    if (!device || (newest.current[field] !== command && !step)) return false;
    const options = { timeout: NetParams.networkUserReactTimeoutTime };
    let isReported = false;
    const end = eventBus.on(NotificationKeys.kWebsocketDeviceNotification, (message) => {
      isReported ||= field in reportOf(device, message);
    });
    const { ok } = await callCloud('deviceUpdate', { id: device.deviceId, ...command }, options);
    end();
    // What the device said meanwhile counts: it may not go as far as it was asked to. It is drawn now at the latest.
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
