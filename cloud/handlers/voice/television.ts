/*
 * Tells the app which brand a television's remote has and which keys the remote of a brand offers.
 * Both handlers go through `remoteOf`, which refuses devices that are not televisions.
 */
import type { TelevisionApi } from '../../../src/contract/voice/television';
import { deviceOf } from '../../accounts/membership';
import { codesOf } from '../../world/gateway/codeLibrary';
import type { House } from '../../world/house';
import { ownBrands, ownKeys } from '../../world/kinds/televisions';
import { handlers, Refusal } from '../handler';

/**
 * The brand chosen from the code library comes first, and the default for the device type applies
 * only when none is chosen.
 */
function remoteOf(house: House, id: unknown) {
  const device = deviceOf(house, id);
  const { type } = device;
  if (type !== 'brand-tv' && type !== 'ir-control-tv') throw new Refusal('该设备不是电视遥控');
  return { brand: codesOf(device).chosen?.brandName ?? ownBrands[type] };
}

export const televisionHandlers = handlers<TelevisionApi>({
  '/device/getTVBrand': {
    needs: ['deviceId'],
    answer: ({ body, house }) => ({
      ...remoteOf(house, body.deviceId),
      brandList: [...ownKeys.keys()].join(','),
    }),
  },
  '/device/getTVButtonByBrand': {
    needs: ['deviceId', 'brand'],
    answer({ body, house }) {
      // Called only for its refusal: the keys depend on the requested brand, not on the
      // television's own.
      remoteOf(house, body.deviceId);
      const keys = ownKeys.get(body.brand);
      if (!keys) throw new Refusal('暂不支持该品牌');
      return keys;
    },
  },
});
