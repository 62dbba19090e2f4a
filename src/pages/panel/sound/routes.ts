import type { PanelRouteParams } from '../../../components/panel/usePanel';
import type { Id } from '../../../contract/call';
import type { RouteTable } from '../../../navigation/routes';

declare module '../../../navigation/routes' {
  interface RouteParams {
    /** `speakerId`: of the loudspeaker that opened it, which hears of it when it is switched there. */
    Music: PanelRouteParams & { speakerId?: Id; statusCallBack?: (status: 0 | 1) => void };
  }
}

export const soundRoutes: RouteTable = {
  Music: () => import('./Music'),
  VoiceBox: () => import('./VoiceBox'),
};
