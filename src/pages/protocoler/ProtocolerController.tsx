/*
 * Loads the keys of a remote, picks its layout by template and hands both to `KeyPanel`. A press
 * comes back as `btn` and leaves through `remoteControl`.
 */
import { RemoteTemplateTable } from '../../components/keypad/keypads';
import { flag, list } from '../../components/panel/fields';
import { usePanel, type PanelSpec } from '../../components/panel/usePanel';
import type { Places } from '../../contract/call';
import type { KeyRecord } from '../../contract/protocoler/keys';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { callCloud } from '../../network/callCloud';
import { KeyPanel } from './KeyPanel';
import { setupOf } from './remote/setupOf';

const remote: PanelSpec<{ keys: Places<KeyRecord>; isVibration: boolean }> = {
  fields: { keys: list('buttonList'), isVibration: flag('isVibration') },
  // Taken from the device, so keys can vibrate before the list has loaded.
  seed: ({ isVibration }) => ({ isVibration }),
  async load(deviceId, options) {
    const answer = await callCloud('remoteButtonList', { deviceId }, options);
    if (!answer.ok) return answer;
    // Without the list there is nothing that a key could send.
    const isWhole = answer.result?.buttonList !== undefined;
    // The false comes first, so the answer overrides it; an answer that leaves the flag out turns
    // vibration off.
    return { ok: isWhole, msg: '', result: { isVibration: false, ...answer.result } };
  },
  push: () => undefined,
  // The cloud calls the code of a key `index` here.
  send: (deviceId, { btn }) => callCloud('remoteControl', { deviceId, index: btn as number }),
  tells: true,
};

/** Sends what its keys have learned from a real remote. */
export default function ProtocolerController() {
  const panel = usePanel(remote);
  const { state, isLoaded, device } = panel;
  const navigation = useNavigation();
  const params = useParams<'ProtocolerController'>();
  // The route goes before the device, and an empty or zero id in it also falls back to the device.
  const templateId = params.templateId || device?.templateId;
  const type = String(params.subAttributeTypeName || device?.subAttributeTypeName);

  // Undefined for a type without a setup. That one value decides both the edit button and whether
  // the keypad is drawn before its keys load.
  const edit = setupOf(type, { name: device?.name ?? device?.deviceName, deviceId: device?.deviceId });
  return (
    <KeyPanel
      panel={panel}
      keypad={RemoteTemplateTable[Number(templateId)]}
      keys={state.keys}
      customKeys={isLoaded ? state.keys : undefined}
      vibrates={state.isVibration}
      isEarly={edit !== undefined}
      hideShare
      buttons={edit && [{ icon: 'edit_note', label: '编辑', onPress: () => edit(navigation) }]}
    />
  );
}
