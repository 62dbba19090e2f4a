import { randomUUID } from '../uuid';
import type { LockEvents, LockOrder, LockOutcome, LockReport } from './doorLock';
import { parseJson } from '../../utils/json';
import { addToPhone } from '../playedPhone.web';

interface PlayedLock {
  serialNumber: string;
  mac: string;
  name: string;
  /** Seconds of a search until the lock is found. */
  foundAfter: number;
  /** Seconds of a search until somebody has reset the lock; undefined if it has no owner. */
  resetAfter?: number;
  /** How the lock's first set-up fails, if it does. */
  fails?: 'silence' | 'refusal';
}

const around: PlayedLock[] = [
  // Belongs to the demo house.
  {
    serialNumber: 'SNO_23D0117',
    mac: 'C8:47:8C:23:01:17',
    name: 'S5_230117',
    foundAfter: 2,
    resetAfter: Infinity,
  },
  { serialNumber: 'SNO_24D0412', mac: 'C8:47:8C:24:04:12', name: 'S5_240412', foundAfter: 1 },
  {
    serialNumber: 'SNO_24D0413',
    mac: 'C8:47:8C:24:04:13',
    name: 'S5_240413',
    foundAfter: 1,
    resetAfter: Infinity,
  },
  { serialNumber: 'SNO_24D0414', mac: 'C8:47:8C:24:04:14', name: 'S5_240414', foundAfter: 2, resetAfter: 5 },
  {
    serialNumber: 'SNO_24D0527',
    mac: 'C8:47:8C:24:05:27',
    name: 'S3_240527',
    foundAfter: 3,
    fails: 'silence',
  },
  {
    serialNumber: 'SNO_24D0528',
    mac: 'C8:47:8C:24:05:28',
    name: 'S3_240528',
    foundAfter: 4,
    fails: 'refusal',
  },
];

/** The Wi-Fi networks around the locks, with the passwords of those that belong to the household. */
const networks: Record<string, string | undefined> = {
  'YunQi-Home_2.4G': 'home1234',
  '云栖"书房"🏡': 'home1234',
  'ChinaNet-8F2K': undefined,
};

const owned = 'PlayedLocksOwned';
/** Whether a lock has an owner, by its Bluetooth address. Kept when the page reloads. */
const owners = () => parseJson<Record<string, boolean | undefined>>(sessionStorage.getItem(owned), {});
const own = (mac: string, isOwned: boolean) =>
  sessionStorage.setItem(owned, JSON.stringify({ ...owners(), [mac]: isOwned }));
const isFree = ({ mac, resetAfter = 0 }: PlayedLock, seconds: number) =>
  !(owners()[mac] ?? seconds < resetAfter);

let isOn = true;
let search: ReturnType<typeof setInterval> | undefined;
/** How locks react to the next orders of their owners. */
let mood: 'obeys' | 'is slow' | 'refuses' | 'is far away' = 'obeys';

/**
 * For the console and tests: `phone.switchBluetooth(false)`; `phone.resetLocks()` frees locks that were added before;
 * `phone.playLocks('refuses')`, or 'is slow', 'is far away', 'obeys'.
 */
addToPhone({
  switchBluetooth: (on: boolean) => (isOn = on),
  resetLocks: () => sessionStorage.removeItem(owned),
  playLocks: (to: typeof mood) => (mood = to),
});

const listeners = new Map<string, Set<(event: never) => void>>();

function tell<Name extends keyof LockEvents>(name: Name, event: LockEvents[Name], seconds = 0): void {
  setTimeout(
    () => [...(listeners.get(name) ?? [])].forEach((listener) => listener(event as never)),
    seconds * 1000,
  );
}

/** Deleted cards and fingerprints. The locks know every other number. */
const forgotten = new Set<string>();

/** Gives an order to the lock that `lockData` belongs to; `obey` returns the outcome. */
function order(name: LockOrder, lockData: string, obey: (lock: PlayedLock) => LockOutcome, seconds = 1) {
  const lock = around.find(({ serialNumber }) => lockData.startsWith(`${serialNumber}/`));
  if (isOn && (!lock || mood === 'is far away')) return;
  const refuse = (errorMsg: string) => tell(name, { state: '2', error: errorMsg, result: { errorMsg } }, 1);
  if (!isOn) return refuse('蓝牙未开启');
  if (mood === 'refuses') return refuse('门锁忙，请稍后重试');
  setTimeout(() => tell(name, obey(lock!)), (mood === 'is slow' ? 21 : seconds) * 1000);
}

const newNumber = () => String(Math.floor(1e9 + Math.random() * 9e9));

function forget(number: string, unknown: string): LockOutcome {
  if (forgotten.has(number)) return { state: '2', result: { errorMsg: unknown } };
  forgotten.add(number);
  return { state: '1' };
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
      for (const lock of around) {
        const { mac, name, foundAfter } = lock;
        if (!isOn || seconds < foundAfter) continue;
        tell('SetScanDevice', {
          lockMac: mac,
          lockName: name,
          lockVersion: '5.3',
          isSettingMode: isFree(lock, seconds) ? '1' : '0',
        });
      }
    }, 1000);
  },
  stopScanLockDevice: (): void => clearInterval(search),
  stopBTService(): void {},
  initLockList({ lockMac }: Omit<LockReport, 'isSettingMode'>): void {
    const lock = around.find(({ mac }) => mac === lockMac);
    if (lock?.fails === 'silence') return;
    if (!lock || lock.fails || !isOn || owners()[lock.mac]) {
      return tell('InitLockDevice', { state: '0', error: '门锁初始化失败，请靠近门锁后重试' }, 1.5);
    }
    own(lock.mac, true);
    tell('InitLockDevice', { state: '1', lockData: `${lock.serialNumber}/${randomUUID()}` }, 1.5);
  },
  scanWifi(_lockData: string): void {
    Object.keys(networks).forEach((result, index) => tell('SetWifiList', { state: '1', result }, index + 1));
  },
  setWifiConfig(name: string, password: string, _lockData: string): void {
    const isIn = isOn && networks[name] === password;
    tell('SetWifiConfig', { state: isIn ? '1' : '0' }, 2);
  },
  /** Plays somebody who holds a card to the lock. */
  addICCard: (lockData: string, _lockMac: string): void =>
    order('AddICCard', lockData, () => ({ state: '1', result: { cardNumber: newNumber() } }), 2),
  /** Plays somebody who presses a finger on the lock four times. */
  addFingerprint(lockData: string, _lockMac: string): void {
    const presses = 4;
    for (let count = 0; count < presses; count++) {
      if (isOn && mood === 'obeys')
        tell('AddFingerprint', { state: '3', result: { currentCount: count } }, count + 1);
    }
    const learned = () => ({ state: '1', result: { fingerprintNumber: newNumber() } });
    order('AddFingerprint', lockData, learned, presses + 1);
  },
  deleteICCard: (cardNumber: string, lockData: string, _lockMac: string): void =>
    order('DeleteICCard', lockData, () => forget(cardNumber, 'IC_CARD_NOT_EXIST')),
  deleteFingerprint: (fingerprintNumber: string, lockData: string, _lockMac: string): void =>
    order('DeleteFingerprint', lockData, () => forget(fingerprintNumber, 'FINGER_PRINT_NOT_EXIST')),
  resetLock: (lockData: string): void =>
    order('ResetLock', lockData, (lock) => {
      if (isFree(lock, 0)) return { state: '2', error: '门锁尚未绑定' };
      own(lock.mac, false);
      return { state: '1' };
    }),
};
