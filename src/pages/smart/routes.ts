import { allTabs, opensIn, type Place } from '../../navigation/routes';
import type { Id } from '../../contract/call';
import type { SmartCondition, SmartExecute, SmartRelation } from '../../contract/smart/smart';

/** Screens that pick a condition for an automation of `Place`. They close themselves and the menu that opened them. */
type PicksCondition = Place & { callBack: (condition: SmartCondition) => void };

/** Screens that pick an action in the same way; `type` is its `executeType`. */
type PicksExecute<Type extends number> = Place & { type: Type; callBack: (execute: SmartExecute) => void };

declare module '../../navigation/routes' {
  interface RouteParams {
    Smart: undefined;
    SmartRecommend: undefined;
    /** `conditionType`: 1 for conditions that start the automation, 2 for those that are checked then. */
    AddCondition: PicksCondition & {
      conditionType: 1 | 2;
      conditionRelation: SmartRelation;
      conditionList?: SmartCondition[];
    };
    /** With `duringData` it edits that period, and closes only itself. */
    SmartDuring: { duringData?: SmartCondition; callBack: (condition: SmartCondition) => void };
    SmartOutdoorWeather: { callBack: (condition: SmartCondition) => void };
    SmartDevices: PicksCondition;
    /** Scenes in `conditionList` cannot be picked again. */
    SmartScene: PicksCondition & { conditionList?: SmartCondition[] };

    /** `intelligentId` 0: a new automation. */
    AddExecute: Place & {
      intelligentId: Id;
      executeList: SmartExecute[];
      callBack: (executes: SmartExecute | SmartExecute[]) => void;
    };
    ExecuteSmart: PicksExecute<2> & { intelligentId: Id };
    ExecuteScene: PicksExecute<3> & { executeList?: SmartExecute[] };
    ExecuteSelectDevice: Place & {
      type: 4;
      filterType: 2;
      floorType: 9;
      callBack: (executes: SmartExecute[]) => void;
    };
    /** `isEdited`: the message exists already, and only this screen closes. */
    ExecuteNotification: Pick<SmartExecute, 'intelligentExecuteId' | 'notify' | 'notificationList'> & {
      type: 1;
      isEdited?: boolean;
      callBack: (execute: SmartExecute) => void;
    };
  }
}

export const smartRoutes = {
  ...opensIn(['Smart'], {
    Smart: () => import('./Smart'),
    SmartRecommend: () => import('./SmartRecommend'),
  }),
  ...opensIn(['Home', 'Room', 'Smart'], {
    AddSmart: () => import('./AddSmart'),
    AddCondition: () => import('./conditions/AddCondition'),
    AddExecute: () => import('./results/AddExecute'),
    ExecuteDeviceList: () => import('./results/ExecuteDeviceList'),
    ExecuteScene: () => import('./results/ExecuteScene'),
    ExecuteSelectDevice: () => import('./results/ExecuteSelectDevice'),
    ExecuteSmart: () => import('./results/ExecuteSmart'),
    ExecuteNotification: () => import('./results/ExecuteNotification'),
    SmartDevices: () => import('./conditions/SmartDevices'),
    SmartDuring: () => import('./conditions/SmartDuring'),
    SmartOutdoorWeather: () => import('./conditions/SmartOutdoorWeather'),
    SmartScene: () => import('./conditions/SmartScene'),
  }),
  ...opensIn(allTabs, {
    EffectTime: () => import('./EffectTime'),
    ExecuteDevice: () => import('./results/ExecuteDevice'),
    SmartTiming: () => import('./conditions/SmartTiming'),
  }),
};
