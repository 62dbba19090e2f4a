import { NotificationKeys } from '../../config/constants';
import { eventBus } from '../../utils/eventBus';
import { parseJson } from '../../utils/json';
import { secureStore } from '../secureStore';

/** Lock data that the cloud doesn't have yet. It stays in the phone's protected store, even after a sign-out. */
export function lockStore<Row>(name: string) {
  const read = async () => parseJson<Row[]>(await secureStore.getItem(name), []);
  /** Runs changes one after another, so that none writes back a row that another has just removed. */
  let changes = Promise.resolve();
  return {
    read,
    change(to: (all: Row[]) => Row[]): Promise<void> {
      const changed = changes.then(async () => {
        await secureStore.setItem(name, JSON.stringify(to(await read())));
        eventBus.emit(NotificationKeys.kLockKeysNotification);
      });
      changes = changed.catch(() => {});
      return changed;
    },
  };
}
