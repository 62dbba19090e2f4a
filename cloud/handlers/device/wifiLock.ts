import type {
  KeyboardPwdRecord,
  LockCredentialRecord,
  WifiLockApi,
} from '../../../src/contract/device/wifiLock';
import { controlled, deviceOf, managed } from '../../accounts/membership';
import { command } from '../../world/control';
import { find, type Device, type House } from '../../world/house';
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

function lockOf(house: House, id: unknown) {
  const device = deviceOf(house, id);
  if (device.type !== 'iot-ttlock') throw new Refusal('设备不支持该操作');
  return device;
}

function passOf(device: Device, reader: Reader, id: unknown) {
  const pass = find(passesOf(device, reader), id);
  if (!pass) throw new Refusal('该记录不存在');
  return pass;
}

const forget = (device: Device, reader: Reader, id: unknown) =>
  removePass(device, passOf(device, reader, id));

function pageFrom<Row>(
  device: Device,
  reader: Reader,
  rowOf: (pass: Pass) => Row,
  page: number,
  size: number,
) {
  const { list, totalPageNum, curPage } = pageOf(passesOf(device, reader).map(rowOf), page, size);
  return { list, pages: totalPageNum, pageNo: curPage };
}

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
function newCode(device: Device): string {
  const code = String(Math.floor(10_000_000 + Math.random() * 90_000_000));
  return passesOf(device, 'code').some(({ number }) => number === code) ? newCode(device) : code;
}

/** The lock knows it under this number, and learned it just now. */
function learn(device: Device, reader: Reader, name: string, number: number) {
  if (!Number.isSafeInteger(number)) throw new Error(`no number of a ${reader}: ${number}`);
  const isKnown = passesOf(device, reader).some((pass) => pass.number === String(number));
  if (!isKnown) addPass(device, { reader, name, number: String(number) });
}

export const wifiLockHandlers = handlers<WifiLockApi>({
  '/wifi/lock/detail': {
    needs: ['deviceId'],
    answer: ({ body, house }) => ({ ...lockOf(house, body.deviceId).state }),
  },
  '/wifi/lock/unLock': {
    needs: ['deviceId'],
    answer({ body, house, account }) {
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
      const fields =
        body.type === 12
          ? { autoLockTime: body.autoLockTime }
          : { [body.type === 6 ? 'lockSound' : 'powerSavingMode']: body.value };
      const [value] = Object.values(fields);
      if (!Number.isInteger(value)) throw new Error(`a setting of a lock cannot be ${value}`);
      command(house, device, fields, byApp(account));
    },
  },
  '/wifi/lock/keyGet': {
    needs: ['deviceId'],
    // Whoever has it can reset the lock.
    answer: ({ body, house, account }) => keyOf(lockOf(managed(house, account), body.deviceId)),
  },
  '/wifi/lock/delete': {
    needs: ['deviceId'],
    answer: ({ body, house, account }) => removeDevice(managed(house, account), lockOf(house, body.deviceId)),
  },

  '/wifi/lock/pwd': {
    needs: ['deviceId', 'pageNo', 'pageSize'],
    answer: ({ body, house }) =>
      pageFrom(lockOf(house, body.deviceId), 'code', codeRow, body.pageNo, body.pageSize),
  },
  '/wifi/lock/pwd/edit': {
    needs: ['deviceId', 'type'],
    answer({ body, house }) {
      const device = lockOf(house, body.deviceId);
      if (body.type === 1) passOf(device, 'code', body.keyboardPwdId).name = body.keyboardPwdName;
      else if (body.type === 2) forget(device, 'code', body.keyboardPwdId);
      else {
        const isChosen = body.type === 3;
        const number = isChosen ? body.keyboardPwd : newCode(device);
        if (passesOf(device, 'code').some((pass) => pass.number === number))
          throw new Refusal('该密码已存在');
        const hours = isChosen ? {} : { start: body.startDate, end: body.endDate };
        addPass(device, { reader: 'code', name: body.keyboardPwdName, number, ...hours });
        return isChosen ? undefined : number;
      }
    },
  },

  '/wifi/lock/identityCard/list': {
    needs: ['deviceId', 'pageNum', 'pageSize'],
    answer: ({ body, house }) =>
      pageFrom(lockOf(house, body.deviceId), 'card', cardRow, body.pageNum, body.pageSize),
  },
  '/wifi/lock/fingerprint/list': {
    needs: ['deviceId', 'pageNum', 'pageSize'],
    answer: ({ body, house }) =>
      pageFrom(lockOf(house, body.deviceId), 'finger', fingerRow, body.pageNum, body.pageSize),
  },
  '/wifi/lock/identityCard/add': {
    needs: ['deviceId', 'cardName', 'cardNumber'],
    answer: ({ body, house }) => learn(lockOf(house, body.deviceId), 'card', body.cardName, body.cardNumber),
  },
  '/wifi/lock/fingerprint/add': {
    needs: ['deviceId', 'fingerprintName', 'fingerprintNumber'],
    answer: ({ body, house }) =>
      learn(lockOf(house, body.deviceId), 'finger', body.fingerprintName, body.fingerprintNumber),
  },
  '/wifi/lock/identityCard/delete': {
    needs: ['deviceId', 'cardId'],
    answer: ({ body, house }) => forget(lockOf(house, body.deviceId), 'card', body.cardId),
  },
  '/wifi/lock/fingerprint/delete': {
    needs: ['deviceId', 'fingerprintId'],
    answer: ({ body, house }) => forget(lockOf(house, body.deviceId), 'finger', body.fingerprintId),
  },
  '/wifi/lock/card/fingerprint/rename': {
    needs: ['deviceId', 'businessId', 'newName', 'type'],
    answer({ body, house }) {
      const reader = body.type === 1 ? 'card' : 'finger';
      passOf(lockOf(house, body.deviceId), reader, body.businessId).name = body.newName;
    },
  },
});
