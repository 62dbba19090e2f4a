import { openTcpSocket, type TcpAddress, type TcpSocket } from '../../native/nearby/tcpSocket';
import { lanListRequest, messageReader, type LanRow, type ListTag } from './protocol';

/** `lost`: the connection broke, and is retried until it is back or the person disconnects. */
export type LanState = 'off' | 'connecting' | 'connected' | 'lost';

const RETRY = 5000;
/** Milliseconds to wait for any data after something was written. */
const PATIENCE = 3000;
/** Stands for all rooms or gateways, in place of an id. */
const EVERYTHING = '0';

/** The one connection to the local gateway. */
export function createLanClient(open = openTcpSocket) {
  let state: LanState = 'off';
  /** The last gateway that answered: reconnecting tries this one. */
  let gateway: TcpAddress | undefined;
  let socket: TcpSocket | undefined;
  /** Texts that wait until the socket is open; undefined once it is. */
  let unsent: string[] | undefined;
  let retry: ReturnType<typeof setTimeout> | undefined;
  /** The requested lists that haven't arrived. Every new connection requests them again. */
  const asked = new Map<ListTag, string>();
  /** Runs while no data has come since the first unanswered text. */
  let silence: ReturnType<typeof setTimeout> | undefined;

  const listeners = new Map<string, Set<(event: never) => void>>();
  function on<Event>(name: string, listener: (event: Event) => void): () => void {
    const set = listeners.get(name) ?? new Set();
    // A wrapper for each call, so that the same listener can be added twice.
    const entry = (event: Event) => listener(event);
    listeners.set(name, set.add(entry));
    return () => void set.delete(entry);
  }
  function emit(name: string, event: unknown) {
    for (const listener of [...(listeners.get(name) ?? [])]) listener(event as never);
  }

  /** The room or gateway of the last list, of which more rows may follow. */
  let answered: string | undefined;
  const reader = messageReader(
    (message, isLonger) => {
      if (message.tag === 'dstatus') return emit(`dstatus ${message.deviceKey}`, message.statusText);
      if (!isLonger) {
        answered = asked.get(message.tag);
        asked.delete(message.tag);
      }
      if (answered !== undefined) emit(`${message.tag} ${answered}`, message.rows);
    },
    (problem) => emit('notice', problem),
  );

  function enter(next: LanState) {
    if (next === state) return;
    state = next;
    emit('state', state);
  }

  function hear() {
    clearTimeout(silence);
    silence = undefined;
  }

  /** Drops the socket, unsent texts and timers. */
  function release() {
    clearTimeout(retry);
    socket?.destroy();
    socket = unsent = undefined;
    hear();
    reader.reset();
  }

  function retryLater() {
    retry = setTimeout(() => {
      enter('lost');
      attempt(gateway!);
    }, RETRY);
  }

  function attempt(address: TcpAddress) {
    release();
    // Also replaces this attempt, should nothing answer it.
    if (gateway) retryLater();
    unsent = [];
    const own = open(address, 'utf-8', {
      connect() {
        clearTimeout(retry);
        gateway = address;
        asked.forEach((of, tag) => own.write(lanListRequest(tag, of)));
        unsent?.forEach(own.write);
        unsent = undefined;
        const isBack = state !== 'connected';
        state = 'connected';
        // Emitted even if the state was `connected`: listeners must ask again for what the old connection missed.
        emit('state', state);
        if (isBack) emit('notice', '连接成功');
      },
      data(chunk) {
        hear();
        reader.add(chunk);
      },
      close(problem = '连接已断开') {
        release();
        if (gateway) retryLater();
        enter(gateway ? 'lost' : 'off');
        emit('notice', problem);
      },
    });
    socket = own;
  }

  /** Replaces a connection that doesn't answer. */
  function renew() {
    if (!unsent) attempt(gateway!);
  }

  /** Writes a text. Not every device answers, so after a silence a list request tells whether the gateway is alive. */
  function say(text: string) {
    socket!.write(text);
    silence ??= setTimeout(() => {
      socket!.write(lanListRequest('wlist', EVERYTHING));
      silence = setTimeout(renew, PATIENCE);
    }, PATIENCE);
  }

  const client = {
    getState: () => state,
    getGateway: () => gateway,

    /** Connects to a gateway. If the connection to another one was lost and this fails, that one is tried again. */
    connect(address: TcpAddress): void {
      if (state === 'connected') return;
      if (state === 'off') enter('connecting');
      attempt(address);
    },

    disconnect(): void {
      release();
      asked.clear();
      gateway = undefined;
      enter('off');
    },

    /** False when nothing is connected: the text went nowhere. */
    write(text: string): boolean {
      if (state !== 'connected') return false;
      if (unsent) unsent.push(text);
      else say(text);
      return true;
    },

    /** Asks for a list; the answer goes to `onList`. False when it must wait for the connection. */
    ask(tag: ListTag, of = EVERYTHING): boolean {
      // Answers don't say what they belong to, so a second question before the first answer needs a new connection.
      const isOpen = asked.has(tag);
      asked.set(tag, of);
      if (state !== 'connected') return false;
      if (isOpen) renew();
      else if (!unsent) say(lanListRequest(tag, of));
      return true;
    },

    onState: (listener: (state: LanState) => void) => on('state', listener),
    /** What the person is told about the connection. */
    onNotice: (listener: (text: string) => void) => on('notice', listener),
    /** The rows that were asked for, `undefined` when the answer is unreadable. */
    onList: <Tag extends ListTag>(
      tag: Tag,
      of = EVERYTHING,
      listener: (rows: LanRow<Tag>[] | undefined) => void,
    ) => on(`${tag} ${of}`, listener),
    /** Status texts of one device. */
    onStatus: (deviceKey: string, listener: (statusText: string) => void) =>
      on(`dstatus ${deviceKey}`, listener),
  };
  return client;
}

export const lanClient = createLanClient();
