/*
 * Tells the app which device types can take the Wi-Fi and how to prepare them, and binds devices
 * that have joined a network. The table of categories supplies both the list of types and the
 * guide for a single type code. Binding looks up who joined under the given name, picks a device
 * of the chosen type, checks its owner and installs it together with the network's data. A
 * repeated request finds the device installed and gets the same record again.
 */
import type {
  ProvisioningApi,
  WifiBindResult,
  WifiDeviceType,
} from '../../../src/contract/connectWifi/provisioning';
import { handlers, Refusal } from '../handler';
import { whoJoined } from '../../nearby/hotspot';
import type { Account } from '../../accounts/accounts';
import { managed } from '../../accounts/membership';
import { part, wholeOf } from '../../world/part';
import { gatewaysOf } from '../../world/gateway/gateways';
import type { House } from '../../world/house';
import { picture } from '../../world/records';
import { install, ownerOf, type NewThing } from '../../world/demo/unpacked';

/**
 * The optional last part overrides the defaults that typeOf sets.
 */
type TypeRow = [name: string, picture: string, typeCode: string, more?: Partial<WifiDeviceType>];

/** The types that can be connected; the app says of all others that they will follow later. */
const known: Partial<WifiDeviceType> = { code: '2', configWifiType: 1 };

/**
 * Rows without a last part keep code '1' from typeOf. The order of the categories matters, because
 * their ids are counted from it.
 */
const categories: Record<string, TypeRow[]> = {
  照明: [
    ['智能灯', 'device/CCT-light', '110', known],
    ['智能灯带', 'device/tape-light-16', '112'],
    ['情景灯组', 'device/ble-group-light', '113'],
  ],
  窗帘: [
    ['智能卷帘', 'device/shutter-wifi', '120', { ...known, configWifiType: 2 }],
    ['开合帘', 'device/curtain', '121'],
  ],
  网关: [['Wi-Fi网关', 'gateway/zigbee', '140', known]],
  门锁: [['Wi-Fi智能门锁', 'device/iot-ttlock', '310']],
  开关面板: [
    ['一键开关', 'device/iot-wifi-switch-panel', '150'],
    ['四键LED面板', 'device/led_control_panel', '151'],
    ['空调面板', 'device/iot-air-condition-panel', '152'],
    ['地暖温控面板', 'device/temp_control_panel', '153'],
  ],
  影音: [['智能音箱', 'device/loudspeaker', '160']],
};

const steps = {
  key: '长按设备上的按键5秒，直到指示灯快速闪烁，设备即进入配网状态。请让手机靠近设备。',
  hotspot: '长按设备上的按键10秒，直到指示灯缓慢闪烁，设备即发出自己的热点。请让手机靠近设备。',
};

function typeOf([name, image, typeCode, more]: TypeRow, origin: string): WifiDeviceType {
  const guide = (way: keyof typeof steps) => picture(origin, `guide/${way}`, 'day');
  // Type 120 is the one whose guide starts with the hotspot, matching the configWifiType of 2 in
  // its row. Both have to change together.
  const firstWay = typeCode === '120' ? 'hotspot' : 'key';
  return {
    typeCode,
    name,
    code: '1',
    img: picture(origin, image, 'day'),
    remarkImg: guide(firstWay),
    remark: steps[firstWay],
    apImg: guide('hotspot'),
    apRemark: steps.hotspot,
    apName: 'APQZ_xxxxxx',
    ...more,
  };
}

/** What has to be done with a device of that type before it takes the Wi-Fi. */
export function wifiTypeOf(typeCode: string, origin: string) {
  // Searches the rows of all categories. An unlisted code gives undefined, which the caller has to
  // allow for.
  const row = Object.values(categories)
    .flat()
    .find(([, , code]) => code === typeCode);
  return row && typeOf(row, origin);
}

/** The device that somebody has scanned last waits for the Wi-Fi before others of its type. */
export const scannedBy = part((_account: Account): { thing?: NewThing } => ({}));

/**
 * Expects a device that is already installed. Gateways are kept apart from the other devices, so
 * whatever isn't among the devices is taken from the gateways and answered with other field names.
 */
function recordOf(house: House, { serialNumber }: NewThing): WifiBindResult {
  const device = house.devices.find((each) => each.serialNumber === serialNumber);
  if (device) return { deviceId: device.id, deviceName: device.name, attributeTypeName: device.type };
  const { id, name } = gatewaysOf(house).find((each) => each.serialNumber === serialNumber)!;
  return { id, name };
}

export const provisioningHandlers = handlers<ProvisioningApi>({
  '/device/getWifiDeviceType': {
    answer: ({ origin }) =>
      Object.entries(categories).map(([name, rows], index) => ({
        id: index + 1,
        name,
        list: rows.map((row) => typeOf(row, origin)),
      })),
  },
  '/device/bindWifiDevice': {
    needs: ['typeCode', 'sname'],
    answer({ body, cloud, house, account }) {
      // The owner is compared with this house by identity below, so both must be the same object.
      const own = wholeOf(managed(house, account));
      const joined = whoJoined(cloud, body.sname);
      // Code 1002 is for a device that hasn't joined yet; the same request can succeed a little
      // later.
      if (!joined) throw new Refusal('设备尚未联网，请稍候', 1002);
      // The type code may arrive as a number or as text: 110 and '110' find the same devices.
      const alike = joined.things.filter(({ typeCode }) => typeCode === String(body.typeCode));
      // The scanned device wins if it has joined and is of the chosen type, otherwise the first of
      // that type is taken. Installed devices aren't skipped, so a repeated request meets the same
      // one.
      const thing = alike.find((each) => each === scannedBy(account).thing) ?? alike[0];
      if (!thing) throw new Refusal('设备与所选类型不符，请重新选择设备类型', -1);
      const owner = ownerOf(cloud, thing);
      if (owner && owner !== own) throw new Refusal('该设备已被其他房屋绑定', 1000);
      // The app repeats the request when the answer got lost, so the device may be installed already.
      if (!owner) install(own, thing, undefined, joined.wifi);
      // Reads the record from the house, so a first request and its repeat are answered alike.
      return recordOf(own, thing);
    },
  },
});
