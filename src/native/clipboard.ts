import { setStringAsync } from 'expo-clipboard';
import { Toast } from '../utils/overlays';

/** Puts a text on the clipboard, and says so. A browser allows it only within the tap: wait for nothing before. */
export async function copyText(text: string, done = '已复制'): Promise<void> {
  const isCopied = await setStringAsync(text).catch(() => false);
  Toast.show(isCopied ? done : '复制失败');
}
