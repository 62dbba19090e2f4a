/*
 * Removes devices from a house, with a warning first when scenes or automations depend on them.
 * The plain request refuses with the list of uses, and the confirming one removes without looking
 * at uses again.
 */
import type { AffectedDevice, GatewayApi } from '../../src/network/contract/gateway';
import { handlers, Refusal } from '../handler';
import { removeDevice, usesOf } from '../world/gateways';
import type { Device, House } from '../world/house';
import { place } from '../world/records';
import { deviceOf } from './device';
import { managed } from '../membership';

/**
 * Returns undefined when nothing uses the device, which lets the caller remove it at once. A scene
 * without a room is listed by name alone.
 */
function affected(house: House, device: Device): AffectedDevice | undefined {
  const { scenes, automations } = usesOf(house, device);
  if (!scenes.length && !automations.length) return undefined;
  return {
    ...{ deviceId: device.id, deviceName: device.name, ...place(device.room) },
    scene: scenes.map(({ name, room }) => ({ name, ...(room && place(room)) })),
    intelligent: automations.map(({ name }) => ({ name })),
  };
}

export const gatewayHandlers = handlers<GatewayApi>({
  '/device/delV2': {
    needs: ['id', 'type'],
    answer({ body, house, account }) {
      const device = deviceOf(managed(house, account), body.id);
      const uses = affected(house, device);
      if (uses) throw new Refusal('该设备关联有场景或智能', 1000, [uses]);
      removeDevice(house, device);
    },
  },
  '/device/confirmUnBindDevice': {
    needs: ['ids'],
    answer({ body, house, account }) {
      // All ids are looked up before the first removal, so if one lookup throws, no device is
      // gone.
      const devices = body.ids.map((id) => deviceOf(managed(house, account), id));
      devices.forEach((device) => removeDevice(house, device));
    },
  },
});
