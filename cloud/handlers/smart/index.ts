/*
 * Merges the handler tables for scenes, automations, templates and timers; if two held the same
 * path, the later one would win.
 */
import { actionsHandlers } from './actions';
import { sceneHandlers } from './scene';
import { sceneLinksHandlers } from './sceneLinks';
import { smartHandlers } from './smart';
import { templatesHandlers } from './templates';
import { timerHandlers } from './timer';

export const smart = {
  ...actionsHandlers,
  ...sceneHandlers,
  ...sceneLinksHandlers,
  ...smartHandlers,
  ...templatesHandlers,
  ...timerHandlers,
};
