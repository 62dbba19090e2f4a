/*
 * Registers the shade panels with the app's navigation. The module augmentation tells the type
 * checker which parameters a route name takes, and the table gives the loader that brings in its
 * screen. A new screen needs an entry in both, under the same name.
 */
import type { PanelRouteParams } from '../../../components/panel/usePanel';
import type { RouteTable } from '../../../navigation/routes';
import type { CurtainType } from '../../../components/panel/motions';
import type { Id } from '../../../contract/call';

declare module '../../../navigation/routes' {
  interface RouteParams {
    WindowCurtains: PanelRouteParams;
    ScrollCurtains: PanelRouteParams;
    ScrollAngleCurtains: PanelRouteParams;
    DreamShutter: PanelRouteParams;
    BleCurtain: PanelRouteParams;
    CombineWindow: PanelRouteParams;
    RadioCurtains: PanelRouteParams;
    ScrollCurtainsDebug: { deviceId?: Id; curtainType?: CurtainType };
  }
}

/**
 * `satisfies` checks the table against `RouteTable` but keeps its exact keys in the type.
 */
export const shadeRoutes = {
  WindowCurtains: () => import('./WindowCurtains'),
  ScrollCurtains: () => import('./ScrollCurtains'),
  ScrollAngleCurtains: () => import('./ScrollAngleCurtains'),
  DreamShutter: () => import('./DreamShutter'),
  BleCurtain: () => import('./BleCurtain'),
  CombineWindow: () => import('./CombineWindow'),
  RadioCurtains: () => import('./RadioCurtains'),
  ScrollCurtainsDebug: () => import('./ScrollCurtainsDebug'),
} satisfies RouteTable;
