import type { CloudApi } from '../../src/contract';
import type { AnyHandler, HandlersOf } from './handler';
import { accountHandlers } from './account/account';
import { actionsHandlers } from './smart/actions';
import { authorisationHandlers } from './account/authorisation';
import { daliHandlers } from './gateway/dali';
import { daliSettingHandlers } from './gateway/daliSetting';
import { dependencyHandlers } from './device/dependency';
import { deviceHandlers } from './device/device';
import { deviceSettingHandlers } from './device/deviceSetting';
import { gatewayHandlers } from './gateway/gateway';
import { gatewaySettingHandlers } from './gateway/gatewaySetting';
import { gatewayDevicesHandlers } from './gateway/gatewayDevices';
import { homeHandlers } from './house/home';
import { houseHandlers } from './house/house';
import { invitationHandlers } from './house/invitation';
import { lampsHandlers } from './device/lamps';
import { layoutHandlers } from './house/layout';
import { limitsHandlers } from './device/limits';
import { lockSetupHandlers } from './connectWifi/lockSetup';
import { loginRecordHandlers } from './account/loginRecord';
import { logsHandlers } from './message/logs';
import { parametersHandlers } from './device/parameters';
import { memberHandlers } from './house/member';
import { messageHandlers } from './message/message';
import { newDeviceHandlers } from './connectWifi/newDevice';
import { placesHandlers } from './places';
import { provisioningHandlers } from './connectWifi/provisioning';
import { pushSettingHandlers } from './message/pushSetting';
import { relayGatewayHandlers } from './gateway/relayGateway';
import { rhythmHandlers } from './device/rhythm';
import { roomHandlers } from './house/room';
import { roomsHandlers } from './house/rooms';
import { sceneHandlers } from './smart/scene';
import { smartHandlers } from './smart/smart';
import { shareHandlers } from './house/share';
import { timerHandlers } from './smart/timer';

/** A request that the contract declares and nobody answers doesn't compile. */
const answered: HandlersOf<CloudApi> = {
  ...accountHandlers,
  ...actionsHandlers,
  ...authorisationHandlers,
  ...daliHandlers,
  ...daliSettingHandlers,
  ...dependencyHandlers,
  ...deviceHandlers,
  ...deviceSettingHandlers,
  ...gatewayHandlers,
  ...gatewaySettingHandlers,
  ...gatewayDevicesHandlers,
  ...homeHandlers,
  ...houseHandlers,
  ...invitationHandlers,
  ...lampsHandlers,
  ...layoutHandlers,
  ...limitsHandlers,
  ...lockSetupHandlers,
  ...loginRecordHandlers,
  ...logsHandlers,
  ...parametersHandlers,
  ...memberHandlers,
  ...messageHandlers,
  ...newDeviceHandlers,
  ...placesHandlers,
  ...provisioningHandlers,
  ...pushSettingHandlers,
  ...relayGatewayHandlers,
  ...rhythmHandlers,
  ...roomHandlers,
  ...roomsHandlers,
  ...sceneHandlers,
  ...smartHandlers,
  ...shareHandlers,
  ...timerHandlers,
};

export const allHandlers: Record<string, AnyHandler | undefined> = answered;
