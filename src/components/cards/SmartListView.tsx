/*
 * Lists the automations of a house or of one room, each with its switch and swipe actions.
 * Starring, deleting and copying share one path: the cloud is called first, and only an accepted
 * call emits the change notification, which makes this list load again. None of the three touches
 * the row store, so a row keeps its old look until that reload.
 */
import { NotificationKeys } from '../../config/constants';
import { space } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { SmartRecord } from '../../contract/smart/smart';
import { eventBus, useEvent } from '../../utils/eventBus';
import { Alert } from '../../utils/overlays';
import { ListView } from '../list/ListView';
import { readAll, useCloudList } from '../list/useCloudList';
import { NothingYet } from '../loading/NothingYet';
import { useNavigation } from '../../navigation/useNavigation';
import { SmartCard, smartCardHeight, SmartCardSkeleton } from './SmartCard';
import { SwipeRow } from './SwipeRow';

/** Reloads all lists of automations, including this one. */
const announce = () => eventBus.emit(NotificationKeys.kSmartListChangeNotification);

async function collect({ intelligentId, isCollect }: SmartRecord) {
  // Asks for the opposite of the present star: a starred automation sends `isAdd: false`, any
  // other sends true.
  const answer = await callCloud('collect', { ids: intelligentId, type: 3, isAdd: !isCollect });
  if (answer.ok) announce();
}

/**
 * A declined question calls nothing, and a failed call emits nothing. After a success the house
 * information is announced as well.
 */
async function remove({ intelligentId }: SmartRecord) {
  if (!(await Alert.confirm('确认删除该智能?', '删除'))) return;
  if (!(await callCloud('smartDelete', { intelligentId }, { spinner: true })).ok) return;
  announce();
  eventBus.emit(NotificationKeys.kHouseInfoNotification);
}

async function copy({ intelligentId }: SmartRecord) {
  if ((await callCloud('copyIntelligent', { intelligentId }, { spinner: true })).ok) announce();
}

interface Props {
  /** Shows only the automations of this room, in which new ones are also created. */
  roomId?: Id;
  /**
   * This and the two fields below don't narrow the list. They are only passed on to the editor
   * that the empty list's button opens.
   */
  roomName?: string;
  floor?: number;
  floorText?: string;
}

/** The automations of the current house. */
export function SmartListView({ roomId, ...place }: Props) {
  const { navigate } = useNavigation();
  // The request leaves out the page, and `readAll` reads the answer in place of `readPage`.
  const list = useCloudList('smartList', () => ({ roomId }), {
    idOf: ({ intelligentId }) => intelligentId,
    read: readAll<SmartRecord>,
  });
  // A card's switch gets here too: it updates its row in the store first, then emits this
  // notification.
  useEvent(NotificationKeys.kSmartListChangeNotification, list.reload);
  return (
    <ListView
      list={list}
      rowHeight={smartCardHeight}
      gap={space.group}
      row={(smart) => (
        <SwipeRow
          actions={[
            {
              text: smart.isCollect ? '取消收藏' : '收藏',
              icon: 'star',
              filled: smart.isCollect,
              onPress: () => void collect(smart),
            },
            { text: '删除', icon: 'delete', danger: true, onPress: () => void remove(smart) },
            { text: '复制', icon: 'content_copy', onPress: () => void copy(smart) },
          ]}
        >
          <SmartCard smart={smart} store={list.store} />
        </SwipeRow>
      )}
      skeleton={<SmartCardSkeleton />}
      skeletons={6}
      empty={
        <NothingYet
          picture="noSmart"
          text="您还没有创建智能哦"
          none="暂无智能"
          button="立即创建"
          onPress={() => navigate('AddSmart', { title: '新增智能', roomId, ...place })}
        />
      }
    />
  );
}
