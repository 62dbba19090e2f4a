import { attributesOf, levels } from './attributes';
import { command, fitted, runScene } from './control';
import { floorText, type Device, type House, type Room } from './house';
import { wordsOf, type Origin } from './journal';
import { kinds, type Attributes } from './kinds';
import { wholeOf } from './part';

/** Where voice commands apply: in some rooms, on a floor, or (with neither) in the whole house. */
export interface Area {
  floor?: number;
  rooms: Room[];
}

interface Answer {
  say: string;
  /** The area for the next commands, if this one has changed it. */
  area?: Area;
}

const lamps = /light|lora|^comgateble/;
const coolers = /^((ble|ri|midea|iot)-)?air-condition|control-air/;
const sounds = /music|loudspeaker|(^|-)tv/;

/** What people call devices in general, with the types that they mean. */
const things: [word: RegExp, type: RegExp][] = [
  [/电视/, /(^|-)tv/],
  [/空调/, coolers],
  [/窗?帘/, /curtain|shutter|louver|rf443/],
  [/窗(?!帘)/, /^window|RF433/],
  [/灯/, lamps],
  [/音乐|音箱|音响/, /music|loudspeaker/],
  [/新风/, /ventilation/],
  [/地暖/, /heating/],
];

/** Words that mean all devices when no kind of device is named. */
const everything = /设备(?!间)|电器|所有|全|都/;

/** Devices that "everything" includes: not the fridge's socket or the main switch. */
const isAtHand = ({ type }: Device) =>
  ['LIGHT', 'CURTAIN', 'CLIMATE', 'MEDIA'].includes(kinds[type].category);

/** Commands for music players, with the words of the answer. */
const songOrders: [words: RegExp, fields: Attributes, does: string][] = [
  [/上一[首曲]/, { number: 1, status: 1 }, '已播放上一首'],
  [/[下换]一?[首曲]|切歌/, { number: 2, status: 1 }, '已播放下一首'],
  [/停.*(音乐|歌|播放)|(音乐|歌).*停|别放(?!下)/, { status: 0 }, '已暂停播放'],
  [/(播放|继续|放|听).*(音乐|歌)|继续播放/, { status: 1 }, '已开始播放'],
];
const songOrderIn = (words: string) => songOrders.find(([about]) => about.test(words));

/** Only players take commands for music; loudspeakers follow their player. */
const isPlayer = ({ type }: Device) => kinds[type].item === 'media';

/** General names of rooms, with the pictures of the rooms that they mean. */
const roomWords: [word: RegExp, pictures: string[]][] = [
  [/卧室/, ['bedroom', 'children']],
  [/客厅|大厅/, ['living']],
  [/卫生间|洗手间|浴室/, ['bathroom']],
];

/** Verbs, with the choices of an attribute that they can mean, the best first. */
const verbs: [word: RegExp, choices: string[]][] = [
  [/停/, ['暂停', '关闭']],
  [/关|[拉合]上|[放降]下/, ['关闭']],
  [/开|放|听|看|启动|升起/, ['打开']],
];

/** Sentences that are no command, or none that can be carried out, with their answers. */
const refusals: [about: RegExp, say: string][] = [
  [/明天|后天|每天|今晚|(分钟|小时|秒)后|\d点/, '抱歉，语音暂时不能设置定时，请在设备的定时里添加。'],
  [/(不要|不用|不必|(?<![特分])别(?!墅|放(?!下)))[^，,]*[开关停放拉调]/, '好的，那就保持不变。'],
  [/[开关停]好?[着了](吗|没)|有没有|是不是|多少/, '抱歉，语音暂时不能查询，请在设备里查看。'],
];

/** Words for setting a level without naming it. `said` and `type` tell which level is meant if no device is named. */
const scales: Record<string, { unit: string; more: string; less: string; said?: RegExp; type?: RegExp }> = {
  亮度: { unit: '%', more: '亮', less: '暗', said: /[亮暗]/, type: lamps },
  温度: { unit: '度', more: '高热暖升', less: '低冷凉降', said: /温度|(太|有点)[冷热]/, type: coolers },
  音量: { unit: '%', more: '大响', less: '小轻', said: /音量|声/, type: sounds },
  风速: { unit: '档', more: '大快', less: '小慢' },
};

