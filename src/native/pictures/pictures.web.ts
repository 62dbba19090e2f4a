import { splashImages } from '../../config/images';
import type { PickedFile } from './filePart';
import type { PictureSource } from './pictures';

/** In place of the album any picture of the computer; the played camera looks over the hills. */
export async function pickPicture(from: PictureSource): Promise<PickedFile | undefined> {
  if (from === 'camera')
    return { path: String(splashImages.splash_ad), type: 'image/png', filename: 'photo.png' };
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*' });
  const closed = new Promise((resolve) => (input.onchange = input.oncancel = resolve));
  input.click();
  await closed;
  const file = input.files?.[0];
  return file && { path: URL.createObjectURL(file), type: file.type, filename: file.name };
}
