import { NotificationKeys } from '../../config/constants';
import { ImagesDark, ImagesLight } from '../../config/images';
import type { SceneRecord } from '../../network/contract/scene';
import { useTheme } from '../../store/hooks';
import { eventBus, useEvent } from '../../utils/eventBus';
import { ListView } from '../list/ListView';
import { readPage, useCloudList } from '../list/useCloudList';
import { ListNoContent } from '../listStates';
import { SceneCard, sceneCardHeight, SceneCardSkeleton } from './SceneCard';

interface Props {
  sceneName?: string;
  columns?: 1 | 2;
  isSearchList?: boolean;
}

/** The scenes of the current house. */
export function SceneListView({ sceneName, columns = 1, isSearchList }: Props) {
  const { isDark } = useTheme();
  const list = useCloudList('sceneList', (page) => ({ page, sceneName: sceneName || undefined }), {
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
        <ListNoContent
          img={isSearchList ? undefined : (isDark ? ImagesDark : ImagesLight).noScene}
          text={isSearchList ? '暂无搜索结果' : '暂无场景'}
        />
      }
    />
  );
}
