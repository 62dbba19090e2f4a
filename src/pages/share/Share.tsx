/*
 * Creates shares of a device, scene, room or house and manages the existing ones. A new share is
 * registered in the cloud under a fresh uuid, and then a WeChat card is sent whose link carries
 * the same uuid. The cards below come from `shareList`; switching, deleting and editing change the
 * record in the cloud, and the list is then read again. No change is made to the records on the
 * screen itself.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { useHues } from '../../store/hues';
import { ItemPicture } from '../../components/art/ItemPicture';
import { ItemSkeleton } from '../../components/cards/ItemCard';
import { SwipeRow, useRowActions } from '../../components/cards/SwipeRow';
import { ListView } from '../../components/list/ListView';
import { readAll, useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { SwitchButton } from '../../components/SwitchButton';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { space } from '../../config/look';
import { UMShareModule } from '../../native/umShareModule';
import { randomUUID } from '../../native/uuid';
import { callCloud } from '../../network/callCloud';
import type { ShareRecord } from '../../contract/house/share';
import { useTheme } from '../../store/hooks';
import { Alert, Toast } from '../../utils/overlays';
import { formatHouseTime, houseDay } from '../../utils/timeLabels';

/** Shares a device, a scene, a room or a house, and lists who may use it until when. */
export default function Share() {
  const params = useParams<'Setting_Share'>();
  // `type` falls back to 1, a device. The cloud calls name the shared thing `deviceId` for the
  // other types as well.
  const { title, id = '', shareType: type = 1, shareData } = params;
  const { tones } = useTheme();
  const { teal } = useHues();
  const { push } = useNavigation();
  // All changes below end in `list.reload`, and the number beside the share button is the length
  // of `list.ids`, or 0 while there are none.
  const list = useCloudList('shareList', () => ({ deviceId: id, type }), {
    idOf: (share: ShareRecord) => share.id,
    read: readAll,
  });

  // A ref changes at once, without waiting for a render, so the second tap of a double tap already
  // sees it and creates no second share.
  const isSharing = useRef(false);
  const share = async () => {
    // Checked first: without a link no card can be sent, so nobody should get a right to the device.
    if (!shareData?.miniprogramLink) return Toast.show('分享链接为空，请稍后再试');
    if (isSharing.current) return;
    isSharing.current = true;
    // Made here and not taken from the answer, because the cloud and the link must name the share
    // by the same id.
    const uuid = randomUUID();
    const answer = await callCloud('addShare', { deviceId: id, uuid, type }, { spinner: true });
    // Released before the result is looked at, so a refused attempt can be repeated. The sending
    // of the card is no longer covered by it.
    isSharing.current = false;
    if (!answer.ok) return;
    // An accepted request with an empty result counts as a failure, too, and no card is sent for
    // it.
    if (!answer.result) return Toast.show('创建分享失败，请稍后重试');
    // The share exists from here on, so it is listed even if the card is not sent afterwards.
    list.reload();
    // With id 12 and uuid 'ab' the link ends in '?source=1&id=12&shareId=ab'. The parameters start
    // with a question mark, so the given link must not contain any yet.
    const miniprogramLink = `${shareData.miniprogramLink}?source=1&id=${id}&shareId=${uuid}`;
    const isSent = await UMShareModule.shareToMinProgram({ ...shareData, miniprogramLink });
    if (!isSent) Toast.show('分享失败');
  };
  // The `id` of the record hides the outer `id`, which belongs to the shared thing.
  const toggle = async ({ id, status }: ShareRecord) => {
    // `Number` lets a status of '1' count like 1. Such a share is sent 0, and one with another
    // status is sent 1.
    const change = { id, status: Number(status) === 1 ? 0 : 1 } as const;
    // The switch shows the status of the record, so it moves when the list has been read again and
    // stays as it was after a refusal.
    if ((await callCloud('updateShare', change, { spinner: true })).ok) list.reload();
  };
  const remove = async ({ id }: ShareRecord) => {
    if (!(await Alert.confirm('确认删除?', '删除'))) return;
    if ((await callCloud('deleteShare', { id }, { spinner: true })).ok) list.reload();
  };
  // The editor gets days without a time of day, and an empty text for a date that is not set. It
  // receives `list.reload` to run as its `callBack`.
  const edit = ({ id, name, startDate, endDate }: ShareRecord) =>
    push('ShareDetail', {
      id,
      name,
      beginDate: startDate ? houseDay(startDate) : '',
      endDate: endDate ? houseDay(endDate) : '',
      callBack: list.reload,
    });

  return (
    <Page backTitle={title} hiddenBorder>
      <SharedThing {...params} />
      <Card style={styles.card}>
        <Touchable onPress={() => void share()} style={styles.wechat}>
          <Icon name="forum" filled size={24} color={teal} />
          <Text kind="row" style={styles.fill}>
            分享到微信
          </Text>
          <Text kind="extra" color={tones.second}>
            {list.ids?.length ?? 0}个
          </Text>
          <Icon name="chevron_right" size={20} color={tones.quiet} />
        </Touchable>
      </Card>
      <Text kind="extra" color={tones.second} style={styles.title}>
        正在进行的分享
      </Text>
      <ListView
        list={list}
        gap={space.group}
        row={(record) => (
          <SwipeRow width={90} actions={[{ text: '删除', danger: true, onPress: () => void remove(record) }]}>
            <ShareCard share={record} onPress={() => edit(record)} onSwitch={() => void toggle(record)} />
          </SwipeRow>
        )}
        skeleton={<ItemSkeleton columns={1} height={122} picture={0} />}
        skeletons={3}
        empty={<ListNoContent text="暂无分享" />}
      />
    </Page>
  );
}

