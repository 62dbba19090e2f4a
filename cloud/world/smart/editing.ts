/*
 * Translates between the actions and conditions of a house and the records that the editor shows
 * and saves. On the way in, actionOf chooses a branch by executeType and hands a device's text to
 * deviceAction, which refuses names that the device doesn't have. On the way out, conditionRecord
 * and executeRecord start from the saved fields and lay present names, pictures and words over
 * them. Recommendations take another path: fill looks for the first online device that suits a
 * slot and builds its action with doing.
 */
import type { ActionOption } from '../../../src/contract/smart/actions';
import type { NotificationChannel, SmartCondition, SmartExecute } from '../../../src/contract/smart/smart';
import { part } from '../part';
import { attributesOf, canWait } from '../attributes';
import { conditionsOf, outdoorConditions } from './conditions';
import { fitted } from '../control';
import { find, type Action, type Device, type DeviceAction, type House, type Room } from '../house';
import { wordsOf } from '../journal';
import { kinds, type Attributes, type categories } from '../kinds';
import { categoryOf } from '../lists';
import { actionPicture, drawnAs, isOfDevice, picture, place } from '../records';

/**
 * Takes the largest unit that the number reaches and divides without rounding: 90 gives 延迟1.5分钟,
 * and 3600 gives 延迟1小时.
 */
const delayText = (seconds: number) => {
  if (!seconds) return '立即';
  if (seconds < 60) return `延迟${seconds}秒`;
  return seconds < 3600 ? `延迟${seconds / 60}分钟` : `延迟${seconds / 3600}小时`;
};

/** Each delay's id is its number of seconds. */
export const delays: ActionOption[] = [0, 3, 5, 10, 15, 30, 60, 120, 180, 300, 600, 900, 1800, 3600].map(
  (id) => ({ id, text: delayText(id) }),
);

/**
 * Choices by execute type: 2 switches an automation, 3 runs a scene. executeJson holds the chosen
 * id as text.
 */
export const results: Record<number, ActionOption[]> = {
  2: [
    { id: 1, text: '启用' },
    { id: 0, text: '停用' },
  ],
  3: [{ id: 1, text: '执行' }],
};

/**
 * The order matters: each position here belongs to the same position in an action's `ways`, so
 * "01" chooses only 消息中心.
 */
export const channels: NotificationChannel[] = [
  { messageTitle: '手机通知', messagecontext: '在家庭成员的手机上弹出通知' },
  { messageTitle: '消息中心', messagecontext: '保存在系统通知中，不打扰家人' },
];

const isIn =
  (category: keyof typeof categories) =>
  (device: Device): boolean =>
    categoryOf(device) === category;
const isOf =
  (...types: Device['type'][]) =>
  ({ type }: Device) =>
    types.includes(type);
/**
 * Shared by two entries below, so that they can't overlap: 窗帘 leaves these types out, and 门窗 takes
 * nothing else.
 */
const isWindow = isOf('window', 'window-group', 'RF433-window');

/** What recommendations call devices: which ones they mean, and the type to draw if the house has none. */
const things = {
  灯光: [isIn('LIGHT'), 'light'],
  阅读灯: [isIn('LIGHT'), 'ble-light'],
  窗帘: [(device: Device) => isIn('CURTAIN')(device) && !isWindow(device), 'curtain'],
  门窗: [isWindow, 'window'],
  空调: [
    isOf(
      'air-condition',
      'ir-control-air',
      'ri-air-condition',
      'midea-air-condition',
      'iot-air-condition-panel',
      'ble-air-condition',
    ),
    'air-condition',
  ],
  新风: [isOf('ventilation'), 'ventilation'],
  影音设备: [isIn('MEDIA'), 'tv'],
  音箱: [isOf('music', 'iot_background_music', 'loudspeaker'), 'loudspeaker'],
} satisfies Record<string, [means: (device: Device) => boolean, type: Device['type']]>;

/** The path of the picture for a device that a recommendation needs. */
export const drawnThing = (text: keyof typeof things) => `device/${things[text][1]}`;

export interface Slot {
  text: keyof typeof things;
  /** What the device shall do, in several forms; the first that its type knows is used. */
  set: Attributes[];
}

/** The action of the first device in the house that can do what a recommendation needs. */
export function fill({ devices }: House, { text, set }: Slot): DeviceAction | undefined {
  const [means] = things[text];
  for (const device of devices) {
    // The order of the forms decides, and a form counts only if the type knows all of its names. A
    // device that knows none of them is passed over, and the search goes on.
    const wish = means(device) && device.online && set.find((each) => knows(device, each));
    if (wish) return doing(device, wish);
  }
}

/** Actions have no ids of their own, but the editor needs some. */
let lastId = 0;
/**
 * `part` makes the value once for an action and hands it out again, so repeated reads give the
 * editor the same id.
 */
