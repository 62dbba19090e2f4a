import { attributesOf, levels } from './attributes';
import { command, fitted, runScene } from './control';
import { floorText, type Device, type House, type Room } from './house';
import { wordsOf, type Origin } from './journal';
import { kinds, type Attributes } from './kinds';
import { wholeOf } from './part';

/** Where commands act: in the whole house, on a floor, or in some rooms. */
export interface Area {
  floor?: number;
  rooms: Room[];
}

interface Answer {
  say: string;
  /** Where the next commands act, when this one has chosen it. */
  area?: Area;
}

/** What people call devices without a name, by type. */
const things: [word: RegExp, type: RegExp][] = [
  [/电视/, /(^|-)tv/],
  [/空调/, /^((ble|ri|midea|iot)-)?air-condition|control-air/],
  [/窗?帘/, /curtain|shutter|louver|rf443/],
  [/窗(?!帘)/, /^window|RF433/],
  [/灯/, /light|lora|^comgateble/],
  [/音乐|音箱|音响/, /music|loudspeaker/],
  [/新风/, /ventilation/],
  [/地暖/, /heating/],
];

/** What people call rooms with other names, by their pictures. */
const roomWords: [word: RegExp, pictures: string[]][] = [
  [/卧室/, ['bedroom', 'children']],
  [/客厅|大厅/, ['living']],
  [/卫生间|洗手间/, ['bathroom']],
];

/** With the choices that they stand for, the best first. */
const verbs: [word: RegExp, choices: string[]][] = [
  [/停/, ['暂停', '关闭']],
  [/关/, ['关闭']],
  [/开|播放/, ['打开']],
];

/** How people set what they don't name. */
const scales: Record<string, { unit: string; more: string; less: string }> = {
  亮度: { unit: '%', more: '亮', less: '暗' },
  温度: { unit: '度', more: '高热暖', less: '低冷凉' },
  音量: { unit: '%', more: '大响', less: '小轻' },
  风速: { unit: '档', more: '大快', less: '小慢' },
};

/** The motions of radio motors, which no scene can set. */
const motions = ['打开', '关闭', '暂停'].map((text, index) => ({ id: index + 1, text }));

/** In digits. */
const floorSaid = /(负|地下|B)?(\d+)(?:楼|层|F)/i;

/** What may stand between a place and a thing. */
const filler = /所有|全部|全屋|整屋|家里|里面|里|的|室/g;

const figures = '零一二三四五六七八九';

/** "二十六" as 26; "一点" and the like are no numbers. */
const inDigits = (words: string) =>
  words
    .replace(/一[点些下]/g, '')
    .replace(/([一二三四五六七八九]?)十([一二三四五六七八九]?)/g, (_, tens: string, ones: string) =>
      String(figures.indexOf(tens || '一') * 10 + figures.indexOf(ones || '零')),
    )
    .replace(/[一二三四五六七八九]/g, (figure) => String(figures.indexOf(figure)))
    .replace(/百分之(\d+)/g, '$1%');

/** Those whose names are said, but not 客厅电视 where somebody says 客厅电视墙灯带. */
function calledIn<Each extends { name: string }>(words: string, all: Each[]) {
  const found = all.filter(({ name }) => words.includes(name));
  return found.filter(({ name }) => !found.some((other) => other.name !== name && other.name.includes(name)));
}

/** Nothing when no place is said, and no rooms when the house has none there. */
function roomsIn(words: string, rooms: Room[]): Room[] | undefined {
  const [, below, storey] = floorSaid.exec(inDigits(words)) ?? [];
  const onFloor = rooms.filter(({ floor }) => floor === Number(storey) * (below ? -1 : 1));
  // Who says "3楼客厅" in a house of two floors means its living room.
  const there = onFloor.length ? onFloor : rooms;
  const called = calledIn(words, there);
  if (called.length) return called;
  const pictures = roomWords.find(([word]) => word.test(words))?.[1];
  if (pictures) return there.filter(({ picture }) => pictures.includes(picture));
  return storey ? onFloor : undefined;
}

