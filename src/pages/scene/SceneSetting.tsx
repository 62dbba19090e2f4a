/*
 * Shows one scene with its settings and lets the user change, share, copy or delete it. The
 * route's parameters fill the page first, and the fields of the `sceneInfoV2` answer are laid over
 * them. Most edits made here go to the cloud first and, on success, through `changed`, which
 * patches the loaded answer and announces the change to other screens. Edits made on deeper
 * screens come back as a reload instead. Junior users can't change the icon or name, and don't get
 * the rows and buttons for switches, automations, aliases, copying and deleting.
 */
import { StyleSheet } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Card } from '../../components/Card';
import { ItemPicture } from '../../components/art/ItemPicture';
import { removeScene } from '../../components/cards/removeScene';
import { Page } from '../../components/page/Page';
import { CardButton, Row, Rows, SwitchRow } from '../../components/form/Rows';
import { useSiriOutcome } from '../../components/ask/siri';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useWayBack } from '../../navigation/useWayBack';
import { useWithoutVoiceButton } from '../../components/voice/voiceButton';
import { NotificationKeys } from '../../config/constants';
import { space } from '../../config/look';
import { isIOS } from '../../native/platform';
import { addSceneToSiriShortCut } from '../../native/siriShortcuts';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { SceneChange, SceneDetail, SceneIconTemplate } from '../../contract/smart/scene';
import { useIsJuniorUser, useTheme } from '../../store/hooks';
import { eventBus, useEvent } from '../../utils/eventBus';
import { Alert, Toast } from '../../utils/overlays';

const announce = () => eventBus.emit(NotificationKeys.kSceneInfoNotification);
/**
 * A count that isn't there yet reads as "0个", and 3 reads as "3个".
 */
const countText = (count: Id = 0) => `${count}个`;