const ids = part((_: Action) => ({ id: ++lastId }));
export const idOf = (action: Action) => ids(action).id;

/**
 * Compares names only; the values aren't looked at here.
 */
const knows = (device: Device, fields: Attributes) =>
  Object.keys(fields).every((name) => attributesOf(device).some(({ executeKey }) => executeKey === name));

/**
 * Nothing waits: { status: 1 } becomes { status: { to: 1, after: 0 } }.
 */
export const doing = ({ id }: Device, fields: Attributes): DeviceAction => ({
  device: id,
  set: Object.fromEntries(Object.entries(fields).map(([name, to]) => [name, { to, after: 0 }])),
});

/** The action that a device gets when it's added to a scene; undefined if it takes no commands. */
export function firstAction(device: Device): DeviceAction | undefined {
  const [first] = attributesOf(device);
  // Takes the first choice of the first attribute, so that attribute must have a key and at least
  // one choice.
  return first && doing(device, { [first.executeKey!]: first.value![0].id });
}

/** The action that sets a device to its present state. */
export function presentAction(device: Device): DeviceAction | undefined {
  const { motor, power = 'status' } = kinds[device.type];
  const attributes = attributesOf(device);
  if (!device.online || !attributes.length) return undefined;
  if (motor) {
    // Nearer than 50 to the open position counts as open. If open is 100, a position of 70 is 30
    // away and gives command 1, while 50 is exactly 50 away and gives 2.
    const isOpen = Math.abs(Number(device.state[motor.positions[0]]) - motor.open) < 50;
    return doing(device, { [motor.command]: isOpen ? 1 : 2 });
  }
  // A device that is off keeps only its power attribute: a lamp with status 0 and light 60 gives {
  // status: 0 }, without the brightness.
  const isOff = power in device.state && !Number(device.state[power]);
  const names = isOff ? [power] : attributes.map(({ executeKey }) => executeKey!);
  const known = names.filter((name) => name in device.state);
  // Remotes only send keys, so the state of the device behind them is unknown.
  if (!known.length) return undefined;
  return doing(device, Object.fromEntries(known.map((name) => [name, device.state[name]])));
}

/** Reads an action from the editor's text, such as {"light":"60,3"}: value, then delay. A colour may contain commas. */
export function deviceAction(device: Device, text = '{}'): DeviceAction {
  const set = Object.fromEntries(
    Object.entries<string>(JSON.parse(text)).map(([name, choice]) => {
      // The first group is greedy and runs to the last comma, so "255,0,0,3" is the value 255,0,0
      // with a delay of 3. Without digits after a last comma nothing matches, `to` is undefined
      // and the text is refused.
      const [, to, delay] = /^(.+),(\d+)$/.exec(choice) ?? [];
      // A device that can wait may also be set by a name that only its state has, even if
      // attributesOf doesn't list it.
      const isState = canWait(device) && Object.hasOwn(device.state, name);
      if (!to || !(isState || knows(device, { [name]: to })))
        throw new Error(`a ${device.type} cannot do ${name}: ${choice}`);
      if (Object.hasOwn(device.state, name)) fitted(device, { [name]: to });
      return [name, { to, after: Number(delay) }];
    }),
  );
  return { device: device.id, set };
}

/** The action as the editor's text and in words, which tell only the first attribute. */
export function deviceWords(device: Device, { set }: Pick<DeviceAction, 'set'>) {
  const executeJson = JSON.stringify(
    Object.fromEntries(Object.entries(set).map(([name, { to, after }]) => [name, `${to},${after}`])),
  );
  const [first] = Object.entries(set);
  // An empty set has no first attribute to tell, so the record gets the text {} and no words.
  if (!first) return { executeJson };
  const [name, { to, after }] = first;
  const options = attributesOf(device, { [name]: to }).find(({ executeKey }) => executeKey === name)?.value;
  // Values read by deviceAction are strings, but those from doing may be numbers, so both sides
  // are compared as text. A value that isn't among the choices is left to wordsOf.
  const known = options?.find(({ id }) => String(id) === String(to))?.text;
  return {
    executeJson,
    conditionValue: delayText(after),
    conditionTitle: known ?? wordsOf(device, { [name]: to }),
  };
}

const look = (path: string, origin: string) => ({
  dayIcon: picture(origin, path, 'day'),
  nightIcon: picture(origin, path, 'night'),
});

/**
 * A thing without a room adds no place, so the place in the record that this is spread over stays.
 */
const drawn = (thing: { name: string; room?: Room }, path: string, origin: string) => ({
  name: thing.name,
  ...(thing.room && place(thing.room)),
  ...look(path, origin),
});

/**
 * Types 4 and 5 aren't here, because they take their names from the device or scene.
 */
