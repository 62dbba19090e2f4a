import type { RemoteEditorApi } from '../../../src/contract/protocoler/remoteEditor';
import type { Account } from '../../accounts/accounts';
import { deviceOf, managed } from '../../accounts/membership';
import { gatewayOf } from '../../world/gateway/gateways';
import { learn } from '../../world/gateway/learning';
import { keyOf } from '../../world/gateway/remotes';
import type { House } from '../../world/house';
import { handlers, Refusal } from '../handler';

function ownKey(house: House, account: Account, { deviceId, index }: { deviceId: unknown; index: unknown }) {
  const device = deviceOf(managed(house, account), deviceId);
  const key = keyOf(device, index);
  if (!key) throw new Refusal('按键不存在');
  return { device, key };
}

export const remoteEditorHandlers = handlers<RemoteEditorApi>({
  '/device/remoteStudy': {
    needs: ['deviceId', 'index'],
    async answer({ body, house, account, left }) {
      const { device, key } = ownKey(house, account, body);
      if (!gatewayOf(house, device)?.online) throw new Refusal('网关已离线');
      await learn(house, device, key, left);
    },
  },
  '/device/remoteClear': {
    needs: ['deviceId', 'index'],
    answer: ({ body, house, account }) => void (ownKey(house, account, body).key.code = undefined),
  },
});
