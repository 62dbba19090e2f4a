/*
 * Lists the automations that can be added to a scene, lets the user tick several and sends them
 * together. The ticks are ids in the page's own state, and each card reads its mark from there.
 * After a successful save the page closes and calls back, which lets SenceSmartList load its links
 * again.
 */
import { useState } from 'react';
import { SmartCard, smartChoiceHeight, SmartCardSkeleton } from '../../components/cards/SmartCard';
import { ListView } from '../../components/list/ListView';
import { readAll, useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import { useWithoutVoiceButton } from '../../components/voice/voiceButton';
import { space } from '../../config/look';
import type { Id } from '../../contract/call';
import type { SmartRecord } from '../../contract/smart/smart';
import { hasId, toggleId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';

/** Chooses automations that a scene is to switch. */
export default function SenceChooseSmart() {
  useWithoutVoiceButton();
  const { title, sceneId = '', callBack } = useParams<'SenceChooseSmart'>();
  const { pop } = useNavigation();
  const [chosen, setChosen] = useState<Id[]>([]);
  const list = useCloudList('allSmartForScene', () => ({ id: sceneId }), {
    // The ids in `chosen` are these same ids, so the two must not drift apart: here it is the
    // automation's own id, not that of a link.
    idOf: ({ intelligentId }) => intelligentId,
    read: readAll<SmartRecord>,
  });
  // Runs only after the cloud has accepted the choice. Here the page closes first and the callback
  // follows.
  const add = useSave('addSmartToScene', () => {
    pop();
    callBack?.();
  });
  // Refuses an empty choice before any call. The ids are sent as an array, not joined into a
  // string as SelectDevice does with its devices.
  const save = () => {
    if (!chosen.length) return Toast.show('至少选择一条智能');
    void add({ id: sceneId, intelligentId: chosen });
  };

  return (
    <Page title={title} hiddenBorder buttonArrays={[{ text: '添加', onPress: save }]}>
      <ListView
        list={list}
        rowHeight={smartChoiceHeight}
        gap={space.group}
        row={(smart) => (
          <SmartCard
            smart={smart}
            store={list.store}
            isSmartChoose
            isSelected={hasId(chosen, smart.intelligentId)}
            callBack={(id) => setChosen((now) => toggleId(now, id))}
          />
        )}
        skeleton={<SmartCardSkeleton />}
        skeletons={6}
        empty={<ListNoContent picture="noSmart" text="暂无可添加的智能" />}
      />
    </Page>
  );
}
