/*
 * Joins the route tables of the page folders into one record, from which the navigator builds its
 * stacks and start-up takes the first screens to load. Each entry brings the `load` function for
 * the screen's code and the `stacks` that hold it. Where two tables have the same name, the later
 * spread replaces the earlier entry without an error, so names must be unique across folders.
 */
import type { Route, RouteName, StackName } from '../navigation/routes';
import { afterServiceRoutes } from '../pages/afterService/routes';
import { askRoutes } from '../pages/ask/routes';
import { connectWifiRoutes } from '../pages/connectWifi/routes';
import { daliRoutes } from '../pages/dali/routes';
import { deviceSettingRoutes } from '../pages/deviceSetting/routes';
import { gatewayRoutes } from '../pages/gateway/routes';
import { homeRoutes } from '../pages/home/routes';
import { houseRoutes } from '../pages/house/routes';
import { lanRoutes } from '../pages/lan/routes';
import { logRoutes } from '../pages/log/routes';
import { loginRoutes } from '../pages/login/routes';
import { memberRoutes } from '../pages/member/routes';
import { messageRoutes } from '../pages/message/routes';
import { mineRoutes } from '../pages/mine/routes';
import { panelRoutes } from '../pages/panel/routes';
import { protocolerRoutes } from '../pages/protocoler/routes';
import { reportRoutes } from '../pages/report/routes';
import { roomRoutes } from '../pages/room/routes';
import { sceneRoutes } from '../pages/scene/routes';
import { shareRoutes } from '../pages/share/routes';
import { smartRoutes } from '../pages/smart/routes';
import { switchPanelRoutes } from '../pages/switchPanel/routes';
import { timerRoutes } from '../pages/timer/routes';
import { voiceRoutes } from '../pages/voice/routes';

/** Every screen, from the tables of the page folders. */
export const screens: Record<RouteName, Route> = {
  ...afterServiceRoutes,
  ...askRoutes,
  ...connectWifiRoutes,
  ...daliRoutes,
  ...deviceSettingRoutes,
  ...gatewayRoutes,
  ...homeRoutes,
  ...houseRoutes,
  ...lanRoutes,
  ...logRoutes,
  ...loginRoutes,
  ...memberRoutes,
  ...messageRoutes,
  ...mineRoutes,
  ...panelRoutes,
  ...protocolerRoutes,
  ...reportRoutes,
  ...roomRoutes,
  ...sceneRoutes,
  ...shareRoutes,
  ...smartRoutes,
  ...switchPanelRoutes,
  ...timerRoutes,
  ...voiceRoutes,
};

/**
 * A route appears in each stack that its `stacks` lists: one with Home and Room is returned for
 * both, but not for User. The empty array makes `flatMap` drop a route. The cast is needed because
 * `Object.entries` gives its keys as plain strings.
 */
export const screensIn = (stack: StackName) =>
  Object.entries(screens).flatMap(([name, { stacks }]) =>
    stacks.includes(stack) ? (name as RouteName) : [],
  );
