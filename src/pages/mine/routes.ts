import type { RouteTable } from '../../components/lazyScreen';

export const mineRoutes: RouteTable = {
  User: () => import('./User'),
  UserSetting: () => import('./UserSetting'),
  CloseAccount: () => import('./CloseAccount'),
  Setting: () => import('./Setting'),
  AccountLoginRecord: () => import('./AccountLoginRecord'),
  MemberLoginRecord: () => import('./MemberLoginRecord'),
  LaboratoryList: () => import('./LaboratoryList'),
  ShortCutList: () => import('./ShortCutList'),
  MideaAuthonList: () => import('./MideaAuthonList'),
};
