export { lanClient } from './connection';
export {
  hexCharCodeToStr,
  lanCommand,
  lanSceneRequest,
  lanStatusRequest,
  type LanRow,
  type ListTag,
} from './protocol';
