/*
 * Merges the handlers of the neighbouring modules into one object; if two modules defined the same
 * path, the later spread would win.
 */
import { homeHandlers } from './home';
import { houseHandlers } from './house';
import { invitationHandlers } from './invitation';
import { layoutHandlers } from './layout';
import { memberHandlers } from './member';
import { roomHandlers } from './room';
import { shareHandlers } from './share';

export const house = {
  ...homeHandlers,
  ...houseHandlers,
  ...invitationHandlers,
  ...layoutHandlers,
  ...memberHandlers,
  ...roomHandlers,
  ...shareHandlers,
};
