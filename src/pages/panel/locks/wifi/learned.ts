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

/** What a lock is to learn. */
interface Lesson {
  deviceId: Id;
  type: Reader['type'];
  name: string;
  /** Who teaches it: whatever somebody has brought into a house ends when they leave. */
  accountId?: Id;
}

/**
 * A card or a finger that a lock knows and the cloud doesn't. It opens the door, and nothing but this phone knows of it:
 * it is kept until the cloud has it or the lock has deleted it.
 */
export interface Learned extends Lesson {
  /** The lock's own. */
  number: number;
}

type Known = Pick<Learned, 'deviceId' | 'type'> & { number: Id };

const { read, change } = lockStore<Learned>('LearnedByLocks');
const nameOf = ({ deviceId, type, number }: Known) => [deviceId, type, number].join('-');
const without = (all: Learned[], gone: Known) => all.filter((each) => nameOf(each) !== nameOf(gone));
const drop = (gone: Known) => change((all) => without(all, gone)).catch(() => {});

/** What the cloud lacks of a lock; a locked phone gives nothing out. */
export const learnedBy = async (deviceId: Id, type: Reader['type']) =>
  (await read().catch(() => [])).filter((each) => sameId(each.deviceId, deviceId) && each.type === type);

/** The last of each sort: the kit doesn't say which one a lock has learned, and some do when nobody waits any more. */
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

/** Whether the cloud has it already: the answer that said so may have been lost. Undefined where it doesn't say. */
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

/** Tells the cloud of it. Whoever left meanwhile and comes back waits for the same answer. */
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

/** Tells the cloud of what it lacks, as far as this account has taught it to the lock. Answers whether it took any. */
export async function registerAll(deviceId: Id, type: Reader['type']): Promise<boolean> {
  const account = await UserTokenStore.get();
  const own = (await learnedBy(deviceId, type)).filter(({ accountId }) => sameId(accountId, account?.id));
  const taken = await Promise.all(own.map((learned) => register(learned, true, { quiet: true })));
  return taken.includes(true);
}

/** Has the lock delete one; it is gone, too, where the lock never knew it. Says why it isn't. */
export async function forget(known: Known, key: LockKeyRecord): Promise<boolean> {
  const reader = readerOf(known.type);
  const { ok, msg } = await reader.forget(key, String(known.number));
  const isGone = ok || msg === reader.unknown;
  if (isGone) await drop(known);
  else Toast.show(msg);
  return isGone;
}

/** A lock that was reset knows nobody. */
export const forgetAll = (deviceId: Id) =>
  change((all) => all.filter((each) => !sameId(each.deviceId, deviceId))).catch(() => {});
