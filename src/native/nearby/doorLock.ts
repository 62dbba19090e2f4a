import { NativeEventEmitter, NativeModules } from 'react-native';
import { isIOS } from '../platform';

/** What a lock says of itself over Bluetooth. */
export interface LockReport {
  /** Its Bluetooth address. */
  lockMac?: string;
  lockName?: string;
  /** For the lock's maker alone. */
  lockVersion?: string;
  /** "1": it belongs to nobody yet, or was reset. */
  isSettingMode?: string;
}

/** What the owner asks of a lock. */
export type LockOrder = 'AddICCard' | 'AddFingerprint' | 'DeleteICCard' | 'DeleteFingerprint' | 'ResetLock';

/** What came of it. `state`: "1" done, "2" refused, "3" it goes on. */
export interface LockOutcome {
  state?: string;
  error?: string;
  result?: {
    errorMsg?: string;
    /** How often a finger was pressed. */
    currentCount?: number;
    /** The lock's own, as digits. */
    cardNumber?: string;
    fingerprintNumber?: string;
  };
}

/** The answers, by name. `state` "1" is a success. */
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
 * The lock maker's kit, which reaches locks over Bluetooth. Nothing answers at once: what becomes of an order comes as an
 * event. `lockData` is the lock's key: it opens the door, so it appears in no log.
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
  /** Android keeps a service for the kit. */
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
  /** As it came from the factory: it belongs to nobody then. */
  resetLock: (lockData: string): void => kit?.resetLock(lockData),
};
