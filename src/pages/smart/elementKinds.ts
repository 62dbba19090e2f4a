import type { IconName } from '../../components/art/Icon';
import type { useEditAction } from '../../components/actions/useEditAction';
import type { Navigation } from '../../navigation/useNavigation';
import { callCloud, type CloudAnswer } from '../../network/callCloud';
import type { ConditionOption, SmartCondition, SmartExecute } from '../../contract/smart/smart';
import { Toast } from '../../utils/overlays';
import { repeatText } from '../../utils/repeat';
import { chooseCondition, conditionWords, weatherKinds } from './conditions/chooseCondition';
import { chooseResult } from './results/chooseResult';

/** What `edit` can use. */
export interface Editing extends Navigation {
  editAction: ReturnType<typeof useEditAction>;
}

/** A kind of condition, or of action, in the lists of an automation. */
export interface ElementKind<Element> {
  /** Shown where the cloud has no picture of the element. */
  icon: IconName;
  /** Shown where the element has no name of its own. */
  title?: string;
  /** The field that names its device, scene or automation. Where it is empty, that was deleted, and `gone` is shown. */
  about?: keyof Element;
  gone?: string;
  /** The setting, at the end of the element's row. */
  words: (element: Element) => string | undefined;
  /**
   * Runs on a tap on the row. Returns the changed element, or nothing. `stored` is the element as the cloud sent it: what
   * isn't edited of it stays.
   */
  edit?: (element: Element, editing: Editing, stored: Element) => Promise<Element | undefined>;
}

/** The cloud may know kinds that the app doesn't: these show their names, and can be deleted. */
type Kinds<Element> = Partial<Record<string, ElementKind<Element>>>;

const pad = (minute: unknown) => String(minute).padStart(2, '0');

/** An end that doesn't lie after the start is that of the next day. */
export function periodText({ wholeDay, startTime, endTime }: SmartCondition): string {
  if (Number(wholeDay) || !(startTime || endTime)) return '全天';
  if (!endTime) return `${startTime} 开始`;
  if (!startTime) return `${endTime} 结束`;
  const [start, end] = [startTime, endTime].map((time) => {
    const [hour, minute] = time.split(':').map(Number);
    return hour * 60 + minute;
  });
  return `${startTime}-${end <= start ? '次日' : ''}${endTime}`;
}

const repeatOf = ({ type = 5, cyclic }: SmartCondition) => repeatText({ type: Number(type) as 5, cyclic });

function timeText(time: SmartCondition) {
  const { status, type, hour, minute = 0 } = time;
  const isOver = type === undefined || hour === undefined || (status !== undefined && !Number(status));
  return isOver ? '已失效' : `${repeatOf(time)}  ${hour}:${pad(minute)}`;
}

const spinner = { spinner: true, whenLeft: 'end' } as const;

/** Asks the cloud for the possible conditions, then the person for one of them. */
const editOption =
  (
    title: string,
    ask: (condition: SmartCondition) => Promise<CloudAnswer<ConditionOption[] | undefined>>,
  ): ElementKind<SmartCondition>['edit'] =>
  async (condition, { isOpen }, stored) => {
    const answer = await ask(condition);
    if (!answer.ok || !isOpen()) return;
    if (!answer.result?.length) return void Toast.show('该设备暂无条件选择');
    const chosen = await chooseCondition(condition.name || title, answer.result, condition);
    return chosen && { ...stored, ...chosen };
  };

const weather = (icon: IconName): ElementKind<SmartCondition> => ({
  icon,
  words: conditionWords,
  edit: editOption('室外天气', ({ conditionType: type }) => callCloud('environmentRange', { type }, spinner)),
});

