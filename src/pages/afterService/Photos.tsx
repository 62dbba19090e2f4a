/*
 * Draws photos as square tiles that wrap into rows, and reports a tap by the photo's position.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Touchable } from '../../components/Touchable';
import { ImagesDark, ImagesLight } from '../../config/images';
import { deviceWidth } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';

interface Props {
  /** Their URLs. */
  pictures: string[];
  /**
   * Gets the index in `pictures`, so a caller that maps its own list to URLs must keep the order.
   */
  onPress: (index: number) => void;
  /** A tile after the photos, of the same size. */
  children?: ReactNode;
}

/** Photos of an order, three to a row. */
export function Photos({ pictures, onPress, children }: Props) {
  const { isDark } = useTheme();
  const { default: standIn } = isDark ? ImagesDark : ImagesLight;
  return (
    <View style={styles.photos}>
      {pictures.map((uri, index) => (
        <Touchable key={index} label={`图片${index + 1}`} onPress={() => onPress(index)}>
          <Image source={{ uri }} defaultSource={standIn} style={styles.photo} />
        </Touchable>
      ))}
      {children}
    </View>
  );
}

/**
 * A screen 409 wide gives tiles of 100; three of them with two gaps of 12 take 324. Whoever
 * changes the gap must check this number too.
 */
export const photoSize = (deviceWidth - 109) / 3;

const styles = StyleSheet.create({
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  photo: { width: photoSize, height: photoSize, borderRadius: 8 },
});
