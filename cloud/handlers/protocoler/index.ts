import { keysHandlers } from './keys';

export const protocoler = { ...keysHandlers };
