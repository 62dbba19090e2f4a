import { NotificationKeys } from '../../config/constants';
import { eventBus } from '../../utils/eventBus';
import { parseJson } from '../../utils/json';
import { secureStore } from '../secureStore';

/** What the cloud doesn't have of locks yet. It stays in the phone's protected store, whoever signs out. */
export function lockStore<Row>(name: string) {
  const read = async () => parseJson<Row[]>(await secureStore.getItem(name), []);
  /** One change after the other: none may write back what another has just taken away. */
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
