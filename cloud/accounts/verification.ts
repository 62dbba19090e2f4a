import { randomInt, randomUUID } from 'node:crypto';
import type { SmsCodeType } from '../../src/contract/account/account';
import { Refusal } from './refusal';

const lifetime = 5 * 60_000;
/** How often a wrong code may be entered before a new one is needed. */
const most = 5;
/** How many of the slider's 100 steps the light may be off when it is dropped into the window. */
const tolerance = 2;

/** Records that can be taken once, and only for five minutes. */
function shortLived<Value>(now: () => number) {
  const entries = new Map<string, { value: Value; until: number }>();
  return {
    set(key: string, value: Value) {
      entries.delete(key);
      entries.set(key, { value, until: now() + lifetime });
      // The oldest come first.
      for (const [old, { until }] of entries) {
        if (now() < until) break;
        entries.delete(old);
      }
    },
    get(key: string): Value | undefined {
      const entry = entries.get(key);
      return entry && now() < entry.until ? entry.value : undefined;
    },
    take(key: string): Value | undefined {
      const value = this.get(key);
      entries.delete(key);
      return value;
    },
  };
}

export interface Sms {
  mobile: string;
  type: SmsCodeType;
  code: string;
}

/** Proof that a person is there (captcha), and then that the phone is theirs (SMS code). */
export function verification(print: (sms: Sms) => void, now: () => number) {
  const challenges = shortLived<number>(now);
  const passes = shortLived<true>(now);
  const codes = shortLived<{ code: string; tries: number }>(now);
  const sent: Sms[] = [];

  return {
    /** Newest first. */
    sent,

    /** `target` is where the window is, in steps of the slider. */
    challenge() {
      const id = randomUUID();
      const target = randomInt(42, 81);
      challenges.set(id, target);
      return { id, target };
    },

    /** Returns the uuid that a code request needs. */
    drop(id: string, position: number): string | undefined {
      const target = challenges.take(id);
      if (target === undefined || !(Math.abs(position - target) <= tolerance)) return undefined;
      const uuid = randomUUID();
      passes.set(uuid, true);
      return uuid;
    },

    sendCode(mobile: string, type: SmsCodeType, uuid: string) {
      if (!passes.take(uuid)) throw new Refusal('安全验证已失效，请重新验证');
      const sms = { mobile, type, code: String(randomInt(1_000_000)).padStart(6, '0') };
      codes.set(`${mobile}/${type}`, { code: sms.code, tries: 0 });
      sent.unshift(sms);
      sent.length = Math.min(sent.length, 1000);
      print(sms);
    },

    /** A right code is used up, so check everything else first. */
    useCode(mobile: string, type: SmsCodeType, code: string) {
      const key = `${mobile}/${type}`;
      const right = codes.get(key);
      if (!right) throw new Refusal('验证码已失效，请重新获取');
      if (code !== right.code && ++right.tries < most) throw new Refusal('验证码错误，请重新输入');
      codes.take(key);
      if (code !== right.code) throw new Refusal('验证码错误次数过多，请重新获取');
    },
  };
}

export const smsControls = (cloud: { verification: ReturnType<typeof verification> }) => ({
  /** Newest first. */
  smsCodes: ({ mobile }: { mobile?: string } = {}) =>
    cloud.verification.sent.filter((sms) => !mobile || sms.mobile === mobile),
});
