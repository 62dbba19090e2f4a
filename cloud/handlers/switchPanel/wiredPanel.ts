/*
 * Creates and deletes wired panels, shows their keys, and binds those keys to devices or scenes. A
 * panel is found through wiredPanel, which other handlers use too, while a key is found by its id
 * among the keys of all wired panels. Bindings live on the key itself: binding adds to them, the
 * detail and candidate requests read them, and unbinding filters them. Requests that change
 * something call managed before they look anything up.
 */
import type {
  PanelButtonRecord,
  PanelDetailRecord,
  WiredPanelApi,
} from '../../../src/contract/switchPanel/wiredPanel';
import { deviceOf, managed } from '../../accounts/membership';
import { attributesOf } from '../../world/attributes';
import { addDevice, removeDevice } from '../../world/inventory';
import { gatewaysOf } from '../../world/gateway/gateways';
import {
  bind,
  bindingsOf,
  freeIndexes,
  isWired,
  keysOf,
  layOut,
  panelOf,
  panelTypes,
  type PanelKey,
  type Press,
} from '../../world/keys/wiredPanels';
import { find, type Device, type House } from '../../world/house';
import { filterDevices, filterScenes, pageOf } from '../../world/lists';
import { drawnAs, picture, place } from '../../world/records';
import { checkedName, handlers, Refusal } from '../handler';

/**
 * Being a device of the house is not enough: the check with isWired lets callers use panelOf and
 * keysOf on the result.
 */
export function wiredPanel(house: House, id: unknown) {
  const panel = deviceOf(house, id);
  if (!isWired(panel)) throw new Refusal('该设备不是有线面板');
  return panel;
}

/**
 * Requests name a key without its panel, so key ids have to be unique across all wired panels of
 * the house.
 */
const allKeys = (house: House) => house.devices.filter(isWired).flatMap(keysOf);

function keyOf(house: House, id: unknown) {
  const key = find(allKeys(house), id);
  if (!key) throw new Refusal('按键不存在');
  return key;
}

export function gatewayBy(house: House, serialNumber: string) {
  const gateway = gatewaysOf(house).find((each) => each.serialNumber === serialNumber);
  if (!gateway) throw new Refusal('网关不存在');
  return gateway;
}

/** Whether a key that drives this class of devices, or any class, can switch the device. */
const fits = (device: Device, drives = '') => attributesOf(device).length > 0 && device.type.includes(drives);

/**
 * Turns a key into the form the app expects. The id of a binding goes out as prefix, and the app
 * sends it back as bindPrefix to undo that binding. A relay of 2 gives '回路2' and '2'; no relay
 * gives an empty list and an empty text.
 */
const keyRecord = (house: House, key: PanelKey, origin: string): PanelButtonRecord => ({
  buttonId: key.id,
  name: key.name,
  refAttributeTypeName: key.drives,
  backImage: picture(origin, `device/${key.symbol}`, 'both'),
  pressType: key.presses.join(','),
  bindList: bindingsOf(house, key).map(({ id, press, type, thing, name }) => ({
    pressType: String(press),
    businessId: thing,
    businessName: name,
    businessType: type,
    prefix: id,
  })),
  pressTypeBindList: key.relay ? [{ pressType: 1, refBusinessName: `回路${key.relay}` }] : [],
  subRelayAddress: key.relay ? String(key.relay) : '',
  type: key.lightType,
});

