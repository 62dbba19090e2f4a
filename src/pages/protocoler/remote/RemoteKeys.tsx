/*
 * Loads the keys of a remote into an editor where they can be renamed, hidden, taught, added and
 * deleted. The loaded answer is the only copy of the keys: after a successful call it is either
 * patched in place or loaded again, and after a failure it stays as it was. A key is found by its
 * position in the list, so gaps in the list must be kept.
 */
import type { KeyPress } from '../../../components/keypad/Keypad';
import { KeypadEditor } from '../../../components/keypad/KeypadEditor';
import { RemoteTemplateTable } from '../../../components/keypad/keypads';
import { KeyNameRow, useLearnSheet } from '../../../components/keypad/LearnSheet';
import { useAnswer } from '../../../components/loading/useAnswer';
import type { BodyOf } from '../../../contract';
import type { Id } from '../../../contract/call';
import type { RemoteButtonRecord } from '../../../contract/protocoler/keys';
import { useNavigation } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import { sameId } from '../../../utils/ids';
import { isSet } from '../../../utils/json';
import { Toast } from '../../../utils/overlays';
import { HideRow } from './HideRow';

/**
 * Counted with `length`: 电源 has 2 and passes, 音量加 has 3 and is refused before any call.
 */
const longestName = 2;

interface Props {
  deviceId: Id;
  deviceName: string;
  templateId: Id;
}

/** Renames, hides and teaches the keys of a remote. Every change is saved at once. */
export function RemoteKeys({ deviceId, deviceName, templateId }: Props) {
  const { pop } = useNavigation();
  const answer = useAnswer('remoteButtonList', { deviceId });
  const keypad = RemoteTemplateTable[Number(templateId)];
  // A missing list counts as empty only where people add all keys themselves: other remotes always have some.
  const keys = answer.result?.buttonList ?? (keypad?.custom ? [] : undefined);
  const openSheet = useLearnSheet();

  // Patches one key in the loaded answer without asking the cloud. Empty places are returned as
  // they are, since removing them would shift the keys behind them.
  const changeKey = ({ id }: RemoteButtonRecord, changes: Partial<RemoteButtonRecord>) =>
    answer.change((now) => ({
      ...now,
      buttonList: now?.buttonList?.map((key) => (key && sameId(key.id, id) ? { ...key, ...changes } : key)),
    }));
  // The type ties the id to deletion: adding takes none, deleting cannot go without one.
  const changeCustom = async (change: { isAddButton: true } | { isAddButton: false; delButtonId: Id }) => {
    if (!(await callCloud('customButton', { deviceId, ...change }, { spinner: true })).ok) return;
    // The deleted key disappears at once, without waiting for the reload below.
    if (!change.isAddButton) {
      const isLeft = (key?: RemoteButtonRecord) => !sameId(key?.id, change.delButtonId);
      answer.change((now) => ({ ...now, buttonList: now?.buttonList?.filter(isLeft) }));
    }
    answer.reload();
  };
  // Returns whether it worked, so that the caller changes the keys, and `HideRow` its tick, only
  // after a success.
  const configure = async (buttons: BodyOf<'remoteButtonConfig'>['buttons'], done: string) => {
    const { ok } = await callCloud('remoteButtonConfig', { buttons }, { spinner: true });
    if (ok) Toast.show(done);
    return ok;
  };

  // A key outside a group forms a group of one, so hiding needs no special case.
  const openKey = ({ position, canHidden, canRename, group = [position] }: KeyPress) => {
    const key = keys?.[position];
    if (!key) return Toast.show('数据配置出错，请稍后再试.');
    /** A group of keys, such as a ring of arrows, is hidden as soon as one of them is. */
    const isHidden = group.some((place) => isSet(keys[place]?.isHidden));
    const rename = async (name: string) => {
      if (name.length > longestName) return Toast.show(`名称不能超过${longestName}个字`);
      if (await configure([{ id: key.id, name }], '名称修改成功')) changeKey(key, { name });
    };
    // Places without a record are skipped: a group of five places with one gap sends four flags.
    // As several keys may change, the list is loaded again instead of patched.
    const hide = async (hides: boolean) => {
      const buttons = group.flatMap((place) => keys[place] ?? []);
      const flags = buttons.map(({ id }) => ({ id, isHidden: hides ? (1 as const) : (0 as const) }));
      const ok = await configure(flags, hides ? '按钮隐藏成功' : '取消隐藏');
      if (ok) answer.reload();
      return ok;
    };
    // Teaching and clearing address the key by its code `btn`, whereas renaming and hiding use its
    // `id`.
    const question = { deviceId, index: key.btn };
    openSheet({
      isLearned: isSet(key.isConfig),
      timeout: 50,
      // Hands the whole answer back to the sheet, while `forget` returns just whether it worked.
      async learn(options) {
        const learned = await callCloud('remoteStudy', question, options);
        if (learned.ok) changeKey(key, { isConfig: 1 });
        return learned;
      },
      async forget() {
        const { ok } = await callCloud('remoteClear', question, { spinner: true });
        if (ok) changeKey(key, { isConfig: 0 });
        return ok;
      },
      children: (
        <>
          {canRename && <KeyNameRow name={key.name ?? ''} onSave={(name) => void rename(name)} />}
          {canHidden && <HideRow isHidden={isHidden} onPress={hide} />}
        </>
      ),
    });
  };
  return (
    <KeypadEditor
      backTitle={`${deviceName}编辑`}
      buttonArrays={[{ text: '完成', onPress: () => pop() }]}
      loaded={answer.status === 'ready' && !keys ? { ...answer, status: 'failed' } : answer}
      keypad={keypad}
      keys={keys}
      customKeys={keys}
      onPress={openKey}
      onAdd={() => void changeCustom({ isAddButton: true })}
      onDelete={({ position }) => {
        // A place without a record or id has nothing the cloud could delete, so no call is made.
        const id = keys?.[position]?.id;
        if (id !== undefined) void changeCustom({ isAddButton: false, delButtonId: id });
      }}
    />
  );
}
