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
  /** Seconds until it locks itself; -1: never. */
  autoLockTime?: number;
  onLine?: number;
}

/** `type`: 6 its sound, 10 saving power, 12 when it locks itself. */
export type WifiLockSettingRequest = { deviceId: Id } & (
  { type: 6 | 10; value: Choice } | { type: 12; autoLockTime: number }
);

/** What the lock's own kit needs to reach it. Both open the door: they appear in no log. */
export interface LockKeyRecord {
  lockData: string;
  lockMac: string;
}

/** A code for the keypad. */
export interface KeyboardPwdRecord {
  keyboardPwdId: Id;
  keyboardPwdName?: string;
  keyboardPwd?: Id;
  /** 0: made by the cloud, for a time; else somebody chose it. */
  isCustom?: Id;
  /** Epoch milliseconds, or a date as text. */
  startDate?: Id;
  endDate?: Id;
}

/** `type`: 1 rename, 2 delete, 3 add a chosen one, 4 have one made for a time; its answer is the code. */
export type KeyboardPwdEditRequest = { deviceId: Id } & (
  | { type: 1; keyboardPwdId: Id; keyboardPwdName: string }
  | { type: 2; keyboardPwdId: Id }
  | { type: 3; keyboardPwdName: string; keyboardPwd: string }
  | { type: 4; keyboardPwdName: string; startDate: number; endDate: number; randomPwdType: 3 }
);

/** A card or a finger. Its number is the lock's own. */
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

/** For ever. */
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
  /** Out of the house. The lock itself was reset before. */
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