const weatherNames: Record<number, string> = {
  10: '室外天气',
  11: '日出|日落',
  13: '室外温度',
  14: '室外湿度',
  15: '室外PM2.5',
};

/** A condition for the editor, with present names: its device or scene may have been renamed or removed. */
export function conditionRecord(house: House, condition: SmartCondition, origin: string): SmartCondition {
  const type = Number(condition.conditionType);
  // Gives {} for a type without options or an unknown id; spread last, that leaves the saved title
  // and unit as they were.
  const chosenOf = (options: (typeof outdoorConditions)[number] = []) => {
    const chosen = options.find(({ conditionId }) => conditionId === condition.conditionId);
    if (!chosen) return {};
    const { conditionText, title = '', conditionUnit = '' } = chosen;
    return { conditionTitle: conditionText + title, conditionUnit };
  };
  if (type === 4) {
    const device = find(house.devices, condition.deviceId);
    // Only the id is cleared when the device is gone; the saved name and pictures still tell what
    // it was.
    if (!device) return { ...condition, deviceId: undefined };
    return { ...condition, ...drawn(device, drawnAs(device), origin), ...chosenOf(conditionsOf(device)) };
  }
  if (type === 5) {
    const scene = find(house.scenes, condition.businessId);
    return scene ? { ...condition, ...drawn(scene, `scene/${scene.picture}`, origin) } : condition;
  }
  // The order of the spreads decides: a saved name wins over the general one, but the present
  // title and unit win over the saved ones.
  return { name: weatherNames[type], ...condition, ...chosenOf(outdoorConditions[type]) };
}

export function executeRecord(house: House, action: Action, origin: string): SmartExecute {
  const saved = { ...action.saved, intelligentExecuteId: idOf(action) };
  const path = actionPicture(house, action);
  if (isOfDevice(action)) {
    const device = find(house.devices, action.device);
    // The saved words stay too, since deviceWords needs the device to make new ones.
    if (!device) return { ...saved, executeType: 4, deviceId: undefined };
    const words = deviceWords(device, action);
    return { ...saved, executeType: 4, deviceId: device.id, ...drawn(device, path, origin), ...words };
  }
  if ('message' in action) {
    const chosen = channels.filter((_, index) => action.ways[index] === '1');
    return {
      ...saved,
      executeType: 1,
      name: '消息通知',
      notify: action.message,
      executeJson: action.ways,
      conditionTitle: chosen.map(({ messageTitle }) => messageTitle).join('、'),
      // The editor loads the notification types itself.
      notificationList: undefined,
    };
  }
  const { after: delay } = action;
  const resultOf = (type: 2 | 3, id: number) => ({
    executeType: type,
    executeJson: String(id),
    delay,
    conditionValue: delayText(delay),
    conditionTitle: results[type].find((result) => result.id === id)?.text,
  });
  if ('scene' in action) {
    const scene = find(house.scenes, action.scene);
    const target = scene && { sceneId: scene.id, ...drawn(scene, path, origin) };
    // The saved id is cleared first, and `target` puts it back only if the scene still exists.
    // Spreading an undefined `target` adds nothing.
    return { ...saved, sceneId: undefined, ...target, ...resultOf(3, 1) };
  }
  const automation = find(house.automations, action.automation);
  const target = automation && { executeIntelligentId: automation.id, ...drawn(automation, path, origin) };
  // Number turns true into 1 and false into 0, the ids of 启用 and 停用 in `results`.
  return { ...saved, executeIntelligentId: undefined, ...target, ...resultOf(2, Number(action.isOn)) };
}

/** Reads an action that the editor has saved. */
export function actionOf(house: House, saved: SmartExecute): Action {
  const { executeType, executeJson, deviceId, sceneId, executeIntelligentId, notify, delay } = saved;
  // A missing delay counts as 0. Values such as -3, 1.5 or a word throw before an action is made,
  // whatever its type.
  const after = Number(delay ?? 0);
  if (!Number.isInteger(after) || after < 0) throw new Error(`no delay: ${delay}`);
  switch (Number(executeType)) {
    case 1:
      return { message: notify ?? '', ways: executeJson ?? '', saved };
    case 2:
      return { automation: Number(executeIntelligentId), isOn: String(executeJson) === '1', after, saved };
    case 3:
      return { scene: Number(sceneId), after, saved };
    // Types other than 1, 2 and 3 are read as device actions, which executeRecord writes as 4. If
    // the device is gone, its text isn't parsed, as there's nothing to check it against; the
    // action gets device 0 and an empty set, and `saved` keeps what the editor sent.
    default: {
      const device = find(house.devices, deviceId);
      return device ? { ...deviceAction(device, executeJson), saved } : { device: 0, set: {}, saved };
    }
  }
}
