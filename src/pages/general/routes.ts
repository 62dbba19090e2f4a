import type { RouteTable } from '../../components/lazyScreen';

declare module '../../config/routes' {
  interface RouteParams {
    /** `callBack` runs when the pages end on a blank one. */
    Authorize: { url: string; title: string; callBack?: () => void };
    /** The caller closes the screen, once it has done with the name what it wants. */
    ReName: {
      title: string;
      name?: string;
      maxLength?: number;
      isAllowEmpty?: boolean;
      subTips?: string;
      callBack: (name: string) => void;
    };
    /** 1 user agreement, 2 privacy policy, 3 camera service agreement, 4 camera privacy policy. */
    Protocol: { title: string; type: 1 | 2 | 3 | 4 };
  }
}

/** Screens that know nothing of who opened them. */
export const generalRoutes: RouteTable = {
  Authorize: () => import('./Authorize'),
  ReName: () => import('./ReName'),
  Protocol: () => import('./Protocol'),
};
