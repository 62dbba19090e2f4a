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
import type { SmartRecord } from '../../contract/smart/smart';
import { useTheme } from '../../store/hooks';
import { placeText, storeyText } from '../../utils/placeText';

/** Shows which automations go with a scene, and only then deletes it. */
export default function SceneDelete() {
  const { sceneId = '', data = [], callBack } = useParams<'SceneDelete'>();
  const { pop } = useNavigation();
  const remove = useSave('delScene', () => {
    callBack?.();
    pop();
  });
  return (
    <ConsequencesPage
      title="删除场景"
      warning={`警告：该场景关联有${data.length}个智能场景，删除场景后关联智能将一并删除。`}
      verb="删除"
      onConfirm={() => void remove({ id: sceneId })}
    >
      {data.map((smart) => (
        <DependentCard key={smart.intelligentId} smart={smart} />
      ))}
    </ConsequencesPage>
  );
}

function DependentCard({ smart }: { smart: SmartRecord }) {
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
        <ItemPicture uri={isDark ? smart.nightConditionIcon : smart.conditionIcon} size={35} />
        <Icon name="link" size={22} color={tones.second} />
        <ActionIcons icons={isDark ? smart.nightExecuteIcons : smart.executeIcons} />
      </View>
    </Card>
  );
}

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
