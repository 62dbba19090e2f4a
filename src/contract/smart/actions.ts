import type { Call, Id, Page, Places } from '../call';
import type { OfferedDevice } from '../device/dependency';
import type { Placed } from '../places';
import type { NotificationChannel, SmartExecute, SmartRecord } from './smart';

export interface ActionOption {
  id: Id;
  text: string;
  /** The panel's key that the option belongs to. */
  panelButtonId?: Id;
}

/** An attribute of a device that scenes, automations and timers can set. */
export interface ExecuteAttribute {
  text: string;
  /** The name under which the value is saved. */
  executeKey?: string;
  /** The kind of device; "color-light" for a colour. The service spells it like this. */
  attrubuteName?: string;
  value?: ActionOption[];
}

export interface DelayDictionary {
  delayList?: ActionOption[];
  /** What an action can do to an automation or a scene. */
  resultList?: ActionOption[];
}

/** A device that an action can use. */
export interface ExecuteDeviceRecord extends OfferedDevice {
  deviceIcon?: string;
  attributeTypeName?: string;
  floor?: number;
}

export interface ExecuteSceneRecord extends Placed {
  sceneId: Id;
  sceneName: string;
  dayIconOn?: string;
  nightIconOn?: string;
  iconOff?: string;
  floor?: number;
}

/** A device that somebody has picked. The service turns it into an action. */
export interface PickedDevice extends Placed {
  deviceId: Id;
  name: string;
  attrubuteName?: string;
  dayIcon?: string;
  nightIcon?: string;
  floor?: number;
  executeType: 4;
}

export interface ActionsApi {
  /** `type` 2 is for timers. Scenes and automations give the id of the action being edited, if there is one. */
  getExecuteByDeviceId: Call<
    { deviceId: Id; type?: 2; sceneDetailId?: Id; intelligentExecuteId?: Id },
    ExecuteAttribute[] | undefined
  >;
  /** `type` as in `executeType`: 2 switches an automation, 3 runs a scene, 4 sets a device (also for scenes). */
  getDelayDictionary: Call<{ type: Id }, DelayDictionary | undefined>;
  /**
   * `type`: 3 scenes and 4 devices that an automation can use, 10 devices that the device `intelligentId` can depend
   * on. Floor and room 0 mean all.
   */
  executeTypeV2: Call<
    {
      type: 3 | 4 | 10;
      intelligentId?: Id;
      page?: number;
      businessName?: string;
      roomid?: Id;
      roomId?: Id;
      floor?: number;
    },
    | (Omit<Page<never>, 'list'> & {
        deviceOutList?: ExecuteDeviceRecord[];
        sceneOutList?: ExecuteSceneRecord[];
      })
    | undefined
  >;
  /** The automations that the automation `intelligentId` can switch. */
  smartExecuteList: Call<{ type: 2; intelligentId: Id | null }, SmartRecord[] | undefined>;
  executeSelectDevices: Call<{ deviceDetails: PickedDevice[] }, SmartExecute[] | undefined>;
  /** `id` of the action that sends the message; left out for a new one. */
  getMessageNotification: Call<
    { id?: Id },
    { context?: string; list?: Places<NotificationChannel> } | undefined
  >;
}

declare module '..' {
  interface CloudApi extends ActionsApi {}
}
