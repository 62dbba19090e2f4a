import type {
  WorkOrderApplication,
  WorkOrderHandling,
  WorkOrderVisit,
} from '../../src/contract/afterService/afterService';
import { part } from './part';
import type { House, Member } from './house';
import { timeText } from './time/periods';

/** A problem from the report to its solution. Customer and staff see the same record; only staff change it. */
export interface WorkOrder {
  orderCode: string;
  /** The customer's account. */
  accountId: number;
  /** The staff accounts that have handled it, the current one last. */
  hands: number[];
  /** 0 new, 1 waits for a visit, 2 the visit is going on, 3 done. */
  status: 0 | 1 | 2 | 3;
  apply: WorkOrderApplication & { createTime: number };
  /** The names of the devices that it concerns. */
  devices: string[];
  handle?: WorkOrderHandling;
  /** The visit: `serviceCode` begins it, and it ends early when `host` loses access to the house. */
  service?: WorkOrderVisit & { accountId: number; serviceCode: string; host?: Member };
}

export const ordersOf = part((_house: House): WorkOrder[] => []);

/** Made from the time of the report, to the second. */
export const orderCode = (time: number) =>
  `FB${timeText(time, 5).replace(/\D/g, '')}${String(new Date(time).getSeconds()).padStart(2, '0')}`;
