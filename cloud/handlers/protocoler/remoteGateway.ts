/*
 * Manages devices that a remote gateway drives by radio or infrared codes, and the settings of the
 * gateway itself. Adding a device uses up one of the free numbers of its type on that gateway, and
 * removing it makes the number available again. Radio curtains also keep two codes, the one sent
 * and the one the motor has heard; rfWindowConfig moves these through pairing. Requests that write
 * pass the house through managed first, whereas lists and queries read it directly.
 */
import { randomInt } from 'node:crypto';
import type { RemoteGatewayApi } from '../../../src/contract/protocoler/remoteGateway';
import { deviceOf, managed, roomOf } from '../../accounts/membership';
import { codesOf } from '../../world/gateway/codeLibrary';
import { gatewayOf } from '../../world/gateway/gateways';
import {
  freeNumbers,
  isPaired,
  isRemoteGateway,
  motorOf,
  registered,
  remoteSettings,
  remoteTypes,
  setVibration,
} from '../../world/gateway/remoteGateway';
import { remoteOf } from '../../world/gateway/remotes';
import { find, type Device, type House } from '../../world/house';
import { addDevice, removeDevice } from '../../world/inventory';
import { picture } from '../../world/records';
import { gatewayById } from '../gateway/gateway';
import { handlers, Refusal } from '../handler';

/**
 * Each request that names a gateway comes through here, so ordinary gateways are refused before
 * their settings are touched.
 */
function remoteGateway(house: House, id: unknown) {
  const gateway = gatewayById(house, id);
  if (!isRemoteGateway(gateway)) throw new Refusal('该网关不支持遥控设备');
  return gateway;
}

/**
 * Matches by prefix, so the variants such as rf-rf443-roller count as motors too.
 */
const isMotor = ({ type }: Device) => type.startsWith('rf-rf443');

/**
 * Turns the type id of a request into its entry in remoteTypes, or refuses, so callers needn't
 * handle a missing type.
 */
function typeOf(id: unknown) {
  const type = find(remoteTypes, id);
  if (!type) throw new Refusal('不支持该设备类型');
  return type;
}

