import { opensIn } from '../../navigation/routes';
import type { DeviceMessageSummary, MessageCategory } from '../../contract/message/message';

declare module '../../navigation/routes' {
  interface RouteParams {
    MessageType: undefined;
    MessageSetting: undefined;
    MessageManage: undefined;
    /** `callBack`: after all messages of devices were marked as read. */
    Message: { callBack?: () => void } | undefined;
    /** `deviceData`: the device whose messages show; `selectType`: opens with messages ready to be chosen. */
    MessageDetailList: {
      title?: string;
      subTitle?: string;
      type: MessageCategory;
      deviceData?: DeviceMessageSummary;
      selectType?: boolean;
    };
    /** `time` in epoch milliseconds. */
    MessageDetail: { title?: string; time: number; content?: string };
    /** `callBack` saves the new value, and returns whether that went well. */
    DeviceMessageManage: { jpushAlarm: 0 | 1; callBack: (jpushAlarm: 0 | 1) => Promise<boolean> };
  }
}

export const messageRoutes = opensIn(['User'], {
  Message: () => import('./Message'),
  MessageDetailList: () => import('./MessageDetailList'),
  MessageDetail: () => import('./MessageDetail'),
  MessageType: () => import('./MessageType'),
  MessageSetting: () => import('./MessageSetting'),
  DeviceMessageManage: () => import('./DeviceMessageManage'),
  MessageManage: () => import('./MessageManage'),
});
