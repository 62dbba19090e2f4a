import { callCloud } from '../../../network/callCloud';
import { openView, Toast } from '../../../utils/overlays';
import { CommandSheet } from './CommandSheet';
import { ControllerEditor, type EditedKey } from './ControllerEditor';

function openKey({
  record,
  isCustom,
  change,
  deviceId,
  style,
  set,
}: EditedKey<'initStyleInstructionProtocol'>) {
  void openView({
    from: 'bottom',
    // A tap beside the sheet must not close it, since what was typed would be lost.
    mustAnswer: true,
    render: (close) => (
      <CommandSheet
        record={record}
        isCustom={isCustom}
        bauds={set?.baudDate ?? []}
        target={{ test: 0, btn: record?.btn, gatewayId: deviceId, typeId: set?.typeId }}
        onClose={close}
        onSave={async (changes) => {
          const body = { ...record, ...changes, deviceId, style };
          const { ok, result } = await callCloud('saveInstructionProtocolButton', body, { spinner: true });
          if (!ok) return;
          change({ ...changes, ...result?.button });
          close();
          Toast.show('保存成功');
        }}
      />
    ),
  });
}

/** What the keys of a controller write to its serial line. */
export default function ProtocolControlSetting() {
  return (
    <ControllerEditor
      load="initStyleInstructionProtocol"
      add="addProtocolButton"
      remove={(key) => callCloud('deleteProtocolButton', key, { spinner: true })}
      onKey={openKey}
    />
  );
}
