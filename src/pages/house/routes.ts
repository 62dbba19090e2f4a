import type { RouteTable } from '../../components/lazyScreen';

export const houseRoutes: RouteTable = {
  AddHouse: () => import('./AddHouse'),
  MyHouse: () => import('./MyHouse'),
  JoinHouse: () => import('./JoinHouse'),
  HouseLayout: () => import('./HouseLayout'),
};
