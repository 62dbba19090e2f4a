import type { MessageCategory } from '../../src/contract/message/message';
import { part, wholeOf } from './part';
import { energyOf } from './measures/energy';
import { find, type Device, type House } from './house';
import { speaksUp } from './measures/incidents';
import { byItself, byTimer, newsOf } from './journal';
import { monthFrom, timeText } from './time/periods';

/** A message to the household. */
export interface Message {
  /** Unique in the whole cloud. */
  id: string;
  at: number;
  type: MessageCategory;
  /** The permission that ordinary members need: 1 scenes, 2 system, 3 devices. Without it, none gets the message. */
  grant?: 1 | 2 | 3;
  device?: Device;
  title: string;
  content: string;
  isMonthEnergy?: boolean;
  /** A timer caused it. */
  isTimed?: boolean;
  /** Shown in the list of messages, but not as a notification. */
  isSilent?: boolean;
}

/** What timers did and devices reported, as far as `house` shows the scene or device. */
function reported(house: House): Message[] {
  const devices = new Map(house.devices.map((device) => [device.id, device]));
  return newsOf(house).flatMap(({ at, type, ids: [about], name, memo, origin }, index): Message[] => {
    const isTimed = origin.name === byTimer.name;
    if (!isTimed && origin !== byItself) return [];
    const id = `${house.id}-log-${index}`;
    if (type === 2) {
      const content = `“${name}”已按定时执行。`;
      return find(house.scenes, about)
        ? [{ id, at, type: 6, grant: 1, isTimed, title: '场景执行', content }]
        : [];
    }
    const device = devices.get(about);
    if (!device || (!isTimed && !speaksUp(device))) return [];
    const content = isTimed ? `定时${memo}` : memo === '正常' ? '已恢复正常。' : memo;
    return [{ id, at, type: 4, grant: 3, isTimed, device, title: name, content }];
  });
}

/** The report on a month comes on the first morning of the next one. */
function energyReports(house: House): Message[] {
  const now = house.cloud.now();
  const { devices } = wholeOf(house);
  if (!devices.some(({ perDay }) => perDay)) return [];
  const messages: Message[] = [];
  for (let month = monthFrom(house.since, 1); month <= now; month = monthFrom(month, 1)) {
    const at = month + 8 * 3_600_000;
    const before = monthFrom(month, -1);
    const name = `${new Date(before).getMonth() + 1}月`;
    if (at > now) continue;
    messages.push({
      id: `${house.id}-energy-${timeText(before, 2)}`,
      at,
      type: 6,
      grant: 2,
      isMonthEnergy: true,
      title: `${name}用电报告`,
      // Computed only when somebody reads it, because adding up a month takes a while.
      get content() {
        const date = `${timeText(before, 2).replace('-', ',')},-`;
        return `${name}共用电 ${energyOf(house, devices, { date }, now)} 度，点击查看用电报告。`;
      },
    });
  }
  return messages;
}

const noticesOf = part((_house: House): Omit<Message, 'id'>[] => []);

/** Tells the owner and administrators who joined or left. */
export const tellManagers = (house: House, title: string, content: string, at = house.cloud.now()) =>
  void noticesOf(house).push({ at, title, content, type: 7 });

/** Adds the messages that automations send. */
export function tellHouse(house: House, message: Pick<Message, 'title' | 'content' | 'isSilent'>) {
  noticesOf(house).push({ ...message, at: house.cloud.now(), type: 6, grant: 1 });
  // `envi_data` changes nothing in the apps, but any push makes phones check for new messages.
  house.cloud.push(house, { type: 'envi_data' });
}

/** Newest first, even among messages of the same moment. */
export const messagesOf = (house: House): Message[] =>
  [
    ...reported(house),
    ...energyReports(house),
    ...noticesOf(house).map((notice, index): Message => {
      return { ...notice, id: `${house.id}-notice-${index}` };
    }),
  ]
    .reverse()
    .sort((a, b) => b.at - a.at);
