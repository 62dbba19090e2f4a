export { lanClient } from './connection';
export {
  hexCharCodeToStr,
  lanCommand,
  lanDeviceKey,
  lanSceneRequest,
  lanStatusRequest,
  type LanRow,
  type ListTag,
} from './protocol';
