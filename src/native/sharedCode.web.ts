// What several screens share is a file of its own, and grows with every screen. The first one does without it, so it
// comes with the first screen that is opened from there: the build writes its address into the page.

// First of all, since it makes the loader that is changed below.
import 'expo';

type Load = (path: string) => Promise<void>;

const scope = globalThis as { __loadBundleAsync?: Load };
const shared = globalThis.document?.documentElement.dataset.shared;
const load = scope.__loadBundleAsync;
let loading: Promise<void> | undefined;

function fetchAhead(path: string) {
  const link = Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href: path });
  document.head.append(link);
}

if (shared && load) {
  scope.__loadBundleAsync = async (path) => {
    if (!loading) fetchAhead(path);
    loading ??= load(shared);
    try {
      // A screen that runs before what it needs is there stays broken.
      await loading;
      await load(path);
    } catch (failure) {
      loading = undefined;
      throw failure;
    }
  };
}

export {};
