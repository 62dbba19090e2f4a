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
  // Other phones cannot show what an iPhone stores.
  preferredAssetRepresentationMode: Format.Compatible,
};

const fileOf = ({ uri, mimeType = 'image/jpeg', fileName }: ImagePickerAsset): PickedFile => ({
  path: uri,
  type: mimeType,
  filename: fileName ?? undefined,
});

/**
 * One photo of the person's choice, or nothing. With `aspect`, width to height, they cut it to that form; an iPhone
 * knows only squares.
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

/** Photos of the album in the order of choosing. Some albums let people choose more than `most`. */
export async function pickPictures(most: number): Promise<PickedFile[]> {
  const several = { allowsMultipleSelection: true, selectionLimit: most, orderedSelection: true };
  const { assets } = await launchImageLibraryAsync({ ...photos, ...several });
  return (assets ?? []).map(fileOf);
}
