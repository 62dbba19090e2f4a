import { LocalStorageKeys, NotificationKeys } from '../config/constants';
import { NetParams } from '../config/environment';
import { NetUrls } from '../config/netUrls';
import { secureStore } from '../native/secureStore';
import { eventBus } from '../utils/eventBus';
import { parseJson } from '../utils/json';
import { Alert, Spinner, Toast } from '../utils/overlays';
import { callCloud } from './callCloud';
import { postJson } from './http';
import { UserTokenStore } from './userTokenStore';

const RETRY_MS = 10_000;

async function readEnded(): Promise<Set<string>> {
  const stored = await secureStore.getItem(LocalStorageKeys.kEndedTokens).catch(() => null);
  const tokens = parseJson<unknown>(stored, []);
  return new Set(Array.isArray(tokens) ? tokens.filter((token) => typeof token === 'string') : []);
}

/** The tokens that the cloud still accepts although their person has signed out. */
let ended: Promise<Set<string>> | undefined;

async function changeEnded(change: 'add' | 'delete', token: string): Promise<void> {
  const tokens = await (ended ??= readEnded());
  tokens[change](token);
  const key = LocalStorageKeys.kEndedTokens;
  const stored = tokens.size
    ? secureStore.setItem(key, JSON.stringify([...tokens]))
    : secureStore.removeItem(key);
  await stored.catch(() => {});
}

let telling: Promise<void> | undefined;
let next: ReturnType<typeof setTimeout> | undefined;

/** Whether the cloud needn't hear of this sign-out any more. */
async function isOver(token: string): Promise<boolean> {
  // A cloud that hasn't heard of the sign-out may have given the same token to the next sign-in.
  if ((await UserTokenStore.get())?.token === token) return true;
  const { code } = await postJson({ url: NetUrls.logout, params: { token }, useToken: false, timeout: 3 });
  return code !== undefined && code !== NetParams.networkTimeout;
}

async function tellAll(): Promise<void> {
  clearTimeout(next);
  for (const token of await (ended ??= readEnded())) {
    if (await isOver(token)) await changeEnded('delete', token);
    else {
      next = setTimeout(() => void tellSignOuts(), RETRY_MS);
      return;
    }
  }
}

/** Tells the cloud about sign-outs that it hasn't heard of, until it answers. */
export function tellSignOuts(): Promise<void> {
  telling ??= tellAll().finally(() => (telling = undefined));
  return telling;
}

/**
 * Forgets the token before the cloud has answered, and even if it can't be reached: other requests under way would
 * otherwise tell the person that they were refused.
 */
export async function signOut(): Promise<void> {
  const uncover = Spinner.show();
  const record = await UserTokenStore.get();
  const removed = UserTokenStore.remove();
  if (record) await changeEnded('add', record.token);
  await Promise.all([removed, tellSignOuts()]);
  uncover();
  eventBus.emit(NotificationKeys.kLogoutNotification);
}

/** Deletes the account for good, and signs out. A refusal changes nothing. */
export async function closeAccount(): Promise<void> {
  const answer = await callCloud('cancellation', {}, { quiet: true, spinner: true });
  if (answer.ok) {
    Toast.show('账号已注销');
    await UserTokenStore.remove();
    eventBus.emit(NotificationKeys.kLogoutNotification);
  } else if (answer.code !== NetParams.networkBreak) await Alert.tell(answer.msg, '知道了');
}
