import { createServer, type AddressInfo, type Socket } from 'node:net';
import type { DeviceTypeName } from '../../src/navigation/deviceRouter';
import type { State } from '../accounts/state';
import { command, runScene } from '../world/control';
import { find, type Device, type House } from '../world/house';
import type { Attributes } from '../world/kinds';

interface Controller {
  id: number;
  order: number;
  /** 1 curtains, 2 air conditioners, 3 switches, 4 lights. */
  type: number;
  name: string;
  holds: DeviceTypeName[];
  status(state: Attributes): string;
  command(code: number, value: number): Attributes;
}

/** Fully open and fully closed are sent as motions, not as positions, so that the curtain can be stopped on its way. */
const motions: Record<number, Attributes> = { 0: { number: 1 }, 100: { number: 2 }, 110: { number: 3 } };
/** The attribute that each command code sets. */
const climate = ['status', 'temperature', 'pattern', 'speed', 'direction'];

const controllers: Controller[] = [
  {
    id: 21,
    order: 1,
    type: 1,
    name: '窗帘控制器',
    holds: ['curtain', 'window', 'shutter', 'shutter-wifi', 'louver', 'dream-shutter'],
    status: ({ unwind }) => `unwind_${unwind}`,
    command: (code, value) => motions[value] ?? { unwind: value },
  },
  {
    id: 22,
    order: 2,
    type: 2,
    name: '空调控制器',
    holds: ['air-condition', 'ir-control-air', 'ri-air-condition'],
    status: ({ status, pattern, speed, direction, temperature }) =>
      `s_${status},ptn_${pattern},spd_${speed},dir_${direction},temp_${temperature}`,
    command: (code, value) => ({ [climate[code]!]: value }),
  },
  {
    id: 23,
    order: 3,
    type: 3,
    name: '开关控制器',
    holds: ['relay-light', 'ble-relay-light', 'multi-function-relay-light'],
    status: ({ status }) => `status_${status}`,
    command: (code, value) => ({ status: value }),
  },
  {
    id: 24,
    order: 4,
    type: 4,
    name: '灯光控制器',
    holds: ['light', 'tape-light-16', 'CCT-light', 'multi-function-light', 'dali-group-light', 'ble-light'],
    status: ({ light }) => `light_${light}`,
    command: (code, value) => ({ light: value }),
  },
];

const controllerOf = ({ type }: Device) => controllers.find(({ holds }) => holds.includes(type));

/** Names must not contain the separators of the protocol. */
const plain = (name: string) => name.replace(/[-_.,*:]/g, ' ');

/** Scenes without a room are listed under this extra room on floor 0. */
const wholeHouse = { id: 1, name: '全屋场景', floor: 0 };

function rooms(house: House) {
  const floors = new Set(house.rooms.map(({ floor }) => floor).sort((a, b) => a - b));
  return [0, ...floors].map((floor) => {
    const here = [wholeHouse, ...house.rooms].filter((room) => room.floor === floor);
    return `${floor}*${here.map(({ id, name }) => `${id}.${plain(name)}`).join('_')}`;
  });
}

function status(device: Device) {
  const controller = controllerOf(device);
  return (
    controller &&
    `dstatus:${controller.type}-${device.id}-${controller.order}*${controller.status(device.state)}`
  );
}

const locally = { name: '局域网' };

/** Carries out a request, and returns the reply if there is one. */
function answer(house: House, request: string): string | undefined {
  const [, subject, id, ...more] = request.split('-');
  if (subject === '2') {
    const [deviceId, order, code, value] = more;
    const device = find(house.devices, deviceId);
    const controller = device && controllerOf(device);
    if (!controller || controller.type !== Number(id) || controller.order !== Number(order)) {
      throw new Error('no such device');
    }
    if (code === 'a') return status(device);
    command(house, device, controller.command(Number(code), Number(value)), locally);
    // The app may already show the curtain at its end, so it's told where the curtain is now.
    if (device.motion) return status(device);
  } else if (subject === '3') {
    const scene = find(house.scenes, id);
    if (!scene) throw new Error('no such scene');
    runScene(house, scene, locally);
  } else if (subject === '4' && id === '0') {
    return `rlist:${rooms(house)}`;
  } else if (subject === '4') {
    const scenes = house.scenes.filter(({ room = wholeHouse }) => room.id === Number(id));
    return `slist:${scenes.map((scene) => `${scene.id}-${plain(scene.name)}`)}`;
  } else if (subject === '5' && id === '0') {
    return `wlist:${controllers.map(({ id, order, type, name }) => [id, order, type, name].join('_'))}`;
  } else if (subject === '5') {
    const controller = find(controllers, id);
    if (!controller) throw new Error('no such gateway');
    const devices = house.devices.filter((device) => controllerOf(device) === controller);
    return `dlist:${devices.map((device) => `${device.id}_${plain(device.name)}`)}`;
  } else {
    throw new Error('unknown');
  }
}

/** What the app sends first: a request, or the greeting of its console. */
const beginnings = ['request-', 'Hello, server!'];

/** The house's local gateway: the same devices and scenes, without the cloud. */
export function localGateway(state: State, fault: (text: string) => void, host: string) {
  const clients = new Set<Socket>();
  const tell = (client: Socket, text: string) => {
    client.write(Buffer.from(text).toString('hex'));
    // Whoever asks on and on without reading the answers would fill the memory.
    if (client.writableLength > 1_000_000) client.destroy();
  };
  const server = createServer((client) => {
    clients.add(client);
    client.setNoDelay();
    client.on('error', () => client.destroy());
    client.on('close', () => clients.delete(client));
    let start = '';
    client.on('data', (data) => {
      start = (start + data).slice(0, 20);
      // Any web page can make a browser send lines here, after those of HTTP or in the name of an encrypted address.
      if (!beginnings.some((beginning) => beginning.startsWith(start) || start.startsWith(beginning)))
        return void client.destroy();
      for (const request of String(data).match(/request-((?!request-).)*/g) ?? []) {
        try {
          const text = answer(state.houses[0]!, request);
          if (text) tell(client, text);
        } catch (error) {
          fault(`local gateway: ${request}: ${(error as Error).message}`);
        }
      }
    });
  });
  const listen = (port: number) =>
    new Promise<void>((resolve, reject) => {
      server.once('error', reject);
      server.listen(port, host, () => resolve(server.off('error', reject) && undefined));
    });

  let port = 0;

  return {
    getPort: () => port,
    /** At the wanted port, or at any free one when another gateway uses that. */
    async start(wanted = port) {
      await listen(wanted).catch(() => listen(0));
      port = (server.address() as AddressInfo).port;
    },
    async stop() {
      const stopped = new Promise((resolve) => server.close(resolve));
      clients.forEach((client) => client.destroy());
      await stopped;
    },
    /** The gateway's own clients hear the same device reports as the apps. */
    hear(to: unknown, { type, deviceId }: { type: string; deviceId?: unknown }) {
      const house = state.houses[0]!;
      const device = to === house && type === 'device_data' && find(house.devices, deviceId);
      const text = device && status(device);
      if (text) clients.forEach((client) => tell(client, text));
    },
  };
}
