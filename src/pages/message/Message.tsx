/*
 * Shows the two message categories and a paged list of devices with their messages, all from the
 * one `msgListV4` question. Each answer feeds the list's rows and also the overview in `about`.
 * Opening an entry goes to its details at once, while the request that marks it as read runs
 * beside it and clears the count when it succeeds. Choosing a house changes the question, and a
 * notification that arrives renews the list.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { ListView } from '../../components/list/ListView';
import { useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { space } from '../../config/look';
import { pushService } from '../../native/notices/push';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { DeviceMessageSummary, MessageCategory, MessageOverview } from '../../contract/message/message';
import { useTheme, useUserInfo } from '../../store/hooks';
import { updateUserInfo } from '../../store/updateUserInfo';
import { sameId } from '../../utils/ids';
import { noted, retold, type News } from '../../utils/news';
import { HouseFilter } from './HouseFilter';
import { CategoryRow, DeviceRow, locationOf } from './MessageRows';
import { NotificationBar } from './NotificationBar';

/**
 * `name` is the stem of the fields in the overview: "systemMsg" leads to systemMsgCount,
 * systemMsgTitle and systemMsgRemark. `type` is what the cloud is sent, and `title` stands in when
 * the overview has none.
 */
const categories = [
  { type: 6, name: 'systemMsg', title: '系统通知', icon: 'campaign', hue: 'blue' },
  { type: 7, name: 'manageMsg', title: '管理通知', icon: 'group', hue: 'teal' },
] as const;

/** Once nothing is unread, reloads the account, whose page marks unread messages. */
function tellAccount({ totalUnRead = 0 }: { totalUnRead?: Id } = {}) {
  // Number makes "0" and 0 alike, and a missing total counts as 0, so an answer without one
  // reloads the account too.
  if (!Number(totalUnRead)) void updateUserInfo();
}

/** Messages of the system, about the management of the house, and of its devices. */
export default function Message() {
  const { tones } = useTheme();
  const isStaff = Number(useUserInfo().platform) === 2;
  const { navigate } = useNavigation();
  const { callBack } = useParams<'Message'>();
  useEffect(() => pushService.setBadge(0), []);
  const [houseId, setHouseId] = useState<Id | null>(null);
  const [about, setAbout] = useState<MessageOverview>({});
  // Changes made on screen since the list was last asked for. A ref, because noting one needs no
  // new render and `onAnswer` must see the latest.
  const news = useRef<News<MessageOverview>>(undefined);
  const list = useCloudList('msgListV4', (page) => ({ page, houseId }), {
    idOf: ({ deviceId }: DeviceMessageSummary) => deviceId,
    read: ({ newdeviceList = [], totalPageNum } = {}) => ({ rows: newdeviceList, pages: totalPageNum }),
    // Starts afresh with each question, since earlier changes needn't be repeated over an answer
    // that was asked for after them.
    onAsk: () => void (news.current = []),
    onAnswer: (result) => {
      pushService.setBadge(0);
      // Spreading keeps fields the new answer leaves out. The noted changes then go on top;
      // otherwise an answer asked for before a category was read would bring its old count back.
      setAbout((before) => retold({ ...before, ...result }, news.current));
    },
  });
  // An effect event sees the latest `list`, so the effect below can subscribe once and still renew
  // the list for the house chosen now.
  const renew = useEffectEvent(() => void list.renew(true));
  // A notification that arrives while the page is open belongs to a new message.
  useEffect(() => pushService.onNotification(() => renew()), []);

  // `show` runs only after the cloud has agreed, so a failed request leaves the unread count
  // visible.
  const markRead = async (type: MessageCategory, id: Id | null, show: () => void) => {
    const answer = await callCloud('readMessage', { id, type });
    if (!answer.ok) return;
    tellAccount(answer.result);
    show();
  };
  const openCategory = ({ type, name, title }: (typeof categories)[number]) => {
    // A function of the earlier state, so the same change can be applied now and again to a later
    // answer. For "systemMsg" it sets systemMsgCount to 0 and replaces systemMsgRemark.
    const read = (before: MessageOverview) => ({
      ...before,
      [`${name}Count`]: 0,
      [`${name}Remark`]: '最近7天无通知',
    });
    // Counts may be strings or missing; without anything unread, no request is sent.
    if (Number(about[`${name}Count`]) > 0)
      void markRead(type, null, () => {
        // Noted for an answer still on its way, and set for what is on screen now. With only the
        // second, that answer could undo it.
        news.current = noted(news.current, read);
        setAbout(read);
      });
    // Doesn't wait for the request above, so a slow network won't hold up the page.
    navigate('MessageDetailList', { title: about[`${name}Title`] ?? title, type });
  };
  const showRead = (id: Id) => list.store.update(id, (row) => ({ ...row, msgCount: 0 }));
  const openDevice = (device: DeviceMessageSummary) => {
    const { deviceId, deviceName: title, msgCount } = device;
    // Type 4 stands for the messages of devices, here as in `markAllRead`; the id says which
    // device.
    if (Number(msgCount) > 0) void markRead(4, deviceId, () => showRead(deviceId));
    navigate('MessageDetailList', { title, subTitle: locationOf(device), deviceData: device, type: 4 });
  };
  // Tells the page that opened this one first, then the account, and last sets the count of every
  // loaded row to 0. The two categories above keep their counts, as only type 4 is sent.
  const markAllRead = async () => {
    const answer = await callCloud('readAllMessage', { type: 4 }, { spinner: true });
    if (!answer.ok) return;
    callBack?.();
    tellAccount(answer.result);
    // The ids may still be undefined here, in which case there are no rows to change.
    list.store.ids?.forEach(showRead);
  };
  // Setting the same house again would change no state and so ask nothing; choosing it once more
  // therefore reloads the list explicitly.
  const choose = (next: Id) => {
    if (sameId(next, houseId)) list.reload();
    else setHouseId(next);
  };
  return (
    <Page
      title="消息中心"
      hiddenBorder
      buttonArrays={[{ icon: 'settings', label: '消息设置', onPress: () => navigate('MessageSetting') }]}
    >
      <NotificationBar />
      <Card style={styles.categories}>
        {categories.map((category) => (
          <CategoryRow
            key={category.type}
            icon={category.icon}
            hue={category.hue}
            title={about[`${category.name}Title`] ?? category.title}
            count={about[`${category.name}Count`]}
            remark={about[`${category.name}Remark`]}
            onPress={() => openCategory(category)}
          />
        ))}
      </Card>
      <View style={styles.bar}>
        <HouseFilter houseId={houseId} onChoose={choose} from={isStaff ? 'serviceHouse' : 'houseList'} />
        <Touchable onPress={() => void markAllRead()} style={styles.read}>
          <Icon name="mark_chat_read" size={20} color={tones.second} />
          <Text kind="extra" color={tones.second}>
            标记为已读
          </Text>
        </Touchable>
      </View>
      <ListView
        list={list}
        row={(device) => <DeviceRow device={device} onPress={() => openDevice(device)} />}
        skeleton={<ItemSkeleton columns={1} height={88} picture={44} />}
        empty={<ListNoContent picture="noMessage" text="暂无消息" />}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  categories: { marginTop: 12, marginHorizontal: space.page, padding: 0 },
  bar: { height: 48, flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: space.page },
  read: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
