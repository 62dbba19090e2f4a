/*
 * Turns devices, scenes and automations into the records and pushed messages that describe them,
 * without changing the house. Pictures are first chosen as paths, and `picture` adds the origin
 * and the look, so day and night share one choice. `card` works out a device's visible state for
 * both its record and its pushed message.
 */
import type { CameraRecord, DeviceRecord, ShareInfo } from '../../src/contract/device/device';
import type { SceneRecord } from '../../src/contract/smart/scene';
import type { SmartRecord } from '../../src/contract/smart/smart';
import type { Look } from '../../tools/pictures/draw';
import { wholeOf } from './part';
import { kinds } from './kinds';
import {
  areaText,
  find,
  type Action,
  type Automation,
  type Device,
  type DeviceAction,
  type House,
  type Room,
  type Scene,
  type PushMessage,
} from './house';

/** Address of a picture that the cloud draws: `device/light`, `scene/home`, `condition/rain`. */
export const picture = (origin: string, path: string, look: Look) => `${origin}/pictures/${path}/${look}.png`;

/** The path of a device's picture. */
export const drawnAs = ({ type, picture = type }: Device) => `device/${picture}`;

/**
 * Floor 0 is left out as a number, but the text is given in any case.
 */
export const place = (room: Room) => ({
  floor: room.floor || undefined,
  floorText: areaText(room),
  roomName: room.name,
});

/**
 * Id 42 becomes `SN00000042`; ids longer than eight digits are kept whole.
 */
export const serialNumberOf = ({ id, serialNumber }: Device) =>
  serialNumber ?? `SN${String(id).padStart(8, '0')}`;

/** The fields of a device's card besides its names and pictures. */
export function card({ type, state, undimmed, online }: Device) {
  const kind = kinds[type];
  const fault = kind.fault?.(state);
  const power = state[kind.power ?? 'status'];
  // Without a level there is no unit either, and `messagesOf` sends the text instead. That holds
  // for devices that are offline, undimmed or of a kind without a level.
  const level = online && !undimmed && kind.level ? state[kind.level] : undefined;
  return {
    itemType: fault ? 'reportError' : undimmed ? 'switch' : kind.item,
    status: power === undefined ? undefined : Number(power),
    value: level as number | undefined,
    unit: level === undefined ? undefined : kind.unit,
    statusText: kind.text?.(state),
    warnDetailDesc: fault,
  };
}

/** The text of a shared card, and the page that it opens. Ordinary members may share nothing. */
export const shareInfo = (house: House, name: string, shareIcon?: string): ShareInfo | undefined =>
  wholeOf(house) === house
    ? {
        shareTitle: name,
        shareContent: `${house.name}的${name}，交给你一起控制`,
        shareIcon,
        miniprogramLink: '/share',
      }
    : undefined;

/** A camera's record with its present name, and the viewer's key for the camera maker's cloud. */
export const cameraRecord = ({ name, extra }: Device, key: string): CameraRecord => ({
  ...(extra.cameraInfo as Omit<CameraRecord, 'ysAccessToken'>),
  ysAccessToken: key,
  deviceName: name,
});

/**
 * The order of the fields matters: `extra` replaces computed fields of the same name, and the
 * camera's record comes after it, because the one in `extra` lacks the viewer's key and may carry
 * an older name.
 */
export function deviceRecord(house: House, device: Device, origin: string, cameraKey = ''): DeviceRecord {
  const { id, name, type, room, extra } = device;
  return {
    deviceId: id,
    deviceName: name,
    attributeTypeName: type,
    ...card(device),
    controllerStatus: device.online ? 1 : 0,
    islock: Boolean(device.locked),
    ishidden: Boolean(device.hidden),
    isCollect: house.favourites[1].includes(id),
    dayImg: picture(origin, drawnAs(device), 'day'),
    nightImg: picture(origin, drawnAs(device), 'night'),
    ...place(room),
    roomId: room.id,
    deviceStatus: JSON.stringify(device.state),
    shareInfo: shareInfo(house, name, picture(origin, drawnAs(device), 'day')),
    ...extra,
    ...(type === 'camera' ? { cameraInfo: cameraRecord(device, cameraKey) } : {}),
  };
}

/**
 * The pushed status: all attributes as fields, and for lists the card's value or text as JSON, unless an attribute has
 * the same name. Parts of a device with ids of their own get a message each.
 */
