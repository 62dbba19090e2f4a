/*
 * Binds wireless switches to a scene or to one function of a device, and lists, renews and removes
 * those bindings. Binding takes several requests: `/device/binding` with `must` 1 starts
 * listening, `/device/bindingResult` is then asked for the outcome, and a second `/device/binding`
 * with the serial in `mustPrefix` insists on a switch that is in use. The handlers check the
 * request and shape the answers, while the bindings themselves are kept by the world's modules.
 */
import type { SwitchTarget, WirelessSwitchApi } from '../../../src/contract/switchPanel/wirelessSwitch';
import { deviceOf, managed, sceneOf } from '../../accounts/membership';
import { workOf, worksOf } from '../../world/keys/jobs';
import type { Job } from '../../world/gateway/wallKeys';
import {
  bindingsFor,
  insist,
  listen,
  outcomeOf,
  removeBinding,
  renewBinding,
  roomOfSwitch,
} from '../../world/keys/wirelessSwitches';
import type { House } from '../../world/house';
import { picture, place } from '../../world/records';
import { handlers, Refusal } from '../handler';

/**
 * The presence of `sceneId` decides the case, so a target that has it is never looked up as a
 * device.
 */
function jobOf(house: House, target: SwitchTarget): Job {
  if ('sceneId' in target) return { scene: sceneOf(house, target.sceneId).id };
  const device = deviceOf(house, target.deviceId);
  // Only codes that the device itself lists are accepted, since `/device/bindingList` later finds
  // the text of a job by the same code.
  if (!worksOf(device).some(({ code }) => code === target.key)) throw new Refusal('设备不支持该功能');
  return { devices: [device.id], work: target.key };
}

export const wirelessSwitchHandlers = handlers<WirelessSwitchApi>({
  '/device/bindingList': {
    answer({ body, house, account, origin }) {
      // The result is not used: the call is there for the refusal it may throw.
      managed(house, account);
      const target =
        body.sceneId === undefined
          ? { device: deviceOf(house, body.deviceId).id }
          : { scene: sceneOf(house, body.sceneId).id };
      return bindingsFor(house, target).map(({ id, serial, switch: name, press, job }) => ({
        id,
        name,
        pressType: press,
        prefix: serial,
        ...place(roomOfSwitch(house, name)),
        dayImg: picture(origin, 'device/panel', 'day'),
        nightImg: picture(origin, 'device/panel', 'night'),
        ...('scene' in job
          ? { stext: '执行场景' }
          : { stext: workOf(deviceOf(house, job.devices[0]), job.work)?.text }),
      }));
    },
  },
  '/device/bindingOptions': {
    needs: ['deviceId'],
    // The ids are just positions counted from 1. What a binding needs from an option is its `key`.
    answer: ({ body, house }) =>
      worksOf(deviceOf(house, body.deviceId)).map(({ code, text }, index) => ({
        id: index + 1,
        text,
        key: code,
      })),
  },
  '/device/bindingUpdate': {
    needs: ['id'],
    answer({ body, house, account }) {
      if (!renewBinding(managed(house, account), body.id)) throw new Refusal('该绑定已解除');
    },
  },
  '/device/bindingUntie': {
    needs: ['id'],
    answer({ body, house, account }) {
      if (!removeBinding(managed(house, account), body.id)) throw new Refusal('该绑定已解除');
    },
  },

  '/device/binding': {
    needs: ['must'],
    answer({ body, house, account }) {
      // The target is checked on the confirming request too, although `insist` is given only the
      // serial.
      const job = jobOf(managed(house, account), body);
      if (body.must === 1) return listen(house, job);
      if (!insist(house, body.mustPrefix)) throw new Refusal('绑定已失效，请重新开始');
      return body.mustPrefix;
    },
  },
  '/device/bindingResult': {
    needs: ['result'],
    answer: ({ body, house }) => outcomeOf(house, body.result),
  },
});
