/*
 * Previews the templates for a new remote and binds the chosen one to it. Until the cloud has said
 * which ones fit, all can be viewed but none is preselected; afterwards the list shrinks to those
 * that fit. Once the binding is saved, `onChosen` passes the id to the parent.
 */
import { useState } from 'react';
import { FootButton } from '../../../components/FootButton';
import { KeypadEditor } from '../../../components/keypad/KeypadEditor';
import { RemoteTemplateTable } from '../../../components/keypad/keypads';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useSave } from '../../../components/loading/useSave';
import { NotificationKeys } from '../../../config/constants';
import type { Id } from '../../../contract/call';
import { eventBus } from '../../../utils/eventBus';
import { sameId } from '../../../utils/ids';
import { Toast } from '../../../utils/overlays';

/**
 * Kept out of the numbering and placed last. With the ids 20, 21 and 22, 21 would be 模板1, 22 模板2,
 * and 20 would follow them.
 */
const custom = 20;

/** In the order in which they are offered. */
const names = [
  ...Object.keys(RemoteTemplateTable)
    .map(Number)
    .filter((id) => id !== custom)
    .map((id, index) => ({ id, name: `模板${index + 1}` })),
  { id: custom, name: '自定义模板' },
];

interface Props {
  deviceId: Id;
  onChosen: (templateId: Id) => void;
}

/** Asks for the template of a new remote. */
export function TemplateChoice({ deviceId, onChosen }: Props) {
  const answer = useAnswer('templateList', { deviceId });
  const { status, result = [] } = answer;
  const [tapped, setTapped] = useState<Id>();
  const offered =
    status === 'ready' ? names.filter(({ id }) => result.some((each) => sameId(each.id, id))) : names;
  // A tapped template counts only while it is offered. If the answer rules it out, the first
  // offered one takes over.
  const chosen = offered.find(({ id }) => id === tapped) ?? (status === 'ready' ? offered.at(0) : undefined);
  // The button starts this only with a chosen template, which is what `chosen!` relies on.
  const choose = useSave('remotePanelBind', () => {
    onChosen(chosen!.id);
    eventBus.emit(NotificationKeys.kDeviceStatusNotification);
    Toast.show('模板选择成功');
  });
  // The keypad is just a preview here, so every attempt to edit it ends in this hint.
  const refuse = () => Toast.show('请先选择模板');
  return (
    <KeypadEditor
      backTitle="选择设备模板"
      looks={{
        names: offered.map(({ name }) => name),
        chosen: chosen ? offered.indexOf(chosen) : -1,
        onChoose: (position) => setTapped(offered[position].id),
      }}
      // Templates can be looked at even while it is unknown which ones fit.
      loaded={chosen ? { ...answer, status: 'ready' } : answer}
      keypad={chosen && RemoteTemplateTable[chosen.id]}
      onPress={refuse}
      onAdd={refuse}
      onDelete={refuse}
      onToggleDeleting={refuse}
      footer={
        <FootButton
          isFooter
          text="选择"
          disabled={!chosen}
          onPress={() => chosen && void choose({ deviceId, templateId: chosen.id })}
        />
      }
    />
  );
}
