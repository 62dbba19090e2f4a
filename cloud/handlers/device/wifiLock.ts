/*
 * Answers the app's requests about a door lock: its state, opening and locking, settings, and the
 * codes, cards and fingers that open it. Showing the state needs only the lock, opening and
 * settings also pass through controlled, and whatever touches passes, the key or the lock's
 * removal goes through keptLock. Codes, cards and fingers are the same kind of record, told apart
 * by their reader, so one set of helpers finds, lists and removes them. The row functions then
 * give each kind the field names that its endpoint answers with.
 */
import { randomInt } from 'node:crypto';
import type { Id } from '../../../src/contract/call';
import type {
  KeyboardPwdRecord,
  LockCredentialRecord,
  WifiLockApi,
} from '../../../src/contract/device/wifiLock';
import type { Account } from '../../accounts/accounts';
import { controlled, deviceOf, hosted, hostOf } from '../../accounts/membership';
import { command } from '../../world/control';
import { find, type House } from '../../world/house';
import { removeDevice } from '../../world/inventory';
import { byApp } from '../../world/journal';
import { pageOf } from '../../world/lists';
import {
  addPass,
  keyOf,
  passesOf,
  removePass,
  turnLock,
  type Pass,
  type Reader,
} from '../../world/doorLocks';
import { handlers, Refusal } from '../handler';

/**
 * Each handler reaches the lock through this check, so another kind of device is refused before
 * anything specific to locks is read or changed.
 */
function lockOf(house: House, id: unknown) {
  const device = deviceOf(house, id);
  if (device.type !== 'iot-ttlock') throw new Refusal('设备不支持该操作');
  return device;
}

interface Request {
  body: { deviceId: Id };
  house: House;
  account: Account;
}

/**
 * For requests about codes, cards and keys. Ordinary members and staff on a visit may open the door from the app while
 * they have access to the house, but a code, a card or the lock's key would still work afterwards.
 */
const keptLock = ({ body, house, account }: Request) => lockOf(hosted(house, account), body.deviceId);

/**
 * Checks the right to the lock on each call, so the helpers built on it need no check of their
 * own.
 */
const passesFor = (request: Request, reader: Reader) => passesOf(request.house, keptLock(request), reader);

/**
 * Searches only the passes of one reader, so an id sent to the fingerprint endpoints cannot reach
 * a card.
 */
function passOf(request: Request, reader: Reader, id: unknown) {
  const pass = find(passesFor(request, reader), id);
  if (!pass) throw new Refusal('该记录不存在');
  return pass;
}

/**
 * Both arguments are worked out before the call, so a missing right or an unknown id throws while
 * nothing has been removed yet.
 */
const forget = (request: Request, reader: Reader, id: unknown) =>
  removePass(keptLock(request), passOf(request, reader, id));

/**
 * Turns all passes of the reader into rows, cuts out one page and renames pageOf's counters to
 * those of the lock's lists: totalPageNum becomes pages, curPage becomes pageNo.
 */
function pageFrom<Row>(
  request: Request,
  reader: Reader,
  rowOf: (pass: Pass) => Row,
  page: number,
  size: number,
) {
  const { list, totalPageNum, curPage } = pageOf(passesFor(request, reader).map(rowOf), page, size);
  return { list, pages: totalPageNum, pageNo: curPage };
}

/**
 * Whether a code was chosen by hand is not stored but told from its hours: a chosen code is saved
 * without a start and gives isCustom 1, a random one has a start and gives 0.
 */
const codeRow = ({ id, name, number, start, end }: Pass): KeyboardPwdRecord => ({
  keyboardPwdId: id,
  keyboardPwdName: name,
  keyboardPwd: number,
  isCustom: start === undefined ? 1 : 0,
  startDate: start,
  endDate: end,
});
const cardRow = ({ id, name, number }: Pass): LockCredentialRecord => ({
  cardId: id,
  cardName: name,
  cardNumber: number,
});
const fingerRow = ({ id, name, number }: Pass): LockCredentialRecord => ({
  fingerprintId: id,
  fingerprintName: name,
  fingerprintNumber: number,
});

/** A code that nobody has yet. */
function newCode(codes: Pass[]): string {
  // The upper bound of randomInt is exclusive, so the result lies between 10,000,000 and
  // 99,999,999 and has eight digits without any padding.
  const code = String(randomInt(10_000_000, 100_000_000));
  return codes.some(({ number }) => number === code) ? newCode(codes) : code;
}

function checkedCode(codes: Pass[], code: string) {
  // The code stays text throughout, so leading zeros count: 0123 is valid and differs from 00123.
  // With two digits, 12 is refused.
  if (!/^\d{4,9}$/.test(code)) throw new Refusal('密码必须为4-9位数字');
  if (codes.some(({ number }) => number === code)) throw new Refusal('该密码已存在');
  return code;
}

/** Stores a card or finger that the lock has just learned, under the number that the lock gave it. */
function learn(request: Request, reader: Reader, name: string, number: number) {
  // Beyond the safe integers, neighbouring numbers collapse into one, and two cards could end up
  // with the same number. The check also stops a missing number or one sent as text.
  if (!Number.isSafeInteger(number)) throw new Error(`no number of a ${reader}: ${number}`);
  // Numbers are stored as text, hence the conversion before comparing. Learning a known number
  // again is no error: nothing is added, and the first record keeps its name.
  const isKnown = passesFor(request, reader).some((pass) => pass.number === String(number));
  const by = hostOf(request.house, request.account);
  if (!isKnown) addPass(keptLock(request), { reader, name, number: String(number), by });
}

