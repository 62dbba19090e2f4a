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

/** What every panel is opened with. Without the cloud there is no record, but the device's place at its gateway. */
export interface PanelRouteParams {
  title?: string;
  deviceData?: DeviceRecord;
  isTCP?: boolean;
  tcpDeviceType?: string;
  tcpDeviceId?: string;
  tcpOrder?: string;
}

/** A kind of device: what its panel shows, and how that is asked for and changed. */
export interface PanelSpec<State> {
  /** None, and nothing is asked for: a remote only sends. */
  fields: Fields<State>;
  /** What the record of the list already tells, until the status comes. */
  seed?: (device: DeviceRecord) => Attributes;
  /** Asks for the status in another way; its answer holds the fields as they are. */
  load?: (deviceId: Id, options: CallOptions) => Promise<CloudAnswer<object | undefined>>;
  /**
   * Seconds after an answer until the status is asked for again, of a device that does not push it. Some only say
   * something new in certain states.
   */
  every?: number | ((state: State) => number | undefined);
  /**
   * The attributes of a push that concern this panel; normally those of the device's own. "reload" where a push only
   * says that something has changed.
   */
  push?:
    'reload' | ((message: DeviceMessage, state: State, isOwn: boolean) => Attributes | false | undefined);
  /** What a status means that leaves these out. A push that does says nothing about them. */
  without?: Attributes;
  /** Said about a status that makes no sense. */
  unreadable?: string;
  /** What was asked for shows only once the cloud took it: a door may still stand open, a wire still be live. */
  waits?: boolean;
  /** What a command changes besides: a lamp that is dimmed is on. */
  implies?: (asked: Partial<State>) => Partial<State>;
  /** Puts right what the device reports, where one value bounds another. */
  settle?: (state: State) => State;
  /** Why a value cannot be set now: said to whoever tries. */
  refuse?: (asked: Partial<State>, state: State) => string | false | undefined;
  /** Gives a command in another way than `sendCommand()`. */
  send?: (deviceId: Id, attributes: Attributes) => Promise<{ ok: boolean; msg?: string }>;
  /** What the cloud says to a command is shown also when it was accepted. */
  tells?: boolean;
  lan?: {
    /** The first of these wire names that a command holds is sent, under its code. */
    codes: Record<string, number>;
    /** A status text of the gateway as attributes. */
    read: (statusText: string) => Attributes;
  };
}

interface SendOptions {
  /** A released slider stays where it is, whatever the answer; with a number, for so many ms after a refusal. */
  stays?: boolean | number;
}

/** The attributes, which come as a text, and what stands beside them. */
async function loadStatus(
  deviceId: Id,
  options: CallOptions,
  msg = '数据异常',
): Promise<CloudAnswer<object>> {
  const answer = await callCloud('getDeviceStatus', { deviceId }, options);
  if (!answer.ok) return answer;
  const { deviceStatus, ...beside } = answer.result ?? {};
  // In brackets, for a device that never said anything has null.
  const [attributes] = parseJson<unknown[]>(`[${deviceStatus || null}]`, []);
  if (typeof attributes === 'object') return { ok: true, result: { ...beside, ...Object(fit(attributes)) } };
  if (!options.quiet) Toast.show(msg);
  return { ok: false, msg };
}

/** Lists say in one of two fields whether a device is online: as a number, as text or as a truth. */
function withOnline(device: DeviceRecord): DeviceRecord {
  const flags = [device.controllerStatus, device.onLine].filter((flag) => flag != null);
  return flags.length ? { ...device, controllerStatus: Number(flags.some(Number)) } : device;
}

/** Gives a command to a device, whose id has another name for a few kinds. */
export const sendCommand =
  (
    idName: 'id' | 'deviceId' = 'id',
    options: CallOptions = { timeout: NetParams.networkUserReactTimeoutTime },
  ) =>
  (id: Id, attributes: Attributes) =>
    callCloud('controlCommon', { ...attributes, [idName]: id }, options);

/** The gateway answers nothing: what was written counts as accepted. */
function controlByTCP(codes: Record<string, number> = {}, lanKey: string, body: Attributes) {
  const wire = Object.keys(codes).find((name) => name in body);
  const written = wire !== undefined && lanClient.write(lanCommand(lanKey, codes[wire], Number(body[wire])));
  if (!written) Toast.show('控制出错，请检查连接后重试。');
  return written;
}

