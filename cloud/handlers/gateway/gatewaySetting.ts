/*
 * Answers the settings requests for a single gateway: its details, name, picture, panel options,
 * Wi-Fi, firmware, place, replacement and removal. Most handlers turn an id from the request into
 * a gateway with `gatewayById`, searching the house that `managed` returns, and then read or
 * change that gateway in place. What isn't on the gateway itself, such as firmware, upgrades,
 * panel settings and the place, comes from the object that `careOf` returns. Scanning, restarting
 * and upgrading also pass through `reached`, which refuses a gateway that is offline. A refusal is
 * thrown as `Refusal`, so the steps after it don't run.
 */
import type {
  GatewayDetail,
  GatewayFunction,
  GatewaySettingApi,
} from '../../../src/contract/gateway/gatewaySetting';
import type { GatewayPicture } from '../../../tools/pictures/served';
import { checkedName, handlers, Refusal } from '../handler';
import { managed, residentOf, roomOf } from '../../accounts/membership';
import { change } from '../../world/control';
import { addGateway, disabledUnder, removeDevice, removeGateway, restoreDevice } from '../../world/inventory';
import {
  careOf,
  isPanel,
  newestFirmware,
  replaceGateway,
  resetGateway,
  restartGateway,
  upgradeGateway,
} from '../../world/gatewayCare';
import { devicesUnder, gatewayRecord, gatewaysOf, type Gateway } from '../../world/gateway/gateways';
import { isRemoteGateway, remoteSettings } from '../../world/gateway/remoteGateway';
import { areaText, find, type Device, type House } from '../../world/house';
import { drawnAs, picture } from '../../world/records';
import { timersFor } from '../../world/smart/timers';
import { affected, gatewayById } from './gateway';
import { recordOf } from '../smart/timer';

/** Settings only reach a gateway that is online. */
function reached(house: House, serialNumber: unknown) {
  const gateway = gatewaysOf(house).find((each) => each.serialNumber === serialNumber);
  // An unknown serial number leaves `gateway` undefined and ends in the same refusal as an offline
  // one, so callers get a gateway that exists and is online.
  if (!gateway?.online) throw new Refusal('网关已离线，请检查电源和网络');
  return gateway;
}

/**
 * The order counts, because `pictures` numbers these keys by position. A new entry belongs at the
 * end; in the middle it would shift the ids after it, and an app holding the earlier list would
 * choose another picture.
 */
const pictureNames: Record<GatewayPicture, string> = {
  zigbee: 'Zigbee网关',
  dali: 'DALI网关',
  relay: '继电器网关',
  bluetooth: '蓝牙网关',
  bus: '总线网关',
  radio: '射频网关',
  panel: 'WiFi面板',
};
/**
 * Ids start at 1, so zigbee is 1, relay is 3 and panel is 7. A gateway stores the `file`, and the
 * id serves only to choose one in a request.
 */
const pictures = (Object.keys(pictureNames) as GatewayPicture[]).map((file, index) => ({
  id: index + 1,
  name: pictureNames[file],
  file,
}));

const functionOf = (gateway: Gateway, device: Device, isStop: boolean, origin: string): GatewayFunction => ({
  id: device.id,
  name: device.name,
  parentId: gateway.id,
  isStop,
  dayIcon: picture(origin, drawnAs(device), 'day'),
  nightIcon: picture(origin, drawnAs(device), 'night'),
});

/**
 * `settings.mode` is the index into this list, so 0 reads 本地模式 and 2 reads 总线模式. Reordering it
 * would rename the modes already stored.
 */
const modes = ['本地模式', '网络模式', '总线模式'];

/**
 * These fields are spread over the general ones in the details, where `gatewayType: 2` replaces
 * the 1 given there. Firmware is compared for equality only, so any version other than the newest
 * counts as outdated. Without a room, `panelLocation` has no text.
 */
