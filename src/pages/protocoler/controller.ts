/*
 * Builds the panel description for controllers whose style picks a layout from `controllers`.
 * `load` lets an answer through only if that layout exists, so the screen can rely on it.
 */
import { controllers } from '../../components/keypad/keypads';
import { flag, list, whole } from '../../components/panel/fields';
import { sendCommand, type PanelSpec } from '../../components/panel/usePanel';
import type { KeyRecord } from '../../contract/protocoler/keys';
import { callCloud } from '../../network/callCloud';
import { numberOf } from '../../utils/json';
import { Toast } from '../../utils/overlays';

interface Controller {
  /**
   * Starts at -1, which stands for no style yet.
   */
  style: number;
  keys: KeyRecord[];
  customKeys: KeyRecord[];
  isVibration: boolean;
}

/** A controller under a gateway, whose keys are asked for by that request. */
export const controllerOf = (
  buttons: 'instructionProtocolButton' | 'commonProtocolButton',
): PanelSpec<Controller> => ({
  fields: {
    style: whole('style', { initial: -1 }),
    keys: list('buttonList'),
    customKeys: list('customButtonList'),
    isVibration: flag('isVibration'),
  },
  seed: ({ isVibration }) => ({ isVibration }),
  async load(deviceId, options) {
    const answer = await callCloud(buttons, { deviceId }, options);
    // A refusal is passed on as it is. A missing or unreadable style becomes -1 and fails like an
    // unknown one, with a message unless the load is quiet.
    if (!answer.ok || controllers[numberOf(answer.result?.style) ?? -1]) return answer;
    const msg = '样式加载出错。';
    if (!options.quiet) Toast.show(msg);
    return { ok: false, msg };
  },
  push: () => undefined,
  send: sendCommand('deviceId', {}),
  tells: true,
});
