import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { PixelRatio } from 'react-native';
import { deviceHeight } from '../screen/screen';
import type { PickedFile } from './filePart';

export interface Square {
  x: number;
  y: number;
  side: number;
}

interface OpenedPicture {
  /** Width and height after the photo was turned upright. */
  width: number;
  height: number;
  /** Cuts a square out of the photo and scales it to `pixels` each way. */
  cut: (part: Square, pixels: number) => Promise<PickedFile>;
}

/** Pixels. Enough for any part of the photo that is worth cutting out. */
const WIDTH = 1200;

/** Rejects when the file is no picture. */
export async function openForCutting(path: string): Promise<OpenedPicture> {
  const opened = await ImageManipulator.manipulate(path).resize({ width: WIDTH }).renderAsync();
  return {
    width: opened.width,
    height: opened.height,
    async cut({ x, y, side }, pixels) {
      const cut = ImageManipulator.manipulate(opened)
        .crop({ originX: x, originY: y, width: side, height: side })
        .resize({ width: pixels, height: pixels });
      const { uri } = await (await cut.renderAsync()).saveAsync({ format: SaveFormat.JPEG, compress: 1 });
      return { path: uri, type: 'image/jpeg' };
    },
  };
}

/** Scales a photo to the screen's height at most, so that it is sent quickly. Rejects when the file is no picture. */
export async function shrinkPicture({ path, filename }: PickedFile): Promise<PickedFile> {
  const opened = await ImageManipulator.manipulate(path).renderAsync();
  const { width, height } = opened;
  const longest = PixelRatio.getPixelSizeForLayoutSize(deviceHeight);
  const scale = Math.min(1, longest / Math.max(width, height));
  const smaller = ImageManipulator.manipulate(opened).resize({ width: Math.round(width * scale) });
  const { uri } = await (await smaller.renderAsync()).saveAsync({ format: SaveFormat.JPEG, compress: 0.8 });
  return { path: uri, type: 'image/jpeg', filename: filename?.replace(/(\.\w+)?$/, '.jpg') };
}
