import type { PickedFile } from '../../native/pictures/filePart';
import { pickPicture } from '../../native/pictures/pictures';
import { ActionSheet } from '../../utils/overlays';
import { askConsent } from './askConsent';

/** What the photos of the account and the house's plans are for; who has agreed to one has agreed to both. */
export const pictureConsent = {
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
  /** Asked for before the first photo. */
  consent?: typeof pictureConsent;
  /** Width to height that the photo is cut to. */
  aspect?: [width: number, height: number];
}

/** A photo from the album or the camera, or nothing. */
export async function choosePicture({ consent, aspect }: Options): Promise<PickedFile | undefined> {
  const items = [{ text: '从相册中选择' }, { text: '拍一张' }];
  const source = await ActionSheet.open({ title: '上传或拍照', items });
  if (source === undefined || (consent && !(await askConsent(consent.key, consent.message))))
    return undefined;
  return pickPicture(source === 0 ? 'album' : 'camera', aspect);
}
