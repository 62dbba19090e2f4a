/*
 * Covers the window with a picture and counts the seconds down on a button, until either the last
 * second or a press calls `skipPress`. The caller must then take the page away, since the timer
 * stops only at unmounting.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Text } from '../components/Text';
import { Touchable } from '../components/Touchable';
import { splashImages } from '../config/images';
import { StatusBarHeight } from '../native/screen/screen';

interface Props {
  /** Seconds. */
  showTime: number;
  /**
   * A missing or unknown name falls back to `splash_ad`.
   */
  imgName?: string;
  skipPress: () => void;
}

/** The advertisement at start; the cloud only chooses among the built-in pictures. */
export function SplashAdPage({ showTime, imgName, skipPress }: Props) {
  const [count, setCount] = useState(showTime);
  // The effect event reads the latest `count`, so one interval serves the whole countdown. From 3
  // the button shows 3, 2, 1, and the third tick leaves.
  const tick = useEffectEvent(() => (count <= 1 ? skipPress() : setCount(count - 1)));
  useEffect(() => {
    const timer = setInterval(() => tick(), 1000);
    return () => clearInterval(timer);
  }, []);
  return (
    <View style={StyleSheet.absoluteFill}>
      <Image
        source={splashImages[imgName as keyof typeof splashImages] ?? splashImages.splash_ad}
        resizeMode="cover"
        style={styles.picture}
      />
      <Touchable onPress={skipPress} hitSlop={8} style={styles.skip}>
        <Text kind="extra" color="#FFFFFF">{`${count} 跳过`}</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%' },
  skip: {
    position: 'absolute',
    top: StatusBarHeight + 30,
    right: 20,
    height: 32,
    justifyContent: 'center',
    borderRadius: 16,
    paddingHorizontal: 14,
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
});
