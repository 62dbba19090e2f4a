// Loads the code that several screens share before the first screen. The build writes its addresses into the page: two
// files, since the dashboard needs only the `early` one.

// Must come first, because it creates the loader that is replaced below.
import 'expo';

type Load = (path: string) => Promise<void>;

const scope = globalThis as { __loadBundleAsync?: Load };
const load = scope.__loadBundleAsync;
const { dashboard, early, late } = globalThis.document?.documentElement.dataset ?? {};
let hasAll = false;

function fetchAhead(path: string) {
  const link = Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href: path });
  document.head.append(link);
}

/** The browser hands out a failed preload once more, so only a second try asks the network. */
const loadSurely = (path: string) => load!(path).catch(() => load!(path));

if (early && late && load) {
  scope.__loadBundleAsync = async (path) => {
    if (!hasAll) {
      fetchAhead(path);
      // A screen that runs before its shared code has loaded stays broken.
      await Promise.all([loadSurely(early), path !== dashboard && loadSurely(late)]);
      hasAll ||= path !== dashboard;
    }
    await loadSurely(path);
  };
}

export {};