export function messagesOf(device: Device): PushMessage[] {
  const { id, type, state, online } = device;
  const { status, value, statusText } = card(device);
  // A level of 50 is sent as the string `{"value":50}`. The text is used only without a level, and
  // an empty text adds no field.
  const shown =
    value !== undefined
      ? { value: JSON.stringify({ value }) }
      : statusText && { statusText: JSON.stringify({ statusText }) };
  // The state is spread last, so an attribute called `status` or `value` wins over the card's.
  const message = {
    deviceId: String(id),
    OnLine: online ? 1 : 0,
    status,
    ...shown,
    ...state,
  };
  // Each entry names two attributes of the state: one holds the part's own id, the other its
  // position.
  const parts = Object.entries(kinds[type].parts ?? {}).map(([part, position]) => ({
    deviceId: state[part],
    unwind: state[position],
  }));
  return [message, ...parts].map((fields) => ({ type: 'device_data', ...fields }));
}

/**
 * A scene without a room belongs to the whole house, which is shown as floor 0.
 */
const sceneFields = (room: Room | undefined) =>
  room ? { roomId: room.id, ...place(room) } : { floor: 0, floorText: '整屋', roomName: '' };

export const sceneRecord = (house: House, scene: Scene, origin: string): SceneRecord => ({
  id: scene.id,
  name: scene.name,
  ...sceneFields(scene.room),
  deviceCount: scene.actions.length,
  intelligentCount: Object.keys(scene.automations).length,
  mistakeLock: scene.mistakeLock ? 1 : 0,
  isCollect: house.favourites[2].includes(scene.id),
  dayIconOn: picture(origin, `scene/${scene.picture}`, 'day'),
  nightIconOn: picture(origin, `scene/${scene.picture}`, 'night'),
});

/**
 * Actions are told apart by the key that they hold. `actionPicture` tests for `scene` and
 * `message` in the same way and takes whatever remains as an automation.
 */
export const isOfDevice = (action: Action): action is DeviceAction => 'device' in action;

/**
 * Condition types that are neither listed here nor handled in `triggerPicture` get the `time`
 * picture.
 */
const weatherPictures: Record<number, string> = {
  13: 'temperature',
  14: 'humidity',
  15: 'air',
};

/** The path of the picture for an automation's trigger. */
export function triggerPicture(house: House, { conditions }: Pick<Automation, 'conditions'>) {
  // Conditions of type 1 are passed over. If there are no others, `type` becomes NaN, matches
  // nothing below and ends at `condition/time`.
  const trigger = conditions.find(({ conditionType }) => Number(conditionType) !== 1);
  const type = Number(trigger?.conditionType);
  // A device or scene that is no longer in the house doesn't return here, so its trigger also ends
  // at the `time` picture.
  const device = type === 4 && find(house.devices, trigger!.deviceId);
  if (device) return drawnAs(device);
  const scene = type === 5 && find(house.scenes, trigger!.businessId);
  if (scene) return `scene/${scene.picture}`;
  if (type === 10) return `condition/${trigger!.conditionValue === '大风' ? 'wind' : 'rain'}`;
  if (type === 11) return `condition/${/^sunrise/.test(String(trigger!.conditionId)) ? 'sunrise' : 'sunset'}`;
  return `condition/${weatherPictures[type] ?? 'time'}`;
}

/**
 * An automation that is itself an action is shown by its trigger, not by its own actions, so
 * automations that refer to each other can't cause endless recursion. What can't be found gives an
 * empty path, which `smartRecord` drops.
 */
export function actionPicture(house: House, action: Action): string {
  if (isOfDevice(action)) {
    const device = find(house.devices, action.device);
    return device ? drawnAs(device) : '';
  }
  if ('scene' in action) {
    const scene = find(house.scenes, action.scene);
    return scene ? `scene/${scene.picture}` : '';
  }
  if ('message' in action) return 'condition/message';
  const automation = find(house.automations, action.automation);
  return automation ? triggerPicture(house, automation) : '';
}

export function smartRecord(house: House, automation: Automation, origin: string): SmartRecord {
  const { id, name, room, active, start, end } = automation;
  const trigger = triggerPicture(house, automation);
  // Empty paths turn into empty lists, which `flatMap` removes: a lamp, a deleted scene and a
  // message give two addresses, with no gap between the commas.
  const pictures = (look: 'day' | 'night') =>
    automation.actions
      .flatMap((action) => actionPicture(house, action) || [])
      .map((path) => picture(origin, path, look))
      .join(',');
  // Unlike a scene's record, this one has no room fields at all when the automation has no room.
  return {
    intelligentId: id,
    intelligentName: name,
    ...(room && { roomId: room.id, ...place(room) }),
    conditionIcon: picture(origin, trigger, 'day'),
    nightConditionIcon: picture(origin, trigger, 'night'),
    executeIcons: pictures('day'),
    nightExecuteIcons: pictures('night'),
    isCollect: house.favourites[3].includes(id),
    activited: active ? 1 : 0,
    startDate: start,
    endDate: end,
  };
}
