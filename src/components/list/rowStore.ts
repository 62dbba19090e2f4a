import { useCallback, useSyncExternalStore } from 'react';
import type { Id } from '../../contract/call';
import { noted, retold, type News } from '../../utils/news';
import { houseDay } from '../../utils/timeLabels';

type Watcher = () => void;

/** What changes so many ms after another change is drawn with all that follows it: in a busy house half the work. */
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
 * The rows of one list, by id. A row's view watches its own row alone, so that a changed device redraws one card
 * and not the list.
 */
export class RowStore<Row> {
  /** The order of the list; undefined until its first answer. */
  ids: readonly string[] | undefined;
  private rows = new Map<string, Row>();
  private rowWatchers = new Map<string, Set<Watcher>>();
  private orderWatchers = new Set<Watcher>();
  private news?: News<Map<string, Row>>;
  /** Of the last answer. */
  private day?: string;

  /** Without `idOf` a row is known by its place, and so is one among others that has no id. */
  constructor(private readonly idOf?: (row: Row) => Id | undefined) {}

  get = (id: Id): Row | undefined => this.rows.get(String(id));

  /** A question for rows is on its way, or was refused: what changes meanwhile is newer than its answer. */
  ask(isAsking = true): void {
    this.news = isAsking ? [] : undefined;
  }

  /** Replaces everything; without rows the list counts as never loaded. */
  set(rows: readonly Row[] | undefined): void {
    const before = this.rows;
    this.rows = new Map();
    if (rows) return this.append(rows, before);
    this.ids = undefined;
    this.tellAll();
  }

  /** A row that moved from one page to the next while they were loaded stays where it is. */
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
      // What says the same need not be drawn anew, except on another day: it may begin or end with that.
      const isKnown = known && today === this.day && JSON.stringify(known) === JSON.stringify(row);
      this.rows.set(key, isKnown ? known : row);
    }
    this.day = today;
    this.ask(false);
    this.ids = [...this.rows.keys()];
    this.tellAll();
  }

  /**
   * `change` answers the new row, or nothing when it stays as it is. It may be asked again, about what an answer says
   * that is on its way.
   */
  update(id: Id, change: (row: Row) => Row | undefined): void {
    this.change(id, change).forEach((watcher) => watcher());
  }

  /** The same for what comes by itself, perhaps much at once: it holds from now on, and is drawn in turn. */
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

/** One row, redrawn when it changes. */
export function useRow<Row>(store: RowStore<Row>, id: string): Row | undefined {
  const watch = useCallback((watcher: () => void) => store.watchRow(id, watcher), [store, id]);
  const read = () => store.get(id);
  return useSyncExternalStore(watch, read, read);
}

export function useRowIds<Row>(store: RowStore<Row>): readonly string[] | undefined {
  const read = () => store.ids;
  return useSyncExternalStore(store.watchOrder, read, read);
}
