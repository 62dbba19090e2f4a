import type { RouteTable } from '../../navigation/routes';
import type { Id } from '../../contract/call';

declare module '../../navigation/routes' {
  interface RouteParams {
    HouseSetting: {
      title: string;
      id: Id;
      name: string;
      /** Address of its picture. */
      img?: string;
      isDefaultHouse?: boolean;
      callBack?: () => void;
      deleteCallBack?: () => void;
    };
  }
}

export const houseRoutes = {
  AddHouse: () => import('./AddHouse'),
  MyHouse: () => import('./MyHouse'),
  JoinHouse: () => import('./JoinHouse'),
  HouseLayout: () => import('./HouseLayout'),
  HouseSetting: () => import('./HouseSetting'),
  HouseSettingForSaleStaff: () => import('./HouseSettingForSaleStaff'),
} satisfies RouteTable;
