/*
 * Joins the request declarations of the separate areas into one map and derives from it the types
 * that tie a request's key to its body and its result. It holds types alone, so nothing of it
 * runs. A call such as `callCloud` infers `Key` from its first argument; `BodyOf` then checks the
 * params, and `ResultOf` types the answer. Two areas may not declare the same key with different
 * types: `CloudApi` would no longer compile.
 */
import type { AccountApi } from './account';
import type { ActionsApi } from './actions';
import type { AuthorisationApi } from './authorisation';
import type { DaliApi } from './dali';
import type { DaliSettingApi } from './daliSetting';
import type { DependencyApi } from './dependency';
import type { DeviceApi } from './device';
import type { DeviceSettingApi } from './deviceSetting';
import type { GatewayApi } from './gateway';
import type { GatewaySettingApi } from './gatewaySetting';
import type { GatewayDevicesApi } from './gatewayDevices';
import type { HomeApi } from './home';
import type { HouseApi } from './house';
import type { InvitationApi } from './invitation';
import type { LampsApi } from './lamps';
import type { LayoutApi } from './layout';
import type { LimitsApi } from './limits';
import type { LockSetupApi } from './lockSetup';
import type { LoginRecordApi } from './loginRecord';
import type { LogsApi } from './logs';
import type { ParametersApi } from './parameters';
import type { MemberApi } from './member';
import type { MessageApi } from './message';
import type { NewDeviceApi } from './newDevice';
import type { PlacesApi } from './places';
import type { ProvisioningApi } from './provisioning';
import type { PushSettingApi } from './pushSetting';
import type { RelayGatewayApi } from './relayGateway';
import type { RhythmApi } from './rhythm';
import type { RoomApi } from './room';
import type { RoomsApi } from './rooms';
import type { SceneApi } from './scene';
import type { SmartApi } from './smart';
import type { ShareApi } from './share';
import type { TimerApi } from './timer';

/**
 * Every request that the app sends, by its key in `NetUrls`. The client takes its types from here and the
 * stand-in cloud answers the same ones, so a request exists once it is declared.
 */
export interface CloudApi
  extends
    AccountApi,
    AuthorisationApi,
    DaliApi,
    DaliSettingApi,
    HomeApi,
    HouseApi,
    DeviceApi,
    DeviceSettingApi,
    GatewayApi,
    GatewaySettingApi,
    GatewayDevicesApi,
    InvitationApi,
    LampsApi,
    LayoutApi,
    LimitsApi,
    LockSetupApi,
    LoginRecordApi,
    LogsApi,
    MemberApi,
    MessageApi,
    NewDeviceApi,
    PlacesApi,
    ProvisioningApi,
    PushSettingApi,
    RelayGatewayApi,
    RhythmApi,
    RoomApi,
    RoomsApi,
    SceneApi,
    SmartApi,
    ActionsApi,
    DependencyApi,
    ParametersApi,
    ShareApi,
    TimerApi {}

/**
 * Request functions index `NetUrls` with such a key, so a newly declared request needs its address
 * there too.
 */
export type CloudKey = keyof CloudApi;
export type BodyOf<Key extends CloudKey> = CloudApi[Key]['body'];
/**
 * May include undefined even for a success: `floorAndRoomList` gives `FloorChoice[] | undefined`,
 * so a caller must cope with no list after `ok` is true.
 */
export type ResultOf<Key extends CloudKey> = CloudApi[Key]['result'];
