/*
 * Joins the tables of these modules into one that maps request paths to handlers. If two tables
 * shared a path, the one spread later would win.
 */
import { codeLibraryHandlers } from './codeLibrary';
import { controllersHandlers } from './controllers';
import { keysHandlers } from './keys';
import { remoteEditorHandlers } from './remoteEditor';
import { remoteGatewayHandlers } from './remoteGateway';
import { selfLearningHandlers } from './selfLearning';
import { virtualHandlers } from './virtual';

export const protocoler = {
  ...codeLibraryHandlers,
  ...controllersHandlers,
  ...keysHandlers,
  ...remoteEditorHandlers,
  ...remoteGatewayHandlers,
  ...selfLearningHandlers,
  ...virtualHandlers,
};
