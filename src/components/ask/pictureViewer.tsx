import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { motion, space } from '../../config/look';
import { Animated } from '../../native/screen/motion';
import { deviceHeight, deviceWidth, StatusBarHeight } from '../../native/screen/screen';
import { statusBar } from '../../native/screen/statusBar';
import { useTheme } from '../../store/hooks';
import { openView } from '../../utils/overlays';
import { Icon } from '../art/Icon';
import { sliderAccess } from '../Slider';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

export interface Size {
  width: number;
  height: number;
}

/** The current picture's scale, and its distance from the middle of the screen. */
export interface Place {
  scale: number;
  x: number;
  y: number;
}

export const whole: Place = { scale: 1, x: 0, y: 0 };
export const largest = 5;
/** The scale after a double tap. */
const closer = 2.5;
/** Points that a picture must be dragged beyond its edge, so that letting go turns to the next one. */
const turningPoint = 120;

const screen: Size = { width: deviceWidth, height: deviceHeight };

const within = (value: number, limit: number) => Math.min(Math.max(value, -limit), limit);

/** Limits the place, so that a picture moves only as far as it is larger than its frame. */
export function kept(place: Place, size = screen, frame = screen): Place {
  const room = (side: keyof Size) => Math.max(size[side] * place.scale - frame[side], 0) / 2;
  return { ...place, x: within(place.x, room('width')), y: within(place.y, room('height')) };
}

/** Changes the scale, and keeps the point under the finger in place. */
export function zoomed(
  place: Place,
  by: number,
  finger: { x: number; y: number },
  size?: Size,
  frame?: Size,
): Place {
  const scale = Math.min(Math.max(place.scale * by, 1), largest);
  const change = scale / place.scale;
  const [x, y] = [finger.x - screen.width / 2, finger.y - screen.height / 2];
  return kept({ scale, x: x - (x - place.x) * change, y: y - (y - place.y) * change }, size, frame);
}

interface SlideProps {
  uri: string;
  size?: Size;
  onSize: (size: Size) => void;
}

function Slide({ uri, size, onSize }: SlideProps) {
  const [hasFailed, setFailed] = useState(false);
  const fit = useEffectEvent((width: number, height: number) => {
    const scale = Math.min(screen.width / width, screen.height / height);
    onSize({ width: width * scale, height: height * scale });
  });
  useEffect(() => {
    Image.getSize(
      uri,
      (width, height) => fit(width, height),
      () => setFailed(true),
    );
  }, [uri]);
  if (size) return <Image source={{ uri }} style={size} />;
  return hasFailed ? <Text color="#FFFFFF">图片加载失败</Text> : <ActivityIndicator color="#FFFFFF" />;
}

/** Makes the status bar light while a black screen is open. */
export function useBlackScreen() {
  const { isDark } = useTheme();
  useEffect(() => {
    statusBar.setStyle('light');
    return () => statusBar.setStyle(isDark ? 'light' : 'dark');
  }, [isDark]);
}

interface Props {
  pictures: string[];
  first: number;
  onClose: () => void;
}

