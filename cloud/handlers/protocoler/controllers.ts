/*
 * Manages the controllers under a gateway: adding and removing them, switching their style, and
 * setting, naming or learning their keys. Controllers of machines send serial commands and those
 * of remotes send learned codes, but both are devices of one type and share the same key handling.
 * A controller's current keys are in remoteOf, its line settings in lineOf and a key's own command
 * in commandOf; handlers change these in place. Most edits find the device or key first, check the
 * input and only then write.
 */
import type { ControllerStyle } from '../../../src/components/keypad/keypads';
import type { ControllersApi } from '../../../src/contract/protocoler/controllers';
import type { ProtocolButtonRecord, SerialCommand } from '../../../src/contract/protocoler/keys';
import type { Account } from '../../accounts/accounts';
import { deviceOf, managed } from '../../accounts/membership';
import { send } from '../../world/control';
import { addDevice, removeDevice } from '../../world/inventory';
import { devicesUnder, gatewayOf } from '../../world/gateway/gateways';
import { learn } from '../../world/keys/learning';
import { addKey, remoteOf, removeKey, type RemoteKey } from '../../world/gateway/remotes';
import { commandOf, lineOf, write } from '../../world/gateway/serialLines';
import type { Device, House } from '../../world/house';
import { byApp } from '../../world/journal';
import { part } from '../../world/part';
import { gatewayById } from '../gateway/gateway';
import { handlers, Refusal } from '../handler';
import { buttonSet, keyById, keyRecord } from './keys';

/**
 * Controllers of machines and of remotes both have this type; what tells them apart is the type of
 * their gateway.
 */
const isController = ({ type }: Device) => type === 'instruction-protocol';
/**
 * The limit applies per gateway and counts all devices under it.
 */
const most = 4;

/** The kinds of devices that a gateway can drive. A custom device, the last kind, has no predefined keys. */
const types = (names: string[]) =>
  [...names, '自定义设备'].map((typeName, index) => ({ typeId: index + 1, typeName }));
/**
 * Both lists number their kinds from 1, so a typeId means something only together with its list.
 * Each has three named kinds, which makes the custom kind 4 in both; add relies on that number.
 */
const machineTypes = types(['投影仪', '矩阵切换器', '电动幕布']);
const remoteTypes = types(['电视', '风扇', '新风']);

/** The most common rate comes first. */
const bauds = [9600, 19200, 38400, 57600, 115200, 4800, 2400, 1200];
const addresses = [1, 2, 3, 4];

/** How many keys the keypads of the styles have. */
export const keyCounts: Record<number, number> = {
  0: 0,
  1: 2,
  2: 4,
  3: 10,
  4: 10,
} satisfies Record<ControllerStyle, number>;

/**
 * Buttons count from 1, so style 1 gives btn 1 and 2. The keys have no code and count as not
 * configured until one is saved or learned.
 */
const blankKeys = (style: number) => ({
  style,
  keys: Array.from({ length: keyCounts[style] }, (_, index): RemoteKey => ({ btn: index + 1 })),
  custom: [] as RemoteKey[],
});

/** The keys of a controller in every style that it has had. */
const looksOf = part((device: Device) => ({ [remoteOf(device).style]: remoteOf(device) }));

/**
 * Turns away devices of other types, so that the code below can rely on the device having a style
 * and keys.
 */
function controllerOf(house: House, id: unknown) {
  const device = deviceOf(house, id);
  if (!isController(device)) throw new Refusal('该设备不是协议器');
  return device;
}

const buttonOf = (house: House, id: unknown) => keyById(house, id, isController);

/**
 * Switches a controller to another style and brings back the keys it had there, or blank ones on
 * the first visit. Without a style it changes nothing and just finds the device, so plain reading
 * doesn't go through managed.
 */