/** "二楼卧室和大厅" are two places. */
function placesIn(words: string, rooms: Room[]) {
  const places = words.split(/[和、，,]/).map((part) => roomsIn(part, rooms));
  return places.some(Boolean) ? places.flatMap((place) => place ?? []) : undefined;
}

/** What a sentence makes of a level: a number, or more or less than now. */
function levelIn(words: string, name: string, now: number, step: number): number | undefined {
  const scale = scales[name];
  const [, number, unit] = /(\d+)(%|度|档)?/.exec(inDigits(words).replace(/\d+[楼层F]/gi, '')) ?? [];
  if (number) return words.includes(name) || (unit && unit === scale?.unit) ? Number(number) : undefined;
  if (!scale || !/(?<!空)调|一[点些]/.test(words)) return undefined;
  // Who says "有点暗" complains; what is wanted is said after it.
  const wish = words.replace(/(太|有点)[^，,]*/g, '');
  const way = [...wish].findLast((character) => (scale.more + scale.less).includes(character));
  return way ? now + (scale.more.includes(way) ? step : -step) : undefined;
}

/** How far a motor is to open or to close. */
function partIn(words: string): number | undefined {
  if (words.includes('一半')) return 50;
  const [, part] = /(\d+)%/.exec(inDigits(words)) ?? [];
  return part ? Math.min(Number(part), 100) : undefined;
}

/** What a sentence wants of a device, as a command and in words. */
function orderIn(words: string, device: Device) {
  const { type, state } = device;
  const [, wanted = []] = verbs.find(([word]) => word.test(words)) ?? [];
  const { motor, level: position } = kinds[type];
  const part = motor && partIn(words);
  if (part !== undefined && position) {
    const counts = motor?.open ? '打开' : '关闭';
    const fields = { [position]: wanted.includes(counts) ? part : 100 - part };
    return { device, fields, does: `已${wanted[0] ?? '打开'} ${part}%` };
  }

  const fields: Attributes = {};
  const does: string[] = [];
  const attributes = attributesOf(device);
  if (/rf443|RF433/.test(type)) attributes.push({ text: '动作', executeKey: 'status', value: motions });
  for (const { text, executeKey: key = '', value = [] } of attributes) {
    if (key in levels) {
      const [, unit, step] = levels[key];
      const level = levelIn(words, text, Number(state[key]), unit === '%' ? 2 * step : step);
      if (level === undefined) continue;
      const change = fitted(device, { [key]: level });
      Object.assign(fields, change);
      does.push(wordsOf(device, change));
    } else {
      const known = wanted.flatMap((verb) => value.filter((each) => each.text.includes(verb)));
      const choice = known[0] ?? value.find((each) => words.includes(each.text));
      if (!choice) continue;
      fields[key] = choice.id;
      does.push(
        known.length ? wanted.find((verb) => choice.text.includes(verb))! : `${text}调到${choice.text}`,
      );
    }
  }
  // "音量调到 50" belongs to the device, "打开" is done to it.
  const told = does.map((each) =>
    /^.+调到/.test(each) ? `的${each.replace('调到', '已调到')}` : `已${each}`,
  );
  return { device, fields, does: told.join('，') };
}

const namesOf = (orders: { device: Device }[]) =>
  orders.length > 2
    ? `${orders[0].device.name}等${orders.length}个设备`
    : orders.map(({ device }) => device.name).join('、');

const unclear = '抱歉，小岫没有听懂。您可以点右下角的问号，看看能怎么说。';
const notHere = '抱歉，当前控制区域里没有您说的房间或设备。';

