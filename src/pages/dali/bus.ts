import type { RowStore } from '../../components/list/rowStore';
import { openPanelOf } from '../../components/gateway/openPanelOf';
import type { Navigation } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import type { DaliDeviceRecord } from '../../contract/gateway/dali';
import { useEvent } from '../../utils/eventBus';
import { numberOf } from '../../utils/json';

export const isOffline = ({ deviceIsOnLine }: DaliDeviceRecord) => Number(deviceIsOnLine) === 1;

/** Its panel, or its settings. */
export function openLamp(lamp: DaliDeviceRecord, navigation: Navigation): void {
  const device = { ...lamp, controllerStatus: isOffline(lamp) ? 0 : 1 };
  openPanelOf(device, navigation);
}

/** Keeps lamps and groups as they report themselves: a blinking one is seen to blink. */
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