function restyled(
  house: House,
  account: Account,
  { deviceId, style }: { deviceId: unknown; style?: number },
) {
  const device = controllerOf(house, deviceId);
  if (style === undefined) return device;
  if (keyCounts[Number(style)] === undefined) throw new Refusal('不支持该样式');
  managed(house, account);
  const looks = looksOf(device);
  // The copy is needed because the next line overwrites the live object. If looks kept that object
  // itself, the entry for the old style would turn into the new one.
  looks[remoteOf(device).style] = { ...remoteOf(device) };
  Object.assign(remoteOf(device), looks[style] ?? blankKeys(style));
  return device;
}

/** Gateways with serial lines drive machines, all others drive devices with a remote. */
function add(house: House, gatewayId: unknown, typeId: unknown, types: typeof machineTypes) {
  const gateway = gatewayById(house, gatewayId);
  // The lists are compared by identity, so callers must pass machineTypes or remoteTypes
  // themselves and not a copy. A serial gateway needs the first, any other gateway whose type
  // starts with 'instruction-' the second.
  const isSerial = gateway.type === 'instruction-protocol-gateway';
  if (!gateway.type.startsWith('instruction-') || isSerial !== (types === machineTypes))
    throw new Refusal('该网关不支持协议器');
  const type = types.find((each) => each.typeId === Number(typeId));
  if (!type) throw new Refusal('不支持该设备种类');
  if (devicesUnder(house, gateway).length >= most) throw new Refusal(`最多添加${most}个协议器`);
  // Counts devices in the whole house, not just under this gateway. The first projector is called
  // 投影仪; with one such name present, the next becomes 投影仪2.
  const alike = house.devices.filter(({ name }) => name.startsWith(type.typeName)).length;
  const device = addDevice(house, [
    'instruction-protocol',
    type.typeName + (alike ? alike + 1 : ''),
    undefined,
    { gateway: gateway.id, extra: { brand: type.typeId === 4 ? 'OTHER' : 'STANDARD' } },
  ]);
  // A custom device starts in style 0, which has no keys of its own, so all its keys are added one
  // by one. The other kinds start with the two blank keys of style 1.
  Object.assign(remoteOf(device), blankKeys(type.typeId === 4 ? 0 : 1));
  return device;
}

const asNew = ({ id, name, extra }: Device) => ({ id, name, brand: String(extra.brand) });

function oneMoreKey(house: House, id: unknown) {
  const device = controllerOf(house, id);
  const { custom, style } = remoteOf(device);
  // Style 0 allows 15 added keys because it has no others; every other style allows 6 besides its
  // own. With two added keys, the next one is named 按键3.
  if (custom.length >= (style ? 6 : 15)) throw new Refusal('自定义按钮已达上限');
  return { device, key: addKey(device, () => `按键${custom.length + 1}`) };
}

function oneKeyLess(house: House, id: unknown) {
  const { device, key } = buttonOf(house, id);
  // Only added keys can go. The others belong to the style, whose keypad has a fixed number of
  // them.
  if (!remoteOf(device).custom.includes(key)) throw new Refusal('该按键不可删除');
  removeKey(device, key);
}

const keyName = (name: unknown) => {
  if (typeof name !== 'string' || !name || name.length > 4) throw new Refusal('名称为1至4个字');
  return name;
};

/**
 * The values that each numeric field accepts. The type demands a list for every field of a command
 * except cmd, which is checked on its own.
 */
const allowed: Record<Exclude<keyof SerialCommand, 'cmd'>, number[]> = {
  hard: [0, 1, 2],
  baud: bauds,
  parity: [0, 2, 3],
  stop: [1, 2, 3, 4],
  cmdType: [0, 1, 2],
};

