import { NetParams } from '../config/environment';

/** The cloud's reason for a refusal. Undefined if the cloud couldn't be reached or understood. */
export const reasonOf = (answer: { ok: boolean; code?: number | string; msg?: string }) =>
  answer.ok || answer.code === undefined || Number(answer.code) === NetParams.networkTimeout
    ? undefined
    : answer.msg;
