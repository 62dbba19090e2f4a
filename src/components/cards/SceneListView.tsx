import { NotificationKeys } from '../../config/constants';
import type { Id } from '../../network/contract/call';
import type { SceneRecord } from '../../network/contract/scene';
import { eventBus, useEvent } from '../../utils/eventBus';
import { ListView } from '../list/ListView';
import { readPage, useCloudList } from '../list/useCloudList';
import { ListNoContent } from '../listStates';
import { NothingYet } from '../NothingYet';
import { useNavigation } from '../useNavigation';
import { SceneCard, sceneCardHeight, SceneCardSkeleton } from './SceneCard';

interface Props {
  roomId?: Id;
  sceneName?: string;
  columns?: 1 | 2;
  isSearchList?: boolean;
}

/** The scenes of the current house. */
export function SceneListView({ roomId, sceneName, columns = 1, isSearchList }: Props) {
  const { navigate } = useNavigation();
  const list = useCloudList('sceneList', (page) => ({ page, sceneName: sceneName || undefined, roomId }), {
    idOf: ({ id }) => id,
    read: readPage<SceneRecord>,
  });
  useEvent(NotificationKeys.kSceneInfoNotification, list.reload);
  return (
    <ListView
      list={list}
      columns={columns}
      rowHeight={sceneCardHeight[columns]}
      row={(scene) => (
        <SceneCard
          scene={scene}
          store={list.store}
          columns={columns}
          collectClick={() => eventBus.emit(NotificationKeys.kSceneInfoNotification)}
        />
      )}
      skeleton={<SceneCardSkeleton columns={columns} />}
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
