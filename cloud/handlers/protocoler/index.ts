import { keysHandlers } from './keys';
import { remoteEditorHandlers } from './remoteEditor';

export const protocoler = { ...keysHandlers, ...remoteEditorHandlers };
