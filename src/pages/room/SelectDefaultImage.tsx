import { StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../components/AnswerArea';
import { Card } from '../../components/Card';
import { ItemPicture } from '../../components/cards/ItemCard';
import { Page } from '../../components/Page';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/useAnswer';
import { useNavigation, useParams } from '../../components/useNavigation';
import { space } from '../../config/look';
import { useTheme } from '../../store/hooks';

/** The pictures that a room can have. */
export default function SelectDefaultImage() {
  const { callBack } = useParams<'SelectDefaultImage'>();
  const { pop } = useNavigation();
  const { isDark } = useTheme();
  const { status, result: pictures = [], reload } = useAnswer('getRoomPicture', {});

  return (
    <Page scroll={status === 'ready'} backTitle="选择默认图片">
      <AnswerArea status={status} isEmpty={!pictures.length} onRetry={reload}>
        <View style={styles.grid}>
          {pictures.map((picture) => (
            <View key={picture.id} style={styles.cell}>
              <Touchable
                onPress={() => {
                  callBack?.(picture);
                  pop();
                }}
              >
                <Card style={styles.card}>
                  <ItemPicture uri={isDark ? picture.nightImg : picture.dayImg} size={68} />
                  <Text numberOfLines={1}>{picture.name}</Text>
                </Card>
              </Touchable>
            </View>
          ))}
        </View>
      </AnswerArea>
    </Page>
  );
}

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: space.page - space.tile / 2,
    paddingTop: space.group - space.tile / 2,
  },
  cell: { width: '33.333%', padding: space.tile / 2 },
  card: { alignItems: 'center', gap: 12, paddingHorizontal: 8 },
});
