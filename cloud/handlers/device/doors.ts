/*
 * Adds and removes the number codes of door locks, and reports on one lock. The password request
 * does both jobs: a `password` in the body means a new code, its absence a removal. Codes live
 * with the door in `doorLocks`, so both ways go through `passesOf`.
 */
import type { DoorsApi } from '../../../src/contract/device/doors';
import { controlled, deviceOf, hostOf } from '../../accounts/membership';
import { addPass, passesOf, removePass } from '../../world/doorLocks';
import { find } from '../../world/house';
import { handlers, Refusal } from '../handler';

export const doorsHandlers = handlers<DoorsApi>({
  '/device/changeDoorPwd': {
    needs: ['id'],
    answer({ body, house, account }) {
      const by = hostOf(house, account);
      if ('password' in body) {
        const { name, password: number } = body;
        const door = controlled(house, body.id);
        if (door.type !== 'door') throw new Refusal('设备不支持该操作');
        if (!name.trim()) throw new Refusal('请输入名称');
        if (!/^\d{6}$/.test(number)) throw new Refusal('密码须为6位数字');
        if (passesOf(house, door, 'code').some((pass) => pass.number === number))
          throw new Refusal('该密码已存在');
        return addPass(door, { reader: 'code', name, number, by, since: house.cloud.now() });
      }
      // Here `body.id` names a code, not a door, so the doors of the house are searched for the
      // one holding it.
      const door = house.devices.find(
        (device) => device.type === 'door' && find(passesOf(house, device, 'code'), body.id),
      );
      if (!door) throw new Refusal('密码不存在');
      removePass(door, find(passesOf(house, door, 'code'), body.id)!);
    },
  },
  '/device/nbLock/detail': {
    needs: ['deviceId'],
    answer({ body, house }) {
      const { online, state } = deviceOf(house, body.deviceId);
      // The status counts the other way round: 0 is online, 1 offline.
      return { deviceStatus: online ? 0 : 1, batteryLevel: Number(state.batteryLevel) };
    },
  },
});
