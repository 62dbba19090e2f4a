/*
 * Loads the recommended scenes and lays them out as square tiles, two to a row, that scroll under
 * a page title. AnswerArea stands between the answer and the tiles and gets the status, the
 * emptiness and the retry. A tap passes the scene's id and name on to SceneRecommendDetail, which
 * loads the rest itself.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, ScrollView, StyleSheet } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation } from '../../navigation/useNavigation';
import { radius, space } from '../../config/look';
import { BottomSafeMargin, deviceWidth } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';

/**
 * Three page spaces are taken off: the left padding, the right padding and the gap between two
 * tiles. With a width of 390 and a space of 16, a tile is (390 - 48) / 2 = 171 wide. Changing the
 * gap or padding in `tiles` without this sum could push the second tile onto a new row.
 */
const size = (deviceWidth - 3 * space.page) / 2;

/** Recommended scenes, which only need devices. */
export default function SceneRecommend() {
  const { colors } = useTheme();
  const { push } = useNavigation();
  // The empty default lets the length test and the map run before there is an answer.
  const { status, reason, result = [], reload } = useAnswer('rmdSceneList', {});
  return (
    <Page backTitle="场景推荐">
      <AnswerArea status={status} reason={reason} isEmpty={!result.length} onRetry={reload}>
        <ScrollView contentContainerStyle={styles.tiles}>
          {result.map(({ id, name, img, icon }) => (
            <Touchable
              key={id}
              label={name}
              onPress={() => push('SceneRecommendDetail', { id, title: name })}
              style={[styles.tile, { backgroundColor: colors.sktBg }]}
            >
              <Image source={{ uri: img }} style={StyleSheet.absoluteFill} />
              <LinearGradient colors={['#00000000', '#00000066']} style={styles.foot}>
                <Text kind="row" bold numberOfLines={1} color={colors.white} style={styles.name}>
                  {name}
                </Text>
                {icon && <Image source={{ uri: icon }} style={styles.icon} />}
              </LinearGradient>
            </Touchable>
          ))}
        </ScrollView>
      </AnswerArea>
    </Page>
  );
}

/**
 * `overflow` cuts the absolutely placed picture to the rounded corners, and `flex-end` puts the
 * foot at the bottom edge. The foot's larger top padding gives the gradient room to darken before
 * the name starts.
 */
const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space.page,
    padding: space.page,
    paddingBottom: BottomSafeMargin + space.page,
  },
  tile: {
    width: size,
    height: size,
    borderRadius: radius.card,
    overflow: 'hidden',
    justifyContent: 'flex-end',
  },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12, paddingTop: 36 },
  name: { flex: 1 },
  icon: { width: 18, height: 18 },
});
