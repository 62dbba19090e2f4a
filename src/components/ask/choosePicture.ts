import type { PickedFile } from '../../native/pictures/filePart';
import { shrinkPicture } from '../../native/pictures/cutPicture';
import { pickPicture, pickPictures } from '../../native/pictures/pictures';
import { ActionSheet, Spinner, Toast } from '../../utils/overlays';
import { askConsent } from './askConsent';

export interface Consent {
  /** The key under which the consent is stored. */
  key: string;
  message: string;
}

/** One consent for both uses of photos: the account's picture and the plans of the house. */
export const pictureConsent: Consent = {
  key: 'kAppGetAlbumPermission',
  message: [
    '此操作会调取您的相机和访问您的相册，现需要征求您的同意',
    '1.目的: (1)用于设置您的用户头像 (2)用于上传您的房屋布线图',
    '2.方式: (1)通过手机相机拍摄照片后上传到服务器。（2）通过访问您的本地相册,获取照片后上传到服务器。',
    '3.范围: 获取相机权限,获取访问本地媒体及相册权限。',
    '',
  ].join(' \r\n'),
};

interface Options {
  /** The consent to ask for before the first photo. */
  consent?: Consent;
  /** The width and height of the shape to which the photo is cropped. */
  aspect?: [width: number, height: number];
}

/** Returns a photo from the album or the camera, or undefined. */
export async function choosePicture({ consent, aspect }: Options): Promise<PickedFile | undefined> {
  const items = [{ text: '从相册中选择' }, { text: '拍一张' }];
  const source = await ActionSheet.open({ title: '上传或拍照', items });
  if (source === undefined || (consent && !(await askConsent(consent.key, consent.message))))
    return undefined;
  return pickPicture(source === 0 ? 'album' : 'camera', aspect);
}

interface SeveralOptions {
  consent: Consent;
  /** How many photos there may be in all, and how many there are already. */
  most: number;
  taken: number;
}

/** Photos from the album, as many as are still allowed, each scaled down so that all can be sent together. */
export async function choosePictures({ consent, most, taken }: SeveralOptions): Promise<PickedFile[]> {
  if (!(await askConsent(consent.key, consent.message))) return [];
  const picked = await pickPictures(most - taken).catch(() => []);
  if (!picked.length) return [];
  if (picked.length > most - taken) Toast.show(`最多只能上传${most}张图片`);
  const pictures: PickedFile[] = [];
  Spinner.show();
  // One after another, because an open photo takes a lot of memory.
  for (const [index, picture] of picked.slice(0, most - taken).entries()) {
    const { filename = `${Date.now()}_upload${index}` } = picture;
    try {
      pictures.push(await shrinkPicture({ ...picture, filename }));
    } catch {
      Toast.show('图片加载失败');
    }
  }
  Spinner.close();
  return pictures;
}
