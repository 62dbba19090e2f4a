const handlers: (() => boolean)[] = [];
let last: (() => void) | undefined;

const press = () => [...handlers].findLast((handler) => handler());
const pressButton = () => void (press() ?? last?.());

/** Adds a history entry for the browser's back button, which would otherwise leave the page. */
function stay() {
  if (history.state !== 'app') history.pushState('app', '');
}

/** The browser's back button and the Escape key stand for the phone's back button. */
export const backButton = {
  on(handler: () => boolean): () => void {
    stay();
    handlers.push(handler);
    return () => void handlers.splice(handlers.indexOf(handler), 1);
  },
  onLast(handler: () => void): () => void {
    stay();
    last = handler;
    return () => void (last = undefined);
  },
  press: () => void press(),
  exitApp: () => location.replace('about:blank'),
};

globalThis.addEventListener?.('popstate', () => {
  // Adds the entry again that the browser has just left, so that the next press doesn't leave the page.
  history.pushState('app', '');
  pressButton();
});
globalThis.addEventListener?.('keydown', (event) => {
  if (event.key === 'Escape') pressButton();
});
