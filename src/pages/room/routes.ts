import type { RouteTable } from '../../components/lazyScreen';

declare module '../../config/routes' {
  interface RouteParams {
    SelectFloor: { currentFloors: number[]; callBack: (floors: number[]) => void };
  }
}

export const roomRoutes: RouteTable = {
  AddRoom: () => import('./AddRoom'),
  SelectFloor: () => import('./SelectFloor'),
  SelectDefaultImage: () => import('./SelectDefaultImage'),
};
