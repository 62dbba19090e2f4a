import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { NotificationKeys } from '../../config/constants';
import { NetParams } from '../../config/environment';
import { callCloud, type CloudAnswer } from '../../network/callCloud';
import type { DeviceMessage, DeviceRecord, DeviceStatusRecord } from '../../network/contract/device';
import { lanClient, lanCommand, lanStatusRequest } from '../../network/lan';
import { eventBus } from '../../utils/eventBus';
import { sameId } from '../../utils/ids';
import { parseJson } from '../../utils/json';
import { Toast } from '../../utils/overlays';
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
  /** For a device that is asked in another way than the others. */
  load?: (device: DeviceRecord) => Promise<CloudAnswer<DeviceStatusRecord | undefined>>;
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

/**
 * The life of a panel: the status when it opens, pushes while it is open, commands. What was asked for shows at once;
 * a refusal puts it back, and a push that comes while the device still works does not make it flicker.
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
  const [known, setKnown] = useState<State>(() => {
    const seed = device && spec.seed?.(device);
    return { ...initialState(spec.fields), ...(seed && readFields(spec.fields, ({ wire }) => seed[wire])) };
  });
  /** What the person asked for, until the device has answered. */
  const [asked, setAsked] = useState<Partial<State>>({});
  const [isHeld, setIsHeld] = useState(false);
  const lastCommand = useRef<Partial<Record<keyof State, number>>>({});
  const commands = useRef(0);
  const isOpen = useRef(true);

  const learn = (attributes: Attributes, beside = attributes) =>
    setKnown((state) => {
      const read = readFields(spec.fields, (field) => (field.beside ? beside : attributes)[field.wire]);
      const next = { ...state, ...read };
      return spec.settle ? spec.settle(next) : next;
    });

  const requestDeviceStatus = useEffectEvent(async () => {
    if (isTCP) {
      lanClient.write(lanStatusRequest(lanKey));
      return;
    }
    if (!device) return;
    const answer = await (spec.load?.(device) ?? callCloud('getDeviceStatus', { deviceId: device.deviceId }));
    if (!answer.ok || !isOpen.current) return;
    const record = answer.result ?? {};
    const attributes = parseJson<Attributes | undefined>(record.deviceStatus ?? '{}', undefined);
    if (!attributes) return Toast.show('数据异常');
    learn(attributes, record);
    if (record.isCollect !== undefined) setDevice({ ...device, isCollect: record.isCollect });
  });

  const updateDeviceStatus = useEffectEvent((message: DeviceMessage) => {
    const own = spec.push
      ? spec.push(message, known)
      : sameId(message.deviceId, device?.deviceId)
        ? message
        : undefined;
    if (own) learn(own);
  });
  const updateDeviceStatusByTCP = useEffectEvent((statusText: string) => {
    if (statusText && spec.lan) learn(spec.lan.read(statusText));
  });

  useEffect(() => {
    isOpen.current = true;
    const stop = isTCP
      ? lanClient.onStatus(lanKey, (statusText) => updateDeviceStatusByTCP(statusText))
      : eventBus.on(NotificationKeys.kWebsocketDeviceNotification, (message) => updateDeviceStatus(message));
    void requestDeviceStatus();
    return () => {
      isOpen.current = false;
      stop();
    };
  }, [isTCP, lanKey]);

  const control = async (body: Attributes): Promise<boolean> => {
    if (isTCP) {
      const codes = spec.lan?.codes ?? {};
      const wire = Object.keys(codes).find((name) => name in body);
      const written =
        wire !== undefined && lanClient.write(lanCommand(lanKey, codes[wire], Number(body[wire])));
      if (!written) Toast.show('控制出错，请检查连接后重试。');
      return written;
    }
    const {
      idField = 'id',
      saysSo,
      timeout = NetParams.networkUserReactTimeoutTime,
      spinner,
    } = spec.command ?? {};
    const answer = await callCloud(
      'controlCommon',
      { ...body, [idField]: device?.deviceId },
      { timeout, spinner },
    );
    if (answer.ok && saysSo) Toast.show(answer.msg);
    return answer.ok;
  };

  /** From now on these values wait for this command, not for an earlier one. */
  const ask = (values: Partial<State>): number => {
    const command = ++commands.current;
    for (const name in values) lastCommand.current[name] = command;
    setAsked((now) => ({ ...now, ...values }));
    return command;
  };

  /** Fields by their names in the panel; anything else, such as a motion, goes to the device as it is. */
  const send = async (values: Partial<State> & Attributes, { stays }: SendOptions = {}): Promise<boolean> => {
    const own = Object.fromEntries(
      Object.entries(values).filter(([name]) => name in spec.fields),
    ) as Partial<State>;
    const command = ask(own);
    setIsHeld(false);

    const accepted = await control(writeFields(spec.fields, values));
    if (!accepted && typeof stays === 'number') await new Promise((resolve) => setTimeout(resolve, stays));
    if (!isOpen.current) return accepted;
    if (accepted || stays === true) setKnown((state) => ({ ...state, ...own }));
    // What a later command asks for waits for its own answer.
    const isWaiting = ([name]: [string, unknown]) => lastCommand.current[name as keyof State] !== command;
    setAsked((now) => Object.fromEntries(Object.entries(now).filter(isWaiting)) as Partial<State>);
    return accepted;
  };

  return {
    state: { ...known, ...asked },
    send,
    /** Shows a value under the finger; `send` must follow. */
    preview: (values: Partial<State>) => {
      ask(values);
      setIsHeld(true);
    },
    /** A finger moves: what is drawn follows it at once, not in its own pace. */
    isHeld,
    /** For values that are not set by a command. */
    set: (values: Partial<State>) => setKnown((state) => ({ ...state, ...values })),
    device,
    setDevice,
    title,
    setTitle,
    isTCP,
  };
}

export type Panel<State extends object = object> = ReturnType<typeof usePanel<State>>;
/** What the frame of a panel needs of it. */
export type PanelFrame = Pick<Panel, 'device' | 'setDevice' | 'title' | 'setTitle' | 'isTCP'>;
