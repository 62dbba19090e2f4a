import { NotificationKeys, QZTips, WebsocketKeys } from '../../config/constants';
import type { DeviceMessage } from '../../network/contract/device';
import { eventBus } from '../../utils/eventBus';

export interface PowerData {
  /** kWh. */
  totalEnergyDay?: number | null;
}

interface WebsocketMessage extends PowerData {
  /** The house whose owner this person has become. */
  houseName?: string;
  /** Who joined, as it is to be read. */
  message?: string;
}

/** What the cloud's messages do to the dashboard; everything else goes over the event bus. */
export interface Dashboard {
  showNewHouseAlert: () => void;
  houseBeChanged: (text: string) => void;
  transferOwn: (houseName: string) => void;
  newMemberJoin: (message: string) => void;
  updatePowerData: (power: PowerData) => void;
}

type Reaction = (message: WebsocketMessage, dashboard: Dashboard) => void;

const reactions = new Map<unknown, Reaction>([
  [WebsocketKeys.newHouse, (_, { showNewHouseAlert }) => showNewHouseAlert()],
  [
    WebsocketKeys.newDeviceData,
    (message) => eventBus.emit(NotificationKeys.kWebsocketDeviceNotification, message as DeviceMessage),
  ],
  [WebsocketKeys.newPowerData, (message, { updatePowerData }) => updatePowerData(message)],
  [WebsocketKeys.houseBeChanged, (_, { houseBeChanged }) => houseBeChanged(QZTips.houseBeenChanged)],
  [WebsocketKeys.floorBeRefeshed, () => eventBus.emit(NotificationKeys.kRoomFloorChangeNotification)],
  [WebsocketKeys.disableMember, (_, { houseBeChanged }) => houseBeChanged(QZTips.memberDisable)],
  [WebsocketKeys.transferOwnership, ({ houseName = '' }, { transferOwn }) => transferOwn(houseName)],
  [WebsocketKeys.newMemberJoin, ({ message = '' }, { newMemberJoin }) => newMemberJoin(message)],
  // The environment bar keeps the values of the last house answer.
  [WebsocketKeys.newEnviData, () => {}],
]);

/** Carries out one frame of the push socket. One that cannot be read or carried out must not stop the next. */
export function dispatchPush(data: unknown, dashboard: Dashboard): void {
  try {
    const message = JSON.parse(String(data));
    reactions.get(message?.type)?.(message, dashboard);
  } catch (failure) {
    console.warn('push message', (failure as Error).name);
  }
}
