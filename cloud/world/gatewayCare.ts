import type { UpgradeLogEntry } from '../../src/contract/gateway/gatewaySetting';
import { part } from './part';
import { change } from './control';
import { devicesUnder, type Gateway } from './gateway/gateways';
import { removeGateway } from './inventory';
import type { House } from './house';

/** A wall panel in the Wi-Fi that is also a gateway for other devices. */
export const isPanel = ({ type }: Gateway) => type === 'wifi-panel-gateway';

export const newestFirmware = '2.4.1';

const asDelivered = () => ({
  mode: 1,
  address: 17,
  standby: 30,
  wifi: { ssid: '', pwd: '' },
  /** Settings on the gateway's own web pages. */
  light: '常亮',
  sound: '打开',
});

/** Data that only the settings of a gateway use. */
export const careOf = part((gateway: Gateway) => {
  const end = gateway.id.toString(16).toUpperCase().padStart(4, '0');
  return {
    mac: `A0:C9:E4:17:${end.slice(-4, -2)}:${end.slice(-2)}`,
    settings: asDelivered(),
    firmware: '2.3.8',
    upgrades: [] as UpgradeLogEntry[],
    /** Describes where the gateway is, for whoever has to repair it. */
    place: { describe: '', img: undefined as string | undefined },
  };
});

export const resetGateway = (gateway: Gateway) => void (careOf(gateway).settings = asDelivered());

/** Devices go offline and online with their gateway. */
function turn(house: House, gateway: Gateway, online: boolean, devices = devicesUnder(house, gateway)) {
  gateway.online = online;
  for (const device of devices) {
    device.online = online;
    // Some devices also have an attribute for it.
    change(house, device, 'online' in device.state ? { online: Number(online) } : {});
  }
}

export function restartGateway(house: House, gateway: Gateway) {
  if (!gateway.online) return;
  // A restart interrupts an upgrade, which then has failed.
  for (const upgrade of careOf(gateway).upgrades) if (upgrade.status === 1) upgrade.status = 3;
  const devices = devicesUnder(house, gateway).filter(({ online }) => online);
  turn(house, gateway, false, devices);
  house.cloud.after(30_000, () => turn(house, gateway, true, devices));
}

/** An upgrade takes a minute and ends with a restart. */
export function upgradeGateway(house: House, gateway: Gateway) {
  const care = careOf(gateway);
  const upgrade: UpgradeLogEntry = {
    currentVersion: care.firmware,
    newVersion: newestFirmware,
    createTime: house.cloud.now(),
    status: 1,
  };
  care.upgrades.unshift(upgrade);
  house.cloud.after(60_000, () => {
    if (upgrade.status !== 1) return;
    upgrade.status = 2;
    care.firmware = newestFirmware;
    restartGateway(house, gateway);
  });
}

/** The old gateway's name, devices and settings pass to the new one, which has none yet. */
export function replaceGateway(house: House, old: Gateway, fresh: Gateway) {
  const { mac, firmware } = careOf(fresh);
  Object.assign(careOf(old), { mac, firmware });
  old.serialNumber = fresh.serialNumber;
  removeGateway(house, fresh);
  if (!old.online) turn(house, old, true);
}
