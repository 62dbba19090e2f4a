import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { radius, space } from '../../config/look';
import { useTheme } from '../../store/hooks';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { useRowActions } from './SwipeRow';

/** The left edge of the texts in a device's row. */
export const ROW_TEXT = 68;

interface Props {
  columns: 1 | 2;
  height: number;
  picture: ReactNode;
  /** The distance of a tile's picture from the top. */
  pictureTop?: number;
  name: string;
  /** How many lines a tile's name may take. */
  nameLines?: number;
  place?: string;
  /** Bold, after the place. */
  value?: string;
  offline?: boolean;
  onPress?: () => void;
  /** Shown in the upper corners of a tile. */
  left?: ReactNode;
  right?: ReactNode;
  /** Shown at the end of a row, or in the lower part of a tile. */
  control?: ReactNode;
  /** Shown below a row, such as a slider. */
  strip?: ReactNode;
}

/** A device or scene as a row or tile. Controls lie beside the touchable, so that screen readers reach each of them. */
export function ItemCard({
  columns,
  height,
  picture,
  pictureTop,
  name,
  nameLines = 1,
  place,
  value,
  offline,
  onPress,
  left,
  right,
  control,
  strip,
}: Props) {
  const { colors, tones } = useTheme();
  const rowActions = useRowActions();
  const tile = columns === 2;
  const second = offline ? tones.offline : tones.second;
  const surface = [
    styles.card,
    offline ? { backgroundColor: colors.offlineBg } : [{ backgroundColor: colors.themeBg }, tones.card],
  ];
  const texts = (
    <>
      <Text kind={tile ? 'body' : 'row'} bold center={tile} numberOfLines={tile ? nameLines : 2}>
        {name}
      </Text>
      {place || value ? (
        <View style={[styles.second, tile && styles.tileSecond]}>
          {place ? (
            <Text
              kind="caption"
              center={tile}
              numberOfLines={tile && !value ? 2 : 1}
              color={second}
              style={styles.place}
            >
              {place}
            </Text>
          ) : null}
          {value ? (
            <Text kind="caption" bold>
              {value}
            </Text>
          ) : null}
        </View>
      ) : null}
    </>
  );

  if (tile) {
    return (
      <View style={[surface, { height }]}>
        <Touchable onPress={onPress} style={[styles.tile, { paddingTop: pictureTop }]}>
          {picture}
          <View style={styles.tileTexts}>{texts}</View>
        </Touchable>
        {control && (
          <View pointerEvents="box-none" style={styles.tileControl}>
            {control}
          </View>
        )}
        {left && <View style={[styles.corner, styles.left]}>{left}</View>}
        {right && <View style={[styles.corner, styles.right]}>{right}</View>}
      </View>
    );
  }
  return (
    <View style={surface}>
      <View style={[styles.row, { minHeight: height }]}>
        <Touchable onPress={onPress} {...rowActions} style={styles.rowBody}>
          {picture}
          <View style={styles.rowTexts}>{texts}</View>
        </Touchable>
        {control}
        {right && <View style={styles.rowRight}>{right}</View>}
      </View>
      {strip && <View style={styles.strip}>{strip}</View>}
    </View>
  );
}

interface SkeletonProps {
  columns: 1 | 2;
  height: number;
  picture: number;
  pictureTop?: number;
}

/** A gray outline of the card while the list loads. */
export function ItemSkeleton({ columns, height, picture, pictureTop }: SkeletonProps) {
  const { colors } = useTheme();
  const bone = { backgroundColor: colors.sktBg };
  const disc = { width: picture, height: picture, borderRadius: picture / 2 };
  if (columns === 2) {
    return (
      <View
        style={[
          styles.card,
          styles.tile,
          { position: 'relative', height, paddingTop: pictureTop, backgroundColor: colors.themeBg },
        ]}
      >
        <View style={[disc, bone]} />
        <View style={[styles.bone, bone, { width: 76, marginTop: 10 }]} />
        <View style={[styles.bone, styles.thin, bone, { width: 52, marginTop: 8 }]} />
      </View>
    );
  }
  return (
    <View style={[styles.card, styles.row, { height, backgroundColor: colors.themeBg }]}>
      <View style={styles.rowBody}>
        <View style={[disc, bone]} />
        <View style={styles.rowTexts}>
          <View style={[styles.bone, bone, { width: 112 }]} />
          <View style={[styles.bone, styles.thin, bone, { width: 72, marginTop: 8 }]} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.card },
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: space.page },
  rowBody: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 12,
    paddingRight: 8,
  },
  rowTexts: { flex: 1, paddingVertical: 8 },
  // Puts the control's symbol at the edge, while its touch area reaches further.
  rowRight: { marginRight: -11 },
  strip: { marginTop: -10, height: 48, paddingLeft: ROW_TEXT },
  tile: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    paddingHorizontal: 12,
  },
  tileTexts: { alignSelf: 'stretch', marginTop: 8, gap: 2 },
  /** If the value doesn't fit beside a long place, it wraps to the next line. */
  second: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  tileSecond: { justifyContent: 'center' },
  place: { flexShrink: 1 },
  tileControl: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  corner: { position: 'absolute', top: 0 },
  left: { left: 0 },
  right: { right: 0 },
  bone: { height: 14, borderRadius: 4 },
  thin: { height: 10 },
});