function PictureViewer({ pictures, first, onClose }: Props) {
  useBlackScreen();
  const [page, setPage] = useState(first);
  const [sizes, setSizes] = useState<Record<string, Size>>({});
  /** May go beyond the limits of `kept` during a drag: by that much the next picture comes into view. */
  const [place, setPlace] = useState(whole);
  const [isHeld, setHeld] = useState(false);
  const [pressed, setPressed] = useState(0);

  const size = sizes[pictures[page]];
  const shown = kept(place, size);
  const pull = place.x - shown.x;

  const turn = (to: number) => {
    if (to === page || !pictures[to]) return setPlace(shown);
    setPage(to);
    setPlace(whole);
  };

  const pan = Gesture.Pan()
    .runOnJS(true)
    .onBegin(({ absoluteX }) => setPressed(absoluteX))
    .onStart(({ absoluteX, numberOfPointers }) => {
      setHeld(true);
      // A drag is recognized late, so this adds the way since the finger came down. Two fingers have no such point.
      const missed = numberOfPointers === 1 ? absoluteX - pressed : 0;
      setPlace((now) => ({ ...now, x: now.x + missed }));
    })
    .onChange(({ changeX, changeY }) =>
      setPlace((now) => ({ ...now, x: now.x + changeX, y: kept(now, size).y + changeY })),
    )
    .onEnd(() => turn(Math.abs(pull) < turningPoint ? page : page - Math.sign(pull)))
    .onFinalize(() => setHeld(false));
  const pinch = Gesture.Pinch()
    .runOnJS(true)
    .onChange(({ scaleChange, focalX, focalY }) =>
      setPlace((now) => zoomed(now, scaleChange, { x: focalX, y: focalY }, size)),
    );
  const tap = () => Gesture.Tap().runOnJS(true).maxDistance(10);
  const twice = tap()
    .numberOfTaps(2)
    .maxDelay(250)
    .onEnd((finger) => setPlace(place.scale > 1 ? whole : zoomed(whole, closer, finger, size)));
  const once = tap().onEnd(onClose);

  const access = sliderAccess({
    label: '图片',
    value: page + 1,
    min: 1,
    max: pictures.length,
    set: (to) => turn(to - 1),
  });
  const pace = { transitionProperty: 'transform', transitionDuration: isHeld ? 0 : motion.enter } as const;
  return (
    <View role="dialog" aria-label="查看图片" style={styles.viewer}>
      <GestureDetector gesture={Gesture.Simultaneous(pan, pinch, Gesture.Exclusive(twice, once))}>
        <View style={StyleSheet.absoluteFill} {...access}>
          <Animated.View
            style={[styles.strip, { transform: [{ translateX: pull - page * screen.width }] }, pace]}
          >
            {pictures.map(
              (uri, index) =>
                // Also renders the pictures beside the current one, so that they load before they come into view.
                Math.abs(index - page) <= 1 && (
                  <Animated.View
                    // Not `uri`, because the same picture may occur twice.
                    key={index}
                    style={[
                      styles.slide,
                      { left: index * screen.width },
                      index === page && {
                        transform: [{ translateX: shown.x }, { translateY: shown.y }, { scale: shown.scale }],
                      },
                      pace,
                    ]}
                  >
                    <Slide
                      uri={uri}
                      size={sizes[uri]}
                      onSize={(found) => setSizes((known) => ({ ...known, [uri]: found }))}
                    />
                  </Animated.View>
                ),
            )}
          </Animated.View>
        </View>
      </GestureDetector>
      <View pointerEvents="box-none" style={styles.bar}>
        <Touchable label="关闭" onPress={onClose} hitSlop={8} style={styles.sign}>
          <Icon name="close" size={20} color="#FFFFFF" />
        </Touchable>
        {pictures.length > 1 && (
          <Text color="#FFFFFF" style={styles.sign}>
            {page + 1}/{pictures.length}
          </Text>
        )}
      </View>
    </View>
  );
}

/** Shows pictures on the whole screen, with zooming and paging. */
export function showPictures(pictures: string[], first = 0): Promise<void> {
  return openView<void>({
    mustAnswer: true,
    render: (close) => <PictureViewer pictures={pictures} first={first} onClose={close} />,
  });
}

const styles = StyleSheet.create({
  viewer: { ...screen, backgroundColor: '#000000', overflow: 'hidden' },
  strip: { flex: 1 },
  slide: { position: 'absolute', top: 0, ...screen, alignItems: 'center', justifyContent: 'center' },
  bar: {
    position: 'absolute',
    top: StatusBarHeight + 8,
    left: space.page,
    right: space.page,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  // A dark background, so that the controls are readable on bright pictures.
  sign: { borderRadius: 16, paddingHorizontal: 8, paddingVertical: 6, backgroundColor: 'rgba(0,0,0,0.4)' },
});
