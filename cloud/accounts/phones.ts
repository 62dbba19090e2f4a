import type { LoginDeviceParams } from '../../src/contract/account/account';
import type { Account } from './accounts';
import { nextId } from '../world/ids';
import { part } from '../world/part';

/** A phone on which an account has signed in. */
export interface Phone extends LoginDeviceParams {
  id: number;
  signedInAt: number;
  usedAt: number;
  /** Missing once the account is signed out on this phone. */
  token?: string;
}

export const phonesOf = part((_account: Account): Phone[] => []);

export const phoneOf = (account: Account, token: string) =>
  phonesOf(account).find((phone) => phone.token === token);

/** The account's phone with this `phoneId`, else a new one: a phone that sends no id can't be recognized. */
export function phoneLike(account: Account, about: Partial<LoginDeviceParams>): Phone {
  const phones = phonesOf(account);
  const { phoneId = '', deviceName = '', phoneBrand = '', phoneModel = '' } = about;
  let phone = phones.find((each) => phoneId && each.phoneId === phoneId);
  if (!phone) {
    phone = {
      id: nextId(account, 'phone'),
      phoneId,
      deviceName,
      phoneBrand,
      phoneModel,
      signedInAt: 0,
      usedAt: 0,
    };
    phones.push(phone);
  }
  return Object.assign(phone, { deviceName, phoneBrand, phoneModel });
}

const day = 86_400_000;

/** Gives a demo account two older phones: a tablet that is still signed in, and a phone that isn't. */
export function givePhones(account: Account, now: number) {
  const add = (about: Omit<LoginDeviceParams, 'phoneId'>, signedIn: number, used: number, token?: string) => {
    const phone = phoneLike(account, { ...about, phoneId: `${account.id}-${about.phoneModel}` });
    Object.assign(phone, { signedInAt: now - signedIn * day, usedAt: now - used * day, token });
  };
  const { username } = account;
  add({ deviceName: `${username}的平板`, phoneBrand: '云栖', phoneModel: 'Pad 11' }, 23.4, 0.6, 'tablet');
  add({ deviceName: `${username}的旧手机`, phoneBrand: '岫风', phoneModel: 'X5' }, 251.7, 175.2);
}