/** Devices do what is wanted of them, as far as they can. */
function control(house: House, words: string, devices: Device[], origin: Origin): string {
  const isOn = ({ type, state }: Device) => Number(state[kinds[type].power ?? 'status']) > 0;
  // Whoever wants it brighter doesn't ask for more lamps, unless none is on.
  const some = /(?<!空)调|一[点些]/.test(words) ? devices.filter(isOn) : [];
  const orders = (some.length ? some : devices)
    .map((device) => orderIn(words, device))
    .filter(({ does }) => does);
  if (!orders.length) return unclear;
  const done = orders.filter(
    ({ device, fields }) => !device.locked && command(house, device, fields, origin),
  );
  if (!done.length) return `抱歉，${namesOf(orders)}已离线或锁定，暂时无法控制。`;
  const parts = [...new Set(done.map(({ does }) => does))].map(
    (does) => `${namesOf(done.filter((order) => order.does === does))}${does}`,
  );
  return `好的，${parts.join('；')}。`;
}

/** Those that a sentence names, if only in part: 台灯 is enough for 书房蓝牙台灯. Nothing when it names no thing. */
function devicesIn(words: string, devices: Device[], rooms: Room[]): Device[] | undefined {
  const places = [...rooms.map(({ name }) => name), ...roomWords.map(([word]) => word), floorSaid, filler];
  const found = things.map(([word, type]) => {
    const phrase = new RegExp(`([^开关闭停止掉放把将请帮我，,和、]*?)(${word.source})`).exec(words);
    if (!phrase) return undefined;
    const name = places.reduce<string>((text, place) => text.replace(place, ''), inDigits(phrase[1]));
    const alike = devices.filter((device) => type.test(device.type));
    const exact = alike.filter((device) => device.name.includes(name + phrase[2]));
    const parts = new RegExp([...name].join('.*'));
    return name && exact.length ? exact : alike.filter((device) => parts.test(device.name));
  });
  return found.some(Boolean) ? found.flatMap((some) => some ?? []) : undefined;
}

/** Where the next commands are to act. A floor is meant whole unless some of its rooms are named. */
function areaIn(words: string, rooms: Room[]): Area | undefined {
  if (!/控制区域|控制范围|只控制|切换到/.test(words)) return undefined;
  if (/整屋|全屋|整个/.test(words)) return { rooms: [] };
  const [first, ...others] = placesIn(words, rooms) ?? [];
  if (!first) return undefined;
  const chosen = [first, ...others.filter(({ floor }) => floor === first.floor)];
  const isWhole = chosen.length === rooms.filter(({ floor }) => floor === first.floor).length;
  return { floor: first.floor || undefined, rooms: isWhole ? [] : chosen };
}

export const areaName = ({ floor, rooms }: Area) =>
  (floor ? floorText(floor) : '整屋') + rooms.map(({ name }) => name).join('、');

/** Carries out what somebody says, as far as it concerns that area, and answers. */
export function obey(house: House, words: string, within: Area, origin: Origin): Answer {
  // Also those that a member may not see have their names.
  const { rooms } = wholeOf(house);
  const area = areaIn(words, rooms);
  if (area) return { say: `好的，控制区域已切换为${areaName(area)}。`, area };
  if (/明天|后天|每天|今晚|(分钟|小时|秒)后|\d点/.test(inDigits(words))) {
    return { say: '抱歉，语音暂时不能设置定时，请在设备的定时里添加。' };
  }

  const isNear = ({ floor, rooms }: Area, room: Room) =>
    (!floor || room.floor === floor) && (!rooms.length || rooms.includes(room));
  const called = calledIn(words, house.devices);
  const [scene] = called.length ? [] : calledIn(words, house.scenes);
  if (scene) {
    if (scene.room && !isNear(within, scene.room)) return { say: notHere };
    runScene(house, scene, origin);
    return { say: `好的，已为您执行“${scene.name}”。` };
  }

  const others = called.reduce((text, { name }) => text.replace(name, ''), words);
  const meant = called.length ? called : devicesIn(words, house.devices, rooms);
  if (!meant) return { say: unclear };
  const places = placesIn(others, rooms);
  // The same with "3楼客厅电视", where the name alone is enough.
  const isAnywhere = !places || (called.length > 0 && !places.length);
  const found = meant.filter(({ room }) => isNear(within, room) && (isAnywhere || places.includes(room)));
  return { say: found.length ? control(house, others, found, origin) : notHere };
}
