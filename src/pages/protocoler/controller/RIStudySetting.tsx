/*
 * Connects the shared key editor to the requests for keys that learn. A tap on a key opens the
 * learning sheet, and `change` updates the key in the editor only after the cloud has accepted a
 * new name or a learned code.
 */
import { KeyNameRow, useLearnSheet } from '../../../components/keypad/LearnSheet';
import { callCloud } from '../../../network/callCloud';
import { isSet } from '../../../utils/json';
import { Toast } from '../../../utils/overlays';
import { ControllerEditor, type EditedKey } from './ControllerEditor';

/** The keys of a controller learn from a real remote what they send. */
export default function RIStudySetting() {
  const openSheet = useLearnSheet();

  const openKey = ({ record, isCustom, change, deviceId }: EditedKey<'initStyleCommonProtocol'>) => {
    // Without a record there is no `buttonId` to bind or rename, so the sheet stays closed.
    if (!record) return Toast.show('数据配置出错，请稍后再试.');
    const { buttonId, isConfig, name } = record;
    const rename = async (name: string) => {
      const { ok } = await callCloud('updateCommonProtocolButton', { buttonId, name }, { spinner: true });
      if (!ok) return;
      change({ name });
      Toast.show('保存成功');
    };
    openSheet({
      isLearned: isSet(isConfig),
      // The answer goes back to the sheet even when it failed; just the mark on the key depends on
      // success.
      async learn(options) {
        const answer = await callCloud('bindCommonProtocolButton', { deviceId, buttonId }, options);
        if (answer.ok) change({ isConfig: 1 });
        return answer;
      },
      children: isCustom && (
        <KeyNameRow name={String(name ?? '')} maxLength={4} onSave={(name) => void rename(name)} />
      ),
    });
  };
  return (
    <ControllerEditor
      load="initStyleCommonProtocol"
      add="addCommonProtocolButton"
      remove={({ deviceId, buttonId }) =>
        callCloud('deleteCommonProtocolButton', { deviceId, buttonId }, { spinner: true })
      }
      onKey={openKey}
    />
  );
}
