import { NotificationKeys } from '../config/constants';
import { NetParams } from '../config/environment';
import { NetUrls } from '../config/netUrls';
import type { PickedFile } from '../native/pictures/filePart';
import { eventBus } from '../utils/eventBus';
import { Spinner, Toast } from '../utils/overlays';
import type { BodyOf, CloudKey, ResultOf } from '../contract';
import { fit } from './answers';
import { reasonOf } from './reasonOf';
import { postJson, postPicture, type ApiResponse, type PostOptions } from './http';
import { results } from './shapes';

export interface CallOptions {
  /** Shows that something is being done, until the answer; a text stands under it. */
  spinner?: boolean | string;
  /**
   * The way back stays free under its spinner. Whoever takes it gives a question up; a change that takes a gateway long is
   * carried out all the same, and its outcome told.
   */
  whenLeft?: 'end' | 'goOn';
  /** Seconds. */
  timeout?: number;
  /** False for what works before the sign-in. */
  useToken?: boolean;
  /** Of questions, which nobody may want answered any more. */
  signal?: AbortSignal;
  /** The caller tells the person itself, or nobody needs to know. */
  quiet?: boolean;
  /** The result keeps its nulls, for what goes back to the cloud whole. */
  keepsNulls?: boolean;
  /** Codes of refusals that the caller has an answer to. */
  expected?: number | readonly number[];
}

export type CloudAnswer<Result> =
  | { ok: true; result: Result; msg?: string }
  /**
   * `code` -1010: the caller gave the request up, or the person signed out. Some refusals bring a `result`, such as
   * the list of what else would be affected.
   */
  | { ok: false; code?: number | string; msg: string; result?: unknown };

/** Without a valid token the sign-in screen is about to come, with the reason. */
const signOutCodes = [NetParams.noTokenErrorCode, Number(NetParams.networkTokenOutdatedCode)];

const ahead = new Map<string, { answer: Promise<ApiResponse>; result?: unknown }>();
const nameOf = (key: CloudKey, params: unknown) => key + JSON.stringify(params);

/** Nobody is left who could want the answer to what was asked before a sign-out. */
let signOuts = 0;
eventBus.on(NotificationKeys.kLogoutNotification, () => {
  signOuts += 1;
  ahead.clear();
});

const asAnswer = (refusal: ApiResponse) => refusal;

const ask = (key: CloudKey, params: object, options?: Omit<PostOptions, 'url'>): Promise<ApiResponse> =>
  postJson({ url: NetUrls[key], params, ...options }).catch(asAnswer);

/** Asks for a screen that is still to come: its `callCloud` with the same question gets this answer, if it is fresh. */
export function askAhead<Key extends CloudKey>(key: Key, params: BodyOf<Key>): void {
  const name = nameOf(key, params);
  const asked: { answer: Promise<ApiResponse>; result?: unknown } = { answer: ask(key, params) };
  ahead.set(name, asked);
  void asked.answer.then(({ code, result }) => {
    if (Number(code ?? NaN) === 0) asked.result = fit(result, results[key]);
  });
  setTimeout(() => ahead.delete(name), 10_000);
}

/** What came of it so far: a screen that begins with that need not be drawn empty first. It still asks as usual. */
export const heardAhead = <Key extends CloudKey>(key: Key, params: BodyOf<Key>) =>
  ahead.get(nameOf(key, params))?.result as ResultOf<Key> | undefined;

/** Can also be ended from under its spinner. */
function endable(options: CallOptions): CallOptions & { end: () => void } {
  const controller = new AbortController();
  const end = () => controller.abort();
  if (options.signal?.aborted) end();
  options.signal?.addEventListener('abort', end);
  return { ...options, signal: controller.signal, end };
}

/** Whatever goes wrong has been told to the person when this returns. */
async function settle<Key extends CloudKey>(
  key: Key,
  sent: Promise<ApiResponse>,
  {
    spinner,
    whenLeft,
    end = () => {},
    quiet,
    keepsNulls,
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
    const result = fit(answer.result, results[key], keepsNulls) as ResultOf<Key>;
    return { ok: true, result, msg: answer.msg };
  }

  const msg = answer.msg || '网络错误';
  const handled = (useToken ? signOutCodes : []).concat(expected);
  const refusal = { ok: false, code: answer.code, msg, result: fit(answer.result) } as const;
  if (!quiet && !handled.includes(Number(answer.code))) {
    Toast.show(msg);
    // Somebody else may have deleted or changed what was to be changed here, or what a tap asked about.
    const isByTap = !signal || whenLeft === 'end';
    if (useToken && isByTap && reasonOf(refusal)) eventBus.emit(NotificationKeys.kRefusedNotification);
  }
  return refusal;
}

/**
 * The way to ask the cloud for something. Whatever goes wrong has been told to the person when this returns, so a
 * caller only has to know whether it went well:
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

/** The same for requests that take a picture, or several in a list. They have a minute, for which nobody has to stay. */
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
