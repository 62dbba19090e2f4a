import { opensIn } from '../../navigation/routes';

declare module '../../navigation/routes' {
  interface RouteParams {
    TCPSetting: undefined;
    TCP: undefined;
    TCPHome: undefined;
    TCPSceneList: { roomId: string };
    /** A gateway, with the values that the local network gives for it. */
    TCPDeviceList: { order: string; gateId: string; type: string; gateName: string };
  }
}

export const lanRoutes = opensIn(['Login', 'User'], {
  TCPSetting: () => import('./TCPSetting'),
  TCP: () => import('./TCP'),
  TCPHome: () => import('./TCPHome'),
  TCPSceneList: () => import('./TCPSceneList'),
  TCPDeviceList: () => import('./TCPDeviceList'),
});