/** The fields of a command that the request sets, once checked. */
function commandFrom(body: SerialCommand): SerialCommand {
  const { cmd } = body;
  // In a hex command each byte is a pair of uppercase digits and spaces may only stand between or
  // after pairs: '50 4F57' passes, '5 04' and '4f' don't. An empty command passes too.
  const isHex = Number(body.cmdType) === 1;
  const isText = typeof cmd === 'string' && cmd.length <= 200;
  if (cmd !== undefined && (!isText || (isHex && !/^([0-9A-F]{2} *)*$/.test(cmd))))
    throw new Refusal('指令格式有误');
  const fields = Object.entries(allowed).flatMap(([name, values]) => {
    const value = body[name as keyof SerialCommand];
    // Fields that are missing or empty are left out rather than set to undefined, so merging the
    // result into a stored command keeps the earlier values. Numbers sent as text are accepted:
    // '9600' becomes 9600.
    if (value === undefined || value === '') return [];
    if (!values.includes(Number(value))) throw new Refusal('参数超出范围');
    return [[name, Number(value)]];
  });
  return { ...Object.fromEntries(fields), ...(cmd !== undefined && { cmd }) };
}

/** A key's command, with its controller's settings where the key has none of its own. */
function withCommand(device: Device, key: RemoteKey): ProtocolButtonRecord {
  // These are the fallbacks. The key's own command is spread after them in the result and wins, so
  // a key without a baud shows that of the line. The style button id joins style and button: style
  // 2, btn 3 gives 203, which is unique only within one controller.
  const { hard, baud, parity, stop, cmdType } = lineOf(device);
  return {
    ...keyRecord(device, key),
    hard,
    baud,
    parity,
    stop,
    cmdType,
    ...commandOf(key),
    instructionProtocolStyleButtonId: remoteOf(device).style * 100 + key.btn,
  };
}

