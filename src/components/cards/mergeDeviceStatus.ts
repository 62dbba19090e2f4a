import { NotificationKeys } from '../../config/constants';
import type { DeviceMessage, DeviceRecord } from '../../contract/device/device';
import { useEvent } from '../../utils/eventBus';
import { sameId } from '../../utils/ids';
import { parseJson } from '../../utils/json';
import type { List } from '../list/useCloudList';

/** The integer at the start of a number or text: 26 for 26.5 and for "26.5". */
export function wholePart(value: unknown): number | undefined {
  const whole = parseInt(String(value), 10);
  return Number.isNaN(whole) ? undefined : whole;
}

/** The first value of an object in JSON text. Cards show only one value, whatever its attribute is called. */
function firstOf(json: unknown): string | number | undefined {
  const parsed: unknown = parseJson(String(json), undefined);
  const first: unknown = typeof parsed === 'object' ? Object.values(parsed ?? {})[0] : undefined;
  return typeof first === 'string' || typeof first === 'number' ? first : undefined;
}

const playing = (state: unknown, ...playingStates: number[]) =>
  state === undefined ? undefined : playingStates.includes(Number(state)) ? 1 : 0;

/** Types of devices that don't report what their card shows in `value`, `statusText` and the online flags. */
const ownReports: Record<string, (message: DeviceMessage) => Partial<DeviceRecord>> = {
  'air-condition': ({ temperature }) => ({ value: wholePart(temperature) }),
  'midea-air-condition': ({ temperature }) => ({ value: wholePart(temperature) }),
  'dali-group-cct-light': ({ light }) => ({ value: wholePart(light) }),
  music: ({ runningStatus }) => ({ status: playing(runningStatus, 1) }),
  iot_background_music: ({ playStatus }) => ({ status: playing(playStatus, 1, 2) }),
};

function commonReport({ Online, OnLine, value, statusText }: DeviceMessage): Partial<DeviceRecord> {
  return {
    controllerStatus: wholePart(OnLine) ?? wholePart(Online),
    ...(value != null ? { value: firstOf(value) } : { statusText: firstOf(statusText)?.toString() }),
  };
}

/** The fields of a row that a message changes. Empty if the message is about another device. */
export function reportOf(row: DeviceRecord, message: DeviceMessage): Partial<DeviceRecord> {
  if (!sameId(row.deviceId, message.deviceId)) return {};
  const report = ownReports[row.attributeTypeName] ?? commonReport;
  const fields = [['status', wholePart(message.status)], ...Object.entries(report(message))];
  return Object.fromEntries(fields.filter(([, value]) => value !== undefined));
}

/** The row after a pushed status, or undefined if nothing changes. Fields that the message lacks stay. */
export function mergeDeviceStatus(row: DeviceRecord, message: DeviceMessage): DeviceRecord | undefined {
  const changes = reportOf(row, message);
  return Object.keys(changes).some((field) => changes[field] !== row[field])
    ? { ...row, ...changes }
    : undefined;
}

/** Applies pushed statuses to the devices of a list. Each redraws only one card. */
export function useLiveDevices({ store }: Pick<List<DeviceRecord>, 'store'>): void {
  useEvent(NotificationKeys.kWebsocketDeviceNotification, (message) =>
    store.hear(message.deviceId, (row) => mergeDeviceStatus(row, message)),
  );
}
