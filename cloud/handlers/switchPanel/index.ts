import { wiredPanelHandlers } from './wiredPanel';

export const switchPanel = { ...wiredPanelHandlers };
