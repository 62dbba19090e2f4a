/*
 * Loads a gateway's devices as rows keyed by deviceId, and lends the row lookup to
 * useDeviceReports, so that a report about a device outside the list causes no reload.
 */
import type { Id } from '../../contract/call';
import type { GatewayChildRow } from '../../contract/gateway/gatewayDevices';
import { readAll, useCloudList } from '../list/useCloudList';
import { useDeviceReports } from './useDeviceReports';

/** The devices of a gateway, reloaded when they report. */
export function useGatewayDevices(deviceId: Id) {
  const list = useCloudList('setmanageSecond', () => ({ deviceId }), {
    idOf: (device: GatewayChildRow) => device.deviceId,
    read: readAll,
  });
  useDeviceReports((id) => list.store.get(id) !== undefined, list.renew);
  return list;
}
