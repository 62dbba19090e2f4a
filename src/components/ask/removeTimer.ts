import { callCloud } from '../../network/callCloud';
import { Alert } from '../../utils/overlays';

/** Asks first. Answers whether the timer is gone. */
export const removeTimer = async (uuid: string) =>
  (await Alert.confirm('确认删除该定时器?', '删除')) &&
  (await callCloud('timerDelete', { uuid }, { spinner: true })).ok;