/**
 * The life of a panel: the status when it opens and whenever something may have been missed, pushes while it is open,
 * commands. What was asked for shows at once; a refusal puts it back.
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
  /** The last answer to a question for the status. */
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

  /** Only the last question counts. */
  const reload = async () => {
    // A command may have been given just before the panel was left.
    if (!isOpen() || !Object.keys(spec.fields).length) return;
    if (isTCP) return void lanClient.write(lanStatusRequest(lanKey));
    if (!device) return;
    asking.current?.abort();
    const { signal } = (asking.current = new AbortController());
    setDialogue((now) => ({ ...now, news: [] }));
    // What the panel says already need not be told with every try.
    const options = { signal, quiet: answered?.ok === false };
    const answer = await (spec.load?.(device.deviceId, options) ??
      loadStatus(device.deviceId, options, spec.unreadable));
    if (signal.aborted) return;
    setAnswered({ ok: answer.ok, reason: reasonOf(answer) });
    if (!answer.ok) return setDialogue((now) => ({ ...now, news: undefined }));
    setLoaded(true);
    const status: Attributes = { ...spec.without, ...answer.result };
    const values = readFields(spec.fields, status);
    setDialogue((now) =>
      settle({ ...now, said: retold({ ...now.said, ...values }, now.news), news: undefined }),
    );
    const isCollect = (status.isCollect as boolean | undefined) ?? device.isCollect;
    // The settings may have changed the star since.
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
    const options = { timeout: NetParams.networkUserReactTimeoutTime, spinner: spec.waits };
    const { ok, msg } = await (spec.send ?? sendCommand('id', options))(device.deviceId, attributes);
    if (ok && spec.tells && msg && isOpen()) Toast.show(msg);
    return ok;
  };
  const refuses = (values: Partial<State>) => {
    const reason = spec.refuse?.(values, state);
    if (reason) Toast.show(reason);
    return Boolean(reason);
  };

  /** Fields by their names in the panel; anything else, such as a motion, goes to the device as it is. */
  const send = async (given: Partial<State> & Attributes, { stays }: SendOptions = {}): Promise<boolean> => {
    const own = Object.entries(given).filter(([name]) => name in spec.fields);
    const values = Object.fromEntries(own) as Partial<State>;
    const isRefused = refuses(values);
    if (isRefused && !stays) return false;
    // What follows from it is a command of its own: where the value stays after a refusal, that does not.
    const id = (lastCommand.current += 2);
    const asked = [
      { id, values },
      { id: id + 1, values: spec.implies?.(values) ?? {} },
    ];
    setDialogue((now) => ({ ...now, held: undefined, commands: [...now.commands, ...asked] }));

    const body = writeFields(spec.fields, given);
    const command = () => (isTCP ? controlByTCP(spec.lan?.codes, lanKey, body) : controlDevice(body));
    const accepted = !isRefused && (await command());
    // A slider sees that its value goes back when it has been there.
    const rest = isRefused ? motion.follow : stays;
    if (!accepted && typeof rest === 'number') await new Promise((resolve) => setTimeout(resolve, rest));
    setDialogue((now) => conclude(conclude(now, id, accepted || rest === true), id + 1, accepted));
    return accepted;
  };

  const retry = () => {
    setAnswered(undefined);
    void reload();
  };

  const seek = () => {
    if (!dialogue.news) retry();
    Toast.show('数据加载中，请稍后');
  };

  return {
    /** What the device said or was asked for; where neither is known, how a device begins. */
    state,
    /** The same without what nobody knows. */
    known,
    send,
    /** Shows a value under the finger; `send` must follow. */
    preview: (values: Partial<State>) => setDialogue((now) => ({ ...now, held: { ...now.held, ...values } })),
    /** A finger moves: what is drawn follows it at once, not in its own pace. */
    isHeld: dialogue.held !== undefined,
    /** The status came, whatever it left out: what is saved whole may be changed now. */
    isLoaded,
    /** For values that are not set by a command. */
    set: (values: Values<State>) => setDialogue((now) => learn(now, values)),
    /** There when the status could not be had. */
    retry: answered?.ok === false ? retry : undefined,
    /** Why the status did not come, as in `useAnswer`. */
    reason: answered?.reason,
    /** Done when the answer is there. */
    reload,
    /** For a tap that needs what nobody knows yet: asks for it, unless its answer is on the way. */
    seek,
    /** For a tap that goes on from a value. Before the status came, one that nobody knows leads nowhere. */
    turn<Name extends keyof State>(name: Name, next: (value: State[Name]) => State[Name]) {
      if (known[name] === undefined && !isLoaded && !isTCP) seek();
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
/** What the frame of a panel needs of it. */
export type PanelFrame = Pick<
  Panel,
  'device' | 'setDevice' | 'title' | 'setTitle' | 'isTCP' | 'retry' | 'reason'
>;
