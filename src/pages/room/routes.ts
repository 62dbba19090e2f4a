/*
 * Lists the room pages with the tabs they open in, five in all tabs or in Room alone being told
 * apart by opensIn. Each page is imported when its loader is called.
 */
import { allTabs, opensIn } from '../../navigation/routes';
import type { Id } from '../../contract/call';
import type { FloorRecord } from '../../contract/places';

/**
 * Merges these entries into the shared RouteParams, which gives useParams and push their types for
 * these pages.
 */
declare module '../../navigation/routes' {
  interface RouteParams {
    Room: undefined;
    RoomDetail: { title: string; roomId: Id; currentFloor?: number; name: string; roomImg?: string };
    FloorsOrder: { floors: FloorRecord[] };
    SelectFloor: { currentFloors: number[]; callBack: (floors: number[]) => void };
  }
}

export const roomRoutes = {
  ...opensIn(['Room'], {
    Room: () => import('./Room'),
    RoomDetail: () => import('./RoomDetail'),
    RoomSelectDevice: () => import('./RoomSelectDevice'),
    FloorsOrder: () => import('./FloorsOrder'),
  }),
  ...opensIn(allTabs, {
    AddRoom: () => import('./AddRoom'),
    SelectFloor: () => import('./SelectFloor'),
    SelectDefaultImage: () => import('./SelectDefaultImage'),
  }),
};
