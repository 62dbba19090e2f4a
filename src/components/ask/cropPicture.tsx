/*
 * Shows a photo behind a fixed frame, lets the person drag and zoom it, and cuts out the square
 * that ends up in the frame. The gestures and the slider access change one shared `place`,
 * measured in points from the middle of the screen and limited so that the photo still covers the
 * frame. On 完成, `partInFrame` converts that place to pixels of the opened picture, which then does
 * the cutting and scaling.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { space } from '../../config/look';
import { openForCutting, type Square } from '../../native/pictures/cutPicture';
import type { PickedFile } from '../../native/pictures/filePart';
import { BottomSafeMargin, deviceHeight, deviceWidth } from '../../native/screen/screen';
import { openView, Spinner, Toast } from '../../utils/overlays';
import { Button } from '../Button';
import { kept, largest, useBlackScreen, whole, zoomed, type Place, type Size } from './pictureViewer';
import { sliderAccess } from '../Slider';

/** The diameter of the frame in the middle of the screen, to which the photo is cropped. */
const diameter = deviceWidth - 2 * space.page;
const frame: Size = { width: diameter, height: diameter };
/**
 * The point that stays in place when a zoom comes without a finger, as from the slider access.
 */
const centre = { x: deviceWidth / 2, y: deviceHeight / 2 };

/** The part of the picture that lies within the frame, in whole pixels. */
export function partInFrame(picture: Size, { scale, x, y }: Place): Square {
  // At scale 1 the shorter side exactly fills the frame, so the square's side is that length
  // divided by the scale.
  const shortest = Math.min(picture.width, picture.height);
  const side = Math.round(shortest / scale);
  // Pixels of the picture for each point on the screen. With a shorter side of 1200, a frame of
  // 300 points and scale 2, that is 1200 / 600 = 2.
  const pixels = shortest / (diameter * scale);
  // Moving the photo right brings its left part into the frame, hence the minus. In the example
  // above, 30 points to the right give (1200 - 600) / 2 - 30 * 2 = 240. The limits hold the square
  // inside the picture even after rounding.
  const start = (length: number, moved: number) =>
    Math.min(Math.max(Math.round((length - side) / 2 - moved * pixels), 0), length - side);
  return { x: start(picture.width, x), y: start(picture.height, y), side };
}

interface Props {
  path: string;
  picture: Size;
  isRound: boolean;
  onDone: (part?: Square) => void;
}

function CropView({ path, picture, isRound, onDone }: Props) {
  useBlackScreen();
  // Makes the shorter side as long as the frame. For a frame of 300, a photo of 1200 x 1600 is
  // laid out as 300 x 400, so at scale 1 it can move 50 points up or down and not sideways.
  const fit = diameter / Math.min(picture.width, picture.height);
  const size = { width: picture.width * fit, height: picture.height * fit };
  const [place, setPlace] = useState(whole);
  const [pressed, setPressed] = useState(centre);
  // Both changes start from the latest place, because pan and pinch run at the same time. They
  // pass `frame`, since the limits would otherwise be those of the whole screen.
  const zoom = (by: number, finger = centre) => setPlace((now) => zoomed(now, by, finger, size, frame));
  const move = (x: number, y: number) =>
    setPlace((now) => kept({ ...now, x: now.x + x, y: now.y + y }, size, frame));

  const pan = Gesture.Pan()
    .runOnJS(true)
    .onBegin(({ absoluteX: x, absoluteY: y }) => setPressed({ x, y }))
    // A drag is recognized late, so this adds the way since the finger came down.
    .onStart(({ absoluteX, absoluteY }) => move(absoluteX - pressed.x, absoluteY - pressed.y))
    .onChange(({ changeX, changeY }) => move(changeX, changeY));
  const pinch = Gesture.Pinch()
    .runOnJS(true)
    .onChange(({ scaleChange, focalX, focalY }) => zoom(scaleChange, { x: focalX, y: focalY }));
  const access = sliderAccess({
    label: '缩放照片',
    value: Math.round(place.scale * 100),
    min: 100,
    max: largest * 100,
    step: 25,
    // `zoom` multiplies the current scale, so the wanted one is divided by it: from 200 to 225
    // percent is a factor of 1.125.
    set: (percent) => zoom(percent / 100 / place.scale),
  });
  return (
    <View role="dialog" aria-label="裁剪照片" style={styles.view}>
      <GestureDetector gesture={Gesture.Simultaneous(pan, pinch)}>
        <View style={styles.stage} {...access}>
          <Image
            source={{ uri: path }}
            style={[
              size,
              { transform: [{ translateX: place.x }, { translateY: place.y }, { scale: place.scale }] },
            ]}
          />
          <View pointerEvents="none" style={[styles.shade, isRound && styles.round]} />
        </View>
      </GestureDetector>
      <View style={styles.buttons}>
        <Button text="取消" quiet onPress={onDone} style={styles.button} />
        <Button text="完成" onPress={() => onDone(partInFrame(picture, place))} style={styles.button} />
      </View>
    </View>
  );
}

/**
 * Lets the person choose a square part of a photo, and scales it to `pixels` each way. `round`: the frame is a circle,
 * for pictures of people.
 */
export async function cropPicture(
  { path }: PickedFile,
  pixels: number,
  form: 'round' | 'square' = 'round',
): Promise<PickedFile | undefined> {
  // A failure to open or to cut ends in the toast and undefined. Closing the view without a part
  // also gives undefined, but no toast.
  try {
    Spinner.show();
    const picture = await openForCutting(path).finally(Spinner.close);
    const part = await openView<Square>({
      render: (close) => <CropView path={path} picture={picture} isRound={form === 'round'} onDone={close} />,
    });
    return part && (await picture.cut(part, pixels));
  } catch {
    Toast.show('图片加载失败');
    return undefined;
  }
}

/** The width of the frame's border, which darkens the whole screen around it. */
const shade = deviceHeight;

/**
 * The border lies outside the frame, so the box is larger by `shade` on each side. The round form
 * needs the border's width in its radius too: with a diameter of 300 and a shade of 800, 950
 * outside leaves 150 inside, a full circle.
 */
const styles = StyleSheet.create({
  view: { width: deviceWidth, height: deviceHeight, backgroundColor: '#000000', overflow: 'hidden' },
  stage: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  shade: {
    position: 'absolute',
    top: (deviceHeight - diameter) / 2 - shade,
    left: space.page - shade,
    width: diameter + 2 * shade,
    height: diameter + 2 * shade,
    borderWidth: shade,
    borderColor: 'rgba(0,0,0,0.6)',
  },
  round: { borderRadius: diameter / 2 + shade },
  buttons: {
    position: 'absolute',
    left: space.page,
    right: space.page,
    bottom: BottomSafeMargin + 24,
    flexDirection: 'row',
    gap: 12,
  },
  button: { flex: 1 },
});
