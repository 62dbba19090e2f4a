import { codeLibraryHandlers } from './codeLibrary';
import { keysHandlers } from './keys';
import { remoteEditorHandlers } from './remoteEditor';

export const protocoler = { ...codeLibraryHandlers, ...keysHandlers, ...remoteEditorHandlers };
