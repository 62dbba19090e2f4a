/*
 * Loads pages of days from the cloud, flattens them to one row per message and lets the user
 * choose and delete some. Each row carries its day, from which the headings, the ticks of a day
 * and the time line are worked out. The choice is a list of ids kept apart from the rows, so it
 * outlasts a refresh that moves them. Deleting leaves out ids the list no longer holds and asks
 * the cloud; only when that succeeds does it end the editing, empty the choice and load the list
 * again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { ListView } from '../../components/list/ListView';
import { useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { BottomSafeMargin } from '../../native/screen/screen';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { MessageDay, MessageRecord } from '../../contract/message/message';
import { useTheme, useUserInfo } from '../../store/hooks';
import { hasId, toggleId, withoutId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';
import { GetDateLabel } from '../../utils/timeLabels';
import { DayTitle, MessageCard, TimeLineCard } from './MessageCards';

/**
 * `day` is one object shared by the rows of that day; the headings rely on this when they compare
 * it by identity.
 */
type Row = MessageRecord & { day: MessageDay };

/** All messages of a device, of the system or about the management, day by day; some can be chosen and deleted. */
export default function MessageDetailList() {
  const { tones } = useTheme();
  const { houseId = '' } = useUserInfo();
  const { navigate } = useNavigation();
  const { title, subTitle, type = 4, deviceData, selectType = false } = useParams<'MessageDetailList'>();
  const [isEditing, setEditing] = useState(selectType);
  /** In the order of choosing. */
  const [chosen, choose] = useState<Id[]>([]);
  // Counts the successful deletions and serves as the key of the list, so a new number mounts a
  // new ListView.
  const [deletions, setDeletions] = useState(0);
  // Number lets a type that comes as text count too: '4' is a device like 4.
  const ofDevice = Number(type) === 4;
  const list = useCloudList(
    'listLevelV3',
    (page) => ({ page, type, ...(deviceData && { deviceId: deviceData.deviceId }) }),
    {
      idOf: ({ id }: Row) => id,
      // A missing answer, a missing list and a day without data all give no rows. Two days with
      // two messages and one become three rows, in the order of the answer.
      read: ({ list: days = [], totalPageNum } = {}) => ({
        rows: days.flatMap((day) => (day.data ?? []).map((message) => ({ ...message, day }))),
        pages: totalPageNum,
      }),
    },
  );

  // Adds the ids that are missing and removes them all only when none is missing. With 2 chosen,
  // the day 1, 2 first gives 2, 1, and the next press gives an empty choice. No ids at all leave
  // the choice as it is.
  const toggleAll = (ids: readonly Id[]) => {
    const missing = ids.filter((id) => !hasId(chosen, id));
    choose(missing.length ? [...chosen, ...missing] : ids.reduce<Id[]>(withoutId, chosen));
  };
  // Returns undefined when a press would do nothing, which makes the card a plain view instead of
  // a touchable. While editing, a message that opens a report does both: it is chosen and the
  // report opens.
  const press = ({ id, isMonthEnergy }: Row) => {
    const opens = !ofDevice && Boolean(Number(isMonthEnergy));
    if (!opens && !isEditing) return undefined;
    return () => {
      if (isEditing) choose(toggleId(chosen, id));
      if (opens) navigate('ElectricityReport', { houseId });
    };
  };
  const deleteChosen = async () => {
    // A refresh may have removed later pages: messages that no longer show are not deleted.
    const messageId = chosen.filter((id) => list.store.get(id)).join();
    // The joined text is empty both when nothing was chosen and when every chosen message has
    // gone, so one check covers the two.
    if (!messageId) return Toast.show('请至少选中一个消息。');
    const answer = await callCloud('deleteMessage', { messageId }, { spinner: true });
    // After a refusal the editing and the choice stay, so the same messages can be tried again.
    if (!answer.ok) return;
    setEditing(false);
    choose([]);
    setDeletions(deletions + 1);
    list.refresh();
  };

  // Switching the component is enough, since both cards take the same props.
  const MessageView = ofDevice ? TimeLineCard : MessageCard;
  return (
    <Page
      title={title}
      subTitle={subTitle}
      leftButton={isEditing ? { text: '全选', onPress: () => toggleAll(list.ids ?? []) } : undefined}
      buttonArrays={[
        isEditing
          ? { text: '完成', tintColor: tones.link, onPress: () => setEditing(false) }
          : { text: '编辑', onPress: () => setEditing(true) },
      ]}
      footer={isEditing && <DeleteBar onPress={() => void deleteChosen()} />}
    >
      <ListView
        // After a deletion the list starts at its top again.
        key={deletions}
        list={list}
        isHeld={isEditing}
        gap={0}
        heading={({ day }, before) => {
          // Days are told apart by object, not by date: one date that comes as two days, as when
          // it continues on the next page, gets two headings, each ticking its own messages.
          if (day === before?.day) return null;
          const ids = (day.data ?? []).map(({ id }) => id);
          const tick = { on: ids.every((id) => hasId(chosen, id)), onPress: () => toggleAll(ids) };
          // A day without its own time takes that of its first message.
          const time = day.createTime ?? day.data?.[0]?.createTime;
          return (
            <DayTitle
              // Worked out with each answer, since "today" becomes "yesterday" while the list is open.
              date={time === undefined ? '' : GetDateLabel(Number(time)).trim()}
              isCentred={!ofDevice}
              tick={ofDevice && isEditing ? tick : undefined}
            />
          );
        }}
        row={(row) => (
          <MessageView
            message={row}
            day={row.day}
            isChosen={isEditing ? hasId(chosen, row.id) : undefined}
            onPress={press(row)}
          />
        )}
        skeleton={
          <View style={styles.skeleton}>
            <ItemSkeleton columns={1} height={56} picture={0} />
          </View>
        }
        empty={<ListNoContent picture="noMessage" text="暂无消息" />}
      />
    </Page>
  );
}

function DeleteBar({ onPress }: { onPress: () => void }) {
  const { colors, tones } = useTheme();
  return (
    <Touchable
      onPress={onPress}
      style={[styles.bar, { backgroundColor: colors.themeBg, borderColor: tones.line }]}
    >
      <Icon name="delete" size={22} color={tones.alarm} />
      <Text kind="dialog" bold color={tones.alarm}>
        删除
      </Text>
    </Touchable>
  );
}

/**
 * `bar` adds BottomSafeMargin to its height and to its bottom padding alike, so icon and label
 * stay within the upper 56.
 */
const styles = StyleSheet.create({
  // The messages bring their gaps with them, too.
  skeleton: { marginVertical: 4 },
  bar: {
    height: 56 + BottomSafeMargin,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderTopWidth: 1,
    paddingBottom: BottomSafeMargin,
  },
});
