import type { PickedFile } from '../../native/pictures/filePart';
import { upload } from '../../network/callCloud';
import type { BodyOf } from '../../contract';

/** Uploads a picture of the house. Photos from the camera of some phones have no file name. */
export const sendPicture = (body: BodyOf<'houseSetting'>, picture?: PickedFile, timeout?: number) =>
  upload('houseSetting', body, picture && { ...picture, filename: picture.filename ?? 'hoomeBgImg.jpg' }, {
    spinner: true,
    timeout,
  });
