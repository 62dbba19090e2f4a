/*
 * Declares the parameters of the report pages and registers a loader for each of them, grouped by
 * the tabs they open in. The pages read the types through `useParams`, and the dynamic imports
 * load a page's module when its loader is called.
 */
import { deviceTabs, opensIn } from '../../navigation/routes';
import type { Id } from '../../contract/call';

/** An entry of the Home tab's environment bar; `tag` is the parameter's key. */
export interface MonitorItem {
  name: string;
  tag: string;
  value: string;
}

/**
 * This merges into the route table's own interface, so the names must match the keys of
 * `reportRoutes` below.
 */
declare module '../../navigation/routes' {
  interface RouteParams {
    ElectricityRank: { houseId: Id; title?: string };
    ElectricityReport: { houseId: Id };
    ElectricityDetail: { houseId: Id };
    Energy: undefined;
    /**
     * The whole object may be left out, unlike for pages that need a `houseId`.
     */
    PriceSetting: { deviceData?: { id?: Id }; callBack?: () => void } | undefined;
    EnvironmentObservation: { houseId: Id; title: string; monitorList?: MonitorItem[] };
    EnvironmentParamsSetting: { houseId: Id; monitorList?: MonitorItem[]; callBack?: () => void };
    /** `type`: the number of an indicator of the air. */
    EnvironmentParams: { type: number; callBack?: () => void };
  }
}

/**
 * The groups are spread into one object, so a name listed twice would keep just its last entry.
 */
export const reportRoutes = {
  ...opensIn(['Home'], {
    ElectricityRank: () => import('./ElectricityRank'),
    ElectricityDetail: () => import('./ElectricityDetail'),
    EnvironmentParamsSetting: () => import('./EnvironmentParamsSetting'),
    EnvironmentParams: () => import('./EnvironmentParams'),
  }),
  ...opensIn(['Home', 'User'], {
    ElectricityReport: () => import('./ElectricityReport'),
    EnvironmentObservation: () => import('./EnvironmentObservation'),
  }),
  ...opensIn(['User'], {
    Energy: () => import('./Energy'),
  }),
  ...opensIn(deviceTabs, {
    PriceSetting: () => import('./PriceSetting'),
  }),
};
