/*
 * Adds devices to a house by their serial number. A number is first looked up among the devices
 * not yet installed, and those that need another way are refused with a code that tells the app
 * where to go on. A device that takes the Wi-Fi is remembered for the account, so the provisioning
 * handlers prefer it later.
 */
import type { NewDeviceApi, SerialRefusal } from '../../../src/contract/connectWifi/newDevice';
import { handlers, Refusal } from '../handler';
import { managed, roomOf } from '../../accounts/membership';
import { gatewaysOf } from '../../world/gateway/gateways';
import type { House } from '../../world/house';
import { setDevice } from '../../world/control';
import { hasNumber, install, newThings, ownerOf, type NewThing } from '../../world/demo/unpacked';
import type { State } from '../../accounts/state';
import { scannedBy, wifiTypeOf } from './provisioning';

const isMusicBox = (thing: NewThing) => 'type' in thing && thing.type === 'iot_background_music';

function thingOf(cloud: State, serialNumber: string, house: House) {
  const thing = newThings(cloud).find(hasNumber(serialNumber));
  if (thing) return thing;
  // Reached just when no new device has the number, so it is either installed somewhere or
  // unknown; the messages tell these cases apart.
  const owner = ownerOf(cloud, { serialNumber });
  if (!owner) throw new Refusal('未找到该序列号，请核对后重试');
  throw new Refusal(owner === house ? '该设备已在您的房屋中' : '该设备已被其他房屋绑定');
}

export const newDeviceHandlers = handlers<NewDeviceApi>({
  '/device/seriaNo': {
    needs: ['seriaNo'],
    answer({ body: { seriaNo, roomId }, cloud, house, account, origin }) {
      managed(house, account);
      const thing = thingOf(cloud, seriaNo, house);
      const { typeCode, name } = thing;
      // The other handler here accepts music boxes and nothing else, so each device has one way
      // in.
      if (isMusicBox(thing)) throw new Refusal('该设备为背景音乐主机', 1001);
      // Must come before the general check of typeCode, which would send locks to scanning as
      // well.
      if (typeCode === '310')
        throw new Refusal('请打开“我的”中的“设备管理”，点击右上角的加号，选择“WIFI配网”来添加门锁', 1000, {
          code: '1',
        });
      if (typeCode) {
        // Remembers exactly this device, since others of its type may join the same network.
        scannedBy(account).thing = thing;
        const { remarkImg, remark } = wifiTypeOf(typeCode, origin) ?? {};
        const guide: SerialRefusal = { code: '2', typeCode, remarkImg, remark };
        throw new Refusal('该设备需要扫码添加', 1000, guide);
      }
      const gateway = 'gateway' in thing && thing.gateway;
      // A device behind a gateway is refused until that gateway is in the house.
      if (gateway && !gatewaysOf(house).some(({ serialNumber }) => serialNumber === gateway))
        throw new Refusal('请先添加该设备所连接的网关');

      // The room is looked up before the installation, so a refusal here leaves nothing installed.
      const room = roomId && roomOf(house, roomId);
      const added = install(house, thing);
      if (room && 'state' in added) setDevice(house, added, 'roomId', room.id);
      return `${name}添加成功`;
    },
  },
  '/device/check': {
    needs: ['seriaNo'],
    answer({ body, cloud, house, account }) {
      managed(house, account);
      const thing = thingOf(cloud, body.seriaNo, house);
      if (!isMusicBox(thing)) throw new Refusal('该设备不是背景音乐主机');
      return { next: 1, deviceId: install(house, thing).id, serialNumber: thing.serialNumber };
    },
  },
});
