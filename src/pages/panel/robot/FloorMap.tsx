import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../../components/art/Icon';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { space } from '../../../config/look';
import { Colors } from '../../../config/palettes';
import { deviceHeight, deviceWidth } from '../../../native/screen/screen';
import { Animated } from '../../../native/screen/motion';
import { useTheme } from '../../../store/hooks';
import { RobotPicture } from './RobotPicture';
import type { Floor, Place } from './useRobotPlace';

const windowHeight = deviceHeight / 2;

/** How much of the map's lower edge lies under the sheet below. */
export const COVERED = 20;

/** Milliseconds between two reports of the robot's place, in which its marker glides from one to the next. */
const DRIVE = 3000;

const at = ({ x, y }: Place) => ({ left: `${x * 100}%`, top: `${y * 100}%` }) as const;

/** The scroll offset that brings `place`, a fraction of `length`, to the middle, or as near as the picture allows. */
const toMiddle = (place: number, length: number, window: number) =>
  Math.min(Math.max(place * length - window / 2, 0), Math.max(length - window, 0));

interface Props {
  floor?: Floor;
  /** Each robot has its own marker, which doesn't glide in from the place of the robot shown before. */
  robotId?: string;
  /** Given while the robot's place cannot be loaded. */
  onRetry?: () => void;
}

/** A floor with its stations and the robot, which the view follows. */
export function FloorMap({ floor, robotId, onRetry }: Props) {
  const { tones } = useTheme();
  const [shown, setShown] = useState({ imageUrl: '', height: windowHeight });
  const rows = useRef<ScrollView>(null);
  const strip = useRef<ScrollView>(null);
  const { imageUrl = '', width = deviceWidth, height = windowHeight } = floor ?? {};
  // At first a picture is at least as wide as the screen.
  if (imageUrl && shown.imageUrl !== imageUrl) {
    setShown({ imageUrl, height: Math.max(shown.height, (deviceWidth * height) / width) });
  }
  const size = { width: (shown.height * width) / height, height: shown.height };

  /** `moved` is the scroll offset, `middle` the point to keep in the middle, as fractions of the picture. */
  const moved = useRef({ x: 0, y: 0 });
  const middle = useRef({ x: 0, y: 0 });
  /** The view still glides to `middle`, unless somebody touches it. */
  const isGliding = useRef(false);
  const offsets = () => ({
    x: toMiddle(middle.current.x, size.width, deviceWidth),
    y: toMiddle(middle.current.y, size.height, windowHeight),
  });
  const hasArrived = () => {
    const { x, y } = offsets();
    return Math.abs(x - moved.current.x) < 2 && Math.abs(y - moved.current.y) < 2;
  };
  const look = (animated: boolean) => {
    const { x, y } = offsets();
    strip.current?.scrollTo({ x, animated });
    rows.current?.scrollTo({ y, animated });
    isGliding.current = !hasArrived();
  };
  const note = (offset: Partial<typeof moved.current>) => {
    Object.assign(moved.current, offset);
    if (hasArrived()) isGliding.current = false;
  };
  const show = useEffectEvent(look);
  // Zooms around the middle of what is visible, or of what the view glides to: the robot would be lost halfway.
  const zoom = (factor: number) => {
    if (!isGliding.current)
      middle.current = {
        x: (moved.current.x + deviceWidth / 2) / size.width,
        y: (moved.current.y + windowHeight / 2) / size.height,
      };
    setShown({ ...shown, height: shown.height * factor });
  };
  useLayoutEffect(() => show(false), [size.width, size.height]);

  const { x, y } = floor?.robot ?? {};
  useEffect(() => {
    if (x === undefined || y === undefined) return;
    middle.current = { x, y };
    show(true);
  }, [x, y]);

  return (
    <>
      <View style={styles.buttons}>
        <ZoomButton icon="remove" label="缩小" onPress={() => shown.height >= windowHeight && zoom(0.9)} />
        {onRetry && (
          <Touchable onPress={onRetry} hitSlop={12}>
            <Text kind="caption" color={tones.link}>
              状态获取失败，点击重试
            </Text>
          </Touchable>
        )}
        <ZoomButton icon="add" label="放大" onPress={() => zoom(1.1)} />
      </View>
      <ScrollView
        ref={rows}
        style={styles.window}
        contentContainerStyle={{ paddingBottom: COVERED }}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onTouchStart={() => (isGliding.current = false)}
        onScroll={({ nativeEvent }) => note({ y: nativeEvent.contentOffset.y })}
      >
        <ScrollView
          ref={strip}
          horizontal
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => note({ x: nativeEvent.contentOffset.x })}
          onContentSizeChange={() => look(false)}
        >
          {floor && (
            <View style={size}>
              <Image source={{ uri: imageUrl }} style={size} />
              {floor.stations.map((station, index) => (
                <View key={index} style={[styles.place, at(station)]}>
                  <View style={styles.station}>
                    <View style={styles.dot} />
                  </View>
                  <View style={styles.name}>
                    <Text kind="caption" bold center>
                      {station.name}
                    </Text>
                  </View>
                </View>
              ))}
              {floor.robot && (
                <Animated.View
                  key={`${imageUrl} ${robotId}`}
                  accessible
                  accessibilityLabel="机器人位置"
                  style={[
                    styles.place,
                    at(floor.robot),
                    { transitionProperty: ['left', 'top'], transitionDuration: DRIVE },
                  ]}
                >
                  <View style={styles.halo}>
                    <View style={styles.robot}>
                      <RobotPicture height={36} />
                    </View>
                  </View>
                </Animated.View>
              )}
            </View>
          )}
        </ScrollView>
      </ScrollView>
    </>
  );
}

function ZoomButton({ icon, ...button }: { icon: IconName; label: string; onPress: () => void }) {
  const { tones } = useTheme();
  return (
    <Touchable {...button} style={[styles.zoom, tones.floating]}>
      <Icon name={icon} color={Colors.themeTextBlack} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  buttons: {
    height: 64,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.page,
  },
  zoom: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: Colors.white,
  },
  window: { height: windowHeight, flexGrow: 0 },
  // Has no size, so that the markers in it stay centered on their place at every zoom.
  place: { position: 'absolute', width: 0, height: 0, alignItems: 'center' },
  station: {
    position: 'absolute',
    top: -9,
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: '#1E1E1E24',
  },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: Colors.themeTextBlack },
  name: { position: 'absolute', top: 10, width: 120 },
  // Reaches upwards from the robot's place, so that it covers no station's name.
  halo: {
    position: 'absolute',
    bottom: -4,
    width: 68,
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 34,
    backgroundColor: '#2650D729',
  },
  robot: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 25,
    backgroundColor: Colors.white,
  },
});
