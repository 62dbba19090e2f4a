/*
 * Shows the automations that depend on a scene and deletes the scene once the user agrees. The
 * records passed in by the previous screen go to ConsequencesPage as `known`, next to a
 * `delSceneCheck` call that asks the cloud about the same scene. Agreeing sends `delScene`, and
 * both that save and the page's own `onDone` end in the same `done`. Each record is drawn as a
 * card that leads from its condition to its actions.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { ItemPicture } from '../../components/art/ItemPicture';
import { ActionIcons, iconGap } from '../../components/cards/SmartCard';
import { ConsequencesPage } from '../../components/page/ConsequencesPage';
import { Text } from '../../components/Text';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import { space } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import type { SmartRecord } from '../../contract/smart/smart';
import { useTheme } from '../../store/hooks';
import { placeText, storeyText } from '../../utils/placeText';

/** Shows the automations that are deleted together with a scene, before it is deleted. */
export default function SceneDelete() {
  const { sceneId: id = '', data = [], callBack } = useParams<'SceneDelete'>();
  const { pop } = useNavigation();
  // The previous screen is told first and this page closes after it. The callback is optional, so
  // the page also works for a caller that needs no news.
  const done = () => {
    callBack?.();
    pop();
  };
  const send = useSave('delScene', done);
  return (
    <ConsequencesPage
      title="删除场景"
      warning={(count) => `警告：该场景关联有${count}个智能场景，删除场景后关联智能将一并删除。`}
      verb="删除"
      known={data}
      row={(smart) => <DependentCard key={smart.intelligentId} smart={smart} />}
      partsOf={({ intelligentId }) => [String(intelligentId)]}
      ask={() => callCloud('delSceneCheck', { id }, { spinner: true, expected: 1000 })}
      confirm={() => send({ id })}
      onDone={done}
    />
  );
}

function DependentCard({ smart }: { smart: SmartRecord }) {
  // `isDark` picks only the action icons here, because ItemPicture is given the day and night
  // pictures as a pair. The place line needs both a floor and a room, so a record with just one of
  // them shows neither.
  const { tones, isDark } = useTheme();
  const { intelligentName, floor, roomName } = smart;
  return (
    <Card style={styles.card}>
      <Text kind="row" bold numberOfLines={2}>
        {intelligentName}
      </Text>
      {floor && roomName ? (
        <Text kind="caption" color={tones.second}>
          {placeText(storeyText(floor, '楼'), roomName)}
        </Text>
      ) : null}
      <View style={[styles.actions, { borderColor: tones.line }]}>
        <ItemPicture uri={[smart.conditionIcon, smart.nightConditionIcon]} size={35} />
        <Icon name="link" size={22} color={tones.second} />
        <ActionIcons icons={isDark ? smart.nightExecuteIcons : smart.executeIcons} />
      </View>
    </Card>
  );
}

/**
 * `iconGap` comes from SmartCard, which ties the spacing of this icon row to that value.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: space.page, marginTop: space.group },
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: iconGap,
    borderTopWidth: 1,
    paddingTop: 12,
    marginTop: 12,
  },
});
