export { lanClient } from './connection';
export {
  lanCommand,
  lanDeviceKey,
  lanSceneRequest,
  lanStatusRequest,
  type LanRow,
  type ListTag,
} from './protocol';
