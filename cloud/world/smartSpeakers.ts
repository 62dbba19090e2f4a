/*
 * Keeps the control area and the talks of each smart speaker, and lets a speaker carry out spoken
 * words. placeSpeaker sets the area and placeOf reads it; tellSpeaker gives it to obey and stores
 * the new one if the sentence chose another. An area without floor and rooms, as at the start,
 * means the whole house.
 */
import type { SpeakerControlRecord } from '../../src/contract/voice/smartSpeaker';
import { floorText, floorsOf, type Device, type House } from './house';
import { part, wholeOf } from './part';
import { obey, type Area } from './speech';
import { dayFrom, timeText } from './time/periods';

/** The area in which the speaker controls devices. */
const areaOf = part((_speaker: Device): { area: Area } => ({ area: { rooms: [] } }));

export function placeOf(house: House, speaker: Device) {
  const { floor, rooms } = areaOf(speaker).area;
  // The area holds the room objects themselves, so rooms removed since then are left out here.
  const left = rooms.filter((room) => wholeOf(house).rooms.includes(room));
  return { ...(floor && { floor, floorText: floorText(floor) }), roomIds: left.map(({ id }) => id) };
}

/** `location` is JSON text. Returns whether the house has such a place. */
export function placeSpeaker(house: House, speaker: Device, location: unknown): boolean {
  // The JSON text null counts as no floor and no rooms, and so chooses the whole house; text that
  // isn't JSON throws.
  const { floor, roomIds = '' } = JSON.parse(String(location)) ?? {};
  const storey = Number(floor ?? 0) || undefined;
  const ids = String(roomIds).split(',').filter(Boolean);
  const rooms = house.rooms.filter((room) => ids.includes(String(room.id)) && room.floor === storey);
  const isKnown = !storey || floorsOf(house.rooms).some((each) => each.floor === storey);
  // Fewer rooms than ids means that an id is unknown or on another floor: with ids 3,9 and only
  // room 3 found, 1 < 2 refuses. The old area then stays.
  if (!isKnown || rooms.length < ids.length) return false;
  areaOf(speaker).area = { floor: storey, rooms };
  return true;
}

/** By days ago and time, the latest first. */
const said: [day: number, at: string, sender: string, responder: string][] = [
  [1, '22:41', '执行晚安', '好的，已为您执行“晚安”。'],
  [1, '19:05', '把客厅空调调到25度', '好的，客厅空调的温度已调到25°C。'],
  [1, '18:32', '打开客厅主灯', '好的，客厅主灯已打开。'],
  [2, '21:17', '声音小一点', '抱歉，小岫没有听懂。您可以点右下角的问号，看看能怎么说。'],
  [2, '20:03', '打开客厅电视', '好的，客厅电视已打开。'],
  [2, '07:48', '打开落地窗帘', '好的，落地窗帘已打开。'],
  [3, '20:26', '打开背景音乐', '好的，背景音乐已打开。'],
  [3, '18:54', '执行回家模式', '好的，已为您执行“回家模式”。'],
  [5, '22:10', '关闭客厅主灯和客厅电视', '好的，客厅主灯、客厅电视已关闭。'],
  [5, '13:22', '今天星期几', '抱歉，小岫没有听懂。您可以点右下角的问号，看看能怎么说。'],
  [6, '19:40', '打开餐厅吊灯', '好的，餐厅吊灯已打开。'],
  [7, '08:15', '关闭所有窗帘', '好的，落地窗帘等12个设备已关闭。'],
];

/** What people said to the speaker and what it answered, the latest first. */
export const talksOf = part((_speaker: Device) =>
  said.map(([day, at, sender, responder]): SpeakerControlRecord => {
    // Counts back from the day when the talks are first asked for, so 1 is the day before it.
    const createTime = `${timeText(dayFrom(Date.now(), -day))} ${at}`;
    return { createTime, sender, responder };
  }),
);

export const speakerControls = (cloud: { houses: House[] }) => ({
  /** Somebody speaks to a smart speaker, which carries out the words and answers. */
  tellSpeaker({ speaker, words }: { speaker: string; words: string }) {
    // The first speaker with this name answers, and the search ends there.
    for (const house of cloud.houses) {
      const device = house.devices.find(({ name, type }) => type === 'box' && name === speaker);
      if (!device) continue;
      const { say, area } = obey(house, words, areaOf(device).area, { name: '智能音箱', business: speaker });
      if (area) areaOf(device).area = area;
      const createTime = timeText(house.cloud.now(), 5);
      talksOf(device).unshift({ createTime, sender: words, responder: say });
      return say;
    }
    throw new Error(`no speaker ${speaker}`);
  },
});
