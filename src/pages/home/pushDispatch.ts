import { NotificationKeys, QZTips, WebsocketKeys } from '../../config/constants';
import type { DeviceMessage } from '../../contract/device/device';
import { fit } from '../../network/answers';
import { noteRefusal } from '../../network/refusals';
import { eventBus } from '../../utils/eventBus';
import { numberOf } from '../../utils/json';

interface WebsocketMessage {
  type?: unknown;
  /** kWh. */
  totalEnergyDay?: unknown;
  /** The house whose owner this person has become. */
  houseName?: unknown;
  /** A sentence that tells who has joined. */
  message?: unknown;
}

/** What the cloud's messages do to the dashboard; everything else goes over the event bus. */
export interface Dashboard {
  showNewHouseAlert: () => void;
  houseBeChanged: (text: string) => void;
  transferOwn: (houseName: unknown) => void;
  newMemberJoin: (message: unknown) => void;
  /** kWh. */
  updateEnergyDay: (energy: number) => void;
}

type Reaction = (message: WebsocketMessage, dashboard: Dashboard) => void;

const reactions = new Map<unknown, Reaction>([
  [WebsocketKeys.newHouse, (_, { showNewHouseAlert }) => showNewHouseAlert()],
  [
    WebsocketKeys.newDeviceData,
    (message) => eventBus.emit(NotificationKeys.kWebsocketDeviceNotification, message as DeviceMessage),
  ],
  [
    WebsocketKeys.newPowerData,
    ({ totalEnergyDay }, { updateEnergyDay }) => {
      const energy = numberOf(totalEnergyDay);
      if (energy !== undefined) updateEnergyDay(energy);
    },
  ],
  [WebsocketKeys.houseBeChanged, (_, { houseBeChanged }) => houseBeChanged(QZTips.houseBeenChanged)],
  [
    WebsocketKeys.floorBeRefeshed,
    () => {
      eventBus.emit(NotificationKeys.kRoomFloorChangeNotification);
      // Devices and scenes show their floors, and members see only what is in the rooms that they may enter. Somebody
      // else has changed that, so the lists reload as after a refusal, which leaves filters and ticks alone.
      noteRefusal();
    },
  ],
  [WebsocketKeys.disableMember, (_, { houseBeChanged }) => houseBeChanged(QZTips.memberDisable)],
  [WebsocketKeys.transferOwnership, ({ houseName }, { transferOwn }) => transferOwn(houseName)],
  [
    WebsocketKeys.newMemberJoin,
    ({ message }, { newMemberJoin }) => {
      eventBus.emit(NotificationKeys.kMemberJoinedNotification);
      newMemberJoin(message);
    },
  ],
  // The environment bar keeps the values of the last house answer.
  [WebsocketKeys.newEnviData, () => {}],
]);

/** Carries out one frame of the push socket. One that cannot be read or carried out must not stop the next. */
export function dispatchPush(data: unknown, dashboard: Dashboard): void {
  try {
    const message = fit(JSON.parse(String(data))) as WebsocketMessage | undefined;
    if (message) reactions.get(message.type)?.(message, dashboard);
  } catch (failure) {
    console.warn('push message', (failure as Error).name);
  }
}
