/*
 * Answers the requests that manage a house's electricity boxes, bind newly discovered gateways and
 * remove gateways or devices. The handlers pass house and account through managed before they
 * change anything, then turn ids into objects, and a Refusal ends the request when something is
 * not found or not allowed. Removal takes two steps: the delete requests refuse with code 1000 and
 * a list of uses, and the confirm request removes without looking at uses. Where several ids come
 * in one request, they are resolved before the first change.
 */
import type { AffectedDevice, GatewayApi } from '../../../src/contract/gateway/gateway';
import { checkedName, handlers, Refusal } from '../handler';
import { managed, deviceOf } from '../../accounts/membership';
import type { State } from '../../accounts/state';
import {
  addBox,
  boxesOf,
  devicesUnder,
  gatewayRecord,
  gatewaysOf,
  removeBox,
} from '../../world/gateway/gateways';
import { removeDevice, removeGateway, usesOf } from '../../world/inventory';
import { find, type Device, type House } from '../../world/house';
import { isNamed } from '../../world/lists';
import { picture, place } from '../../world/records';
import { install, newThings, type NewThing } from '../../world/demo/unpacked';

/**
 * Returns undefined for a device that no scene or automation uses. Both delete handlers rely on
 * this to tell whether a confirmation is needed, so an entry with two empty lists would block
 * every deletion.
 */
export function affected(house: House, device: Device): AffectedDevice | undefined {
  const { scenes, automations } = usesOf(house, device);
  if (!scenes.length && !automations.length) return undefined;
  // A scene without a room is reported by its name alone, as there is no floor or room to add.
  return {
    deviceId: device.id,
    deviceName: device.name,
    ...place(device.room),
    scene: scenes.map(({ name, room }) => ({ name, ...(room && place(room)) })),
    intelligent: automations.map(({ name }) => ({ name })),
  };
}

export function gatewayById(house: House, id: unknown) {
  const gateway = find(gatewaysOf(house), id);
  if (!gateway) throw new Refusal('网关不存在');
  return gateway;
}

function boxById(house: House, id: unknown) {
  const box = find(boxesOf(house), id);
  if (!box) throw new Refusal('电箱不存在');
  return box;
}

/** New gateways that need no Wi-Fi setup, each followed by its devices. */
function groupsIn(cloud: State): NewThing[][] {
  // An entry with 'is' is a gateway and one with 'type' is a device. Devices are matched by their
  // gateway's serial number, so those of a gateway that is filtered out, or of none, appear in no
  // group.
  const things = newThings(cloud);
  return things
    .filter((thing) => 'is' in thing && !thing.typeCode)
    .map((gateway) => [
      gateway,
      ...things.filter((each) => 'type' in each && each.gateway === gateway.serialNumber),
    ]);
}

/** A thing that no house owns yet has only its serial number as id. */
function discovered(thing: NewThing, origin: string) {
  const { serialNumber: id, name } = thing;
  // Gateways and devices have their pictures in separate folders, chosen by the same 'is' test.
  const drawn = 'is' in thing ? `gateway/${thing.is.picture}` : `device/${thing.type}`;
  return { id, name, dayIcon: picture(origin, drawn, 'day'), nightIcon: picture(origin, drawn, 'night') };
}