function panelFields(gateway: Gateway): GatewayDetail {
  const { settings, firmware } = careOf(gateway);
  return {
    gatewayType: 2,
    rssi: 3,
    isShowUpgrade: 1,
    hasNewVersion: firmware === newestFirmware ? 0 : 1,
    panelLocation: gateway.room && `${areaText(gateway.room)}  ${gateway.room.name}`,
    netamode: modes[settings.mode],
    netamodeStatus: settings.mode,
    addr485: settings.address,
    activeTime: settings.standby,
  };
}

/**
 * Flags go out as 1 or 0, and each address is sent with its position, counted from 0, so two
 * addresses get 0 and 1.
 */
function remoteFields(gateway: Gateway): GatewayDetail {
  const { isVibration, macAddresses } = remoteSettings(gateway);
  return {
    showRemoteConfig: 1,
    isVibration: isVibration ? 1 : 0,
    macAddresses: macAddresses.map((senMac, arraryIndex) => ({ arraryIndex, senMac })),
  };
}

export const gatewaySettingHandlers = handlers<GatewaySettingApi>({
  '/controller/deviceGateway': {
    needs: ['id'],
    answer({ body, house, account, origin }) {
      const gateway = gatewayById(managed(house, account), body.id);
      const { name, serialNumber, dayIcon, nightIcon } = gatewayRecord(gateway, origin);
      // Only the first timer that is switched on is shown. Without one, `timer` stays undefined
      // and so does the field in the answer.
      const timer = timersFor(house, 4, gateway.id).find(({ status }) => status);
      // Devices in use and disabled ones share one list, told apart by `isStop`. They are the same
      // two groups that '/controller/functionV2' moves devices between.
      const devices = [
        ...devicesUnder(house, gateway).map((device) => functionOf(gateway, device, false, origin)),
        ...disabledUnder(gateway).map((device) => functionOf(gateway, device, true, origin)),
      ];
      // The two spreads must stay last, so that their fields win over the general ones; spreading
      // `false` adds nothing. The code is made from the type: 'panel-gateway' gives 'XC-PANEL'.
      // Ids are sorted as numbers, which puts 9 before 10.
      return {
        name,
        serialNumber,
        dayIcon,
        nightIcon,
        producerCode: `XC-${gateway.type.replace('-gateway', '').toUpperCase()}`,
        producerName: '岫川科技',
        mac: careOf(gateway).mac,
        offline: gateway.online ? 0 : 1,
        gatewayType: 1,
        isHiddenConfigWIFI: /^(dali|bus)/.test(gateway.type) ? 1 : 0,
        list: devices.sort((a, b) => Number(a.id) - Number(b.id)),
        timer: timer && recordOf(timer),
        ...(isPanel(gateway) && panelFields(gateway)),
        ...(isRemoteGateway(gateway) && remoteFields(gateway)),
      };
    },
  },
  '/device/saveGateWay': {
    needs: ['id', 'name'],
    answer({ body, house, account }) {
      // The gateway is looked up before the name is checked, and a blank name throws before the
      // assignment, so the old name stays.
      gatewayById(managed(house, account), body.id).name = checkedName(body.name);
    },
  },
  '/content/getControllerPicture': {
    // Takes only `origin` from the request. Reading `house` here would refuse an account that has
    // none.
    answer: ({ origin }) =>
      pictures.map(({ id, name, file }) => ({
        id,
        name,
        dayImg: picture(origin, `gateway/${file}`, 'day'),
        nightImg: picture(origin, `gateway/${file}`, 'night'),
      })),
  },
  '/controller/gatewayPicture': {
    needs: ['id', 'contentId'],
    answer({ body, house, account }) {
      const gateway = gatewayById(managed(house, account), body.id);
      // An id that isn't in the list keeps the present picture instead of refusing; 3 would set
      // 'relay'.
      gateway.picture = find(pictures, body.contentId)?.file ?? gateway.picture;
    },
  },
  '/gateway/scanning': {
    needs: ['serialNumber'],
    answer({ body, house, account }) {
      const gateway = reached(managed(house, account), body.serialNumber);
      // An empty change makes each device report its status again.
      devicesUnder(house, gateway).forEach((device) => change(house, device, {}));
    },
  },
  '/gateway/restart': {
    needs: ['serialNumber'],
    answer: ({ body, house, account }) =>
      restartGateway(house, reached(managed(house, account), body.serialNumber)),
  },
  '/gateway/factoryReset': {
    needs: ['id'],
    // Works by id and without `reached`, so unlike a restart it isn't refused here when the
    // gateway is offline.
    answer: ({ body, house, account }) => resetGateway(gatewayById(managed(house, account), body.id)),
  },
  '/panel/gateway/generate': {
    needs: ['deviceId'],
    answer({ body, house, account }) {
      const { name, box, room } = gatewayById(managed(house, account), body.deviceId);
      // This name is also the mark by which the next line recognises a panel gateway generated
      // earlier, so both must use the same pattern. A gateway called 客厅 gets 客厅的面板网关.
      const own = `${name}的面板网关`;
      if (gatewaysOf(house).some((each) => each.name === own)) throw new Refusal('该网关已生成面板网关');
      // The box and the room are handed over by name, not as objects, and the room may be absent.
      addGateway(house, {
        name: own,
        type: 'panel-gateway',
        picture: 'panel',
        box: box.name,
        room: room?.name,
        functions: '管理情景面板',
        power: '由所属网关供电',
      });
    },
  },
  '/controller/updatePanel': {
    needs: ['id', 'type'],
    answer({ body, house, account }) {
      const gateway = gatewayById(managed(house, account), body.id);
      const { settings } = careOf(gateway);
      // `type` selects the one field that changes, and other fields in the request are ignored.
      // The room belongs to the gateway itself, the other three to its settings; `panelFields`
      // reads all four back.
      if (body.type === 1) settings.address = body.addr485;
      if (body.type === 2) gateway.room = roomOf(house, body.roomId);
      if (body.type === 3) settings.standby = body.activeTime;
      if (body.type === 4) settings.mode = body.status;
    },
  },
  '/controller/functionV2': {
    needs: ['parentId', 'deviceIds'],
    answer({ body, house, account }) {
      const gateway = gatewayById(managed(house, account), body.parentId);
      // The list is the complete selection, not a change to it. With 12 and 13 in use and 15
      // disabled, '12,15' restores 15 and removes 13. The pieces are text, which is why `isKept`
      // compares ids as strings.
      const kept = body.deviceIds.split(',');
      const isKept = ({ id }: Device) => kept.includes(String(id));
      // Restoring devices needs no confirmation, removing used ones does.
      for (const device of disabledUnder(gateway).filter(isKept)) restoreDevice(house, gateway, device);
      const leaving = devicesUnder(house, gateway).filter((device) => !isKept(device));
      const uses = leaving.flatMap((device) => affected(house, device) ?? []);
      // Thrown before the first removal, so either all leaving devices go or none does. Devices
      // restored above stay restored, and `uses` travels with the refusal to show what is
      // affected.
      if (uses.length) throw new Refusal('所选设备关联有场景或智能', 1000, uses);
      leaving.forEach((device) => removeDevice(house, device));
    },
  },

  '/device/getWifi_v2': {
    needs: ['parentId'],
    answer({ body, house, account }) {
      // When no network is stored, a resident gets no result, and anybody else an object without a
      // name in it.
      const { wifi } = careOf(gatewayById(managed(house, account), body.parentId)).settings;
      // Staff on a visit may connect the gateway to another network, but don't see the password of this one.
      return residentOf(house, account.id) ? wifi : { ssid: wifi?.ssid };
    },
  },
  '/device/downWIFI_v2': {
    needs: ['parentId', 'ssid', 'pwd'],
    answer({ body: { parentId, ssid, pwd }, house, account }) {
      // The whole object is replaced, so the password of the former network can't remain beside a
      // new name.
      careOf(gatewayById(managed(house, account), parentId)).settings.wifi = { ssid, pwd };
    },
  },

  '/controller/upgradePanelInfo': {
    needs: ['id'],
    answer({ body, house, account, origin }) {
      const gateway = gatewayById(managed(house, account), body.id);
      const { firmware } = careOf(gateway);
      // `hasNewVersion` is a boolean here, while `panelFields` sends the same comparison as 1 or
      // 0.
      return {
        name: gateway.name,
        img: picture(origin, `gateway/${gateway.picture}`, 'both'),
        currentVersion: firmware,
        newVersion: newestFirmware,
        hasNewVersion: firmware !== newestFirmware,
      };
    },
  },
  '/controller/upgradePanel': {
    needs: ['id', 'currentVersion', 'newVersion'],
    answer({ body, house, account }) {
      const { serialNumber } = gatewayById(managed(house, account), body.id);
      // The request gives an id but `reached` searches by serial number, hence the two lookups.
      // The second adds the demand that the gateway is online.
      const gateway = reached(house, serialNumber);
      // Has to come before `upgradeGateway`, or a second upgrade could start beside one that is
      // running.
      if (careOf(gateway).upgrades.some(({ status }) => status === 1)) throw new Refusal('设备正在升级中');
      upgradeGateway(house, gateway);
    },
  },
  '/controller/upgradePanelLog': {
    needs: ['id'],
    answer: ({ body, house, account }) => ({
      list: careOf(gatewayById(managed(house, account), body.id)).upgrades,
    }),
  },

  '/controller/getWifiPanelGateway': {
    needs: ['offline'],
    // Wall panels that belong to the house and have no devices yet.
    answer: ({ house, account }) =>
      gatewaysOf(managed(house, account))
        .filter((each) => isPanel(each) && each.online && !devicesUnder(house, each).length)
        .map(({ id, serialNumber }) => ({ id, serialNumber })),
  },
  '/controller/updateSerialNumber': {
    needs: ['id', 'newId'],
    answer({ body: { id, newId }, house, account }) {
      // The order of the pair matters: the first is replaced by the second. Both pass the same
      // lookup, and the check below compares the gateways found, not the ids as written.
      const [old, fresh] = [id, newId].map((each) => gatewayById(managed(house, account), each));
      if (old === fresh) throw new Refusal('请选择另一台设备');
      replaceGateway(house, old, fresh);
    },
  },

  '/controller/getwayLocation': {
    needs: ['id'],
    answer({ body, house, account, origin }) {
      const { describe, img } = careOf(gatewayById(managed(house, account), body.id)).place;
      // The stored path has no address in front, since apps may reach the cloud under different
      // ones. Without a picture the field stays empty instead of becoming a bare `origin`.
      return { describe, img: img && origin + img };
    },
  },
  '/controller/location': {
    needs: ['id', 'describe'],
    answer({ body, cloud, house, account, pictures: [img] }) {
      const { place } = careOf(gatewayById(managed(house, account), body.id));
      // Must run before the assignment below, which overwrites the old path; afterwards this would
      // remove the new upload. A request without a picture changes only the description and keeps
      // the old image.
      if (img && place.img) cloud.uploads.remove(place.img);
      Object.assign(place, { describe: body.describe, img: img ?? place.img });
    },
  },

  '/controller/manage': {
    needs: ['id'],
    answer({ body, house, account }) {
      const gateway = gatewayById(managed(house, account), body.id);
      const { mac, place } = careOf(gateway);
      return { name: gateway.name, producerName: '岫川科技', location: place.describe, mac };
    },
  },
  '/controller/delController': {
    needs: ['id'],
    answer: ({ body, house, account }) => removeGateway(house, gatewayById(managed(house, account), body.id)),
  },
  '/controller/versions': {
    // The request names no gateway, so the answer is the oldest firmware in the house.
    answer: ({ house }) => ({
      versions1: gatewaysOf(house)
        .map((each) => careOf(each).firmware)
        .sort()[0],
      versions2: newestFirmware,
    }),
  },
});
