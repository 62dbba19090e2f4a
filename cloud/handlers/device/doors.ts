import type { DoorsApi } from '../../../src/contract/device/doors';
import { controlled, deviceOf, managed } from '../../accounts/membership';
import { forgetCode, learnCode } from '../../world/keypads';
import { handlers, Refusal } from '../handler';

export const doorsHandlers = handlers<DoorsApi>({
  '/device/changeDoorPwd': {
    needs: ['id'],
    answer({ body, house, account }) {
      const own = managed(house, account);
      if (!('password' in body)) {
        if (!forgetCode(own, body.id)) throw new Refusal('密码不存在');
        return;
      }
      const door = controlled(own, body.id);
      if (!/^\d{6}$/.test(body.password)) throw new Refusal('密码须为6位数字');
      if (!learnCode(own, door, body.name, body.password)) throw new Refusal('该密码已存在');
    },
  },
  '/device/nbLock/detail': {
    needs: ['deviceId'],
    answer({ body, house }) {
      const { online, state } = deviceOf(house, body.deviceId);
      return { deviceStatus: online ? 0 : 1, batteryLevel: Number(state.batteryLevel) };
    },
  },
});
