import { NativeEventEmitter, NativeModules } from 'react-native';
import { isIOS } from './platform';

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

/** The answers, by name. `state` "1" is a success. */
export interface LockEvents {
  SetupBluetooth: { state?: string };
  SetScanDevice: LockReport;
  InitLockDevice: { state?: string; lockData?: string; error?: string };
  /** `result`: the name of one network. */
  SetWifiList: { state?: string; result?: string };
  SetWifiConfig: { state?: string };
}

const module = NativeModules.TevoTTLockUtils;
const events = module && new NativeEventEmitter(module);

/**
 * The lock maker's kit, which reaches locks over Bluetooth. Nothing answers at once: what becomes of an order comes as an
 * event. `lockData` is the lock's key: it opens the door, so it appears in no log.
 */
export const TevoTTLockUtils = {
  /** The kit needs an account with its maker: builds without one have no module. */
  isAvailable: Boolean(module),
  on<Name extends keyof LockEvents>(name: Name, listener: (event: LockEvents[Name]) => void): () => void {
    const subscription = events?.addListener(name, listener as (event: unknown) => void);
    return () => subscription?.remove();
  },
  setupBluetooth: (): void => module?.setupBluetooth(),
  scanLockDevice: (): void => module?.scanLockDevice(),
  stopScanLockDevice: (): void => module?.stopScanLockDevice(),
  /** Android keeps a service for the kit. */
  stopBTService(): void {
    if (!isIOS) module?.stopBTService();
  },
  initLockList({ lockMac, lockName, lockVersion }: Omit<LockReport, 'isSettingMode'>): void {
    if (isIOS) module?.initLockList(lockMac, lockName, lockVersion);
    else module?.initLockList(lockMac);
  },
  scanWifi: (lockData: string): void => module?.scanWifi(lockData),
  setWifiConfig: (name: string, password: string, lockData: string): void =>
    module?.setWifiConfig(name, password, lockData),
};
