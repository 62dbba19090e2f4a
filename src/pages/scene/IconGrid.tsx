/*
 * Loads the scene pictures and shows them in a grid, with loading, failure and emptiness left to
 * AnswerArea. It keeps no choice of its own: a tap passes the whole template to onChoose, and the
 * caller decides what to do with it.
 */
import { StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Card } from '../../components/Card';
import { ItemPicture } from '../../components/art/ItemPicture';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { space } from '../../config/look';
import type { SceneIconTemplate } from '../../contract/smart/scene';

interface Props {
  /** Also shows the name that goes with each picture. */
  named?: boolean;
  /**
   * Gets the full record, so the caller has the picture id, both image addresses and the group
   * name without asking again.
   */
  onChoose: (icon: SceneIconTemplate) => void;
}

/** The pictures that a scene can have. */
export function IconGrid({ named, onChoose }: Props) {
  // Until there is a result the list is empty, so the code below can count and map it without a
  // check.
  const { status, reason, result: icons = [], reload } = useAnswer('getScenePicture', {});
  return (
    <Card style={styles.card}>
      <AnswerArea status={status} reason={reason} isEmpty={!icons.length} height={320} onRetry={reload}>
        <View style={styles.grid}>
          {icons.map((icon) => (
            <Touchable
              key={icon.idIconOn}
              label={icon.groupName}
              onPress={() => onChoose(icon)}
              style={styles.cell}
            >
              <ItemPicture uri={[icon.dayUrlIconOn, icon.nightUrlIconOn]} size={named ? 30 : 44} />
              {named && (
                <Text kind="extra" numberOfLines={1}>
                  {icon.groupName}
                </Text>
              )}
            </Touchable>
          ))}
        </View>
      </AnswerArea>
    </Card>
  );
}

/**
 * A cell takes a quarter of the width, which gives four in a row. At 80 high, four rows fill the
 * 320 that the answer area is given.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: 8, paddingVertical: 8, marginHorizontal: space.page, marginTop: space.group },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '25%', height: 80, alignItems: 'center', justifyContent: 'center', gap: 6 },
});