export const wiredPanelHandlers = handlers<WiredPanelApi>({
  '/panel/detail': {
    needs: ['deviceId'],
    answer({ body, house, origin }) {
      const panel = wiredPanel(house, body.deviceId);
      const { model, circuit, groups, settings } = panelOf(panel);
      // The group's name decides its type: '灯光按键' is 1, any other name is 2.
      const records = groups.map(({ name, keys }) => ({
        groupName: name,
        groupType: name === '灯光按键' ? 1 : 2,
        buttons: keys.map((key) => keyRecord(house, key, origin)),
      }));
      // A panel whose first group has a name is sent as groups; otherwise only the keys of the
      // first group go out as a plain list. Either way there must be at least one group.
      return {
        subAttributeTypeName: panel.type as PanelDetailRecord['subAttributeTypeName'],
        backImage: picture(origin, `panel/${model.code}`, 'day'),
        backImageNight: picture(origin, `panel/${model.code}`, 'night'),
        pattern: settings.toggles ? 1 : 0,
        circuit,
        ...(groups[0].name ? { buttonsGroup: records } : { buttons: records[0].buttons }),
      };
    },
  },
  '/panel/bind/available': {
    needs: ['name', 'roomId', 'type'],
    // The fields taken out here do not belong to the search; what remains, such as name and room,
    // is passed on as the filter.
    answer({ body: { type, page, naturalClassification: drives, panelButtonId, ...filter }, house, origin }) {
      // The key is optional in this request, but if one is given it has to exist.
      if (panelButtonId !== undefined) keyOf(house, panelButtonId);
      const bindings = allKeys(house).flatMap((key) => key.bindings);
      // The type is compared along with the id, because a device and a scene could have the same
      // number.
      const isBinding = ({ id }: { id: number }) =>
        bindings.some((each) => each.type === type && each.thing === id);
      // Devices without attributes are dropped by fits, which is why reading the first attribute's
      // executeKey cannot fail here.
      if (type === 1)
        return pageOf(
          filterDevices(house, filter)
            .filter((device) => fits(device, drives))
            .map((device) => ({
              id: device.id,
              name: device.name,
              ...place(device.room),
              isBinding: isBinding(device),
              dayIcon: picture(origin, drawnAs(device), 'day'),
              nightIcon: picture(origin, drawnAs(device), 'night'),
              executeKey: attributesOf(device)[0].executeKey,
            })),
          page,
        );
      return pageOf(
        filterScenes(house, filter).map((scene) => ({
          id: scene.id,
          name: scene.name,
          isBinding: isBinding(scene),
          ...(scene.room && place(scene.room)),
          dayIcon: picture(origin, `scene/${scene.picture}`, 'day'),
          nightIcon: picture(origin, `scene/${scene.picture}`, 'night'),
          // A gateway can run a scene by itself only if the scene does nothing but set devices.
          bindWay: scene.actions.every((action) => 'device' in action) ? 1 : 2,
        })),
        page,
      );
    },
  },
  '/panel/button/bind': {
    needs: ['panelButtonId', 'pressType', 'type', 'businessId'],
    answer({ body: { panelButtonId, pressType, type, businessId, key: attribute }, house, account }) {
      const key = keyOf(managed(house, account), panelButtonId);
      // The press may arrive as the text '1' or the number 1, while key.presses holds numbers, so
      // it is converted before the comparison.
      const press = Number(pressType) as Press;
      if (!key.presses.includes(press)) throw new Refusal('该按键未启用此按法');
      // Only devices that suit the key are searched, so a device of the wrong class is refused in
      // the same way as an unknown one.
      const devices = house.devices.filter((device) => fits(device, key.drives));
      const thing = find<{ id: number }>(type === 1 ? devices : house.scenes, businessId);
      if (!thing) throw new Refusal(type === 1 ? '设备不存在' : '场景不存在');
      return { prefix: bind(key, { press, type, thing: thing.id, attribute }) };
    },
  },
  '/panel/button/unBind': {
    needs: ['panelButtonId', 'pressType', 'bindPrefix'],
    answer({ body: { panelButtonId, pressType, bindPrefix }, house, account }) {
      const key = keyOf(managed(house, account), panelButtonId);
      // A binding goes only if both its id and its press match; one that differs in either stays.
      const others = key.bindings.filter(({ id, press }) => id !== bindPrefix || press !== Number(pressType));
      // Equal lengths mean that nothing matched, as when the same request arrives twice, and that
      // is refused instead of passing silently.
      if (others.length === key.bindings.length) throw new Refusal('该绑定已解除');
      key.bindings = others;
    },
  },

  '/panel/style/tree': {
    needs: ['type'],
    answer: ({ origin }) =>
      panelTypes.map(({ name, type, models }) => ({
        name,
        attributeType: type,
        childrens: models.map((model) => ({
          name: model.name,
          attributeType: model.code,
          backImage: picture(origin, `panel/${model.code}`, 'day'),
        })),
      })),
  },
  '/panel/index/check': {
    needs: ['serialNumber'],
    answer: ({ body, house }) => freeIndexes(house, gatewayBy(house, body.serialNumber)),
  },
  '/panel/device/create': {
    needs: ['deviceName', 'deviceIndex', 'roomId', 'circuit', 'firstAttributeType', 'secondAttributeType'],
    answer({ body, house, account }) {
      const gateway = gatewayBy(managed(house, account), body.serialNumber);
      const index = Number(body.deviceIndex);
      // The number must still be free at this moment: the app asked for the free ones earlier, and
      // another panel may have taken it since.
      if (!freeIndexes(house, gateway).includes(index)) throw new Refusal('该设备序号已被占用');
      // The model is searched only within the chosen kind, so a model code that belongs to another
      // kind is refused.
      const kind = panelTypes.find(({ type }) => type === body.firstAttributeType);
      const model = kind?.models.find(({ code }) => code === body.secondAttributeType);
      if (!kind || !model) throw new Refusal('不支持该面板类型');
      // The name is checked while the arguments are put together, so a bad name, like the refusals
      // above, stops the request before any device is added.
      const panel = addDevice(house, [
        kind.type,
        checkedName(body.deviceName),
        undefined,
        { gateway: gateway.id },
      ]);
      // An id that matches no room, such as the empty one for no choice, keeps the room that
      // addDevice assigned.
      panel.room = find(house.rooms, body.roomId) ?? panel.room;
      // The device has to exist before its number, model and circuits can be laid out on it, so
      // this comes last.
      layOut(panel, index, model, body.circuit);
    },
  },
  '/panel/del': {
    needs: ['deviceId'],
    answer({ body, house, account }) {
      // Going through wiredPanel means that this request cannot remove a device of another sort.
      removeDevice(house, wiredPanel(managed(house, account), body.deviceId));
    },
  },
});
