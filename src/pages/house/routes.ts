import type { RouteTable } from '../../components/lazyScreen';

export const houseRoutes: RouteTable = {
  AddHouse: () => import('./AddHouse'),
  MyHouse: () => import('./MyHouse'),
  HouseLayout: () => import('./HouseLayout'),
};
