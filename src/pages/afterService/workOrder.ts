import type { IconName } from '../../components/art/Icon';
import type { Id } from '../../contract/call';
import { numberOf } from '../../utils/json';
import formatTime from '../../utils/timeLabels';

/** By keys that arrive as numbers or as digits; others have no entry. */
type Table<Row> = Readonly<Partial<Record<Id, Row>>>;

/** In the order in which forms offer them. */
export const issueTypes: Table<string> = Object.freeze({ 1: 'App问题', 2: '设备问题', 100: '其他问题' });

export const issueSources: Table<string> = Object.freeze({ 1: '客户反馈', 2: '内部反馈', 3: '客户端反馈' });

export const handleResults: Table<string> = Object.freeze({ 1: '已处理', 2: '不予处理' });

interface Status {
  name: string;
  color: string;
  icon: IconName;
  /** Where no white icon can be seen on `color`: what stands behind it, or the icon's own colour. */
  disc?: string;
  sign?: string;
}

export const feedbackStatus: Table<Status> = Object.freeze({
  0: { name: '待处理', color: '#E02020', icon: 'schedule' },
  1: { name: '待调试', color: '#F7B500', icon: 'event_upcoming', sign: '#1E1E1E' },
  2: { name: '调试中', color: '#5584FF', icon: 'build' },
  3: { name: '已完成', color: '#20B759', icon: 'check', disc: '#15934A' },
});

export const timeOf = (time?: Id) => (numberOf(time) === undefined ? '' : formatTime(time!));

/** While somebody is being chosen. Only the usual form of a number is known well enough to be hidden. */
export const maskPhone = (phone: Id = '') => String(phone).replace(/^(\d{3})\d{4}(\d{4})$/, '$1****$2');
