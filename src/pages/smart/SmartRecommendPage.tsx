/*
 * Asks for the groups of recommended automations and draws each as a heading with wrapping tiles.
 * A failure replaces the whole page by an error that can be pressed to ask again; otherwise one
 * scroll view holds the placeholders, the empty notice or the groups. The same `reload` serves the
 * error and the event for a changed list.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { ListError, ListNoContent } from '../../components/loading/listStates';
import { Text } from '../../components/Text';
import { useAnswer } from '../../components/loading/useAnswer';
import { NotificationKeys } from '../../config/constants';
import { space } from '../../config/look';
import { useLowerEdge } from '../../native/screen/lowerEdge';
import { useTheme } from '../../store/hooks';
import { useEvent } from '../../utils/eventBus';
import { cardSize, RecommendationCard } from './RecommendationCard';

/** The recommended automations, in groups. */
export function SmartRecommendPage() {
  const { colors } = useTheme();
  const edge = useLowerEdge();
  const { status, reason, result: groups = [], reload } = useAnswer('rmdSmartList', {});
  // Must stay above the early return for a failure, as hooks have to run in the same order on
  // every render; the page then also listens while it shows the error.
  useEvent(NotificationKeys.kSmartListChangeNotification, reload);
  if (status === 'failed') return <ListError text={reason} onPress={reload} />;
  const bone = { backgroundColor: colors.sktBg };
  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: edge + 20 }]}>
      {status === 'loading' && (
        <View aria-busy accessibilityLabel="正在加载" style={styles.cards}>
          <View style={[styles.bone, bone]} />
          {Array.from({ length: 8 }, (_, index) => (
            <View key={index} style={[cardSize.tile, bone]} />
          ))}
        </View>
      )}
      {status === 'ready' && !groups.length && <ListNoContent picture="noSmart" text="暂无推荐" />}
      {groups.map(({ name, list = [] }, index) => (
        <View key={index}>
          <Text kind="row" bold style={styles.heading}>
            {name}
          </Text>
          <View style={styles.cards}>
            {list.map((recommendation) => (
              <RecommendationCard key={recommendation.id} recommendation={recommendation} />
            ))}
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * `flexGrow` lets short content fill the height. The bone's right margin keeps its row nearly to
 * itself: in a row 340 wide, 84 plus 204 plus a gap of 8 leaves 44, so a wider tile wraps to the
 * next line.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: space.page },
  heading: { marginTop: 16, marginBottom: 10 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  bone: { width: 84, height: 16, borderRadius: 4, marginTop: 18, marginBottom: 4, marginRight: '60%' },
});
