import { NotificationKeys } from '../config/constants';
import { NetParams } from '../config/environment';
import { appendFile, type PickedFile } from '../native/pictures/filePart';
import { eventBus } from '../utils/eventBus';
import { Toast } from '../utils/overlays';
import { getFullApiUrl } from './hosts';
import { UserTokenStore } from './userTokenStore';

/** The form of every answer and every failure. Only a missing token is thrown, in the same form. */
export interface ApiResponse<Result = unknown> {
  /** 0 is success, as a number or as text; missing when no answer came. */
  code?: number | string;
  msg?: string;
  result?: Result;
  isSuccess?: boolean;
}

export interface PostOptions {
  /** An API path, or a whole address. */
  url: string;
  params?: object;
  /** False for requests that work before the sign-in. */
  useToken?: boolean;
  /** Seconds. */
  timeout?: number;
  signal?: AbortSignal;
}

export interface PictureOptions extends Omit<PostOptions, 'useToken'> {
  filePath?: string;
  fileName?: string;
  filePaths?: PickedFile[];
}

const JSON_HEADERS = { Accept: 'application/json', 'Content-Type': 'application/json' };

async function tokenOrReject(): Promise<string> {
  const record = await UserTokenStore.get();
  if (!record) throw { code: NetParams.noTokenErrorCode, msg: 'token不存在' } satisfies ApiResponse;
  return record.token;
}

/** Ends only the sign-in whose token was refused: a late answer must not end a newer one. */
async function signOut(expired: string | undefined, msg: string | undefined) {
  if (!expired || !(await UserTokenStore.end(expired))) return;
  eventBus.emit(NotificationKeys.kLogoutNotification);
  Toast.show(msg);
}

async function mapAnswer(given: ApiResponse, token: string | undefined): Promise<ApiResponse> {
  // `msg` is shown to people, so anything but text is dropped.
  const answer = typeof given.msg === 'string' ? given : { ...given, msg: undefined };
  switch (String(answer.code ?? '')) {
    case NetParams.networkTokenOutdatedCode:
      await signOut(token, answer.msg);
      return { ...answer, isSuccess: false };
    case String(NetParams.networkTimeout):
      return { ...answer, isSuccess: false, msg: '网络超时' };
    case '0':
      return { ...answer, isSuccess: true };
    case '':
      return { ...answer, msg: '请求错误，请稍后重试' };
    default:
      return answer;
  }
}

function mapFailure({ name }: Error): ApiResponse {
  if (name === 'AbortError') return { isSuccess: false, msg: '请求中止', code: NetParams.networkBreak };
  return { msg: name === 'SyntaxError' ? '服务异常，请稍后重试' : '请求失败，请稍后重试' };
}

async function exchange(url: string, init: RequestInit, token?: string): Promise<ApiResponse> {
  const shown = url.split('?')[0];
  console.log(init.method, shown);
  let answer: ApiResponse;
  try {
    const body: unknown = await (await fetch(url, init)).json();
    answer = await mapAnswer(body instanceof Object ? body : {}, token);
  } catch (failure) {
    answer = mapFailure(failure as Error);
  }
  console.log(shown, answer.code, answer.msg);
  return answer;
}

/** A timeout doesn't abort the request: its late answer may still tell that the sign-in has expired. */
async function race(answer: Promise<ApiResponse>, seconds: number): Promise<ApiResponse> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<ApiResponse>((resolve) => {
    timer = setTimeout(
      () => resolve({ code: NetParams.networkTimeout, msg: '网络超时,请稍后重试' }),
      seconds * 1000,
    );
  });
  try {
    return await Promise.race([answer, timeout]);
  } finally {
    clearTimeout(timer);
  }
}

export async function postJson<Result = unknown>({
  url,
  params,
  useToken = true,
  timeout = NetParams.networkTimeout,
  signal,
}: PostOptions): Promise<ApiResponse<Result>> {
  const token = useToken ? await tokenOrReject() : undefined;
  const body = JSON.stringify({ ...params, ...(useToken && { token }), sourceType: 1 });
  const init = { method: 'POST', headers: JSON_HEADERS, body, signal };
  return race(exchange(getFullApiUrl(url), init, token), timeout) as Promise<ApiResponse<Result>>;
}

/** For the few requests without a token, some of them to outside services. */
export async function getRequest<Result = unknown>(
  url: string,
  params: object = {},
): Promise<ApiResponse<Result>> {
  const full = getFullApiUrl(url);
  const query = Object.entries({ ...params, sourceType: 1 })
    .map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`)
    .join('&');
  const address = `${full}${full.includes('?') ? '&' : '?'}${query}`;
  return exchange(address, { method: 'GET', headers: JSON_HEADERS }) as Promise<ApiResponse<Result>>;
}

export async function postPicture<Result = unknown>({
  url,
  filePath,
  fileName,
  filePaths = [],
  params,
  timeout = 60,
  signal,
}: PictureOptions): Promise<ApiResponse<Result>> {
  const token = await tokenOrReject();
  const form = new FormData();
  for (const [key, value] of Object.entries({ ...params, token, sourceType: 1 }))
    form.append(key, String(value));
  for (const file of filePaths) await appendFile(form, 'files', file);
  if (filePaths.length === 0 && filePath) {
    await appendFile(form, 'file', { path: filePath, type: 'multipart/form-data', filename: fileName });
  }
  // No `Content-Type` here: `fetch` adds it, with the boundary of the form.
  const init = {
    method: 'POST',
    headers: { Accept: 'application/json' },
    body: form,
    signal,
  };
  return race(exchange(getFullApiUrl(url), init, token), timeout) as Promise<ApiResponse<Result>>;
}
