import type { IconName } from '../../components/art/Icon';
import type { WorkOrder } from '../../contract/afterService/afterService';
import type { Id } from '../../contract/call';
import { numberOf } from '../../utils/json';
import { formatHouseTime } from '../../utils/timeLabels';
import type { RecordTexts } from './RecordCard';

/** For keys that the cloud sends as numbers or as digits. Unknown keys have no entry. */
export type Table<Row> = Readonly<Partial<Record<Id, Row>>>;

/** In the order in which forms offer them. */
export const issueTypes: Table<string> = Object.freeze({ 1: 'App问题', 2: '设备问题', 100: '其他问题' });

export const issueSources: Table<string> = Object.freeze({ 1: '客户反馈', 2: '内部反馈', 3: '客户端反馈' });

export const handleResults: Table<string> = Object.freeze({ 1: '已处理', 2: '不予处理' });

/** Texts of the description field in a new order. */
export const issueDescription = {
  title: '问题描述',
  placeholder: '您可描述问题，必要的话可以附上图片。',
  missing: '请输入问题描述',
};

interface Status {
  name: string;
  color: string;
  icon: IconName;
  /** For a `color` on which a white icon can't be seen: another background, or another color of the icon. */
  disc?: string;
  sign?: string;
}

export const feedbackStatus: Table<Status> = Object.freeze({
  0: { name: '待处理', color: '#E02020', icon: 'schedule' },
  1: { name: '待调试', color: '#F7B500', icon: 'event_upcoming', sign: '#1E1E1E' },
  2: { name: '调试中', color: '#5584FF', icon: 'build' },
  3: { name: '已完成', color: '#20B759', icon: 'check', disc: '#15934A' },
});

/** In the time zone of the house, like the times of visits, which arrive as text. */
export const timeOf = (time?: Id) => (numberOf(time) === undefined ? '' : formatHouseTime(time!));

/** Of a visit that a household has asked for without an order. */
export const requestStatus: Table<string> = Object.freeze({
  10: '待处理',
  20: '待委派',
  30: '待完成',
  40: '已完成',
  50: '已关闭',
});

/** Hides the middle of a phone number of 11 digits in lists of people; other numbers stay as they are. */
export const maskPhone = (phone: Id = '') => String(phone).replace(/^(\d{3})\d{4}(\d{4})$/, '$1****$2');

export const visitCard = ({ status = 3, ...order }: WorkOrder): RecordTexts => ({
  title: order.houseName,
  badge: feedbackStatus[status]?.name,
  lines: [
    ['客户', order.applyUserName],
    ['上门时间', order.serviceDateString],
    ['手机号', order.applyUserPhone],
    ['房屋地址', order.houseAddress],
  ],
  rows: 2,
});
