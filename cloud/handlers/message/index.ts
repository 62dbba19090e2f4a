/*
 * Merges the handlers for logs, messages and push settings into one.
 */
import { logsHandlers } from './logs';
import { messageHandlers } from './message';
import { pushSettingHandlers } from './pushSetting';

export const message = {
  ...logsHandlers,
  ...messageHandlers,
  ...pushSettingHandlers,
};
