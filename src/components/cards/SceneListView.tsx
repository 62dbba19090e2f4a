import { NotificationKeys } from '../../config/constants';
import { ImagesDark, ImagesLight } from '../../config/images';
import { callCloud } from '../../network/callCloud';
import type { SceneRecord } from '../../network/contract/home';
import { useTheme } from '../../store/hooks';
import { eventBus, useEvent } from '../../utils/eventBus';
import { ListView } from '../list/ListView';
import { useList } from '../list/useList';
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
  const list = useList<SceneRecord>({
    idOf: (scene) => scene.id,
    filter: sceneName,
    load: async (page, controller) => {
      const answer = await callCloud(
        'sceneList',
        { page, sceneName: sceneName || undefined },
        { controller },
      );
      if (!answer.ok) return answer;
      const { list: rows = [], totalPageNum, curPage } = answer.result ?? {};
      return { ...answer, result: { rows, page: curPage, pages: totalPageNum } };
    },
  });
  useEvent(NotificationKeys.kSceneInfoNotification, list.reload);
  return (
    <ListView
      list={list}
      columns={columns}
      rowHeight={sceneCardHeight[columns]}
      row={(id) => (
        <SceneCard
          store={list.store}
          id={id}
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
