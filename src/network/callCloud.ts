import { NetParams } from '../config/environment';
import { NetUrls } from '../config/netUrls';
import { Spinner, Toast } from '../utils/overlays';
import type { BodyOf, CloudKey, ResultOf } from './contract';
import { postJson, type ApiResponse } from './http';

export interface CallOptions {
  /** Shows that something is being done, until the answer; a text stands under it. */
  spinner?: boolean | string;
  /** Seconds. */
  timeout?: number;
  /** False for what works before the sign-in. */
  useToken?: boolean;
  controller?: AbortController;
  /** The caller tells the person itself, or nobody needs to know. */
  quiet?: boolean;
  /** A refusal that the caller has an answer to. */
  expected?: number;
}

export type CloudAnswer<Result> =
  | { ok: true; result: Result; msg?: string }
  /** `code` -1010: the caller itself gave the request up. */
  | { ok: false; code?: number | string; msg: string };

/**
 * The way to ask the cloud for something. Whatever goes wrong has been told to the person when this returns, so a
 * caller only has to know whether it went well:
 *
 *     const answer = await callCloud('deviceUpdate', { id, status: 1 }, { spinner: true });
 *     if (answer.ok) …
 */
export async function callCloud<Key extends CloudKey>(
  key: Key,
  params: BodyOf<Key>,
  { spinner, quiet, expected, ...options }: CallOptions = {},
): Promise<CloudAnswer<ResultOf<Key>>> {
  if (spinner) Spinner.show(spinner === true ? undefined : spinner);
  let answer: ApiResponse<ResultOf<Key>>;
  try {
    answer = await postJson<ResultOf<Key>>({ url: NetUrls[key], params: params as object, ...options });
  } catch (refusal) {
    answer = refusal as ApiResponse<never>;
  }
  if (spinner) Spinner.close();
  if (Number(answer.code ?? NaN) === 0) return { ok: true, result: answer.result as ResultOf<Key>, msg: answer.msg };

  const msg = answer.msg || '网络错误';
  // Without a token the sign-in screen is about to come, which says enough.
  const silent = [NetParams.networkBreak, NetParams.noTokenErrorCode, expected].includes(Number(answer.code));
  if (!quiet && !silent) Toast.show(msg);
  return { ok: false, code: answer.code, msg };
}
