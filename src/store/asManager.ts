import { Alert, Toast } from '../utils/overlays';
import { store } from '.';
import { isManager, roleOf } from './role';
import { updateUserInfo } from './updateUserInfo';

/**
 * Does what ordinary members may not do, or tells them why not. Whoever's role isn't known is asked for first:
 *
 *     void asManager(QZTips.limitsCreatRoom, () => navigate('AddRoom', …));
 */
export async function asManager(reason: string, open: () => void): Promise<void> {
  const who = () => store.getState().userInfo;
  if (!roleOf(who()) && !(await updateUserInfo(undefined, { spinner: true }))) return;
  if (isManager(who())) open();
  else if (roleOf(who())) void Alert.tell(reason, '知道了');
  else Toast.show('请先添加房屋');
}