export const wifiLockHandlers = handlers<WifiLockApi>({
  '/wifi/lock/detail': {
    needs: ['deviceId'],
    // The spread answers with a copy, so the house's own state object isn't handed out.
    answer: ({ body, house }) => ({ ...lockOf(house, body.deviceId).state }),
  },
  '/wifi/lock/unLock': {
    needs: ['deviceId'],
    answer({ body, house, account }) {
      // The type is checked first, then the right to control the device. The flag true opens the
      // door, and false in the next handler locks it.
      turnLock(house, controlled(house, lockOf(house, body.deviceId).id), true, byApp(account));
    },
  },
  '/wifi/lock/lock': {
    needs: ['deviceId'],
    answer({ body, house, account }) {
      turnLock(house, controlled(house, lockOf(house, body.deviceId).id), false, byApp(account));
    },
  },
  '/wifi/lock/setting': {
    needs: ['deviceId', 'type'],
    answer({ body, house, account }) {
      const device = controlled(house, lockOf(house, body.deviceId).id);
      // The type picks the state to set, and type 12 brings its value in a field of its own: type
      // 12 with autoLockTime -1 commands { autoLockTime: -1 }. The lockState is not among the
      // names, so a setting cannot open the door.
      const name = { 6: 'lockSound', 10: 'powerSavingMode', 12: 'autoLockTime' }[body.type];
      const value = body.type === 12 ? body.autoLockTime : body.value;
      // Refuses a missing value, a fraction and a number sent as text, but lets -1 through, which
      // turns automatic locking off.
      if (!Number.isInteger(value)) throw new Error(`a setting of a lock cannot be ${value}`);
      command(house, device, { [name]: value }, byApp(account));
    },
  },
  '/wifi/lock/keyGet': {
    needs: ['deviceId'],
    answer: (request) => keyOf(keptLock(request)),
  },
  '/wifi/lock/delete': {
    needs: ['deviceId'],
    answer: (request) => removeDevice(request.house, keptLock(request)),
  },

  '/wifi/lock/pwd': {
    needs: ['deviceId', 'pageNo', 'pageSize'],
    // Codes are paged by pageNo, while the card and fingerprint lists below use pageNum.
    answer: (request) => pageFrom(request, 'code', codeRow, request.body.pageNo, request.body.pageSize),
  },
  '/wifi/lock/pwd/edit': {
    needs: ['deviceId', 'type'],
    // Type 1 renames a code, 2 deletes one, 3 adds a chosen one, and whatever else is sent draws a
    // random one. The right to the lock is checked before the branches, so it holds for all of
    // them.
    answer(request) {
      const { body, cloud, house, account } = request;
      const device = keptLock(request);
      const codes = passesFor(request, 'code');
      const by = hostOf(house, account);
      // Assigns to the record that was found, so the new name lasts only if passesOf hands out the
      // stored objects themselves. Renaming a card or finger relies on the same.
      if (body.type === 1) passOf(request, 'code', body.keyboardPwdId).name = body.keyboardPwdName;
      else if (body.type === 2) forget(request, 'code', body.keyboardPwdId);
      else if (body.type === 3) {
        const number = checkedCode(codes, body.keyboardPwd);
        addPass(device, { reader: 'code', name: body.keyboardPwdName, number, by });
      } else {
        const { startDate: start, endDate: end, keyboardPwdName: name } = body;
        // A code without valid hours would open the door forever.
        if (!(end > start && end > cloud.now())) throw new Refusal('密码有效时间有误');
        const number = newCode(codes);
        addPass(device, { reader: 'code', name, number, by, start, end });
        // Only this branch answers with something, because the app cannot know the number that was
        // drawn.
        return number;
      }
    },
  },

  '/wifi/lock/identityCard/list': {
    needs: ['deviceId', 'pageNum', 'pageSize'],
    answer: (request) => pageFrom(request, 'card', cardRow, request.body.pageNum, request.body.pageSize),
  },
  '/wifi/lock/fingerprint/list': {
    needs: ['deviceId', 'pageNum', 'pageSize'],
    answer: (request) => pageFrom(request, 'finger', fingerRow, request.body.pageNum, request.body.pageSize),
  },
  '/wifi/lock/identityCard/add': {
    needs: ['deviceId', 'cardName', 'cardNumber'],
    answer: (request) => learn(request, 'card', request.body.cardName, request.body.cardNumber),
  },
  '/wifi/lock/fingerprint/add': {
    needs: ['deviceId', 'fingerprintName', 'fingerprintNumber'],
    answer: (request) =>
      learn(request, 'finger', request.body.fingerprintName, request.body.fingerprintNumber),
  },
  '/wifi/lock/identityCard/delete': {
    needs: ['deviceId', 'cardId'],
    answer: (request) => forget(request, 'card', request.body.cardId),
  },
  '/wifi/lock/fingerprint/delete': {
    needs: ['deviceId', 'fingerprintId'],
    answer: (request) => forget(request, 'finger', request.body.fingerprintId),
  },
  '/wifi/lock/card/fingerprint/rename': {
    needs: ['deviceId', 'businessId', 'newName', 'type'],
    answer(request) {
      const { type, businessId, newName } = request.body;
      // Type 1 means a card, any other value a finger. An id that belongs to the other reader is
      // refused as unknown.
      passOf(request, type === 1 ? 'card' : 'finger', businessId).name = newName;
    },
  },
});
