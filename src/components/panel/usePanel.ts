import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { NotificationKeys } from '../../config/constants';
import { NetParams } from '../../config/environment';
import { motion } from '../../config/look';
import { fit } from '../../network/answers';
import { callCloud, type CallOptions, type CloudAnswer } from '../../network/callCloud';
import { reasonOf } from '../../network/reasonOf';
import type { Id } from '../../contract/call';
import type { DeviceMessage, DeviceRecord } from '../../contract/device/device';
import { lanClient, lanCommand, lanStatusRequest } from '../../network/lan';
import { eventBus } from '../../utils/eventBus';
import { sameId } from '../../utils/ids';
import { parseJson } from '../../utils/json';
import { retold } from '../../utils/news';
import { Toast } from '../../utils/overlays';
import { useNavigation } from '../../navigation/useNavigation';
import { useRepeat } from '../loading/useRepeat';
import { conclude, hear, learn, shownOf, type Dialogue, type Values } from './dialogue';
import { initialState, readFields, writeFields, type Attributes, type Fields } from './fields';

/** Params of every panel. In the LAN mode there is no device record, only the device's place at its gateway. */
export interface PanelRouteParams {
  title?: string;
  deviceData?: DeviceRecord;
  isTCP?: boolean;
  tcpDeviceType?: string;
  tcpDeviceId?: string;
  tcpOrder?: string;
}

/** Describes a kind of device: the values in its panel, and how they are requested and changed. */
export interface PanelSpec<State> {
  /** Empty for devices that only receive commands, such as those of a remote. */
  fields: Fields<State>;
  /** Attributes from the list's record, shown until the status arrives. */
  seed?: (device: DeviceRecord) => Attributes;
  /** Requests the status in another way. The result has the attributes as fields. */
  load?: (deviceId: Id, options: CallOptions) => Promise<CloudAnswer<object | undefined>>;
  /**
   * Seconds after each answer until the status is requested again, for devices that don't push it. A function if that
   * depends on the state.
   */
  every?: number | ((state: State) => number | undefined);
  /**
   * Returns the attributes of a push that concern this panel. By default those of pushes about the device itself.
   * 'reload': pushes only tell that something has changed.
   */
  push?:
    'reload' | ((message: DeviceMessage, state: State, isOwn: boolean) => Attributes | false | undefined);
  /** Values for attributes that a status lacks. Not applied to pushes. */
  without?: Attributes;
  /** An answer without a status text tells nothing about the device, so that what is known stays. */
  needsText?: boolean;
  /** The toast for an unreadable status. */
  unreadable?: string;
  /**
   * Shows a command's values only after the cloud has accepted it, for safety: a door or a live wire, for example. The
   * buttons don't wait: a door that was opened by mistake can be locked at once.
   */
  waits?: boolean;
  /** Other values that a command changes: dimming a lamp also switches it on. */
  implies?: (asked: Partial<State>) => Partial<State>;
  /** Corrects reported values, if one limits another. */
  settle?: (state: State) => State;
  /** Returns why a value can't be set now. The panel shows that in a toast. */
  refuse?: (asked: Partial<State>, state: State) => string | false | undefined;
  /** Sends a command in another way than `sendCommand()`. */
  send?: (deviceId: Id, attributes: Attributes) => Promise<{ ok: boolean; msg?: string }>;
  /** Shows the cloud's message even for an accepted command. */
  tells?: boolean;
  lan?: {
    /** Codes by attribute. Only the first of these attributes that a command contains is sent. */
    codes: Record<string, number>;
    /** Converts the gateway's status text to attributes. */
    read: (statusText: string) => Attributes;
  };
}

interface SendOptions {
  /** Leaves a released slider where it is even after a refusal. A number: for that many milliseconds. */
  stays?: boolean | number;
}

/** Requests the status. Its attributes come as JSON text, beside other fields, and may be missing altogether. */
async function loadStatus(
  deviceId: Id,
  options: CallOptions,
  msg = '数据异常',
): Promise<CloudAnswer<object>> {
  const answer = await callCloud('getDeviceStatus', { deviceId }, options);
  if (!answer.ok) return answer;
  const { deviceStatus } = answer.result ?? {};
  // In brackets, since the text is null for a device that never reported.
  const [attributes] = parseJson<unknown[]>(`[${deviceStatus || null}]`, []);
  if (typeof attributes === 'object')
    return { ok: true, result: { ...answer.result, ...Object(fit(attributes)) } };
  if (!options.quiet) Toast.show(msg);
  return { ok: false, msg };
}

/** Sets `controllerStatus`: lists tell in one of two fields, and in several forms, whether a device is online. */
function withOnline(device: DeviceRecord): DeviceRecord {
  const flags = [device.controllerStatus, device.onLine].filter((flag) => flag != null);
  return flags.length ? { ...device, controllerStatus: Number(flags.some(Number)) } : device;
}

