import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { ListView } from '../../components/list/ListView';
import { useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/listStates';
import { Page } from '../../components/Page';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation, useParams } from '../../components/useNavigation';
import { useWithoutVoiceButton } from '../../components/voiceButton';
import { ImagesDark, ImagesLight } from '../../config/images';
import { space } from '../../config/look';
import { pushService } from '../../native/push';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../network/contract/call';
import type { DeviceMessageSummary, MessageCategory, MessageOverview } from '../../network/contract/message';
import { useTheme, useUserInfo } from '../../store/hooks';
import { updateUserInfo } from '../../store/updateUserInfo';
import { chooseOne } from '../../utils/choose';
import type { WheelEntry } from '../../utils/overlays';
import { CategoryRow, DeviceRow, locationOf } from './MessageRows';
import { NoticeBar } from './NoticeBar';

const categories = [
  { type: 6, name: 'systemMsg', title: '系统通知', icon: 'campaign', hue: 'other' },
  { type: 7, name: 'manageMsg', title: '管理通知', icon: 'group', hue: 'climate' },
] as const;

/** The account's page marks that something is unread. */
function tellAccount({ totalUnRead = 0 }: { totalUnRead?: Id } = {}) {
  if (!Number(totalUnRead)) void updateUserInfo();
}

/** What the system, the management of the house and its devices have to say. */
export default function Message() {
  const { isDark } = useTheme();
  const { navigate } = useNavigation();
  const { callBack } = useParams<'Message'>();
  useWithoutVoiceButton();
  const [house, setHouse] = useState<WheelEntry<Id>>();
  const [about, setAbout] = useState<MessageOverview>({});
  const houseId = house?.value ?? null;
  const list = useCloudList('msgListV4', (page) => ({ page, houseId }), {
    idOf: ({ deviceId }: DeviceMessageSummary) => deviceId,
    read: ({ newdeviceList = [], totalPageNum } = {}) => ({ rows: newdeviceList, pages: totalPageNum }),
    onAnswer: (result) => {
      pushService.setBadge(0);
      setAbout((before) => ({ ...before, ...result }));
    },
  });

  const markRead = async (type: MessageCategory, id: Id | null, show: () => void) => {
    const answer = await callCloud('readMessage', { id, type });
    if (!answer.ok) return;
    tellAccount(answer.result);
    show();
  };
  const openCategory = ({ type, name, title }: (typeof categories)[number]) => {
    const read = { [`${name}Count`]: 0, [`${name}Remark`]: '最近7天无通知' };
    if (Number(about[`${name}Count`]) > 0)
      void markRead(type, null, () => setAbout((before) => ({ ...before, ...read })));
    navigate('MessageDetailList', { title: about[`${name}Title`] ?? title, type });
  };
  const showRead = (id: Id) => list.store.update(id, (row) => ({ ...row, msgCount: 0 }));
  const openDevice = (device: DeviceMessageSummary) => {
    const { deviceId, deviceName: title, msgCount } = device;
    if (Number(msgCount) > 0) void markRead(4, deviceId, () => showRead(deviceId));
    navigate('MessageDetailList', { title, subTitle: locationOf(device), deviceData: device, type: 4 });
  };
  const markAllRead = async () => {
    const answer = await callCloud('readAllMessage', { type: 4 }, { spinner: true });
    if (!answer.ok) return;
    callBack?.();
    tellAccount(answer.result);
    list.store.ids?.forEach(showRead);
  };
  const choose = (next: WheelEntry<Id>) => {
    if (next.value === houseId) list.reload();
    setHouse(next);
  };
  return (
    <Page
      title="消息中心"
      hiddenBorder
      buttonArrays={[{ icon: 'settings', label: '消息设置', onPress: () => navigate('MessageSetting') }]}
    >
      <NoticeBar />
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
      <Bar house={house} onChoose={choose} onRead={() => void markAllRead()} />
      <ListView
        list={list}
        row={(device) => <DeviceRow device={device} onPress={() => openDevice(device)} />}
        skeleton={<ItemSkeleton columns={1} height={88} picture={44} />}
        empty={<ListNoContent img={(isDark ? ImagesDark : ImagesLight).noMessage} text="暂无消息" />}
      />
    </Page>
  );
}

interface BarProps {
  house?: WheelEntry<Id>;
  onChoose: (house: WheelEntry<Id>) => void;
  onRead: () => void;
}

/** Whose devices are listed, and what can be done with them all. */
function Bar({ house, onChoose, onRead }: BarProps) {
  const { colors, tones } = useTheme();
  const isStaff = Number(useUserInfo().platform) === 2;
  const [known, setKnown] = useState<WheelEntry<Id>[]>();

  const choose = async () => {
    let houses = known;
    if (!houses) {
      const answer = await callCloud(isStaff ? 'serviceHouse' : 'houseList', {}, { spinner: true });
      const found = answer.ok ? (answer.result?.listhouse ?? []) : [];
      if (!found.length) return;
      const entries = found.map(({ id, name }) => ({ text: name, value: id }));
      houses = [{ text: '全部房屋', value: 0 }, ...entries];
      setKnown(houses);
    }
    const id = await chooseOne('房屋筛选', houses, house?.value);
    const chosen = houses.find(({ value }) => value === id);
    if (chosen) onChoose(chosen);
  };
  return (
    <View style={styles.bar}>
      <Touchable onPress={() => void choose()} style={[styles.button, styles.house]}>
        <Text kind="row" bold numberOfLines={1} style={styles.name}>
          {house?.text ?? '全部房屋'}
        </Text>
        <Icon name="keyboard_arrow_down" size={20} color={colors.themeText} />
      </Touchable>
      <Touchable onPress={onRead} style={styles.button}>
        <Icon name="mark_chat_read" size={20} color={tones.second} />
        <Text kind="extra" color={tones.second}>
          标记为已读
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  categories: { marginTop: 12, marginHorizontal: space.page, padding: 0 },
  bar: { height: 48, flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: space.page },
  button: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  house: { flexShrink: 1, gap: 2 },
  name: { flexShrink: 1 },
});
