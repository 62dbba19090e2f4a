import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode as Format,
  type ImagePickerAsset,
  type ImagePickerOptions,
} from 'expo-image-picker';
import { Toast } from '../../utils/overlays';
import type { PickedFile } from './filePart';

export type PictureSource = 'album' | 'camera';

const photos: ImagePickerOptions = {
  mediaTypes: 'images',
  quality: 1,
  // iPhones store photos in a format that other phones can't show.
  preferredAssetRepresentationMode: Format.Compatible,
};

const fileOf = ({ uri, mimeType = 'image/jpeg', fileName }: ImagePickerAsset): PickedFile => ({
  path: uri,
  type: mimeType,
  filename: fileName ?? undefined,
});

/**
 * One photo that the person picks, or undefined. With `aspect` (width to height) the person crops it to that shape;
 * iPhones offer only squares.
 */
export async function pickPicture(
  from: PictureSource,
  aspect?: [width: number, height: number],
): Promise<PickedFile | undefined> {
  if (from === 'camera' && !(await requestCameraPermissionsAsync()).granted) {
    Toast.show('请在手机设置中允许使用相机');
    return undefined;
  }
  const open = from === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const { assets } = await open({ ...photos, allowsEditing: Boolean(aspect), aspect });
  return assets?.map(fileOf)[0];
}

/** Photos from the album, in the order of choosing. Some albums ignore the limit `most`. */
export async function pickPictures(most: number): Promise<PickedFile[]> {
  const several = { allowsMultipleSelection: true, selectionLimit: most, orderedSelection: true };
  const { assets } = await launchImageLibraryAsync({ ...photos, ...several });
  return (assets ?? []).map(fileOf);
}
