import type { PickedFile } from '../../native/pictures/filePart';
import { upload } from '../../network/callCloud';
import type { BodyOf } from '../../contract';

/** Gives the house a picture. The camera of some phones names none of its photos. */
export const sendPicture = (body: BodyOf<'houseSetting'>, picture?: PickedFile, timeout?: number) =>
  upload('houseSetting', body, picture && { ...picture, filename: picture.filename ?? 'hoomeBgImg.jpg' }, {
    spinner: true,
    timeout,
  });
