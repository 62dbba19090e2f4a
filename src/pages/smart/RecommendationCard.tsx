/*
 * Shows a recommendation as a picture with its name on a shaded strip, either as a tile or as a
 * wide card. A tap passes its id to `AddSmart` with `isRmdSmart` set, which keeps that screen from
 * treating it as an existing automation, so saving makes a new one.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet } from 'react-native';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation } from '../../navigation/useNavigation';
import { radius } from '../../config/look';
import { deviceWidth } from '../../native/screen/screen';
import type { SmartRecommendation } from '../../contract/smart/smart';
import { useTheme } from '../../store/hooks';

/**
 * Worked out once, when the module loads. A screen 390 wide gives tiles of (390 - 40) / 2 = 175
 * and a wide card of 358, about 163 and 161 high.
 */
const [width, wideWidth] = [(deviceWidth - 40) / 2, deviceWidth - 32];

/** Two tiles lie side by side; a wide card fills the row. */
export const cardSize = {
  tile: { width, height: width * 0.93, borderRadius: radius.card },
  wide: { width: wideWidth, height: wideWidth * 0.45, borderRadius: radius.card },
};

interface Props {
  recommendation: SmartRecommendation;
  wide?: boolean;
}

/** A recommended automation; a tap opens it, to be saved as one of the house. */
export function RecommendationCard({ recommendation, wide }: Props) {
  const { colors } = useTheme();
  const { push } = useNavigation();
  const { id, name, img, titleDesc } = recommendation;
  // Becomes the title of the screen that opens, not of the card.
  const title = wide ? '推荐智能' : '设置智能';
  // Black from fully clear to 60% opaque (hex 99 is 153 of 255). The dark end must lie behind the
  // text, so the wide card, with its text at the top, turns the order round.
  const shade = ['#00000000', '#00000099'] as const;
  return (
    <Touchable
      label={name}
      onPress={() => push('AddSmart', { title, id, isRmdSmart: true, name })}
      style={[styles.card, wide ? cardSize.wide : cardSize.tile, { backgroundColor: colors.sktBg }]}
    >
      <Image source={{ uri: img }} style={StyleSheet.absoluteFill} />
      <LinearGradient
        colors={wide ? [shade[1], shade[0]] : shade}
        style={[styles.texts, wide ? styles.above : styles.below]}
      >
        <Text kind="row" bold numberOfLines={1} color={colors.white}>
          {name}
        </Text>
        {!wide && titleDesc ? (
          <Text kind="caption" numberOfLines={2} color={colors.white}>
            {titleDesc}
          </Text>
        ) : null}
      </LinearGradient>
    </Touchable>
  );
}

/**
 * The padding of 40 on the inner side gives the shade room to fade out beyond the text.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  texts: { position: 'absolute', left: 0, right: 0, padding: 12 },
  below: { bottom: 0, paddingTop: 40 },
  above: { top: 0, paddingBottom: 40 },
});
