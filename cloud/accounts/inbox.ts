import type { MessageConfig } from '../../src/contract/message/pushSetting';
import type { House } from '../world/house';
import { messagesOf, type Message } from '../world/messages';
import { part } from '../world/part';
import { dayFrom } from '../world/time/periods';
import type { Account } from './accounts';
import { memberOf, residentOf, seenBy } from './membership';
import type { State } from './state';

/** Which messages an account has read or deleted. A new account's messages from before the last days count as read. */
export const marksOf = part((_: Account) => ({
  known: dayFrom(Date.now(), -2),
  /** By device or category: the time up to which its messages have been read. */
  read: new Map<string, number>(),
  deleted: new Set<string>(),
}));

export const subjectOf = (type: unknown, device: unknown) =>
  Number(type) === 4 ? `device ${device}` : `${type}`;

export interface Received {
  message: Message;
  house: House;
  isUnread: boolean;
}

/** All messages that the account may see, house by house, the newest first in each house. */
export function inbox(cloud: State, account: Account): Received[] {
  const { known, read, deleted } = marksOf(account);
  return cloud.houses.flatMap((house) => {
    const member = memberOf(house, account);
    if (!member) return [];
    const isFor = ({ id, type, grant }: Message) =>
      !deleted.has(id) &&
      // Only messages about devices come from every house, all others only from the account's current one.
      (type === 4 || house === account.house) &&
      // Staff on a visit don't hear which members join or leave.
      (type !== 7 || residentOf(house, account.id)) &&
      (member.memberType === 1 || (grant && member.messages?.includes(grant)));
    return messagesOf(seenBy(account, house))
      .filter(isFor)
      .map((message) => {
        const until = read.get(subjectOf(message.type, message.device?.id)) ?? known;
        return { message, house, isUnread: message.at > until };
      });
  });
}

export const unread = (messages: Received[]) => messages.filter(({ isUnread }) => isUnread);

export const unreadCount = (cloud: State, account: Account) => unread(inbox(cloud, account)).length;

const usual: Required<MessageConfig> = {
  jpushSystematic: 1,
  jpushAlarm: 1,
  isDnd: 1,
  dndTimeStart: 22,
  dndTimeEnd: 7,
};

/** An account's notification settings. */
export const wishesOf = part((_: Account) => ({
  config: { ...usual },
  /** One digit each for member changes, device timers and scene timers; "1" notifies. */
  kinds: '111',
  /** Ids of the devices that send no notifications. */
  silent: new Set<number>(),
}));

/** When start and end are the same hour, there are no quiet hours. */
function isQuiet({ isDnd, dndTimeStart, dndTimeEnd }: MessageConfig, time: number) {
  const [start, end, hour] = [Number(dndTimeStart), Number(dndTimeEnd), new Date(time).getHours()];
  const isWithin = start <= end ? hour >= start && hour < end : hour >= start || hour < end;
  return Boolean(isDnd) && isWithin;
}

/** Whether the account's phones get a notification for the message. */
export function isWanted(account: Account, { at, type, device, isTimed, isSilent }: Message) {
  const { config, kinds, silent } = wishesOf(account);
  const kind = type === 7 ? 0 : isTimed ? (device ? 1 : 2) : undefined;
  return (
    !isSilent &&
    !isQuiet(config, at) &&
    Number(device ? config.jpushAlarm : config.jpushSystematic) === 1 &&
    !(device && silent.has(device.id)) &&
    (kind === undefined || kinds[kind] === '1')
  );
}
