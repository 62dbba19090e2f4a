import { createSocket, type Socket as UdpSocket } from 'node:dgram';
import { lookup } from 'node:dns/promises';
import { once } from 'node:events';
import type { IncomingMessage } from 'node:http';
import { BlockList, connect, type Socket } from 'node:net';
import type { Duplex } from 'node:stream';
import type { WebSocket } from 'ws';
import { socketServer, tellSocket } from './sockets';

/** The addresses that the app tries first for a gateway: both lead to the demo house's own. */
const played = ['192.168.1.100', '192.168.1.101'];

const nearby = new BlockList();
nearby.addSubnet('10.0.0.0', 8);
nearby.addSubnet('172.16.0.0', 12);
nearby.addSubnet('192.168.0.0', 16);

/** The server may be open to the whole network: only this machine may connect through it, and only locally. */
async function addressOf(host: string, { remoteAddress, localAddress }: Socket) {
  if (!remoteAddress || remoteAddress !== localAddress) throw new Error('for this machine alone');
  const { address } = await lookup(host, 4);
  if (!nearby.check(address)) throw new Error(`${host} is no local address`);
  return address;
}

type Accept = (serve: (client: WebSocket) => void) => void;

/** Gives the app's own page a socket, through a WebSocket that opens once `open` accepts it. */
function bridge(open: (wanted: URLSearchParams, socket: Socket, accept: Accept) => Promise<void>) {
  const server = socketServer();
  return {
    upgrade(request: IncomingMessage, socket: Duplex, head: Buffer) {
      const refuse = () => socket.end('HTTP/1.1 502 Bad Gateway\r\nConnection: close\r\n\r\n');
      if (!request.headers.origin) return void refuse();
      const accept: Accept = (serve) =>
        server.handleUpgrade(request, socket, head, (client) => {
          client.on('error', () => client.terminate());
          serve(client);
        });
      open(new URLSearchParams(request.url!.split('?')[1]), request.socket, accept).catch(refuse);
    },
    close: () => server.clients.forEach((client) => client.terminate()),
  };
}

/**
 * TCP: `/tcp?host=…&port=…&encoding=…` becomes a WebSocket once the connection stands. It leads only to the demo house's
 * gateway and, from this machine, into the local network.
 */
export const tcpBridge = (gatewayPort: () => number) =>
  bridge(async (wanted, socket, accept) => {
    const host = wanted.get('host')!;
    const port = Number(wanted.get('port'));
    const encoding = wanted.get('encoding') ?? '';
    if (!Buffer.isEncoding(encoding)) throw new Error(`${encoding} is no encoding`);
    const tcp = connect(
      played.includes(host)
        ? { host: '127.0.0.1', port: port === 1235 ? gatewayPort() : 1 }
        : { host: await addressOf(host, socket), port },
    );
    socket.on('close', () => tcp.destroy());
    await new Promise((resolve, reject) => tcp.once('connect', resolve).once('error', reject));

    accept((client) => {
      let failed = false;
      tcp.on('data', (chunk) => tellSocket(client, chunk.toString(encoding)));
      tcp.on('error', () => (failed = true));
      tcp.on('close', () => client.close(failed ? 1011 : 1000));
      client.on('message', (data) => tcp.write(String(data)));
    });
  });

/** A device's address in its own hotspot. */
const hotspot = { host: '192.168.4.1', port: 8266 };

/**
 * UDP: `/udp?wifi=…` is a socket of a phone that has joined that Wi-Fi. A real phone and device use the same port; here
 * on one machine each has its own, and the app is told the device's usual address.
 */
export const udpBridge = (deviceBehind: (wifi: string) => Promise<UdpSocket | undefined>) =>
  bridge(async (wanted, socket, accept) => {
    const device = await deviceBehind(wanted.get('wifi') ?? '');
    const phone = createSocket('udp4').bind();
    socket.on('close', () => {
      phone.close();
      device?.close();
    });
    await once(phone, 'listening');

    accept((client) => {
      const tell = (message: object) => tellSocket(client, JSON.stringify(message));
      phone.on('message', (bytes, { address, port }) => {
        const isDevice = port === device?.address().port;
        tell({ text: String(bytes), from: isDevice ? hotspot.host : address });
      });
      phone.on('error', ({ message }) => tell({ unsent: message }));
      client.on('message', async (data) => {
        try {
          const { text, host, port } = JSON.parse(String(data));
          if (host !== hotspot.host) phone.send(text, port, await addressOf(host, socket));
          else if (port === hotspot.port && device) phone.send(text, device.address().port, '127.0.0.1');
        } catch (error) {
          tell({ unsent: (error as Error).message });
        }
      });
    });
  });
