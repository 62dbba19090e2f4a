/*
 * Draws the keys of a self-made remote as tiles, three to a row, and reports taps to its caller.
 * It holds no state: the optional handlers decide what can be done, so passing `onDelete` puts a
 * badge on each key and passing `onAdd` puts a tile for a new key at the end. Whether a key has
 * learned anything is read from its `study`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { DeleteBadge } from '../../../components/keypad/DeleteBadge';
import { ListNoContent } from '../../../components/loading/listStates';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { radius, space } from '../../../config/look';
import type { RIStudyButtonRecord } from '../../../contract/protocoler/selfLearning';
import { BottomSafeMargin, deviceWidth } from '../../../native/screen/screen';
import { useTheme } from '../../../store/hooks';
import { isSet } from '../../../utils/json';

interface Props {
  keys: RIStudyButtonRecord[];
  onPress: (key: RIStudyButtonRecord) => void;
  /**
   * Changes only the colour of keys that have learned nothing; what a tap does is up to `onPress`.
   */
  isLearning: boolean;
  onDelete?: (key: RIStudyButtonRecord) => void;
  onAdd?: () => void;
}

/** Keys that people made up. Green ones have learned what they send. */
export function KeyGrid({ keys, onPress, isLearning, onDelete, onAdd }: Props) {
  const { colors, tones, isDark } = useTheme();
  // In light mode, unlearned keys are grey until learning starts, then take the theme's
  // background. In dark mode they have that background throughout.
  const blank = isDark || isLearning ? colors.themeBg : '#E6E8ED';
  // With `onAdd` an empty list still shows the grid, or there would be no way to add the first
  // key.
  if (!keys.length && !onAdd) return <ListNoContent picture="noDevice" text="暂无按键，请在编辑中添加" />;
  return (
    <ScrollView contentContainerStyle={styles.grid}>
      {keys.map((key) => {
        const isLearned = isSet(key.study);
        // A key without a name still gets a tile, with empty text.
        const { name = '' } = key;
        return (
          <View key={key.id}>
            <Touchable
              onPress={() => onPress(key)}
              style={[styles.key, { backgroundColor: isLearned ? '#16806A' : blank }, tones.hairline]}
            >
              <Text kind="row" bold center numberOfLines={2} color={isLearned ? colors.white : undefined}>
                {name}
              </Text>
            </Touchable>
            {onDelete && (
              <Touchable label={`删除${name}`} onPress={() => onDelete(key)} style={styles.corner}>
                <View>
                  <DeleteBadge />
                </View>
              </Touchable>
            )}
          </View>
        );
      })}
      {onAdd && (
        <Touchable onPress={onAdd} style={[styles.key, styles.add, { borderColor: tones.quiet }]}>
          <Icon name="add" size={22} color={tones.second} />
          <Text color={tones.second}>添加</Text>
        </Touchable>
      )}
    </ScrollView>
  );
}

/**
 * Three keys and the two gaps between them fill the width inside the page margins. Rounding down
 * matters, as a fraction too much would wrap the third key: with a width of 375, margins of 16 and
 * gaps of 12, 319 / 3 gives 106.
 */
const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space.tile,
    padding: space.page,
    paddingBottom: BottomSafeMargin + 20,
  },
  key: {
    width: Math.floor((deviceWidth - 2 * space.page - 2 * space.tile) / 3),
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.card,
    paddingHorizontal: 8,
  },
  add: { borderWidth: 1, borderStyle: 'dashed' },
  /** A finger needs more room than the badge. */
  corner: { position: 'absolute', top: -8, right: -8, width: 40, height: 40, padding: 8 },
});
