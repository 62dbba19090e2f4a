import { wallKeyHandlers } from './wallKey';
import { wiredPanelHandlers } from './wiredPanel';
import { wirelessSwitchHandlers } from './wirelessSwitch';

export const switchPanel = { ...wallKeyHandlers, ...wiredPanelHandlers, ...wirelessSwitchHandlers };
