/*
 * Declares the parameters of the lighting screens and tells the navigation where each one opens.
 * Types and loaders are tied only by the screen names, so a renamed screen must change in both
 * places.
 */
import { deviceTabs, opensIn } from '../../navigation/routes';
import type { Id } from '../../contract/call';
import type { DaliGroupRecord } from '../../contract/gateway/dali';
import type { GatewayRecord } from '../../contract/gateway/gateway';

/** `callBack`: once the gateway's lists have changed. */
interface BusParams {
  getwayData: GatewayRecord;
  title: string;
  callBack?: () => void;
}

/**
 * Merges into the shared `RouteParams`, so that params are checked by screen name wherever that
 * type is used.
 */
declare module '../../navigation/routes' {
  interface RouteParams {
    DaliScanResult: BusParams;
    DaliAddGroup: BusParams;
    DaliGroupSetting: BusParams & { groupData: DaliGroupRecord };
    /** `deviceIds`: the lamps that are in the group so far. */
    DaliGroupAddDevice: Pick<BusParams, 'getwayData' | 'callBack'> & {
      groupData: { deviceId: Id };
      deviceIds?: Id[];
    };
    DaliDeviceGroup: { deviceId: Id };
  }
}

/**
 * Each screen sits behind a dynamic import and is loaded when its function is first called, not
 * with this table.
 */
export const daliRoutes = {
  ...opensIn(['User'], {
    DaliHome: () => import('./DaliHome'),
    DaliScanResult: () => import('./DaliScanResult'),
    DaliAddGroup: () => import('./DaliAddGroup'),
    DaliGroupSetting: () => import('./DaliGroupSetting'),
    DaliGroupAddDevice: () => import('./DaliGroupAddDevice'),
  }),
  ...opensIn(deviceTabs, {
    DaliDeviceGroup: () => import('./DaliDeviceGroup'),
    DaliCCTLightSetting: () => import('./DaliCCTLightSetting'),
  }),
};
