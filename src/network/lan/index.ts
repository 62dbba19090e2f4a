export { lanClient } from './connection';
export { lanCommand, lanDeviceKey, lanStatusRequest } from './protocol';
