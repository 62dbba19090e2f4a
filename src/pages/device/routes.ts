/*
 * Maps the names of the device pages to functions that import them, and adds the parameters of
 * some of these names to the navigation's types. The imports at the top are types alone, so
 * reading this table loads no page.
 */
import type { RouteTable } from '../../navigation/routes';
import type { CurtainType } from '../../components/panel/motions';
import type { PanelRouteParams } from '../../components/panel/usePanel';
import type { Id } from '../../contract/call';

/**
 * Merges with the `RouteParams` interface of that module, which is how `useParams` can know what a
 * route carries. A name must be spelt as in the table below.
 */
declare module '../../navigation/routes' {
  interface RouteParams {
    AirConditioner: PanelRouteParams;
    SwitchPannel: PanelRouteParams;
    FlashLightWebPannel: PanelRouteParams;
    /**
     * Both are optional, so the page must cope with having neither.
     */
    ScrollCurtainsDebug: { deviceId?: Id; curtainType?: CurtainType };
  }
}

/**
 * Each `import()` runs when its function is called, not when the table is made. The paths must
 * stay literal for the bundler to find them.
 */
export const deviceRoutes: RouteTable = {
  LightPanel: () => import('./lights/LightPanel'),
  SwitchPannel: () => import('./lights/SwitchPannel'),
  DoubleLightPanel: () => import('./lights/DoubleLightPanel'),
  ColorLightPanel: () => import('./lights/ColorLightPanel'),
  BleGroupLight: () => import('./lights/BleGroupLight'),
  LoraPannel: () => import('./lights/LoraPannel'),
  FlashLightWebPannel: () => import('./lights/FlashLightWebPannel'),
  RelayLightRead: () => import('./lights/RelayLightRead'),
  Ventilation: () => import('./air/Ventilation'),
  AirConditioner: () => import('./air/AirConditioner'),
  WindowCurtains: () => import('./shades/WindowCurtains'),
  ScrollCurtains: () => import('./shades/ScrollCurtains'),
  ScrollAngleCurtains: () => import('./shades/ScrollAngleCurtains'),
  DreamShutter: () => import('./shades/DreamShutter'),
  BleCurtain: () => import('./shades/BleCurtain'),
  CombineWindow: () => import('./shades/CombineWindow'),
  RadioCurtains: () => import('./shades/RadioCurtains'),
  ScrollCurtainsDebug: () => import('./shades/ScrollCurtainsDebug'),
};