/** Everything about one scene. */
export default function SceneSetting() {
  useWithoutVoiceButton();
  const { title, sceneId = '', ...given } = useParams<'SceneSetting'>();
  const navigation = useNavigation();
  const { push, replace, pop, closeAbove } = navigation;
  const { isDark, tones } = useTheme();
  const isJuniorUser = useIsJuniorUser();
  const { status, reason, result, change, reload } = useAnswer('sceneInfoV2', { id: sceneId });
  // The row for switch bindings opens its screen without a callback, unlike the other rows with a
  // count. This event is what refreshes that count after a binding succeeds.
  useEvent(NotificationKeys.kSwitchSuccessBidingNotification, reload);
  useSiriOutcome();

  // The answer is spread last, so its fields win over the parameters. While there is no answer,
  // spreading it adds nothing and the parameters stand alone.
  const scene: Partial<SceneDetail> = { ...given, ...result };
  const { name = '', roomId, floorValue: floor, floorText, roomName, isCollect = false } = scene;
  const picture = isDark ? scene.nightIconOn : scene.dayIconOn;

  // Asks before leaving a scene without devices, and stays on the page if the user declines.
  const leave = async () => {
    if (await Alert.confirm('您并未设定场景设备，确定要退出吗？')) pop();
  };
  // The question applies only when the count is known to be zero. A missing count becomes NaN, and
  // NaN <= 0 is false, so a scene that hasn't loaded can be left freely. The same handler goes to
  // `useWayBack` and to the page's back button, to keep both ways out alike.
  const back = Number(scene.deviceCount) <= 0 ? () => void leave() : undefined;
  useWayBack(back);

  // Patches the loaded answer without asking the cloud again. With no answer there is nothing to
  // patch, so it is left as it is, but the event still goes out.
  const changed = (fields: Partial<SceneDetail>) => {
    change((now) => now && { ...now, ...fields });
    announce();
  };
  // Takes the change twice, because the cloud and the page name things differently: an icon is
  // sent as `imgId` but shown through `dayIconOn` and `nightIconOn`. The room id goes along with
  // every save, with an empty or zero one turned into undefined. The page changes only after the
  // cloud agrees, and the result tells the caller whether to report success.
  const save = async (fields: SceneChange, shown: Partial<SceneDetail>) => {
    const body = { id: sceneId, roomId: roomId || undefined, ...fields };
    const answer = await callCloud('addScene', body, { spinner: true });
    if (answer.ok) changed(shown);
    return answer.ok;
  };
  // Both the day and the night picture are patched in, so the icon is also right after the theme
  // changes.
  const changeIcon = async ({ groupName, idIconOn, dayUrlIconOn, nightUrlIconOn }: SceneIconTemplate) => {
    const shown = { dayIconOn: dayUrlIconOn, nightIconOn: nightUrlIconOn };
    if (await save({ groupName, imgId: idIconOn }, shown)) Toast.show('图标更新成功');
  };
  // A name of spaces alone is refused, but the trimming is only for this test and the name is sent
  // as typed. The screen above is closed only after the save, so a failure doesn't close it from
  // here.
  const rename = async (to: string) => {
    if (!to.trim()) return Toast.show('名称不能为空');
    if (!(await save({ name: to }, { name: to }))) return;
    closeAbove();
    Toast.show('名称修改成功');
  };
  // Turns the pin over: 1 becomes 0, while 0 or a missing value becomes 1. It has its own cloud
  // call and so doesn't go through `save`, but it ends in `changed` in the same way.
  const pin = async () => {
    const istop = Number(scene.istop) ? 0 : 1;
    const answer = await callCloud('setTopScene', { id: sceneId, istop, type: 1 }, { spinner: true });
    if (answer.ok) changed({ istop });
  };
  // `isCollect` keeps the value from when the page was drawn, even after `changed` has run. That
  // is why a true value here leads to the message that the scene is no longer a favourite.
  const collect = async () => {
    if (!(await callCloud('collect', { ids: sceneId, type: 2, isAdd: !isCollect })).ok) return;
    changed({ isCollect: !isCollect });
    Toast.show(isCollect ? '取消收藏' : '收藏成功');
  };
  const share = () =>
    push('Setting_Share', {
      title: '场景分享',
      id: sceneId,
      shareType: 2,
      sceneData: { sceneId, icon: picture, name },
      shareData: scene.shareInfo,
    });
  // The copy takes this page's place in the history, so going back from it doesn't lead to the
  // original scene. If the answer carries no result, the page stays where it is, while the message
  // and the event still follow.
  const copy = async () => {
    if (!(await Alert.confirm('确定要复制该场景?', '复制'))) return;
    const answer = await callCloud('copyScene', { sceneId }, { spinner: true });
    if (!answer.ok) return;
    if (answer.result) replace('SceneSetting', { title: '场景设置', sceneId: answer.result.sceneId });
    Toast.show('场景复制成功');
    announce();
  };
  // This asks only for consent. The deletion itself is left to `removeScene`, which also gets
  // `pop` for closing the page.
  const remove = async () => {
    if (await Alert.confirm('确定删除该场景?', '删除')) await removeScene(navigation, sceneId, pop);
  };

  return (
    <Page
      backTitle={title}
      onBack={back}
      scroll={status === 'ready'}
      buttonArrays={[
        { icon: 'share', label: '分享', onPress: share },
        {
          icon: 'star',
          filled: isCollect,
          label: isCollect ? '取消收藏' : '收藏',
          tintColor: isCollect ? tones.link : undefined,
          onPress: () => void collect(),
        },
      ]}
    >
      <AnswerArea status={status} reason={reason} isEmpty={!result} onRetry={reload}>
        <Touchable
          label="场景图标"
          disabled={isJuniorUser}
          onPress={() => push('SelectThumb', { thumbClass: 2, callBack: (icon) => void changeIcon(icon) })}
          style={styles.picture}
        >
          <Card style={styles.card}>
            <ItemPicture uri={picture} size={56} />
          </Card>
        </Touchable>
        <Rows>
          <Row
            label="场景名称"
            value={name}
            onPress={
              isJuniorUser
                ? undefined
                : () => push('ReName', { title: '修改名称', name, callBack: (to) => void rename(to) })
            }
          />
          <Row
            label="设备组合"
            value={countText(scene.deviceCount)}
            onPress={() =>
              push('DeviceCombination', {
                sceneId,
                roomId,
                floor,
                floorText,
                roomName,
                isJuniorUser,
                callBack: reload,
              })
            }
          />
          <Row
            label="定时"
            value={countText(scene.timerCount)}
            onPress={() => push('Setting_TimingList', { sceneId, isJuniorUser, callBack: reload })}
          />
          {!isJuniorUser && (
            <>
              <Row
                label="开关绑定"
                value={countText(scene.switchbinding)}
                onPress={() => push('SwitchList', { sceneId })}
              />
              <Row
                label="停启用智能"
                value={countText(scene.intelligentCount)}
                onPress={() =>
                  push('SenceSmartList', {
                    title: '停启用智能',
                    sceneId,
                    // Besides refreshing the count here, a change to the linked automations is
                    // announced to other screens. The rows that pass plain `reload` refresh this
                    // page alone.
                    callBack() {
                      reload();
                      announce();
                    },
                  })
                }
              />
              <Row
                label="场景别名"
                value={countText(scene.labelCount)}
                onPress={() =>
                  push('SettingOtherName', { title: '场景别名', id: sceneId, type: 2, callBack: reload })
                }
              />
            </>
          )}
          <SwitchRow
            label="防误触"
            value={Number(scene.mistakeLock)}
            explain={() =>
              void Alert.tell(
                '防误触开关作用于手动执行该场景时，是否需要出现弹框来确认执行。',
                '知道了',
                '说明',
              )
            }
            onPress={() => {
              // A missing or zero lock counts as off, so the first press sends true. The patched
              // answer then holds a boolean, which the row turns back into 1 or 0 with `Number`.
              const mistakeLock = !Number(scene.mistakeLock);
              void save({ mistakeLock }, { mistakeLock });
            }}
          />
          <SwitchRow label="场景置顶" value={Number(scene.istop)} onPress={() => void pin()} />
          <Row label="日志" onPress={() => push('Setting_Log', { businessId: sceneId, type: 2, name })} />
          {isIOS && Number(scene.deviceCount) > 0 && (
            <Row label="添加Siri快捷" onPress={() => addSceneToSiriShortCut(sceneId, name)} />
          )}
        </Rows>
        {!isJuniorUser && (
          <>
            <CardButton label="复制场景" onPress={() => void copy()} />
            <CardButton label="删除" danger onPress={() => void remove()} />
          </>
        )}
      </AnswerArea>
    </Page>
  );
}

/**
 * Without padding, the 56 wide picture has 14 on each side within the 84 wide card.
 */
const styles = StyleSheet.create({
  picture: { alignSelf: 'center', marginTop: space.group },
  card: { width: 84, height: 84, padding: 0, alignItems: 'center', justifyContent: 'center' },
});