export const gatewayHandlers = handlers<GatewayApi>({
  '/controller/setmanage_v2': {
    needs: ['key'],
    // A gateway is found when its own name or that of any device under it matches, so searching
    // for a lamp shows the gateway behind it.
    answer({ body: { key }, house, account, origin }) {
      const found = gatewaysOf(managed(house, account)).filter((gateway) =>
        [gateway, ...devicesUnder(house, gateway)].some((each) => isNamed(each, key)),
      );
      // The position decides the type: the first box gets 1 and the others 2. Gateways are
      // assigned by comparing box objects, not ids.
      const boxes = boxesOf(house).map((box, index) => ({
        id: box.id,
        name: box.name,
        type: index ? 2 : 1,
        devices: found
          .filter((gateway) => gateway.box === box)
          .map((gateway) => gatewayRecord(gateway, origin)),
      }));
      // Without a key, empty boxes stay in the list, so a box that was just added can be seen and
      // filled.
      return key ? boxes.filter(({ devices }) => devices.length) : boxes;
    },
  },
  '/controller/saveElectricityBox': {
    needs: ['name'],
    answer: ({ body, house, account }) => void addBox(managed(house, account), checkedName(body.name)),
  },
  '/electric/edit': {
    needs: ['boxId', 'name'],
    answer({ body, house, account }) {
      // The box is looked up before the name is checked, so an unknown box is reported first when
      // both are wrong.
      boxById(managed(house, account), body.boxId).name = checkedName(body.name);
    },
  },
  '/controller/deleteElectricityBox': {
    needs: ['id'],
    answer({ body, house, account }) {
      const box = boxById(managed(house, account), body.id);
      // The first box is the default one that the list marks with type 1.
      if (box === boxesOf(house)[0]) throw new Refusal('默认电箱不能删除');
      removeBox(house, box);
    },
  },
  '/controller/moveElectricityBox': {
    needs: ['boxId', 'ids'],
    answer({ body, house, account }) {
      const box = boxById(managed(house, account), body.boxId);
      // Looks up every gateway before moving one: with ids '5,6,999' and no gateway 999, the
      // request is refused and 5 and 6 stay where they are.
      const gateways = body.ids.split(',').map((id) => gatewayById(house, id));
      for (const gateway of gateways) gateway.box = box;
    },
  },

  '/device/discoverDevice': {
    answer({ cloud, house, account, origin }) {
      // Called for its check alone; the discovered things come from the cloud, not from the house.
      managed(house, account);
      return groupsIn(cloud).map(([gateway, ...devices]) => ({
        ...discovered(gateway, origin),
        list: devices.map((device) => discovered(device, origin)),
      }));
    },
  },
  '/device/discoverDeviceBind': {
    needs: ['idList'],
    answer({ body: { idList }, cloud, house, account }) {
      managed(house, account);
      if (!idList.length) throw new Refusal('请选择要添加的设备');
      const isChosen = ({ serialNumber }: NewThing) => idList.includes(serialNumber);
      // Goes by group, so a device counts only if its gateway is chosen too. For a group [G, A,
      // B], the ids [A] yield nothing and [A, G] yield [G, A], which also puts the gateway ahead
      // of its devices for installing.
      const chosen = groupsIn(cloud).flatMap((group) => (isChosen(group[0]) ? group.filter(isChosen) : []));
      // Fewer things than ids means that an id was unknown, repeated or lacked its gateway.
      // Checking this before the loop keeps a refused request from installing a part.
      if (chosen.length < idList.length) throw new Refusal('部分设备无法添加，请重新选择');
      for (const thing of chosen) install(house, thing);
    },
  },

  '/device/delGatewayV2': {
    needs: ['id'],
    answer({ body, house, account }) {
      const gateway = gatewayById(managed(house, account), body.id);
      // The empty array makes flatMap drop devices without uses, leaving just the entries to
      // report.
      const uses = devicesUnder(house, gateway).flatMap((device) => affected(house, device) ?? []);
      // Code 1000 sets this refusal apart from an ordinary one, and the third argument is what the
      // client receives as the result.
      if (uses.length) throw new Refusal('该网关下有设备关联场景或智能', 1000, uses);
      removeGateway(house, gateway);
    },
  },
  '/device/delV2': {
    needs: ['id', 'type'],
    answer({ body, house, account }) {
      const device = deviceOf(managed(house, account), body.id);
      const uses = affected(house, device);
      // The single entry is wrapped in an array, so the result has the same shape as for a
      // gateway.
      if (uses) throw new Refusal('该设备关联有场景或智能', 1000, [uses]);
      removeDevice(house, device);
    },
  },
  '/device/confirmUnBindDevice': {
    needs: ['ids'],
    answer({ body, house, account }) {
      managed(house, account);
      // An id is tried as a gateway first and then as a device, since one list may hold both. This
      // is finished before anything is removed.
      const gone = body.ids.map((id) => find(gatewaysOf(house), id) ?? deviceOf(house, id));
      for (const each of gone) {
        // Only gateways have a box, so that property tells the two apart.
        if ('box' in each) removeGateway(house, each);
        else removeDevice(house, each);
      }
    },
  },
});
