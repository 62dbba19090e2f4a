import { deviceTabs, opensIn } from '../../navigation/routes';
import type { Id } from '../../contract/call';
import type { ExecuteActionMap } from '../../utils/actions';
import type { RepeatType } from '../../contract/smart/timer';

declare module '../../navigation/routes' {
  interface RouteParams {
    /** The timers of a device or of a scene; `callBack` runs after every change in `Setting_AddTiming`. */
    Setting_TimingList: {
      deviceData?: { id?: Id };
      sceneId?: Id;
      isJuniorUser?: boolean;
      callBack?: () => void;
    };
    Setting_AddTiming: {
      title: string;
      sceneId?: Id;
      deviceId?: Id;
      timerId?: Id;
      uuid?: string;
      status?: 0 | 1;
      type?: RepeatType;
      /** Weekdays, as in `Repeat`. */
      selects?: string;
      /** Today at the timer's time. */
      currentDate?: Date;
      deviceStatus?: ExecuteActionMap;
      callBack?: () => void;
    };
  }
}

export const timerRoutes = {
  ...opensIn(deviceTabs, {
    Setting_TimingList: () => import('./TimingList'),
    Setting_AddTiming: () => import('./AddTiming'),
  }),
  ...opensIn(['User'], {
    TimingManager: () => import('./TimingManager'),
  }),
};
