import { deviceTabs, opensIn } from '../../navigation/routes';
import type { AttributeChoice } from '../../components/actions/ActionPage';
import type { ActionOption, ExecuteAttribute } from '../../contract/smart/actions';
import type { Id } from '../../contract/call';

declare module '../../navigation/routes' {
  interface RouteParams {
    SceneRecommend: undefined;
    SelectDevice: {
      /** Where to look first. */
      floor?: number;
      floorText?: string;
      roomId?: Id;
      roomName?: string;
      /** The scene that gets the devices. */
      sceneId?: Id;
      callBack?: () => void;
      /** Takes the chosen devices in place of a scene. */
      rmdSceneCallBack?: (deviceIds: Id[]) => void;
    };
    /** Sets several attributes of a device; `selectItem` is what stands so far. */
    SenceDeviceList: {
      title: string;
      deviceId: Id;
      list: ExecuteAttribute[];
      /** The delays to choose from. */
      timeList: ActionOption[];
      selectItem?: { id?: Id; executeJson?: string };
      /** The scene that keeps it. */
      sceneId?: Id;
      callBack?: () => void;
      /** Takes what was chosen in place of a scene. */
      rmdSceneCallBack?: (choices: AttributeChoice[], executeJson: string) => void;
    };
    SceneRecommendDetail: { id: Id; title: string };
    /** The automations that a scene switches, and those that it could; `callBack` after some came or went. */
    SenceSmartList: { title: string; sceneId: Id; callBack?: () => void };
    SenceChooseSmart: { title: string; sceneId: Id; callBack?: () => void };
  }
}

export const sceneRoutes = {
  ...opensIn(['Room'], {
    AutoGenerateScene: () => import('./AutoGenerateScene'),
  }),
  ...opensIn(deviceTabs, {
    DeviceCombination: () => import('./DeviceCombination'),
    SceneRecommend: () => import('./SceneRecommend'),
    SceneRecommendDetail: () => import('./SceneRecommendDetail'),
    AddScene: () => import('./AddScene'),
    SelectThumb: () => import('./SelectThumb'),
    SceneSetting: () => import('./SceneSetting'),
    SceneDelete: () => import('./SceneDelete'),
    SettingOtherName: () => import('./SettingOtherName'),
    SenceSmartList: () => import('./SenceSmartList'),
    SenceChooseSmart: () => import('./SenceChooseSmart'),
    SelectDevice: () => import('./SelectDevice'),
    SenceDeviceList: () => import('./SenceDeviceList'),
  }),
  ...opensIn(['Home'], {
    Scene: () => import('./Scene'),
  }),
};
