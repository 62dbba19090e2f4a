/*
 * Lists the automations linked to a scene and lets the user set what the scene does with each,
 * remove a link by swiping, or add more. Rows are known by the id of the link, which switching and
 * deleting both send. Adding and deleting change which rows exist, so they reload the list and
 * tell the previous screen. Switching changes one field and only updates its row in the store.
 */
import { SmartCard, smartCardHeight, SmartCardSkeleton } from '../../components/cards/SmartCard';
import { SwipeRow } from '../../components/cards/SwipeRow';
import { ListView } from '../../components/list/ListView';
import { readAll, useCloudList } from '../../components/list/useCloudList';
import { GoAddButton, ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useWithoutVoiceButton } from '../../components/voice/voiceButton';
import { space } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import type { SmartRecord } from '../../contract/smart/smart';

/** The id of the link between scene and automation. A row switches or deletes the link, not the automation itself. */
const linkOf = ({ id = '' }: SmartRecord) => id;

/** The automations that a scene switches on or off when it runs. */
export default function SenceSmartList() {
  useWithoutVoiceButton();
  const { title, sceneId = '', callBack } = useParams<'SenceSmartList'>();
  const { push } = useNavigation();
  const list = useCloudList('sceneSmartList', () => ({ id: sceneId }), {
    idOf: linkOf,
    read: readAll<SmartRecord>,
  });
  // The callback lets the previous screen refresh as well, for example its count of linked
  // automations. SenceChooseSmart gets this same function and calls it after adding.
  const changed = () => {
    list.reload();
    callBack?.();
  };
  const add = () => push('SenceChooseSmart', { title: '添加智能', sceneId, callBack: changed });
  // The card reports the wanted state, and everything but the number 1 counts as 0, so even the
  // text "1" would turn it off. The row follows only after the cloud agrees.
  const turn = async (link: SmartRecord, to: unknown) => {
    const [id, status] = [linkOf(link), to === 1 ? 1 : 0] as const;
    const answer = await callCloud('updateSceneIntelligent', { id, status }, { spinner: true });
    if (answer.ok) list.store.update(id, (row) => ({ ...row, status }));
  };
  // A failed call changes nothing, and the row stays in the list. No question is asked first, so
  // pressing the button behind the swipe deletes the link directly.
  const remove = async (link: SmartRecord) => {
    if ((await callCloud('delSceneIntelligent', { id: linkOf(link) }, { spinner: true })).ok) changed();
  };

  return (
    <Page title={title} hiddenBorder buttonArrays={[{ text: '添加智能', onPress: add }]}>
      <ListView
        list={list}
        rowHeight={smartCardHeight}
        gap={space.group}
        row={(link) => (
          <SwipeRow width={90} actions={[{ text: '删除', danger: true, onPress: () => void remove(link) }]}>
            <SmartCard
              smart={link}
              store={list.store}
              isStartAndStop
              callBack={(to) => void turn(link, to)}
            />
          </SwipeRow>
        )}
        skeleton={<SmartCardSkeleton />}
        skeletons={6}
        empty={
          <ListNoContent picture="noSmart" text="暂无智能">
            <GoAddButton text="添加智能" onPress={add} />
          </ListNoContent>
        }
      />
    </Page>
  );
}
