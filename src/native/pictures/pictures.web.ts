import { splashImages } from '../../config/images';
import type { PickedFile } from './filePart';
import type { PictureSource } from './pictures';

/** Picks files of the computer in place of the album. */
async function openAlbum(multiple: boolean): Promise<PickedFile[]> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*', multiple });
  const closed = new Promise((resolve) => (input.onchange = input.oncancel = resolve));
  input.click();
  await closed;
  return [...(input.files ?? [])].map((file) => ({
    path: URL.createObjectURL(file),
    type: file.type,
    filename: file.name,
  }));
}

/** The played camera always takes the same picture of hills. */
export async function pickPicture(from: PictureSource): Promise<PickedFile | undefined> {
  if (from === 'camera')
    return { path: String(splashImages.splash_ad), type: 'image/png', filename: 'photo.png' };
  return (await openAlbum(false))[0];
}

export const pickPictures = (most: number) => openAlbum(most > 1);
