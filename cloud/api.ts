/*
 * Turns the apps' HTTP requests into calls of the handlers in `allHandlers`, and their outcome
 * into an envelope of `code`, `msg` and `result`. A request is split into fields and files and
 * recorded; then an ordered alteration may spoil it, or it goes through `envelopeOf` to
 * `resultOf`, which checks fields and sign-in before the handler runs. Errors in there become
 * envelopes too, so a client must read `code` and not only the HTTP status.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import type { FastifyInstance } from 'fastify';
import type { NetPath } from '../src/config/netUrls';
import { garbled, takeAlteration, type Alteration } from './garble';
import { Refusal } from './accounts/refusal';
import { allHandlers } from './handlers';
import { moveOut, seenBy } from './accounts/membership';
import { phoneOf } from './accounts/phones';
import type { Core } from './core';

interface Incoming {
  path: string;
  body: Record<string, unknown>;
  files: File[];
  origin: string;
  left: AbortSignal;
}

type Say = (msg: string) => void;

async function resultOf(core: Core, request: Incoming, say: Say): Promise<unknown> {
  const { path, files, body: sent, origin, left } = request;
  // Handlers may store the body where other users can read it, so the token is taken out.
  const { token: key, sourceType, ...body } = sent;
  const handler = allHandlers[path];
  // Only null and undefined count as missing: 0, false and an empty string pass.
  const missing = handler?.needs?.filter((field) => body[String(field)] == null);
  if (!handler || missing?.length) {
    const text = `${path}: ${handler ? `${missing} missing` : 'no such path'}`;
    // Noted here because `envelopeOf` takes a Refusal for an ordinary answer and records no fault
    // for it.
    core.fault(text);
    throw new Refusal(`请求有误（${text}）`, 400);
  }
  const cloud = core.state;
  if (handler.open) return handler.answer({ body, origin, cloud });

  // A missing token becomes the text 'undefined', which belongs to no account, so it gets the same
  // answer as an expired one.
  const token = String(key);
  const account = core.accountOf(token);
  if (!account) throw new Refusal('登录已过期，请重新登录', '300');
  const phone = phoneOf(account, token);
  if (phone) phone.usedAt = cloud.now();
  moveOut(cloud, account);
  // Comes after the account check, so a request without a valid sign-in stores no pictures. A
  // handler that `hears` stores none either and finds its file in `clip`.
  const paths = await Promise.all(handler.hears ? [] : files.map(cloud.uploads.keep));
  return handler.answer({
    body,
    origin,
    cloud,
    account,
    token,
    say,
    left,
    pictures: paths,
    clip: files[0],
    // A getter, so an account without a house is refused only if the handler reads `house`.
    get house() {
      if (!account.house) throw new Refusal('您还没有房屋，请先添加房屋');
      return seenBy(account, account.house);
    },
  });
}

async function envelopeOf(core: Core, request: Incoming, altered?: Alteration) {
  try {
    // Thrown before the handler is called, so an ordered refusal leaves the state as it was.
    if (altered?.refuse) throw new Refusal(altered.refuse, altered.code);
    let msg = '操作成功';
    const result = await resultOf(core, request, (words) => (msg = words));
    // Altered fields go into a fresh object, so whatever the handler returned keeps its own
    // values.
    return {
      code: 0,
      msg,
      result: altered?.result ? Object.assign({}, result, altered.result) : result,
    };
  } catch (error) {
    if (error instanceof Refusal) return { code: error.code, msg: error.message, result: error.result };
    core.fault(`${request.path}: ${error instanceof Error ? error.stack : error}`);
    return { code: 500, msg: '服务器开小差了，请稍后重试' };
  }
}

/** The only request that the app sends with GET. */
const versionPath: NetPath<'appVersion'> = '/controller/appVersionCheck';

/**
 * Matches anywhere in a field's name and in either case: `pwd` as well as `userToken`.
 */
const secret = /token|pwd|password|serviceCode/i;

function record(core: Core, { path, body }: Incoming) {
  const shown = Object.entries(body).map(([key, value]) => [key, secret.test(key) ? '***' : value]);
  core.note(core.requests, { path, body: Object.fromEntries(shown) });
}

interface Route {
  Params: { '*': string };
  Querystring: Incoming['body'];
  Body?: Incoming['body'] | FormData;
}

const isFile = (value: unknown) => value instanceof File;

/** Files come in a form, everything else as JSON. */
function contentOf(body: Route['Body']): Pick<Incoming, 'body' | 'files'> {
  // A request without a body gives an empty object here, because spreading undefined adds nothing.
  if (!(body instanceof FormData)) return { body: { ...body }, files: [] };
  const fields = [...body].filter(([, value]) => !isFile(value));
  return { body: Object.fromEntries(fields), files: [...body.values()].filter(isFile) };
}

export function serveApi(app: FastifyInstance, core: Core) {
  // For example, `/api/public/login` leaves `public/login` for the wildcard and becomes the
  // contract's `/public/login`.
  serve(app, core, '/api/*', '/');
  // The speech service, which often runs on another host.
  serve(app, core, '/qz-speech/*', '/qz-speech/');
}

/** Serves the requests below `address`, whose paths begin with `base` in the contract. */
function serve(app: FastifyInstance, core: Core, address: string, base: string) {
  app.all<Route>(address, async ({ method, params, query, body, protocol, host, raw }, reply) => {
    const path = base + params['*'];
    // Any web page can send a GET request without saying where it comes from.
    if (method !== 'POST' && path !== versionPath) return reply.code(405).send();
    const content = contentOf(body);
    const visit = new AbortController();
    // 'close' also comes after a normal answer, so the signal alone doesn't prove that the client
    // gave up.
    reply.raw.on('close', () => visit.abort());
    // Where query and body have a field of the same name, the body wins.
    const request = {
      path,
      body: { ...query, ...content.body },
      files: content.files,
      origin: `${protocol}://${host}`,
      left: visit.signal,
    };
    record(core, request);

    const altered = takeAlteration(core, request.path);
    // With 'reset' and 'page' the handler doesn't run, but the request is already recorded.
    // Hijacking keeps Fastify from answering on the socket that is destroyed next.
    if (altered?.garble === 'reset') {
      reply.hijack();
      raw.socket.destroy();
      return;
    }
    if (altered?.garble === 'page') return reply.type('text/html').send('<h1>502 Bad Gateway</h1>');
    const envelope = await envelopeOf(core, request, altered);
    // The handler has already done its work, so other requests see its changes during the delay.
    // `ref: false` lets the process end without waiting for it.
    if (altered?.delay) await sleep(altered.delay, undefined, { ref: false });
    return altered?.garble ? { ...envelope, result: garbled[altered.garble](envelope.result) } : envelope;
  });
}
