import { NativeModules } from 'react-native';
import type { Id } from '../contract/call';

/** Lets Siri run a scene. */
export function addSceneToSiriShortCut(sceneId: Id, name: string): void {
  NativeModules.TevoRNUtils?.addSceneToSiriShortCut(sceneId, name);
}

/** Lets Siri switch a device: 1 on, 0 off. The result comes as `kRNAddSiriSuccess`. */
export function addDeviceOrderToSiriShortCut(deviceId: Id, name: string, order: 0 | 1): void {
  NativeModules.TevoRNUtils?.addDeviceOrderToSiriShortCut(deviceId, name, order);
}
