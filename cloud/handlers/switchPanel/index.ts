/*
 * Merges the four handler tables for switch panels into one; for a path in two tables, the later
 * spread would win.
 */
import { panelConfigHandlers } from './panelConfig';
import { wallKeyHandlers } from './wallKey';
import { wiredPanelHandlers } from './wiredPanel';
import { wirelessSwitchHandlers } from './wirelessSwitch';

export const switchPanel = {
  ...panelConfigHandlers,
  ...wallKeyHandlers,
  ...wiredPanelHandlers,
  ...wirelessSwitchHandlers,
};
