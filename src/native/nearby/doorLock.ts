import { NativeEventEmitter, NativeModules } from 'react-native';
import { isIOS } from '../platform';

/** What a lock reports about itself over Bluetooth. */
export interface LockReport {
  /** Its Bluetooth address. */
  lockMac?: string;
  lockName?: string;
  /** Only passed back to the lock's kit. */
  lockVersion?: string;
  /** "1": the lock has no owner yet, or was reset. */
  isSettingMode?: string;
}

/** What the owner asks of a lock. */
export type LockOrder = 'AddICCard' | 'AddFingerprint' | 'DeleteICCard' | 'DeleteFingerprint' | 'ResetLock';

/** The outcome of an order. `state`: "1" done, "2" refused, "3" in progress. */
export interface LockOutcome {
  state?: string;
  error?: string;
  result?: {
    errorMsg?: string;
    /** How often a finger was pressed. */
    currentCount?: number;
    /** The lock's own number for the card, as digits. */
    cardNumber?: string;
    fingerprintNumber?: string;
  };
}

/** The kit's events by name. `state` "1" means success. */
export interface LockEvents extends Record<LockOrder, LockOutcome> {
  SetupBluetooth: { state?: string };
  SetScanDevice: LockReport;
  InitLockDevice: { state?: string; lockData?: string; error?: string };
  /** `result`: the name of one network. */
  SetWifiList: { state?: string; result?: string };
  SetWifiConfig: { state?: string };
}

const kit = NativeModules.TevoTTLockUtils;
const kitEvents = kit && new NativeEventEmitter(kit);

/**
 * The lock maker's kit, which reaches locks over Bluetooth. Nothing returns a result: the outcome of each order comes
 * as an event. `lockData` is the lock's key, which opens the door, so it must appear in no log.
 */
export const TevoTTLockUtils = {
  /** The kit needs an account with its maker: builds without one have no module. */
  isAvailable: Boolean(kit),
  on<Name extends keyof LockEvents>(name: Name, listener: (event: LockEvents[Name]) => void): () => void {
    const subscription = kitEvents?.addListener(name, listener as (event: unknown) => void);
    return () => subscription?.remove();
  },
  setupBluetooth: (): void => kit?.setupBluetooth(),
  scanLockDevice: (): void => kit?.scanLockDevice(),
  stopScanLockDevice: (): void => kit?.stopScanLockDevice(),
  /** Only Android runs a background service for the kit. */
  stopBTService(): void {
    if (!isIOS) kit?.stopBTService();
  },
  initLockList({ lockMac, lockName, lockVersion }: Omit<LockReport, 'isSettingMode'>): void {
    if (isIOS) kit?.initLockList(lockMac, lockName, lockVersion);
    else kit?.initLockList(lockMac);
  },
  scanWifi: (lockData: string): void => kit?.scanWifi(lockData),
  setWifiConfig: (name: string, password: string, lockData: string): void =>
    kit?.setWifiConfig(name, password, lockData),
  addICCard: (lockData: string, lockMac: string): void => kit?.addICCard(lockData, lockMac),
  addFingerprint: (lockData: string, lockMac: string): void => kit?.addFingerprint(lockData, lockMac),
  deleteICCard: (cardNumber: string, lockData: string, lockMac: string): void =>
    kit?.deleteICCard(cardNumber, lockData, lockMac),
  deleteFingerprint: (fingerprintNumber: string, lockData: string, lockMac: string): void =>
    kit?.deleteFingerprint(fingerprintNumber, lockData, lockMac),
  /** Resets the lock to its factory state, in which it has no owner. */
  resetLock: (lockData: string): void => kit?.resetLock(lockData),
};
