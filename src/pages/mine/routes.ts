/*
 * Maps each screen name of this area to a function that imports its module, so a screen's code is
 * fetched when that function is called. The module declaration merges the parameter types of these
 * screens into the shared RouteParams. The names must agree in both places, because one gives the
 * types and the other finds the screen.
 */
import { deviceTabs, opensIn } from '../../navigation/routes';
import type { UserInfo } from '../../contract/account/account';

declare module '../../navigation/routes' {
  interface RouteParams {
    User: undefined;
    UserSetting: undefined;
    CloseAccount: undefined;
    Setting: undefined;
    AccountLoginRecord: undefined;
    LaboratoryList: undefined;
    ShortCutList: undefined;
    SVGDemo: undefined;
    ScrollViewEnable: undefined;
    AboutUs: { title: string; userData?: UserInfo };
    Questions: { title: string; userData?: UserInfo };
    /**
     * Unlike AboutUs and Questions, which need a title, this one can be opened with no parameters
     * at all.
     */
    WechatBind: { userData?: UserInfo } | undefined;
  }
}

/**
 * The groups are spread into one flat object, so a name repeated in a later group would silently
 * replace the earlier one.
 */
export const mineRoutes = {
  ...opensIn(['User'], {
    User: () => import('./User'),
    UserSetting: () => import('./UserSetting'),
    CloseAccount: () => import('./CloseAccount'),
    Setting: () => import('./Setting'),
    AccountLoginRecord: () => import('./AccountLoginRecord'),
    MemberLoginRecord: () => import('./MemberLoginRecord'),
    LaboratoryList: () => import('./LaboratoryList'),
    ShortCutList: () => import('./ShortCutList'),
    AboutUs: () => import('./AboutUs'),
    Questions: () => import('./Questions'),
    WechatBind: () => import('./WechatBind'),
  }),
  ...opensIn(['Home'], {
    MideaAuthonList: () => import('./MideaAuthonList'),
  }),
  ...opensIn(deviceTabs, {
    Authorize: () => import('./Authorize'),
  }),
  ...opensIn(['Login', 'User'], {
    DebugPage: () => import('./DebugPage'),
    SVGDemo: () => import('./SVGDemo'),
    ScrollViewEnable: () => import('./ScrollViewEnable'),
  }),
};
