/*
 * Ties the names of the after-sales screens to their parameters and to the modules that draw them.
 * The declaration serves the type checker, while `afterServiceRoutes` is the value used at run
 * time, so a screen's name has to be spelled alike in both.
 */
import { deviceTabs, opensIn } from '../../navigation/routes';
import type { UserInfo } from '../../contract/account/account';
import type { DebugAuthRecord } from '../../contract/afterService/debugGrants';
import type { Id } from '../../contract/call';

/** `cb` runs once the form was accepted, before it closes. */
interface OrderForm {
  orderCode?: Id;
  cb?: () => void;
}

interface Grant {
  dataInfo: DebugAuthRecord;
  /** Runs once the grant was canceled. */
  callBack?: () => void;
}

/**
 * Declaration merging adds these keys to the `RouteParams` of the navigation module. `undefined`
 * marks a screen without parameters, and `ApplyforDebug` accepts either an object or none.
 */
declare module '../../navigation/routes' {
  interface RouteParams {
    AfterSaleWorkOrder: undefined;
    ApplyDebugRecord: undefined;
    FeedBackHome: undefined;
    AfterSaleHome: undefined;
    MessageAfterSale: undefined;
    AfterApply: undefined;
    AfterLogList: undefined;
    AfterInterface: undefined;
    AfterConfirmInfo: undefined;
    AfterService: { userData?: UserInfo };
    ApplyforDebug: { userData?: UserInfo } | undefined;
    /**
     * `Pick` leaves `orderCode` out, so an object literal that passes one here doesn't compile.
     */
    UserFeedBack: Pick<OrderForm, 'cb'>;
    CreatFeedBack: Pick<OrderForm, 'cb'>;
    AfterLogInfo: Grant;
    HandleIssues: OrderForm;
    CompleteAfterSale: OrderForm;
    RequestForDebug: OrderForm & {
      applyUserName?: string;
      applyUserPhone?: string;
      houseName?: string;
      addressText?: string;
    };
  }
}

/**
 * The loaders wrap dynamic imports, so a screen's module is fetched when its loader is called, not
 * when this table is built. Both groups are spread into one object, where a name given twice would
 * keep the later loader.
 */
export const afterServiceRoutes = {
  ...opensIn(['User'], {
    AfterService: () => import('./AfterService'),
    AfterSaleWorkOrder: () => import('./AfterSaleWorkOrder'),
    UserFeedBack: () => import('./UserFeedBack'),
    ApplyforDebug: () => import('./ApplyforDebug'),
    ApplyDebugRecord: () => import('./ApplyDebugRecord'),
    FeedBackHome: () => import('./FeedBackHome'),
    CreatFeedBack: () => import('./CreatFeedBack'),
    HandleIssues: () => import('./HandleIssues'),
    RequestForDebug: () => import('./RequestForDebug'),
    AfterSaleHome: () => import('./AfterSaleHome'),
    MessageAfterSale: () => import('./MessageAfterSale'),
    AfterApply: () => import('./AfterApply'),
    AfterLogList: () => import('./AfterLogList'),
    AfterLogInfo: () => import('./AfterLogInfo'),
    AfterInterface: () => import('./AfterInterface'),
    AfterConfirmInfo: () => import('./AfterConfirmInfo'),
  }),
  ...opensIn(deviceTabs, {
    IssueDetail: () => import('./IssueDetail'),
    CompleteAfterSale: () => import('./CompleteAfterSale'),
  }),
};
