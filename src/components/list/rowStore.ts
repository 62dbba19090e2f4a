import { useCallback, useSyncExternalStore } from 'react';
import type { Id } from '../../contract/call';
import { noted, retold, type News } from '../../utils/news';
import { houseDay } from '../../utils/timeLabels';

type Watcher = () => void;

/** Milliseconds in which pushed changes are collected to be drawn together: half the work in a busy house. */
const PACE = 200;
const waiting = new Set<Watcher>();
let isPausing = false;

function tellInTurn(watchers: Iterable<Watcher>): void {
  for (const watcher of watchers) waiting.add(watcher);
  if (isPausing || !waiting.size) return;
  const told = [...waiting];
  waiting.clear();
  isPausing = true;
  setTimeout(() => {
    isPausing = false;
    tellInTurn([]);
  }, PACE);
  told.forEach((watcher) => watcher());
}

/**
 * The rows of one list, by id. Each row's view watches only its own row, so a changed device redraws one card instead
 * of the list.
 */
export class RowStore<Row> {
  /** The ids in the order of the list; undefined until its first answer. */
  ids: readonly string[] | undefined;
  private rows = new Map<string, Row>();
  private rowWatchers = new Map<string, Set<Watcher>>();
  private orderWatchers = new Set<Watcher>();
  private news?: News<Map<string, Row>>;
  /** The day of the last answer. */
  private day?: string;

  /** Without `idOf`, rows are identified by their position, as are single rows without an id. */
  constructor(private readonly idOf?: (row: Row) => Id | undefined) {}

  get = (id: Id): Row | undefined => this.rows.get(String(id));

  /** Marks the start of a request (false: its failure), so that changes from then on are applied to its answer. */
  ask(isAsking = true): void {
    this.news = isAsking ? [] : undefined;
  }

  /** Replaces all rows. Without `rows`, the list counts as never loaded. */
  set(rows: readonly Row[] | undefined): void {
    const before = this.rows;
    this.rows = new Map();
    if (rows) return this.append(rows, before);
    this.ids = undefined;
    this.tellAll();
  }

  /** Adds a page. A row that moved to this page while it loaded keeps its earlier position. */
  append(rows: readonly Row[], before = this.rows): void {
    const found = new Map<string, Row>();
    const today = houseDay();
    for (const row of rows) {
      const place = this.rows.size + found.size;
      const id = this.idOf ? this.idOf(row) : place;
      found.set(String(id ?? '') || `without id ${place}`, row);
    }
    for (const [key, row] of retold(found, this.news)) {
      const known = before.get(key);
      // An unchanged row isn't drawn again, except on another day, since its dates may begin or end with that.
      const isKnown = known && today === this.day && JSON.stringify(known) === JSON.stringify(row);
      this.rows.set(key, isKnown ? known : row);
    }
    this.day = today;
    this.ask(false);
    this.ids = [...this.rows.keys()];
    this.tellAll();
  }

  /**
   * Changes a row. `change` returns the new row, or undefined to leave it. It may run a second time, on the answer to a
   * request that is under way.
   */
  update(id: Id, change: (row: Row) => Row | undefined): void {
    this.change(id, change).forEach((watcher) => watcher());
  }

  /** Like `update`, for pushed changes, which may come in large numbers: they apply at once but are drawn together. */
  hear(id: Id, change: (row: Row) => Row | undefined): void {
    tellInTurn(this.change(id, change));
  }

  private change(id: Id, change: (row: Row) => Row | undefined): Set<Watcher> {
    const key = String(id);
    const changeIn = (rows: Map<string, Row>) => {
      const row = rows.get(key);
      const changed = row && change(row);
      if (changed) rows.set(key, changed);
      return changed;
    };
    this.news = noted(this.news, (rows) => {
      changeIn(rows);
      return rows;
    });
    return (changeIn(this.rows) && this.rowWatchers.get(key)) || new Set();
  }

  watchRow(id: string, watcher: Watcher): () => void {
    const watchers = this.rowWatchers.get(id) ?? new Set();
    this.rowWatchers.set(id, watchers);
    watchers.add(watcher);
    return () => void watchers.delete(watcher);
  }

  watchOrder = (watcher: Watcher): (() => void) => {
    this.orderWatchers.add(watcher);
    return () => void this.orderWatchers.delete(watcher);
  };

  private tellAll(): void {
    this.orderWatchers.forEach((watcher) => watcher());
    this.rowWatchers.forEach((watchers) => watchers.forEach((watcher) => watcher()));
  }
}

/** A row of the store. The component renders again when it changes. */
export function useRow<Row>(store: RowStore<Row>, id: string): Row | undefined {
  const watch = useCallback((watcher: () => void) => store.watchRow(id, watcher), [store, id]);
  const read = () => store.get(id);
  return useSyncExternalStore(watch, read, read);
}

export function useRowIds<Row>(store: RowStore<Row>): readonly string[] | undefined {
  const read = () => store.ids;
  return useSyncExternalStore(store.watchOrder, read, read);
}
