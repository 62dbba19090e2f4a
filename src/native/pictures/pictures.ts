import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode as Format,
} from 'expo-image-picker';
import { Toast } from '../../utils/overlays';
import type { PickedFile } from './filePart';

export type PictureSource = 'album' | 'camera';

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
  const { assets } = await open({
    mediaTypes: 'images',
    quality: 1,
    // Other phones cannot show what an iPhone stores.
    preferredAssetRepresentationMode: Format.Compatible,
    allowsEditing: Boolean(aspect),
    aspect,
  });
  const photo = assets?.[0];
  return (
    photo && { path: photo.uri, type: photo.mimeType ?? 'image/jpeg', filename: photo.fileName ?? undefined }
  );
}