export const controllersHandlers = handlers<ControllersApi>({
  '/device/instructionProtocolType': {
    needs: ['gatewayId'],
    answer({ body, house }) {
      gatewayById(house, body.gatewayId);
      // Without an id the client is about to add a controller, so typeId 0 stands in and
      // deviceInfo stays out of the answer.
      const { typeId, ...line } =
        body.id === undefined ? { typeId: 0 } : lineOf(controllerOf(house, body.id));
      return {
        typeList: machineTypes,
        baudDate: bauds,
        addressDate: addresses,
        deviceInfo: typeId ? JSON.stringify({ ...line, instructionProtocolTypeId: typeId }) : undefined,
      };
    },
  },
  '/device/commonProtocolType': {
    needs: ['gatewayId'],
    answer({ body, house }) {
      gatewayById(house, body.gatewayId);
      return { typeList: remoteTypes };
    },
  },
  '/device/addInstructionProtocol_v2': {
    needs: ['gatewayId'],
    answer({ body, house, account }) {
      // Checked before anything is added, so a bad field can't leave a half-configured controller
      // behind.
      const command = commandFrom(body);
      const type = machineTypes.find(({ typeId }) => typeId === Number(body.typeId));
      // Without a deviceId the request adds a controller, with one it edits that controller.
      const device =
        body.deviceId === undefined
          ? add(managed(house, account), body.gatewayId, body.typeId, machineTypes)
          : controllerOf(managed(house, account), body.deviceId);
      const address = addresses.find((each) => each === Number(body.address));
      // Object.assign skips undefined sources, so an unknown typeId or address leaves the stored
      // one as it was.
      Object.assign(lineOf(device), command, type && { typeId: type.typeId }, address && { address });
      return asNew(device);
    },
  },
  '/device/addCommonProtocol': {
    needs: ['gatewayId', 'typeId'],
    answer: ({ body, house, account }) =>
      asNew(add(managed(house, account), body.gatewayId, body.typeId, remoteTypes)),
  },
  '/device/deleteInstructionProtocol': {
    needs: ['id'],
    answer: ({ body, house, account }) => removeDevice(house, controllerOf(managed(house, account), body.id)),
  },
  '/device/testSendCmd': {
    needs: ['test', 'gatewayId', 'cmd'],
    answer({ body, house, account, say }) {
      const own = managed(house, account);
      // For test 1 the field holds the id of a gateway; otherwise it holds that of a controller,
      // whose gateway is then looked up.
      const gateway =
        body.test === 1
          ? gatewayById(own, body.gatewayId)
          : gatewayOf(own, controllerOf(own, body.gatewayId));
      if (gateway?.type !== 'instruction-protocol-gateway') throw new Refusal('该网关没有串口');
      if (!gateway.online) throw new Refusal('网关已离线');
      // Only the request's own fields are used, without the settings of a stored line, because the
      // test is meant for values that aren't saved yet. A reply of ERR still counts as an answer
      // and is passed on; only silence is refused.
      const { reply, code } = write(house, commandFrom(body));
      if (!reply) throw new Refusal('设备无响应，请检查连接设置');
      send(house, code, byApp(account));
      say(`设备返回：${reply}`);
    },
  },

  '/device/initStyleInstructionProtocol_v2': {
    needs: ['deviceId'],
    answer({ body, house, account }) {
      // A request with a style switches to it before the keys are read, so the answer shows the
      // new keypad.
      const device = restyled(house, account, body);
      const { style, keys, custom } = remoteOf(device);
      return {
        style,
        baudDate: bauds,
        typeId: lineOf(device).typeId,
        buttonList: keys.map((key) => withCommand(device, key)),
        customButtonList: custom.map((key) => withCommand(device, key)),
      };
    },
  },
  '/device/saveInstructionProtocolButton': {
    needs: ['deviceId'],
    answer({ body, house, account }) {
      const { device, key } = buttonOf(managed(house, account), body.buttonId);
      // The command and the name are both checked before the key's command is touched, so a
      // refused command changes neither.
      const changes = commandFrom(body);
      if (remoteOf(device).custom.includes(key)) key.name = keyName(body.name);
      const command = Object.assign(commandOf(key), changes);
      // The code is worked out anew from the merged command at each save. An empty command takes
      // the code away, and the key counts as not configured again.
      key.code = command.cmd ? write(house, command).code : undefined;
      return { button: withCommand(device, key) };
    },
  },
  '/device/addProtocolButton': {
    needs: ['deviceId', 'gatewayId', 'style'],
    answer({ body, house, account }) {
      const { device, key } = oneMoreKey(managed(house, account), body.deviceId);
      return { button: withCommand(device, key) };
    },
  },
  '/device/deleteProtocolButton': {
    needs: ['deviceId', 'buttonId', 'style'],
    answer: ({ body, house, account }) => oneKeyLess(managed(house, account), body.buttonId),
  },

  '/device/initStyleCommonProtocol': {
    needs: ['deviceId'],
    // Restyling works as for serial controllers, but these keys are reported without line
    // settings.
    answer: ({ body, house, account }) => buttonSet(restyled(house, account, body)),
  },
  '/device/addCommonProtocolButton': {
    needs: ['deviceId', 'gatewayId', 'style'],
    answer({ body, house, account }) {
      const { device, key } = oneMoreKey(managed(house, account), body.deviceId);
      return { button: keyRecord(device, key) };
    },
  },
  '/device/deleteCommonProtocolButton': {
    needs: ['deviceId', 'buttonId'],
    answer: ({ body, house, account }) => oneKeyLess(managed(house, account), body.buttonId),
  },
  '/device/updateCommonProtocolButton': {
    needs: ['buttonId', 'name'],
    answer({ body, house, account }) {
      // Here any key of the controller can be renamed, whereas saving a serial command renames
      // only added keys.
      buttonOf(managed(house, account), body.buttonId).key.name = keyName(body.name);
    },
  },
  '/device/saveCommonProtocolButton': {
    needs: ['deviceId', 'buttonId'],
    async answer({ body, house, account, left }) {
      const { device, key } = buttonOf(managed(house, account), body.buttonId);
      // Also refuses a controller for which no gateway is found.
      if (!gatewayOf(house, device)?.online) throw new Refusal('网关已离线');
      await learn(house, device, key, left);
    },
  },
});
