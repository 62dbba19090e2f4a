/*
 * Shows the favorite automations in a single column, and reloads them when a notification says
 * that the automations have changed. An empty list has two meanings, which `existIntelligent`
 * tells apart: there are automations but no favorites, or there are none at all. The first leads
 * to the tab with the automations, the second to the editor for a new one.
 */
import { SmartCard, smartCardHeight, SmartCardSkeleton } from '../../components/cards/SmartCard';
import { ListView } from '../../components/list/ListView';
import { useCloudList } from '../../components/list/useCloudList';
import { useNavigation } from '../../navigation/useNavigation';
import { NotificationKeys, QZTips } from '../../config/constants';
import { space } from '../../config/look';
import type { SmartRecord } from '../../contract/smart/smart';
import { asManager } from '../../store/asManager';
import { useEvent } from '../../utils/eventBus';
import { NoFavourites, readFavourites, refreshHouse } from './favourites';

/** `existIntelligent`: the house has automations, whether or not they are favorites. */
export function FavoriteSmartList({ existIntelligent }: { existIntelligent: boolean }) {
  const { navigate, switchTab } = useNavigation();
  // The request has no parameters that change, so after the first load new rows come only through
  // a reload.
  const list = useCloudList('homeCustomerList', () => ({ type: 3 }), {
    idOf: ({ intelligentId }) => intelligentId,
    read: readFavourites<SmartRecord>,
  });
  useEvent(NotificationKeys.kSmartListChangeNotification, list.reload);

  // The editor opens only if `asManager` calls back, so the check of the role stays in one place.
  const create = () =>
    void asManager(QZTips.limitsCreatSmart, () => navigate('AddSmart', { title: '新增智能' }));
  return (
    <ListView
      list={list}
      rowHeight={smartCardHeight}
      gap={space.group}
      row={(smart) => <SmartCard smart={smart} store={list.store} />}
      skeleton={<SmartCardSkeleton />}
      skeletons={6}
      empty={
        existIntelligent ? (
          <NoFavourites
            picture="noSmart"
            text="设置收藏您的智能场景，通过首页快捷操作，开启您的智能生活"
            button="去设置"
            onPress={() => switchTab('Smart')}
          />
        ) : (
          <NoFavourites picture="noSmart" text="您还没有创建智能哦" button="立即创建" onPress={create} />
        )
      }
      onRefresh={refreshHouse}
    />
  );
}