/** Returns a function that sends commands. A few kinds of devices call the id `deviceId`. */
export const sendCommand =
  (
    idName: 'id' | 'deviceId' = 'id',
    options: CallOptions = { timeout: NetParams.networkUserReactTimeoutTime },
  ) =>
  (id: Id, attributes: Attributes) =>
    callCloud('controlCommon', { ...attributes, [idName]: id }, options);

/** Sends a command to the local gateway, which doesn't answer, so it counts as accepted once it is written. */
function controlByTCP(codes: Record<string, number> = {}, lanKey: string, body: Attributes) {
  const wire = Object.keys(codes).find((name) => name in body);
  const written = wire !== undefined && lanClient.write(lanCommand(lanKey, codes[wire], Number(body[wire])));
  if (!written) Toast.show('控制出错，请检查连接后重试。');
  return written;
}

/**
 * Connects a panel to its device: requests the status when the panel opens and after missed pushes, follows pushes, and
 * sends commands. A command's values show at once, and are taken back if it is refused.
 *
 *     const lamp: PanelSpec<{ light: number }> = { fields: { light: whole('light') } };
 *     const { state, send } = usePanel(lamp);
 *     await send({ light: 50 });
 */
export function usePanel<State extends object>(spec: PanelSpec<State>) {
  const params = (useRoute().params ?? {}) as PanelRouteParams;
  const { isOpen } = useNavigation();
  const { isTCP = false, tcpDeviceType, tcpDeviceId, tcpOrder } = params;
  const lanKey = [tcpDeviceType, tcpDeviceId, tcpOrder].join('-');
  const [device, setDevice] = useState(params.deviceData && withOnline(params.deviceData));
  const [title, setTitle] = useState(params.title ?? '');
  const [dialogue, setDialogue] = useState<Dialogue<State>>(() => {
    const seed = device && spec.seed?.(device);
    return { said: seed ? readFields(spec.fields, seed) : {}, commands: [] };
  });
  /** The outcome of the last status request. */
  const [answered, setAnswered] = useState<{ ok: boolean; reason?: string }>();
  const [isLoaded, setLoaded] = useState(false);
  const asking = useRef<AbortController>(undefined);
  const lastCommand = useRef(0);

  const known = shownOf(spec.waits ? { ...dialogue, commands: [] } : dialogue);
  const state = { ...initialState(spec.fields), ...known };

  const settle = (now: Dialogue<State>): Dialogue<State> => {
    const isWhole = Object.keys(spec.fields).every((name) => name in now.said);
    return spec.settle && isWhole ? { ...now, said: spec.settle(now.said as State) } : now;
  };
  const report = (attributes: Attributes) => {
    const values = readFields(spec.fields, attributes);
    setDialogue((now) => settle(hear(now, values)));
  };

  /**
   * Requests the status. Only the answer to the latest request counts. By default only the first failure shows a toast,
   * since the panel then shows that it has no status.
   */
  const reload = async (quiet = answered?.ok === false) => {
    // The panel may have been closed while a command was sent.
    if (!isOpen() || !Object.keys(spec.fields).length) return;
    if (isTCP) return void lanClient.write(lanStatusRequest(lanKey));
    if (!device) return;
    asking.current?.abort();
    const { signal } = (asking.current = new AbortController());
    setDialogue((now) => ({ ...now, news: [] }));
    const options = { signal, quiet };
    const answer = await (spec.load?.(device.deviceId, options) ??
      loadStatus(device.deviceId, options, spec.unreadable));
    if (signal.aborted) return;
    setAnswered({ ok: answer.ok, reason: reasonOf(answer) });
    if (!answer.ok) return setDialogue((now) => ({ ...now, news: undefined, isLost: !now.news?.length }));
    setLoaded(true);
    const told: Attributes = { ...answer.result };
    const status = spec.needsText && !told.deviceStatus ? told : { ...spec.without, ...told };
    const values = readFields(spec.fields, status);
    setDialogue((now) =>
      settle({ ...now, said: retold({ ...now.said, ...values }, now.news), news: undefined, isLost: false }),
    );
    const isCollect = (status.isCollect as boolean | undefined) ?? device.isCollect;
    // The device's settings may have changed the favorite meanwhile.
    setDevice((now) => now && (now.isCollect === device.isCollect ? { ...now, isCollect } : now));
  };
  const ask = useEffectEvent(() => void reload());

  const updateDeviceStatus = useEffectEvent((message: DeviceMessage) => {
    const isOwn = sameId(message.deviceId, device?.deviceId);
    if (isOwn && (spec.push === 'reload' || Number(message.isRecovery) === 1)) {
      void reload();
    } else if (spec.push !== 'reload') {
      const attributes = spec.push ? spec.push(message, state, isOwn) : isOwn && message;
      if (attributes) report(attributes);
    }
    const online = message.OnLine ?? message.Online;
    if (isOwn && online != null) setDevice((now) => now && { ...now, controllerStatus: Number(online) });
  });
  const updateDeviceStatusByTCP = useEffectEvent((statusText: string) => {
    if (statusText && spec.lan) report(spec.lan.read(statusText));
  });

  useEffect(() => {
    const ends = isTCP
      ? [
          lanClient.onStatus(lanKey, (statusText) => updateDeviceStatusByTCP(statusText)),
          lanClient.onState((connection) => connection === 'connected' && ask()),
        ]
      : [
          eventBus.on(NotificationKeys.kWebsocketDeviceNotification, (message) =>
            updateDeviceStatus(message),
          ),
          eventBus.on(NotificationKeys.kPushMissedNotification, () => ask()),
        ];
    return () => ends.forEach((end) => end());
  }, [isTCP, lanKey]);

  useEffect(() => {
    ask();
    return () => asking.current?.abort();
  }, [isTCP, lanKey]);
  const every = typeof spec.every === 'function' ? spec.every(state) : spec.every;
  useRepeat(every, answered, () => void reload());

  const controlDevice = async (attributes: Attributes) => {
    if (!device) return false;
    const { ok, msg } = await (spec.send ?? sendCommand())(device.deviceId, attributes);
    if (ok && spec.tells && msg && isOpen()) Toast.show(msg);
    return ok;
  };
  const refuses = (values: Partial<State>) => {
    const reason = spec.refuse?.(values, state);
    if (reason) Toast.show(reason);
    return Boolean(reason);
  };

  /** Sends values of the panel by their field names. Other names, such as a motion, are sent unchanged. */
  const send = async (given: Partial<State> & Attributes, { stays }: SendOptions = {}): Promise<boolean> => {
    const own = Object.entries(given).filter(([name]) => name in spec.fields);
    const values = Object.fromEntries(own) as Partial<State>;
    const isRefused = refuses(values);
    if (isRefused && !stays) return false;
    // Implied values are a separate command, since they must not stay after a refusal, even if the value itself does.
    const id = (lastCommand.current += 2);
    const asked = [
      { id, values },
      { id: id + 1, values: spec.implies?.(values) ?? {} },
    ];
    setDialogue((now) => ({ ...now, held: undefined, commands: [...now.commands, ...asked] }));

    const body = writeFields(spec.fields, given);
    const command = () => (isTCP ? controlByTCP(spec.lan?.codes, lanKey, body) : controlDevice(body));
    const accepted = !isRefused && (await command());
    // Waits until the slider has arrived there, so that the person sees it return.
    const rest = isRefused ? motion.follow : stays;
    if (!accepted && typeof rest === 'number') await new Promise((resolve) => setTimeout(resolve, rest));
    setDialogue((now) => conclude(conclude(now, id, accepted || rest === true), id + 1, accepted));
    return accepted;
  };

  const retry = () => {
    setAnswered(undefined);
    void reload(false);
  };

  const isUnknown = (name: keyof State) => known[name] === undefined && !isLoaded && !isTCP;
  const seek = () => {
    if (!dialogue.news) retry();
    Toast.show('数据加载中，请稍后');
  };

  return {
    /** Reported or requested values, or a field's `initial` one where neither is known. */
    state,
    /** The same without unknown values. */
    known,
    send,
    /** Shows a value during a drag. `send` or `drop` must follow. */
    preview: (values: Partial<State>) => setDialogue((now) => ({ ...now, held: { ...now.held, ...values } })),
    /** Ends a drag without a command. */
    drop: () => setDialogue((now) => ({ ...now, held: undefined })),
    /** During a drag, drawings must follow the finger without an animation. */
    isHeld: dialogue.held !== undefined,
    /** The status has been loaded, so settings that are only saved as a whole may be changed. */
    isLoaded,
    /** Sets values that no command sets. */
    set: (values: Values<State>) => setDialogue((now) => learn(now, values)),
    /** Defined if the status failed to load. */
    retry: answered?.ok === false ? retry : undefined,
    /** Whether the panel should say so: not any more once anything has become known since. */
    isLost: dialogue.isLost,
    /** The cloud's reason for that failure, as in `useAnswer`. */
    reason: answered?.reason,
    /** Resolves when the answer is there. */
    reload,
    /**
     * Whether nobody has told this value yet, so that nothing may be sent that follows from it. Once the status has
     * loaded, a value that it left out counts as the field's `initial` one.
     */
    isUnknown,
    /** For a tap that needs an unknown value: says so, and requests the status unless that is under way. */
    seek,
    /** For a tap that changes a value to the next one. Calls `seek` while the value isn't known. */
    turn<Name extends keyof State>(name: Name, next: (value: State[Name]) => State[Name]) {
      if (isUnknown(name)) seek();
      else void send({ [name]: next(state[name]) } as Partial<State> & Attributes);
    },
    device,
    setDevice,
    title,
    setTitle,
    isTCP,
  };
}

export type Panel<State extends object = object> = ReturnType<typeof usePanel<State>>;
/** The parts of a panel's state that its frame needs. */
export type PanelFrame = Pick<
  Panel,
  'device' | 'setDevice' | 'title' | 'setTitle' | 'isTCP' | 'isLost' | 'retry' | 'reason'
>;
