import type { Call, Id, Page, Places } from '../call';
import type { OfferedDevice } from '../device/dependency';
import type { Placed } from '../places';
import type { NotificationChannel, SmartExecute, SmartRecord } from './smart';

export interface ActionOption {
  id: Id;
  text: string;
  /** The key of a panel that it is about. */
  panelButtonId?: Id;
}

/** Something of a device that scenes, automations and timers can set. */
export interface ExecuteAttribute {
  text: string;
  /** Under which its value is kept. */
  executeKey?: string;
  /** The kind of device; "color-light" for a colour. The service spells it like this. */
  attrubuteName?: string;
  value?: ActionOption[];
}

export interface DelayDictionary {
  delayList?: ActionOption[];
  /** What can become of an automation or a scene. */
  resultList?: ActionOption[];
}

/** A device that an action can be made of. */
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

/** A picked device, of which the service makes an action. */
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
  /** `type` 2: for timers. The others name the action that is being edited, if there is one. */
  getExecuteByDeviceId: Call<
    { deviceId: Id; type?: 2; sceneDetailId?: Id; intelligentExecuteId?: Id },
    ExecuteAttribute[] | undefined
  >;
  /** As `executeType`: 2 switches an automation, 3 runs a scene, 4 sets a device, also in scenes. */
  getDelayDictionary: Call<{ type: Id }, DelayDictionary | undefined>;
  /**
   * `type` 3 the scenes and 4 the devices that an automation can use; 10 the devices on which the device
   * `intelligentId` can depend. Floor and room 0 are all of them.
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
  /** `id` of the action that sends the message; none: of a new one. */
  getMessageNotification: Call<
    { id?: Id },
    { context?: string; list?: Places<NotificationChannel> } | undefined
  >;
}

declare module '..' {
  interface CloudApi extends ActionsApi {}
}
