import type { AffectedDevice, GatewayApi } from '../../src/network/contract/gateway';
import { handlers, Refusal } from '../handler';
import type { Action, Automation, Device, House } from '../world/house';
import { place } from '../world/records';
import { deviceOf } from './device';
import { managed } from '../membership';

const isOf = (device: Device) => (action: Action) => 'device' in action && action.device === device.id;

/** The scenes and automations that would lose the device. */
function affected(house: House, device: Device): AffectedDevice | undefined {
  const uses = ({ actions }: { actions: Action[] }) => actions.some(isOf(device));
  const scene = house.scenes.filter(uses).map(({ name, room }) => ({ name, ...(room && place(room)) }));
  const asks = ({ conditions, children }: Automation) =>
    [...conditions, ...children].some(({ deviceId }) => Number(deviceId) === device.id);
  const intelligent = house.automations
    .filter((automation) => uses(automation) || asks(automation))
    .map(({ name }) => ({ name }));
  if (!scene.length && !intelligent.length) return undefined;
  return { deviceId: device.id, deviceName: device.name, ...place(device.room), scene, intelligent };
}

export function disable(house: House, device: Device) {
  house.devices = house.devices.filter((each) => each !== device);
  house.favourites[1] = house.favourites[1].filter((id) => id !== device.id);
  for (const each of [...house.scenes, ...house.automations]) {
    each.actions = each.actions.filter((action) => !isOf(device)(action));
  }
}

export const gatewayHandlers = handlers<GatewayApi>({
  '/device/delV2': {
    needs: ['id', 'type'],
    answer({ body, house, account }) {
      const device = deviceOf(managed(house, account), body.id);
      const uses = affected(house, device);
      if (uses) throw new Refusal('该设备关联有场景或智能', 1000, [uses]);
      disable(house, device);
    },
  },
  '/device/confirmUnBindDevice': {
    needs: ['ids'],
    answer({ body, house, account }) {
      const devices = body.ids.map((id) => deviceOf(managed(house, account), id));
      devices.forEach((device) => disable(house, device));
    },
  },
});
