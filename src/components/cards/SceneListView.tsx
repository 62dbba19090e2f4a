/*
 * Lists the scenes of a house page by page, narrowed by floor, room or name, as rows or tiles.
 * Only rows are wrapped in swipe actions, so copying and deleting are offered with one column but
 * not with two. Copying doesn't edit the list itself: once the cloud accepts, a notification goes
 * out, and this list answers it by loading again. A changed star takes the same path.
 */
import type { ReactNode } from 'react';
import { NotificationKeys } from '../../config/constants';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { SceneRecord } from '../../contract/smart/scene';
import { useIsJuniorUser } from '../../store/hooks';
import { eventBus, useEvent } from '../../utils/eventBus';
import { Alert, Toast } from '../../utils/overlays';
import { ListView } from '../list/ListView';
import { readPage, useCloudList } from '../list/useCloudList';
import { ListNoContent } from '../loading/listStates';
import { NothingYet } from '../loading/NothingYet';
import { useNavigation } from '../../navigation/useNavigation';
import { removeScene } from './removeScene';
import { SceneCard, sceneCardHeight, SceneCardSkeleton } from './SceneCard';
import { SwipeRow, type SwipeAction } from './SwipeRow';

async function copy({ id }: SceneRecord) {
  // A failed copy returns before the toast and the notification, so it causes no reload.
  if (!(await callCloud('copyScene', { sceneId: id }, { spinner: true })).ok) return;
  Toast.show('场景复制成功');
  announce();
}

/** Reloads all lists of scenes, including this one. */
const announce = () => eventBus.emit(NotificationKeys.kSceneInfoNotification);

/** A scene's row. A swipe shows what can be done with the scene; ordinary members can only look at its settings. */
function SwipedScene({ scene, children }: { scene: SceneRecord; children: ReactNode }) {
  const navigation = useNavigation();
  const isJuniorUser = useIsJuniorUser();
  const { id: sceneId, roomId } = scene;
  // Nothing is deleted unless the question is confirmed. Unlike `copy`, this sends no notification
  // itself and leaves everything after the question to `removeScene`.
  const remove = async () => {
    if (await Alert.confirm('确认删除该场景?', '删除')) await removeScene(navigation, sceneId);
  };
  const settings: SwipeAction = {
    text: '设置',
    icon: 'settings',
    onPress: () => navigation.push('SceneSetting', { title: '场景设置', sceneId, roomId }),
  };
  const actions: SwipeAction[] = [
    { text: '复制', icon: 'content_copy', onPress: () => void copy(scene) },
    { text: '删除', icon: 'delete', danger: true, onPress: () => void remove() },
    settings,
  ];
  return (
    <SwipeRow actions={isJuniorUser ? [settings] : actions} width={isJuniorUser ? 80 : 60}>
      {children}
    </SwipeRow>
  );
}

interface Props {
  /** 0 is the whole house. */
  floor?: number;
  roomId?: Id;
  sceneName?: string;
  columns?: 1 | 2;
  isSearchList?: boolean;
  /** Runs when the list is pulled down, to reload what is around it, too. */
  onRefresh?: () => void;
}

/** The scenes of the current house. */
export function SceneListView({ floor, roomId, sceneName, columns = 1, isSearchList, onRefresh }: Props) {
  const { navigate } = useNavigation();
  // Floor 0 and an empty name become undefined, so they don't narrow the request: floor 0 with the
  // name '' leaves just `roomId`, while floor 2 is sent as 2.
  const narrowed = { floor: floor || undefined, sceneName: sceneName || undefined, roomId };
  const list = useCloudList('sceneList', (page) => ({ page, ...narrowed }), {
    idOf: ({ id }) => id,
    read: readPage<SceneRecord>,
  });
  // `announce` ends here after a copy or a changed star, so this list must stay subscribed to show
  // either from the cloud's data.
  useEvent(NotificationKeys.kSceneInfoNotification, list.reload);
  // After a change of the house's rooms, since scenes show their room.
  useEvent(NotificationKeys.kSceneFloorNotification, list.reload);
  return (
    <ListView
      list={list}
      columns={columns}
      rowHeight={sceneCardHeight[columns]}
      row={(scene) => {
        // The card must get the store of this very list, because the star changes the row there.
        // `announce` takes no argument, so the `isAdd` value is ignored.
        const card = <SceneCard scene={scene} store={list.store} columns={columns} collectClick={announce} />;
        // A tile needs no swipe to reach the settings, since it carries its own button for them.
        return columns === 2 ? card : <SwipedScene scene={scene}>{card}</SwipedScene>;
      }}
      skeleton={<SceneCardSkeleton columns={columns} />}
      onRefresh={onRefresh}
      empty={
        isSearchList ? (
          <ListNoContent text="暂无搜索结果" />
        ) : (
          <NothingYet
            picture="noScene"
            text="您还没有创建场景哦"
            none="暂无场景"
            button="立即创建"
            onPress={() => navigate('AddScene', { title: '添加场景', roomId })}
          />
        )
      }
    />
  );
}
