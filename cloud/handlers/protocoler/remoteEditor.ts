/*
 * Answers the requests with which an app chooses and edits the key layout of a remote. A remote
 * starts without a template; remoteBind sets one once and fills in its numbered keys, and only the
 * custom template then takes keys added one at a time. Handlers that write go through managed with
 * the account before they look up the device, while the template list reads the house directly.
 * Learning and clearing a key share the lookup in ownKey and concern the key's code.
 */
import type { RemoteTemplate } from '../../../src/components/keypad/keypads';
import type { RemoteEditorApi } from '../../../src/contract/protocoler/remoteEditor';
import type { Account } from '../../accounts/accounts';
import { deviceOf, managed } from '../../accounts/membership';
import { gatewayOf } from '../../world/gateway/gateways';
import { learn } from '../../world/keys/learning';
import { addKey, keyOf, remoteOf, removeKey, type RemoteKey } from '../../world/gateway/remotes';
import type { Device, House } from '../../world/house';
import { handlers, Refusal } from '../handler';
import { idOf, keyById } from './keys';

/**
 * This template starts with no keys and is the only one that customButton accepts. Being nonzero
 * matters too: remoteBind tests the stored id for truth, so a custom remote also counts as bound.
 */
const custom = 20;
/**
 * With 14 custom keys one more is accepted; with 15 the request is refused.
 */
const most = 15;

/** How many keys each template has. */
export const templates: Record<number, number> = {
  21: 3,
  22: 6,
  23: 2,
  24: 12,
  25: 1,
  26: 10,
  [custom]: 0,
} satisfies Record<RemoteTemplate, number>;

/** Radio remotes drive motors and lamps, which have no use for the templates with menus. */
const choicesFor = ({ type }: Device) =>
  type === 'remote-controller-rf' ? [21, 22, 23, 25, custom] : Object.keys(templates).map(Number);

/**
 * The prefix covers infrared-style and radio types alike, so a type such as remote-controller-rf
 * passes.
 */
const isRemote = ({ type }: Device) => type.startsWith('remote-controller');

/**
 * Takes the house from the caller, who decides whether it comes through managed first.
 */
function remoteBy(house: House, id: unknown) {
  const device = deviceOf(house, id);
  if (!isRemote(device)) throw new Refusal('该设备不是遥控设备');
  return device;
}

/**
 * Joins the two lookups that learning and clearing need, so both refuse a device that isn't a
 * remote before they ask for its key.
 */
function ownKey(house: House, account: Account, { deviceId, index }: { deviceId: unknown; index: unknown }) {
  const device = remoteBy(managed(house, account), deviceId);
  const key = keyOf(device, index);
  if (!key) throw new Refusal('按键不存在');
  return { device, key };
}

/**
 * Button numbers start at 1, not 0: a count of 3 gives btn 1, 2 and 3, and a count of 0 gives an
 * empty list. The keys have neither name nor code yet.
 */
const blank = (count: number) => Array.from({ length: count }, (_, index): RemoteKey => ({ btn: index + 1 }));

export const remoteEditorHandlers = handlers<RemoteEditorApi>({
  '/device/templateList': {
    needs: ['deviceId'],
    // Nothing is changed here, so the house is used as it is, without managed.
    answer: ({ body, house }) => choicesFor(remoteBy(house, body.deviceId)).map((id) => ({ id })),
  },
  '/device/remoteBind': {
    needs: ['deviceId', 'templateId'],
    answer({ body, house, account }) {
      const device = remoteBy(managed(house, account), body.deviceId);
      const templateId = Number(body.templateId);
      // A template can be chosen only once, because binding replaces the whole key list and would
      // discard learned codes.
      if (device.extra.templateId) throw new Refusal('设备模板已选择，无法更改');
      // The choices are numbers, hence the conversion above; an id that isn't numeric becomes NaN
      // and is refused here.
      if (!choicesFor(device).includes(templateId)) throw new Refusal('设备不支持该模板');
      device.extra.templateId = templateId;
      // Template 22, for example, has 6 keys, so the remote gets buttons 1 to 6; the custom
      // template gets an empty list.
      remoteOf(device).keys = blank(templates[templateId]);
    },
  },
  '/device/remoteButtonConfig': {
    needs: ['buttons'],
    answer({ body, house, account }) {
      // All keys are looked up before the first one changes, so a lookup that throws leaves each
      // of them as it was.
      const changes = body.buttons.map((change) => ({
        change,
        key: keyById(managed(house, account), change.id, isRemote).key,
      }));
      for (const { change, key } of changes) {
        // The pattern counts UTF-16 units, so a single emoji outside the basic plane already takes
        // up both places.
        if ('name' in change && !/^.{1,2}$/.test(change.name)) throw new Refusal('名称为1至2个字');
        if ('name' in change) key.name = change.name;
        else if ('isHidden' in change) key.isHidden = Boolean(Number(change.isHidden));
        else throw new Refusal('参数有误');
      }
    },
  },
  '/device/customButton': {
    needs: ['deviceId', 'isAddButton'],
    answer({ body, house, account }) {
      const device = remoteBy(managed(house, account), body.deviceId);
      const remote = remoteOf(device);
      if (device.extra.templateId !== custom) throw new Refusal('该模板不支持自定义按键');
      if (!body.isAddButton) {
        // The id from the request is compared with idOf, not with the button number. An id that
        // matches no custom key is ignored and the request still succeeds.
        const gone = remote.custom.find((key) => idOf(device, key) === Number(body.delButtonId));
        if (gone) removeKey(device, gone);
        return;
      }
      if (remote.custom.length >= most) throw new Refusal(`最多添加${most}个自定义按钮`);
      // The name is built from the number that addKey hands to the callback, so button 4 is called
      // 键4.
      addKey(device, (btn) => `键${btn}`);
    },
  },
  '/device/remoteStudy': {
    needs: ['deviceId', 'index'],
    async answer({ body, house, account, left }) {
      const { device, key } = ownKey(house, account, body);
      // A remote without a gateway is refused in the same way as one whose gateway is offline.
      if (!gatewayOf(house, device)?.online) throw new Refusal('网关已离线');
      // The request stays open until learning ends. The signal left takes the place that the
      // timeout's signal has in the self-learning handlers, so it can end the wait early.
      await learn(house, device, key, left);
    },
  },
  '/device/remoteClear': {
    needs: ['deviceId', 'index'],
    // Only the code is dropped; the key keeps its number, name and visibility. The void turns the
    // assignment into an empty answer.
    answer: ({ body, house, account }) => void (ownKey(house, account, body).key.code = undefined),
  },
});
