/*
 * Registers the voice screens in all tabs.
 */
import { allTabs, opensIn } from '../../navigation/routes';

declare module '../../navigation/routes' {
  interface RouteParams {
    VoiceControlPage: undefined;
    VoiceQuestion: undefined;
  }
}

/**
 * All three routes share this import, so the first one opened loads the code for the others.
 */
const assistant = () => import('./screens');

export const voiceRoutes = opensIn(allTabs, {
  VoiceControlPage: async () => ({ default: (await assistant()).VoiceControlPage }),
  VoiceQuestion: async () => ({ default: (await assistant()).VoiceQuestion }),
  VoiceSetting: async () => ({ default: (await assistant()).VoiceSetting }),
});
