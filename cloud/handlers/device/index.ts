/*
 * Merges the handler tables of the device area into one object, keyed by request path. The spreads
 * copy references, so the handlers themselves stay in their modules. Should two tables hold the
 * same path, the later spread replaces the earlier one without an error, so paths must differ.
 */
import { aliasHandlers } from './alias';
import { cameraHandlers } from './camera';
import { dependencyHandlers } from './dependency';
import { deviceHandlers } from './device';
import { deviceSettingHandlers } from './deviceSetting';
import { inductionHandlers } from './induction';
import { doorsHandlers } from './doors';
import { lampsHandlers } from './lamps';
import { limitsHandlers } from './limits';
import { musicHandlers } from './music';
import { parametersHandlers } from './parameters';
import { rhythmHandlers } from './rhythm';
import { wifiLockHandlers } from './wifiLock';
import { robotHandlers } from './robot';

export const device = {
  ...aliasHandlers,
  ...cameraHandlers,
  ...dependencyHandlers,
  ...deviceHandlers,
  ...deviceSettingHandlers,
  ...inductionHandlers,
  ...doorsHandlers,
  ...lampsHandlers,
  ...limitsHandlers,
  ...musicHandlers,
  ...parametersHandlers,
  ...rhythmHandlers,
  ...wifiLockHandlers,
  ...robotHandlers,
};
