import { randomUUID } from '../uuid';
import type { LockEvents, LockReport } from './doorLock';
import { addToPhone } from '../playedPhone.web';

interface PlayedLock {
  serialNumber: string;
  mac: string;
  name: string;
  /** Seconds of a search until it is heard. */
  wakes: number;
  /** Seconds of a search until somebody has reset it; none: it belongs to nobody. */
  isReset?: number;
  /** What comes of its first order; it obeys unless told otherwise. */
  fails?: 'silence' | 'refusal';
}

const around: PlayedLock[] = [
  { serialNumber: 'SNO_24D0412', mac: 'C8:47:8C:24:04:12', name: 'S5_240412', wakes: 1 },
  { serialNumber: 'SNO_24D0413', mac: 'C8:47:8C:24:04:13', name: 'S5_240413', wakes: 1, isReset: Infinity },
  { serialNumber: 'SNO_24D0414', mac: 'C8:47:8C:24:04:14', name: 'S5_240414', wakes: 2, isReset: 5 },
  { serialNumber: 'SNO_24D0527', mac: 'C8:47:8C:24:05:27', name: 'S3_240527', wakes: 3, fails: 'silence' },
  { serialNumber: 'SNO_24D0528', mac: 'C8:47:8C:24:05:28', name: 'S3_240528', wakes: 4, fails: 'refusal' },
];

/** What the locks see, with the passwords of the household's. */
const networks: Record<string, string | undefined> = {
  'YunQi-Home_2.4G': 'home1234',
  '云栖"书房"🏡': 'home1234',
  'ChinaNet-8F2K': undefined,
};

const taken = 'PlayedLocksTaken';
/** A lock stays somebody's when the app ends. */
const isTaken = (mac: string) => (sessionStorage.getItem(taken) ?? '').includes(mac);
const take = (mac: string) => sessionStorage.setItem(taken, (sessionStorage.getItem(taken) ?? '') + mac);

let isOn = true;
let search: ReturnType<typeof setInterval> | undefined;

/** `phone.switchBluetooth(false)`; `phone.resetLocks()` makes those free that were added before. */
addToPhone({
  switchBluetooth: (on: boolean) => (isOn = on),
  resetLocks: () => sessionStorage.removeItem(taken),
});

const listeners = new Map<string, Set<(event: never) => void>>();

function tell<Name extends keyof LockEvents>(name: Name, event: LockEvents[Name], seconds = 0): void {
  setTimeout(
    () => [...(listeners.get(name) ?? [])].forEach((listener) => listener(event as never)),
    seconds * 1000,
  );
}

export const TevoTTLockUtils = {
  isAvailable: true,
  on<Name extends keyof LockEvents>(name: Name, listener: (event: LockEvents[Name]) => void): () => void {
    const heard = listeners.get(name) ?? new Set();
    listeners.set(name, heard.add(listener));
    return () => void heard.delete(listener);
  },
  setupBluetooth: (): void => tell('SetupBluetooth', { state: isOn ? '1' : '0' }),
  /** Each lock reports once a second. */
  scanLockDevice(): void {
    let seconds = 0;
    clearInterval(search);
    search = setInterval(() => {
      seconds += 1;
      for (const { mac, name, wakes, isReset = 0 } of around) {
        if (!isOn || seconds < wakes) continue;
        const isFree = seconds >= isReset && !isTaken(mac);
        tell('SetScanDevice', {
          lockMac: mac,
          lockName: name,
          lockVersion: '5.3',
          isSettingMode: isFree ? '1' : '0',
        });
      }
    }, 1000);
  },
  stopScanLockDevice: (): void => clearInterval(search),
  stopBTService(): void {},
  initLockList({ lockMac }: Omit<LockReport, 'isSettingMode'>): void {
    const lock = around.find(({ mac }) => mac === lockMac);
    if (lock?.fails === 'silence') return;
    if (!lock || lock.fails || !isOn || isTaken(lock.mac)) {
      return tell('InitLockDevice', { state: '0', error: '门锁初始化失败，请靠近门锁后重试' }, 1.5);
    }
    take(lock.mac);
    tell('InitLockDevice', { state: '1', lockData: `${lock.serialNumber}/${randomUUID()}` }, 1.5);
  },
  scanWifi(_lockData: string): void {
    Object.keys(networks).forEach((result, index) => tell('SetWifiList', { state: '1', result }, index + 1));
  },
  setWifiConfig(name: string, password: string, _lockData: string): void {
    const isIn = isOn && networks[name] === password;
    tell('SetWifiConfig', { state: isIn ? '1' : '0' }, 2);
  },
};
