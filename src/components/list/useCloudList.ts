import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { NotificationKeys } from '../../config/constants';
import { callCloud, heardAhead, type CallOptions, type CloudAnswer } from '../../network/callCloud';
import { reasonOf } from '../../network/reasonOf';
import type { BodyOf, CloudKey, ResultOf } from '../../contract';
import type { Id, Page } from '../../contract/call';
import { useEvent } from '../../utils/eventBus';
import { numberOf } from '../../utils/json';
import { Toast } from '../../utils/overlays';
import { RowStore, useRowIds } from './rowStore';

interface Rows<Row> {
  rows: Row[];
  /** How many pages there are. Where nobody says so, an empty one comes after the last. */
  pages?: Id;
}

interface Options<Key extends CloudKey, Row> {
  /** None: the rows have no ids, and their places stand for them. */
  idOf?: (row: Row) => Id | undefined;
  read: (result: ResultOf<Key>) => Rows<Row>;
  /** What was found before stays until another question has its answer, also where that is a refusal. */
  stays?: boolean;
  /**
   * By what name the rows are looked for. While another name has no answer yet, they stay: typing often ends with a
   * finger on one of them.
   */
  name?: string;
  /** As for `useAnswer`. */
  onAsk?: (isAsking: boolean) => void;
  /** What a page says besides its rows. */
  onAnswer?: (result: ResultOf<Key>) => void;
}

type Asking = Pick<CallOptions, 'signal' | 'quiet' | 'spinner' | 'whenLeft'>;

/** The usual form of a page. */
export const readPage = <Row>({ list = [], totalPageNum }: Page<Row> = {}): Rows<Row> => ({
  rows: list,
  pages: totalPageNum,
});

/** Where all rows come at once. */
export const readAll = <Row>(rows: Row[] = []): Rows<Row> => ({ rows, pages: 1 });

/**
 * A list of the cloud: its rows, its pages and what is happening to them. `question` says what is asked for a page,
 * from 1, and whether the list was there before; when it asks for something else, the list starts anew. An answer
 * counts only while its question stands.
 *
 *     const list = useCloudList('sceneList', (page) => ({ page, floor }), {
 *       idOf: ({ id }) => id,
 *       read: readPage<SceneRecord>,
 *     });
 *     return <ListView list={list} row={(scene) => <SceneRow …/>} … />;
 */
export function useCloudList<Key extends CloudKey, Row>(
  key: Key,
  question: (page: number, again: boolean) => BodyOf<Key>,
  { idOf, read, stays, name, onAsk, onAnswer }: Options<Key, Row>,
) {
  const [store] = useState(() => {
    const store = new RowStore(idOf);
    try {
      const heard = heardAhead(key, question(1, false));
      if (heard !== undefined) store.set(read(heard).rows);
    } catch {
      // The answer itself will say so.
    }
    return store;
  });
  /** Whether the question that stands has its answer; undefined until the first one is asked. */
  const isAnswered = useRef<boolean>(undefined);
  const [status, setStatus] = useState<'loading' | 'idle' | 'failed'>('loading');
  const [reason, setReason] = useState<string>();
  const [isRefreshing, setRefreshing] = useState(false);
  const [pages, setPages] = useState({ last: 1, hasMore: false, name });
  const running = useRef<AbortController>(undefined);
  /** Others may still report to a screen that was left. */
  const isOpen = useRef(false);
  /** The last page that the person has scrolled to, whether or not it is there. */
  const wanted = useRef(1);

  /** What cannot be read is a failed answer: a list never waits for ever. */
  const ask = async (page: number, options: Asking): Promise<CloudAnswer<Rows<Row>>> => {
    const answer = await callCloud(key, question(page, Boolean(isAnswered.current)), options);
    if (!answer.ok) return answer;
    try {
      const result = read(answer.result);
      result.rows.forEach((row) => idOf?.(row));
      onAnswer?.(answer.result);
      return { ...answer, result };
    } catch {
      const msg = '网络错误';
      if (running.current?.signal === options.signal && !options.quiet) Toast.show(msg);
      return { ok: false, msg };
    }
  };
  const askPages = async (first: number, options: Asking) => {
    const found: Row[] = [];
    for (let page = first; ; page++) {
      const answer = await ask(page, options);
      if (!answer.ok) return answer;
      const { rows, pages: count } = answer.result;
      found.push(...rows);
      const hasMore = rows.length > 0 && page < (numberOf(count) ?? Infinity);
      if (!hasMore || page >= wanted.current) return { rows: found, last: page, hasMore };
    }
  };
  const request = async (first: number, last = first, quiet = false) => {
    if (!isOpen.current) return;
    running.current?.abort();
    const controller = new AbortController();
    running.current = controller;
    wanted.current = last;
    store.ask();
    onAsk?.(true);
    setStatus('loading');
    const spinner = stays && !isAnswered.current && store.ids !== undefined;
    const answer = await askPages(first, { signal: controller.signal, quiet, spinner, whenLeft: 'goOn' });
    if (running.current !== controller) return;
    running.current = undefined;
    setRefreshing(false);
    setStatus('rows' in answer ? 'idle' : 'failed');
    if (!('rows' in answer)) {
      setReason(reasonOf(answer));
      store.ask(false);
      onAsk?.(false);
      // They would count as found.
      if (pages.name !== name) store.set(undefined);
      return;
    }
    isAnswered.current = true;
    if (first > 1) store.append(answer.rows);
    else store.set(answer.rows);
    setPages({ ...answer, name });
  };
  /** As many pages as are shown or on their way, so that nobody loses their place. */
  const renew = (quiet = false) => request(1, wanted.current, quiet);
  const reload = () => void renew();
  /** The name in the last question. */
  const asked = useRef(name);
  const start = useEffectEvent(() => {
    // Where nothing was found, that would count for this name, too.
    const isSearch = asked.current !== name && Boolean(store.ids?.length);
    if (isAnswered.current !== undefined && !stays && !isSearch) store.set(undefined);
    asked.current = name;
    isAnswered.current = false;
    void request(1);
  });

  const turn = JSON.stringify([key, question(1, false)]);
  useEffect(() => {
    isOpen.current = true;
    start();
    return () => {
      isOpen.current = false;
      running.current?.abort();
      running.current = undefined;
    };
  }, [turn]);
  useEvent(NotificationKeys.kPushMissedNotification, reload);
  useEvent(NotificationKeys.kRefusedNotification, () => {
    if (store.ids) void renew(true);
  });

  /** Another name is being looked for. */
  const isOld = pages.name !== name;
  return {
    store,
    ids: useRowIds(store),
    status,
    /** Why it failed, in the cloud's words. */
    reason,
    isRefreshing,
    hasMore: pages.hasMore,
    /** By what name these rows were found. */
    name: pages.name,
    isOld,
    /** Asks for what is shown again; the rows stay until the answer. */
    reload,
    /** The same for those who wait for it. If nobody does, nobody needs to be told when it fails: `quiet`. */
    renew,
    /** Begins again with the first page, by the person's own hand. */
    refresh: () => {
      setRefreshing(true);
      void request(1);
    },
    /** A list says only once that its end is reached, so what is being asked goes on up to there. */
    loadNext: () => {
      if (!pages.hasMore || isOld) return;
      if (status === 'loading') wanted.current = pages.last + 1;
      else void request(pages.last + 1);
    },
  };
}

export type List<Row> = ReturnType<typeof useCloudList<CloudKey, Row>>;
