/*
 * Runs the whole cloud in one process: an HTTP server with the API, the pages and, if asked for,
 * the built app, and beside it a local gateway on a port of its own. The routes, the sockets and
 * the gateway share the state in `core`, which is therefore made first. A plain request passes the
 * `onRequest` hook before its route, and whatever a route throws ends in the error handler.
 * Requests to upgrade to a socket bypass both, so the `upgrade` listener checks and answers them
 * itself.
 */
import type { AddressInfo } from 'node:net';
import { Readable } from 'node:stream';
import { finished } from 'node:stream/promises';
import { styleText } from 'node:util';
import { createGzip } from 'node:zlib';
import fastifyStatic from '@fastify/static';
import fastify, { type FastifyInstance } from 'fastify';
import { serveApi } from './api';
import { tcpBridge, udpBridge } from './nearby/bridge';
import { serveControls, testControls, type Controls } from './controls';
import { localGateway } from './nearby/gateway';
import { deviceBehind, wifiAround } from './nearby/hotspot';
import { aboutPages } from './pages/about';
import { boxesPage } from './pages/boxes';
import { cameras } from './pages/cameras';
import { captchaPage } from './pages/captcha';
import { colourPage } from './pages/colour';
import { fishTank } from './pages/fishTank';
import { floorMaps } from './pages/floorMaps';
import { gatewaySite } from './pages/gatewaySite';
import { lightingPage } from './pages/lighting';
import { makerPage } from './pages/maker';
import { mapService } from './pages/map';
import { pictures } from './pages/pictures';
import { sharePage } from './pages/share';
import { spokenAnswers } from './pages/spokenAnswers';
import { visitCode } from './pages/visitCode';
import { createState } from './core';
import { Refusal } from './accounts/refusal';
import { serveUploads } from './accounts/uploads';
import { doorkeeper } from './visitors';
import type { WorldOptions } from './world/demo';

export interface CloudOptions extends WorldOptions {
  /** 0 takes any free port. */
  port?: number;
  /** Lets phones in: without it the cloud serves this machine alone. */
  phones?: boolean;
  /** Offers the test controls over HTTP as well, to this machine alone. */
  controls?: boolean;
  /** The address that serves the app's page, if this server doesn't. */
  page?: string;
  /** Folder with the built browser version. */
  site?: string;
  /**
   * Prints neither SMS codes nor faults.
   */
  quiet?: boolean;
}

/**
 * The control methods can be called here even without `controls`, which only adds them over HTTP.
 */
export interface Cloud extends Controls {
  url: string;
  gateway: ReturnType<typeof localGateway>;
  close(): Promise<void>;
}

/** Built files have a digest in their names and never change; pages do. */
const cacheControl = (file: string) =>
  file.endsWith('.html') ? 'no-cache' : 'public, max-age=31536000, immutable';

/**
 * Being registered as a plugin keeps the `onSend` hook to this scope, so it leaves the answers of
 * the API and the pages alone.
 */
async function site(app: FastifyInstance, { root }: { root: string }) {
  app.addHook('onSend', async (request, reply, payload) => {
    const packs = /text|javascript|json|svg|ttf/.test(String(reply.getHeader('content-type')));
    const asked = request.headers['accept-encoding']?.includes('gzip');
    // Only complete files are packed: a 304 has no body, and the ranges of a 206 count bytes of
    // the unpacked file.
    if (!packs || !asked || reply.statusCode !== 200 || !(payload instanceof Readable)) return payload;
    // This is the length of the unpacked file, which would no longer match the body.
    reply.removeHeader('content-length');
    reply.headers({ 'content-encoding': 'gzip', vary: 'accept-encoding' });
    return payload.pipe(createGzip());
  });
  // A browser that opens an unknown path accepts HTML and gets the app's page. A missing script or
  // picture gets a plain 404, not a page that it can't read.
  app.setNotFoundHandler((request, reply) =>
    request.headers.accept?.includes('text/html') ? reply.sendFile('index.html') : reply.code(404).send(),
  );
  await app.register(fastifyStatic, {
    root,
    cacheControl: false,
    setHeaders: (response, file) => void response.setHeader('cache-control', cacheControl(file)),
  });
}

