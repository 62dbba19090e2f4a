import type { CloudApi } from '../../src/network/contract';
import type { AnyHandler, HandlersOf } from '../handler';
import { accountHandlers } from './account';
import { actionsHandlers } from './actions';
import { authorisationHandlers } from './authorisation';
import { daliHandlers } from './dali';
import { daliSettingHandlers } from './daliSetting';
import { dependencyHandlers } from './dependency';
import { deviceHandlers } from './device';
import { deviceSettingHandlers } from './deviceSetting';
import { gatewayHandlers } from './gateway';
import { gatewaySettingHandlers } from './gatewaySetting';
import { gatewayDevicesHandlers } from './gatewayDevices';
import { homeHandlers } from './home';
import { houseHandlers } from './house';
import { invitationHandlers } from './invitation';
import { lampsHandlers } from './lamps';
import { layoutHandlers } from './layout';
import { limitsHandlers } from './limits';
import { lockSetupHandlers } from './lockSetup';
import { loginRecordHandlers } from './loginRecord';
import { logsHandlers } from './logs';
import { parametersHandlers } from './parameters';
import { memberHandlers } from './member';
import { messageHandlers } from './message';
import { newDeviceHandlers } from './newDevice';
import { placesHandlers } from './places';
import { provisioningHandlers } from './provisioning';
import { pushSettingHandlers } from './pushSetting';
import { relayGatewayHandlers } from './relayGateway';
import { rhythmHandlers } from './rhythm';
import { roomHandlers } from './room';
import { roomsHandlers } from './rooms';
import { sceneHandlers } from './scene';
import { smartHandlers } from './smart';
import { shareHandlers } from './share';
import { timerHandlers } from './timer';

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
