import { keyValueStore } from '../../native/keyValueStore';
import { Alert } from '../../utils/overlays';

/** Explains why the phone will ask for something personal. Whoever has agreed under that key is not asked again. */
export async function askConsent(key: string, message: string): Promise<boolean> {
  if ((await keyValueStore.getItem(key)) === '1') return true;
  const buttons = [{ text: '取消' }, { text: '同意' }];
  const isAgreed = (await Alert.open({ title: '权限说明', message, buttons, mustAnswer: true })) === 1;
  if (isAgreed) void keyValueStore.setItem(key, '1');
  return isAgreed;
}
