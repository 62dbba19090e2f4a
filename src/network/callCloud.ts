import { NotificationKeys } from '../config/constants';
import { NetParams } from '../config/environment';
import { NetUrls } from '../config/netUrls';
import type { PickedFile } from '../native/pictures/filePart';
import { eventBus } from '../utils/eventBus';
import { Spinner, Toast } from '../utils/overlays';
import type { BodyOf, CloudKey, ResultOf } from '../contract';
import { fit, readResult } from './answers';
import { reasonOf } from './reasonOf';
import { noteRefusal } from './refusals';
import { postJson, postPicture, type ApiResponse, type PostOptions } from './http';

export interface CallOptions {
  /** Shows a spinner until the answer, with this text if it is one. */
  spinner?: boolean | string;
  /**
   * Lets the person leave the spinner. 'end' then aborts the request. 'goOn' is for slow changes, such as of a gateway:
   * the request goes on, and a failure is still reported.
   */
  whenLeft?: 'end' | 'goOn';
  /** Seconds. */
  timeout?: number;
  /** False for requests that work before the sign-in. */
  useToken?: boolean;
  /** Ends a request whose answer nobody needs any more. */
  signal?: AbortSignal;
  /** Shows no toast for a failure: the caller reports it, or nobody needs to know. */
  quiet?: boolean;
  /**
   * Leaves the result as it came, for records that are sent back to the cloud as a whole. Any field may then be null or
   * of a wrong type: `readResult` returns what can be shown.
   */
  raw?: boolean;
  /** Codes of refusals that the caller handles itself, so that no toast shows. */
  expected?: number | readonly number[];
}

export type CloudAnswer<Result> =
  | { ok: true; result: Result; msg?: string }
  /**
   * `code` -1010: the caller gave the request up, or the person signed out. Some refusals bring a `result`, such as
   * the list of what else would be affected.
   */
  | { ok: false; code?: number | string; msg: string; result?: unknown };

/** These show no toast: the sign-in screen is about to open and says why. */
const signOutCodes = [NetParams.noTokenErrorCode, Number(NetParams.networkTokenOutdatedCode)];

const ahead = new Map<string, { answer: Promise<ApiResponse>; result?: unknown }>();
const nameOf = (key: CloudKey, params: unknown) => key + JSON.stringify(params);

/** Counts sign-outs: answers to requests from before one are ignored. */
let signOuts = 0;
eventBus.on(NotificationKeys.kLogoutNotification, () => {
  signOuts += 1;
  ahead.clear();
});

const asAnswer = (refusal: ApiResponse) => refusal;

const ask = (key: CloudKey, params: object, options?: Omit<PostOptions, 'url'>): Promise<ApiResponse> =>
  postJson({ url: NetUrls[key], params, ...options }).catch(asAnswer);

/** Sends a screen's request before it opens: within 10 s, its `callCloud` with the same body gets this answer. */
export function askAhead<Key extends CloudKey>(key: Key, params: BodyOf<Key>): void {
  const name = nameOf(key, params);
  const asked: { answer: Promise<ApiResponse>; result?: unknown } = { answer: ask(key, params) };
  ahead.set(name, asked);
  void asked.answer.then(({ code, result }) => {
    if (Number(code ?? NaN) === 0) asked.result = readResult(key, result);
  });
  setTimeout(() => ahead.delete(name), 10_000);
}

/** The answer to `askAhead` if it is there already, so that a screen needn't start empty. It still asks as usual. */
export const heardAhead = <Key extends CloudKey>(key: Key, params: BodyOf<Key>) =>
  ahead.get(nameOf(key, params))?.result as ResultOf<Key> | undefined;

/** Adds `end`, which aborts the request when the person leaves the spinner. */
function endable(options: CallOptions): CallOptions & { end: () => void } {
  const controller = new AbortController();
  const end = () => controller.abort();
  if (options.signal?.aborted) end();
  options.signal?.addEventListener('abort', end);
  return { ...options, signal: controller.signal, end };
}

/** Waits for the answer. Shows the spinner meanwhile, and a toast for a failure. */
async function settle<Key extends CloudKey>(
  key: Key,
  sent: Promise<ApiResponse>,
  {
    spinner,
    whenLeft,
    end = () => {},
    quiet,
    raw,
    expected = [],
    useToken = true,
    signal,
  }: CallOptions & { end?: () => void },
): Promise<CloudAnswer<ResultOf<Key>>> {
  const asked = signOuts;
  const uncover = spinner && Spinner.show(spinner === true ? undefined : spinner, whenLeft && end);
  const answer = await sent;
  const isSignedOut = useToken && asked !== signOuts;
  if (uncover && !isSignedOut) uncover();
  if (isSignedOut || signal?.aborted) return { ok: false, code: NetParams.networkBreak, msg: '请求中止' };

  if (Number(answer.code ?? NaN) === 0) {
    return { ok: true, result: readResult(key, answer.result, raw), msg: answer.msg };
  }

  const msg = answer.msg || '网络错误';
  const handled = (useToken ? signOutCodes : []).concat(expected);
  const refusal = { ok: false, code: answer.code, msg, result: fit(answer.result) } as const;
  if (!quiet && !handled.includes(Number(answer.code))) {
    Toast.show(msg);
    // Others may have deleted or changed the thing meanwhile, so what is shown must be reloaded. Quiet requests don't
    // count: they may be that reload.
    if (useToken && reasonOf(refusal)) noteRefusal();
  }
  return refusal;
}

/**
 * Sends a request to the cloud. Failures have been shown to the person when this returns, so a caller only needs to
 * know whether it worked:
 *
 *     const answer = await callCloud('deviceUpdate', { id, status: 1 }, { spinner: true });
 *     if (answer.ok) …
 */
export function callCloud<Key extends CloudKey>(
  key: Key,
  params: BodyOf<Key>,
  given: CallOptions = {},
): Promise<CloudAnswer<ResultOf<Key>>> {
  const options = given.whenLeft === 'end' ? endable(given) : given;
  const name = nameOf(key, params);
  const early = ahead.get(name);
  ahead.delete(name);
  return settle(key, early?.answer ?? ask(key, params, options), options);
}

/** Like `callCloud`, for requests with pictures. These may take a minute, during which the person can leave. */
export function upload<Key extends CloudKey>(
  key: Key,
  params: BodyOf<Key>,
  picture: PickedFile | PickedFile[] | undefined,
  options: Omit<CallOptions, 'useToken' | 'whenLeft'> = {},
): Promise<CloudAnswer<ResultOf<Key>>> {
  const files = Array.isArray(picture)
    ? { filePaths: picture }
    : { filePath: picture?.path, fileName: picture?.filename };
  return settle(key, postPicture({ url: NetUrls[key], params, ...files, ...options }).catch(asAnswer), {
    whenLeft: 'goOn',
    ...options,
  });
}
