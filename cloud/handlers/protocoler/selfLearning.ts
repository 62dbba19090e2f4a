/*
 * Lets a remote of its own kind collect keys one by one and learn a code for each. A key is added
 * first and then gets its code in one of two ways: by listening to a real remote, or by copying
 * from a known key of the same name. Listening runs in the background; its state is kept with the
 * device's current attempt, from which it can be polled by prefix.
 */
import { randomBytes } from 'node:crypto';
import type { RIStudyButtonRecord, SelfLearningApi } from '../../../src/contract/protocoler/selfLearning';
import type { Account } from '../../accounts/accounts';
import { deviceOf, managed } from '../../accounts/membership';
import { attemptOf, learn, sameKey } from '../../world/keys/learning';
import { addKey, keyOf, remoteOf, removeKey } from '../../world/gateway/remotes';
import type { Device, House } from '../../world/house';
import { handlers, Refusal } from '../handler';

/** How long a gateway waits for a key of the remote that it learns. */
const listening = 15_000;

/**
 * The id given out is the button number itself, the same value that keyOf takes back as buttonId.
 * The code stays inside; the record only tells with 1 or 0 whether there is one.
 */
export const studyKeys = (device: Device): RIStudyButtonRecord[] =>
  remoteOf(device).custom.map(({ btn, name, code }) => ({ id: btn, name, study: code ? 1 : 0 }));

/**
 * Demands the exact type, so the remotes with templates, whose types start with remote-controller,
 * are refused here.
 */
function remoteBy(house: House, account: Account, id: unknown) {
  const device = deviceOf(managed(house, account), id);
  if (device.type !== 'ri-study') throw new Refusal('该设备不支持学习');
  return device;
}

/**
 * Checks the device before the key, so each handler that works on a key also gets the account and
 * type checks.
 */
function keyBy(house: House, account: Account, body: { deviceId: unknown; buttonId: unknown }) {
  const device = remoteBy(house, account, body.deviceId);
  const key = keyOf(device, body.buttonId);
  if (!key) throw new Refusal('按键不存在');
  return { device, key };
}

export const selfLearningHandlers = handlers<SelfLearningApi>({
  '/device/saveRIStudyButton': {
    needs: ['deviceId'],
    answer({ body: { deviceId, buttonId, name }, house, account }) {
      // The presence of a button id decides: with one the key is renamed, without one a new key is
      // added and any name in the request is ignored.
      if (buttonId !== undefined) {
        const { key } = keyBy(house, account, { deviceId, buttonId });
        // The type is tested first because length is only meaningful on text; six characters are
        // the most.
        if (typeof name !== 'string' || !name || name.length > 6) throw new Refusal('名称为1至6个字');
        key.name = name;
        return;
      }
      // The default name uses the new key's number, so button 2 is called 按键2.
      addKey(remoteBy(house, account, deviceId), (btn) => `按键${btn}`);
    },
  },
  '/device/deleteRIStudyButton': {
    needs: ['deviceId', 'buttonId'],
    answer({ body, house, account }) {
      const { device, key } = keyBy(house, account, body);
      removeKey(device, key);
    },
  },
  '/device/bindingRIStudy': {
    needs: ['deviceId', 'buttonId'],
    // Answers with a prefix at once instead of waiting for the key press. The status begins at 2
    // for listening and ends at 1 if learn reports success or 0 if not.
    answer({ body, house, account }) {
      const { device, key } = keyBy(house, account, body);
      if (!device.online) throw new Refusal('设备已离线');
      // Two random bytes give four hexadecimal digits.
      const prefix = randomBytes(2).toString('hex');
      const over = new AbortController();
      // The limit runs on the cloud's own timer and ends the learning through the abort signal
      // after 15 seconds.
      house.cloud.after(listening, () => over.abort());
      let status = 2;
      // Not awaited, since the answer has to go out while the gateway is still listening.
      void learn(house, device, key, over.signal).then((hasLearned) => (status = hasLearned ? 1 : 0));
      // The attempt holds a function rather than the number, so a later poll sees the status at
      // that time. A new start overwrites the prefix and function of the one before.
      Object.assign(attemptOf(device), { prefix, statusOf: () => status });
      return prefix;
    },
  },
  '/device/checkmark': {
    needs: ['deviceId', 'buttonId'],
    answer({ body, house, account }) {
      const { device, key } = keyBy(house, account, body);
      const known = sameKey(house, device, key);
      if (!known) throw new Refusal('没有找到同名按键，请点击开始学习');
      // Only the code is copied; the key keeps its own number and name.
      key.code = known.code;
    },
  },
});
