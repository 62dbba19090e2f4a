import { SceneCard, sceneCardHeight, SceneCardSkeleton } from '../../components/cards/SceneCard';
import { ListView } from '../../components/list/ListView';
import { useCloudList } from '../../components/list/useCloudList';
import { useNavigation } from '../../navigation/useNavigation';
import { NotificationKeys, QZTips } from '../../config/constants';
import type { SceneRecord } from '../../contract/smart/scene';
import { asManager } from '../../store/asManager';
import { eventBus, useEvent } from '../../utils/eventBus';
import { NoFavourites, readFavourites, refreshHouse } from './favourites';

interface Props {
  numColumns: 1 | 2;
  /** The house has scenes, whether or not they are favorites. */
  existScene: boolean;
  /** The account has no house yet: the list shows as loading, not as failed. */
  isHouseAwaited?: boolean;
}

export function FavoriteSceneList({ numColumns, existScene, isHouseAwaited }: Props) {
  const { navigate } = useNavigation();
  const list = useCloudList(
    'homeCustomerList',
    // Only the first request has the scenes sorted: later ones keep the order that the person has seen.
    (_, again) => ({ type: 2, isSort: again ? 0 : 1 }),
    { idOf: ({ id }) => id, read: readFavourites<SceneRecord> },
  );
  useEvent(NotificationKeys.kSceneInfoNotification, list.reload);

  const create = () =>
    void asManager(QZTips.limitsCreatScene, () => navigate('AddScene', { title: '添加场景' }));
  return (
    <ListView
      list={isHouseAwaited ? { ...list, status: 'loading' } : list}
      columns={numColumns}
      rowHeight={sceneCardHeight[numColumns]}
      row={(scene) => <SceneCard scene={scene} store={list.store} columns={numColumns} />}
      skeleton={<SceneCardSkeleton columns={numColumns} />}
      skeletons={8}
      empty={
        <NoFavourites
          picture="noScene"
          {...(existScene
            ? {
                text: '设置收藏您创建的场景，这样就可以通过首页快捷操作啦',
                button: '去设置',
                onPress: () => navigate('Scene', { title: '全部场景' }),
              }
            : { text: '您还没有创建场景哦', button: '立即创建', onPress: create })}
          onLayout={({ nativeEvent }) => eventBus.emit(NotificationKeys.ScenceEmpty, nativeEvent.layout)}
        />
      }
      onRefresh={refreshHouse}
    />
  );
}
