import type { AccountApi } from './account/account';
import type { ActionsApi } from './smart/actions';
import type { AuthorisationApi } from './account/authorisation';
import type { DaliApi } from './gateway/dali';
import type { DaliSettingApi } from './gateway/daliSetting';
import type { DependencyApi } from './device/dependency';
import type { DeviceApi } from './device/device';
import type { DeviceSettingApi } from './device/deviceSetting';
import type { GatewayApi } from './gateway/gateway';
import type { GatewaySettingApi } from './gateway/gatewaySetting';
import type { GatewayDevicesApi } from './gateway/gatewayDevices';
import type { HomeApi } from './house/home';
import type { HouseApi } from './house/house';
import type { InvitationApi } from './house/invitation';
import type { LampsApi } from './device/lamps';
import type { LayoutApi } from './house/layout';
import type { LimitsApi } from './device/limits';
import type { LockSetupApi } from './connectWifi/lockSetup';
import type { LoginRecordApi } from './account/loginRecord';
import type { LogsApi } from './message/logs';
import type { ParametersApi } from './device/parameters';
import type { MemberApi } from './house/member';
import type { MessageApi } from './message/message';
import type { NewDeviceApi } from './connectWifi/newDevice';
import type { PlacesApi } from './places';
import type { ProvisioningApi } from './connectWifi/provisioning';
import type { PushSettingApi } from './message/pushSetting';
import type { RelayGatewayApi } from './gateway/relayGateway';
import type { RhythmApi } from './device/rhythm';
import type { RoomApi } from './house/room';
import type { RoomsApi } from './house/rooms';
import type { SceneApi } from './smart/scene';
import type { SmartApi } from './smart/smart';
import type { ShareApi } from './house/share';
import type { TimerApi } from './smart/timer';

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

export type CloudKey = keyof CloudApi;
export type BodyOf<Key extends CloudKey> = CloudApi[Key]['body'];
export type ResultOf<Key extends CloudKey> = CloudApi[Key]['result'];
