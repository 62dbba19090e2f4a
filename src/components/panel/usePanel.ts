import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { NotificationKeys } from '../../config/constants';
import { NetParams } from '../../config/environment';
import { callCloud } from '../../network/callCloud';
import type { DeviceMessage, DeviceRecord } from '../../network/contract/device';
import { lanClient, lanCommand, lanStatusRequest } from '../../network/lan';
import { eventBus } from '../../utils/eventBus';
import { sameId } from '../../utils/ids';
import { parseJson } from '../../utils/json';
import { Toast } from '../../utils/overlays';
import { conclude, hear, learn, shownOf, type Dialogue } from './dialogue';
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
  fields: Fields<State>;
  /** What the record of the list already tells, until the status comes. */
  seed?: (device: DeviceRecord) => Attributes;
  /** The attributes of a push that concern this panel; normally those of the device's own. */
  push?: (message: DeviceMessage, state: State) => Attributes | undefined;
  /** Puts right what the device reports, where one value bounds another. */
  settle?: (state: State) => State;
  command?: {
    /** Seconds; 5 normally. */
    timeout?: number;
    spinner?: boolean;
    idField?: 'id' | 'deviceId';
    /** Shows the cloud's `msg` also when it went well. */
    saysSo?: boolean;
  };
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

/** Answers whether it was accepted. */
async function controlDevice(options: PanelSpec<object>['command'], deviceId: unknown, body: Attributes) {
  const { idField = 'id', timeout = NetParams.networkUserReactTimeoutTime, spinner, saysSo } = options ?? {};
  const answer = await callCloud('controlCommon', { ...body, [idField]: deviceId }, { timeout, spinner });
  if (answer.ok && saysSo) Toast.show(answer.msg);
  return answer.ok;
}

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
  const { isTCP = false, tcpDeviceType, tcpDeviceId, tcpOrder } = params;
  const lanKey = [tcpDeviceType, tcpDeviceId, tcpOrder].join('-');
  const [device, setDevice] = useState<DeviceRecord | undefined>(params.deviceData);
  const [title, setTitle] = useState(params.title ?? '');
  const [dialogue, setDialogue] = useState<Dialogue<State>>(() => {
    const seed = device && spec.seed?.(device);
    return { said: seed ? readFields(spec.fields, ({ wire }) => seed[wire]) : {}, news: {}, commands: [] };
  });
  /** A new object asks for the status again. */
  const [question, setQuestion] = useState({});
  const [failed, setFailed] = useState<object>();
  const lastCommand = useRef(0);

  const known = shownOf(dialogue);
  const state = { ...initialState(spec.fields), ...known };

  const settle = (now: Dialogue<State>): Dialogue<State> => {
    const isWhole = Object.keys(spec.fields).every((name) => name in now.said);
    return spec.settle && isWhole ? { ...now, said: spec.settle(now.said as State) } : now;
  };
  const report = (attributes: Attributes) => {
    const values = readFields(spec.fields, ({ wire }) => attributes[wire]);
    setDialogue((now) => settle(hear(now, values)));
  };

  const updateDeviceStatus = useEffectEvent((message: DeviceMessage) => {
    const isOwn = sameId(message.deviceId, device?.deviceId);
    const attributes = spec.push ? spec.push(message, state) : isOwn && message;
    if (attributes) report(attributes);
    const online = message.OnLine ?? message.Online;
    if (isOwn && online != null) setDevice((now) => now && { ...now, controllerStatus: Number(online) });
  });
  const updateDeviceStatusByTCP = useEffectEvent((statusText: string) => {
    if (statusText && spec.lan) report(spec.lan.read(statusText));
  });

  const askAgain = () => {
    setDialogue((now) => ({ ...now, news: {} }));
    setQuestion({});
  };
  const onReturn = useEffectEvent(askAgain);
  useEffect(() => {
    const ends = isTCP
      ? [
          lanClient.onStatus(lanKey, (statusText) => updateDeviceStatusByTCP(statusText)),
          lanClient.onState((connection) => connection === 'connected' && onReturn()),
        ]
      : [
          eventBus.on(NotificationKeys.kWebsocketDeviceNotification, (message) =>
            updateDeviceStatus(message),
          ),
          eventBus.on(NotificationKeys.kWebsocketReconnectNotification, () => onReturn()),
        ];
    return () => ends.forEach((end) => end());
  }, [isTCP, lanKey]);

  const requestDeviceStatus = useEffectEvent(async (controller: AbortController) => {
    if (!device) return;
    const answer = await callCloud('getDeviceStatus', { deviceId: device.deviceId }, { controller });
    if (controller.signal.aborted) return;
    if (!answer.ok) return setFailed(question);
    const record = answer.result ?? {};
    // In brackets, for a device that never said anything has null.
    const [status] = parseJson<unknown[]>(`[${record.deviceStatus || null}]`, []);
    if (typeof status !== 'object') {
      setFailed(question);
      return Toast.show('数据异常');
    }
    const attributes: Attributes = { ...status };
    const values = readFields(spec.fields, ({ wire, beside }) => (beside ? record : attributes)[wire]);
    setDialogue((now) => settle({ ...now, said: { ...now.said, ...values, ...now.news } }));
    const { isCollect = device.isCollect } = record;
    // The settings may have changed the star since.
    setDevice((now) => now && (now.isCollect === device.isCollect ? { ...now, isCollect } : now));
  });
  useEffect(() => {
    if (isTCP) {
      lanClient.write(lanStatusRequest(lanKey));
      return;
    }
    const controller = new AbortController();
    void requestDeviceStatus(controller);
    return () => controller.abort();
  }, [isTCP, lanKey, question]);

  /** Fields by their names in the panel; anything else, such as a motion, goes to the device as it is. */
  const send = async (given: Partial<State> & Attributes, { stays }: SendOptions = {}): Promise<boolean> => {
    const id = ++lastCommand.current;
    const own = Object.entries(given).filter(([name]) => name in spec.fields);
    const values = Object.fromEntries(own) as Partial<State>;
    setDialogue((now) => ({ ...now, held: undefined, commands: [...now.commands, { id, values }] }));

    const body = writeFields(spec.fields, given);
    const accepted = isTCP
      ? controlByTCP(spec.lan?.codes, lanKey, body)
      : await controlDevice(spec.command, device?.deviceId, body);
    if (!accepted && typeof stays === 'number') await new Promise((resolve) => setTimeout(resolve, stays));
    setDialogue((now) => conclude(now, id, accepted || stays === true));
    return accepted;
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
    /** For values that are not set by a command. */
    set: (values: Partial<State>) => setDialogue((now) => learn(now, values)),
    /** There when the status could not be had. */
    retry: failed === question ? askAgain : undefined,
    device,
    setDevice,
    title,
    setTitle,
    isTCP,
  };
}

export type Panel<State extends object = object> = ReturnType<typeof usePanel<State>>;
/** What the frame of a panel needs of it. */
export type PanelFrame = Pick<Panel, 'device' | 'setDevice' | 'title' | 'setTitle' | 'isTCP' | 'retry'>;
