import { setStringAsync } from 'expo-clipboard';
import { Toast } from '../utils/overlays';

/** Copies a text and says so. Browsers allow this only during the tap, so the caller must not await anything before. */
export async function copyText(text: string, done = '已复制'): Promise<void> {
  const isCopied = await setStringAsync(text).catch(() => false);
  Toast.show(isCopied ? done : '复制失败');
}