/** Whether the words ask for more or less of something. */
const isAdjusting = (words: string) =>
  /(?<!空)调|一[点些]|[高低大小亮暗热冷快慢响轻]声?[点些]|[升降](?![起下])/.test(words);

/** The motions of radio motors, which `attributesOf` doesn't list. */
const motions = ['打开', '关闭', '暂停'].map((text, index) => ({ id: index + 1, text }));

/** Expects digits: see `inDigits`. */
const floorSaid = /(负|地下|B)?(\d+)(?:楼|层|F)/i;

/** Words between a place and a device that mean nothing here. */
const filler = /别墅|所有|全部|全屋|整屋|家里|里面|里|的|室/g;

/** Words before or after a device that aren't part of its name. */
const politeness =
  /[请帮您我想要给来看听放播拉合上下升降起启动打开关闭停止掉把将都也还再了吧一下点些首，,。]/g;

const figures = '零一二三四五六七八九';

/** "二十六" becomes 26, but "一点" and the like aren't numbers. */
const inDigits = (words: string) =>
  words
    .replace(/一[点些下]/g, '')
    .replace(/两(?=[度档])/g, '二')
    .replace(/([一二三四五六七八九]?)十([一二三四五六七八九]?)/g, (_, tens: string, ones: string) =>
      String(figures.indexOf(tens || '一') * 10 + figures.indexOf(ones || '零')),
    )
    .replace(/[一二三四五六七八九]/g, (figure) => String(figures.indexOf(figure)))
    .replace(/百分之(\d+)/g, '$1%');

/** The things whose names are said. A name within a longer one doesn't count: 客厅电视 in 客厅电视墙灯带. */
function calledIn<Each extends { name: string }>(words: string, all: Each[]) {
  const found = all.filter(({ name }) => words.includes(name));
  return found.filter(({ name }) => !found.some((other) => other.name !== name && other.name.includes(name)));
}

const withoutNames = (words: string, all: { name: string }[]) =>
  all.reduce((text, { name }) => text.replace(name, ''), words);

/** The rooms that are said: undefined if the words name no place, empty if the house has no such room. */
function roomsIn(words: string, rooms: Room[]): Room[] | undefined {
  const [, below, storey] = floorSaid.exec(inDigits(words)) ?? [];
  const onFloor = rooms.filter(({ floor }) => floor === Number(storey) * (below ? -1 : 1));
  // "3楼客厅" in a house of two floors means its living room.
  const there = onFloor.length ? onFloor : rooms;
  const called = calledIn(words, there);
  if (called.length) return called;
  const pictures = roomWords.find(([word]) => word.test(words))?.[1];
  if (pictures) return there.filter(({ picture }) => pictures.includes(picture));
  return storey ? onFloor : undefined;
}

/** Several places may be said: "二楼卧室和大厅". */
function placesIn(words: string, rooms: Room[]) {
  const places = words.split(/[和、，,]/).map((part) => roomsIn(part, rooms));
  return places.some(Boolean) ? places.flatMap((place) => place ?? []) : undefined;
}

/** The level that a sentence asks for: a number, or more or less than `now`. */
function levelIn(sentence: string, name: string, now: number, step: number): number | undefined {
  const words = sentence.replace(/声音?/g, '音量');
  const isNamed = words.includes(name);
  // The words name another level, such as the volume when this one is the brightness.
  if (!isNamed && /亮度|色温|温度|湿度|音量|风速|角度/.test(words)) return undefined;
  const scale = scales[name];
  const more = (scale?.more ?? '') + (isNamed ? '高大升加' : '');
  const less = (scale?.less ?? '') + (isNamed ? '低小降减' : '');
  const [, by = '', number, unit] =
    /(.)?(?<!\d)(\d+)(%|度|档)?/.exec(inDigits(words).replace(/\d+[楼层F]/gi, '')) ?? [];
  const isBy = by !== '' && (more + less).includes(by);
  if (number && !isBy) {
    // "空调调到26" needs no unit, but a number for a television could be a channel.
    const isPlain = !unit && by === '到' && /亮度|温度/.test(name);
    return isNamed || isPlain || (unit && unit === scale?.unit) ? Number(number) : undefined;
  }
  if (!isBy && !isAdjusting(sentence)) return undefined;
  // "有点暗" is a complaint; the wish comes after it.
  const wish = words.replace(/(太|有点)[^，,]*/g, '');
  const way = [...wish].findLast((character) => (more + less).includes(character));
  if (!way) return undefined;
  const change = wish.includes(`最${way}`) ? 1000 : Number(number ?? step);
  // "Less" never switches a device off.
  return Math.max(now + (more.includes(way) ? change : -change), 1);
}

