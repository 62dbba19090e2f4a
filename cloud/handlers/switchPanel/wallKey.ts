/*
 * Shows what wall keys are bound to, binds them to scenes or devices, and presses them from the
 * app. A key either drives a load of its own panel or can hold one job, which names a scene or a
 * list of devices; new bindings replace key.job as a whole. Requests reach a key by its id through
 * keyOf, which also finds its panel, and the two binding requests go through managed first. The
 * candidate lists and the rows for the gateway's device list are derived from the house on each
 * call.
 */
import type { GatewayChildRow } from '../../../src/contract/gateway/gatewayDevices';
import type { WallKeyApi } from '../../../src/contract/switchPanel/wallKey';
import { deviceOf, managed, sceneOf } from '../../accounts/membership';
import { jobText, pressWallKey, worksOf, workOf } from '../../world/keys/jobs';
import {
  keyGatewayOf,
  wallKeyBy,
  wallKeysOf,
  wallPanelsOf,
  type WallKey,
} from '../../world/gateway/wallKeys';
import { find, type Device, type House } from '../../world/house';
import { categoryOf, filterDevices, filterScenes, pageOf } from '../../world/lists';
import { drawnAs, picture, place } from '../../world/records';
import { hasPower } from '../../world/settings';
import { handlers, Refusal } from '../handler';

function keyOf(house: House, id: unknown) {
  const found = wallKeyBy(house, id);
  if (!found) throw new Refusal('按键不存在');
  return found;
}

/** A tap in the app does the same as pressing the key on the wall. */
export function press(house: House, id: unknown) {
  const { panel, key } = keyOf(house, id);
  // A false result from pressWallKey is reported to the user as the device being offline.
  if (!pressWallKey(house, panel, key)) throw new Refusal('设备已离线，暂时无法控制');
}

export const panelKeys = (house: House, panel: Device) => ({
  ledList: wallKeysOf(panel).map(({ id, name }) => ({ id, name })),
  gatewayId: keyGatewayOf(house, panel),
});

/**
 * Describes a job in the fields of a row. Without a job, or when jobText finds no words for it,
 * the key reads as unbound.
 */
function boundTo(house: House, { job }: WallKey): Partial<GatewayChildRow> {
  if (!job) return { bindingMsg: '未绑定' };
  const bindingMsg = jobText(house, job) ?? '未绑定';
  if ('scene' in job) return { bindingMsg, bindingSceneId: find(house.scenes, job.scene)?.id };
  // A job can hold several devices, but the row has space for one, so the first stands for them
  // all in the id and key fields.
  const device = find(house.devices, job.devices[0]);
  const work = device && workOf(device, job.work);
  return {
    bindingMsg,
    bindingDeviceId: device?.id,
    bindingDeviceExcuteKey: work?.code,
    bindingDeviceExcuteKeyText: work?.text,
  };
}

/** A panel's keys as rows in its gateway's device list. */
export const keyRows = (house: House, panel: Device): GatewayChildRow[] =>
  wallKeysOf(panel).map((key, index) => {
    // A key with a load appears as the device it drives, under that device's id and name and with
    // a fixed binding text. Other keys appear under their own id with what their job says.
    const load = find(house.devices, key.load);
    return {
      deviceId: load?.id ?? key.id,
      name: load?.name ?? key.name,
      deviceStatus: JSON.stringify({ panelButtonIndex: index + 1 }),
      roomMsg: [place(panel.room).floorText, panel.room.name].join(' '),
      ...(load ? { bindingButtonType: 1, bindingMsg: '面板回路' } : boundTo(house, key)),
    };
  });

/** A panel's radio reaches only the lamps and sockets of its own floor. */
const reachedBy = (house: House, panel: Device) =>
  house.devices.filter(
    (device) =>
      device.room.floor === panel.room.floor &&
      ['LIGHT', 'SWITCH'].includes(categoryOf(device)) &&
      hasPower(device),
  );

const pictures = (path: string, origin: string) => ({
  dayIcon: picture(origin, path, 'day'),
  nightIcon: picture(origin, path, 'night'),
});

