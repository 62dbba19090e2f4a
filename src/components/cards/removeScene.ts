/*
 * Asks the cloud to remove a scene and tells the rest of the app over the event bus once that has
 * succeeded. The same announcement follows whether the first request is enough or the pushed
 * screen calls back later.
 */
import { NotificationKeys } from '../../config/constants';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { SmartRecord } from '../../contract/smart/smart';
import { eventBus } from '../../utils/eventBus';
import type { Navigation } from '../../navigation/useNavigation';

function announce() {
  eventBus.emit(NotificationKeys.kSceneInfoNotification);
  eventBus.emit(NotificationKeys.kSceneFloorNotification);
  eventBus.emit(NotificationKeys.kHouseInfoNotification);
}

/** Deletes a scene. If automations would be deleted with it, a screen first shows them and asks again. */
export async function removeScene({ push }: Navigation, sceneId: Id, onRemoved?: () => void): Promise<void> {
  const answer = await callCloud('delSceneCheck', { id: sceneId }, { spinner: true, expected: 1000 });
  if (answer.ok) {
    announce();
    onRemoved?.();
  } else if (Number(answer.code) === 1000) {
    // Code 1000 hands the records of the answer to the next screen, or an empty list if there are
    // none. After any other failure, neither an event nor `onRemoved` follows.
    push('SceneDelete', {
      sceneId,
      data: (answer.result as SmartRecord[] | undefined) ?? [],
      callBack() {
        announce();
        eventBus.emit(NotificationKeys.kSmartListChangeNotification);
        onRemoved?.();
      },
    });
  }
}
