import type { PanelRouteParams } from '../../components/panel/usePanel';
import type { Id } from '../../contract/call';
import { allTabs, opensIn, panelStacks } from '../../navigation/routes';

declare module '../../navigation/routes' {
  interface RouteParams {
    VoiceControlPage: undefined;
    VoiceQuestion: undefined;
    IPTVController: PanelRouteParams;
    MettingScreen: PanelRouteParams;
    SmartVoiceBox: PanelRouteParams;
    TVRemoteController: PanelRouteParams;
    Television: PanelRouteParams;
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

const assistant = () => import('./assistant/screens');

export const voiceRoutes = {
  ...opensIn(panelStacks, {
    IPTVController: () => import('./IPTVController'),
    MettingScreen: () => import('./MettingScreen'),
    SmartVoiceBox: () => import('./SmartVoiceBox'),
    SmartVoiceBoxLocation: () => import('./SmartVoiceBoxLocation'),
    SmartVoiceBoxLog: () => import('./SmartVoiceBoxLog'),
    TVRemoteController: () => import('./TVRemoteController'),
    Television: () => import('./Television'),
  }),
  ...opensIn(allTabs, {
    VoiceControlPage: async () => ({ default: (await assistant()).VoiceControlPage }),
    VoiceQuestion: async () => ({ default: (await assistant()).VoiceQuestion }),
    VoiceSetting: async () => ({ default: (await assistant()).VoiceSetting }),
  }),
};
