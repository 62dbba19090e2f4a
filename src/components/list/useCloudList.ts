import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { NotificationKeys } from '../../config/constants';
import { callCloud, heardAhead, type CallOptions, type CloudAnswer } from '../../network/callCloud';
import { reasonOf } from '../../network/reasonOf';
import type { BodyOf, CloudKey, ResultOf } from '../../contract';
import type { Id, Page } from '../../contract/call';
import { numberOf } from '../../utils/json';
import { Toast } from '../../utils/overlays';
import { useEventWhileOpen } from '../loading/useEventWhileOpen';
import { useRefusals } from '../loading/useRefusals';
import { RowStore, useRowIds } from './rowStore';

interface Rows<Row> {
  rows: Row[];
  /** The number of pages. If the cloud doesn't tell it, an empty page marks the end. */
  pages?: Id;
}

interface Options<Key extends CloudKey, Row> {
  /** Without it, rows are identified by their position. */
  idOf?: (row: Row) => Id | undefined;
  read: (result: ResultOf<Key>) => Rows<Row>;
  /** Runs for each row of an automatic reload, to keep what the person has ticked or folded in the row `before`. */
  keep?: (row: Row, before: Row) => Row;
  /** Keeps the old rows until the answer to a changed request, even if that is a refusal. */
  stays?: boolean;
  /**
   * The name that is searched for. The old rows stay until the answer for a new name, since typing often ends with a
   * tap on one of them.
   */
  name?: string;
  /** As for `useAnswer`. */
  onAsk?: (isAsking: boolean) => void;
  /** Gets the whole answer, for fields besides the rows. */
  onAnswer?: (result: ResultOf<Key>) => void;
}

type Asking = Pick<CallOptions, 'signal' | 'quiet' | 'spinner' | 'whenLeft'>;

/** Reads the usual form of a page. */
export const readPage = <Row>({ list = [], totalPageNum }: Page<Row> = {}): Rows<Row> => ({
  rows: list,
  pages: totalPageNum,
});

/** Reads an answer that has all rows at once. */
export const readAll = <Row>(rows: Row[] = []): Rows<Row> => ({ rows, pages: 1 });

/**
 * A list from the cloud, with its pages and its state. `question` returns the request's body for a page, counted from
 * 1; `again` tells whether the list was loaded before. When the body changes, the list starts again, and late answers
 * to earlier requests are ignored.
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
  { idOf, read, keep, stays, name, onAsk, onAnswer }: Options<Key, Row>,
) {
  const [store] = useState(() => {
    const store = new RowStore(idOf);
    try {
      const heard = heardAhead(key, question(1, false));
      if (heard !== undefined) store.set(read(heard).rows);
    } catch {
      // An unreadable answer is reported when the list itself asks.
    }
    return store;
  });
  /** Whether the current request was answered; undefined before the first one. */
  const isAnswered = useRef<boolean>(undefined);
  const [status, setStatus] = useState<'loading' | 'idle' | 'failed'>('loading');
  const [reason, setReason] = useState<string>();
  const [isRefreshing, setRefreshing] = useState(false);
  const [pages, setPages] = useState({ last: 1, hasMore: false, name });
  const running = useRef<AbortController>(undefined);
  /** False after the screen closed, when other screens may still call `reload`. */
  const isOpen = useRef(false);
  /** The last page that the person has scrolled to, loaded or not. */
  const wanted = useRef(1);

  /** Treats an unreadable answer as a failure, so that the list doesn't load forever. */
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
  const keepOwn = (row: Row) => {
    const before = keep && store.get(idOf?.(row) ?? '');
    return before ? keep(row, before) : row;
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
      // The old rows would look like results for the new name.
      if (pages.name !== name) store.set(undefined);
      return;
    }
    isAnswered.current = true;
    if (first > 1) store.append(answer.rows);
    else store.set(quiet ? answer.rows.map(keepOwn) : answer.rows);
    setPages({ ...answer, name });
  };
  /** Reloads all pages that are shown or under way, so that nobody loses their place. */
  const renew = (quiet = false) => request(1, wanted.current, quiet);
  const reload = () => void renew();
  /** The name in the last request. */
  const asked = useRef(name);
  const start = useEffectEvent(() => {
    // An empty result doesn't stay, since it would look like the result for the new name.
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
  useEventWhileOpen(NotificationKeys.kPushMissedNotification, reload);
  useEventWhileOpen(NotificationKeys.kOtherHouseNotification, () => {
    running.current?.abort();
    running.current = undefined;
    wanted.current = 1;
    store.set(undefined);
  });
  useRefusals(() => {
    // The refused request may be the one of this list: a page that failed waits for a tap.
    if (store.ids && !running.current) void renew(true);
  });

  /** The rows belong to an earlier name, and the search for the new one is still running. */
  const isOld = pages.name !== name;
  return {
    store,
    ids: useRowIds(store),
    status,
    /** The cloud's reason for a failure. */
    reason,
    isRefreshing,
    hasMore: pages.hasMore,
    /** The name for which these rows were found. */
    name: pages.name,
    isOld,
    /** Reloads what is shown. The rows stay until the answer. */
    reload,
    /** Like `reload`, but can be awaited. `quiet` shows no toast for a failure. */
    renew,
    /** Starts again at the first page, after the person pulled the list down. */
    refresh: () => {
      setRefreshing(true);
      void request(1);
    },
    // `FlatList` reports its end only once, so a request under way is extended by the next page.
    loadNext: () => {
      if (!pages.hasMore || isOld) return;
      if (status === 'loading') wanted.current = pages.last + 1;
      else void request(pages.last + 1);
    },
  };
}

export type List<Row> = ReturnType<typeof useCloudList<CloudKey, Row>>;
