/*
 * Maps the names of the house screens to functions that import them, grouped by the tabs they open
 * in, and adds the parameters of two of these screens to the shared route types.
 */
import { deviceTabs, opensIn } from '../../navigation/routes';
import type { Id } from '../../contract/call';

declare module '../../navigation/routes' {
  interface RouteParams {
    HouseSettingForSaleStaff: undefined;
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
  ...opensIn(['Home', 'Room', 'Smart'], {
    // The import sits inside a function, so the screen's module is not loaded through this entry
    // until that function is called.
    AddHouse: () => import('./AddHouse'),
  }),
  ...opensIn(['Home'], {
    MyHouse: () => import('./MyHouse'),
    HouseSettingForSaleStaff: () => import('./HouseSettingForSaleStaff'),
  }),
  ...opensIn(deviceTabs, {
    JoinHouse: () => import('./JoinHouse'),
    HouseLayout: () => import('./HouseLayout'),
    HouseSetting: () => import('./HouseSetting'),
  }),
};
