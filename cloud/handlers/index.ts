import type { HandlerTable } from '../handler';
import { accountHandlers } from './account';
import { deviceHandlers } from './device';
import { homeHandlers } from './home';
import { logsHandlers } from './logs';

/** By path. */
export const allHandlers: HandlerTable = {
  ...accountHandlers,
  ...homeHandlers,
  ...deviceHandlers,
  ...logsHandlers,
};
