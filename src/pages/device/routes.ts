import type { RouteTable } from '../../components/lazyScreen';
import type { CurtainType } from '../../components/panel/motions';
import type { PanelRouteParams } from '../../components/panel/usePanel';
import type { Id } from '../../network/contract/call';

declare module '../../config/routes' {
  interface RouteParams {
    AirConditioner: PanelRouteParams;
    SwitchPannel: PanelRouteParams;
    FlashLightWebPannel: PanelRouteParams;
    ScrollCurtainsDebug: { deviceId?: Id; curtainType?: CurtainType };
  }
}

export const deviceRoutes: RouteTable = {
  LightPanel: () => import('./LightPanel'),
  SwitchPannel: () => import('./SwitchPannel'),
  DoubleLightPanel: () => import('./DoubleLightPanel'),
  ColorLightPanel: () => import('./ColorLightPanel'),
  BleGroupLight: () => import('./BleGroupLight'),
  LoraPannel: () => import('./LoraPannel'),
  FlashLightWebPannel: () => import('./FlashLightWebPannel'),
  RelayLightRead: () => import('./RelayLightRead'),
  Ventilation: () => import('./Ventilation'),
  AirConditioner: () => import('./AirConditioner'),
  WindowCurtains: () => import('./WindowCurtains'),
  ScrollCurtains: () => import('./ScrollCurtains'),
  ScrollAngleCurtains: () => import('./ScrollAngleCurtains'),
  DreamShutter: () => import('./DreamShutter'),
  BleCurtain: () => import('./BleCurtain'),
  CombineWindow: () => import('./CombineWindow'),
  RadioCurtains: () => import('./RadioCurtains'),
  ScrollCurtainsDebug: () => import('./ScrollCurtainsDebug'),
};
