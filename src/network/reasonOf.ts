import { NetParams } from '../config/environment';
import type { CloudAnswer } from './callCloud';

/** Why the cloud itself refused: nothing where it could not be reached or understood. */
export const reasonOf = (answer: CloudAnswer<unknown>) =>
  answer.ok || answer.code === undefined || Number(answer.code) === NetParams.networkTimeout
    ? undefined
    : answer.msg;
