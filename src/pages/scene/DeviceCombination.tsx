/*
 * Shows what a scene does with its devices and lets the person add, change, copy or remove an
 * entry. Every change goes to the cloud first; the list is then read again instead of being
 * altered here. The function changed is the common end of all these paths, whether the work was
 * done here or on a page opened from here.
 */
import { ActionCard, ActionSkeleton } from '../../components/actions/ActionCard';
import { useEditAction } from '../../components/actions/useEditAction';
import { Button } from '../../components/Button';
import { SwipeRow } from '../../components/cards/SwipeRow';
import { ListView } from '../../components/list/ListView';
import { readAll, useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useWithoutVoiceButton } from '../../components/voice/voiceButton';
import { NotificationKeys } from '../../config/constants';
import { callCloud } from '../../network/callCloud';
import type { SceneDetailRecord } from '../../contract/smart/scene';
import { useIsJuniorUser } from '../../store/hooks';
import { eventBus } from '../../utils/eventBus';
import { Alert, Toast } from '../../utils/overlays';

/** The devices of a scene, and what it does with each. */
export default function DeviceCombination() {
  const isJuniorUser = useIsJuniorUser();
  const { push } = useNavigation();
  const { sceneId = '', callBack, roomId, floor, floorText, roomName } = useParams<'DeviceCombination'>();
  const edit = useEditAction({ keepsDelays: true });
  useWithoutVoiceButton();
  // A row is known by the id of its entry in the scene and not by deviceId. The same id is what
  // changing, removing and copying send.
  const list = useCloudList('getSceneDetail', () => ({ id: sceneId }), {
    idOf: ({ id }: SceneDetailRecord) => id,
    read: readAll,
  });

  // Loads the list again, tells the page that opened this one and then all who listen for scene
  // news. The text is optional, so other pages can use this as their callBack without showing a
  // message.
  const changed = (text?: string) => {
    list.reload();
    callBack?.();
    eventBus.emit(NotificationKeys.kSceneInfoNotification);
    if (text) Toast.show(text);
  };
  const add = () => push('SelectDevice', { roomId, floor, floorText, roomName, sceneId, callBack: changed });
  // The editor ends in one of three ways: nothing, if there is no result to use; a list, which is
  // settled on a further page; or a finished action, which is saved here.
  const change = async (detail: SceneDetailRecord) => {
    const { id, deviceId, deviceName: title } = detail;
    const edited = await edit({ ...detail, title, sceneDetailId: id });
    if (!edited) return;
    // This page saves nothing itself in this case; SenceDeviceList gets the entry as selectItem
    // and reports back through changed.
    if ('list' in edited) {
      const selectItem = detail;
      return push('SenceDeviceList', { ...edited, title, sceneId, deviceId, selectItem, callBack: changed });
    }
    // The id makes this the entry already in the scene, and the edited executeJson is sent as its
    // status.
    const action = { id, sceneId, deviceId, status: edited.executeJson };
    // A failed call leaves the list and the listeners as they were, since changed runs only on ok.
    if ((await callCloud('addSceneDetail', action, { spinner: true })).ok) changed('设置成功');
  };
  const remove = async ({ id }: SceneDetailRecord) => {
    // Removal asks first, and a refusal ends it before anything is sent. Copying, below, goes
    // ahead without a question.
    if (!(await Alert.confirm('确定移除该设备?', '删除'))) return;
    if ((await callCloud('delSceneDetail', { id }, { spinner: true })).ok) changed('删除成功');
  };
  const copy = async ({ id }: SceneDetailRecord) => {
    if ((await callCloud('sceneCopyDevice', { id }, { spinner: true })).ok) changed('设备复制成功');
  };

  return (
    <Page backTitle="设备组合" buttonArrays={[!isJuniorUser && { text: '添加设备', onPress: add }]}>
      <ListView
        list={list}
        rowHeight={72}
        row={(detail) => {
          // Built once and used by both returns, so the card looks the same with and without the
          // swipe actions.
          const card = (
            <ActionCard
              {...detail}
              picture={[detail.dayImg, detail.nightImg]}
              name={detail.deviceName}
              onPress={() => void change(detail)}
            />
          );
          // For a junior user the row has no swipe actions, just as the two buttons for adding are
          // absent.
          if (isJuniorUser) return card;
          return (
            <SwipeRow
              width={90}
              actions={[
                { text: '删除', danger: true, onPress: () => void remove(detail) },
                { text: '复制', onPress: () => void copy(detail) },
              ]}
            >
              {card}
            </SwipeRow>
          );
        }}
        skeleton={<ActionSkeleton />}
        empty={
          <ListNoContent picture="noDevice" text="暂无设备组合">
            {!isJuniorUser && <Button text="添加设备" onPress={add} style={{ marginTop: 20 }} />}
          </ListNoContent>
        }
      />
    </Page>
  );
}
