/*
 * Declares the parameters of the member pages and maps their names to functions that load them.
 * The types and the table work side by side: useParams and navigate take their types from the
 * merged interface, while the imports run only when a loader is called.
 */
import { opensIn } from '../../navigation/routes';
import type { Flag, Id } from '../../contract/call';
import type { MemberType } from '../../contract/house/member';

/** `memberType` and `isEnabled`: what was chosen in the settings and isn't saved yet. */
interface PermissionParams {
  memberId: Id;
  phoneNum: string;
  memberType?: MemberType;
  isEnabled?: boolean;
  callBack?: () => void;
}

/**
 * Merges into the interface of the routes module, so parameters are typed here without changing
 * that module. The import above makes this an augmentation and not a new module.
 */
declare module '../../navigation/routes' {
  interface RouteParams {
    MemberSetting: {
      phoneNum: string;
      memberId: Id;
      /**
       * An `Id`, not a `MemberType`, since callers may pass the cloud's value as it came, such as
       * the string "2".
       */
      memberType?: Id;
      remark?: string;
      isHouseHolder?: Flag;
      isEnabled?: boolean;
      /** Epoch milliseconds. */
      startTime?: Id;
      endTime?: Id;
      callBack?: () => void;
      deletCallBack?: () => void;
    };
    DevicePermission: PermissionParams;
    RoomPermission: PermissionParams;
    MessagePermission: PermissionParams;
    /** `callBack` after somebody was added. */
    AddMember: { isHouseHolder?: Flag; callBack?: () => void };
    AddMemberByPhone: { isHouseHolder?: Flag; callBack?: () => void };
    TransferWarrning: undefined;
    Transfer: undefined;
  }
}

/**
 * Each key must match the name that callers give to `navigate`, and each module needs a default
 * export.
 */
export const memberRoutes = opensIn(['User'], {
  Member: () => import('./Member'),
  MemberSetting: () => import('./MemberSetting'),
  DevicePermission: () => import('./DevicePermission'),
  RoomPermission: () => import('./RoomPermission'),
  MessagePermission: () => import('./MessagePermission'),
  AddMember: () => import('./AddMember'),
  AddMemberByPhone: () => import('./AddMemberByPhone'),
  TransferWarrning: () => import('./TransferWarrning'),
  Transfer: () => import('./Transfer'),
});
