/*
 * Merges the handlers for locks, new devices and Wi-Fi setup into one table.
 */
import { lockSetupHandlers } from './lockSetup';
import { newDeviceHandlers } from './newDevice';
import { provisioningHandlers } from './provisioning';

export const connectWifi = {
  ...lockSetupHandlers,
  ...newDeviceHandlers,
  ...provisioningHandlers,
};
