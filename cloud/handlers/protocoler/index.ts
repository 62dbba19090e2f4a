import { codeLibraryHandlers } from './codeLibrary';
import { controllersHandlers } from './controllers';
import { keysHandlers } from './keys';
import { remoteEditorHandlers } from './remoteEditor';
import { selfLearningHandlers } from './selfLearning';

export const protocoler = {
  ...codeLibraryHandlers,
  ...controllersHandlers,
  ...keysHandlers,
  ...remoteEditorHandlers,
  ...selfLearningHandlers,
};
