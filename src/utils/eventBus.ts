import { useEffectEvent, useLayoutEffect } from 'react';
import type { NotificationKeys } from '../config/constants';
import type { Id } from '../contract/call';
import type { DeviceMessage } from '../contract/device/device';

type EventName = (typeof NotificationKeys)[keyof typeof NotificationKeys];

/** An opened home-screen shortcut. */
export interface ShortcutEvent {
  type: 'scene' | 'device' | 'excuteScene' | 'excuteDevice' | (string & {});
  sceneId?: string;
  sceneName?: string;
  deviceId?: string;
  deviceName?: string;
  status?: number | string;
}

interface Payloads {
  /** `isPulled`: the person has pulled the dashboard down. */
  HouseInfoChangeNotification: { isPulled?: boolean } | undefined;
  /** The name of the house that opens, where it is known. */
  OtherHouseNotification: string | undefined;
  WebsocketDeviceNotification: DeviceMessage;
  /**
   * `isCollectChanged`: a favorite was added or removed, which device lists already show. `renamed`: a gateway, whose
   * open list of devices is headed by its name.
   */
  DeviceStatusChangeNotification:
    { isCollectChanged?: boolean; renamed?: { id: Id; name: string } } | undefined;
  /** False if the chosen air detector has the id 0, which belongs to no device. */
  DeviceChangeNotification: boolean;
  LockDeletedNotification: Id;
  /** The page of the Home tab: 0 scenes, 1 devices, 2 automations. */
  ChangeTabs: number;
  kRNShortCutsNotification: ShortcutEvent;
  /** A Siri shortcut was 1 added, 2 changed, 3 deleted. */
  kRNAddSiriSuccess: 1 | 2 | 3;
  kWebsocketReconnectNotification: undefined;
  PushMissedNotification: undefined;
  RefusedNotification: undefined;
}

type Payload<Name extends EventName> = Name extends keyof Payloads ? Payloads[Name] : unknown;
type Listener = (payload: never) => void;

const listeners = new Map<EventName, Set<Listener>>();

export const eventBus = {
  emit<Name extends EventName>(
    name: Name,
    ...[payload]: undefined extends Payload<Name> ? [payload?: Payload<Name>] : [payload: Payload<Name>]
  ): void {
    // A copy: a listener may add or remove others.
    for (const listener of [...(listeners.get(name) ?? [])]) listener(payload as never);
  },

  /** Returns the function that ends the subscription. */
  on<Name extends EventName>(name: Name, listener: (payload: Payload<Name>) => void): () => void {
    const set = listeners.get(name) ?? new Set();
    listeners.set(name, set);
    const entry: Listener = (payload) => listener(payload);
    set.add(entry);
    return () => void set.delete(entry);
  },
};

/** Listens while the component is mounted; the listener always sees the latest props and state. */
export function useEvent<Name extends EventName>(
  name: Name,
  listener: (payload: Payload<Name>) => void,
): void {
  const latest = useEffectEvent(listener);
  // A layout effect listens before any ordinary effect of the same render can emit the event.
  useLayoutEffect(() => eventBus.on(name, (payload) => latest(payload)), [name]);
}