/**
 * A house has no picture, so its card shows the name alone and not an empty frame.
 */
function SharedThing(params: ReturnType<typeof useParams<'Setting_Share'>>) {
  const { isDark } = useTheme();
  const [picture, name] = thingOf(params, isDark);
  return (
    <Card style={[styles.card, styles.thing]}>
      {params.shareType !== 4 && <ItemPicture uri={picture} size={56} />}
      <Text kind="dialog" bold numberOfLines={2} style={styles.fill}>
        {name}
      </Text>
    </Card>
  );
}

/** The picture and the name of what is shared. */
function thingOf(
  params: ReturnType<typeof useParams<'Setting_Share'>>,
  isDark: boolean,
): [picture?: string, name?: string] {
  switch (params.shareType) {
    case 1: {
      const { dayImg, nightImg, deviceName } = params.deviceData ?? {};
      // Devices have a picture for each theme, while scenes and rooms have one for both.
      return [isDark ? nightImg : dayImg, deviceName];
    }
    case 2:
      return [params.sceneData?.icon, params.sceneData?.name];
    case 3:
      return [params.roomData?.roomImg, params.roomData?.name];
    case 4:
      return [undefined, params.houseData?.name];
    default:
      return [];
  }
}

interface CardProps {
  share: ShareRecord;
  onPress: () => void;
  onSwitch: () => void;
}

/**
 * The texts open the editor, and the switch at the side has its own tap. `useRowActions` is called
 * here because this component is rendered inside `SwipeRow`.
 */
function ShareCard({ share, onPress, onSwitch }: CardProps) {
  const { tones } = useTheme();
  const rowActions = useRowActions();
  const times = [
    ['创建时间: ', share.createTime],
    ['生效时间: ', share.startDate],
    ['结束时间: ', share.endDate],
  ] as const;
  // The time comes with the record from the cloud, so a wrong clock on the phone does not change
  // the state.
  const now = Number(share.serverTime);
  // With a start of 100 and an end of 200, a time of 50 gives '未开始' and 250 gives '已失效'; from 100
  // to 200, both included, there is no state and the switch is shown. An undefined date becomes
  // NaN, with which both comparisons are false, so it sets no limit.
  const state = now < Number(share.startDate) ? '未开始' : now > Number(share.endDate) ? '已失效' : undefined;
  return (
    <Card style={styles.share}>
      <Touchable onPress={onPress} {...rowActions} style={styles.texts}>
        <View style={styles.name}>
          <Text kind="row" bold numberOfLines={1} style={styles.shrink}>
            {share.name}
          </Text>
          <Icon name="settings" size={18} color={tones.quiet} />
        </View>
        {times.map(([label, time]) => (
          <Text key={label} kind="extra" color={tones.second}>
            {label}
            {time ? formatHouseTime(time) : '--'}
          </Text>
        ))}
      </Touchable>
      {state ? (
        <Text
          bold={state === '未开始'}
          color={state === '未开始' ? tones.link : tones.second}
          style={styles.state}
        >
          {state}
        </Text>
      ) : (
        <SwitchButton
          label={share.name}
          value={Number(share.status) === 1}
          onPress={onSwitch}
          style={styles.switch}
        />
      )}
    </Card>
  );
}

/**
 * `share` aligns its children at the bottom, which puts the state or the switch beside the last
 * line of times. Its own padding is 0, and the parts bring theirs, which makes the areas for
 * tapping larger.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  shrink: { flexShrink: 1 },
  card: { marginHorizontal: space.page, marginTop: space.group, padding: 0 },
  thing: { minHeight: 88, flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
  wechat: { height: 56, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  title: { marginTop: 20, marginHorizontal: 32 },
  share: { flexDirection: 'row', alignItems: 'flex-end', padding: 0 },
  texts: { flex: 1, paddingLeft: 16, paddingVertical: 14, gap: 2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 4 },
  state: { paddingRight: 16, paddingBottom: 16 },
  switch: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 16 },
});
