/**
 * Shares one style across the page. It is stored before the watchers run, so `get` gives them the
 * new one.
 */
let current: 'light' | 'dark' = 'dark';
const watchers = new Set<() => void>();

export const statusBar = {
  setStyle(style: 'light' | 'dark'): void {
    current = style;
    watchers.forEach((watcher) => watcher());
  },
  get: () => current,
  watch(watcher: () => void) {
    watchers.add(watcher);
    return () => void watchers.delete(watcher);
  },
};
