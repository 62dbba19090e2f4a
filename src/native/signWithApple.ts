import { signInAsync } from 'expo-apple-authentication';
import type { AuthAnswer } from './umShareModule';

/** Requests neither name nor email, since the cloud only needs the person's id. */
export async function signWithApple(): Promise<AuthAnswer> {
  try {
    const { user } = await signInAsync();
    return { account: { uid: user } };
  } catch (error) {
    const isCancelled = (error as { code?: string }).code === 'ERR_REQUEST_CANCELED';
    return { message: isCancelled ? '已取消授权' : 'Apple授权失败，请稍后重试' };
  }
}
