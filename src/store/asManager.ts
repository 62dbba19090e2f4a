import { Alert, Spinner, Toast } from '../utils/overlays';
import { store } from '.';
import { isJunior, roleOf } from './role';
import { updateUserInfo } from './updateUserInfo';

/**
 * Runs `open`, but only tells ordinary members `reason`. Before it refuses, it asks the cloud for the person's role,
 * which may be unknown or have changed:
 *
 *     void asManager(QZTips.limitsCreatRoom, () => navigate('AddRoom', …));
 */
export async function asManager(reason: string, open: () => void): Promise<void> {
  const who = () => store.getState().userInfo;
  const quiet = roleOf(who()) !== undefined;
  if (!isJunior(who())) return open();
  let isLeft = false;
  const uncover = Spinner.show(undefined, () => (isLeft = true));
  const isAnswered = await updateUserInfo(undefined, { quiet });
  if (isLeft) return;
  uncover();
  if (!isJunior(who())) open();
  else if (roleOf(who())) void Alert.tell(reason, '知道了');
  else if (isAnswered) Toast.show('请先添加房屋');
}
