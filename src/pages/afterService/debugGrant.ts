import type { IconName } from '../../components/art/Icon';
import type { Id } from '../../contract/call';

interface Status {
  statusName: string;
  statusInfo: string;
  color: string;
  icon: IconName;
}

/** States of a grant: nobody has come yet, staff work on the house, completed, canceled. */
export const afterStatus: Partial<Record<Id, Status>> = {
  1: { statusName: '待调试', statusInfo: '待调试员服务', color: '#FA6400', icon: 'schedule' },
  2: { statusName: '调试中', statusInfo: '售后服务中', color: '#244FD6', icon: 'schedule' },
  3: { statusName: '已完成', statusInfo: '售后服务结束', color: '#6DD400', icon: 'check_circle' },
  4: { statusName: '已取消', statusInfo: '售后服务取消', color: '#999999', icon: 'schedule' },
};

export const willCall = '调试员将会在两个工作日内与您联系，请注意电话畅通';

/** True while staff can come into the house by this grant, or are there. */
export const isInForce = (status?: Id) => [1, 2].includes(Number(status));
