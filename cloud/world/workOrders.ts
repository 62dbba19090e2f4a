import type {
  WorkOrderApplication,
  WorkOrderHandling,
  WorkOrderVisit,
} from '../../src/contract/afterService/afterService';
import { part } from './part';
import type { House, Member } from './house';
import { timeText } from './time/periods';

/** One problem from its filing to its end: the same record for the customer and the staff, who alone move it on. */
export interface WorkOrder {
  orderCode: string;
  /** The customer. */
  accountId: number;
  /** Who of the staff has had it: the last one has it now. */
  hands: number[];
  /** 0 new, 1 waits for a visit, 2 the visit is going on, 3 done. */
  status: 0 | 1 | 2 | 3;
  apply: WorkOrderApplication & { createTime: number };
  /** Names of what it is about. */
  devices: string[];
  handle?: WorkOrderHandling;
  /** The visit, by one of the staff, who needs the number to begin, and stays no longer than whoever has let them in. */
  service?: WorkOrderVisit & { accountId: number; serviceCode: string; host?: Member };
}

export const ordersOf = part((_house: House): WorkOrder[] => []);

/** After the second in which it was filed. */
export const orderCode = (time: number) =>
  `FB${timeText(time, 5).replace(/\D/g, '')}${String(new Date(time).getSeconds()).padStart(2, '0')}`;
