import type { Id } from '../../../../contract/call';
import type { LockKeyRecord } from '../../../../contract/device/wifiLock';
import { TevoTTLockUtils, type LockOutcome } from '../../../../native/nearby/doorLock';
import { lockStore } from '../../../../native/nearby/lockStore';
import { callCloud, type CallOptions } from '../../../../network/callCloud';
import { UserTokenStore } from '../../../../network/userTokenStore';
import { sameId } from '../../../../utils/ids';
import { numberOf } from '../../../../utils/json';
import { Toast } from '../../../../utils/overlays';
import { readerOf, type Reader } from './readers';

/** A card or finger that a lock is about to learn. */
interface Lesson {
  deviceId: Id;
  type: Reader['type'];
  name: string;
  /** Who taught it. Only their account registers it by itself, so that it is deleted when they leave the house. */
  accountId?: Id;
}

/**
 * A card or a finger that a lock knows and the cloud doesn't. It opens the door, and nothing but this phone knows of it:
 * it is kept until the cloud has it or the lock has deleted it.
 */
export interface Learned extends Lesson {
  /** The number under which the lock knows it. */
  number: number;
}

type Known = Pick<Learned, 'deviceId' | 'type'> & { number: Id };

const { read, change } = lockStore<Learned>('LearnedByLocks');
const nameOf = ({ deviceId, type, number }: Known) => [deviceId, type, number].join('-');
const without = (all: Learned[], gone: Known) => all.filter((each) => nameOf(each) !== nameOf(gone));
const drop = (gone: Known) => change((all) => without(all, gone)).catch(() => {});

/** The cards or fingers of a lock that the cloud lacks; none while the phone is locked, when they cannot be read. */
export const learnedBy = async (deviceId: Id, type: Reader['type']) =>
  (await read().catch(() => [])).filter((each) => sameId(each.deviceId, deviceId) && each.type === type);

/** The last lesson of each type: the lock's events don't name theirs, and may come when the app no longer waits. */
const lessons = new Map<Reader['type'], Lesson>();

for (const type of [1, 2] as const) {
  const reader = readerOf(type);
  TevoTTLockUtils.on(reader.learns, ({ state, result }) => {
    const number = numberOf(reader.numberOf(result));
    const lesson = lessons.get(type);
    if (String(state) !== '1' || number === undefined || !lesson) return;
    const learned = { ...lesson, number };
    void change((all) => [...without(all, learned), learned]).catch(() => {});
  });
}

export async function learn(
  asked: Lesson,
  key: LockKeyRecord,
  onProgress: (outcome: LockOutcome) => void,
): Promise<Learned | { msg?: string }> {
  const lesson = { ...asked, accountId: (await UserTokenStore.get())?.id };
  lessons.set(lesson.type, lesson);
  const reader = readerOf(lesson.type);
  const { ok, msg, result } = await reader.learn(key, onProgress);
  const number = numberOf(reader.numberOf(result));
  return ok && number !== undefined ? { ...lesson, number } : { msg };
}

/** Whether the cloud has it already, since the answer to an earlier try may have been lost. Undefined if that fails. */
async function isListed(learned: Learned, options: CallOptions): Promise<boolean | undefined> {
  const { listKey, credentialOf } = readerOf(learned.type);
  for (let pageNum = 1; ; pageNum++) {
    const question = { deviceId: learned.deviceId, pageNum, pageSize: 20 };
    const answer = await callCloud(listKey, question, options);
    if (!answer.ok) return undefined;
    const { list = [], pages } = answer.result ?? {};
    if (list.some((record) => sameId(credentialOf(record).number, learned.number))) return true;
    if (!list.length || pageNum >= (numberOf(pages) ?? Infinity)) return false;
  }
}

async function send(learned: Learned, isRepeated: boolean, options: CallOptions): Promise<boolean> {
  const has = isRepeated && (await isListed(learned, options));
  if (has === undefined) return false;
  const { deviceId, type, name, number } = learned;
  const isKnown = has || (await readerOf(type).register(deviceId, name, number, options)).ok;
  if (isKnown) await drop(learned);
  return isKnown;
}

const underWay = new Map<string, Promise<boolean>>();

/** Registers a card or finger with the cloud. A call during another one for the same waits for its answer. */
export function register(
  learned: Learned,
  isRepeated: boolean,
  options: CallOptions = { spinner: true },
): Promise<boolean> {
  const name = nameOf(learned);
  const sent = underWay.get(name) ?? send(learned, isRepeated, options).finally(() => underWay.delete(name));
  underWay.set(name, sent);
  return sent;
}

/** Registers what this account taught a lock and the cloud still lacks. Returns whether the cloud accepted any. */
export async function registerAll(deviceId: Id, type: Reader['type']): Promise<boolean> {
  const account = await UserTokenStore.get();
  const own = (await learnedBy(deviceId, type)).filter(({ accountId }) => sameId(accountId, account?.id));
  const taken = await Promise.all(own.map((learned) => register(learned, true, { quiet: true })));
  return taken.includes(true);
}

/** Deletes a card or finger from its lock, or shows why that failed. One unknown to the lock counts as deleted. */
export async function forget(known: Known, key: LockKeyRecord, spinner = true): Promise<boolean> {
  const reader = readerOf(known.type);
  const { ok, msg } = await reader.forget(key, String(known.number), spinner);
  const isGone = ok || msg === reader.unknown;
  if (isGone) await drop(known);
  else Toast.show(msg);
  return isGone;
}

/** For a lock that was reset, and so has forgotten all cards and fingers. */
export const forgetAll = (deviceId: Id) =>
  change((all) => all.filter((each) => !sameId(each.deviceId, deviceId))).catch(() => {});
