/*
 * Registers the share screens with the device tabs, each loaded through its own import, and adds
 * the parameters of `ShareDetail` to the router's types.
 */
import { deviceTabs, opensIn } from '../../navigation/routes';
import type { Id } from '../../contract/call';

declare module '../../navigation/routes' {
  interface RouteParams {
    ShareDetail: {
      id: Id;
      name: string;
      /** "yyyy-MM-dd". */
      beginDate: string;
      endDate: string;
      callBack: () => void;
    };
  }
}

export const shareRoutes = opensIn(deviceTabs, {
  Setting_Share: () => import('./Share'),
  ShareDetail: () => import('./ShareDetail'),
});
