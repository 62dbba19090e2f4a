import type { Attributes } from '../../../components/panel/fields';
import type { PanelRouteParams } from '../../../components/panel/usePanel';
import type { Id } from '../../../contract/call';
import type { DeviceRecord } from '../../../contract/device/device';
import type { RouteTable } from '../../../navigation/routes';

declare module '../../../navigation/routes' {
  interface RouteParams {
    /** `speakerId`: of the loudspeaker that opened it, which hears of it when it is switched there. */
    Music: PanelRouteParams & { speakerId?: Id; statusCallBack?: (status: 0 | 1) => void };
    VXMusicBox: Omit<PanelRouteParams, 'deviceData'> & {
      deviceData?: Partial<DeviceRecord> & Pick<DeviceRecord, 'deviceId'>;
    };
    /** `deviceInfo`: what the box last said. */
    VXMusicBoxSubareaSetting: { deviceId?: Id; deviceInfo?: Attributes };
  }
}

export const soundRoutes: RouteTable = {
  Music: () => import('./Music'),
  VXMusicBox: () => import('./VXMusicBox'),
  VXMusicBoxSubareaSetting: () => import('./VXMusicBoxSubareaSetting'),
  VoiceBox: () => import('./VoiceBox'),
};