export const wallKeyHandlers = handlers<WallKeyApi>({
  '/device/getCurrentZigbeePanelButtonList': {
    needs: ['id'],
    answer: ({ body, house }) => panelKeys(house, deviceOf(house, body.id)),
  },
  '/device/panelLedOperation': { needs: ['id'], answer: ({ body, house }) => press(house, body.id) },

  '/device/getPanelBindingList': {
    needs: ['type', 'panelButtonId', 'name'],
    answer({ body: { type, page, panelButtonId, ...filter }, house, origin }) {
      // Called only to refuse an unknown key; the result is not used.
      keyOf(house, panelButtonId);
      // Jobs are gathered from every wall panel in the house, so isBinding tells whether any key
      // uses the device or scene, not just the key being set up.
      const jobs = wallPanelsOf(house).flatMap((panel) => wallKeysOf(panel).flatMap(({ job }) => job ?? []));
      // Type 1 lists devices and leaves out those with no works. A row's own type is 1 when there
      // are several works to choose from and 2 when there is one; executeKey and executeText list
      // them in the same order, so their parts match by position.
      if (type === 1)
        return pageOf(
          filterDevices(house, filter)
            .map((device) => ({ device, works: worksOf(device) }))
            .filter(({ works }) => works.length)
            .map(({ device, works }) => ({
              id: device.id,
              name: device.name,
              ...place(device.room),
              ...pictures(drawnAs(device), origin),
              isBinding: jobs.some((job) => 'devices' in job && job.devices.includes(device.id)),
              type: works.length > 1 ? 1 : 2,
              executeKey: works.map(({ code }) => code).join(','),
              executeText: works.map(({ text }) => text).join(','),
            })),
          page,
        );
      return pageOf(
        filterScenes(house, filter).map((scene) => ({
          id: scene.id,
          name: scene.name,
          ...(scene.room && place(scene.room)),
          ...pictures(`scene/${scene.picture}`, origin),
          isBinding: jobs.some((job) => 'scene' in job && job.scene === scene.id),
        })),
        page,
      );
    },
  },
  '/device/bindingPanel': {
    needs: ['panelButtonId'],
    answer({ body, house, account }) {
      const { key } = keyOf(managed(house, account), body.panelButtonId);
      // A key that drives a load takes no job, which is what lets keyRows show one or the other.
      if (key.load) throw new Refusal('该按键控制面板回路，无法绑定');
      // The presence of sceneId decides between scene and device. Either way the new job replaces
      // the old one.
      if ('sceneId' in body) {
        key.job = { scene: sceneOf(house, body.sceneId).id };
        return;
      }
      const device = deviceOf(house, body.deviceId);
      // The work must be one the device offers, since the job stores only its code.
      if (!worksOf(device).some(({ code }) => code === body.key)) throw new Refusal('设备不支持该操作');
      key.job = { devices: [device.id], work: body.key };
    },
  },

  '/device/getZigbeePanelButtonList': {
    needs: ['panelButtonId'],
    answer({ body, house }) {
      const { panel } = keyOf(house, body.panelButtonId);
      return {
        ledList: reachedBy(house, panel).map(({ id, name, room }) => ({ id, name, ...place(room) })),
      };
    },
  },
  '/device/bindingZigbeeScenePanel': {
    needs: ['id', 'ids'],
    answer({ body, house, account }) {
      const { panel, key } = keyOf(managed(house, account), body.id);
      if (key.load) throw new Refusal('该按键控制面板回路，无法绑定');
      // Ids are looked up only among the devices the panel reaches, so one on another floor counts
      // as unknown. A single miss refuses the whole list, and the key keeps its earlier job.
      const devices = body.ids.split(',').map((id) => find(reachedBy(house, panel), id));
      if (!devices.every((device) => device !== undefined)) throw new Refusal('设备不存在');
      // No work is stored here, unlike a job made through bindingPanel.
      key.job = { devices: devices.map(({ id }) => id) };
    },
  },
});
