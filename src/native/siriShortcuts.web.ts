import { NotificationKeys } from '../config/constants';
import type { Id } from '../contract/call';
import { emitFromPhone } from './notices/intents';

const known = new Set<string>();

/** The played iPhone adds a shortcut at once. Adding it again counts as a change. */
function add(shortcut: string): void {
  emitFromPhone(NotificationKeys.kRNAddSiriSuccess, known.has(shortcut) ? 2 : 1);
  known.add(shortcut);
}

export const addSceneToSiriShortCut = (sceneId: Id, _name: string): void => add(`scene ${sceneId}`);

export const addDeviceOrderToSiriShortCut = (deviceId: Id, _name: string, order: 0 | 1): void =>
  add(`device ${deviceId} ${order}`);
