import type { Attributes } from '../../../components/panel/fields';
import type { PanelRouteParams } from '../../../components/panel/usePanel';
import type { Id } from '../../../contract/call';
import type { DeviceRecord } from '../../../contract/device/device';
import type { RouteTable } from '../../../navigation/routes';

/** A music box, and whether it has just been bound. */
interface NewBox {
  deviceId?: Id;
  serialNumber?: string;
  isFromQRBind?: boolean;
}

declare module '../../../navigation/routes' {
  interface RouteParams {
    VoiceBox: PanelRouteParams;
    /** `speakerId`: the loudspeaker whose panel opened the player; `statusCallBack` runs when it is switched there. */
    Music: PanelRouteParams & { speakerId?: Id; statusCallBack?: (status: 0 | 1) => void };
    VXMusicBox: Omit<PanelRouteParams, 'deviceData'> & {
      deviceData?: Partial<DeviceRecord> & Pick<DeviceRecord, 'deviceId'>;
    };
    /** `deviceInfo`: what the box last said. */
    VXMusicBoxSubareaSetting: { deviceId?: Id; deviceInfo?: Attributes };
    VXMusicBindSuccess: NewBox;
    VXMusicAuthorize: NewBox;
    /** `msg`: the answer of the cloud to the authorization. */
    VXMusicAuthSuccess: NewBox & { isSuccess?: boolean; msg?: string };
    SmartVoiceBox: PanelRouteParams;
    SmartVoiceBoxLocation: {
      deviceId?: Id;
      floor?: Id;
      floorText?: string;
      roomIds?: Id[];
      /** Runs once the place was saved. */
      callBack?: (place: { floor: Id; floorText: string; roomIds: Id[] }) => void;
    };
    /** `boxIcon`: the address of its picture. */
    SmartVoiceBoxLog: { deviceId?: Id; boxIcon?: string };
  }
}

export const soundRoutes = {
  Music: () => import('./Music'),
  VXMusicAuthorize: () => import('./VXMusicAuthorize'),
  VXMusicAuthSuccess: () => import('./VXMusicAuthSuccess'),
  VXMusicBindSuccess: () => import('./VXMusicBindSuccess'),
  VXMusicBox: () => import('./VXMusicBox'),
  VXMusicBoxSubareaSetting: () => import('./VXMusicBoxSubareaSetting'),
  VoiceBox: () => import('./VoiceBox'),
  SmartVoiceBox: () => import('./SmartVoiceBox'),
  SmartVoiceBoxLocation: () => import('./SmartVoiceBoxLocation'),
  SmartVoiceBoxLog: () => import('./SmartVoiceBoxLog'),
} satisfies RouteTable;
