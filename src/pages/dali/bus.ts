import type { RowStore } from '../../components/list/rowStore';
import { openPanelOf } from '../../components/gateway/openPanelOf';
import type { Navigation } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import type { DaliDeviceRecord } from '../../contract/gateway/dali';
import { useEvent } from '../../utils/eventBus';
import { numberOf } from '../../utils/json';

export const isOffline = ({ deviceIsOnLine }: DaliDeviceRecord) => Number(deviceIsOnLine) === 1;

/** Opens the panel of a lamp or a group, or its settings when it has no panel. */
export function openLamp(lamp: DaliDeviceRecord, navigation: Navigation): void {
  const device = { ...lamp, controllerStatus: isOffline(lamp) ? 0 : 1 };
  openPanelOf(device, navigation);
}

/** Updates `store` by the reports of lamps and groups, so that a blinking lamp blinks on the screen. */
export function useLiveLamps<Row extends DaliDeviceRecord>(store: RowStore<Row>): void {
  useEvent(NotificationKeys.kWebsocketDeviceNotification, ({ deviceId, status, OnLine }) =>
    store.hear(deviceId, (row) => {
      const online = numberOf(OnLine);
      const value = numberOf(status) ?? row.value;
      const deviceIsOnLine = online === undefined ? row.deviceIsOnLine : 1 - online;
      const isSame = value === row.value && deviceIsOnLine === row.deviceIsOnLine;
      return isSame ? undefined : { ...row, value, deviceIsOnLine };
    }),
  );
}
