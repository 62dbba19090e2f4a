import type { LockSetupApi } from '../../../src/contract/connectWifi/lockSetup';
import { handlers, Refusal } from '../handler';
import { hosted, houseOf } from '../../accounts/membership';
import { install, newThings, ownerOf } from '../../world/demo/unpacked';
import { find } from '../../world/house';
import { fitKey } from '../../world/doorLocks';

export const lockSetupHandlers = handlers<LockSetupApi>({
  '/wifi/lock/initialize': {
    needs: ['lockData', 'lockAlias'],
    answer({ body: { lockData, lockAlias, houseId }, account, cloud }) {
      const house = hosted(houseOf(cloud, account, houseId ?? account.house?.id), account);
      // The played locks write their serial number and their key.
      const [serialNumber, key] = lockData.split('/');
      if (!key) throw new Refusal('门锁数据有误，请重新初始化');
      const lock = newThings(cloud).find((thing) => thing.serialNumber === serialNumber) ?? {
        serialNumber,
        mac: '',
        name: lockAlias,
        type: 'iot-ttlock' as const,
      };
      const owner = ownerOf(cloud, lock);
      if (owner && owner !== house) throw new Refusal('该门锁已绑定其他房屋，请先解绑');
      // The app repeats the request when the answer got lost, so the lock may be in the house already.
      const known = house.devices.find((device) => device.serialNumber === serialNumber);
      const device = known ?? find(house.devices, install(house, lock, lockAlias).id)!;
      fitKey(device, { lockData, lockMac: lock.mac });
    },
  },
});
