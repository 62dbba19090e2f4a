import { Alert } from '../utils/overlays';
import { store } from '.';

/**
 * Tells an ordinary member why not, and answers whether it is one:
 *
 *     if (!refuseJunior(QZTips.limitsCreatRoom)) navigate('AddRoom', …);
 */
export function refuseJunior(reason: string): boolean {
  const isJunior = Number(store.getState().userInfo.memberType) === 2;
  if (isJunior) void Alert.tell(reason, '知道了');
  return isJunior;
}
