/*
 * Joins the groups answered by `rmdSmartList` into one column of wide cards, and leaves the
 * waiting, failed and empty states to the answer area around them.
 */
import { StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Page } from '../../components/page/Page';
import { useAnswer } from '../../components/loading/useAnswer';
import { RecommendationCard } from './RecommendationCard';

/** All recommended automations, one below the other. */
export default function SmartRecommend() {
  const { status, reason, result = [], reload } = useAnswer('rmdSmartList', {});
  // A group without a list adds nothing: groups with 2, no and 3 entries give 5 cards.
  const all = result.flatMap(({ list = [] }) => list);
  // The page scrolls only once there are cards to show.
  return (
    <Page backTitle="智能推荐" scroll={status === 'ready' && all.length > 0}>
      <AnswerArea status={status} reason={reason} isEmpty={!all.length} onRetry={reload}>
        <View style={styles.cards}>
          {all.map((recommendation) => (
            <RecommendationCard key={recommendation.id} recommendation={recommendation} wide />
          ))}
        </View>
      </AnswerArea>
    </Page>
  );
}

const styles = StyleSheet.create({ cards: { alignItems: 'center', gap: 12, paddingTop: 12 } });
