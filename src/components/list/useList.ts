import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { CloudAnswer } from '../../network/callCloud';
import { Toast } from '../../utils/overlays';
import { RowStore, useRowIds } from './rowStore';

export interface ListPage<Row> {
  rows: Row[];
  /** Absent: there is one page. */
  page?: number;
  pages?: number;
}

interface Options<Row> {
  /** Asks for a page, from 1. A request that a newer one replaced is aborted through `controller`. */
  load: (page: number, controller: AbortController) => Promise<CloudAnswer<ListPage<Row>>>;
  idOf: (row: Row) => string | number;
  /** What the list is narrowed by, as one text: when it changes, the list starts anew. */
  filter?: string;
}

/** What cannot be read is a failed answer: a list never waits for ever. */
async function read<Row>(
  load: Options<Row>['load'],
  idOf: Options<Row>['idOf'],
  ...question: Parameters<Options<Row>['load']>
): Promise<CloudAnswer<ListPage<Row>>> {
  try {
    const answer = await load(...question);
    if (answer.ok) answer.result.rows.forEach((row) => idOf(row));
    return answer;
  } catch {
    const msg = '网络错误';
    Toast.show(msg);
    return { ok: false, msg };
  }
}

/**
 * A list of the cloud: its rows, its pages and what is happening to them. An answer counts only while its question
 * stands: after a change of filter, a refresh or the end of the screen a late one changes nothing.
 *
 *     const list = useList({ load: …, idOf: (device) => device.deviceId, filter: String(floor) });
 *     return <ListView list={list} row={(id) => <DeviceRow …/>} … />;
 */
export function useList<Row>({ load, idOf, filter = '' }: Options<Row>) {
  const [store] = useState(() => new RowStore(idOf));
  const [status, setStatus] = useState<'loading' | 'idle' | 'failed'>('loading');
  const [isRefreshing, setRefreshing] = useState(false);
  const [pages, setPages] = useState({ page: 1, pages: 1 });
  const running = useRef<AbortController>(undefined);

  const request = async (page: number) => {
    running.current?.abort();
    const controller = new AbortController();
    running.current = controller;
    setStatus('loading');
    const answer = await read(load, idOf, page, controller);
    if (running.current !== controller) return;
    running.current = undefined;
    setRefreshing(false);
    setStatus(answer.ok ? 'idle' : 'failed');
    if (!answer.ok) return;
    const { rows, ...counted } = answer.result;
    if (page > 1) store.append(rows);
    else store.set(rows);
    setPages({ page, pages: 1, ...counted });
  };
  const start = useEffectEvent(() => {
    store.set(undefined);
    void request(1);
  });

  useEffect(() => {
    start();
    return () => {
      running.current?.abort();
      running.current = undefined;
    };
  }, [filter]);

  const hasMore = pages.page < pages.pages;
  return {
    store,
    ids: useRowIds(store),
    status,
    isRefreshing,
    hasMore,
    /** Asks for the first page again; the rows stay until its answer. */
    reload: () => void request(1),
    /** The same, by the person's own hand. */
    refresh: () => {
      setRefreshing(true);
      void request(1);
    },
    loadNext: () => {
      if (hasMore && status !== 'loading') void request(pages.page + 1);
    },
  };
}

export type List<Row> = ReturnType<typeof useList<Row>>;
