import type { RouteTable } from '../../navigation/routes';
import type { UserInfo } from '../../contract/account/account';

declare module '../../navigation/routes' {
  interface RouteParams {
    AboutUs: { title: string; userData?: UserInfo };
    Questions: { title: string; userData?: UserInfo };
    WechatBind: { userData?: UserInfo } | undefined;
  }
}

export const mineRoutes = {
  User: () => import('./User'),
  UserSetting: () => import('./UserSetting'),
  CloseAccount: () => import('./CloseAccount'),
  Setting: () => import('./Setting'),
  AccountLoginRecord: () => import('./AccountLoginRecord'),
  MemberLoginRecord: () => import('./MemberLoginRecord'),
  LaboratoryList: () => import('./LaboratoryList'),
  ShortCutList: () => import('./ShortCutList'),
  MideaAuthonList: () => import('./MideaAuthonList'),
  AboutUs: () => import('./AboutUs'),
  Questions: () => import('./Questions'),
  WechatBind: () => import('./WechatBind'),
  Authorize: () => import('./Authorize'),
  DebugPage: () => import('./DebugPage'),
  SVGDemo: () => import('./SVGDemo'),
  ScrollViewEnable: () => import('./ScrollViewEnable'),
} satisfies RouteTable;