export async function startCloud(options: CloudOptions = {}): Promise<Cloud> {
  const print = (line: string) => options.quiet || console.log(line);
  const core = createState(options, {
    sms: ({ mobile, code }) => print(styleText(['bold', 'inverse'], ` SMS code for ${mobile}: ${code} `)),
    fault: (text) => print(styleText('red', text)),
  });
  const methods = testControls(core);

  const isLetIn = doorkeeper(options.page);
  const host = options.phones ? '0.0.0.0' : '127.0.0.1';
  // Without `forceCloseConnections`, `close` could wait for connections that clients keep alive.
  // Bodies may have 500,000 bytes, and a request must arrive within five minutes.
  const app = fastify({ forceCloseConnections: true, bodyLimit: 500_000, requestTimeout: 300_000 });
  app.addHook('onRequest', async (request, reply) => {
    if (!isLetIn(request.raw)) return reply.code(403).send();
    if (options.page) {
      reply.headers({ 'access-control-allow-origin': options.page, 'access-control-allow-headers': '*' });
    }
    // Comes after the headers above, because the browser looks for the permission in the answer to
    // this preflight request.
    if (request.method === 'OPTIONS') return reply.code(204).send();
  });
  app.setErrorHandler<Error>(async (error, request, reply) => {
    // Phones read the answer only once they have sent everything, even what was refused because of its size.
    await finished(request.raw.resume()).catch(() => {});
    // Without the query, since some pages are opened with a token in it.
    core.fault(`${request.url.split('?')[0]}: ${error.message}`);
    // A refusal keeps its own code in the body; every other error is reported there as 400.
    if (error instanceof Refusal) return reply.send({ code: error.code, msg: error.message });
    const isLarge = 'code' in error && error.code === 'FST_ERR_CTP_BODY_TOO_LARGE';
    return reply.send({ code: 400, msg: isLarge ? '上传的内容过大' : `请求有误（${error.message}）` });
  });
  serveUploads(app, core.state);
  serveApi(app, core);
  aboutPages(app);
  boxesPage(app, core.state);
  cameras(app, core.state, core.accountOf);
  captchaPage(app, core.state);
  colourPage(app);
  fishTank(app, core.accountOf);
  floorMaps(app);
  gatewaySite(app, core.state);
  lightingPage(app, core.accountOf);
  makerPage(app, core.state);
  mapService(app);
  pictures(app);
  sharePage(app, core.state);
  spokenAnswers(app);
  visitCode(app);
  wifiAround(app, core.state);
  // This only queues the plugin; `listen` loads it, and fails if it does.
  if (options.site) app.register(site, { root: options.site });
  if (options.controls) serveControls(app, methods);

  const gateway = localGateway(core.state, core.fault, host);
  core.onPush = gateway.hear;
  // With no port or port 0 the gateway takes any free port too, so several clouds can run side by
  // side.
  await gateway.start(options.port ? 1235 : 0);
  const bridges = {
    '/tcp': tcpBridge(gateway.getPort),
    '/udp': udpBridge((wifi) => deviceBehind(core.state, wifi)),
  };
  app.server.on('upgrade', (request, socket, head) => {
    // An error that isn't handled here would end the server.
    socket.on('error', () => socket.destroy());
    try {
      if (!isLetIn(request)) return void socket.end('HTTP/1.1 403 Forbidden\r\nConnection: close\r\n\r\n');
      // A bridge's exact path wins, so `/tcp?a=1` goes to `/tcp`. Next come the requests that
      // `core.phones` claims, and the rest go to the push sockets, which refuse unknown tokens.
      const others = core.phones.serves(request) ? core.phones : core.sockets;
      const service = bridges[request.url!.split('?')[0] as keyof typeof bridges] ?? others;
      service.upgrade(request, socket, head);
    } catch {
      socket.end('HTTP/1.1 400 Bad Request\r\nConnection: close\r\n\r\n');
    }
  });

  // Comes last because Fastify takes no more routes or hooks once it listens.
  await app.listen({ port: options.port ?? 0, host });
  return {
    ...methods,
    gateway,
    url: `http://localhost:${(app.server.address() as AddressInfo).port}`,
    async close() {
      // `Infinity` keeps apps from connecting again during the shutdown. Sockets end before the
      // server, which only finishes closing when its connections are gone.
      core.sockets.drop(Infinity);
      Object.values(bridges).forEach((bridge) => bridge.close());
      core.phones.close();
      await gateway.stop();
      await app.close();
      core.clock.reset();
    },
  };
}