/** By `conditionType`. */
export const conditionKinds: Kinds<SmartCondition> = {
  1: {
    icon: 'nest_clock_farsight_analog',
    title: '时间段',
    words: (period) => `${repeatOf(period) ?? ''}  ${periodText(period)}`,
    edit: ({ startTime, endTime, type, cyclic }, { push }, stored) =>
      new Promise((callBack) =>
        push('SmartDuring', { duringData: { ...stored, startTime, endTime, type, cyclic }, callBack }),
      ),
  },
  2: { icon: 'directions_walk', title: '进入或离开', words: () => '' },
  3: {
    icon: 'schedule',
    title: '定时',
    words: timeText,
    edit: ({ hour, minute, type, cyclic }, { push, closeAbove }, stored) =>
      new Promise((resolve) => {
        const currentDate = new Date();
        if (hour !== undefined && minute !== undefined) currentDate.setHours(Number(hour), Number(minute));
        push('SmartTiming', {
          title: '添加定时作为执行',
          timingData: { ...stored, type, cyclic },
          currentDate,
          callBack: (time) => {
            closeAbove();
            resolve(time);
          },
        });
      }),
  },
  4: {
    icon: 'home_iot_device',
    title: '设备',
    about: 'deviceId',
    gone: '暂无该设备',
    words: conditionWords,
    edit: editOption('设备', ({ deviceId = '' }) =>
      callCloud('getConditionByDeviceId', { deviceId }, spinner),
    ),
  },
  5: { icon: 'wand_stars', words: () => '当该场景执行时' },
  ...Object.fromEntries(weatherKinds.map(({ conditionType, icon }) => [conditionType, weather(icon)])),
};

const executeWords = ({ conditionValue = '', conditionTitle = '', conditionUnit = '' }: SmartExecute) =>
  `${conditionValue} ${conditionTitle}${conditionUnit}`;

/** Edits what happens to an automation or a scene, and after which delay. */
async function editResult(execute: SmartExecute, { isOpen }: Editing, stored: SmartExecute) {
  const answer = await callCloud('getDelayDictionary', { type: execute.executeType }, spinner);
  if (!answer.ok || !isOpen()) return;
  const chosen = await chooseResult(execute.name || '选择', answer.result, execute);
  return chosen && { ...stored, ...chosen, conditionUnit: '' };
}

async function editDevice(execute: SmartExecute, { editAction, push }: Editing, stored: SmartExecute) {
  const { deviceId = '', intelligentExecuteId, name = '' } = execute;
  const edited = await editAction({ ...execute, title: name || '选择', deviceId });
  if (!edited) return;
  if (!('list' in edited)) {
    const { panelButtonId = stored.panelButtonId, ...action } = edited;
    return { ...stored, ...action, panelButtonId };
  }
  const { dayIcon, nightIcon, floor, floorText, roomName } = execute;
  return new Promise<SmartExecute>((resolve) =>
    push('ExecuteDeviceList', {
      ...edited,
      title: name,
      deviceId,
      intelligentExecuteId,
      type: 4,
      selectItem: execute,
      dayIcon,
      nightIcon,
      floor,
      floorText,
      roomName,
      callBack: resolve,
    }),
  );
}

/** By `executeType`. */
export const executeKinds: Kinds<SmartExecute> = {
  1: {
    icon: 'sms',
    title: '消息通知',
    words: ({ conditionTitle }) => conditionTitle,
    edit: ({ intelligentExecuteId, notify, notificationList }, { push }, stored) =>
      new Promise((callBack) =>
        push('ExecuteNotification', {
          type: 1,
          isEdited: true,
          intelligentExecuteId,
          notify,
          notificationList: notificationList?.length ? stored.notificationList : undefined,
          callBack,
        }),
      ),
  },
  2: {
    icon: 'automation',
    about: 'executeIntelligentId',
    gone: '暂无该智能',
    words: executeWords,
    edit: editResult,
  },
  3: { icon: 'wand_stars', about: 'sceneId', gone: '暂无该场景', words: executeWords, edit: editResult },
  4: {
    icon: 'home_iot_device',
    about: 'deviceId',
    gone: '暂无该设备',
    words: executeWords,
    edit: editDevice,
  },
};
