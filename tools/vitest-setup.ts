import { cleanup } from '@testing-library/react';
import { afterAll, afterEach } from 'vitest';
import { WebSocket } from 'ws';

// jsdom lays nothing out: no size ever changes, and no media query holds.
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

// jsdom's own cannot stand among its other globals: it fires events of Node's kind.
Object.assign(globalThis, { WebSocket });

afterEach(cleanup);

// The next file gets this window.
afterAll(() => {
  localStorage.clear();
  document.head.replaceChildren();
  document.body.replaceChildren();
});
