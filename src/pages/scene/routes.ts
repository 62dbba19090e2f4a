import { deviceTabs, opensIn } from '../../navigation/routes';
import type { AttributeChoice } from '../../components/actions/ActionPage';
import type { ActionOption, ExecuteAttribute } from '../../contract/smart/actions';
import type { Id } from '../../contract/call';

declare module '../../navigation/routes' {
  interface RouteParams {
    SceneRecommend: undefined;
    SelectDevice: {
      /** The place whose devices are listed first. */
      floor?: number;
      floorText?: string;
      roomId?: Id;
      roomName?: string;
      /** The scene that gets the devices. */
      sceneId?: Id;
      callBack?: () => void;
      /** Gets the chosen devices if there is no scene yet. */
      rmdSceneCallBack?: (deviceIds: Id[]) => void;
    };
    /** Sets several attributes of a device; `selectItem` is the present action. */
    SenceDeviceList: {
      title: string;
      deviceId: Id;
      list: ExecuteAttribute[];
      /** The delays to choose from. */
      timeList: ActionOption[];
      selectItem?: { id?: Id; executeJson?: string };
      /** The scene in which the action is saved. */
      sceneId?: Id;
      callBack?: () => void;
      /** Gets the choices if there is no scene yet. */
      rmdSceneCallBack?: (choices: AttributeChoice[], executeJson: string) => void;
    };
    SceneRecommendDetail: { id: Id; title: string };
    /** Lists the automations that a scene switches; `callBack` runs after some were added or removed. */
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
