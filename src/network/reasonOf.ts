import { NetParams } from '../config/environment';

/** Why the cloud itself refused: nothing where it could not be reached or understood. */
export const reasonOf = (answer: { ok: boolean; code?: number | string; msg?: string }) =>
  answer.ok || answer.code === undefined || Number(answer.code) === NetParams.networkTimeout
    ? undefined
    : answer.msg;
