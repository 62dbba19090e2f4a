/*
 * Loads a list of pictures with the given request and shows them as a grid of cards, three to a
 * row. The state of the request goes to `AnswerArea`, whose retry calls `reload`. A tap hands the
 * whole record to `onChoose` and then leaves the page.
 */
import { StyleSheet, View } from 'react-native';
import { space } from '../../config/look';
import type { PictureRecord } from '../../contract/call';
import { AnswerArea } from '../loading/AnswerArea';
import { Card } from '../Card';
import { ItemPicture } from '../art/ItemPicture';
import type { HeaderProps } from '../page/header';
import { Page } from '../page/Page';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { useAnswer } from '../loading/useAnswer';
import { useNavigation } from '../../navigation/useNavigation';

interface Props extends HeaderProps {
  request: 'getRoomPicture' | 'getControllerPicture';
  onChoose?: (picture: PictureRecord) => void;
}

/** Pictures of the cloud to choose from. A tap on one also closes the page. */
export function PictureChoice({ request, onChoose, ...header }: Props) {
  const { pop } = useNavigation();
  // Until there is a result, `pictures` is an empty list, so the count and the grid below work in
  // every state.
  const { status, reason, result: pictures = [], reload } = useAnswer(request, {});
  return (
    <Page scroll={status === 'ready'} {...header}>
      <AnswerArea status={status} reason={reason} isEmpty={!pictures.length} onRetry={reload}>
        <View style={styles.grid}>
          {pictures.map((picture) => (
            <View key={picture.id} style={styles.cell}>
              <Touchable
                onPress={() => {
                  // The choice is reported before the page closes, and `pop` doesn't wait for work
                  // that `onChoose` starts.
                  onChoose?.(picture);
                  pop();
                }}
                style={styles.fill}
              >
                <Card style={styles.card}>
                  <ItemPicture uri={[picture.dayImg, picture.nightImg]} size={68} />
                  <Text center numberOfLines={2}>
                    {picture.name}
                  </Text>
                </Card>
              </Touchable>
            </View>
          ))}
        </View>
      </AnswerArea>
    </Page>
  );
}

/**
 * Each cell brings half a tile gap on every side, so the grid's own padding is smaller by that
 * half. With a page margin of 16 and a gap of 10, for example, 11 + 5 puts the outer cards at 16,
 * while neighbours stay 10 apart.
 */
const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: space.page - space.tile / 2,
    paddingTop: space.group - space.tile / 2,
  },
  cell: { width: '33.333%', padding: space.tile / 2 },
  // Cells beside one with a long name get the same height.
  fill: { flexGrow: 1 },
  card: { flexGrow: 1, alignItems: 'center', gap: 12, paddingHorizontal: 8 },
});
