import { deviceTabs, opensIn } from '../../navigation/routes';

declare module '../../navigation/routes' {
  interface RouteParams {
    /** `callBack` has to close the screen, once it has used the name. */
    ReName: {
      title: string;
      name?: string;
      maxLength?: number;
      isAllowEmpty?: boolean;
      subTips?: string;
      callBack: (name: string) => void;
    };
  }
}

/** Screens that hand one answer back to whoever opened them. */
export const askRoutes = opensIn(deviceTabs, {
  ReName: () => import('./ReName'),
  ChooseDeviceAndScene: () => import('./ChooseDeviceAndScene'),
});
