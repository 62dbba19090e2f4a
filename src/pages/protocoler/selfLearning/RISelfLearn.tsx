/*
 * Runs a remote whose keys are made by its users, with one grid serving three modes: control,
 * learn and edit. The keys arrive as JSON text inside the device status, are parsed in `load` and
 * kept in the panel's state. A tap goes to `control`, `learn` or `rename` by the current mode.
 * Changes go to the cloud first and the keys are then loaded again, since other people may change
 * the same remote.
 */
import { useState } from 'react';
import { PanelAnswer } from '../../../components/panel/PanelAnswer';
import { useOwnView } from '../../../components/overlays/useView';
import { list } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { sendCommand, usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Segments } from '../../../components/Segments';
import type { RIStudyButtonRecord } from '../../../contract/protocoler/selfLearning';
import { useNavigation } from '../../../navigation/useNavigation';
import { fit, readResult } from '../../../network/answers';
import { callCloud } from '../../../network/callCloud';
import { sameId } from '../../../utils/ids';
import { isSet, parseJson, plainText } from '../../../utils/json';
import { Alert, openView, Toast } from '../../../utils/overlays';
import { KeyGrid } from './KeyGrid';
import { KeyNameBar } from './KeyNameBar';
import { LearningWindow } from './LearningWindow';

/** What can be shown of the keys in a status. Names may also be numbers. */
const keysOf = (stored: unknown[] | null) =>
  (fit(stored ?? []) as RIStudyButtonRecord[])
    .filter((key) => key?.id !== undefined)
    .map((key) => ({ ...key, name: plainText(key.name) }));

const remote: PanelSpec<{ keys: RIStudyButtonRecord[] }> = {
  fields: { keys: list('keys') },
  // Asks for the raw answer, because the code below must tell a missing `deviceStatus` from an
  // empty one.
  async load(deviceId, options) {
    const answer = await callCloud('getDeviceStatus', { deviceId }, { ...options, raw: true });
    if (!answer.ok) return answer;
    const result = readResult('getDeviceStatus', answer.result);
    // An answer without `deviceStatus` leaves the keys as they are.
    if (answer.result?.deviceStatus === undefined) return { ok: true, result };
    // Parsed in brackets, to tell the null of a remote without keys from a text that cannot be read.
    const [keys] = parseJson<unknown[]>(`[${answer.result.deviceStatus || null}]`, []);
    // An empty status becomes "[null]" and means no keys; "[{...}]" becomes "[[{...}]]" and gives
    // the list. Text that cannot be parsed falls back to [], so `keys` is undefined and the load
    // fails instead of wiping the keys.
    if (keys === null || Array.isArray(keys)) {
      return { ok: true, result: { ...result, keys: keysOf(keys) } };
    }
    // A quiet load reports the failure only through its result.
    if (!options.quiet) Toast.show('网络错误');
    return { ok: false, msg: '网络错误' };
  },
  push: () => undefined,
  send: sendCommand('deviceId', {}),
};

/**
 * The order is shared: `icons` and the handlers picked by `mode` in `onPress` follow it, and
 * `isEditing` relies on 编辑 being at 2. Change them together.
 */
const modes = ['控制', '学习', '编辑'];
const icons = ['dialpad', 'radar', 'edit'] as const;

/** A remote whose keys people make up, and teach what a real remote sends. */
export default function RISelfLearn() {
  const panel = usePanel(remote);
  const { state, isLoaded, reload, device } = panel;
  const { isOpen } = useNavigation();
  const [mode, setMode] = useState(0);
  const isEditing = mode === 2;
  const deviceId = device?.deviceId ?? '';

  const openWindow = useOwnView();

  const control = async ({ id, study }: RIStudyButtonRecord) => {
    // A key that has learned nothing has nothing to send, so no command goes out.
    if (!isSet(study)) return Toast.show('该按钮暂未绑定功能');
    const isDone = await panel.send({ number: id });
    // The screen may have been left while the command was under way; then neither a message nor a
    // new load is wanted.
    if (!isOpen()) return;
    if (isDone) Toast.show('控制成功');
    // Another person may have deleted the key.
    else await reload();
  };
  // The new load after learning brings the key's `study`, which turns it green and lets `control`
  // send it.
  const learn = ({ id: buttonId, name = '' }: RIStudyButtonRecord) => {
    const onLearned = (words: string) => {
      Toast.show(words);
      void reload();
    };
    // Only its own buttons close it.
    openWindow({
      mustAnswer: true,
      render: (close) => (
        <LearningWindow name={name} question={{ deviceId, buttonId }} onLearned={onLearned} onClose={close} />
      ),
    });
  };
  // Without a `buttonId`, as from the add tile, this makes a new key; with one, it renames that
  // key.
  const save = async (body: { buttonId?: RIStudyButtonRecord['id']; name?: string }) => {
    await callCloud('saveRIStudyButton', { ...body, deviceId }, { spinner: true });
    // Also after a refusal: another person may have deleted the key.
    await reload();
  };
  // Opens the name bar from the bottom and waits for its answer. Closing it without a name gives
  // nothing to save, so no request is sent.
  const rename = async ({ id: buttonId, name = '' }: RIStudyButtonRecord) => {
    const given = await openView<string>({
      from: 'bottom',
      render: (close) => <KeyNameBar name={name} onDone={close} />,
    });
    if (given) await save({ buttonId, name: given });
  };
  const remove = async ({ id: buttonId, name = '', study }: RIStudyButtonRecord) => {
    // Only a key that has learned something needs a confirmation; an unused one is deleted at
    // once.
    if (isSet(study) && !(await Alert.confirm(`${name}已被绑定功能，确定要删除？`, '删除'))) return;
    const { ok } = await callCloud('deleteRIStudyButton', { deviceId, buttonId }, { spinner: true });
    // Takes the key off the screen right away, so it stays gone even if the load that follows
    // fails. After a refusal only that load runs.
    if (ok) panel.set(({ keys = [] }) => ({ keys: keys.filter((key) => !sameId(key.id, buttonId)) }));
    await reload();
  };

  return (
    <Panel panel={panel} ownRetry={!isLoaded} surface="header">
      <Segments names={modes} icons={icons} chosen={mode} onChoose={setMode} />
      <PanelAnswer panel={panel} isKnown={isLoaded}>
        <KeyGrid
          keys={state.keys}
          onPress={(key) => void [control, learn, rename][mode](key)}
          isLearning={mode === 1}
          onDelete={isEditing ? (key) => void remove(key) : undefined}
          onAdd={isEditing ? () => void save({}) : undefined}
        />
      </PanelAnswer>
    </Panel>
  );
}
