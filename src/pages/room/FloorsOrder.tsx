/*
 * Lays the floors out as tiles in a grid of four columns and lets a finger drag one to another
 * cell. A tile's place follows from its index alone, so changing the order of `floors` is what
 * moves the tiles. During a drag `held` carries the position under the finger and the array stays
 * as it is. On release the nearest cell becomes the new index.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { useParams } from '../../navigation/useNavigation';
import { radius, space } from '../../config/look';
import { deviceWidth } from '../../native/screen/screen';
import type { FloorRecord } from '../../contract/places';
import { useTheme } from '../../store/hooks';

const columns = 4;
/**
 * From one tile's left edge to the next, gap included. One `space.tile` is added because no gap
 * follows the last column: four tiles of `step.x - space.tile` and three gaps fill exactly the
 * width between the page margins.
 */
const step = { x: (deviceWidth - 2 * space.page + space.tile) / columns, y: 60 };

/**
 * Index 6 is column 2 of row 1, so `left` is `2 * step.x` and `top` is 60.
 */
const placeOf = (index: number) => ({
  left: (index % columns) * step.x,
  top: Math.floor(index / columns) * step.y,
});

/** Floors that can be dragged into another order, which is not saved. */
export default function FloorsOrder() {
  const { colors, tones } = useTheme();
  const params = useParams<'FloorsOrder'>();
  const [floors, setFloors] = useState<FloorRecord[]>(params.floors ?? []);
  /** The tile under the finger. */
  const [held, setHeld] = useState<{ floor: number; left: number; top: number }>();

  // The translations count from the start of the gesture, so they are added to the tile's own
  // cell. `onFinalize` also runs when the gesture is cancelled, which puts the tile back into the
  // grid.
  const drag = (record: FloorRecord, index: number) => {
    const start = placeOf(index);
    return Gesture.Pan()
      .runOnJS(true)
      .onUpdate(({ translationX, translationY }) =>
        setHeld({ floor: record.floor, left: start.left + translationX, top: start.top + translationY }),
      )
      .onEnd(({ translationX, translationY }) => {
        const column = Math.round((start.left + translationX) / step.x);
        const row = Math.round((start.top + translationY) / step.y);
        // A drop outside the sides or above the grid counts for the nearest column or the first
        // row. The row has no upper limit, as `slice` copes with an index past the end: with 6
        // floors, `to` = 7 simply puts the record last.
        const to = Math.max(row, 0) * columns + Math.min(Math.max(column, 0), columns - 1);
        // The record is taken out first, so `to` is its index in the finished order: A of A, B, C,
        // D dropped on cell 2 gives B, C, A, D.
        const others = floors.filter((each) => each !== record);
        setFloors([...others.slice(0, to), record, ...others.slice(to)]);
      })
      .onFinalize(() => setHeld(undefined));
  };
  return (
    <Page backTitle="楼层排序" buttonArrays={[{ text: '保存', onPress: () => {} }]}>
      <View style={styles.grid}>
        {floors.map((record, index) => {
          const isHeld = held?.floor === record.floor;
          return (
            <GestureDetector key={record.floor} gesture={drag(record, index)} touchAction="none">
              <View
                style={[
                  styles.tile,
                  { backgroundColor: colors.themeBg },
                  isHeld ? [held, styles.held, tones.floating] : [placeOf(index), tones.card],
                ]}
              >
                <Text numberOfLines={1}>{record.floorText}</Text>
              </View>
            </GestureDetector>
          );
        })}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  grid: { margin: space.page },
  tile: {
    position: 'absolute',
    width: step.x - space.tile,
    height: step.y - space.tile,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.card,
  },
  held: { zIndex: 1 },
});
