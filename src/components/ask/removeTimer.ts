import { callCloud } from '../../network/callCloud';
import { Alert } from '../../utils/overlays';

/** Deletes a timer after asking the person. Returns whether it was deleted. */
export const removeTimer = async (uuid: string) =>
  (await Alert.confirm('确认删除该定时器?', '删除')) &&
  (await callCloud('timerDelete', { uuid }, { spinner: true })).ok;
