/*
 * Merges the air and energy handlers into one table by path.
 */
import { airHandlers } from './air';
import { energyHandlers } from './energy';

export const report = {
  ...airHandlers,
  ...energyHandlers,
};
