const handlers: (() => boolean)[] = [];

const press = () => void [...handlers].findLast((handler) => handler());

/** The browser's back button, and the escape key, play the phone's. */
export const backButton = {
  on(handler: () => boolean): () => void {
    if (handlers.length === 0 && history.state !== 'app') history.pushState('app', '');
    handlers.push(handler);
    return () => void handlers.splice(handlers.indexOf(handler), 1);
  },
  press,
  exitApp: () => location.replace('about:blank'),
};

globalThis.addEventListener?.('popstate', () => {
  // Stay on the page: the next press is another one.
  history.pushState('app', '');
  press();
});
globalThis.addEventListener?.('keydown', (event) => {
  if (event.key === 'Escape') press();
});
