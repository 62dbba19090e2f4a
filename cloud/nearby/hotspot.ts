import { createSocket, type Socket } from 'node:dgram';
import { once } from 'node:events';
import type { FastifyInstance } from 'fastify';
import { demoPassword } from '../accounts/demo';
import { part } from '../world/part';
import type { State } from '../accounts/state';
import type { House } from '../world/house';
import { newThings, type NewThing } from '../world/demo/unpacked';

/** The Wi-Fi networks around the demo house. The household's have the demo accounts' password. */
const household = [
  { SSID: 'YunQi-Home_2.4G', BSSID: '5C:02:14:7A:10:24', level: -42 },
  { SSID: '云栖"书房"🏡', BSSID: '5C:02:14:7A:10:31', level: -63 },
];
const neighbours = { SSID: 'ChinaNet-8F2K', BSSID: 'F4:6D:2F:90:5E:08', level: -78 };

/** Hotspots that fail on purpose: one device never answers, the other answers from another address. */
const faulty = { silent: 'APQZ_从不应答', strange: 'APQZ_陌生地址应答' };

/** Door locks (type 310) join over Bluetooth instead. */
const takesWifi = ({ typeCode }: NewThing) => typeCode && typeCode !== '310';
const hotspotOf = ({ mac }: NewThing) => `APQZ_${mac.replaceAll(':', '').slice(-6)}`;

interface Joined {
  /** All devices that took this Wi-Fi: one setup reaches every new device that waits for it. */
  things: NewThing[];
  wifi: { ssid: string; pwd: string };
  at: number;
}

const joined = part((_house: House): Joined[] => []);

const knows = (ssid: unknown, password: unknown) =>
  household.some(({ SSID }) => SSID === ssid) && password === demoPassword;

/** The setup through which the device with this address joined the network; the cloud hears of it 4 seconds later. */
export function whoJoined({ houses, now }: State, mac: string): Joined | undefined {
  const latest = joined(houses[0]!).findLast(({ things }) => things.some((thing) => thing.mac === mac));
  return latest && now() - latest.at > 4000 ? latest : undefined;
}

/** Real devices only accept the fields in this order. */
const form = /^\{"cmdType":1,"ssid":.*,"password":.*,"token":"[0-9a-f]{32}","topic":""\}$/;

function wifiIn(text: string): Joined['wifi'] | undefined {
  try {
    const { ssid, password: pwd } = form.test(text) ? JSON.parse(text) : {};
    return ssid === undefined ? undefined : { ssid, pwd };
  } catch {
    return undefined;
  }
}

/**
 * Plays the device whose hotspot a phone has joined, on a socket of its own: it takes the Wi-Fi's name and password and
 * answers whether it could connect.
 */
export async function deviceBehind(state: State, ssid: string): Promise<Socket | undefined> {
  const thing = newThings(state).find((each) => takesWifi(each) && hotspotOf(each) === ssid);
  if (!thing && !Object.values(faulty).includes(ssid)) return undefined;
  const device = createSocket('udp4').bind(0, '127.0.0.1');
  await once(device, 'listening');
  const stranger = ssid === faulty.strange ? createSocket('udp4') : undefined;
  let isOpen = true;
  device.on('close', () => {
    isOpen = false;
    stranger?.close();
  });

  device.on('message', (bytes, { address, port }) => {
    if (ssid === faulty.silent) return;
    const answer = (result: number) =>
      isOpen && (stranger ?? device).send(JSON.stringify({ result, Mac: thing?.mac }), port, address);
    // Result 1: the message has arrived, and the device now tries to connect.
    answer(1);
    const wifi = wifiIn(String(bytes));
    if (!wifi) return;
    state.after(1500, () => {
      const isIn = knows(wifi.ssid, wifi.pwd);
      if (isIn && thing) joined(state.houses[0]!).push({ things: [thing], wifi, at: state.now() });
      answer(isIn ? 2 : 0);
    });
  });
  return device;
}

/** The Wi-Fi networks that the played phone sees, and its setup of all waiting devices at once. */
export function wifiAround(app: FastifyInstance, state: State) {
  app.get('/wifi', () => {
    const hotspots = [...newThings(state).filter(takesWifi).map(hotspotOf), ...Object.values(faulty)];
    const bssid = (index: number) => `5E:CF:7F:24:00:${String(index).padStart(2, '0')}`;
    return [
      ...household,
      ...hotspots.map((SSID, index) => ({ SSID, BSSID: bssid(index), level: -50 - 4 * index })),
      neighbours,
    ];
  });
  app.post<{ Body: { ssid: string; password: string } }>('/wifi', async ({ body }) => {
    await new Promise<void>((resolve) => state.after(3000, resolve));
    const things = newThings(state).filter((thing) => takesWifi(thing) && thing.typeCode !== '120');
    if (!things.length || !knows(body.ssid, body.password)) return {};
    const wifi = { ssid: body.ssid, pwd: body.password };
    joined(state.houses[0]!).push({ things, wifi, at: state.now() });
    return { bssid: things[0]!.mac };
  });
}
