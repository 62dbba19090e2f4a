/*
 * Describes the rows of the device settings as data: which group a row is in, when it shows, what
 * it displays and what a tap does. A `LinkRow` gets the whole `Hub` and opens a page or acts at
 * once; a `FlagRow` names a field of the record and the request that changes it. The rows keep no
 * state of their own: values are computed from the record handed in, so they follow it when it is
 * loaded again. Groups and rows appear in the order written here.
 */
import { addDeviceToSiri } from '../../components/ask/siri';
import type { Navigation } from '../../navigation/useNavigation';
import { isIOS } from '../../native/platform';
import { callCloud, type CloudAnswer } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { DeviceSettingRecord } from '../../contract/device/deviceSetting';
import { sameId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';
import { placeText } from '../../utils/placeText';
import { powerStates } from './PowerStatus';
import { showRelatedDevices } from './relatedDevices';
import type { DeviceSettingParams } from './useSaveDevice';

/** The device whose settings are open. */
export interface Hub extends Pick<Navigation, 'navigate' | 'push'> {
  record: DeviceSettingRecord;
  /** Parameters for the pages that the rows open. */
  page: Required<DeviceSettingParams>;
  isJunior: boolean;
  showScenes: () => void;
}

interface BaseRow {
  label: string;
  /** The cloud allows the row by this key of `showMenu`. */
  key?: string;
  /**
   * A further condition next to `key`: a row that has both needs both, so a key in `showMenu` does
   * not bring a manager's row to an ordinary member.
   */
  isShown?: (hub: Hub) => boolean;
}

/** Opens a page or does something at once. */
export interface LinkRow extends BaseRow {
  /**
   * Text beside the label, computed from the record; undefined leaves it out.
   */
  value?: (record: DeviceSettingRecord) => string | undefined;
  /** Ordinary members only read it. */
  isGuarded?: boolean;
  open: (hub: Hub) => void;
}

/** Turns something on and off. */
export interface FlagRow extends BaseRow {
  /**
   * Field of the record that holds the state, read with `isOn`.
   */
  flag: keyof DeviceSettingRecord;
  /** Flags that keep this one from changing while they are on, each with the toast that says so. */
  barredBy?: Partial<Record<keyof DeviceSettingRecord, string>>;
  /**
   * `to` is the state wanted, not the present one. The request can be refused, and the toasts of
   * `done` are for success.
   */
  ask: (id: Id, to: 0 | 1) => Promise<CloudAnswer<unknown>>;
  /** Toasts after it was turned off or on. */
  done?: readonly [off: string, on: string];
}

/**
 * The cloud sends flags as numbers, texts or booleans: 1, '1' and true are on; 0, '0', false and a
 * missing value are off, as NaN > 0 is false.
 */
export const isOn = (flag: unknown) => Number(flag) > 0;

const canManage = ({ isJunior }: Hub) => !isJunior;
/**
 * A missing number reads "0个".
 */
const count = (number: Id = 0) => `${number}个`;
const spinner = { spinner: true };

/** 90 minutes are "1小时30分钟"; 0 is no limit. */
export function longestOpenText(longestopen?: Id): string {
  // Missing or unreadable values become NaN and then 0; parts of a minute are dropped.
  const total = Math.floor(Number(longestopen)) || 0;
  const [hours, minutes] = [Math.floor(total / 60), total % 60];
  // `+` binds before `||`, so the last word is used only if both parts are empty. 120 gives 2 and
  // 0, thus "2小时". There is no unit above hours: 1440 reads "24小时".
  return (hours ? `${hours}小时` : '') + (minutes ? `${minutes}分钟` : '') || '永久';
}

/**
 * Only success is announced here; after a refusal the function simply ends.
 */
async function clearCache(deviceId: Id) {
  if ((await callCloud('clearDeviceCache', { deviceId }, spinner)).ok) Toast.show('清除缓存成功');
}

/** Everything that can be set of a device, in groups. */
export const hubRows: (LinkRow | FlagRow)[][] = [
  [
    {
      key: 'auth',
      label: '授权管理',
      open: ({ push, record: { id, serialNumber } }) =>
        push('VXMusicAuthorize', { deviceId: id, serialNumber }),
    },
  ],
  [
    {
      key: 'top',
      label: '置顶',
      flag: 'istop',
      barredBy: { ishidden: '设备被隐藏,无法置顶', islock: '设备被锁定,无法置顶' },
      // The parameter bears the name of the field in the request, so the new state goes in by
      // shorthand; the rows below do the same.
      ask: (id, istop) => callCloud('setTopScene', { id, istop, type: 2 }, spinner),
      done: ['取消置顶', '置顶成功'],
    },
    {
      key: 'hide_device',
      label: '隐藏设备',
      flag: 'ishidden',
      barredBy: { istop: '设备被置顶,无法隐藏' },
      ask: (id, ishidden) => callCloud('saveDevice', { id, ishidden }, spinner),
      done: ['取消隐藏', '设备已被隐藏'],
    },
    {
      key: 'lock',
      label: '锁定设备',
      flag: 'islock',
      barredBy: { istop: '设备被置顶,无法锁定' },
      ask: (id, islock) => callCloud('lockDevice', { id, islock }, spinner),
      done: ['设备已解锁', '设备已被锁定'],
    },
    {
      key: 'favorite',
      label: '收藏',
      flag: 'isCollect',
      // Wants a boolean instead of 0 or 1, and the single id under `ids`. Without `done` the row
      // brings no toast of its own.
      ask: (ids, to) => callCloud('collect', { ids, type: 1, isAdd: to === 1 }, spinner),
    },
  ],
  [
    {
      key: 'location',
      label: '位置',
      // Falls back to the bare room name if `placeText` gives nothing.
      value: ({ floorText, roomName }) => placeText(floorText, roomName) || roomName,
      isGuarded: true,
      // `excuteNetwork` makes the room page save the move itself, and `roomId` lets it mark the
      // present room.
      open: ({ push, page, record: { roomId } }) =>
        push('Setting_Room', { excuteNetwork: true, ...page, roomId }),
    },
    {
      key: 'sceneList',
      label: '所在场景',
      value: ({ sceneList = [] }) => (sceneList.length ? `${sceneList.length}个场景` : undefined),
      // The list may be missing as well as empty; both lead to the toast, so the dialog does not
      // open without scenes.
      open: ({ record, showScenes }) =>
        record.sceneList?.length ? showScenes() : Toast.show('该设备暂未关联场景'),
    },
    {
      label: '设备关联',
      // Only a missing list hides the row. An empty one shows it.
      isShown: ({ record }) => record.relationDevices !== undefined,
      open: ({ record }) => showRelatedDevices(record.relationDevices),
    },
    {
      key: 'dependency',
      label: '设备依赖',
      open: ({ push, page: { deviceData }, isJunior }) =>
        push('Setting_Dependency', { isJuniorUser: isJunior, deviceData }),
    },
    {
      key: 'naturalClassification',
      label: '自然分类',
      // Shares its page with the next row; `classType` 1 or 2 tells them apart, and `currentV`
      // carries the present class.
      open: ({ push, page, record }) =>
        push('Setting_Classification', {
          ...page,
          classType: 1,
          title: '自然分类',
          currentV: record.naturalClassification,
        }),
    },
    {
      key: 'subAttributeTypeName',
      label: '二级分类',
      open: ({ push, page, record }) =>
        push('Setting_Classification', {
          ...page,
          classType: 2,
          title: '二级分类',
          currentV: record.subAttributeTypeName,
        }),
    },
    {
      key: 'circadianLight',
      label: '节律照明',
      open: ({ push, page }) => push('Setting_Rhythm', { title: '节律照明', ...page }),
    },
  ],
  [
    {
      key: 'timing',
      label: '定时',
      value: ({ timerCount }) => count(timerCount),
      open: ({ push, page, isJunior }) => push('Setting_TimingList', { isJuniorUser: isJunior, ...page }),
    },
    {
      key: 'longestopen',
      label: '最长开启',
      value: ({ longestopen }) => longestOpenText(longestopen),
      isGuarded: true,
      // Hands over the finished text, the same as the row shows, and not the minutes.
      open: ({ push, page, record }) =>
        push('Setting_Maxopenning', { ...page, longstopenText: longestOpenText(record.longestopen) }),
    },
    {
      key: 'noHumanTimeout',
      label: '设置无人时间',
      // 0 and a missing value both show nothing, while '30' reads "30秒".
      value: ({ noHumanTimeout }) => (Number(noHumanTimeout) ? `${noHumanTimeout}秒` : undefined),
      open: ({ push, page }) => push('Setting_NobodyTime', page),
    },
    {
      key: 'param_config',
      label: '参数配置',
      open: ({ push, page }) => push('Setting_ParamsSetting', page),
    },
    {
      key: 'disabledAttributes',
      label: '属性停启用',
      open: ({ push, page }) => push('Setting_Attributes', page),
    },
    {
      key: 'electric_price',
      label: '电价设置',
      open: ({ push, page }) => push('PriceSetting', page),
    },
    {
      key: 'powerOnStatus',
      label: '上电状态',
      // Compared with `sameId`, because the record may hold '1' where the list has the number 1. A
      // state that is not in the list shows no text.
      value: ({ powerOnStatusValue }) =>
        powerStates.find(({ value }) => sameId(value, powerOnStatusValue))?.text,
      open: ({ push, page, record: { powerOnStatusValue } }) =>
        push('Setting_PowerStatus', { ...page, powerOnStatusValue }),
    },
    {
      key: 'reverse',
      label: '电机反转',
      flag: 'unwindPositive',
      ask: (id, unwindPositive) => callCloud('saveDevice', { id, unwindPositive }, spinner),
    },
    {
      key: 'backLightMode',
      label: '面板待机背光灯',
      flag: 'backLightMode',
      // Read from `backLightMode` but sent as `backLightStatus`, so the parameter follows the
      // request and not the flag.
      ask: (id, backLightStatus) => callCloud('controlBackLightMode', { id, backLightStatus }, spinner),
    },
  ],
  [
    {
      label: '添加Siri快捷',
      // Needs an Apple phone and a device that can be switched, as the record's `isPower` says; no
      // key of the cloud is involved.
      isShown: ({ record }) => isIOS && isOn(record.isPower),
      open: ({ record: { id, name = '' } }) => void addDeviceToSiri(id, name),
    },
    {
      key: 'switchbinding',
      label: '开关绑定',
      isShown: canManage,
      value: ({ switchbinding }) => count(switchbinding),
      open: ({ push, page }) => push('SwitchList', page),
    },
    {
      key: 'deviceOtherName',
      label: '设备别名',
      isShown: canManage,
      value: ({ labelCount }) => count(labelCount),
      // Takes only `callBack` from `page`, and the id from the record.
      open: ({ push, page, record: { id } }) =>
        push('SettingOtherName', { title: '设备别名', id, type: 1, callBack: page.callBack }),
    },
    {
      key: 'controller',
      label: '所属网关',
      value: ({ controllerName }) => controllerName,
      // `navigate`, since the gateway page may be open already for another device, below this screen.
      open: ({ navigate, page }) => navigate('Setting_AboutController', page),
    },
    {
      key: 'log',
      label: '日志',
      open: ({ push, record: { id, name = '', attributeTypeName } }) =>
        push('Setting_Log', { businessId: id, type: 1, attributeType: attributeTypeName, name }),
    },
    {
      key: 'cleanDeviceCache',
      label: '清除缓存',
      // Acts at once, without a page or a question; `void` marks that nobody waits for the answer.
      open: ({ record }) => void clearCache(record.id),
    },
  ],
];
