import { cleanup, configure } from '@testing-library/react';
import { afterAll, afterEach } from 'vitest';
import { WebSocket } from 'ws';

// jsdom has no layout, so sizes never change and media queries never match.
globalThis.ResizeObserver = class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

globalThis.matchMedia = (media) =>
  Object.assign(new EventTarget(), {
    media,
    matches: false,
    onchange: null,
    addListener() {},
    removeListener() {},
  });

// jsdom's own WebSocket fails here, because it fires Node's events instead of jsdom's.
Object.assign(globalThis, { WebSocket });

// As in `vitest-files.ts`: the default of one second is too short on a busy machine.
configure({ asyncUtilTimeout: 30_000 });

afterEach(cleanup);

// The next test file uses the same window.
afterAll(() => {
  localStorage.clear();
  document.head.replaceChildren();
  document.body.replaceChildren();
});