/** How far a motor shall open or close, in percent. */
function partIn(words: string): number | undefined {
  if (words.includes('一半')) return 50;
  const [, part] = /(\d+)%/.exec(inDigits(words)) ?? [];
  return part ? Math.min(Number(part), 100) : undefined;
}

/** What voice commands can set. Keys of remotes and panels aren't included, nor measurements. */
function settable(device: Device) {
  const motion = { text: '动作', executeKey: 'status', value: motions };
  return [...attributesOf(device), ...(/rf443|RF433/.test(device.type) ? [motion] : [])];
}

/** The command that a sentence means for a device, with the words of the answer. */
function orderIn(words: string, device: Device) {
  const { type, state } = device;
  const [, song, played] = (isPlayer(device) && songOrderIn(words)) || [];
  if (song && played) return { device, fields: song, does: played };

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
  for (const { text, executeKey: key = '', value = [] } of settable(device)) {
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
  // The answer is "…的音量已调到 50" for a level, but "…已打开" for an action.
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

/** Carries out a command on all these devices that can do it, and returns the spoken answer. */
function control(house: House, words: string, devices: Device[], origin: Origin): string {
  const isOn = ({ type, state }: Device) =>
    kinds[type].motor !== undefined || Number(state[kinds[type].power ?? 'status']) > 0;
  // "Brighter" or "next song" only concerns devices that are on, unless none is.
  const isMore = isAdjusting(words) || songOrderIn(words)?.[1].number;
  const some = isMore ? devices.filter(isOn) : [];
  const asked = (some.length ? some : devices).map((device) => orderIn(words, device));
  const orders = asked.filter(({ does }) => does);
  if (!orders.length) {
    return asked.some(({ device }) => settable(device).length)
      ? unclear
      : `抱歉，语音暂时不能控制${namesOf(asked)}，请在设备里操作。`;
  }
  const done = orders.filter(
    ({ device, fields }) => !device.locked && command(house, device, fields, origin),
  );
  if (!done.length) return `抱歉，${namesOf(orders)}已离线或锁定，暂时无法控制。`;
  const parts = [...new Set(done.map(({ does }) => does))].map(
    (does) => `${namesOf(done.filter((order) => order.does === does))}${does}`,
  );
  return `好的，${parts.join('；')}。`;
}

/** Whether a name contains these characters in this order: 台灯 is enough for 书房蓝牙台灯. */
function isShortFor(short: string, name: string) {
  let from = 0;
  return [...short].every((character) => (from = name.indexOf(character, from) + 1));
}

/** The devices that a sentence means, by a part of their name or by kind; undefined if it names none. */
function devicesIn(words: string, devices: Device[], rooms: Room[]): Device[] | undefined {
  if (songOrderIn(words)) return devices.filter(isPlayer);
  const places = [...rooms.map(({ name }) => name), ...roomWords.map(([word]) => word), floorSaid, filler];
  const withoutPlaces = (text: string) =>
    places.reduce<string>((left, place) => left.replace(place, ''), inDigits(text)).replace(politeness, '');
  const found = things.map(([word, type]) => {
    const phrase = new RegExp(`([^开关闭停止掉放把将请帮我，,和、]*?)(${word.source})`).exec(words);
    if (!phrase) return undefined;
    const name = withoutPlaces(phrase[1]);
    const alike = devices.filter((device) => type.test(device.type));
    const exact = alike.filter((device) => device.name.includes(name + phrase[2]));
    return name && exact.length ? exact : alike.filter((device) => isShortFor(name, device.name));
  });
  if (found.some(Boolean)) return found.flatMap((some) => some ?? []);

  const scale = isAdjusting(words) && Object.values(scales).find(({ said }) => said?.test(words));
  if (scale) return devices.filter(({ type }) => scale.type?.test(type));
  const name = withoutPlaces(words);
  if (everything.test(words) && /^(全|设备|电器)*$/.test(name)) return devices.filter(isAtHand);
  const called = name.length > 1 ? devices.filter((device) => isShortFor(name, device.name)) : [];
  return called.length ? called : undefined;
}

const namesThing = (words: string, devices: Device[]) =>
  songOrderIn(words) !== undefined ||
  everything.test(words) ||
  calledIn(words, devices).length > 0 ||
  things.some(([word]) => word.test(words));

/** "打开客厅灯，关闭窗帘" are two commands, but "灯太亮了，调暗一点" is one. */
function ordersIn(words: string, { devices }: House): string[] {
  const isWhole = (order: string) =>
    (songOrderIn(order) ||
      verbs.some(([word]) => word.test(order)) ||
      /调[到高低大小亮暗]|\d[度%档]/.test(inDigits(order))) &&
    namesThing(order, devices);
  const orders = [''];
  for (const part of words.split(/(?<=[，,。；;])|然后|(?=把|打开|关闭|关掉)/)) {
    if (isWhole(orders.at(-1)!)) orders.push(part);
    else orders.push(orders.pop() + part);
  }
  const rest = isWhole(orders.at(-1)!) ? '' : orders.pop();
  return orders.length ? [...orders.slice(0, -1), orders.at(-1)! + rest] : [words];
}

/** The area that a sentence chooses for the next commands: a whole floor, unless it names some of its rooms. */
function areaIn(words: string, rooms: Room[]): Area | undefined {
  if (!/控制区域|控制范围|只控制|^切换到/.test(words)) return undefined;
  if (/整屋|全屋|整个/.test(words)) return { rooms: [] };
  const [first, ...others] = placesIn(words, rooms) ?? [];
  if (!first) return undefined;
  const chosen = [first, ...others.filter(({ floor }) => floor === first.floor)];
  const isWhole = chosen.length === rooms.filter(({ floor }) => floor === first.floor).length;
  return { floor: first.floor || undefined, rooms: isWhole ? [] : chosen };
}

const areaName = ({ floor, rooms }: Area) =>
  (floor ? floorText(floor) : '整屋') + rooms.map(({ name }) => name).join('、');

/** Carries out a spoken sentence within an area, and returns the spoken answer. */
export function obey(house: House, words: string, within: Area, origin: Origin): Answer {
  // Rooms are understood by name even if this member may not see them.
  const { rooms } = wholeOf(house);
  const area = areaIn(words, rooms);
  if (area) return { say: `好的，控制区域已切换为${areaName(area)}。`, area };
  const refusal = refusals.find(([about]) => about.test(inDigits(words)));
  if (refusal) return { say: refusal[1] };

  const isNear = ({ floor, rooms }: Area, room: Room) =>
    (!floor || room.floor === floor) && (!rooms.length || rooms.includes(room));
  const [scene] = calledIn(words, house.devices).length ? [] : calledIn(words, house.scenes);
  if (scene) {
    if (scene.room && !isNear(within, scene.room)) return { say: notHere };
    if (/关|停|取消|退出|结束/.test(words.split(scene.name)[0])) return { say: unclear };
    runScene(house, scene, origin);
    return { say: `好的，已为您执行“${scene.name}”。` };
  }

  /** A place that is named once also applies to the commands that follow it. */
  let places: Room[] | undefined;
  const meantBy = (part: string) => {
    const called = calledIn(part, house.devices);
    const said = placesIn(withoutNames(part, called), rooms);
    places = said ?? places;
    // The name alone is enough, even with a wrong floor before it, as in "3楼客厅电视".
    const isAnywhere = called.length > 0 ? !said?.length : !places;
    const meant = called.length ? called : devicesIn(part, house.devices, rooms);
    return meant?.filter(({ room }) => isNear(within, room) && (isAnywhere || places?.includes(room)));
  };
  const answers = ordersIn(words, house).map((order) => {
    // "书房的灯和主卧的窗帘" pairs each place with its own device.
    const parts = order.split(/和|、|还有|以及/);
    const isPaired = parts.every((part) => placesIn(part, rooms) && namesThing(part, house.devices));
    const found = (isPaired ? parts : [order]).map(meantBy);
    if (!found.some(Boolean)) return unclear;
    const devices = [...new Set(found.flatMap((some) => some ?? []))];
    // Names are taken out, since they may contain a verb: the 关 in 玄关 doesn't mean "close".
    const wish = songOrderIn(order)
      ? order
      : withoutNames(withoutNames(order, calledIn(order, house.devices)), rooms);
    return devices.length ? control(house, wish, devices, origin) : notHere;
  });
  return { say: [...new Set(answers)].join('').replaceAll('。好的，', '；') };
}
