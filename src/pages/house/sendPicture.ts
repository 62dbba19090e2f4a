import type { PickedFile } from '../../native/filePart';
import { upload } from '../../network/callCloud';
import type { BodyOf } from '../../network/contract';

/** Gives the house a picture. The camera of some phones names none of its photos. */
export const sendPicture = (body: BodyOf<'houseSetting'>, picture?: PickedFile, timeout?: number) =>
  upload('houseSetting', body, picture && { ...picture, filename: picture.filename ?? 'hoomeBgImg.jpg' }, {
    spinner: true,
    timeout,
  });
