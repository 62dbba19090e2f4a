import { Alert, Spinner, Toast } from '../utils/overlays';
import { store } from '.';
import { isManager, roleOf } from './role';
import { updateUserInfo } from './updateUserInfo';

/**
 * Does what ordinary members may not do, or tells them why not. The cloud is asked first whether that still holds, for
 * somebody may have made them an administrator meanwhile, or their role isn't known yet:
 *
 *     void asManager(QZTips.limitsCreatRoom, () => navigate('AddRoom', …));
 */
export async function asManager(reason: string, open: () => void): Promise<void> {
  const who = () => store.getState().userInfo;
  const quiet = roleOf(who()) !== undefined;
  if (isManager(who())) return open();
  let isLeft = false;
  const uncover = Spinner.show(undefined, () => (isLeft = true));
  const isAnswered = await updateUserInfo(undefined, { quiet });
  if (isLeft) return;
  uncover();
  if (isManager(who())) open();
  else if (roleOf(who())) void Alert.tell(reason, '知道了');
  else if (isAnswered) Toast.show('请先添加房屋');
}
