import { randomBytes } from 'node:crypto';
import type { Account } from './accounts';
import { part } from '../world/part';
import type { Device, House } from '../world/house';

/** An account at the appliance maker that its owner lets this cloud use. */
interface Grant {
  openUid: string;
  userName: string;
  at: number;
  /** The appliances that were added to houses through this grant. */
  devices: { house: House; device: Device }[];
}

/** The appliances that every account at the maker has. */
export const appliances = ['客厅柜式空调', '主卧壁挂空调'];

const makerOf = part((_account: Account): { grants: Grant[]; ticket?: string } => ({ grants: [] }));

export const grantsOf = (account: Account) => makerOf(account).grants;

/** A ticket is good for one visit to the maker's page. */
export const giveTicket = (account: Account) =>
  (makerOf(account).ticket = randomBytes(12).toString('base64url'));

/** Ends the visit that `ticket` was issued for with a grant. Returns false if there was no such visit. */
export function grant(accounts: Account[], ticket: unknown, userName: string, at: number): boolean {
  const account = accounts.find((each) => typeof ticket === 'string' && makerOf(each).ticket === ticket);
  if (!account) return false;
  makerOf(account).ticket = undefined;
  const grants = grantsOf(account);
  const known = grants.find((each) => each.userName === userName);
  if (known) known.at = at;
  else grants.push({ openUid: randomBytes(8).toString('hex'), userName, at, devices: [] });
  return true;
}
