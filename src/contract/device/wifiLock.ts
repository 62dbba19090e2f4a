import type { Call, Id } from '../call';

/** 1 on, 2 off. */
type Choice = 1 | 2;

export interface WifiLockDetail {
  /** 1: the door is open. */
  lockState?: number;
  /** Percent. */
  electricQuantity?: number;
  lockSound?: Choice;
  powerSavingMode?: Choice;
  /** Seconds until the lock closes again by itself; -1: never. */
  autoLockTime?: number;
  onLine?: number;
}

/** `type`: 6 sound, 10 power saving, 12 automatic locking. */
export type WifiLockSettingRequest = { deviceId: Id } & (
  { type: 6 | 10; value: Choice } | { type: 12; autoLockTime: number }
);

/** The key with which the lock maker's kit opens the lock, so neither field may appear in a log. */
export interface LockKeyRecord {
  lockData: string;
  lockMac: string;
}

/** A code for the lock's keypad. */
export interface KeyboardPwdRecord {
  keyboardPwdId: Id;
  keyboardPwdName?: string;
  keyboardPwd?: Id;
  /** 0: a temporary code made by the cloud; otherwise somebody chose it. */
  isCustom?: Id;
  /** Epoch milliseconds, or a date as text. */
  startDate?: Id;
  endDate?: Id;
}

/** `type`: 1 rename, 2 delete, 3 add a chosen code, 4 let the cloud make a temporary code, which it answers. */
export type KeyboardPwdEditRequest = { deviceId: Id } & (
  | { type: 1; keyboardPwdId: Id; keyboardPwdName: string }
  | { type: 2; keyboardPwdId: Id }
  | { type: 3; keyboardPwdName: string; keyboardPwd: string }
  | { type: 4; keyboardPwdName: string; startDate: number; endDate: number; randomPwdType: 3 }
);

/** A card or a fingerprint. Its number comes from the lock. */
export interface LockCredentialRecord {
  cardId?: Id;
  cardName?: string;
  cardNumber?: Id;
  fingerprintId?: Id;
  fingerprintName?: string;
  fingerprintNumber?: Id;
}

interface LockPage<Row> {
  list?: Row[];
  pages?: Id;
}

type CredentialPage = Call<
  { deviceId: Id; pageNum: number; pageSize: number },
  LockPage<LockCredentialRecord> | undefined
>;

/** Valid forever. */
interface Always {
  startDate: 0;
  endDate: 0;
}

export interface WifiLockApi {
  getWifiLockDetail: Call<{ deviceId: Id }, WifiLockDetail | undefined>;
  wifiLockUnLock: Call<{ deviceId: Id }>;
  wifiLocklock: Call<{ deviceId: Id }>;
  wifiLockSetting: Call<WifiLockSettingRequest>;
  getWifiLockKey: Call<{ deviceId: Id }, LockKeyRecord | undefined>;
  /** Removes a lock from the house, after the phone has reset the lock itself. */
  deleteLock: Call<{ deviceId: Id }>;

  getWifiLockPwd: Call<
    { deviceId: Id; pageNo: number; pageSize: number },
    (LockPage<KeyboardPwdRecord> & { pageNo?: Id }) | undefined
  >;
  getWifiLockPwdEdit: Call<KeyboardPwdEditRequest, string | undefined>;

  getIdentityCardList: CredentialPage;
  getFingerprintList: CredentialPage;
  addIdentityCard: Call<Always & { deviceId: Id; cardName: string; cardNumber: number }>;
  addFingerprint: Call<
    Always & { deviceId: Id; fingerprintName: string; fingerprintNumber: number; fingerprintType: 1 }
  >;
  deleteIdentityCard: Call<{ deviceId: Id; cardId: Id }>;
  deleteFingerprint: Call<{ deviceId: Id; fingerprintId: Id }>;
  /** `type`: 1 a card, 2 a finger. */
  renameCardFingerprint: Call<{ deviceId: Id; businessId: Id; newName: string; type: 1 | 2 }>;
}

declare module '..' {
  interface CloudApi extends WifiLockApi {}
}
