/*
 * Builds panel components for controllers that differ only in the request that loads their keys.
 * The spec tells `usePanel` which fields to read and how to load them, and the resulting state
 * picks the keypad and fills it. An answer whose style has no layout is turned into a failure
 * before it can reach the panel.
 */
import { ProtocolPanelLayouts } from '../../components/keypad/keypads';
import { flag, list, whole } from '../../components/panel/fields';
import { sendCommand, usePanel, type PanelSpec } from '../../components/panel/usePanel';
import type { Places } from '../../contract/call';
import type { KeyRecord } from '../../contract/protocoler/keys';
import { callCloud } from '../../network/callCloud';
import { numberOf } from '../../utils/json';
import { Toast } from '../../utils/overlays';
import { KeyPanel } from './KeyPanel';

interface Controller {
  style: number;
  keys: Places<KeyRecord>;
  customKeys: KeyRecord[];
  isVibration: boolean;
}

type Buttons = 'instructionProtocolButton' | 'commonProtocolButton';

/**
 * The style starts at -1, the same number that `load` uses for a style it cannot read.
 */
const controllerOf = (buttons: Buttons): PanelSpec<Controller> => ({
  fields: {
    style: whole('style', { initial: -1 }),
    keys: list('buttonList'),
    customKeys: list('customButtonList'),
    isVibration: flag('isVibration'),
  },
  seed: ({ isVibration }) => ({ isVibration }),
  async load(deviceId, options) {
    const answer = await callCloud(buttons, { deviceId }, options);
    // A failed answer passes through unchanged, so its own message is kept.
    if (!answer.ok || ProtocolPanelLayouts[numberOf(answer.result?.style) ?? -1]) return answer;
    const msg = '样式加载出错。';
    // A quiet load still fails, but without a message on the screen.
    if (!options.quiet) Toast.show(msg);
    return { ok: false, msg };
  },
  push: () => undefined,
  send: sendCommand('deviceId', {}),
  tells: true,
});

/** The panel of a controller under a gateway; `buttons` is the request that loads its keys. */
export function controllerPanel(buttons: Buttons, { canVibrate = false } = {}) {
  // Made once outside the component, so every render hands `usePanel` the same spec.
  const controller = controllerOf(buttons);
  return function ControllerPanel() {
    const panel = usePanel(controller);
    // What is left in `keys` is `keys` and `customKeys`, spread into the key panel below.
    const { style, isVibration, ...keys } = panel.state;
    return (
      <KeyPanel
        panel={panel}
        keypad={ProtocolPanelLayouts[style]}
        vibrates={canVibrate && isVibration}
        {...keys}
      />
    );
  };
}
