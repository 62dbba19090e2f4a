import type { HandlerTable } from '../handler';
import { accountHandlers } from './account';
import { actionsHandlers } from './actions';
import { deviceHandlers } from './device';
import { homeHandlers } from './home';
import { logsHandlers } from './logs';
import { placesHandlers } from './places';
import { sceneHandlers } from './scene';
import { timerHandlers } from './timer';

/** By path. */
export const allHandlers: HandlerTable = {
  ...accountHandlers,
  ...homeHandlers,
  ...deviceHandlers,
  ...logsHandlers,
  ...placesHandlers,
  ...sceneHandlers,
  ...actionsHandlers,
  ...timerHandlers,
};
