/*
 * Holds everything that differs between cards and fingers, so that the list page and the learning
 * code can treat both alike. Callers pick a reader with readerOf and then use its calls to the
 * lock, which go over Bluetooth with the lock's key, and its calls to the cloud, which go by
 * device id. The two sides are separate: neither changes the other, so callers must do both in the
 * right order.
 */
import type { Id } from '../../../../contract/call';
import type { LockCredentialRecord, LockKeyRecord } from '../../../../contract/device/wifiLock';
import { askLock, type LockAnswer } from '../../../../native/nearby/askLock';
import { TevoTTLockUtils, type LockOutcome } from '../../../../native/nearby/doorLock';
import { callCloud, type CallOptions, type CloudAnswer } from '../../../../network/callCloud';
import type { Pass } from './PassList';

/** A card or a finger, with the number under which the lock knows it. */
export interface Credential extends Pass {
  /**
   * Empty if the cloud's record has none. The list page checks for that before it asks the lock to
   * delete anything.
   */
  number: string;
}

export interface Reader {
  noun: string;
  listKey: 'getIdentityCardList' | 'getFingerprintList';
  /** Its type in the request that renames it, which the app uses elsewhere, too. */
  type: 1 | 2;
  credentialOf: (record: LockCredentialRecord) => Credential;
  /** The event of a lock that has learned one. */
  learns: 'AddICCard' | 'AddFingerprint';
  /** Has the lock read a new one. */
  learn: (key: LockKeyRecord, onProgress?: (outcome: LockOutcome) => void) => Promise<LockAnswer>;
  /** Takes the number of the new one from the lock's answer. */
  numberOf: (result: LockAnswer['result']) => string | undefined;
  /**
   * Deletes from the lock only. The cloud's entry stays until remove is called, which takes the
   * cloud's id instead of this number.
   */
  forget: (key: LockKeyRecord, number: string, spinner: boolean) => Promise<LockAnswer>;
  /** The lock's message about a number that it doesn't know. */
  unknown: string;
  /**
   * Takes the number as a number, while forget takes it as text.
   */
  register: (
    deviceId: Id,
    name: string,
    number: number,
    options: CallOptions,
  ) => Promise<CloudAnswer<unknown>>;
  remove: (deviceId: Id, id: Id, options: CallOptions) => Promise<CloudAnswer<unknown>>;
}

/**
 * Spread into both register requests, so cards and fingers are entered with the same start and
 * end.
 */
const always = { startDate: 0, endDate: 0 } as const;

const cards: Reader = {
  noun: 'IC卡',
  listKey: 'getIdentityCardList',
  type: 1,
  credentialOf: ({ cardId = '', cardName = '', cardNumber = '' }) => ({
    id: cardId,
    name: cardName,
    number: String(cardNumber),
  }),
  learns: 'AddICCard',
  // Ignores onProgress, so a caller gets progress reports for fingers only.
  learn: ({ lockData, lockMac }) => askLock('AddICCard', () => TevoTTLockUtils.addICCard(lockData, lockMac)),
  // An answer without a result gives undefined, which learn treats as a failure even if the lock
  // said ok.
  numberOf: (result) => result?.cardNumber,
  // The about value joins the lock's address and the number, so that deletions of two cards from
  // one lock differ in it.
  forget: ({ lockData, lockMac }, number, spinner) =>
    askLock('DeleteICCard', () => TevoTTLockUtils.deleteICCard(number, lockData, lockMac), {
      spinner,
      about: lockMac + number,
    }),
  unknown: 'IC_CARD_NOT_EXIST',
  register: (deviceId, cardName, cardNumber, options) =>
    callCloud('addIdentityCard', { deviceId, ...always, cardName, cardNumber }, options),
  remove: (deviceId, cardId, options) => callCloud('deleteIdentityCard', { deviceId, cardId }, options),
};

const fingers: Reader = {
  noun: '指纹',
  listKey: 'getFingerprintList',
  type: 2,
  credentialOf: ({ fingerprintId = '', fingerprintName = '', fingerprintNumber = '' }) => ({
    id: fingerprintId,
    name: fingerprintName,
    number: String(fingerprintNumber),
  }),
  learns: 'AddFingerprint',
  // The progress callback is passed on to askLock, which also shows a spinner here, unlike for
  // cards.
  learn: ({ lockData, lockMac }, onProgress) =>
    askLock('AddFingerprint', () => TevoTTLockUtils.addFingerprint(lockData, lockMac), {
      spinner: true,
      onProgress,
    }),
  numberOf: (result) => result?.fingerprintNumber,
  forget: ({ lockData, lockMac }, number, spinner) =>
    askLock('DeleteFingerprint', () => TevoTTLockUtils.deleteFingerprint(number, lockData, lockMac), {
      spinner,
      about: lockMac + number,
    }),
  unknown: 'FINGER_PRINT_NOT_EXIST',
  register: (deviceId, fingerprintName, fingerprintNumber, options) =>
    callCloud(
      'addFingerprint',
      { deviceId, ...always, fingerprintName, fingerprintNumber, fingerprintType: 1 },
      options,
    ),
  remove: (deviceId, fingerprintId, options) =>
    callCloud('deleteFingerprint', { deviceId, fingerprintId }, options),
};

/**
 * Anything but 1 gives the finger reader, including a missing type: readerOf(2) and readerOf()
 * return the same object.
 */
export const readerOf = (unlockType?: number) => (unlockType === 1 ? cards : fingers);
