import type { RouteTable } from '../../components/lazyScreen';
import type { Id } from '../../network/contract/call';

declare module '../../config/routes' {
  interface RouteParams {
    SelectDevice: {
      /** Where to look first. */
      floor?: number;
      floorText?: string;
      roomId?: Id;
      roomName?: string;
      /** The scene that gets the devices. */
      sceneId?: Id;
      callBack?: () => void;
      /** Takes the chosen devices in place of a scene. */
      rmdSceneCallBack?: (deviceIds: Id[]) => void;
    };
  }
}

export const sceneRoutes: RouteTable = {
  SelectDevice: () => import('./SelectDevice'),
};