export const remoteGatewayHandlers = handlers<RemoteGatewayApi>({
  '/device/deleteRemote': {
    needs: ['deviceId'],
    answer({ body, house, account }) {
      const device = deviceOf(managed(house, account), body.deviceId);
      const gateway = gatewayOf(house, device);
      // What makes a device removable here is its gateway, not its own type: one with no gateway,
      // or on a gateway of another kind, is refused.
      if (!gateway || !isRemoteGateway(gateway)) throw new Refusal('该设备不是遥控设备');
      removeDevice(house, device);
    },
  },
  '/device/remoteList': {
    needs: ['gatewayId', 'flag'],
    answer({ body, house, origin }) {
      const gateway = remoteGateway(house, body.gatewayId);
      // The Set drops repeated groups and keeps the order in which they first appear in
      // remoteTypes. Types of groups A, B, A therefore give two entries, A with two devices and
      // then B.
      return [...new Set(remoteTypes.map(({ group }) => group))].map((name) => ({
        name,
        devices: remoteTypes
          .filter(({ group }) => group === name)
          .map((type) => ({
            id: type.id,
            name: type.name,
            maxIndex: freeNumbers(house, gateway, type).length,
            img: picture(origin, `device/${type.picture}`, 'both'),
          })),
      }));
    },
  },
  '/device/getRemoteDeviceSn': {
    needs: ['gatewayId', 'type'],
    // The same function that addRemote checks against, so a number from this list is accepted as
    // long as nobody takes it in between.
    answer: ({ body, house }) => freeNumbers(house, remoteGateway(house, body.gatewayId), typeOf(body.type)),
  },
  '/device/addRemote': {
    needs: ['gatewayId', 'type', 'deviceName', 'sn'],
    answer({ body, house, account }) {
      const gateway = remoteGateway(managed(house, account), body.gatewayId);
      const type = typeOf(body.type);
      const number = Number(body.sn);
      // The list is computed again at this moment, because the number may have been taken since
      // the app asked for it.
      if (!freeNumbers(house, gateway, type).includes(number)) throw new Refusal('该设备序号已被占用');
      // Spaces are trimmed before the cut to 20 characters, so a name of nothing but spaces
      // becomes empty and is refused below.
      const name = String(body.deviceName).trim().slice(0, 20);
      if (!name) throw new Refusal('请输入设备名称');
      // The room is optional; without one, addDevice gets undefined in its place.
      const room = body.roomId ? roomOf(house, body.roomId) : undefined;
      // The device starts with the gateway's online state and vibration setting, as it has no
      // connection of its own. The tuple holds type, name and room name in that order, followed by
      // the other fields.
      const device = addDevice(house, [
        ...([type.type, name, room?.name] as const),
        {
          gateway: gateway.id,
          online: gateway.online,
          picture: type.picture,
          extra: { isVibration: remoteSettings(gateway).isVibration },
        },
      ]);
      // Records which number of which type the device holds; the device needs its type id here
      // because device.type is a different name, type.type.
      Object.assign(registered(device), { type: type.id, number });
      // A new motor has neither sent nor heard a code, so it has to be paired before it obeys.
      if (isMotor(device)) Object.assign(motorOf(device), { sent: '', heard: undefined });
      codesOf(device).chosen = undefined;
      remoteOf(device).style = 0;
      return { deviceId: device.id, attributeTypeName: device.type, title: device.name };
    },
  },

  '/device/rfWindowConfig': {
    needs: ['deviceId', 'operationType', 'matchCode'],
    // Pairing rests on two values: sent is the code the gateway uses, heard the one the motor has
    // accepted. Operation 2 sets both at once, 6 followed by 4 does it in two steps, and 5 makes
    // the motor forget. For example, 6 with AB12 changes only sent, and 4 then copies AB12 to
    // heard.
    answer({ body, house, account }) {
      const device = deviceOf(managed(house, account), body.deviceId);
      if (!isMotor(device)) throw new Refusal('该设备不是射频窗帘');
      if (!device.online) throw new Refusal('设备已离线，暂时无法控制');
      const motor = motorOf(device);
      switch (body.operationType) {
        // Changes nothing and just answers with the present code.
        case 1:
          break;
        case 2:
          // The upper bound is exclusive, so the numbers run from 0x1000 to 0xFFFF and the text
          // has exactly four hexadecimal digits, with no padding needed.
          motor.sent = motor.heard = randomInt(0x1000, 0x10000).toString(16).toUpperCase();
          break;
        case 3:
          // Only a check; it leaves both codes alone and refuses while the motor is unpaired.
          if (!isPaired(device)) throw new Refusal('电机没有响应，请先对码');
          break;
        case 4:
          if (!motor.sent) throw new Refusal('请先对码');
          motor.heard = motor.sent;
          break;
        case 5:
          // The sent code stays, so operation 4 can pair the motor again with the same code.
          motor.heard = undefined;
          break;
        case 6:
          // Accepts 1 to 16 letters, digits or underscores.
          if (!/^\w{1,16}$/.test(body.matchCode)) throw new Refusal('控制码格式有误');
          motor.sent = body.matchCode;
          break;
        default:
          throw new Refusal('不支持该操作');
      }
      // Before the first code there is only an empty text, which is answered as undefined.
      return motor.sent || undefined;
    },
  },

  '/device/updateRemoteGatewayConfig': {
    needs: ['deviceId'],
    answer({ body, house, account }) {
      const gateway = remoteGateway(managed(house, account), body.deviceId);
      const settings = remoteSettings(gateway);
      // Each setting changes only if the request contains its field. Vibration goes through
      // setVibration with the house, unlike the wavelength, which is written straight to the
      // settings.
      if ('isVibration' in body) setVibration(house, gateway, Boolean(body.isVibration));
      if ('wavelength' in body) {
        // Digits only, which rules out signs, fractions and empty text; the limit of 20000 itself
        // is allowed.
        if (!/^\d{1,5}$/.test(body.wavelength) || Number(body.wavelength) > 20_000)
          throw new Refusal('波长超出范围');
        // The round trip through Number drops leading zeros, so "00850" is stored as "850".
        settings.wavelength = String(Number(body.wavelength));
      }
      for (const { arraryIndex, senMac } of 'macAddresses' in body ? body.macAddresses : []) {
        // The index must name an existing slot, so an address can be replaced but the list can't
        // grow.
        if (!senMac || !(Number(arraryIndex) in settings.macAddresses)) throw new Refusal('参数有误');
        settings.macAddresses[Number(arraryIndex)] = String(senMac).slice(0, 40);
      }
    },
  },
  '/device/queryWavelength': {
    needs: ['deviceId'],
    answer({ body, house }) {
      const gateway = remoteGateway(house, body.deviceId);
      // The wavelength is held in the settings, but an offline gateway still answers with a
      // refusal.
      if (!gateway.online) throw new Refusal('网关已离线，请检查电源和网络');
      return remoteSettings(gateway).wavelength;
    },
  },
});
