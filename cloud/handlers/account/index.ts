/*
 * Merges three handler tables into one; for a repeated path the later table wins.
 */
import { accountHandlers } from './account';
import { authorisationHandlers } from './authorisation';
import { loginRecordHandlers } from './loginRecord';

export const account = {
  ...accountHandlers,
  ...authorisationHandlers,
  ...loginRecordHandlers,
};
