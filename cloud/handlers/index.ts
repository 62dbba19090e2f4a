import type { HandlerTable } from '../handler';
import { accountHandlers } from './account';
import { deviceHandlers } from './device';
import { homeHandlers } from './home';

/** By path. */
export const allHandlers: HandlerTable = { ...accountHandlers, ...homeHandlers, ...deviceHandlers };
